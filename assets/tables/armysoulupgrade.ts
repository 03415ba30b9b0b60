import { table } from "#declarations/tables.ts";

/** A soul at one of its levels. */
export interface ArmySoulUpgradeRow {
  quality: number;
  level: number;
  /** "1" is attack and "2" is life, for every hero. */
  attr: Record<string, number>;
  grade: number;
  /** The number of cards or fragments that this level costs. */
  cost: number;
  /** 1 for every tenth level. Such a level costs a stone instead of a card. */
  broke: number;
  cost_money: [kind: number, item: number, count: number][];
  level_max: number;
  /** The fragment that can replace the card, 0 for none. */
  cost_debris: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    armysoulupgrade: ArmySoulUpgradeRow;
  }
}

const levels = 100;
const crystal = 5000;

/** Attack, life and score at the last level, by quality. Each earlier level has a share of them. */
const ends: Record<number, readonly [attack: number, life: number, grade: number]> = {
  2: [808, 7591, 12_439],
  3: [1729, 18_560, 35_597],
  4: [3701, 45_385, 101_871],
  5: [7923, 110_975, 291_536],
  6: [16_959, 271_341, 834_265],
};
/** The values of the first level, which awakens the soul. It gives more attack and less life than its share. */
const firsts: Record<number, readonly [attack: number, life: number]> = {
  2: [12, 56],
  3: [27, 139],
  4: [61, 340],
  5: [135, 832],
  6: [296, 2035],
};

function rowAt(quality: number, level: number): ArmySoulUpgradeRow {
  const [attack, life, grade] = ends[quality]!.map((end) => Math.floor((end * level) / levels)) as [
    number,
    number,
    number,
  ];
  const [firstAttack, firstLife] = firsts[quality]!;
  const isBreakthrough = level % 10 === 0;
  const needsOwnCard = level === 1 || isBreakthrough || (quality === 3 && level === 9);
  return {
    quality,
    level,
    grade,
    cost: 1,
    broke: Number(isBreakthrough),
    attr: level === 1 ? { 1: firstAttack, 2: firstLife } : { 1: attack, 2: life },
    cost_money: [
      [1, crystal, level],
      ...(isBreakthrough ? ([[1, crystal + quality - 1, 1]] as const) : []),
    ].map(([kind, item, count]) => [kind!, item!, count!]),
    level_max: Math.min(levels, 10 * (Math.floor(level / 10) + 1)),
    cost_debris: needsOwnCard ? 0 : 5009 + quality,
  };
}

export const armysoulupgrade = table(
  "armysoulupgrade",
  ["quality", "level"],
  [2, 3, 4, 5, 6].flatMap((quality) =>
    Array.from({ length: levels }, (_, index) => rowAt(quality, index + 1)),
  ),
);
