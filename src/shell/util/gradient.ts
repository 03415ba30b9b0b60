const first = 0xf981f2;
const last = 0xfdff49;

/** Colours the text between "[SC]" and "[EC]" letter by letter, from pink to yellow. */
export function parseTipByColor(text: string): string {
  return text.replace(/\[SC\]([^()[\]EC]*)\[EC\]/g, (_part, inner: string) => {
    const letters = [...inner];
    const step = letters.length > 1 ? (last - first) / (letters.length - 1) : 0;
    return letters
      .map((letter, index) => `[color=#${Math.floor(first + step * index).toString(16)}]${letter}[/color]`)
      .join("");
  });
}
