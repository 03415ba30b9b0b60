import { fonts } from "./fonts.ts";
import { baseline, type Lines, type Piece } from "./lines.ts";

/** What the letters of a text have in common on the canvas. */
interface Paint {
  color: number;
  outlineColor: number;
  outlineWidth: number;
  shadow: number;
  letterSpacing: number;
}

export const alignments = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

const shadowColor = "rgba(0,0,0,0.55)";

/**
 * Draws lines, beginning at the origin of the context. `indent` is the share of a line's free room that is left before
 * it.
 */
export function drawLetters(
  context: CanvasRenderingContext2D,
  { lines, width }: Lines,
  paint: Paint,
  indent: number,
): void {
  const pen = new Pen(context, paint.letterSpacing);
  const each = (draw: (piece: Piece, x: number, y: number) => void) => {
    for (const line of lines) {
      const start = (width - line.width) * indent;
      const base = line.top + line.size * baseline;
      for (const piece of line.pieces) draw(piece, start + piece.x, base);
    }
  };
  context.lineJoin = "round";
  context.lineWidth = paint.outlineWidth * 2;
  if (paint.shadow) {
    context.fillStyle = context.strokeStyle = shadowColor;
    each((piece, x, y) =>
      pen.write(piece, x, y + paint.shadow, paint.outlineWidth ? "strokeText" : "fillText"),
    );
  }
  if (paint.outlineWidth) {
    context.strokeStyle = cssColor(paint.outlineColor);
    each((piece, x, y) => pen.write(piece, x, y, "strokeText"));
  }
  each((piece, x, y) => {
    context.fillStyle = cssColor(piece.run.color ?? paint.color);
    pen.write(piece, x, y, "fillText");
    if (piece.run.underline)
      context.fillRect(x, y + piece.font.size * 0.1, piece.width, piece.font.size * 0.06);
  });
}

class Pen {
  private font = "";

  constructor(
    private readonly context: CanvasRenderingContext2D,
    private readonly letterSpacing: number,
  ) {}

  write({ text, font }: Piece, x: number, y: number, method: "fillText" | "strokeText"): void {
    const css = fonts.css(font);
    // Setting a font is slow, even if it does not change.
    if (css !== this.font) this.context.font = this.font = css;
    if (!this.letterSpacing) {
      this.context[method](text, x, y);
      return;
    }
    for (const letter of text) {
      this.context[method](letter, x, y);
      x += fonts.widthOf(letter, font) + this.letterSpacing;
    }
  }
}

export function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, "0")}`;
}
