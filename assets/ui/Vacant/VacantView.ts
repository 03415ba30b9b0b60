/*
 * Lays out a full screen of 640 by 1136 from which the player starts the next fight. The current
 * floor and the fighting power stand in the upper part, and the records, rewards and further
 * buttons in the lower part. What spreads low or reward sticks to the bottom edge, so the lower
 * part moves as one when the height changes. clickLoader repeats the box of the reward panel and
 * comes after the list, so it takes taps on the whole panel.
 */
import { button, component, group, image, list, loader, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { cornerHelp, footButton, placeAir } from "../common/frames.ts";

/**
 * Spread before a text's own options, so those win: the floor number replaces this outline with
 * its own.
 */
const strong = { bold: true, outline: "#0b0616", valign: "middle" } as const;
const quiet = { size: "label", color: "#cdb4ee", valign: "middle" } as const;
/**
 * A part of the lower block without this would stay behind when its neighbours follow the bottom
 * edge.
 */
const low = { stick: "bottom" } as const;
/**
 * The group name must equal the key of the group() child. imgRed spreads low alone and so stays
 * outside the group.
 */
const reward = { group: "n34", ...low } as const;

/** A value that the player has reached, on its own plate. */
const record = ([x, y, width, height]: Box) => ({
  plate: image("Vacant/hollow", [x, y, width, height], low),
  // A function, because each plate starts with different words. The value begins at y + 38, where
  // the caption ends (8 + 30).
  text: (value: string) =>
    text([x + 12, y + 38, width - 24, 42], {
      ...strong,
      text: value,
      size: "heading",
      align: "center",
      rich: true,
      fit: "shrink",
      ...low,
    }),
  caption: (words: string) =>
    text([x + 12, y + 8, width - 24, 30], { ...quiet, text: words, align: "center", ...low }),
});
const best = record([18, 652, 296, 92]);
/**
 * 18 + 296 + 12 = 326, and 326 + 296 = 622 leaves 18 on the right, the same as on the left.
 */
const place = record([326, 652, 296, 92]);

/** The gate of the derelict ship. The next floor is behind it. */
export const VacantView = component({
  size: [640, 1136],
  children: {
    backLoader: loader([0, 0, 640, 1136], {
      sizing: "fill",
      valign: "top",
      stick: ["width", "height"],
      touchable: false,
    }),
    air: placeAir("space"),
    btnHelp: cornerHelp(),

    nowTxt: text([170, 214, 300, 36], { ...quiet, text: "当前关卡", size: "heading", align: "center" }),
    curFloorTxt: text([160, 244, 320, 116], {
      ...strong,
      text: "{v=1}",
      variables: true,
      size: 96,
      color: "#ffffff",
      align: "center",
      fit: "shrink",
      outline: "#5a1c78",
    }),
    powerPlate: image("common/pill", [206, 368, 228, 48]),
    powerImg: image("Vacant/power", [216, 374, 34, 34]),
    fightTxt: text([252, 368, 174, 46], {
      ...strong,
      text: "{v=0}",
      variables: true,
      size: "button",
      align: "center",
      fit: "shrink",
    }),

    bestPlate: best.plate,
    bestTxt: best.caption("最高纪录"),
    myRecordTxt: best.text("当前没有通关记录"),
    rankPlate: place.plate,
    rankTxt: place.caption("我的排名"),
    myRankTxt: place.text("未上榜"),

    n34: group(),
    rewardPlate: image("Vacant/panel", [18, 756, 604, 178], reward),
    rewardTxt: text([42, 768, 380, 40], { ...strong, size: "heading", ...reward }),
    moreTxt: text([420, 768, 176, 40], { ...quiet, text: "全部奖励", align: "right", ...reward }),
    rewardList: list([42, 816, 556, 104], {
      item: "common/ItemCell",
      flow: "row",
      gap: [14, 0],
      scroll: "none",
      select: "none",
      ...reward,
    }),
    clickLoader: loader([18, 756, 604, 178], { touchable: true, ...reward }),
    imgRed: image("common/redDot", [604, 748, 26, 28], { visible: false, ...low }),

    btnSelect: button("common/CheckButton", [42, 960, 300, 50], { title: "自动选择增益", ...low }),
    btnRank: button("common/BlueButton", [462, 950, 160, 66], { title: "排行", ...low }),

    btnClose: button("common/BackButton", [18, 1046, 96, 72], low),
    title: text([132, 1046, 240, 66], { ...strong, text: "虚空战舰", size: "title", ...low }),
    btnFight: footButton("开始挑战"),
  },
});
