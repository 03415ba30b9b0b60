/** Replaces an argument that is missing. */
const missing = "?";

/** Puts arguments into a text. The first one replaces `${0}`. */
export function i18n(text: string | null | undefined, ...args: unknown[]): string {
  return fill(text, args, /\$\{(\d+)\}/g);
}

/** The same for texts with `{0}`. */
export function i18n2(text: string | null | undefined, args: readonly unknown[] = []): string {
  return fill(text, args, /\{(\d+)\}/g);
}

function fill(text: string | null | undefined, args: readonly unknown[], places: RegExp): string {
  if (!text) return args.join(",");
  if (!args.length) return text;
  return text.replace(places, (_place, index) => String(args[index] ?? missing));
}
