/*
 * Lays out two small dialogs, one that sells power and one that resets the tries of a stage. Both
 * share the text looks defined first, and both leave their descriptions, item and prices without
 * content, to be filled when they open. Each passes its size twice, to the component and to its
 * frame, and the two must stay equal.
 */
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { PriceConfirmButton } from "../common/buttons.ts";
import type { ItemCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";

/** Offers that help against the super boss. */

const centered = { align: "center", valign: "middle" } as const;
/**
 * Rich text lets the description mix styles within one string, so markup characters in it may be
 * read as markup and not shown.
 */
const words = { ...centered, size: "label", color: "#cfe0ff", lineSpacing: 6, rich: true } as const;

/**
 * The plate, item, text and button are all centred on x = 270, half the width; a wider dialog
 * needs new x values for each of them.
 */
export const SuperBossBuyPowerView = component({
  size: [540, 450],
  children: {
    frame: dialogFrame([540, 450], "购买体力"),
    plate: image("common/hollow", [150, 98, 240, 170]),
    item: part<typeof ItemCell>("common/ItemCell", [218, 110, 104, 104]),
    power: text([150, 220, 240, 40], { ...centered, size: "heading", bold: true }),
    desc: text([30, 278, 480, 60], words),
    buyBtn: part<typeof PriceConfirmButton>("common/PriceConfirmButton", [166, 346, 208, 72]),
  },
});

/**
 * The two buttons are 206 wide with 50 outside them on either side, which leaves 28 between them:
 * 50 + 206 + 28 + 206 + 50 = 540.
 */
export const SuperBossResetCopyView = component({
  size: [540, 380],
  children: {
    frame: dialogFrame([540, 380], "重置次数"),
    question: text([30, 100, 480, 40], {
      ...centered,
      text: "恢复这个关卡的全部挑战次数",
      size: "name",
    }),
    cost: part<typeof CostLabel>("common/CostLabel", [220, 148, 140, 40]),
    desc: text([30, 196, 480, 60], words),
    btnCancel: button("common/BlueButton", [50, 274, 206, 72], { title: "取消" }),
    btnConfirm: button("common/GoldButton", [284, 274, 206, 72], { title: "重置" }),
  },
});
