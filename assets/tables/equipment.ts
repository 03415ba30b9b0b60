import { EquipType } from "#declarations/items.ts";
import { table } from "#declarations/tables.ts";
import { armory, firstSuit } from "./items/armory.ts";

/** A piece of equipment. In the id, its level follows after the first three digits. */
export interface EquipmentRow {
  id: number;
  name: string;
  /** The part of the body. */
  type: number;
  typeDesc: string;
  quality: number;
  star: number;
  /** Its suit, 0 for none. */
  set: number;
  /** Bonuses: attribute, 1 for an absolute value, value. */
  attrAdd: string;
  /** The equipment from which it is made. "0" for the first piece of each part. */
  expend: string;
  /** The equipment that can be made from it. 0 for the last piece. */
  nextId: number;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    equipment: EquipmentRow;
  }
}

const [attack, life, defence, speed] = [201, 202, 203, 204];

/** The attributes of the first level. Each further level adds two fifths of them. */
const bonuses: Record<number, [attribute: number, value: number][]> = {
  [EquipType.weapons]: [[attack, 20]],
  [EquipType.clothes]: [
    [life, 70],
    [defence, 3],
  ],
  [EquipType.head]: [[life, 120]],
  [EquipType.shoes]: [
    [attack, 8],
    [speed, 1],
  ],
};
const growth = 1.4;

/** From the second level to the last. */
const [cheapest, dearest] = [1056, 4_494_242];
const priceOf = (level: number) => Math.round(cheapest * (dearest / cheapest) ** ((level - 2) / 15));

export const equipment = table(
  "equipment",
  ["id"],
  armory.map(({ id, name, part, partName, quality, star, level, text }, index) => ({
    id,
    name,
    type: part,
    typeDesc: partName,
    quality: quality + 1,
    star,
    set: level < firstSuit ? 0 : 4000 + level,
    attrAdd: bonuses[part]!.map(
      ([attribute, value]) => `${attribute}_1_${Math.round(value * growth ** (level - 1))}`,
    ).join(),
    expend: level > 1 ? `${id - 1}_3,10000_1002_${priceOf(level)}` : "0",
    nextId: armory[index + 1]?.part === part ? id + 1 : 0,
    desc: text,
  })),
);
