/*
 * Lays out the league ranking: a scrolling list of guilds and, fixed below it, the row of the
 * player's own guild. Both use the same row component, whose own controller swaps the plain card
 * for the gold one; the fixed row sets it to yes. The empty controller only adds the tip over the
 * list and does not hide the list itself.
 */
import { component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { strong } from "../common/looks.ts";

/**
 * The list is 960 - 240 = 720 high and ends at 812, and the own row starts at 960 - 132 = 828, so
 * 16 stays free between them.
 */
const [width, height] = [600, 960];
/**
 * Leaves 28 on each side: 600 - 56 = 544. The row adds the page "none" to the shared rank pages
 * for a guild without a place. Its rankText entry has to come after the spread of rankShow, so
 * that it replaces any there and the number gives way to the noRank text.
 */
const inner = width - 56;

/** A guild in the ranking of the league. */
export const GuildFightRankItem = component({
  size: [inner, 96],
  controllers: { rank: [...rankPages, "none"], own: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, inner, 96]),
    gold: image("common/cardGold", [0, 0, inner, 96]),
    ...rankMarks(18, 16),
    noRank: text([8, 24, 80, 48], {
      ...strong,
      text: "未上榜",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    flagPic: loader([92, 10, 76, 76]),
    nameTxt: text([180, 10, 350, 40], { ...strong, size: "name", fit: "shrink" }),
    scoreTxt: text([180, 50, 350, 34], { size: "label", color: "#ffd36a", valign: "middle" }),
  },
  show: {
    ...rankShow,
    rankText: { rank: ["first", "second", "third", "other"] },
    noRank: { rank: ["none"] },
    card: { own: ["no"] },
    gold: { own: ["yes"] },
  },
});

/** The ranking of the guilds in the present season. */
export const GuildLeagueRank = component({
  size: [width, height],
  tallAs: ["rankList", "emptyPage"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([width, height], "积分排行"),
    rankList: list([28, 92, inner, height - 240], {
      item: "Guild/GuildFightRankItem",
      gap: [0, 6],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 300], {
      icon: "Guild/noRanking",
      title: "本赛季还没有军团上榜",
      on: { way: "none" },
    }),
    ownItem: part<typeof GuildFightRankItem>("Guild/GuildFightRankItem", [28, height - 132, inner, 96], {
      on: { own: "yes" },
    }),
  },
  show: { emptyPage: { empty: ["yes"] } },
});
