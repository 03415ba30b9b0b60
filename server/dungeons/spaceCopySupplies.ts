/*
 * Handles a player's request to use a supply: it finds the effect by the supply's id, checks stock
 * and limit, applies the effect to the run and then books the use. Each effect returns its part of
 * the answer, which the handler merges over empty defaults. An effect may itself refuse a target,
 * so stock and count change after it has succeeded.
 */
import type { Values } from "#schema/message.ts";
import { Braid_proto, HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give } from "#server/services/goods.ts";
import { beat, dropOf } from "./spaceCopyKills.ts";
import { reward, stateOf } from "./spaceCopyRecords.ts";
import { charge, fullBar, isStanding, recordOf, type Run, runOf } from "./spaceCopyRuns.ts";
import { eventOf, meetMerchant, store } from "./spaceCopyStock.ts";

/** The effects of supplies in the space copy. */

const { TEAMMATE, ENEMY } = Braid_proto.BraidTargetType;
type Unit = Braid_proto.BraidSoldier;
type Reply = Values<Braid_proto.BraidSupplyUseRes>;

/** Applies the effect. `share` is the part of the full value. Returns the data for the answer. */
type Effect = (player: Player, run: Run, share: number, target: number) => Partial<Reply>;

/**
 * Units without life are refused like unknown ones, so healing can't revive a fallen hero.
 */
const standing = (units: readonly Unit[], target: number): Unit =>
  units.find(({ seqId, hp }) => seqId === target && hp > 0) ?? refuse(ReturnCode.failed);

function heal(_player: Player, run: Run, share: number, target: number): Partial<Reply> {
  const hero = standing(run.heroes, target);
  if (hero.hp === hero.maxHp) refuse(ReturnCode.failed);
  // Rounded up, then capped: at a share of 0.3, a hero with 900 of 1,001 life is due 301 and ends
  // at 1,001.
  hero.hp = Math.min(hero.maxHp, hero.hp + Math.ceil(share * hero.maxHp));
  return { supplyEffect: { targetType: TEAMMATE, target: hero } };
}

function enrage(_player: Player, run: Run, share: number, target: number): Partial<Reply> {
  const hero = standing(run.heroes, target);
  if (hero.power === fullBar) refuse(ReturnCode.failed);
  hero.power = Math.min(fullBar, hero.power + charge(share));
  return { supplyEffect: { targetType: TEAMMATE, target: hero } };
}

function poison(player: Player, run: Run, share: number, target: number): Partial<Reply> {
  const unit = standing(run.monsters, target);
  const { monsterId } = run;
  unit.hp = Math.max(0, unit.hp - Math.ceil(share * unit.maxHp));
  const isBeaten = !isStanding(run);
  // The drop is determined before beat runs, while the state in the answer is read after it.
  const rewardInfo = isBeaten ? reward(give(player, dropOf(run))) : null;
  if (isBeaten) beat(player, run);
  return { poisonEffect: { targetType: ENEMY, monsterId, data: { ...stateOf(run), rewardInfo } } };
}

function callMerchant(player: Player): Partial<Reply> {
  meetMerchant(player);
  return {};
}

const effects = new Map<number, Effect>([
  [1, heal],
  [2, enrage],
  [3, poison],
  [4, callMerchant],
]);

answer(HP_proto.code.BRAID_USE_SUPPLY_C, (player, { supplyId, seqId = 0 }) => {
  const effect = effects.get(supplyId) ?? refuse(ReturnCode.failed);
  const run = runOf(player);
  const { limitNum, value } = eventOf(supplyId);
  // Includes this use: with a limit of 2 and two earlier uses, count is 3 and the request is
  // refused. A limit of 0 means no limit.
  const count = (run.used.get(supplyId) ?? 0) + 1;
  if (!recordOf(player).supplies.get(supplyId)) refuse(ReturnCode.notEnough);
  if (limitNum && count > limitNum) refuse(ReturnCode.noMoreToday);
  const told = effect(player, run, value / 1000, seqId);
  store(player, supplyId, -1);
  run.used.set(supplyId, count);
  return { supplyEffect: null, poisonEffect: null, ...told, supplyId, count };
});
