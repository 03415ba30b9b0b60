import { table } from "#declarations/tables.ts";

export interface GuildLevelRow {
  id: number;
  /** Experience from this level to the next. */
  exp: number;
  /** 0 at the last level. */
  nextId: number;
  memberMax: number;
  vicePresidentMax: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildLv: GuildLevelRow;
  }
}

const levels = 20;
/** A guild with twenty members who donate every day reaches level 3 in a week and level 6 in a month. */
const first = [3000, 6000, 8000, 10_000, 12_000];
const deputies = (level: number) => (level < 7 ? 2 : level < 14 ? 3 : 4);

export const guildLv = table(
  "guildLv",
  ["id"],
  Array.from({ length: levels }, (_, index) => ({
    id: index + 1,
    exp: index + 1 === levels ? 0 : (first[index] ?? 15_000 + 3000 * (index - first.length)),
    nextId: index + 1 === levels ? 0 : index + 2,
    memberMax: 20 + 2 * index,
    vicePresidentMax: deputies(index + 1),
  })),
);
