/*
 * Turns a player's requests into steps of one EndlessRun and carries the results into lasting
 * state. A fight request starts a run or repeats its last message, a second request makes an
 * offer, and choosing from it fights the next batch. Each batch goes through climb, which lets the
 * run fight, raises the player's and the day's highest floor and tells the client. With automatic
 * choice, a timer replaces the last two requests, and climb sets it again after each batch.
 */
import { endlessTowerReachReward } from "#assets/tables/endlessTowerReachReward.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { EndlessTower_proto, HP_proto } from "#schema/schema.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { addTraining, storedLineup } from "#server/battle/sides.ts";
import { give, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { EndlessRun } from "./EndlessRun.ts";
import { keepRecord } from "./endlessTowerRecords.ts";

/** The endless tower. A lineup climbs until it loses. Between batches of fights, a buff is chosen. */

const { code } = HP_proto;
const { VACANT } = FightTypeEnum;

/** How many floors below the highest one a player starts. */
const below = 5;

export const towerOf = perPlayer(() => ({ ...EndlessTower_proto.EndlessTowerInfo(), ingTowerId: 1 }));
const todayOf = perDay(() => ({ highest: 0 }));
export const runOf = perPlayer((): { run?: EndlessRun } => ({}));

export const mayClimb = (player: Player) => isOpen(player, ModuleId.COPY_ENDLESS);

/**
 * The day's highest floor is put into a copy, so towerOf doesn't store a value that expires at
 * midnight.
 */
function tellTower(player: Player): void {
  const EndlessTowerInfo = { ...towerOf(player), dayHighTowerId: todayOf(player).highest };
  player.push(code.ENDLESS_TOWER_SYNC_S, { EndlessTowerInfo });
}
onNewDay(tellTower);

// Runs

addTraining((player, _hero, type) => (type === VACANT ? (runOf(player).run?.bonuses ?? []) : []));

/** Fights the next floors and stores the highest one. */
function climb(player: Player, run: EndlessRun): void {
  const [tower, today] = [towerOf(player), todayOf(player)];
  // The highest floor before this batch. If it is 12 and the batch passes 11 to 15, records are
  // kept for 13 to 15, while 11 and 12 leave highTowerId alone.
  const best = tower.highTowerId;
  run.climb(best);
  for (const { floor, infos } of run.passed) {
    if (floor > best) keepRecord(player, floor, infos);
    tower.highTowerId = Math.max(tower.highTowerId, floor);
    today.highest = Math.max(today.highest, floor);
  }
  // firstFloor needs the new highest floor, so this follows the loop. A run that ends with 15 as
  // the highest shows 10.
  tower.ingTowerId = run.isOver ? firstFloor(player) : run.floor;
  tower.lastChooseSkillId = run.buff;
  tellTower(player);
  if (run.isAuto) goOnLater(player, run);
}

/**
 * A highest floor of 12 gives 7. Up to 6, the result is 1.
 */
const firstFloor = (player: Player) => Math.max(1, towerOf(player).highTowerId - below);

/** If the server chooses the buffs, the next fights follow when the player has seen the last ones. */
function goOnLater(player: Player, run: EndlessRun): void {
  // The timer belongs to this batch. If the player has chosen a buff in the meantime, the run has
  // another batch and the timer must do nothing, or two chains of fights would go on side by side.
  const { batch } = run;
  const isDouble = player.json.clientSetting[ClientSettingType.FIGHT_TIMESCALE_2] === "1";
  at(now() + run.secondsToSee / (isDouble ? 2 : 1), () => {
    if (!player.session || !run.isAuto || run.isOver || run.batch !== batch) return;
    run.chooseAny();
    climb(player, run);
    player.push(code.ENDLESS_TOWER_FIGHT_C, run.batch);
  });
}

const tellOffer = (player: Player, run: EndlessRun) =>
  player.push(code.ENDLESS_TOWER_SKILL_PUSH_S, { skillIds: run.offer, CardStateData: run.heroes });

/**
 * Sends the last message again, because the player may not have seen it. From now on, the player has to choose the
 * buffs again.
 */
onEnter((player) => {
  tellTower(player);
  const { run } = runOf(player);
  if (!run || run.isPast) return;
  run.isAuto = false;
  // An open offer is newer than the last batch, so it is sent instead.
  if (run.offer.length) tellOffer(player, run);
  else player.push(code.ENDLESS_TOWER_FIGHT_C, run.batch);
});

answer(code.ENDLESS_TOWER_FIGHT_C, (player) => {
  if (!mayClimb(player)) refuse(ReturnCode.notYet);
  const kept = runOf(player);
  if (!kept.run || kept.run.isOver) {
    // If the constructor throws, kept.run stays as it was.
    kept.run = new EndlessRun(player, storedLineup(player, VACANT), firstFloor(player));
    climb(player, kept.run);
  } else if (kept.run.offer.length) {
    tellOffer(player, kept.run);
    return { towerId: kept.run.floor, isOver: 0 };
  }
  return kept.run.batch;
});

/** Returns the player's run. Refuses the request if there is none. */
const ownRun = (player: Player): EndlessRun => {
  const { run } = runOf(player);
  return run && !run.isOver ? run : refuse(ReturnCode.failed);
};

answer(code.ENDLESS_TOWER_GET_RAND_SKILL_C, (player) => {
  const run = ownRun(player);
  // A timer that is still waiting finds this off and stops.
  run.isAuto = false;
  run.makeOffer();
  tellOffer(player, run);
});

answer(code.ENDLESS_TOWER_CHOOSE_SKILL_C, (player, { skillId, isAutoChooseSkill }) => {
  const run = ownRun(player);
  if (!run.offer.includes(skillId)) refuse(ReturnCode.failed);
  run.choose(skillId);
  // Must be set before climb, which starts the timer if it is on.
  run.isAuto = isAutoChooseSkill === 1;
  climb(player, run);
  player.push(code.ENDLESS_TOWER_FIGHT_C, run.batch);
});

// Rewards

answer(code.ENDLESS_TOWER_REACH_AWARD_C, (player, { awardId }) => {
  const tower = towerOf(player);
  // Needs the rows in rising order of floors. Once 5 is claimed, this finds 10, and asking for 5
  // again or for a later floor is refused with the same code.
  const next = endlessTowerReachReward.rows.find(({ floor }) => floor > tower.ingAwardId);
  if (next?.floor !== awardId) refuse(ReturnCode.alreadyTaken);
  if (awardId > tower.highTowerId) refuse(ReturnCode.notYet);
  tower.ingAwardId = awardId;
  const ShowItems = give(player, next.items);
  tellTower(player);
  show(player, ShowItems);
  return { RewardInfo: { ShowItems } };
});
