import { client } from "#shell/start/client.ts";

/**
 * Looks for blocked words in a text of a player. Only the first one that is found counts: mode 1 masks all its
 * occurrences; any other mode refuses the text, and the result is empty.
 */
export function checkMsg(text: string, mode = 1): string {
  const found = Object.values(client().restrictMap).find((word) => word && text.includes(word));
  if (found === undefined) return text;
  return mode === 1 ? text.replaceAll(found, "***") : "";
}
