/*
 * Lays out the dialog for one stage and the two kinds of rows that its lists repeat. The dialog
 * names these rows by path, "SuperBoss/StarCondition" and "SuperBoss/StageReward", so renaming an
 * exported component means changing the path too. Its lists neither scroll nor select, so their
 * rectangles must be large enough for all that is put into them. One controller, isReset,
 * rearranges the buttons at the bottom.
 */
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { GoldDeedButton } from "../common/buttons.ts";
import type { MiddleCell } from "../common/cells.ts";
import type { DialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** A stage: its boss, the conditions of its stars, and the possible rewards. */

const label = { size: "label", valign: "middle", color: "#b9cbe8" } as const;

/** The condition for one star. */
export const StarCondition = component({
  size: [306, 38],
  passive: true,
  children: {
    star: image("common/ui_icon_star_001", [0, 5, 26, 27]),
    condTxt: text([34, 0, 270, 38], { size: "label", valign: "middle", fit: "shrink" }),
  },
});

/** A reward. It belongs to a star, or a victory brings it with a certain chance. */
export const StageReward = component({
  size: [84, 116],
  controllers: { c1: ["open", "taken"] },
  children: {
    item: part<typeof MiddleCell>("common/MiddleCell", [1, 0, 82, 82]),
    veil: image("common/veil", [1, 0, 82, 82]),
    got: image("common/got", [17, 16, 50, 50]),
    typeTxt: text([-4, 86, 92, 28], { size: "note", bold: true, align: "center", valign: "middle" }),
  },
  show: { veil: { c1: ["taken"] }, got: { c1: ["taken"] } },
});

/**
 * A caption that stands 34 above its list: 350 goes with rewards(384), and 512 with rewards(546).
 */
const heading = (y: number, words: string) => text([32, y, 260, 30], { ...label, text: words });
/**
 * As high as one StageReward. Six of them fit in the width, 6 * 84 + 5 * 6 = 534 of 536; a seventh
 * would not, and the list does not scroll.
 */
const rewards = (y: number) =>
  list([32, y, 536, 116], {
    item: "SuperBoss/StageReward",
    flow: "row",
    gap: [6, 0],
    scroll: "none",
    select: "none",
  });

/**
 * Without a reset, battleBtn is centred: 160 + 280 / 2 = 300. On the page "yes" it moves to 280
 * and makes room for resetBtn, which ends at 260. The conditions fill their list exactly with
 * three rows, 3 * 38 + 2 * 4 = 122. The button rankBtn covers the right end of starList from x =
 * 404, so only four rewards, which end at 386, stay clear of it. The holder heroGraph has no size:
 * it is a point in the middle of the plate, near its lower edge.
 */
export const SuperCopyInfoView = component({
  size: [600, 838],
  controllers: { isReset: ["no", "yes"] },
  children: {
    // The names of the map and the stage together are longer than other titles.
    frame: part<typeof DialogFrame>("common/DialogFrame", [0, 0, 600, 838], {
      inside: { title: { size: "heading" } },
    }),
    plate: image("common/hollow", [28, 96, 220, 240]),
    heroGraph: holder([138, 312, 0, 0], { touchable: false }),
    descTxt: text([264, 96, 306, 62], { ...label, lineSpacing: 4, valign: "top", fit: "height" }),
    conditionList: list([264, 168, 306, 122], {
      item: "SuperBoss/StarCondition",
      gap: [0, 4],
      scroll: "none",
      select: "none",
    }),
    powerName: text([264, 300, 100, 36], { ...label, text: "推荐战力" }),
    powerTxt: text([366, 300, 200, 36], { ...strong, size: "heading", color: "#ffd36a" }),
    starName: heading(350, "星级奖励"),
    starList: rewards(384),
    rankBtn: button("common/BlueButton", [404, 396, 164, 66], { title: "排行榜" }),
    winName: heading(512, "可能掉落"),
    winList: rewards(546),
    countTxt: text([32, 682, 536, 34], { ...label, align: "center" }),
    resetBtn: button("common/BlueButton", [40, 726, 220, 72], { title: "重置次数" }),
    battleBtn: part<typeof GoldDeedButton>("common/GoldDeedButton", [160, 726, 280, 72]),
  },
  show: { resetBtn: { isReset: ["yes"] } },
  pages: { isReset: { yes: { battleBtn: { x: 280 } } } },
});
