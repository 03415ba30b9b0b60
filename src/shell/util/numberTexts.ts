/** A short text for a large number: "1.2万", "12万", "1.5亿". */
export function overLength(value: number | string | { valueOf(): number }): string {
  const number = Number(value);
  if (number >= 1e9) return `${Math.trunc(number / 1e8)}亿`;
  if (number >= 1e8) return `${Math.round(number / 1e7) / 10}亿`;
  if (number >= 1e5) return `${Math.trunc(number / 1e4)}万`;
  if (number >= 1e4) return `${Math.round(number / 1e3) / 10}万`;
  return String(number);
}

export function labelIsOverLenght(label: { text: string }, value: number | string): void {
  label.text = overLength(value);
}

/** A fight power as text. The "k" stands for ten thousand, not for a thousand: players are used to these numbers. */
export function parseBattle(power: number): string {
  return power > 999_999 ? `${Math.trunc(power / 10_000)}k` : String(power);
}

/** The number that players see for a server. */
export function parseServerID(id: number): string {
  return String(id > 10_000 ? id % 10_000 : id);
}

/** Removes the zeros at the end of a decimal text with one or two digits after the point. */
export function toFixedStr(text: string, digits: number): string {
  if (digits === 1) return text.replace(/\.0$/, "");
  if (digits === 2) return text.replace(/\.00$/, "").replace(/(\.\d)0$/, "$1");
  return text;
}
