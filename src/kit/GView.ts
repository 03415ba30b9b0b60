import { Component } from "./Component.ts";
import type { ComponentSource } from "./layout/source.ts";

/** A component whose named children are its fields, where it has none of those names. */
export class GView extends Component {
  override build(source: ComponentSource, address: string): void {
    super.build(source, address);
    for (const child of this.children) {
      const { name } = child;
      if (name && !(name in this)) Object.assign(this, { [name]: child });
    }
  }
}
