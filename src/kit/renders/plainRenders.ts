import type { Container } from "#engine/Container.ts";
import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Component } from "../Component.ts";
import type { Label } from "../Label.ts";
import { List } from "../List.ts";
import { FairyRender } from "./FairyRender.ts";

interface LabelItem {
  text?: string;
  title?: string;
  titleColor?: number;
  icon?: string;
  size?: number;
}

/** Fills a label from a plain record. Values that are missing in the record stay as they were. */
export class GListLabelRender {
  readonly ui: Label;
  private item?: LabelItem;

  constructor(component: Component) {
    this.ui = component as Label;
  }

  get data(): LabelItem | undefined {
    return this.item;
  }
  set data(item: LabelItem | undefined) {
    this.item = item;
    if (!item) return;
    const title = item.text || item.title;
    if (title) this.ui.title = title;
    if (item.titleColor) this.ui.titleColor = item.titleColor;
    if (item.icon) this.ui.icon = item.icon;
    if (item.size) this.ui.titleFontSize = item.size;
  }
}

type Fields = Record<string, any>;

/**
 * Fills a cell from a record. Each key tells where its value goes: "name" is the text and data of a child,
 * "name.property" a property, "name@variable" a variable of a text, "@controller" a page, "*list" the items of a list,
 * ":name" a render class for a child, "!touchTap" a listener.
 */
export class GListDataRender {
  readonly childs: Record<string, FairyRender> = {};
  private item?: Fields;

  constructor(readonly ui: Component) {}

  get data(): Fields | undefined {
    return this.item;
  }
  set data(item: Fields | undefined) {
    this.item = item;
    for (const key in item) this.apply(key, item[key]);
  }

  private apply(key: string, value: any): void {
    const rest = key.slice(1);
    if (key.startsWith(":")) this.addRender(rest, value);
    else if (key.includes("!")) this.ui.on(rest as keyof DisplayEvents, value, this.ui);
    else if (key.startsWith("*")) this.fillList(rest, value);
    else if (key.includes("@")) this.setPageOrVariable(key, value);
    else this.setProperty(key, value);
  }

  private addRender(name: string, type: new (child: DisplayObject) => FairyRender): void {
    const child = this.ui.child(name);
    if (!child || this.childs[name]) return;
    this.childs[name] = new type(child);
    this.childs[name].skinName = child as Component;
  }

  private fillList(name: string, value: any): void {
    const list = this.ui.child(name);
    if (!(list instanceof List)) return;
    list.itemRenderer = value?.itemRender ?? GListDataRender;
    list.data = value?.itemRender ? value.data : value;
  }

  private setPageOrVariable(key: string, value: any): void {
    const [name, variable] = key.split("@");
    if (!name) {
      const controller = this.ui.getController(variable);
      if (controller) controller.selectedIndex = value;
      return;
    }
    const text = this.ui.child(name) as TextField | undefined;
    text?.setVar?.(variable, value);
  }

  private setProperty(key: string, value: any): void {
    const [name, property] = key.split(".");
    const target = (this.childs[name] ?? this.ui.child(name)) as Fields | Container | undefined;
    if (!target) return;
    if (property) (target as Fields)[property] = value;
    else Object.assign(target, { text: value, data: value });
  }
}

/**
 * Lets the cells of a list appear one after another, `step` seconds apart, each with its transition. Cells that the
 * player scrolls to later appear without that delay.
 */
export function RenderTransitionFadeIn(
  name = "t0",
  step = 0.5,
): (cell: Component & { index?: number }) => void {
  const began = frames.now;
  return (cell) => {
    const transition = cell.getTransition(name);
    const turn = began + ((cell.index ?? 0) * step + 0.01) * 1000;
    transition?.play({ delay: Math.max(0, turn - frames.now) });
    // Until then, the cell looks as at the beginning of the transition.
    if (transition) transition.time = 0;
  };
}
