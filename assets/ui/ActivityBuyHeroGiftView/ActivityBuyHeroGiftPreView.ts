import { component, image, list } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/** Three rows are visible at once; the player scrolls to the others. */
export const ActivityBuyHeroGiftPreView = component({
  size: [560, 500],
  tallAs: ["itemList"],
  children: {
    frame: dialogFrame([560, 500], "礼包内容", "GiftFrame"),
    hollow: image("common/hollow", [28, 92, 504, 376]),
    itemList: list([28, 92, 504, 376], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [16, 18],
      margin: [16, 14, 16, 14],
      align: "center",
      select: "none",
    }),
  },
});
