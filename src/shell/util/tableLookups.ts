import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { getBeginDays } from "./dayCounts.ts";
import { GameLocalStorage } from "./GameLocalStorage.ts";

/** The price of a purchase in yuan. */
export function getMoneyByPayID(id: number | string): number | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.pay, id);
  return row && row.rmb / 100;
}

export function getMonsterGroup(id: number | string) {
  return JsonTableMgr.getByKey(ConfigType.monsterGroup, id);
}

/** The monsters of a group, without empty places. */
export function getMonsterCfgByGroup(id: number | string) {
  const ids: readonly number[] = getMonsterGroup(id)?.monsterId ?? [];
  const rows = ids.filter(Number).map((monster) => JsonTableMgr.getByKey(ConfigType.monster, monster));
  return rows.filter((row) => row !== undefined);
}

export function getLookConfig(id: number | string) {
  return JsonTableMgr.getByKey(ConfigType.monsterLook, id);
}

export function getSkillCfgBySkillId(id: number | string) {
  return JsonTableMgr.getByKey(ConfigType.skillActive, id);
}

export function getTaskDataByTaskId(type: number): { type: number; text: string } | undefined {
  const row = JsonTableMgr.getTypeList(ConfigType.taskType, "type", type)?.[0];
  return row && { type: row.type, text: row.text };
}

/** Turns a list of [kind, id, count] into records. */
export function getArrToTypeByArr(
  list: readonly (readonly [kind: number | string, id: number | string, count: number | string])[],
): { itemType: number; id: number; count: number }[] {
  return list.map(([kind, id, count]) => ({ itemType: Number(kind), id: Number(id), count: Number(count) }));
}

/** Returns true for the first call with a key on each of the server's days, on this device. */
export function getLocalStorageFirstByKey(key: string): boolean {
  const today = String(getBeginDays());
  if (GameLocalStorage.load(key) === today) return false;
  GameLocalStorage.save(key, today);
  return true;
}
