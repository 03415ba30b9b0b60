import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { GListDataRender } from "#kit/renders/plainRenders.ts";

type Values = Record<string, unknown>;

/**
 * The class of a cell that only writes what `valuesOf` makes of its item, with the keys of `GListDataRender`: "title" the
 * child of that name, "icon.url" a property of it, "@state" the page of a controller, ":frame" the render of a child.
 * Without an item it stays as it is.
 */
export function plainCell<Item>(valuesOf: (item: Item, index: number) => Values) {
  return class PlainCell extends GListItemRender<Item | null | undefined> {
    private writer?: GListDataRender;

    protected override dataChanged(): void {
      const { data, ui } = this;
      if (data === undefined || data === null) return;
      this.writer ??= new GListDataRender(ui);
      this.writer.data = valuesOf(data, this.index);
    }
  };
}

/** A cell that is nothing but a text in its child "title". */
export const titleCell = <Item>(textOf: (item: Item) => unknown) =>
  plainCell<Item>((item) => ({ title: textOf(item) }));

/** Hands its item on to a render on its child "frame". */
export const framed = (render: unknown, item: unknown): Values => ({ ":frame": render, frame: item });
