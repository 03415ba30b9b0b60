/*
 * Reads the super weapons and their tasks from the tables, and gives an empty list where a table
 * has none, so callers can loop over the result without a check.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** The super weapons by their numbers, with the tasks that unlock them. */
export class GodWeaponData {
  static getTaskListByGodWeaponID(weapon: number): TableRow<"godWeaponTask">[] {
    const tasks = JsonTableMgr.getList(ConfigType.godWeaponTask) ?? [];
    return tasks.filter(({ godWeaponId }) => godWeaponId === weapon);
  }

  static getGodWeaponCfgList(): readonly TableRow<"godWeapon">[] {
    return JsonTableMgr.getList(ConfigType.godWeapon) ?? [];
  }
}
register("GodWeaponData", GodWeaponData);
