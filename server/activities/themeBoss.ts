/*
 * Runs the challenges of a theme's boss and hands out what they earn. The damage of the three
 * fights is added up, and this sum decides the drop given at once, the achievements in the
 * player's progress and the place in the ranking of the day. Progress belongs to the dynamic
 * activity and is sent to the player after a change. The ranking reads `best`, which is kept in
 * memory and replaced at the end of the day, after the mails have gone out.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { RankType } from "#declarations/social.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfIds, sideOfMonsters } from "#server/battle/sides.ts";
import { bossSide, guessedHurt, lostIn } from "#server/bosses/bossSide.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants, onSettled } from "#server/inhabitants/inhabitants.ts";
import { onRanking, rankedPlayers } from "#server/rankings/rankings.ts";
import { constant } from "#server/services/constants.ts";
import { contentsOf, give, show } from "#server/services/goods.ts";
import { salutation, sendMail } from "#server/social/mail.ts";
import { onChances } from "#server/tasks/chances.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { onDynamicGift } from "./dynamicGifts.ts";
import { sendWaitingGifts } from "./waitingGifts.ts";
import { gold, silver } from "./theme.ts";
import { earnScore } from "./themeScore.ts";
import { bars, goodsOf, item } from "./triples.ts";

/**
 * The boss of a theme. A challenge consists of three fights: against guards, against the player's own lineup, and
 * against the boss.
 */

const activity = 311;
const { THEME_BOSS } = FightTypeEnum;
const { RANK_TYPE_27 } = RankType;
const perDay = constant(90_402);
const guards = 240;
const bossGroup = 51_101;
const boss = { level: 120, hp: 1e9, whole: 1e9, share: 0.15 };

const points = 30;
const million = 1_000_000;

/**
 * `hurt` and `viadrop` belong together by index: the highest damage limit reached selects the
 * drop. The ids of the gifts must count up from 1, because `gift[id - 1]` finds their state, and
 * the rank bands must ascend for the search in `endDay`.
 */
const conf = {
  common: {
    monster: [guards, bossGroup],
    hurt: [1, 1, 5, 20, 60].map((hurt, index) => (index ? hurt * million : 10_000)),
    viadrop: [311_001, 311_002, 311_003, 311_004, 311_005],
  },
  gift: [
    { id: 1, score: 100_000, prize: [item(20_004, 5), bars(30)] },
    { id: 2, score: million, prize: [item(20_004, 10), bars(60)] },
    { id: 3, score: 10 * million, prize: [item(20_005, 2), bars(100)] },
    { id: 4, score: 50 * million, prize: [item(20_009, 1), bars(200)] },
  ],
  rank: [
    { rank: [1, 1], prize: [bars(200), item(20_009, 1)] },
    { rank: [2, 3], prize: [bars(150), item(20_005, 2)] },
    { rank: [4, 10], prize: [bars(100), item(20_005, 1)] },
    { rank: [11, 50], prize: [bars(50)] },
  ],
};

/**
 * An entry of `gift` is absent or null until its damage is reached, holds items while it can be
 * claimed, and has an empty `dropMap` afterwards. `oneMaxHurt` is the best sum of a whole
 * challenge, not of one fight.
 */
interface Progress {
  score: number;
  data: { challengeCount: number; oneMaxHurt: number; repeatTimes: object };
  gift: ({ dropMap: Record<number, number> } | null)[];
  modifyTime: number;
}

/**
 * `progressOf` is declared further down, so `settle` must not be called before this module has
 * loaded.
 */
const run = activityRun(activity, {
  settle: (player) => sendWaitingGifts(player, "主题首领", progressOf(player)),
});
const { progressOf, send } = dynamicActivity(activity, {
  run,
  conf,
  start: (): Progress => ({
    score: 0,
    data: { challengeCount: 0, oneMaxHurt: 0, repeatTimes: {} },
    gift: [],
    modifyTime: 0,
  }),
  // Only the count starts again each day. `oneMaxHurt` and the gifts stay, so an achievement
  // reached yesterday can still be claimed today.
  beginDay: ({ data }) => void (data.challengeCount = 0),
});

onChances("themeBoss", (player) =>
  run.isOn() ? perDay - progressOf(player).data.challengeCount : undefined,
);

/** The highest damage of each player today. */
let best = new Map<Player, number>();
onRanking(RANK_TYPE_27, (player) => best.get(player) ?? 0);

// Challenges

answer(NetConst.GW_CLIENT_TOPIC_BOSS_BATTLE, (player, { upCardIndexArr }) => {
  run.mustBeOn();
  const progress = progressOf(player);
  const { data } = progress;
  if (data.challengeCount >= perDay) refuse(ReturnCode.noMoreToday);
  // A function, because the lineup is needed several times: for the check, as the second enemy,
  // and as the player's side in each fight.
  const own = () => sideOfIds(player, upCardIndexArr, THEME_BOSS);
  if (!own().combatants.length) refuse(ReturnCode.failed);
  // Counted after the checks, so a refused request does not use up a challenge.
  data.challengeCount++;
  const fights = [sideOfMonsters(guards), own(), bossSide(bossGroup, boss)].map((enemies) => {
    const life = enemies.combatants.reduce((sum, { strength }) => sum + strength.hp, 0);
    const { report, left } = fight(player, THEME_BOSS, enemies, undefined, { own: own(), alwaysWon: true });
    // The damage is the life that the enemies had before the fight less what is left of it. It is
    // never below 0, so one fight cannot reduce the sum of the others.
    return { report, hurt: Math.max(0, lostIn(life, left[1])) };
  });
  const hurt = fights.reduce((sum, { hurt }) => sum + hurt, 0);
  best.set(player, Math.max(best.get(player) ?? 0, hurt));
  reach(progress, hurt);
  send(player);
  // The tier is -1 below 10,000 damage: no drop, but still 3 silver. With 7 million the last limit
  // reached is 5 million, so the tier is 2, which gives the drop 311_003, 6 silver and 1 gold.
  const tier = conf.common.hurt.findLastIndex((least) => hurt >= least);
  const earned = tier < 0 ? [] : contentsOf(conf.common.viadrop[tier]!);
  const jsonDrop = dropOf(
    give(player, [...earned, ...goodsOf([silver(4 + tier), ...(tier > 1 ? [gold(1)] : [])])]),
  );
  earnScore(player, points);
  return {
    jsonReport: fights.map(({ report }) => report),
    jsonDrop,
    harmArr: fights.map(({ hurt }) => hurt),
  };
});

/** Marks the rewards of reached achievements as claimable. */
function reach({ data, gift }: Progress, hurt: number): void {
  data.oneMaxHurt = Math.max(data.oneMaxHurt, hurt);
  // A strong challenge can reach several gifts at once: 12 million opens the gifts 1, 2 and 3.
  // `??=` leaves existing entries alone, so a claimed gift with its empty `dropMap` is not filled
  // again.
  for (const { id, score, prize } of conf.gift)
    if (data.oneMaxHurt >= score)
      gift[id - 1] ??= { dropMap: Object.fromEntries(prize.map(([, itemID, count]) => [itemID, count])) };
}

onDynamicGift(activity, (player, id) => {
  const waiting = progressOf(player).gift[id - 1];
  if (!waiting || !Object.keys(waiting.dropMap).length) refuse(ReturnCode.notYet);
  // Emptied, not deleted, since `reach` would fill a missing entry again after the next challenge.
  waiting.dropMap = {};
  show(player, give(player, goodsOf(conf.gift[id - 1]!.prize)));
  send(player);
});

// Days

function endDay(): void {
  for (const [index, player] of rankedPlayers(RANK_TYPE_27).entries()) {
    // The bands ascend, so the upper end is enough to find one. Index 3 is place 4: it is not
    // below 3 but below 10, so the band from 4 to 10 applies. From index 50 on there is no band,
    // and the loop ends.
    const band = conf.rank.find(({ rank }) => index < rank[1]!);
    if (!band) break;
    sendMail(player, {
      title: "主题首领-排名奖励",
      text: `${salutation(player)}今天您的最高伤害排在第${index + 1}名，奖励随信送到。`,
      goods: band.prize.map((triple) => triple.join("_")).join(),
    });
  }
  // Replaced after the loop, because the ranking takes its values from `best`.
  best = new Map();
  townFights();
}

/**
 * Each run plans the next one, so the timer goes on day after day whether or not a theme is
 * running.
 */
const planEnd = () =>
  at(midnight(now()) + day, () => {
    endDay();
    planEnd();
  });
planEnd();

/** Some people of the town have already challenged the boss in the morning. */
const townSize = 40;
function townFights(): void {
  // Takes every seventh inhabitant, up to 40 of them. They stand in the same map as the players,
  // so they can take places and receive mails too.
  for (const townsman of inhabitants()
    .filter((_, index) => index % 7 === 0)
    .slice(0, townSize))
    best.set(townsman, guessedHurt(townsman));
}
onSettled(townFights);
