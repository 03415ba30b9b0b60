/*
 * Lays out two dialogs about rewards: a preview of possible items in a grid, and a choice among
 * cards that are turned over. The preview's controller changes only the hint, and its page `box`
 * keeps the default text. A card's `type` swaps the back with its sign for the face with the item,
 * while `anim` is an empty point near the middle, present on both sides.
 */
import { component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import type { QuestionFrame } from "../common/dialogs.ts";
import { dialogFrame } from "../common/frames.ts";

/** The contents of a box, and rewards from which the player chooses one. */

const hint = { size: "label", color: "#9fb4d6", align: "center", valign: "middle" } as const;

/** Its height depends on the rows of items. */
export const BoxTipView = component({
  size: [560, 400],
  controllers: { c1: ["box", "found", "round"] },
  children: {
    frame: dialogFrame([560, 400], "奖励预览"),
    hintTxt: text([40, 86, 480, 36], { text: "打开宝箱可以获得", ...hint }),
    list: list([42, 136, 476, 224], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [20, 16],
      align: "center",
      select: "none",
      stick: "height",
    }),
  },
  pages: {
    c1: {
      found: { hintTxt: { text: "途中的宝箱里可能藏着" } },
      round: { hintTxt: { text: "本轮大奖，伤害越高机会越大" } },
    },
  },
});

/** A card with a reward. */
export const SelectGiftItem = component({
  size: [148, 176],
  controllers: { type: ["back", "face"] },
  children: {
    back: image("common/card", [0, 0, 148, 176]),
    sign: image("common/help", [38, 48, 72, 72]),
    face: image("common/cardGold", [0, 0, 148, 176]),
    anim: holder([74, 84, 0, 0]),
    frame: part<typeof ItemCell>("common/ItemCell", [22, 34, 104, 104]),
  },
  show: {
    back: { type: ["back"] },
    sign: { type: ["back"] },
    face: { type: ["face"] },
    frame: { type: ["face"] },
  },
});

/**
 * The countdown and the closing message share a box, and `type` shows one of them. Three cards of
 * 148 with two gaps of 20 fill the list's width of 484 exactly.
 */
export const SelectGiftView = component({
  size: [560, 372],
  controllers: { type: ["choosing", "chosen"] },
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, 560, 372], {
      inside: { title: { text: "选择奖励" } },
    }),
    timeText: text([40, 88, 480, 36], {
      text: "请翻开一张卡牌（{time=9}秒后自动选择）",
      ...hint,
      variables: true,
    }),
    doneTxt: text([40, 88, 480, 36], { text: "奖励已放入背包，点击空白处关闭", ...hint }),
    list: list([38, 146, 484, 190], {
      item: "ArenaView/SelectGiftItem",
      flow: "row",
      gap: [20, 0],
      align: "center",
      select: "none",
    }),
  },
  show: { timeText: { type: ["choosing"] }, doneTxt: { type: ["chosen"] } },
});
