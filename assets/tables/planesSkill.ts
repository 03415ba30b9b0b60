import { table } from "#declarations/tables.ts";

/** A possible reward for a victory on a planet: a skill for the rest of the expedition, or goods. */
export interface PlanesSkillRow {
  id: number;
  name: string;
  desc: string;
  /** The row of `skillPassive`, 0 for goods. */
  skill_id: number;
  /** The goods, "0" for a skill. */
  item: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    planesSkill: PlanesSkillRow;
  }
}

type Skill = [id: number, name: string, attribute: number, thousandths: number, says: string];

/** The first number is that of the picture. The buffs of the thrones use the same pictures. */
const skills: readonly Skill[] = [
  [1, "致命瞄具", 214, 250, "暴击伤害提升"],
  [4, "稳定力场", 216, 150, "抗控率提升"],
  [5, "弱点扫描", 213, 120, "暴击率提升"],
  [6, "合金装甲", 203, 150, "防御提升"],
  [8, "能量护罩", 218, 100, "受到的伤害降低"],
  [10, "离子利刃", 201, 120, "攻击提升"],
  [14, "纳米医疗", 220, 300, "受到的治疗提升"],
  [18, "相位偏移", 212, 80, "闪避率提升"],
  [19, "主炮齐射", 217, 100, "造成的伤害提升"],
  [28, "过载引擎", 204, 80, "速度提升"],
];
const passiveOf = (id: number) => 100_000 + id;

/** The effects of these skills in fights, as rows of `skillPassive`. */
export const planetPassives = skills.map(([id, name, attribute, value, says]) => ({
  id: passiveOf(id),
  name,
  skillLv: 1,
  icon: `star_buff_${id}`,
  desc: `${says}${value / 10}%`,
  attr: `${attribute}_2_${value}`,
}));

const goods: [id: number, name: string, item: string][] = [
  [101, "星战声望", "10000_1026_60"],
  [102, "钻石补给", "10000_1002_60000"],
  [103, "实战心得", "10000_1014_60000"],
];

export const planesSkill = table(
  "planesSkill",
  ["id"],
  [
    ...skills.map(([id, name, , value, says]): PlanesSkillRow => {
      return { id, name, desc: `全体英雄${says}${value / 10}%`, skill_id: passiveOf(id), item: "0" };
    }),
    ...goods.map(([id, name, item]): PlanesSkillRow => {
      return { id, name, desc: "装上飞船，立即归你所有", skill_id: 0, item };
    }),
  ],
);
