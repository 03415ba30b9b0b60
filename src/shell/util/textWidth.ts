/** Latin letters and half-width signs take one place, all others two. */
function isNarrow(character: string): boolean {
  const code = character.codePointAt(0)!;
  return (code >= 1 && code <= 126) || (code >= 0xff60 && code <= 0xff9f);
}

/** Breaks a text into lines that are slightly wider than `width`. With `narrowAsZero`, narrow letters count as 0. */
export function stringlinefeed(text: string, width: number, narrowAsZero = false): string {
  let lines = "";
  let line = 0;
  for (const character of text) {
    if (line > width) {
      lines += "\n";
      line = 0;
    }
    lines += character;
    line += isNarrow(character) ? Number(!narrowAsZero) : 2;
  }
  return lines;
}

/** The beginning of a text, as far as it is narrower than the limit. */
export function subStringStringByteLength(text: string, limit = 60): string {
  let width = 0;
  let end = 0;
  for (const character of text) {
    width += isNarrow(character) ? 1 : 2;
    if (width >= limit) return text.slice(0, end);
    end += character.length;
  }
  return text;
}
