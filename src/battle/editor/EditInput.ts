/*
 * Builds the rows of the skill editor in code and gives them their common behaviour. EditInput
 * makes a row with a title and a content text, and passes a tap on it to onTap, which its
 * subclasses fill in.
 */
import { Shape } from "#engine/Shape.ts";
import { TextField } from "#engine/text/TextField.ts";
import { Component } from "#kit/Component.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";

export const rowSize = [600, 50] as const;
const grey = 0x888888;

/** A plain row, because this tool has no layouts. */
export function plate(width: number, height: number, color = grey): Component {
  const row = new Component();
  row.setSize(width, height);
  const ground = row.addChild(new Shape(width, height));
  ground.name = "bg";
  // Touches go to the row itself, which has the listener.
  ground.touchable = false;
  ground.draw({ color, colorAlpha: 1, line: 0, lineWidth: 1 });
  return row;
}

export function write(row: Component, x: number, words: string): TextField {
  const field = row.addChild(new TextField(words));
  field.setPosition(x, 10);
  return field;
}

/** A value of the setting, with its name. It sends "changed" with each new value. */
export class EditInput extends FairyRender {
  protected readonly content: TextField;
  protected value: any;

  constructor(title: string) {
    super();
    const row = plate(...rowSize);
    row.name = title;
    write(row, 10, title).name = "title";
    this.content = write(row, 250, "data");
    this.content.name = "content";
    row.on("touchTap", (event) => {
      // The panel around the rows closes on a tap, so the tap must not get that far.
      event.stop();
      this.onTap();
    });
    this.skinName = row;
  }

  protected onTap(): void {}

  get items(): any {
    return this.value;
  }
  set items(value: any) {
    this.value = value;
    // Empty values such as "" and 0 are shown as "null" too. The stored value stays as it is.
    this.content.text = String(value || "null");
  }
}
