/*
 * Lays out what the war has brought: a page with the ranking and the daily rewards, a page with
 * the log, and a dialog with the player's own gains. The ranking's items and the line of the
 * player's own guild are built from the same children, controllers and rules, and differ only in
 * their card, so a change to one of these shared objects reaches both. In the gains, a claimed
 * reward stays visible at half strength under a stamp. Row widths follow from one measure, which
 * keeps items and lists equally wide.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame, type EmptyPage, headTop, rooms } from "../common/frames.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";

/** The results of the war: the ranking, the log, and the player's own rewards. */

const strong = { bold: true, valign: "middle", fit: "shrink" } as const;
const quiet = "#9fb4d6";
/**
 * Only the third number of the box, its width, is used. Items and lists both take it from here; if
 * one of them had its own number, rows would be cut off or leave a gap.
 */
const [, , rowWidth] = rooms.whole;
/**
 * Aligned to the right, so that rewards end at the same edge in each row, however many there are.
 * The list does not scroll, so the goods have to fit into the box.
 */
const goods = (box: Box) =>
  list(box, {
    item: "common/MiddleCell",
    flow: "row",
    gap: [6, 0],
    scroll: "none",
    select: "none",
    align: "right",
  });

// The ranking

const guildLine = {
  ...rankMarks(16, 24),
  flag: loader([94, 20, 68, 68]),
  guildTxt: text([172, 18, 176, 38], { ...strong, size: "name" }),
  scoreTxt: text([172, 56, 176, 32], { ...strong, bold: false, rich: true, size: "label" }),
  noRank: text([172, 56, 176, 32], { text: "未上榜", size: "label", color: quiet, valign: "middle" }),
  empty: text([96, 0, 250, 108], { text: "虚位以待", size: "name", color: quiet, valign: "middle" }),
  rewardList: goods([344, 13, 250, 82]),
};
/**
 * "rankVal" chooses between a guild's details and the text for a vacant place; on the pages
 * "player" and "unknown" none of the five children named here is shown. "scoreTxt" and "noRank"
 * share the box [172, 56, 176, 32], and "score" decides which of them appears, so a guild without
 * a score gets the text for having no rank.
 */
const guildShow = {
  ...rankShow,
  flag: { rankVal: ["guild"] },
  guildTxt: { rankVal: ["guild"] },
  scoreTxt: { rankVal: ["guild"], score: ["some"] },
  noRank: { rankVal: ["guild"], score: ["none"] },
  empty: { rankVal: ["empty"] },
} as const;
/**
 * Both items that spread guildLine need all three controllers, because guildShow refers to their
 * pages. "rank" serves the spread rankShow, which GuildWarRewardItem uses with that controller
 * alone.
 */
const guildControllers = {
  rank: rankPages,
  rankVal: ["player", "guild", "unknown", "empty"],
  score: ["none", "some"],
} as const;

/** A place in the ranking with its guild and its reward. */
export const GuildWarRankItem = component({
  size: [rowWidth, 108],
  controllers: guildControllers,
  children: { card: image("common/card", [0, 0, rowWidth, 108]), ...guildLine },
  show: guildShow,
});

/** The player's own guild. */
export const OwnRankItem = component({
  size: [rowWidth, 108],
  controllers: guildControllers,
  children: { card: image("common/cardGold", [0, 0, rowWidth, 108]), ...guildLine },
  show: guildShow,
});

/** The reward for a place in the daily ranking. */
export const GuildWarRewardItem = component({
  size: [rowWidth, 108],
  controllers: { rank: rankPages },
  children: {
    card: image("common/card", [0, 0, rowWidth, 108]),
    ...rankMarks(16, 24),
    label: text([96, 0, 200, 108], { text: "每日奖励", size: "label", color: quiet, valign: "middle" }),
    rewardList: goods([344, 13, 250, 82]),
  },
  show: rankShow,
});

/**
 * Ties the button to a page of the controller "page", so the third argument must be one of the
 * page names declared in GuildWarRankPage. A tab is 170 wide; with x at 18 and 198, 10 remain
 * between the two.
 */
const tab = (x: number, title: string, page: string) =>
  button("common/TabButton", [x, headTop, 170, 58], { title, tab: ["page", page] });

/**
 * On "total" the list ends at 90 + 712 = 802 and leaves room for the own guild at 816. On "daily"
 * that line is hidden, so the list of rewards may use its space and reaches down to 930. The own
 * guild sticks to the bottom while the list sticks to the height, which keeps the 14 between them
 * on a taller page.
 */
export const GuildWarRankPage = component({
  size: [640, 950],
  controllers: { page: ["total", "daily"] },
  children: {
    btnTotal: tab(18, "军团排行", "total"),
    btnDaily: tab(198, "每日奖励", "daily"),
    rankList: list([18, 90, rowWidth, 712], {
      item: "GuildWar/GuildWarRankItem",
      gap: [0, 8],
      select: "none",
      stick: "height",
    }),
    own: part<typeof OwnRankItem>("GuildWar/OwnRankItem", [18, 816, rowWidth, 108], { stick: "bottom" }),
    rewardList: list([18, 90, rowWidth, 840], {
      item: "GuildWar/GuildWarRewardItem",
      gap: [0, 8],
      select: "none",
      stick: "height",
    }),
  },
  show: { rankList: { page: ["total"] }, own: { page: ["total"] }, rewardList: { page: ["daily"] } },
});

// The log

export const GuildWarLogItem = component({
  size: [rowWidth, 84],
  children: {
    // The plate is dark enough for names in pure red.
    plate: image("GuildWar/slate", [0, 0, rowWidth, 84]),
    timeTxt: text([16, 0, 96, 82], { size: "note", color: quiet, valign: "middle", fit: "shrink" }),
    contTxt: text([118, 6, 470, 72], {
      size: "label",
      bold: true,
      rich: true,
      valign: "middle",
      lineSpacing: 4,
      fit: "shrink",
    }),
  },
});

/**
 * No controller switches between the list and the notice here. The notice starts invisible and
 * stays so until its visibility is set directly, unlike in GuildWarRewardView, where "state" does
 * it. Both occupy the same area, so an entry in the log and the notice should not be shown
 * together.
 */
export const GuildWarLogPage = component({
  size: [640, 950],
  children: {
    logList: list([18, 30, rowWidth, 900], {
      item: "GuildWar/GuildWarLogItem",
      gap: [0, 8],
      select: "none",
      stick: "height",
    }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [40, 250, 560, 400], {
      icon: "GuildWar/noLog",
      title: "还没有据点易主，抢个头条吧",
      on: { way: "none" },
      visible: false,
    }),
  },
});

// The player's rewards

export const GuildWarBagItem = component({
  size: [544, 116],
  controllers: { state: ["nothing", "reward"], claimed: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 544, 116]),
    timeTxt: text([18, 8, 300, 26], { size: "note", color: quiet, valign: "middle" }),
    contTxt: text([18, 34, 410, 76], {
      size: "label",
      rich: true,
      valign: "middle",
      lineSpacing: 2,
      fit: "shrink",
    }),
    cell: part<typeof ItemCell>("common/ItemCell", [442, 14, 104, 104], { scale: 0.84 }),
    stamp: image("common/got", [456, 28, 64, 64]),
  },
  show: { cell: { state: ["reward"] }, stamp: { state: ["reward"], claimed: ["yes"] } },
  pages: { claimed: { yes: { cell: { alpha: 0.5 } } } },
});

/**
 * "state" exchanges the list for the notice and, with it, the button below: "btnAll" and "btnGo"
 * have the same box, so exactly one may be visible. "tallAs" names the two children that take
 * turns in the middle and has to be kept in step with their names. The list ends at 234 + 536 =
 * 770, which leaves 14 above the button.
 */
export const GuildWarRewardView = component({
  size: [600, 880],
  tallAs: ["bagList", "empty"],
  controllers: { state: ["events", "empty"] },
  children: {
    frame: dialogFrame([600, 880], "战功", "GiftFrame"),
    picture: loader([28, 92, 544, 130], { sizing: "stretch" }),
    bagList: list([28, 234, 544, 536], { item: "GuildWar/GuildWarBagItem", gap: [0, 8], select: "none" }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [20, 234, 560, 400], {
      icon: "GuildWar/noGains",
      title: "还没有战功，先去占一处据点",
      on: { way: "none" },
    }),
    btnAll: button("common/GoldButton", [170, 784, 260, 72], { title: "全部领取" }),
    btnGo: button("common/GoldButton", [170, 784, 260, 72], { title: "去争夺" }),
  },
  show: {
    bagList: { state: ["events"] },
    btnAll: { state: ["events"] },
    empty: { state: ["empty"] },
    btnGo: { state: ["empty"] },
  },
});
