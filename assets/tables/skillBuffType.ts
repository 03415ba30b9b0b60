import { table } from "#declarations/tables.ts";

/** A kind of lasting effect on a fighter. */
export interface SkillBuffTypeRow {
  id: number;
  name: string;
  /** The description for players. */
  text: string;
  /** The picture above the fighter, "0" for none. */
  icon: string;
  /** The picture that pops up at the beginning of the effect, empty for none. */
  texticon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skillBuffType: SkillBuffTypeRow;
  }
}

/** The kinds whose numbers skills and the server use. */
const kinds: [id: number, name: string, text: string][] = [
  [37, "反噬", "行动后损失生命"],
  [40, "流血", "每回合损失生命"],
  [41, "灼烧", "每回合受到火焰伤害"],
  [42, "撕裂", "每回合损失生命"],
  [43, "缴械", "无法发动普通攻击"],
  [44, "沉默", "无法发动主动技能"],
  [45, "麻痹", "无法行动，受击时不再获得能量"],
  [46, "眩晕", "无法行动"],
  [47, "冰冻", "无法行动，受击时不再获得能量"],
  [50, "必暴", "下一次攻击必定暴击"],
  [68, "中毒", "每回合受到真实伤害"],
  [97, "护盾", "抵挡一部分伤害"],
  // Effects that last for the whole fight
  [101, "超级武器加持", "超级武器提升全队属性"],
  [102, "军魂加持", "军魂提升全队属性"],
  [103, "军魂阵营", "所选军魂额外提升本阵营属性"],
];

export const skillBuffType = table(
  "skillBuffType",
  ["id"],
  kinds.map(([id, name, text]) => {
    const stands = id > 100;
    return { id, name, text, icon: `buff_${id}_png`, texticon: stands ? "" : `buff_${id}_png` };
  }),
);
