import { table } from "#declarations/tables.ts";

export interface AttrTypeRow {
  id: number;
  name: string;
  /** 1 for a percentage. */
  if_ratio: number;
  /** The picture. */
  ico: string;
  /** The weight of a point in the score of a blood weapon. */
  coef: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    attrType: AttrTypeRow;
  }
}

type Attributes = Record<number, [name: string, icon: string]>;

const flat: Attributes = {
  1: ["攻击", "atk"],
  2: ["生命", "hp"],
  3: ["防御", "def"],
  4: ["速度", "speed"],
  36: ["初始能量", "energy"],
  1001: ["全队攻击", "atk"],
  1002: ["全队生命", "hp"],
  214: ["暴击伤害", "crit"],
  219: ["治疗效果", "cure"],
  220: ["受疗效果", "cure"],
  221: ["物理伤害", "dam"],
  222: ["法术伤害", "dam"],
  223: ["物理减免", "res"],
  224: ["法术减免", "res"],
  226: ["真实伤害", "dam"],
};

const percentages: Attributes = {
  5: ["暴击率", "crit"],
  6: ["抗暴率", "res"],
  7: ["命中率", "hit"],
  8: ["格挡率", "def"],
  9: ["破防率", "hit"],
  10: ["免控率", "ctrl"],
  11: ["攻击", "atk"],
  12: ["生命", "hp"],
  13: ["防御", "def"],
  14: ["速度", "speed"],
  15: ["伤害增加", "dam"],
  16: ["伤害减免", "res"],
  17: ["技能伤害", "dam"],
  18: ["暴击伤害", "crit"],
  19: ["PVP伤害增加", "dam"],
  20: ["PVP伤害减免", "res"],
  21: ["异常伤害减免", "res"],
  31: ["对输出伤害", "dam"],
  32: ["对控制伤害", "dam"],
  33: ["对支援伤害", "dam"],
  34: ["对刺杀伤害", "dam"],
  35: ["对爆破伤害", "dam"],
  1003: ["王位属性", "crown"],
  3001: ["强化成功率", "forge"],
  3002: ["装备属性提升", "forge"],
  // Attribute texts with these, for example "201_2_30", state themselves whether the value is a percentage.
  201: ["攻击", "atk"],
  202: ["生命", "hp"],
  203: ["防御", "def"],
  204: ["速度", "speed"],
  211: ["命中率", "hit"],
  212: ["闪避率", "dodge"],
  213: ["暴击率", "crit"],
  215: ["控制率", "ctrl"],
  216: ["抗控率", "ctrl"],
  217: ["伤害加成", "dam"],
  218: ["伤害减免", "res"],
  225: ["抗暴率", "res"],
  227: ["破防率", "hit"],
};

/** The worth of a point for the plain attributes. The others are in hundredths of a percent. */
const worth: Record<number, number> = { 1: 1, 2: 0.1, 3: 1, 4: 1, 201: 1, 202: 0.1, 203: 1, 204: 1 };

const rowsOf = (attributes: Attributes, if_ratio: number) =>
  Object.entries(attributes).map(([id, [name, icon]]) => ({
    id: Number(id),
    name,
    if_ratio,
    ico: `attr_${icon}`,
    coef: worth[Number(id)] ?? 0.05,
  }));

export const attrType = table("attrType", ["id"], [...rowsOf(flat, 0), ...rowsOf(percentages, 1)]);
