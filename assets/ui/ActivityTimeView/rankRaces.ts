/*
 * Lays out the ranking races: the board that shows one ranking and its leader, the two pages that
 * list such boards, and the dialog with the rewards and places of one ranking. `board` derives its
 * positions from its size and the head scale, so the small and the large board share one layout.
 * `page` does the same for the two pages and names the board that its list repeats. Controllers
 * choose between face and flag, plain and gold card, and list and empty page.
 */
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { type Child, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import { edged, strong } from "../common/looks.ts";

/** A ranking with its leader and the value that it compares. `head` is the scale of the leader's head. */
function board(size: readonly [width: number, height: number], head: number, counts: Child<DisplayObject>) {
  const [width, height] = size;
  // Centers the head between y 46, below the title, and 8 above the bottom edge. For a height of
  // 186 and a scale of 0.9 the head is 82.8 high, so `top` is 46 + (132 - 82.8) / 2 = 70.6.
  const top = 46 + (height - 54 - 92 * head) / 2;
  // Some head frames have wings.
  const wing = 18 * head;
  // The texts start right of the head with room for a wing on both sides, and `middle` is the
  // center line of the head: the name goes above it, the value below. At a scale of 0.9 that gives
  // 14 + 32.4 + 82.8 = 129.2 and 70.6 + 41.4 = 112.
  const [left, middle] = [14 + 2 * wing + 92 * head, top + 46 * head];
  // Of `counts` only the width of its box survives; `board` sets the position and a height of 34.
  // The value follows 6 after it, and both name and value end 10 before the right edge. With `c1`
  // on `other`, neither face nor flag is shown.
  return component({
    size,
    controllers: { type: ["growth", "middle", "deeds"], c1: ["player", "other", "guild"] },
    children: {
      bg: loader([0, 0, width, height], { sizing: "stretch" }),
      titlebg: loader([0, 8, 210, 40], { sizing: "stretch" }),
      title: text([18, 8, 176, 38], { ...edged, size: "name", fit: "shrink" }),
      face: part<typeof FacePanel>("common/FacePanel", [10 + wing, top, 92, 92], { scale: head }),
      flag: loader([10 + wing, top, 92 * head, 92 * head]),
      unknown: image("RankView/unknown", [10 + wing + 22 * head, top + 20 * head, 48 * head, 48 * head]),
      nameText: text([left, middle - 38, width - left - 10, 36], {
        ...edged,
        size: head > 1 ? "button" : "name",
        fit: "shrink",
      }),
      power: { ...counts, box: [left, middle + 4, counts.box[2], 34] },
      powerText: text([left + counts.box[2] + 6, middle + 4, width - left - counts.box[2] - 16, 34], {
        ...edged,
        size: head > 1 ? "button" : "name",
        color: "#ffd36a",
        fit: "shrink",
      }),
    },
    show: { face: { c1: ["player"] }, flag: { c1: ["guild"] } },
  });
}
/**
 * Two of these and a gap of 8 fill the list exactly: 2 * 298 + 8 = 604. Change the width together
 * with the columns of the page.
 */
export const ChallengeRankActivityItem = board([298, 186], 0.9, image("RankView/power", [0, 0, 30, 30]));
export const ChallengeRankActivityItem2 = board(
  [604, 250],
  1.3,
  text([0, 0, 56, 34], { ...edged, text: "次数", size: "name" }),
);

/**
 * `item` must name a board whose width suits `columns`, because nothing here checks that they fit
 * the list of 604.
 */
const page = (banner: string, slogan: string, hint: string, item: string, columns: number) =>
  component({
    size: [640, 948],
    passive: true,
    children: {
      banner: image(`ActivityTimeView/${banner}`, [18, 6, 604, 144]),
      sloganTxt: text([44, 26, 300, 60], { ...edged, text: slogan, size: "title", color: "#ffe6a3" }),
      hintTxt: text([44, 86, 320, 34], { ...edged, text: hint, size: "note" }),
      itemList: list([18, 158, 604, 786], {
        item: `ActivityTimeView/${item}`,
        flow: "grid",
        columns,
        gap: [8, 8],
        margin: [0, 2, 0, 8],
        select: "none",
        stick: "height",
      }),
    },
  });

/** One page compares how strong players and guilds are, the other what they have done since the race began. */
export const ChallengeRankActivityView = page(
  "growthRace",
  "谁是全城最强",
  "活动结束时按名次发奖，由邮件送达",
  "ChallengeRankActivityItem",
  2,
);
export const ChallengeRankActivityView2 = page(
  "deedRace",
  "谁最勤快",
  "开赛后的次数才算，结束时按名次发奖",
  "ChallengeRankActivityItem2",
  1,
);

/** The reward for one place, or for a range of places. */
export const ChallengeAwardRankItem = component({
  size: [268, 72],
  controllers: { rank: rankPages, color: ["plain", "best"] },
  children: {
    card: image("common/card", [0, 0, 268, 72]),
    cardGold: image("common/cardGold", [0, 0, 268, 72]),
    ...rankMarks(24, 6),
    rankText: { ...rankMarks(24, 6).rankText, box: [8, 11, 92, 48] },
    rewardList: list([84, 8, 176, 56], {
      item: "common/SmallCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
      align: "right",
    }),
  },
  show: { ...rankShow, card: { color: ["plain"] }, cardGold: { color: ["best"] } },
});

/**
 * The functions above have their own `width` and `height`, so these serve only the dialog. Its
 * reward list cannot scroll and holds six items: two of 268 with a gap of 8 make 544, and three
 * rows of 72 with gaps of 6 make 228.
 */
const [width, height] = [600, 960];
/**
 * Top of the card with the player's own place, here 850. The height of the ranking is taken from
 * it: 850 - 362 = 488, so the list ends at 844, 6 above the card.
 */
const foot = height - 110;

/** A ranking of a race: the rewards, the leaders, and the player's own place. */
export const ChallengeRankView = component({
  size: [width, height],
  tallAs: ["rankList", "emptyPage"],
  controllers: { c2: ["list", "empty"] },
  children: {
    frame: dialogFrame([width, height], "排行榜"),
    lasttime: text([30, 80, 540, 30], { ...strong, size: "label", color: "#9fe6ff", align: "center" }),
    rankList2: list([28, 116, 544, 228], {
      item: "ActivityTimeView/ChallengeAwardRankItem",
      flow: "grid",
      columns: 2,
      gap: [8, 6],
      scroll: "none",
      select: "none",
    }),
    line: image("common/barSteel", [28, 348, 544, 4]),
    rankList: list([20, 356, 560, foot - 362], {
      item: "RankView/NewRankItem",
      gap: [0, 6],
      margin: [4, 6, 4, 6],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 364, 560, 400], {
      icon: "ActivityTimeView/noPlaces",
      title: "榜上还没有人，快来抢第一",
      on: { way: "none" },
    }),
    ownCard: image("common/cardGold", [28, foot, 544, 76]),
    ownTxt: text([52, foot, 250, 74], { ...strong, text: "我的排名", size: "heading" }),
    myRankText: text([300, foot, 248, 74], { ...strong, size: "title", color: "#ffd36a", align: "right" }),
    noText: text([300, foot, 248, 74], { ...strong, size: "heading", color: "#9fb4d6", align: "right" }),
  },
  show: { emptyPage: { c2: ["empty"] }, rankList: { c2: ["list"] } },
});
