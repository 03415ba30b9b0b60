/** The families of blood weapons. Each is a suit of four parts, with ten stars. */

type Attribute = readonly [id: number, thousandths: number];

interface Family {
  /** The name has two characters. */
  name: string;
  /**
   * The bonus for two pieces of the first star, in thousandths. With each further star, it grows by half of that
   * value.
   */
  two: Attribute;
  /** The additional bonus for four pieces. */
  four?: Attribute;
  /**
   * The passive skill for four pieces: its name, its picture, and the attribute that it raises in fights at its first
   * level.
   */
  skill: readonly [name: string, icon: string, ...gain: Attribute];
}

/** The order determines the numbers of the families, which begin with 1. */
export const families: readonly Family[] = [
  { name: "勇气", two: [203, 30], four: [201, 20], skill: ["勇往直前", "honour", 201, 30] },
  { name: "守护", two: [202, 30], four: [203, 30], skill: ["坚守阵地", "armour", 203, 50] },
  { name: "烈焰", two: [201, 20], four: [221, 15], skill: ["烈火燎原", "fury", 217, 20] },
  { name: "生机", two: [219, 25], four: [220, 20], skill: ["万物复苏", "mercy", 219, 50] },
  { name: "寒霜", two: [215, 25], four: [211, 20], skill: ["冰封千里", "pressure", 215, 40] },
  { name: "疾风", two: [204, 15], four: [212, 15], skill: ["来去如风", "agility", 212, 30] },
  { name: "蛮荒", two: [202, 30], four: [223, 15], skill: ["荒野之躯", "hide", 218, 20] },
  { name: "雷霆", two: [201, 20], four: [213, 20], skill: ["雷霆万钧", "blades", 213, 40] },
  { name: "暗影", two: [213, 20], four: [214, 30], skill: ["暗影突袭", "lethal", 214, 80] },
  { name: "深海", two: [224, 20], four: [202, 30], skill: ["深海重压", "field", 218, 20] },
  { name: "月华", two: [222, 20], four: [215, 20], skill: ["月下低语", "wisdom", 217, 20] },
  { name: "烈阳", two: [221, 20], four: [201, 20], skill: ["烈日当空", "powder", 217, 20] },
  { name: "灵魂", two: [216, 25], four: [218, 15], skill: ["灵魂庇护", "endurance", 216, 50] },
  { name: "生命", two: [202, 40], skill: ["生生不息", "endurance", 202, 50] },
];

export const topStar = 10;
export const partCount = 4;

/** The numbers of the families, stars and parts. */
const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
export const familyNumbers = upTo(families.length);
export const stars = upTo(topStar);
export const parts = upTo(partCount);

export const weaponId = (family: number, star: number, part: number) =>
  1_000_000 * family + 10_000 * star + part;
export const suitId = (family: number, star: number) => 100 * family + star;
export const starOfSuit = (id: number) => id % 100;

/** The values grow evenly from the first to the tenth star. */
export const between = (first: number, last: number, star: number) =>
  Math.round(first + ((last - first) * (star - 1)) / (topStar - 1));
