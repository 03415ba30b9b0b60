/*
 * Crosses 17 levels with four parts of the body to get the 68 pieces of equipment. `armory` holds
 * them as plain records, part by part and in rising level, and `equipmentItems` turns each record
 * into the plan of an item. Ids, names and stars follow from the position in the two lists, so
 * inserting or moving a level changes the pieces behind it.
 */
import { EquipType, ItemBagType, ItemUseType, QualityType } from "#declarations/items.ts";
import { things } from "./plan.ts";

const { weapons, shoes, clothes, head } = EquipType;

/** The name and the quality of each level. */
const levels: [name: string, quality: QualityType][] = [
  ["新兵", QualityType.green],
  ["步兵", QualityType.green],
  ["侦察", QualityType.green],
  ["突击", QualityType.blue],
  ["重装", QualityType.blue],
  ["精英", QualityType.blue],
  ["猎鹰", QualityType.purple],
  ["黑豹", QualityType.purple],
  ["风暴", QualityType.purple],
  ["熔岩", QualityType.purple],
  ["极地", QualityType.orange],
  ["夜行", QualityType.orange],
  ["星辉", QualityType.orange],
  ["银河", QualityType.orange],
  ["泰坦", QualityType.red],
  ["神盾", QualityType.red],
  ["创世", QualityType.red],
];
export const topLevel = levels.length;
/** The first level that belongs to a suit. */
export const firstSuit = 7;
/**
 * Levels count from 1 to `topLevel`; any other number throws.
 */
export const levelName = (level: number) => levels[level - 1]![0];

/**
 * A piece has the id `first` plus its level, so level 5 of the helmets is 40305. The boxes of
 * equipment add levels to the same four bases.
 */
const parts: {
  first: number;
  part: EquipType;
  noun: string;
  picture: "rifle" | "armor" | "helmet" | "boots";
  text: string;
}[] = [
  { first: 40_100, part: weapons, noun: "步枪", picture: "rifle", text: "先开火，再讲道理。" },
  { first: 40_200, part: clothes, noun: "战甲", picture: "armor", text: "挨了打，先问问它答不答应。" },
  { first: 40_300, part: head, noun: "头盔", picture: "helmet", text: "发型可以乱，脑袋不能丢。" },
  { first: 40_400, part: shoes, noun: "战靴", picture: "boots", text: "追得上，也跑得掉。" },
];

/** Three pieces of a level make one piece of the next level. */
export const armory = parts.flatMap(({ first, part, noun, picture, text }) =>
  levels.map(([name, quality], index) => ({
    id: first + index + 1,
    part,
    partName: noun,
    level: index + 1,
    name: name + noun,
    quality,
    /** The position among the levels with the same quality. */
    star: levels.slice(0, index + 1).filter((level) => level[1] === quality).length,
    picture,
    text,
  })),
);

/**
 * The first star of a quality has no suffix in its picture. Level 8 is the second purple one, so
 * its picture ends in `_2` and it sells for 200 * 64 = 12800.
 */
export const equipmentItems = armory.flatMap(({ id, name, quality, picture, text, part, level, star }) =>
  things({ bagtype: ItemBagType.EQUIP, usetype: ItemUseType.EQUIP, position: part }, [
    [
      id,
      name,
      quality,
      picture,
      text,
      {
        star,
        img: `${picture}${quality}${star > 1 ? `_${star}` : ""}`,
        sales: 200 * level ** 2,
        way: [level > 1 ? 81 : 30],
      },
    ],
  ]),
);
