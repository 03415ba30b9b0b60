import { MoneyType } from "#declarations/MoneyType.ts";
import { QualityType } from "#declarations/items.ts";
import { table } from "#declarations/tables.ts";

/** A level of a hero's chip. */
export interface StoneRow {
  level: number;
  name: string;
  star: number;
  /** The quality, beginning with 0. */
  color: number;
  icon: string;
  /** The bonuses, for each type of the chip. */
  attr1: Record<number, number>;
  attr2: Record<number, number>;
  attr3: Record<number, number>;
  attr4: Record<number, number>;
  /** The price for changing the type: coins, and a number of items. */
  changeGold: number;
  changeItemID: number;
  changeNum: number;
  /** The price of the next level. */
  levelGold: number;
  levelItemID: number;
  levelNum: number;
  /** The text of the button for the next level. */
  zs: string;
  /** The price for resetting it to the first level, in gold bars. */
  reset: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    stone: StoneRow;
  }
}

const { green, blue, purple, orange, red } = QualityType;
const qualities = [green, blue, purple, orange, red];
const names = ["初级", "中级", "高级", "超级", "终极"];
/** Every two levels, the quality rises. */
const levels = 10;
const malachite = MoneyType.kongqueshi;

export const stone = table(
  "stone",
  ["level"],
  Array.from({ length: levels }, (_, index): StoneRow => {
    const level = index + 1;
    const rank = Math.floor(index / 2);
    const attack = Math.round(80 * 1.4 ** index);
    return {
      level,
      name: `${names[rank]}芯片`,
      star: 1 + (index % 2),
      color: qualities[rank]!,
      icon: `chip${qualities[rank]}`,
      attr1: { 1: attack, 5: 100 * level },
      attr2: { 2: 10 * attack, 16: 80 * level },
      attr3: { 3: Math.round(attack / 4), 10: 80 * level },
      attr4: { 4: 4 * level, 15: 80 * level },
      changeGold: 5000 * level,
      changeItemID: malachite,
      changeNum: 2 * level,
      levelGold: 20_000 * level,
      levelItemID: malachite,
      levelNum: 5 * level,
      zs: "升级",
      reset: 20 * rank + 20,
    };
  }),
);
