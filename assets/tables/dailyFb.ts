import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";

/** A difficulty of a daily copy. */
export interface DailyFbRow {
  /** The type of the copy and the number of the difficulty: 101 to 109, 201 to 209 … */
  id: number;
  type: number;
  /** The required player level and fight power. */
  limitLv: number;
  power: number;
  /** The monster group. */
  unitId: number;
  award: string;
  titleNmae: string;
  /** The number of the picture with its name, from 1 to 5. */
  difficulty: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    dailyFb: DailyFbRow;
  }
}

const titles = ["简单", "普通", "困难", "噩梦1", "噩梦2", "噩梦3", "地狱1", "地狱2", "地狱3"];
const pictures = [1, 2, 3, 4, 4, 4, 5, 5, 5];
const last = titles.length - 1;

interface Copy {
  /** The fight power for the first and for the last difficulty. */
  powers: readonly [first: number, last: number];
  /** The monster groups. They are almost as strong as that. */
  fights: readonly number[];
  levelOf(step: number): number;
  award(step: number): string;
}

const { GOLD, CARD_EXP, gongjidanbai, shengmingdanbai, MEDAL_LEVEL } = MoneyType;
const [alloy, pieceOfFiveStars] = [20_021, 190_500];

const money = (id: number, first: number, growth: number) => (step: number) =>
  `10000_${id}_${rounded(first * growth ** step)}`;
const items = (id: number, first: number, more: number) => (step: number) =>
  `30000_${id}_${Math.round(first + more * step)}`;
const all =
  (...parts: ((step: number) => string)[]) =>
  (step: number) =>
    parts.map((part) => part(step)).join();

const fromStart = { fights: [2, 6, 20, 72, 165, 245, 405, 550, 600], levelOf: () => 15 };

/** The copies for diamonds, hero experience, heroes, super weapons, protein and medals. */
const copies: readonly Copy[] = [
  { ...fromStart, powers: [1000, 760_000], award: money(GOLD, 20_000, 1.5) },
  { ...fromStart, powers: [1000, 850_000], award: money(CARD_EXP, 15_000, 1.5) },
  {
    ...fromStart,
    powers: [1000, 950_000],
    award: all(items(pieceOfFiveStars, 1, 0.5), money(GOLD, 4000, 1.4)),
  },
  { ...fromStart, powers: [1000, 1_050_000], award: all(items(alloy, 20, 15), money(GOLD, 4000, 1.4)) },
  {
    ...fromStart,
    powers: [1000, 1_200_000],
    award: all(items(gongjidanbai, 1, 0.75), items(shengmingdanbai, 1, 0.75)),
  },
  {
    powers: [60_000, 1_350_000],
    fights: [240, 290, 400, 440, 545, 570, 590, 600, 600],
    levelOf: (step) => 70 + 5 * step,
    award: all(items(MEDAL_LEVEL, 6, 3), money(GOLD, 20_000, 1.3)),
  },
];

/** The power grows by the same factor with each difficulty. */
const powerAt = ([from, to]: Copy["powers"], step: number) =>
  step === last ? to : rounded(from * (to / from) ** (step / last));

export const dailyFb = table(
  "dailyFb",
  ["id"],
  copies.flatMap(({ powers, fights, levelOf, award }, index) =>
    titles.map((titleNmae, step) => ({
      id: 100 * (index + 1) + step + 1,
      type: index + 1,
      limitLv: levelOf(step),
      power: powerAt(powers, step),
      unitId: fights[step]!,
      award: award(step),
      titleNmae,
      difficulty: pictures[step]!,
    })),
  ),
);
