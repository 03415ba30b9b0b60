import { Component } from "./Component.ts";
import type { ComponentSource } from "./layout/source.ts";

/** A component with its named children as fields, unless the class has a field of that name already. */
export class GView extends Component {
  override build(source: ComponentSource, address: string): void {
    super.build(source, address);
    for (const child of this.children) {
      const { name } = child;
      if (name && !(name in this)) Object.assign(this, { [name]: child });
    }
  }
}
