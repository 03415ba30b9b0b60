import { DisplayObject } from "../DisplayObject.ts";
import { Sprite, Texture } from "../pixi.ts";
import { frames } from "../frames.ts";
import type { Point, Rect } from "../geometry.ts";
import type { Stage } from "../Stage.ts";
import { fonts } from "./fonts.ts";
import { alignments, drawLetters } from "./letters.ts";
import { breakLines, type Lines, lineHeight, type Script, shorten } from "./lines.ts";
import { parseColor, parseMarkup, type TextRun } from "./markup.ts";
import { textPictures } from "./textPictures.ts";

const plainLook = {
  fontSize: 26,
  /** Read as a number; "#rrggbb" may be written as well. */
  color: 0xeaf1ff,
  bold: false,
  italic: false,
  /** Empty for the game's own font. */
  fontFamily: "",
  outlineColor: 0,
  /** How far the outline reaches beyond the letters; 0 for none. */
  outlineWidth: 0,
  /** How far below the letters their shadow lies; 0 for none. */
  shadow: 0,
  align: "left" as "left" | "center" | "right",
  valign: "top" as "top" | "middle" | "bottom",
  /**
   * "shrink" keeps the field's size and writes smaller until the text fits in, "cut" ends it with "…" instead; both
   * use as many lines as there is room for. "height" breaks lines at the field's width and grows downwards, "none"
   * is as large as the text. A width or height of 0 always grows.
   */
  fit: "shrink" as "none" | "height" | "shrink" | "cut",
  lineSpacing: 0,
  letterSpacing: 0,
  /** Whether the text is marked up (see `parseMarkup`). */
  rich: false,
  /** Whether "{name=default}" stands for a variable. */
  variables: false,
};

type Look = typeof plainLook;

export interface TextField extends Omit<Look, "color" | "outlineColor"> {
  get color(): number;
  set color(value: number | string);
  get outlineColor(): number;
  set outlineColor(value: number | string);
}

/** The smallest letters that "shrink" comes to, as a part of their own size. */
const leastScale = 0.5;

interface Arrangement extends Lines {
  /** How much smaller than asked for the lines are drawn. */
  scale: number;
  fontsVersion: number;
}

/**
 * Shows text. It emits "link" with the text of a tapped link; links take touches as soon as somebody listens to them.
 */
export class TextField extends DisplayObject {
  declare view: Sprite;
  protected readonly look: Look = { ...plainLook };
  private written = "";
  /** The size that was asked for; 0 where the text decides. */
  private readonly box = { width: 0, height: 0 };
  private values?: Map<string, string>;
  private arranged: Arrangement | null = null;

  constructor(text = "") {
    super(new Sprite({ texture: Texture.EMPTY, roundPixels: true }));
    if (text) this.text = text;
  }

  get text(): string {
    return this.written;
  }
  set text(value: string) {
    const text = String(value ?? "");
    if (text === this.written) return;
    this.written = text;
    this.rewrite();
  }

  /** Gives a variable of the text its value, which is seen with the next drawing. */
  setVar(name: string, value: string | number): this {
    this.values ??= new Map();
    this.values.set(name, String(value));
    frames.beforeDraw(this.flushVars, this);
    return this;
  }

  /** Writes the variables into the text at once, for whoever goes by its size next. */
  flushVars(): this {
    if (this.variables && !this.disposed) this.rewrite();
    return this;
  }

  // Size

  /** How wide the text itself is. */
  get textWidth(): number {
    const { width, scale } = this.arrangement;
    return Math.ceil(width * scale);
  }

  get textHeight(): number {
    const { height, scale } = this.arrangement;
    return Math.ceil(height * scale);
  }

  override setSize(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    if (width !== this.width) this.box.width = width;
    if (height !== this.height) this.box.height = height;
    this.rewrite();
  }

  /** Called when the text or anything that changes its lines is new. */
  protected rewrite(): void {
    this.arranged = null;
    const { fit, box } = this;
    const growsWide = fit === "none" || !box.width;
    const growsHigh = fit === "none" || fit === "height" || !box.height;
    super.setSize(growsWide ? this.textWidth : box.width, growsHigh ? this.textHeight : box.height);
    this.repaint();
  }

  /** Called when the text only looks different. */
  protected repaint(): void {
    textPictures.paintLater(this);
  }

  measureAnew(): void {
    this.rewrite();
  }

  private get arrangement(): Arrangement {
    if (this.arranged?.fontsVersion !== fonts.version) this.arranged = this.arrange();
    return this.arranged!;
  }

  private arrange(): Arrangement {
    const { fit, box, script } = this;
    const runs = this.shownRuns();
    const width = (fit !== "none" && box.width) || Infinity;
    const height = ((fit === "shrink" || fit === "cut") && box.height) || Infinity;
    let scale = 1;
    let lines = breakLines(runs, script, width);
    const fits = () => {
      // The first line always has its place, and the room around the letters of the last may stand out.
      const free = height / scale + (lineHeight - 1) * script.font.size;
      return lines.width <= width / scale && (lines.lines.length < 2 || lines.height <= free);
    };
    const least = fit === "shrink" ? leastScale : 1;
    while (scale > least && !fits()) {
      scale -= 0.05;
      lines = breakLines(runs, script, width / scale);
    }
    if (!fits()) cutOff(lines, script, width / scale, height / scale);
    return { ...lines, scale, fontsVersion: fonts.version };
  }

  private get script(): Script {
    const { fontFamily: family, fontSize: size, bold, italic, lineSpacing, letterSpacing } = this.look;
    return { font: { family, size, bold, italic }, lineSpacing, letterSpacing };
  }

  // Drawing

  /** Where the lines begin. */
  private get origin(): Point {
    const { lines, width, height, scale } = this.arrangement;
    // A single line that was shrunk stands in the middle of the one that it would have been.
    const shrunk = lines.length === 1 ? height * (1 - scale) : 0;
    return {
      x: (this.width - width * scale) * alignments[this.align],
      y: (this.height - height * scale - shrunk) * alignments[this.valign] + shrunk / 2,
    };
  }

  get letterArea(): Rect | null {
    const { lines, width, height, scale } = this.arrangement;
    if (!width) return null;
    const { x, y } = this.origin;
    const { outlineWidth, shadow } = this.look;
    const edge = (outlineWidth + overhang * Math.max(...lines.map((line) => line.size))) * scale;
    return {
      x: x - edge,
      y: y - edge,
      width: width * scale + edge * 2,
      height: (height + shadow) * scale + edge * 2,
    };
  }

  drawLetters(context: CanvasRenderingContext2D): void {
    const { x, y } = this.origin;
    const { scale } = this.arrangement;
    context.translate(x, y);
    context.scale(scale, scale);
    drawLetters(context, this.arrangement, this.look, alignments[this.align]);
  }

  // Life

  override setStage(stage: Stage | null): void {
    super.setStage(stage);
    if (this.stage) textPictures.comeToStage(this);
    else textPictures.leaveStage(this);
  }

  override dispose(): void {
    textPictures.forget(this);
    super.dispose();
  }

  /** The text as it is seen. */
  protected shownRuns(): TextRun[] {
    const text = this.variables ? this.fillIn(this.written) : this.written;
    return this.rich ? parseMarkup(text) : [{ text }];
  }

  private fillIn(text: string): string {
    return text.replace(
      variable,
      (mark, name: string, plain?: string) => this.values?.get(name) ?? plain ?? mark,
    );
  }
}

/** How far letters may reach beyond their lines, as a part of their height. */
const overhang = 0.12;

const variable = /\{([\p{L}\p{N}_]+)(?:=([^{}]*))?\}/gu;

/** Leaves out the lines that there is no room for. */
function cutOff(lines: Lines, script: Script, width: number, height: number): void {
  const room = height + (lineHeight - 1) * script.font.size;
  const count = lines.lines.findIndex(({ top, size }, index) => index > 0 && top + size * lineHeight > room);
  if (count > 0) lines.lines.length = count;
  const last = lines.lines.at(-1)!;
  shorten(last, script, width);
  lines.width = lines.lines.reduce((most, line) => Math.max(most, line.width), 0);
  lines.height = last.top + last.size * lineHeight;
}

const relining = new Set(
  "fontSize bold italic fontFamily fit lineSpacing letterSpacing rich variables".split(" "),
);

for (const name of Object.keys(plainLook) as (keyof Look)[]) {
  Object.defineProperty(TextField.prototype, name, {
    get(this: TextField) {
      return this["look"][name];
    },
    set(this: TextField, value: unknown) {
      const look = this["look"] as Record<string, unknown>;
      const next = typeof value === "string" && value.startsWith("#") ? parseColor(value) : value;
      if (next === look[name]) return;
      look[name] = next;
      if (relining.has(name)) this["rewrite"]();
      else this["repaint"]();
    },
  });
}
