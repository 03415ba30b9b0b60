import { table } from "#declarations/tables.ts";

/** A floor of the space copy. */
export interface BraidPassRow {
  id: number;
  /** The number of the background. */
  scene: number;
  /** The five groups of monsters. The boss is the last one. */
  monster: string;
  /** Rows of `drop`: for a monster, for the boss, for a right and for a wrong answer, and for a box. */
  drop: number;
  dropBoss: number;
  correctDrop: number;
  errorDrop: number;
  treasureDrop: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    braidPass: BraidPassRow;
  }
}

const [floors, grounds, monstersPerFloor, floorsPerDrop] = [160, 5, 5, 5];
const firstGroup = 30_001;

export const braidPass = table(
  "braidPass",
  ["id"],
  Array.from({ length: floors }, (_, index) => {
    const groups = Array.from({ length: monstersPerFloor }, (_, place) => {
      return firstGroup + monstersPerFloor * index + place;
    });
    const step = Math.floor(index / floorsPerDrop);
    return {
      id: index + 1,
      scene: (index % grounds) + 1,
      monster: groups.join(),
      drop: 10_050_001 + step,
      dropBoss: 10_050_001 + step,
      correctDrop: 10_051_001 + step,
      errorDrop: 10_052_001 + step,
      treasureDrop: 10_053_001,
    };
  }),
);
