import { table } from "#declarations/tables.ts";
import { skillBuffType } from "./skillBuffType.ts";

/** A lasting effect in battle reports: its kind, and the number of rounds. */
export interface SkillBuffRow {
  id: number;
  type: number;
  turn: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skillBuff: SkillBuffRow;
  }
}

const longest = 5;

/** Returns the number of the effect with this kind and number of rounds. */
export const buffId = (type: number, rounds: number) => 10 * type + Math.min(rounds, longest);

const passing = skillBuffType.rows
  .filter(({ id }) => id < 100)
  .flatMap(({ id: type }) =>
    Array.from({ length: longest }, (_, index) => ({
      id: buffId(type, index + 1),
      type,
      turn: index + 1,
    })),
  );

/** The bonuses from the god weapon and the army souls last for the whole fight. */
const standing = [101, 102, 103].map((type) => ({ id: 900 + type, type, turn: 99 }));

export const skillBuff = table("skillBuff", ["id"], [...passing, ...standing]);
