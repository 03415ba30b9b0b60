import { table } from "#declarations/tables.ts";

/** The sign of a super weapon, for the button of a lineup. */
export interface GodWeaponRow {
  /** The number of the weapon, beginning with 1. */
  id: number;
  icon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    godWeapon: GodWeaponRow;
  }
}

export const godWeapon = table(
  "godWeapon",
  ["id"],
  [1, 2, 3, 4, 5].map((id) => ({ id, icon: `skill_weapon_${id}_png` })),
);
