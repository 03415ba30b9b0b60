/*
 * Lets players fight the bosses of the stage that belongs to the present run, with rewards for
 * places in the ranking, for numbers of fights and through an exchange shop. The stage follows
 * from the round of the run, and the table lookups filter by it. A fight passes through its
 * checks, `pay`, the battle and `count`, which writes the state that the ranking, the boxes and
 * the client's info read. That state outlives the end of its run, so the last mails can still be
 * made from it.
 */
import {
  activity402,
  activity402Award,
  activity402Base,
  activity402Gift,
  activity402Shop,
  type ChallengeRow,
} from "#assets/tables/bossChallenge.ts";
import { stageCount } from "#assets/tables/monsters/bossChallenge.ts";
import { ChallengeAward, redNewType } from "#declarations/activities.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { midnight } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { battleInfo, fight } from "#server/battle/battles.ts";
import { hasLineup, sideOfMonsters } from "#server/battle/sides.ts";
import { answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perPeriod } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { onRanking, rankedPlayers } from "#server/rankings/rankings.ts";
import { give, show, take } from "#server/services/goods.ts";
import { Shelf } from "#server/shop/Shelf.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { sendMail } from "#server/social/mail.ts";
import { chaptersOf } from "#server/world/world.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { activityRun } from "./calendar.ts";
import { sendLeft } from "./leftRewards.ts";
import { joinedByTown } from "./townRuns.ts";

/** Three bosses at five difficulties. The bosses change with each run of the activity. */

const { code } = HP_proto;
const { ActivityFight_402 } = FightTypeEnum;

/**
 * If the activity is planned for the present week, this call already starts the run, before
 * `onTurn` below has a listener. At the end, `rewardPlaces` runs before `sendBoxes`. By then
 * `isOn` is false, but the round and the begin are still those of the ended run, so both see its
 * stage and scores.
 */
const run = activityRun(402, {
  onEnd: rewardPlaces,
  settle: sendBoxes,
});

/**
 * With three stages, the rounds 0, 1, 2 and 3 would give the stages 1, 2, 3 and 1.
 */
const stage = () => (run.round() % stageCount) + 1;
const ofStage = <Row extends { stageId: number }>({ rows }: { rows: readonly Row[] }) =>
  rows.filter(({ stageId }) => stageId === stage());
/** Returns a row of the present stage. Refuses the request if it belongs to another one. */
const rowOf = <Row extends { id: number; stageId: number }>(table: { rows: readonly Row[] }, id: number) =>
  ofStage(table).find((row) => row.id === id) ?? refuse(ReturnCode.failed);

const stateOf = run.perRun(() => ({
  score: 0,
  fights: 0,
  last: 0,
  passed: new Set<number>(),
  claimed: new Set<number>(),
  exchanged: new Map<number, number>(),
}));
/**
 * A run that starts at 15:00 counts from 15:00 and not from midnight, so fights of an earlier run
 * on the same day don't use up its free ones.
 */
const todayOf = perPeriod((time) => Math.max(midnight(time), run.begin()))(() => ({ fights: 0 }));

/** The number of the ranking in the client's requests. */
const board = 52;
onRanking(board, (player) => stateOf(player).score);
const places = () => rankedPlayers(board);

/** The packs of each stage. */
const shelves = activity402Base.rows.map(({ stageId }) => {
  // `infoOf` finds a shelf by `stage() - 1`, so the base table must list its stages in order, from
  // 1 and without gaps.
  const rows = activity402Gift.rows.filter((row) => row.stageId === stageId);
  const packs = rows.map(({ award: reward, ...row }) => ({ ...row, reward }));
  return new Shelf(packs, () => (run.isOn() && stageId === stage() ? run.end() : 0));
});

const listOf = <Key extends string>(counts: ReadonlyMap<number, number>, key: Key) =>
  [...counts].map(([id, num]) => ({ [key]: id, num }) as Record<Key | "num", number>);

function infoOf(player: Player) {
  const state = stateOf(player);
  // For `rankId`, the first place gives 0 + 1 = 1. A player outside the ranking gives -1 + 1 = 0,
  // which turns into -1.
  return {
    stageId: stage(),
    fightNum: todayOf(player).fights,
    allFightNum: state.fights,
    passId: [...state.passed],
    lastFightId: state.last,
    integral: state.score,
    rankId: places().indexOf(player) + 1 || -1,
    getRankStatus: 0,
    getAwardIds: [...state.claimed],
    buyItemData: listOf(state.exchanged, "shopId"),
    buyRechargeData: listOf(shelves[stage() - 1]!.bought(player), "id"),
  };
}

function tell(player: Player): void {
  // Turns are also heard when a run ends, and new days begin between runs. Nothing is sent then.
  if (run.isOn()) player.push(code.ACTIVITY_402_INFO, infoOf(player));
}

onEnter(tell);
onNewDay(tell);
run.onTurn(() => everybody().forEach(tell));

inform(code.ACTIVITY_402_INFO, (player) => {
  run.mustBeOn();
  return infoOf(player);
});

// Fights

/** Takes the price of a fight if the free ones are used up. */
function pay(player: Player): void {
  const { deilyNum, buyNum, buyCost } = ofStage(activity402Base)[0]!;
  // Must be read before `count` adds the fight. With 2 free fights, `bought` is -2 before the
  // first fight and 0 before the third, which costs the first price. Once the prices run out, the
  // last one is repeated.
  const bought = todayOf(player).fights - deilyNum;
  if (bought >= buyNum) refuse(ReturnCode.noMoreToday);
  const prices = readDropText(buyCost);
  if (bought >= 0) take(player, [prices[bought] ?? prices.at(-1)!]);
}

/**
 * Also used for the people of the town, so it neither takes a price nor gives goods. Lost fights
 * bring the boxes nearer too, but don't open the next difficulty.
 */
function count(player: Player, row: ChallengeRow, isWon: boolean): void {
  const state = stateOf(player);
  todayOf(player).fights++;
  state.fights++;
  state.last = row.id;
  state.score += isWon ? row.winScore : row.loseScore;
  if (isWon) state.passed.add(row.id);
}

answer(code.ACTIVITY_402_FIGHT, (player, { activityId }) => {
  run.mustBeOn();
  const row = rowOf(activity402, activityId);
  // A `limitId` of 0 sets no condition. The earlier boss must have been beaten in this run, as
  // `passed` is cleared with the next one.
  if (row.limitId && !stateOf(player).passed.has(row.limitId)) refuse(ReturnCode.earlierFirst);
  // Checked first, so that the player doesn't pay for a fight that can't start.
  if (!hasLineup(player, ActivityFight_402)) refuse(ReturnCode.failed);
  pay(player);
  const { isWon, report } = fight(player, ActivityFight_402, sideOfMonsters(row.monster));
  const earned = give(player, isWon ? row.winAward : row.loseAward);
  count(player, row, isWon);
  tell(player);
  return { battleInfo: battleInfo(report, earned) };
});

// Rewards

const awardsFor = (type: ChallengeAward) => ofStage(activity402Award).filter((row) => row.type === type);

/** The boxes that the player has reached but not opened. */
function waitingBoxes(player: Player) {
  const { fights, claimed } = stateOf(player);
  return awardsFor(ChallengeAward.fights).filter(({ id, params }) => params <= fights && !claimed.has(id));
}

answer(code.ACTIVITY_402_AWARD, (player, { awardId }) => {
  run.mustBeOn();
  const box = awardsFor(ChallengeAward.fights).find(({ id }) => id === awardId);
  const { fights, claimed } = stateOf(player);
  if (!box) refuse(ReturnCode.failed);
  if (fights < box.params) refuse(ReturnCode.notYet);
  if (claimed.has(awardId)) refuse(ReturnCode.alreadyTaken);
  claimed.add(awardId);
  show(player, give(player, box.award));
  tell(player);
});

function rewardPlaces(): void {
  const bands = awardsFor(ChallengeAward.rank);
  for (const [index, player] of places().entries()) {
    // `params` is the last place of a band, while `index` starts at 0. With bands up to 1, 3 and
    // 10, the third player has index 2 and gets the second band. The bands must be in ascending
    // order, because the first match wins.
    const band = bands.find(({ params }) => index < params);
    if (!band) return;
    sendMail(player, {
      title: "挑战boss-排名奖励",
      text: `指挥官：\n\n首领们说，这一次真的打疼了。\n您排在第${index + 1}名，奖励随信送到，请当面点清。`,
      goods: band.award,
    });
  }
}

function sendBoxes(player: Player): void {
  // The boxes needn't be marked as claimed here, since `mustBeOn` refuses requests for them after
  // the end.
  const left = waitingBoxes(player).map(({ award }) => award);
  sendLeft(player, "挑战boss", left.join());
}

answer(code.ACTIVITY_402_SHOP_BUY, (player, { shopId }) => {
  run.mustBeOn();
  const { limitNum, cost, award } = rowOf(activity402Shop, shopId);
  const { exchanged } = stateOf(player);
  const times = exchanged.get(shopId) ?? 0;
  if (times >= limitNum) refuse(ReturnCode.soldOut);
  // Taken before the exchange is counted, so that a request that fails here doesn't use up the
  // limit.
  take(player, cost);
  exchanged.set(shopId, times + 1);
  show(player, give(player, award));
  tell(player);
});

onRedDot(redNewType.activity402, (player) => {
  const hasFight = todayOf(player).fights < ofStage(activity402Base)[0]!.deilyNum;
  return run.isOn() && (hasFight || waitingBoxes(player).length > 0);
});

// The people of the town

/** The stages of the chapters that a player must have won to beat each difficulty. */
const masteredBy = [0, 10, 70, 170, 390];
const townFights = 2;

joinedByTown(run, (inhabitant) => {
  const stages = chaptersOf(inhabitant).ingFbId;
  const difficulty = masteredBy.findLastIndex((least) => stages >= least);
  // A player with 100 stages gets difficulty 2, as 70 <= 100 < 170. This picks the rows 2, 7, 12
  // and so on, so the table must list the five difficulties of each boss one after the other.
  const rows = ofStage(activity402).filter((_, index) => index % masteredBy.length === difficulty);
  // Some of them have no time on some days.
  for (let left = Math.floor((townFights + 1) * Math.random()); left > 0; left--)
    count(inhabitant, rows[Math.floor(rows.length * Math.random())]!, true);
});
