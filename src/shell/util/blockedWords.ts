import { client } from "#shell/start/client.ts";

/**
 * Looks for the blocked words in what a player typed. The first of them that is found decides: mode 1 masks it wherever
 * it stands, any other mode refuses the text by giving an empty one.
 */
export function checkMsg(text: string, mode = 1): string {
  const found = Object.values(client().restrictMap).find((word) => word && text.includes(word));
  if (found === undefined) return text;
  return mode === 1 ? text.replaceAll(found, "***") : "";
}
