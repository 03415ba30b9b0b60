import type { TextField } from "#engine/text/TextField.ts";
import type { Child, ChildOf, Children, Layout, PagesOf } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { GListDataRender } from "#kit/renders/plainRenders.ts";

type Values = Record<string, unknown>;

/** Stands in the error for a misspelt key. */
type Missing = "the layout has no such child, property or controller";

/** The type of value for a key. `Missing` tells that the key is wrong. */
type Allowed<L extends Layout, Key> =
  Key extends ChildOf<L>
    ? unknown
    : Key extends `${":" | "*"}${infer Child}`
      ? Child extends ChildOf<L>
        ? unknown
        : Missing
      : Key extends `@${infer Controller}`
        ? Controller extends keyof PagesOf<L>
          ? number
          : Missing
        : Key extends `${infer Child}.${infer Property}`
          ? Child extends ChildOf<L>
            ? Property extends keyof Children<L>[Child]
              ? Children<L>[Child][Property]
              : Missing
            : Missing
          : Key extends `${infer Child}@${string}`
            ? Child extends ChildOf<L>
              ? unknown
              : Missing
            : Missing;

/** A layout that has only the given children. */
type With<Named extends Record<string, Child>> = Layout<Record<never, never>, Named>;

type Checked<L extends Layout, Made> = { [Key in keyof Made]: Allowed<L, Key> };

/**
 * Creates the class of a cell that only sets values, which `valuesOf` returns for its item: `plainCell<typeof
 * Row>()((player: Player) => ({ nameTxt: player.name }))`. The keys are those of `GListDataRender`: "title" is a
 * child, "icon.url" a property of a child, "@state" the page of a controller, ":frame" a render for a child. Without
 * its layout, the cell cannot set anything. Without an item it stays as it is.
 */
export function plainCell<L extends Layout = With<Record<never, never>>>() {
  return <Item, Made extends Values>(valuesOf: (item: Item, index: number) => Made & Checked<L, Made>) =>
    class PlainCell extends GListItemRender<Item | null | undefined> {
      private writer?: GListDataRender;

      protected override dataChanged(): void {
        const { data, ui } = this;
        if (data === undefined || data === null) return;
        this.writer ??= new GListDataRender(ui);
        this.writer.data = valuesOf(data, this.index);
      }
    };
}

/** A cell with only a text, in its child "title". */
export const titleCell = <Item>(textOf: (item: Item) => unknown) =>
  plainCell<With<{ title: Child<TextField> }>>()((item: Item) => ({ title: textOf(item) }));

/** Passes the item on to a render for the child "frame". */
export const framed = (render: unknown, item: unknown) => ({ ":frame": render, frame: item });
