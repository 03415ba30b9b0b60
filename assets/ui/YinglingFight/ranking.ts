/*
 * Lays out the full damage ranking and the rewards of the places. Both dialogs have the same
 * structure: a scrolling list of rows, and below it a plate for the player's own result. Small
 * helpers place medals, numbers and faces, so that rows and plates look alike. The controller
 * `isLoader` switches between medal and number, and in the dialogs `noRank` replaces both by a
 * text.
 */
import type { Box } from "#kit/layout/source.ts";
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { strong } from "../common/looks.ts";

const note = { size: "label", color: "#b9d4f5", valign: "middle" } as const;
/**
 * For rows of item cells. The user adds the item and the alignment.
 */
const inRow = { flow: "row", gap: [8, 0], select: "none" } as const;

/** A place is shown by a medal or a number. Players without a place have neither. */
const medal = (x: number, y: number) => loader([x, y, 60, 60]);
/**
 * `x` and `y` are those of the medal, not of the text. The text is centered on the medal's middle:
 * with x 12 and width 84 it goes from 0 to 84, around 42 = 12 + 30. So a wider number needs no
 * other x.
 */
const number = (x: number, y: number, width = 84) =>
  text([x + 30 - width / 2, y, width, 60], { ...strong, size: "button", align: "center", fit: "shrink" });
const unranked = (box: Box) => text(box, { ...strong, size: "name", color: "#b9d4f5", align: "center" });

/**
 * Shared by both dialogs, while the rows take only `isLoader`. The player's medal needs both
 * "medal" and "ranked", so with "none" the value of `isLoader` does not matter.
 */
const pages = { noRank: ["ranked", "none"], isLoader: ["number", "medal"] } as const;
/**
 * Only the variable `hurt` is filled in, and it shows 0 until then.
 */
const damage = (box: Box) =>
  text(box, {
    ...strong,
    text: "{hurt=0}",
    variables: true,
    size: "heading",
    color: "#ffd36a",
    align: "left",
  });
/**
 * The box has the size before scaling. With 0.74, a face of 92 takes about 68, so at y 10 it fits
 * a row of 88 with equal margins.
 */
const face = (box: Box) => part<typeof FacePanel>("common/FacePanel", box, { scale: 0.74 });

// The ranking

export const WatchButton = buttonComponent({
  size: [104, 62],
  children: {
    plate: image("common/buttonBlue", [0, 0, 104, 62]),
    sign: image("YinglingFight/watch", [10, 13, 30, 30]),
    title: text([38, 0, 58, 54], { ...strong, text: "观战", size: "label", align: "center" }),
  },
});

/**
 * The row is as wide as the list that holds it. The name ends at 402, before the watch button at
 * 408, and a longer name shrinks.
 */
export const YinglingRankHurtItemRender = component({
  size: [524, 88],
  controllers: { isLoader: pages.isLoader },
  children: {
    card: image("common/card", [0, 0, 524, 88]),
    rankLoader: medal(12, 13),
    rankTxt: number(12, 13),
    playerIcon: face([88, 10, 92, 92]),
    nameTxt: text([172, 6, 230, 38], { ...strong, size: "name", fit: "shrink" }),
    hurtTxt: damage([172, 42, 230, 38]),
    btnWatch: button("YinglingFight/WatchButton", [408, 13, 104, 62]),
  },
  show: { rankLoader: { isLoader: ["medal"] }, rankTxt: { isLoader: ["number"] } },
});

/**
 * The frame takes the same numbers as the view, so the two cannot differ.
 */
const [width, height] = [580, 930];

/**
 * The list ends at 794 and the player's plate starts at 806. `empty` only shows the empty page
 * over the list and does not hide the list itself. The player's plate does not depend on `empty`,
 * so a player without a place sees the `noRankTxt` there.
 */
export const YinglingFightHurtRankView = component({
  size: [width, height],
  tallAs: ["hurtList", "emptyPage"],
  controllers: { ...pages, empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([width, height], "伤害排名"),
    hurtList: list([28, 90, 524, 704], {
      item: "YinglingFight/YinglingRankHurtItemRender",
      gap: [0, 6],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [10, 96, 560, 320], {
      icon: "YinglingFight/nobody",
      title: "还没有人出手，来打响第一战",
      on: { way: "none" },
    }),
    plate: image("YinglingFight/clear", [28, 806, 524, 90]),
    myRankLoader: medal(40, 821),
    myRankTxt: number(40, 821),
    noRankTxt: unranked([30, 821, 84, 60]),
    myPlayerIcon: face([116, 816, 92, 92]),
    myNameTxt: text([200, 812, 340, 38], { ...strong, size: "name", fit: "shrink" }),
    myHurtTxt: damage([200, 848, 340, 38]),
  },
  show: {
    emptyPage: { empty: ["yes"] },
    myRankLoader: { isLoader: ["medal"], noRank: ["ranked"] },
    myRankTxt: { isLoader: ["number"], noRank: ["ranked"] },
    noRankTxt: { noRank: ["none"] },
  },
});

// The rewards of the places

export const YinglingFightRewardItemRender = component({
  size: [504, 80],
  controllers: { isLoader: pages.isLoader, isLucky: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 504, 80]),
    rankLoader: medal(46, 9),
    rankTxt: number(46, 9, 132),
    luckyTxt: text([118, 9, 120, 60], { ...note, text: "幸运名次" }),
    reardList: list([230, 8, 260, 64], { ...inRow, item: "common/SmallCell", align: "right" }),
  },
  show: {
    rankLoader: { isLoader: ["medal"] },
    rankTxt: { isLoader: ["number"] },
    luckyTxt: { isLucky: ["yes"] },
  },
});

/**
 * These names differ from `width` and `height` above because both pairs live in the same module.
 */
const [rewardWidth, rewardHeight] = [560, 950];

/**
 * The list has room for eight rows: 8 × 80 plus seven gaps of 4 is 668 of 670. Further rows have
 * to be scrolled. The plate below is higher than in the ranking, since it has a heading above the
 * place.
 */
export const YinglingFightRewardView = component({
  size: [rewardWidth, rewardHeight],
  tallAs: ["rewardList"],
  controllers: pages,
  children: {
    frame: dialogFrame([rewardWidth, rewardHeight], "排名奖励"),
    hintTxt: text([30, 84, 500, 34], { ...note, text: "战场关闭后，通过邮件发放", align: "center" }),
    rewardList: list([28, 124, 504, 670], {
      item: "YinglingFight/YinglingFightRewardItemRender",
      gap: [0, 4],
      select: "none",
    }),
    plate: image("YinglingFight/clear", [28, 806, 504, 110]),
    myTxt: text([44, 812, 140, 30], { ...note, text: "我的名次" }),
    myRankLoader: medal(60, 844),
    myRankTxt: number(60, 844),
    noRankTxt: unranked([36, 844, 120, 60]),
    myRewardList: list([180, 824, 340, 84], { ...inRow, item: "common/MiddleCell", align: "right" }),
  },
  show: {
    myRankLoader: { isLoader: ["medal"], noRank: ["ranked"] },
    myRankTxt: { isLoader: ["number"], noRank: ["ranked"] },
    noRankTxt: { noRank: ["none"] },
  },
});
