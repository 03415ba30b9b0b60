import { table } from "#declarations/tables.ts";
import { weaponNumbers } from "./superWeapons/growth.ts";
import { unlockTasksOf } from "./superWeapons/unlockTasks.ts";

/** A task of the table `task`. The player must claim it to unlock a super weapon. */
export interface GodWeaponTaskRow {
  id: number;
  /** The weapon's number, as in `godWeapon`. */
  godWeaponId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    godWeaponTask: GodWeaponTaskRow;
  }
}

export const godWeaponTask = table(
  "godWeaponTask",
  ["id"],
  weaponNumbers.flatMap((godWeaponId) => unlockTasksOf(godWeaponId).map((id) => ({ id, godWeaponId }))),
);
