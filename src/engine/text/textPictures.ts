import type { DisplayObject } from "../DisplayObject.ts";
import { guarded } from "../errors.ts";
import { frames } from "../frames.ts";
import type { Rect } from "../geometry.ts";
import { hasPage } from "../node.ts";
import { isSeen } from "../PageElement.ts";
import { Rectangle, type Sprite, Texture } from "../pixi.ts";
import type { Stage } from "../Stage.ts";
import { fonts } from "./fonts.ts";
import { type SheetPlace, TextSheet } from "./TextSheet.ts";

/** An object that is painted as text. */
export interface Written extends DisplayObject {
  view: Sprite;
  /** The area that the letters may cover, or nothing if there are no letters. */
  readonly letterArea: Rect | null;
  drawLetters(context: CanvasRenderingContext2D): void;
  /** Breaks the text into lines again, because the letters have another width now. */
  rewrite(): void;
}

/** In pixels of the screen. Texts wider than a sheet or higher than half of it get a sheet of their own. */
const sheetWidth = 2048;
const sheetHeight = 512;

/**
 * The empty border of each text. Without it, neighbours would show at the edges of a text that is drawn between
 * pixels, as in grey or moving windows.
 */
const rim = 1;

/** When there are this many sheets, texts that have left the stage lose their places before another sheet is made. */
const enoughSheets = 4;

/** How many milliseconds a text keeps its picture after leaving the stage. Lists and windows bring many texts back. */
const keepingTime = 10_000;

/** Paints texts onto shared sheets, each text once and only when it is about to be seen. */
class TextPictures {
  private readonly waiting = new Set<Written>();
  private readonly places = new Map<Written, SheetPlace>();
  private readonly absent = new Map<Written, number>();
  private sheets: TextSheet[] = [];
  private stage: Stage | null = null;
  private sharpness = 0;
  private fontsVersion = fonts.version;

  paintLater(text: Written): void {
    if (!hasPage) return;
    if (!text.stage) return this.forget(text);
    this.waiting.add(text);
    if (!this.stage) this.follow(text.stage);
  }

  /** Paints before each drawing of the stage, once the stage has a renderer. */
  private follow(stage: Stage): void {
    this.stage = stage;
    if (stage.renderer) stage.renderer.runners.prerender.add(this);
    else frames.nextFrame(this.follow, this, stage);
  }

  comeToStage(text: Written): void {
    this.absent.delete(text);
    if (!this.places.has(text)) this.paintLater(text);
  }

  leaveStage(text: Written): void {
    if (this.waiting.has(text)) this.forget(text);
    else if (this.places.has(text)) this.absent.set(text, frames.now);
  }

  forget(text: Written): void {
    this.waiting.delete(text);
    this.absent.delete(text);
    this.free(text);
  }

  /** Called by the renderer before it draws. */
  prerender(): void {
    if (this.fontsVersion !== fonts.version) {
      this.fontsVersion = fonts.version;
      for (const text of [...this.places.keys(), ...this.waiting]) text.rewrite();
    }
    if (this.sharpness !== this.stage!.sharpness) this.startAnew(this.stage!.sharpness);
    for (const text of this.waiting) {
      if (!isSeen(text)) continue;
      this.waiting.delete(text);
      guarded("Painting a text", () => this.paint(text));
    }
    for (const [text, since] of this.absent) {
      if (frames.now - since < keepingTime) break;
      this.forget(text);
    }
    for (const sheet of this.sheets) sheet.send();
  }

  /** A sheet holds texts in pixels of the screen, so none fits after the sharpness has changed. */
  private startAnew(sharpness: number): void {
    this.sharpness = sharpness;
    for (const text of this.places.keys()) {
      this.forget(text);
      this.paintLater(text);
    }
    for (const sheet of this.sheets) sheet.destroy();
    this.sheets = [];
  }

  private paint(text: Written): void {
    this.free(text);
    const area = text.letterArea;
    if (!area) return;
    const { sharpness } = this;
    const [wide, high] = [area.width, area.height].map((size) => Math.ceil(size * sharpness) + 2 * rim);
    const place = this.take(wide!, high!);
    this.places.set(text, place);
    const { context } = place.sheet;
    context.save();
    context.beginPath();
    context.rect(place.x + rim, place.y + rim, place.width - 2 * rim, place.height - 2 * rim);
    context.clip();
    context.translate(place.x + rim - area.x * sharpness, place.y + rim - area.y * sharpness);
    context.scale(sharpness, sharpness);
    text.drawLetters(context);
    context.restore();
    const [width, height] = [place.width / sharpness, place.height / sharpness];
    text.view.texture = new Texture({
      source: place.sheet,
      frame: new Rectangle(place.x / sharpness, place.y / sharpness, width, height),
      orig: new Rectangle(0, 0, text.width, text.height),
      trim: new Rectangle(area.x - rim / sharpness, area.y - rim / sharpness, width, height),
    });
  }

  private take(width: number, height: number): SheetPlace {
    // Heights are rounded up to multiples of 8, so that different texts can reuse each other's places.
    const high = Math.ceil(height / 8) * 8;
    const isLarge = width > sheetWidth || high > sheetHeight / 2;
    if (isLarge) return new TextSheet(width, high, this.sharpness).take(width, high)!;
    for (;;) {
      for (const sheet of this.sheets) {
        const place = sheet.take(width, high);
        if (place) return place;
      }
      const [longestAway] = this.sheets.length < enoughSheets ? [] : this.absent.keys();
      if (!longestAway) break;
      this.forget(longestAway);
    }
    const sheet = new TextSheet(sheetWidth, sheetHeight, this.sharpness);
    this.sheets.push(sheet);
    return sheet.take(width, high)!;
  }

  private free(text: Written): void {
    const place = this.places.get(text);
    if (!place) return;
    this.places.delete(text);
    const { texture } = text.view;
    text.view.texture = Texture.EMPTY;
    texture.destroy();
    const { sheet } = place;
    sheet.give(place);
    const isSpare = this.sheets.length === 1 && this.sheets[0] === sheet;
    if (!sheet.unused || isSpare) return;
    this.sheets = this.sheets.filter((other) => other !== sheet);
    sheet.destroy();
  }
}

export const textPictures = new TextPictures();
