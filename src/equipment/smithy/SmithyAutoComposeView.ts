/*
 * Shows the pieces and the price of a ready plan and, once confirmed, asks the server to compose
 * everything for that part.
 */
import type { SmithyAutoComposeView as layout } from "#assets/ui/Smithy/NewSmithyView.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { net } from "#net/net.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { ComposePlan } from "./recipes.ts";

const wholePart = 2;

/** Asks for a confirmation before all equipment of a kind is composed at once. */
export class SmithyAutoComposeView extends windowOf<typeof layout>("Smithy/SmithyAutoComposeView", "DIALOG") {
  override onLoad(): void {
    const { map, cost, part }: ComposePlan & { part: number } = this.data;
    this.content.text = `是否花费${Common.overLength(cost)}钻石合成下面装备？`;
    this.listItem.itemRenderer = ShowItemRender;
    // The keys of the map are item ids, which Object.entries returns as strings.
    this.listItem.data = Object.entries(map).map(([id, count]) => {
      return { type: ShowItemType.ItemType_2, itemID: Number(id), count };
    });
    this.addClickListener(this.btnOk, () => {
      // Sends the part but not the listed pieces, so the list is just a preview. Item and count
      // are 0 here, whereas a single composition fills those two and leaves the part 0.
      net.cardEquCompose(wholePart, 0, part, 0);
      this.close();
    });
  }
}
register("SmithyAutoComposeView", SmithyAutoComposeView);
