/*
 * Answers the client's requests about super boss stages. Attacks, sweeps and resets first go
 * through openStage, which renews the player's progress, finds the row and checks the conditions;
 * then the attempts and action points are spent, or a price is paid. The order is the same
 * throughout: all refusals come first, then the costs, then the gains, so a refused request costs
 * nothing. The progress itself lives in the player's record, which the helpers from
 * superBossProgress change and send to the client.
 */
import { bloodSuit } from "#assets/tables/bloodSuit.ts";
import { superBossLevel, type SuperBossLevelRow } from "#assets/tables/superBossLevel.ts";
import { superBossMap } from "#assets/tables/superBossMap.ts";
import { superBossStarReward } from "#assets/tables/superBossStarReward.ts";
import { oddsOf } from "#bosses/superBoss/odds.ts";
import { Privilege, stepAfter } from "#bosses/superBoss/purchaseRules.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { constant } from "#server/services/constants.ts";
import { contentsOf, give, show, take } from "#server/services/goods.ts";
import { chaptersOf } from "#server/world/world.ts";
import { campOf, hiredSide, needSuperBoss, offerSuit, strengthOf } from "./superBossCamp.ts";
import { fightWaves, tasksMet } from "./superBossFight.ts";
import {
  addStars,
  changePower,
  progressOf,
  recordOf,
  renew,
  tellProgress,
  tellStage,
} from "./superBossProgress.ts";
import { keepLineup } from "./superBossRanking.ts";

/** The requests about the super boss: attacks and sweeps, purchases, and the rewards for stars. */

const stages = new Map(superBossLevel.rows.map((row) => [row.ID, row]));
const maps = new Map(superBossMap.rows.map((row) => [row.id, row]));

/**
 * A map or stage without a record counts as 0 stars. The stage must exist in the table.
 */
const starsOf = (player: Player, stage: number): number =>
  progressOf(player).mapInfo[stages.get(stage)!.nap]?.[stage]?.star ?? 0;

// Attacks

const lastOfMapBefore = (map: number) => superBossLevel.rows.findLast(({ nap }) => nap === map - 1)?.ID;

/** Whether the player has met all conditions of a stage. */
function isReached(player: Player, { ID, nap, limit, barrierLimit }: SuperBossLevelRow): boolean {
  // Both the stage with the preceding number and the last stage of the preceding map need a star.
  // Numbers that are not in the table drop out, and if none is left, the condition counts as met.
  const before = [ID - 1, lastOfMapBefore(nap)].filter((stage) => stage && stages.has(stage)) as number[];
  // Stars and blood score may equal their limits, but the chapter progress must lie beyond
  // barrierLimit.
  const { stars, bloodScore } = strengthOf(player);
  return (
    before.every((stage) => starsOf(player, stage)) &&
    chaptersOf(player).ingFbId > barrierLimit &&
    stars >= maps.get(nap)!.limit &&
    bloodScore >= limit
  );
}

const canPay = (player: Player, row: SuperBossLevelRow, count: number) =>
  progressOf(player).actionPower >= row.expense * count;

/** Whether the player can attack a stage now. */
export function mayAttack(player: Player, row: SuperBossLevelRow): boolean {
  // Runs before the record is read, so the attempts and points compared are those after the
  // renewal.
  renew(player);
  const isLeft = recordOf(player, row).challengeCount < row.challenge;
  return isLeft && canPay(player, row, 1) && isReached(player, row);
}

/** Returns a stage that the player has unlocked, with the player's record of it. */
function openStage(player: Player, map: number, id: number) {
  needSuperBoss(player);
  renew(player);
  const row = stages.get(id);
  // An unknown stage has no row and so never matches the map. It is refused here together with a
  // stage of another map.
  if (row?.nap !== map) refuse(ReturnCode.failed);
  if (!isReached(player, row)) refuse(ReturnCode.notYet);
  return { row, record: recordOf(player, row) };
}

/** Takes one of today's attempts and some action points. */
function spendAttempts(player: Player, { row, record }: ReturnType<typeof openStage>, count: number): void {
  // Written this way round, the check also refuses a count that is missing or not a number.
  if (!(count > 0)) refuse(ReturnCode.failed);
  // With 5 attempts a day and 3 used, a count of 2 still fits, and 3 is refused.
  if (record.challengeCount + count > row.challenge) refuse(ReturnCode.noMoreToday);
  if (!canPay(player, row, count)) refuse(ReturnCode.notEnough);
  record.challengeCount += count;
  changePower(player, -row.expense * count);
}

const rarity = constant<[number, number]>(Enumcommon.ID_3111);
/**
 * Rates are parts of ten thousand: 2500 means a quarter of the cases, unless oddsOf changes it. An
 * item without a rate counts as certain.
 */
const certain = 10_000;

/** The items for a win. Each has the chance that the player sees. */
const spoils = ({ viaDrop }: SuperBossLevelRow, difficulty: number): ShowItem[] =>
  contentsOf(viaDrop[difficulty - 1]!).filter(
    ({ rate = certain }) => Math.random() * certain < oddsOf(rate, rarity),
  );

/**
 * Difficulties count from 1, so 0 or a number beyond the list finds no monsters and is refused.
 */
const difficultyOf = (row: SuperBossLevelRow, difficulty: number) =>
  row.monster[difficulty - 1] ?? refuse(ReturnCode.failed);

answer(
  NetConst.GW_CLIENT_SUPERBOSS_STAGE_BATTLE,
  (player, { m_nMapId, m_nStageId, m_nDifficulty, m_nUpHeroId }) => {
    const stage = openStage(player, m_nMapId, m_nStageId);
    const { row, record } = stage;
    const groups = difficultyOf(row, m_nDifficulty);
    const { side, heroes } = hiredSide(player, m_nUpHeroId);
    if (!side.combatants.length) refuse(ReturnCode.failed);
    // Comes after all checks but before the fight, so a lost fight costs an attempt too.
    spendAttempts(player, stage, 1);
    const waves = fightWaves(player, side, groups);
    const met = tasksMet(row, m_nDifficulty, waves);
    const won = waves.isWon ? spoils(row, m_nDifficulty) : [];
    // Only conditions beyond the stars already held count. With 1 star and 3 conditions met, the
    // slice from 1 to 3 gives two new stars. It must be cut before addStars raises the star count.
    const newStars = row.starDrop.slice(record.star, met.length);
    if (newStars.length) addStars(player, record, newStars.length);
    tellStage(player, row);
    if (waves.isWon) keepLineup(player, row.ID, heroes, Number(side.team.battlePower));
    return {
      jsonReport: waves.reports,
      jsonDrop: waves.isWon ? dropOf(give(player, [...won, ...newStars.flatMap(contentsOf)])) : null,
      buff: waves.buffs.map(({ id }) => id),
      taskFinish: met,
    };
  },
);

/** The chance that a sweep finds a blood suit for a hired hero. */
const suitChance = 0.3;

answer(
  NetConst.GW_CLIENT_SUPERBOSS_STAGE_SWEEP,
  (player, { m_nCount, m_nMapId, m_nStageId, m_nDifficulty }) => {
    const stage = openStage(player, m_nMapId, m_nStageId);
    // Called just for its refusal; a sweep needs no monsters.
    difficultyOf(stage.row, m_nDifficulty);
    // With 2 stars, difficulties 1 and 2 can be swept, but not 3.
    if (stage.record.star < m_nDifficulty) refuse(ReturnCode.notYet);
    spendAttempts(player, stage, m_nCount);
    tellStage(player, stage.row);
    // Each sweep draws its own items, so two sweeps can bring different ones.
    const won = Array.from({ length: m_nCount }, () => spoils(stage.row, m_nDifficulty)).flat();
    // The last two digits of a suit's number name its map: 1203 would belong to map 3.
    const suits = bloodSuit.rows.filter(({ id }) => id % 100 === m_nMapId);
    // Drawn once for each request, however many sweeps it has.
    if (campOf(player).arrHero.length && Math.random() < suitChance)
      offerSuit(player, suits[Math.floor(Math.random() * suits.length)]!.id);
    return { jsonDrop: dropOf(give(player, won)) };
  },
);

// Purchases

const bars = (count: number) => `10000_${MoneyType.DIADOM}_${count}`;
const stepOf = (steps: Enumcommon, count: number) => stepAfter(constant(steps), count);

/**
 * Counts what was used before this purchase: a right of 2 lets 0 and 1 pass and refuses at 2.
 */
const needRight = (player: Player, right: Privilege, used: number) =>
  used < player.json.privilegeData[right] || refuse(ReturnCode.noMoreToday);

answer(NetConst.GW_CLIENT_SUPERBOSS_BUY, (player, { m_nType, m_nMapId, m_nStageId }) => {
  if (m_nType === 2) return buyReset(player, m_nMapId, m_nStageId);
  if (m_nType !== 1) refuse(ReturnCode.failed);
  needSuperBoss(player);
  renew(player);
  const progress = progressOf(player);
  needRight(player, Privilege.purchases, progress.buyPower);
  take(player, bars(stepOf(Enumcommon.ID_3108, progress.buyPower)));
  // The price above and the points here both depend on the purchases before this one. The count
  // goes up while the arguments are worked out, so changePower already runs with the new count.
  changePower(player, stepOf(Enumcommon.ID_3107, progress.buyPower++));
});

function buyReset(player: Player, map: number, id: number): void {
  const { row, record } = openStage(player, map, id);
  needRight(player, Privilege.resets, record.resetCount);
  // Without a used attempt there is nothing to reset, and the request is refused before the
  // payment.
  if (!record.challengeCount) refuse(ReturnCode.failed);
  // The price depends on the earlier resets, so the count may rise only afterwards.
  take(player, bars(stepOf(Enumcommon.ID_3110, record.resetCount)));
  record.resetCount++;
  record.challengeCount = 0;
  tellStage(player, row);
}

// Rewards for all stars

answer(NetConst.GW_CLIENT_SUPERBOSS_TOTAL_STAR_REWARD, (player, { m_nStar }) => {
  const progress = progressOf(player);
  // The number must be exactly that of a reward row; values in between are refused.
  const row = superBossStarReward.rows.find(({ id }) => id === m_nStar) ?? refuse(ReturnCode.failed);
  if (progress.rewardMap[m_nStar]) refuse(ReturnCode.alreadyTaken);
  if (Number(progress.totalStar) < m_nStar) refuse(ReturnCode.notYet);
  // Marked as taken before the goods are given, and a second claim is refused above.
  progress.rewardMap[m_nStar] = 1;
  tellProgress(player);
  show(player, give(player, contentsOf(row.drop)));
});
