import { DataItem } from "./DataItem.ts";

type Fields = Record<string, any>;

/**
 * Shows values in the members of a view. A single value is set as the member's `data`; a record of values sets the
 * properties that it names.
 */
export class ViewBinding {
  private readonly items: DataItem[] = [];

  constructor(
    private readonly view: Fields,
    private readonly map: Record<string, DataItem | Record<string, unknown>>,
  ) {}

  bind(): void {
    for (const [name, value] of Object.entries(this.map)) {
      if (value instanceof DataItem) this.bindItem(this.view[name], "data", value);
      else
        for (const [property, item] of Object.entries(value)) {
          if (item instanceof DataItem) this.bindItem(this.view[name], property, item);
        }
    }
  }

  bindItem(target: Fields, property: string, item: DataItem): void {
    const follower = item.next();
    follower.addEventListener("change", (value) => (target[property] = value));
    this.items.push(follower);
  }

  unbind(): void {
    for (const item of this.items.splice(0)) item.dispose();
  }
}
