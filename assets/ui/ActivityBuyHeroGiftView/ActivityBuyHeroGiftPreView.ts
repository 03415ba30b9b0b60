import { component, image, list, part } from "#kit/layout/layout.ts";
import type { DialogFrame } from "../common/frames.ts";

/** Three rows are seen at once, more are scrolled to. */
export const ActivityBuyHeroGiftPreView = component({
  size: [560, 500],
  children: {
    frame: part<typeof DialogFrame>("common/DialogFrame", [0, 0, 560, 500], {
      inside: { title: { text: "礼包内容" } },
    }),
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
