/** Replaces all occurrences of a text. Neither the text nor its replacement is read as a pattern. */
export function strReplace(text: string, search: string, replacement: string): string {
  return text.replaceAll(search, () => replacement);
}

/** Undoes `strReplace` with the same arguments. */
export function AKReplaceInverse(text: string, search: string, replacement: string): string {
  return strReplace(text, replacement, search);
}

export { escapeMarkup as htmlspecialchars } from "#engine/text/markup.ts";

/** Puts arguments into a text. The first one replaces "%0". */
export function strFormat(text: string, ...args: unknown[]): string {
  // The longest first: otherwise "%10" would be read as "%1" and a 0.
  const places = args.map((_argument, index) => `%${index}`).toReversed();
  return places.length
    ? text.replace(new RegExp(places.join("|"), "g"), (place) => String(args[Number(place.slice(1))]))
    : text;
}

/** Whether a text has no visible letters. */
export function isBlank(text: string): boolean {
  return /^[\s\p{Cc}\p{Default_Ignorable_Code_Point}\u2800]*$/u.test(text);
}

/** Whether a text begins with a Chinese character. */
export function isChinese(text: string): boolean {
  return /^[\u4e00-\u9fa5]/.test(text);
}

/** Whether it begins with a Latin letter. */
export function isLetter(text: string): boolean {
  return /^[a-z]/i.test(text);
}

/** Whether it begins with a digit. */
export function isNumber(text: string): boolean {
  return /^[0-9]/.test(text);
}

/** Whether it holds nothing but Chinese characters and Latin letters. */
export function isChineseAndLetter(text: string): boolean {
  return /^[\u4e00-\u9fa5a-z]*$/i.test(text);
}

export function isAllChinese(text: string): boolean {
  return /^[\u4e00-\u9fa5]*$/.test(text);
}

/** The Chinese digit of a number from 0 to 9. */
export function numToChinese(number: number): string | undefined {
  return "零一二三四五六七八九"[Math.trunc(number)];
}

export function isNull(value: unknown): value is null | undefined {
  return value === undefined || value === null;
}
