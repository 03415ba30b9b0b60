import type { ChildOf, Children, Layout, PagesOf } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { GListDataRender } from "#kit/renders/plainRenders.ts";

type Values = Record<string, unknown>;

/** What may stand under a key: `never` where the layout has no such child, property or controller. */
type Allowed<L extends Layout, Key> =
  Key extends ChildOf<L>
    ? unknown
    : Key extends `${":" | "*"}${infer Child}`
      ? Child extends ChildOf<L>
        ? unknown
        : never
      : Key extends `@${infer Controller}`
        ? Controller extends keyof PagesOf<L>
          ? number
          : never
        : Key extends `${infer Child}.${infer Property}`
          ? Child extends ChildOf<L>
            ? Property extends keyof Children<L>[Child]
              ? Children<L>[Child][Property]
              : never
            : never
          : Key extends `${infer Child}@${string}`
            ? Child extends ChildOf<L>
              ? unknown
              : never
            : never;

type Checked<L extends Layout, Made> = { [Key in keyof Made]: Allowed<L, Key> };

/**
 * The class of a cell that only writes what `valuesOf` makes of its item: `plainCell<typeof Row>()((player: Player) =>
 * ({ nameTxt: player.name }))`. The keys are those of `GListDataRender`: "title" the child of that name, "icon.url" a
 * property of it, "@state" the page of a controller, ":frame" the render of a child. Without an item it stays as it is.
 */
export function plainCell<L extends Layout = any>() {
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

/** A cell that is nothing but a text in its child "title". */
export const titleCell = <Item>(textOf: (item: Item) => unknown) =>
  plainCell()((item: Item) => ({ title: textOf(item) }));

/** Hands its item on to a render on its child "frame". */
export const framed = (render: unknown, item: unknown) => ({ ":frame": render, frame: item });
