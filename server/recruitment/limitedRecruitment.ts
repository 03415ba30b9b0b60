/*
 * Answers one request that either draws cards or opens a box, working on the progress that
 * `dynamicActivity` holds for each player. `draw` takes the payment, picks the cards, raises the
 * score and fills the boxes whose threshold was just reached; `openBox` empties a filled box and
 * gives its prize. The changed state is sent to the client after either of them. When the run
 * ends, the same scores decide who gets a prize by mail.
 */
import { type LimitedConf, placesOf } from "#activities/recruitment/limitedRecruitment.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { activityRun } from "#server/activities/calendar.ts";
import { dynamicActivity } from "#server/activities/dynamicActivity.ts";
import { sendWaitingGifts } from "#server/activities/waitingGifts.ts";
import { goodsOf, item } from "#server/activities/triples.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { onRankList, ranking as rankedBy, rankListOf } from "#server/rankings/rankLists.ts";
import { contentsOf, give, show, take } from "#server/services/goods.ts";
import { sendMail } from "#server/social/mail.ts";
import { needRoom } from "#server/heroes/heroes.ts";
import { drawOne } from "./recruitment.ts";

/** The recruitment of one hero for a week. Draws give points, which open boxes and decide about the ranking. */

const activity = 108;
/** The icon that opens it. */
const shortcut = 213;
const ranking = 9;
const ticket = 20_006;
const scorePerDraw = 10;
/** In each series of ten draws, the eighth always gives the hero. */
const round = 10;
/**
 * Compared with the number of earlier draws, which starts at 0, so 7 means the eighth.
 */
const certain = 7;
const chance = 0.03;

const conf: LimitedConf = {
  common: {
    cost: [item(ticket, 1)],
    cost10: [item(ticket, 10)],
    special: 108_001,
    freetimes: 1,
    times1dropgroup: Array.from({ length: round }, () => 0),
  },
  gift: [
    { id: 1, score: 100, prize: [item(20_001, 200), item(ticket, 1)] },
    { id: 2, score: 300, prize: [item(20_001, 500), item(ticket, 3)] },
    { id: 3, score: 600, prize: [item(22_208, 1), item(ticket, 5)] },
    { id: 4, score: 1000, prize: [item(22_212, 1), item(ticket, 10)] },
  ],
  rank: [
    { rank: [1, 1], score: 1000, prize: [item(22_228, 1), item(200_500, 20)] },
    { rank: [2, 3], score: 600, prize: [item(22_226, 1), item(200_500, 10)] },
    { rank: [4, 10], score: 300, prize: [item(22_212, 1), item(200_500, 5)] },
    { rank: [11, 20], score: 100, prize: [item(22_208, 1)] },
  ],
};

interface Progress {
  score: number;
  /**
   * `activityTimes` counts all draws and fixes the place in the series of ten. `activityDayTimes`
   * counts single draws of the day and decides whether the next one is free.
   */
  data: { activityTimes: number; activityDayTimes: number };
  /**
   * One entry for each box, in the order of `conf.gift`. An empty `dropMap` means that the box is
   * not reached yet or already opened.
   */
  gift: { dropMap: Record<string, number> }[];
}

const { progressOf, send } = dynamicActivity(activity, {
  run: activityRun(shortcut, {
    onEnd: rewardPlaces,
    settle: (player) => sendWaitingGifts(player, "超神召唤", progressOf(player)),
  }),
  conf,
  start: (): Progress => ({
    score: 0,
    data: { activityTimes: 0, activityDayTimes: 0 },
    gift: conf.gift.map(() => ({ dropMap: {} })),
  }),
  // `activityTimes` must survive the change of day, or the series would start again.
  beginDay: ({ data }) => void (data.activityDayTimes = 0),
});

// Draws and boxes

type Card = Pick<RewardItem, "ItemType" | "ItemId" | "ItemCount">;

function drawn(draws: number) {
  const [hero] = contentsOf(conf.common.special);
  // With 7, 17 or 27 earlier draws the hero is certain. Each other draw still has a chance of 3%.
  const isHero = draws % round === certain || Math.random() < chance;
  return isHero ? hero! : drawOne(Const_proto.DrawType.ADVANCED);
}

/** Each card has an entry of its own. */
function draw(player: Player, count: number): Card[] {
  const progress = progressOf(player);
  const { data, gift } = progress;
  needRoom(player, count);
  // Ten draws are paid in full even if the free single draw of the day is unused, and they do not
  // use it up.
  if (count > 1) take(player, goodsOf(conf.common.cost10));
  else if (data.activityDayTimes >= conf.common.freetimes) take(player, goodsOf(conf.common.cost));
  const before = progress.score;
  // The increment hands over the old count. Ten draws in a row pass each remainder once, so they
  // contain the hero at least once.
  const cards = Array.from({ length: count }, () => drawn(data.activityTimes++));
  if (count === 1) data.activityDayTimes++;
  progress.score += scorePerDraw * count;
  // Only a threshold crossed by this request fills its box. Going from 250 to 350 points fills the
  // box for 300, while the one for 100 stays as it is, so an opened box is not filled again.
  for (const { id, score, prize } of conf.gift) {
    if (before < score && progress.score >= score)
      gift[id - 1]!.dropMap = Object.fromEntries(prize.map(([, itemID, amount]) => [itemID, amount]));
  }
  give(player, cards);
  return cards.map(({ type, itemID, count: amount }) => ({
    ItemType: type,
    ItemId: itemID,
    ItemCount: amount,
  }));
}

function openBox(player: Player, id: number): Card[] {
  const box = progressOf(player).gift[id - 1];
  // Covers an unknown id, a box not reached yet and one already opened.
  if (!box || !Object.keys(box.dropMap).length) refuse(ReturnCode.failed);
  box.dropMap = {};
  show(player, give(player, goodsOf(conf.gift[id - 1]!.prize)));
  return [];
}

answer(NetConst.GW_CLIENT_ACTIVITY_LIMITED_RECRUIT, (player, { m_nOpt: option, m_nData: box }) => {
  // Option 3 opens the box named in the data, 2 makes ten draws, and any other value makes a
  // single draw.
  const jsonCard = option === 3 ? openBox(player, box) : draw(player, option === 2 ? 10 : 1);
  send(player);
  return { jsonCard };
});

// The ranking

const scoreOf = (player: Player) => progressOf(player).score;
onRankList(ranking, (player) => rankListOf(player, scoreOf));

/** A place needs a minimum score, as the client's page shows it. */
function rewardPlaces(): void {
  const ranked = rankedBy(scoreOf).map((player) => ({ player, m_nScore: scoreOf(player) }));
  for (const { rank, prize, player: holder } of placesOf(conf.rank, ranked)) {
    // A place can be without a holder, and then no mail is sent for it.
    if (!holder) continue;
    sendMail(holder.player, {
      title: "超神召唤-排名奖励",
      text: `召唤结束了，您排在第[color=#ffd36a]${rank}[/color]名。\n奖励随信送到，下次再会。`,
      goods: prize.map((triple) => triple.join("_")).join(),
    });
  }
}
