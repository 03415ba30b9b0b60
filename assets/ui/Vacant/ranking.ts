/*
 * Lays out three dialogs and their rows: a ranking with a second page for rewards, the rewards of
 * floors, and recorded fights. The two ranking rows share their cards and rank marks through plain
 * objects, and the table shown decides which of them appear for a rank and an owner. The dialogs
 * get their lists from rowsOf, which names the row by its path, so an export and its string must
 * change together.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { strong } from "../common/looks.ts";

/** The ranking by floors, the rewards for its places, and recorded fights of the best players. */

const [width, height] = [600, 960];
const [rowWidth, rowHeight] = [544, 100];
/**
 * Adds "none" for a player without a place to the shared rank names.
 */
const places = [...rankPages, "none"] as const;

/**
 * Both cards fill the same box, and the color controller shows one of them.
 */
const cards = {
  card: image("Vacant/card", [0, 0, rowWidth, rowHeight]),
  ownCard: image("common/cardGold", [0, 0, rowWidth, rowHeight]),
  noRankTxt: text([6, 26, 86, 48], { text: "未上榜", size: "name", align: "center", ...strong }),
};
const shown = {
  ...rankShow,
  card: { color: ["other"] },
  ownCard: { color: ["own"] },
  noRankTxt: { rank: ["none"] },
} as const;

/**
 * Side margins of 8 leave 560 - 16 = 544, the width of a row.
 */
const rowsOf = (item: string, box: Box) =>
  list(box, { item, gap: [0, 6], margin: [8, 6, 8, 6], select: "none" });

/**
 * The list does not scroll, so the goods must fit the given box. They line up at its right end.
 */
const goods = (box: Box) =>
  list(box, {
    item: "common/MiddleCell",
    flow: "row",
    gap: [30, 0],
    align: "right",
    scroll: "none",
    select: "none",
  });

/**
 * Starts hidden, and no show table here turns it on, so it has to be made visible when a list
 * stays empty.
 */
const nobody = (y: number, icon: string, title: string) =>
  part<typeof EmptyPage>("common/EmptyPage", [20, y, 560, 400], {
    inside: { icon: { icon }, title: { text: title } },
    on: { way: "none" },
    visible: false,
  });

/**
 * Serves as a row of the list and as the player's own row below it, where color "own" gives the
 * gold card. rankText is visible for every rank except "none", when noRankTxt takes its place.
 */
export const VacantRankItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: places, color: ["other", "own"] },
  children: {
    ...cards,
    ...rankMarks(18, 18),
    face: part<typeof FacePanel>("common/FacePanel", [104, 10, 92, 92], { scale: 0.84 }),
    nameText: text([208, 10, 184, 80], { size: "name", fit: "shrink", ...strong }),
    floorTxt: text([396, 14, 136, 28], {
      text: "最高关卡",
      size: "note",
      color: "#cdb4ee",
      align: "center",
      valign: "middle",
    }),
    scoreText: text([396, 42, 136, 44], { size: "button", align: "center", fit: "shrink", ...strong }),
  },
  show: { ...shown, rankText: { rank: rankPages } },
});

/**
 * rankText stands after rankMarks, so this wider version replaces one of the same name from there.
 * It ends at 8 + 120 = 128, well before the goods at x 180.
 */
export const VacantBandItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: places, color: ["other", "own"] },
  children: {
    ...cards,
    ...rankMarks(38, 18),
    rankText: text([8, 23, 120, 48], {
      ...strong,
      size: "button",
      outline: "#0b1220",
      align: "center",
      fit: "shrink",
    }),
    rewardList: goods([180, 9, 350, 84]),
  },
  show: { ...shown, rankText: { rank: rankPages } },
});

/**
 * Ends at 150 + 660 = 810, just above the bar at 814.
 */
const rows: Box = [20, 150, 560, 660];
/**
 * x 28 is the list's 20 plus its margin of 8, so the player's own row lines up with the rows
 * above.
 */
const own: Box = [28, 826, rowWidth, rowHeight];

/**
 * tallAs holds keys of children, so renaming one means changing it there too. imgNull is absent
 * from show because both pages use it; its visibility does not follow the page.
 */
export const VacantRankView = component({
  size: [width, height],
  tallAs: ["rankList", "rewardList", "imgNull"],
  controllers: { page: ["ranking", "rewards"] },
  children: {
    frame: dialogFrame([width, height], "虚空排行"),
    btnRank: button("common/TabButton", [28, 84, 118, 58], { title: "排行", tab: ["page", "ranking"] }),
    btnReward: button("common/TabButton", [152, 84, 118, 58], { title: "奖励", tab: ["page", "rewards"] }),
    dailyTxt: text([286, 92, 280, 40], {
      text: "每天0点按排名发放",
      size: "note",
      color: "#9fb4d6",
      align: "right",
      valign: "middle",
    }),
    rankList: rowsOf("Vacant/VacantRankItem", rows),
    rewardList: rowsOf("Vacant/VacantBandItem", rows),
    imgNull: nobody(156, "Vacant/nobody", "还没有人上榜，第一名等你来拿！"),
    line: image("common/barSteel", [28, 814, rowWidth, 6]),
    myRankItem: part<typeof VacantRankItem>("Vacant/VacantRankItem", own),
    myRewardItem: part<typeof VacantBandItem>("Vacant/VacantBandItem", own),
  },
  show: {
    rankList: { page: ["ranking"] },
    myRankItem: { page: ["ranking"] },
    rewardList: { page: ["rewards"] },
    myRewardItem: { page: ["rewards"] },
  },
});

// The rewards of the floors that the player has not reached

export const VacantRewardItem = component({
  size: [rowWidth, 104],
  children: {
    card: image("Vacant/card", [0, 0, rowWidth, 104]),
    lblName: text([20, 26, 170, 50], { size: "heading", fit: "shrink", ...strong }),
    listItem: goods([200, 11, 330, 84]),
  },
});

/**
 * The height 900 goes to both the component and its frame, and the two must agree. The list ends
 * at 92 + 770 = 862, 38 above the bottom.
 */
export const VacantRewardView = component({
  size: [width, 900],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([width, 900], "今日目标"),
    list: rowsOf("Vacant/VacantRewardItem", [20, 92, 560, 770]),
  },
});

// Recorded fights

export const VacantRecordItem = component({
  size: [rowWidth, rowHeight],
  controllers: { cRank: rankPages },
  children: {
    card: image("Vacant/card", [0, 0, rowWidth, rowHeight]),
    ...rankMarks(18, 18),
    face: part<typeof FacePanel>("common/FacePanel", [104, 10, 92, 92], { scale: 0.84 }),
    lblName: text([202, 10, 186, 80], { size: "name", fit: "shrink", ...strong }),
    btnRecord: button("common/BlueButton", [396, 18, 132, 62], {
      title: "观看",
      inside: { title: { size: "name" } },
    }),
  },
  show: {
    medal1: { cRank: ["first"] },
    medal2: { cRank: ["second"] },
    medal3: { cRank: ["third"] },
  },
});

/**
 * Keeps the same 38 below the list as the reward dialog: 700 - (92 + 570). nullImg lies over the
 * list's area and starts hidden.
 */
export const VacantRecordView = component({
  size: [width, 700],
  tallAs: ["list", "nullImg"],
  children: {
    frame: dialogFrame([width, 700], "首通录像"),
    list: rowsOf("Vacant/VacantRecordItem", [20, 92, 560, 570]),
    nullImg: nobody(96, "Vacant/noRecords", "还没有人通过这一关"),
  },
});
