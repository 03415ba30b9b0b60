/*
 * Stacks rows in tips from top to bottom, with no separate layout step at the end. The methods
 * that add a row all go through `append`, which places it, enlarges the list and refits the
 * window.
 */
import type {
  CommonListTipsView as layout,
  UI_ItemTipsIconText as IconText,
  UI_ItemTipsIconTitle as IconTitle,
  UI_ItemTipsText as Text,
} from "#assets/ui/ItemTipsView/tips.ts";
import type { Component } from "#kit/Component.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { fitToRows } from "./fitToRows.ts";

/** The base class of tips that grow with each row. The caller fills the texts of the rows that it adds. */
export class CommonListTipsView extends windowOf<typeof layout>("ItemTipsView/CommonListTipsView", "TIPS") {
  addIconTitle(): View<typeof IconTitle> {
    return this.add("UI_ItemTipsIconTitle") as View<typeof IconTitle>;
  }

  addIconText(): View<typeof IconText> {
    return this.add("UI_ItemTipsIconText") as View<typeof IconText>;
  }

  /** A paragraph, as high as its text. */
  addText(text?: string): View<typeof Text> {
    const row = packages.create("ItemTipsView/UI_ItemTipsText") as View<typeof Text>;
    // The space above the text is repeated below it: a title at 5 with a height of 40 gives a row
    // of 50. This must happen before `append`, which reads the row's height. A text that is set
    // later does not change it.
    if (text !== undefined) {
      row.title.text = text;
      row.height = row.title.height + 2 * row.title.y;
    }
    return this.append(row);
  }

  addSplitLine(): Component {
    return this.add("UI_ItemTipsSplitLine");
  }

  private add(name: string): Component {
    return this.append(packages.create(`ItemTipsView/${name}`));
  }

  private append<Row extends Component>(row: Row): Row {
    const { listContent } = this;
    // The height of the list is also the position of the next row, so whoever empties the list
    // must set it back to 0.
    row.y = listContent.height;
    listContent.addChild(row);
    listContent.height += row.height;
    fitToRows(this);
    return row;
  }
}
