/*
 * Runs a tower that each player climbs floor by floor, with sweeps of cleared floors and rewards
 * for reaching certain floors. All handlers share the player's tower record: a won fight moves its
 * next floor on, and sweeps and reward claims are checked against that floor. Changes to the
 * record are pushed to the client before the handler answers.
 */
import { Frame } from "#assets/tables/picframe.ts";
import { trialTower } from "#assets/tables/trialTower.ts";
import { trialTowerReachReward } from "#assets/tables/trialTowerReachReward.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { towerSweep } from "#declarations/dailyDeeds.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { RankType } from "#declarations/social.ts";
import { Const_proto, HP_proto, Reward_proto, TrialTower_proto } from "#schema/schema.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfMonsters } from "#server/battle/sides.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { onRanking } from "#server/rankings/rankings.ts";
import { freeAttempts, spendAttempt } from "#server/services/attempts.ts";
import { give, type Goods } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell as tellAttribute } from "#server/services/money.ts";
import { giveFrame } from "#server/social/userInfo.ts";
import { onChances } from "#server/tasks/chances.ts";
import { onProgress } from "#server/tasks/deeds.ts";

/** The next floor of the player, and the floor of the last claimed reward. */
export const towerOf = perPlayer(() => ({ ...TrialTower_proto.TrialTowerInfo(), ingId: 1 }));

/**
 * The next floor counts from 1, so a new player has cleared 0.
 */
const cleared = (player: Player) => towerOf(player).ingId - 1;
onProgress("towerFloor", cleared);
onRanking(RankType.RANK_TYPE_TOWER, cleared);

const tell = (player: Player) =>
  player.push(HP_proto.code.TRIAL_TOWER_SYNC_S, { TrialTowerInfo: towerOf(player) });
onEnter(tell);

function enteredBy(player: Player) {
  if (!isOpen(player, ModuleId.COPY_TOWER)) refuse(ReturnCode.notYet);
  return towerOf(player);
}

const gained = (player: Player, goods: Goods) => ({
  RewardInfo: { ...Reward_proto.RewardInfo(), ShowItems: give(player, goods) },
});

/** A player who clears this floor gets a frame. */
const framedFloor = 100;

answer(HP_proto.code.TRIAL_TOWER_FIGHT_C, (player) => {
  const tower = enteredBy(player);
  // Table rows count from 0, floors from 1. After the last floor there is no row, and the fight is
  // refused.
  const floor = trialTower.rows[tower.ingId - 1] ?? refuse(ReturnCode.alreadyTaken);
  const { TOWER_BATTLE } = FightTypeEnum;
  const { isWon, battleInfo } = fight(player, TOWER_BATTLE, sideOfMonsters(floor.unitId), floor.firstAward);
  if (isWon) {
    // The old value goes to highFbId before the increase: winning on floor 100 leaves 100 there
    // and 101 as the next floor. A won floor can't be fought again, so the frame is given once.
    tower.highFbId = tower.ingId++;
    if (tower.highFbId === framedFloor) giveFrame(player, Frame.tower);
    tell(player);
  }
  return { battleInfo };
});

// Players without a cleared floor have nothing to sweep, so they get undefined instead of a number
// of attempts.
onChances("towerSweeps", (player) => (cleared(player) ? freeAttempts(player, towerSweep) : undefined));

answer(HP_proto.code.TRIAL_TOWER_MOP_C, (player, { towerId }) => {
  const floor = trialTower.rows[towerId - 1] ?? refuse(ReturnCode.failed);
  // With 8 as the next floor, floors 1 to 7 can be swept. This check comes before the attempt is
  // spent, so a refused floor costs none.
  if (towerId >= enteredBy(player).ingId) refuse(ReturnCode.notYet);
  spendAttempt(player, towerSweep);
  return gained(player, floor.firstAward);
});

/** The rewards must be claimed in their order, so that none is left out. */
answer(HP_proto.code.TRIAL_TOWER_REACH_AWARD_C, (player, { awardId }) => {
  const tower = enteredBy(player);
  // Finds the first unclaimed reward, which relies on rows sorted by rising floor.
  const next = trialTowerReachReward.rows.find(({ floor }) => floor > tower.ingAwardId);
  if (awardId <= tower.ingAwardId) refuse(ReturnCode.alreadyTaken);
  if (awardId > cleared(player)) refuse(ReturnCode.notYet);
  // An awardId is a floor. With rewards at 5, 10 and 15, the one at 5 claimed and 17 floors
  // cleared, 10 is paid but 15 is refused. If no reward is left, next is undefined and this line
  // refuses too.
  if (next?.floor !== awardId) refuse(ReturnCode.earlierFirst);
  tower.ingAwardId = awardId;
  tell(player);
  const { UPDATE_TOWER_DATA } = Const_proto.UpdatePlayerAttrType;
  tellAttribute(player, UPDATE_TOWER_DATA, JSON.stringify({ ingAwardId: tower.ingAwardId }));
  return gained(player, next.award);
});
