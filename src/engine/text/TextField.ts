import type { DisplayEvents } from "../displayEvents.ts";
import { DisplayObject } from "../DisplayObject.ts";
import type { EngineEvent, Listener } from "../Emitter.ts";
import { frames } from "../frames.ts";
import type { Point, Rect } from "../geometry.ts";
import { Sprite, Texture } from "../pixi.ts";
import type { Stage } from "../Stage.ts";
import type { Touch } from "../touch.ts";
import { type Fit, fitLines, type FittedLines } from "./fitting.ts";
import { fonts } from "./fonts.ts";
import { alignments, drawLetters } from "./letters.ts";
import { lineHeight, type Script } from "./lines.ts";
import { defineLook } from "./look.ts";
import { parseMarkup, type TextRun } from "./markup.ts";
import { textPictures } from "./textPictures.ts";
import { Variables } from "./Variables.ts";

/** The colour of texts that set none. */
export const plainColor = 0xeaf1ff;

const plainLook = {
  fontSize: 26,
  /** Always read as a number, but "#rrggbb" may be set as well. */
  color: plainColor,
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
  /** Whatever this says, a width or height of 0 grows with the text. */
  fit: "shrink" as Fit,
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

/**
 * Shows text. It emits "link" with the text of a tapped link; links take touches as soon as somebody listens to them.
 */
export class TextField extends DisplayObject {
  declare view: Sprite;
  readonly look: Look = { ...plainLook };
  private written = "";
  /** The size that was set; 0 where the text decides. */
  private readonly box = { width: 0, height: 0 };
  private readonly values = new Variables();
  private hasNewValues = false;
  private fitted: FittedLines | null = null;
  private fontsVersion = fonts.version;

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

  /** Sets a variable of the text. The change is shown with the next drawing. */
  setVar(name: string, value: string | number): this {
    if (!this.values.set(name, value)) return this;
    this.hasNewValues = true;
    frames.beforeDraw(this.flushVars, this);
    return this;
  }

  /** Writes new variables into the text at once, for callers that need its size now. */
  flushVars(): this {
    if (this.hasNewValues) this.rewrite();
    return this;
  }

  /** The text as it is shown. */
  protected shownRuns(): TextRun[] {
    const text = this.variables ? this.values.fillIn(this.written) : this.written;
    return this.rich ? parseMarkup(text) : [{ text }];
  }

  // Size

  /** The width of the text itself. */
  get textWidth(): number {
    const { width, scale } = this.lines;
    return Math.ceil(width * scale);
  }

  get textHeight(): number {
    const { height, scale } = this.lines;
    return Math.ceil(height * scale);
  }

  override setSize(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    if (width !== this.width) this.box.width = width;
    if (height !== this.height) this.box.height = height;
    this.rewrite();
  }

  /** Breaks the text into lines again, after any change that affects them. */
  rewrite(): void {
    if (this.disposed) return;
    this.fitted = null;
    this.fontsVersion = fonts.version;
    this.hasNewValues = false;
    const { fit, box } = this;
    const growsWide = fit === "none" || !box.width;
    const growsHigh = fit === "none" || fit === "height" || !box.height;
    super.setSize(growsWide ? this.textWidth : box.width, growsHigh ? this.textHeight : box.height);
    this.repaint();
  }

  /** Called when the text only changes its look, not its lines. */
  repaint(): void {
    textPictures.paintLater(this);
  }

  private get lines(): FittedLines {
    return (this.fitted ??= fitLines(this.shownRuns(), this.script, this.fit, this.roomForLines));
  }

  /** The room into which the lines are fitted, as `fit` says. */
  protected get roomForLines(): { width: number; height: number } {
    return this.box;
  }

  private get script(): Script {
    const { fontFamily: family, fontSize: size, bold, italic, lineSpacing, letterSpacing } = this.look;
    return { font: { family, size, bold, italic }, lineSpacing, letterSpacing };
  }

  // Drawing

  /** The share of the free height that is left above the lines. */
  protected get drop(): number {
    return alignments[this.valign];
  }

  /** Where the lines begin. */
  private get origin(): Point {
    const { lines, width, height, scale } = this.lines;
    // A shrunk single line is centred on the height that it would have had.
    const shrunk = lines.length === 1 ? height * (1 - scale) : 0;
    return {
      x: (this.width - width * scale) * alignments[this.align],
      y: (this.height - height * scale - shrunk) * this.drop + shrunk / 2,
    };
  }

  get letterArea(): Rect | null {
    const { lines, width, height, scale } = this.lines;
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
    const { scale } = this.lines;
    context.translate(x, y);
    context.scale(scale, scale);
    drawLetters(context, this.lines, this.look, alignments[this.align]);
  }

  // Links

  override on<Type extends keyof DisplayEvents>(
    type: Type,
    listener: Listener<DisplayEvents[Type]>,
    owner?: unknown,
    options?: { capture?: boolean; priority?: number; once?: boolean },
  ): this {
    if (type === "link") super.on("touchTap", this.onTap, this);
    return super.on(type, listener, owner, options);
  }

  private onTap(event: EngineEvent<Touch>): void {
    const link = this.linkAt(event.data.x, event.data.y);
    if (link === undefined) return;
    // A tap on a link, such as a name in a row of the chat, is not a tap on the row.
    event.stop();
    this.emit("link", link);
  }

  private linkAt(stageX: number, stageY: number): string | undefined {
    const { lines, width, scale } = this.lines;
    const { x, y } = this.fromStage(stageX, stageY);
    const across = (x - this.origin.x) / scale;
    const down = (y - this.origin.y) / scale;
    const line = lines.find(({ top, size }) => down >= top && down < top + size * lineHeight);
    if (!line) return undefined;
    const inLine = across - (width - line.width) * alignments[this.align];
    return line.pieces.find((piece) => inLine >= piece.x && inLine < piece.x + piece.width)?.run.link;
  }

  override hitTest(x: number, y: number): DisplayObject | null {
    if (this.visible && this.hasListener("link") && this.linkAt(x, y) !== undefined) return this;
    return super.hitTest(x, y);
  }

  // Life

  override setStage(stage: Stage | null): void {
    super.setStage(stage);
    if (this.fontsVersion !== fonts.version) this.rewrite();
    if (this.stage) textPictures.comeToStage(this);
    else textPictures.leaveStage(this);
  }

  override dispose(): void {
    textPictures.forget(this);
    super.dispose();
  }
}

/** How far letters may reach beyond their line, as a share of their height. */
const overhang = 0.12;

const relining = new Set(
  "fontSize bold italic fontFamily fit lineSpacing letterSpacing rich variables".split(" "),
);

defineLook(TextField.prototype, plainLook, (field, name) => {
  if (relining.has(name)) field.rewrite();
  else field.repaint();
});
