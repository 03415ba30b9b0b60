import { table } from "#declarations/tables.ts";

/** What makes a player stronger in the next challenge after he has lost one. */
export interface ThroneBuffsRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    ThroneBuffs: ThroneBuffsRow;
  }
}

const buffs: Record<number, [name: string, desc: string]> = {
  9: ["生命增加", "所有英雄增加12.2%生命"],
  10: ["攻击增加", "所有英雄增加12.2%攻击"],
};

export const ThroneBuffs = table(
  "ThroneBuffs",
  ["id"],
  Object.entries(buffs).map(([id, [name, desc]]) => ({
    id: Number(id),
    name,
    desc,
    icon: `star_buff_${id}`,
  })),
);
