import type { MonsterRow } from "#assets/tables/monster.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** Look-ups in the tables of the space copy. */

export const getPassConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidPass, id);
export const getRewardConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidReward, id);
export const getEventConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidEvent, id);
export const getAnswerConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidAnswer, id);

/** The ids of the five monster groups of a floor. The boss is last. */
export const monstersOf = (pass: number): number[] =>
  getPassConfigById(pass)?.monster.split(",").map(Number) ?? [];

export const checkHasBossByCopyId = (pass: number, monster: number): boolean =>
  monstersOf(pass).at(-1) === monster;

/** Whether this is the last boss of all. */
export function checkHasPassAllLevel(pass: number, monster: number): boolean {
  const last = JsonTableMgr.getList(ConfigType.braidPass)?.at(-1);
  return last !== undefined && pass >= last.id && checkHasBossByCopyId(last.id, monster);
}

/** The monster that is shown for a group: its first one. */
export function getMonsterCfgByGroupId(group: number): MonsterRow | undefined {
  const first = JsonTableMgr.getByKey(ConfigType.monsterGroup, group)?.monsterId.find(Boolean);
  return first ? JsonTableMgr.getByKey(ConfigType.monster, first) : undefined;
}
