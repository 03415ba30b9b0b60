import type { ItemTipsView as layout } from "#assets/ui/ItemTipsView/tips.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { packages } from "#kit/packages.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { fitToRows } from "./fitToRows.ts";
import { ItemTipsButtonRender, ItemTipsWayRender } from "./rows/controlRows.ts";
import { ItemTipsBloodSkillTopRender, ItemTipsBloodTopRender, ItemTipsTopRender } from "./rows/headRows.ts";
import { ItemTipsAttrRender, ItemTipsIconRender, ItemTipsTextRender } from "./rows/textRows.ts";

const packageName = "ItemTipsView";

/**
 * The base class of tips that consist of rows. The window adds its rows from top to bottom and fills them. It calls
 * `resizeFit` when all rows are there, or when one has changed its height.
 */
export class CommonBaseListTipeView extends windowOf<typeof layout>("ItemTipsView/ItemTipsView", "TIPS") {
  addItemTipsTopRender = () => this.add("ItemTipsTopRender", ItemTipsTopRender);
  addItemTipsBloodTopRender = () => this.add("ItemTipsBloodTopRender", ItemTipsBloodTopRender);
  addItemTipsBloodSkillTopRender = () => this.add("ItemTipsBloodSkillTopRender", ItemTipsBloodSkillTopRender);
  addItemTipsTextRender = () => this.add("ItemTipsTextRender", ItemTipsTextRender);
  addItemTipsAttrRender = () => this.add("ItemTipsAttrRender", ItemTipsAttrRender);
  addItemTipsButtonRender = () => this.add("ItemTipsButtonRender", ItemTipsButtonRender);
  addItemTipsWayRender = () => this.add("ItemTipsWayRender", ItemTipsWayRender);

  /** Each heading has a line above it. */
  addItemTipsIconRender(): ItemTipsIconRender {
    this.addItemTipsSplitLineRender();
    return this.add("ItemTipsIconRender", ItemTipsIconRender);
  }

  addItemTipsSplitLineRender(): void {
    this.listContent.addChild(packages.create(`${packageName}/ItemTipsSplitLineRender`));
  }

  private add<Row extends FairyRender>(name: string, type: new () => Row): Row {
    const row = new type();
    row.skinName = `ui://${packageName}/${name}`;
    row.ui.name = name;
    this.listContent.addChild(row.ui);
    return row;
  }

  removeRows(): void {
    for (const row of Array.from(this.listContent.children)) row.dispose();
  }

  /** Makes the window as high as its rows need. */
  resizeFit(): void {
    const { listContent } = this;
    let height = 0;
    for (const row of listContent.children) {
      row.y = height;
      height += row.height;
    }
    listContent.height = height;
    fitToRows(this);
  }
}
