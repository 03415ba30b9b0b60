/*
 * Lays out a small gift dialog with a title, a hint, one glowing reward and a button to collect
 * it.
 */
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The frame takes the same size as the component. The glow, the reward and the button are centred
 * on x 260, half this width, so a new width means moving them too.
 */
const [width, height] = [520, 460];

/** A present for new players. */
export const FirstFreeVipRewardView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "新人礼物", "GiftFrame"),
    hintTxt: text([40, 92, 440, 40], {
      text: "点亮荣耀之星，提升特权和英雄属性",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
    }),
    glow: image("common/glow", [150, 140, 220, 200], { alpha: 0.8 }),
    itemReward: part<typeof ItemCell>("common/ItemCell", [208, 186, 104, 104]),
    receiveBtn: button("common/GoldButton", [140, 352, 240, 72], { title: "领取" }),
  },
});
