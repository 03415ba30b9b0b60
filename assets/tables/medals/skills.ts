/** A skill of medals with the attributes that it raises, in thousandths for each of its three levels. */
interface MedalSkill {
  name: string;
  /** The icon of a similar passive skill of heroes. */
  icon: string;
  attributes: Record<number, [number, number, number]>;
}

/** Add new skills at the end, because the ids depend on the order. */
const skills: MedalSkill[] = [
  { name: "猛攻", icon: "fury", attributes: { 201: [30, 50, 80] } },
  { name: "活力", icon: "endurance", attributes: { 202: [30, 50, 80] } },
  { name: "坚盾", icon: "armour", attributes: { 203: [40, 70, 110] } },
  { name: "疾行", icon: "agility", attributes: { 204: [15, 25, 40] } },
  { name: "锐眼", icon: "weakSpot", attributes: { 213: [20, 35, 55] } },
  { name: "重击", icon: "lethal", attributes: { 214: [40, 70, 110] } },
  { name: "精准", icon: "aim", attributes: { 211: [20, 35, 55] } },
  { name: "威慑", icon: "pressure", attributes: { 215: [20, 35, 55] } },
  { name: "定心", icon: "wisdom", attributes: { 216: [20, 35, 55] } },
  { name: "铁壁", icon: "field", attributes: { 218: [15, 25, 40] } },
  { name: "仁心", icon: "mercy", attributes: { 219: [30, 50, 80] } },
  { name: "破阵", icon: "powder", attributes: { 217: [15, 25, 40] } },
];

const firstPassive = 4000;

/** All levels of all skills. `passive` is the passive skill that has the effect. */
export const medalSkills = skills.flatMap((skill, index) =>
  [1, 2, 3].map((level) => {
    const id = 10 * (index + 1) + level;
    return { ...skill, id, level, passive: firstPassive + id };
  }),
);
