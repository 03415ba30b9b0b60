import { Container } from "../Container.ts";
import { frames } from "../frames.ts";
import { Picture } from "../Picture.ts";
import type { Texture } from "../pixi.ts";
import { alignments } from "./letters.ts";
import { defineLook } from "./look.ts";
import { Variables } from "./Variables.ts";

/** The picture of each letter. All have the same height. */
type NumberFont = Readonly<Record<string, Texture>>;

/** The fonts of `NumberText` by name. */
export const numberFonts = new Map<string, NumberFont>();

const plainLook = {
  /** The name of a font in `numberFonts`. */
  font: "",
  /** The height of the letters; 0 for the height of their pictures. */
  fontSize: 0,
  /** The colour by which the pictures are multiplied. */
  color: 0xffffff,
  letterSpacing: 0,
  align: "left" as "left" | "center" | "right",
};

type Look = typeof plainLook;

export interface NumberText extends Omit<Look, "color"> {
  get color(): number;
  set color(value: number | string);
}

/**
 * A text made of pictures, for numbers that change or move all the time. Its children are the letters in order. They
 * can be moved one by one until the next text puts them back in line. "{name=default}" stands for a variable.
 */
export class NumberText extends Container {
  readonly look: Look = { ...plainLook };
  /** The width of all letters together. */
  textWidth = 0;

  private written = "";
  private readonly values = new Variables();
  /** The size that was set; 0 where the letters decide. */
  private readonly box = { width: 0, height: 0 };

  get text(): string {
    return this.written;
  }
  set text(value: string) {
    const text = String(value ?? "");
    if (text === this.written) return;
    this.written = text;
    this.rewrite();
  }

  setVar(name: string, value: string | number): this {
    if (this.values.set(name, value)) frames.beforeDraw(this.rewrite, this);
    return this;
  }

  flushVars(): this {
    this.rewrite();
    return this;
  }

  override setSize(width: number, height: number): void {
    if (width !== this.width) this.box.width = width;
    if (height !== this.height) this.box.height = height;
    this.rewrite();
  }

  /** Puts the letters in line. */
  rewrite(): void {
    if (this.disposed) return;
    const font = numberFonts.get(this.font) ?? {};
    const letters = [...this.values.fillIn(this.written)].filter((letter) => Object.hasOwn(font, letter));
    while (this.children.length > letters.length) this.children.at(-1)!.dispose();
    while (this.children.length < letters.length) this.addChild(new Picture());
    let x = 0;
    let height = 0;
    const pictures = this.children as Picture[];
    for (const [index, letter] of letters.entries()) {
      const texture = font[letter];
      const scale = this.fontSize ? this.fontSize / texture.height : 1;
      const picture = pictures[index];
      picture.texture = texture;
      picture.color = this.color;
      picture.setSize(texture.width * scale, texture.height * scale);
      picture.setPosition(x, 0);
      x += picture.width + this.letterSpacing;
      height = Math.max(height, picture.height);
    }
    this.textWidth = letters.length ? x - this.letterSpacing : 0;
    super.setSize(this.box.width || this.textWidth, this.box.height || height);
    const indent = (this.width - this.textWidth) * alignments[this.align];
    for (const picture of pictures) picture.setPosition(picture.x + indent, (this.height - height) / 2);
  }
}

defineLook(NumberText.prototype, plainLook, (text) => text.rewrite());
