/*
 * Turns stars into exp and attributes step by step, and raises the level as exp passes the
 * thresholds of the table. `climb` changes the record and the gained attributes but only adds up
 * the price; the request then takes the stars and updates heroes and, after a new level,
 * privileges. Power counts both the attributes gathered from steps and those of the current level.
 */
import { freeVip } from "#assets/tables/freeVip.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import type { PushFreeVipInfo } from "#schema/Player_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { followChange } from "#server/heroes/heroes.ts";
import { amountOf, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { addBonuses } from "#server/services/power.ts";
import { tellPrivileges } from "#server/services/privileges.ts";

/** A second kind of VIP levels. They cost stars instead of money. */

const { GET_FREE_VIP_UP, PUSH_FREE_VIP_DATA } = HP_proto.code;

const rowOf = (level: number) => freeVip.rows[level]!;
const top = freeVip.rows.length - 1;
const allAtOnce = 1;

/** The total attributes from the steps so far. Those of the level are in its row. */
const gainedBy = perPlayer(() => new Map<string, Bonus>());

function recordOf(player: Player): PushFreeVipInfo {
  const { level, exp } = player.json.poorVIP;
  const gained = [...gainedBy(player).values()];
  return {
    level,
    exp,
    attrDatas: gained.map(({ attrType: id, attrAbs: type, attrValue: num }) => ({ id, type, num })),
  };
}

function gain(player: Player, bonuses: string): void {
  const gained = gainedBy(player);
  for (const bonus of bonusesIn(bonuses)) {
    // Bonuses are added up only if type and `attrAbs` both agree. Two steps with 2 of the same
    // kind make one entry with 4.
    const key = `${bonus.attrType}_${bonus.attrAbs}`;
    gained.set(key, { ...bonus, attrValue: bonus.attrValue + (gained.get(key)?.attrValue ?? 0) });
  }
}

/** Pays for one step, or for as many as the player can. Returns the price. */
function climb(player: Player, most: number): number {
  const ladder = player.json.poorVIP;
  let spent = 0;
  for (let step = 0; step < most && ladder.level < top; step++) {
    const { cost, addExp, attr } = rowOf(ladder.level);
    const { itemID, count } = readEntry(cost);
    // Nothing has been taken yet, so the earlier steps must be counted: with 5 stars and a price
    // of 2, the third step fails because 5 < 4 + 2.
    if (amountOf(player, itemID) < spent + count) break;
    spent += count;
    ladder.exp += addExp;
    gain(player, attr);
    // Exp is a running total and is not reduced by a new level, and one step may pass several
    // thresholds. Checking `top` first keeps the lookup within the table.
    while (ladder.level < top && ladder.exp >= rowOf(ladder.level + 1).vipExp) ladder.level++;
  }
  return spent;
}

// Sent before the heroes
onEnter((player) => player.push(PUSH_FREE_VIP_DATA, recordOf(player)), Moment.guild);
addBonuses("freeVip", (player) => {
  const ofLevel = bonusesIn(rowOf(player.json.poorVIP.level).attrExtra);
  return [...gainedBy(player).values(), ...ofLevel];
});

answer(GET_FREE_VIP_UP, (player, { type }) => {
  const ladder = player.json.poorVIP;
  // Kept from before the climb, to find the item of the price and to see whether the level has
  // risen.
  const { level } = ladder;
  if (!isOpen(player, ModuleId.FREE_VIP) || level === top) refuse(ReturnCode.failed);
  const spent = climb(player, type === allAtOnce ? Infinity : 1);
  if (!spent) refuse(ReturnCode.notEnough);
  // All steps are paid in one go with the item of the starting level, so the levels climbed must
  // share one item.
  take(player, [{ ...readEntry(rowOf(level).cost), count: spent }]);
  ladder.opened = 1;
  followChange(player);
  if (ladder.level > level) tellPrivileges(player);
  return recordOf(player);
});
