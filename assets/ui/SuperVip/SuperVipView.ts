/*
 * Lays out a dialog with a fixed message, a centred row of rewards, a contact line and two
 * buttons. The rewards and the contact have no content here and are filled when the dialog opens;
 * the row does not scroll, so it suits only a few items.
 */
import { button, component, image, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Shared by the component and its frame, so that the two cannot differ. The children have fixed
 * positions and do not follow a change here.
 */
const [width, height] = [600, 512];

/** Thanks players who have paid a lot, and leads them to the customer service. */
export const SuperVipView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "专属客服", "GiftFrame"),
    words: text([40, 96, 520, 70], {
      text: "感谢您一路守护英雄之城！\n添加专属客服，即可领取这份谢礼：",
      size: "name",
      lineSpacing: 8,
      align: "center",
    }),
    rewardList: list([16, 184, 568, 120], {
      item: "common/ItemCell",
      flow: "row",
      gap: [8, 0],
      align: "center",
      valign: "middle",
      scroll: "none",
      select: "none",
    }),
    plate: image("common/hollow", [60, 322, 480, 62]),
    contactTxt: text([80, 322, 440, 60], {
      size: "button",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
    }),
    btnCheck: button("common/CheckButton", [60, 424, 200, 50], { title: "不再提示" }),
    btnCopy: button("common/GoldButton", [300, 412, 240, 72], { title: "复制客服号" }),
  },
});
