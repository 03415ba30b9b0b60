import type { MonsterRow } from "#assets/tables/monster.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** The floors of the space copy as the tables have them. */

export const getPassConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidPass, id);
export const getRewardConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidReward, id);
export const getEventConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidEvent, id);
export const getAnswerConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.braidAnswer, id);

/** The five monsters of a floor, the boss last. */
export const monstersOf = (pass: number): number[] =>
  getPassConfigById(pass)?.monster.split(",").map(Number) ?? [];

export const checkHasBossByCopyId = (pass: number, monster: number): boolean =>
  monstersOf(pass).at(-1) === monster;

/** Whether the last boss of all stands there, or has fallen. */
export function checkHasPassAllLevel(pass: number, monster: number): boolean {
  const last = JsonTableMgr.getList(ConfigType.braidPass)?.at(-1);
  return last !== undefined && pass >= last.id && checkHasBossByCopyId(last.id, monster);
}

/** Whom the player sees for a group: its first enemy. */
export function getMonsterCfgByGroupId(group: number): MonsterRow | undefined {
  const first = JsonTableMgr.getByKey(ConfigType.monsterGroup, group)?.monsterId.find(Boolean);
  return first ? JsonTableMgr.getByKey(ConfigType.monster, first) : undefined;
}
