import { type TextRun, parseMarkup } from "#engine/text/markup.ts";

type Pieces = (string | number | Pieces)[];

export class StringUtils {
  /** Splits a marked-up text into stretches, each with its look. */
  static html(text: string): TextRun[] {
    return parseMarkup(text ?? "");
  }

  static encode(value: unknown): string {
    return String(value);
  }

  /**
   * Splits a text by the first separator, each part by the next one, and so on: "1:2;3:4" by ";" and ":" gives [["1",
   * "2"], ["3", "4"]]. `toNumbers` converts the parts to numbers. Empty parts are dropped.
   */
  static multiSplit(text: string, separators: readonly string[], toNumbers = false): Pieces {
    const [separator, ...others] = separators;
    const pieces = text.split(separator).filter(Boolean);
    if (others.length) return pieces.map((piece) => this.multiSplit(piece, others, toNumbers));
    return toNumbers ? pieces.map((piece) => (isNaN(Number(piece)) ? piece : Number(piece))) : pieces;
  }

  /** Whether a text is a mobile number of mainland China. */
  static isPhone(text: string): boolean {
    return /^1[3-9]\d{9}$/.test(text);
  }
}
