import { table } from "#declarations/tables.ts";
import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";
import { hardestFight } from "./monsters/armies.ts";
import { rounded } from "./heroes/growth.ts";

/** A floor of the trial tower. */
export interface TrialTowerRow {
  id: number;
  /** The monster group. */
  unitId: number;
  firstAward: string;
  /** The hero whose figure stands on the floor. */
  model: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    trialTower: TrialTowerRow;
  }
}

const floors = 900;
/**
 * The fight of the first floor. Above it, the fights become harder, but by smaller and smaller steps. The last floor
 * has the hardest fight.
 */
const first = 20;
const steepness = 1.8;

const heroOf = new Map(monster.rows.map(({ id, heroID }) => [id, heroID]));

function floor(id: number): TrialTowerRow {
  const height = (id - 1) / (floors - 1);
  const unitId = Math.round(first + (hardestFight - first) * (1 - (1 - height) ** steepness));
  const strongest = Math.max(...monsterGroup.rows.find(({ group }) => group === unitId)!.monsterId);
  return {
    id,
    unitId,
    firstAward: `10000_1014_${rounded(2000 + 250 * id)},10000_1002_${rounded(3000 + 400 * id)},30000_20001_${1 + Math.floor(id / 25)}`,
    model: heroOf.get(strongest)!,
  };
}

export const trialTower = table(
  "trialTower",
  ["id"],
  Array.from({ length: floors }, (_, index) => floor(index + 1)),
);
