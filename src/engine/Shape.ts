/*
 * Keeps one style record and builds the rectangle anew from it: `draw` merges the given values
 * into the record and then calls `onSize`, which clears the old drawing before it adds fill and
 * outline.
 */
import { DisplayObject } from "./DisplayObject.ts";
import { Graphics } from "./pixi.ts";

/** A rectangle with fill and outline. It takes touches even when it is drawn invisibly. */
export class Shape extends DisplayObject {
  declare view: Graphics;
  private style = { color: 0, colorAlpha: 0, line: 0, lineWidth: 0, round: 0 };

  constructor(width = 0, height = 0, color = 0, colorAlpha = 0) {
    super(new Graphics());
    this.style.color = color;
    this.style.colorAlpha = colorAlpha;
    this.setSize(width, height);
  }

  get color(): number {
    return this.style.color;
  }
  set color(value: number) {
    // An alpha of 0 becomes 1, so that a colour given to an invisible shape shows; 0.5 stays 0.5.
    this.draw({ color: value, colorAlpha: this.style.colorAlpha || 1 });
  }

  draw(style: Partial<Shape["style"]>): this {
    Object.assign(this.style, style);
    this.onSize();
    return this;
  }

  protected override onSize(): void {
    const { color, colorAlpha, line, lineWidth, round } = this.style;
    this.view.clear();
    if (!colorAlpha && !lineWidth) return;
    if (round) this.view.roundRect(0, 0, this.width, this.height, round);
    else this.view.rect(0, 0, this.width, this.height);
    if (colorAlpha) this.view.fill({ color, alpha: colorAlpha });
    // Alignment 1 puts the outline inside the rectangle's edge, so a wide line does not enlarge
    // the shape.
    if (lineWidth) this.view.stroke({ color: line, width: lineWidth, alignment: 1 });
  }
}
