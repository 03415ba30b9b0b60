/*
 * Gives typed access to two optional children, which `onBuilt` looks up by name. Without the
 * child, a getter answers with an empty string or 0, and a setter does nothing.
 */
import type { TextField } from "#engine/text/TextField.ts";
import { Component } from "./Component.ts";
import type { Loader } from "./Loader.ts";

/** A component with a title and an icon. Its children "title" and "icon" show them. */
export class Label extends Component {
  /**
   * `declare` creates no property, so neither field exists on the object before `onBuilt` assigns
   * it.
   */
  declare titleText?: TextField;
  declare iconLoader?: Loader;

  protected override onBuilt(): void {
    // The casts check nothing at run time: the children must really have these types.
    this.titleText = this.child("title") as TextField | undefined;
    this.iconLoader = this.child("icon") as Loader | undefined;
  }

  get title(): string {
    return this.titleText?.text ?? "";
  }
  set title(text: string) {
    if (this.titleText) this.titleText.text = text;
  }

  get icon(): string {
    return this.iconLoader?.url ?? "";
  }
  set icon(url: string) {
    if (this.iconLoader) this.iconLoader.url = url;
  }

  get titleColor(): number {
    return this.titleText?.color ?? 0;
  }
  set titleColor(color: number) {
    if (this.titleText) this.titleText.color = color;
  }

  get titleFontSize(): number {
    return this.titleText?.fontSize ?? 0;
  }
  set titleFontSize(size: number) {
    if (this.titleText) this.titleText.fontSize = size;
  }
}
