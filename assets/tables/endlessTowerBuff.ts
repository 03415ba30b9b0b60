/*
 * Expands short tuples into the buff rows of the endless tower. The ids must match those in the
 * `randSkill` lists of `endlessTower`, and their hundreds digit becomes the type, so 302 gets type
 * 3.
 */
import { table } from "#declarations/tables.ts";

/** A buff that the player can choose in the endless tower. */
export interface EndlessTowerBuffRow {
  id: number;
  /** 1 for attack, 2 for defence, 3 for healing. */
  type: number;
  /**
   * Follows the position in `buffs`, not the id: 201 is fifth and gets 700005. Inserting a row
   * earlier shifts the numbers after it.
   */
  buffId: number;
  /** In fights: how long the buff lasts. */
  round: number;
  name: string;
  icon: string;
  desc: string;
  weight: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    endlessTowerBuff: EndlessTowerBuffRow;
  }
}

const untilNext = (effect: string) => `全体${effect}，效果持续到下次增益项选择`;

/**
 * Without `round`, a buff lasts 5 fights, as many as a deck has floors.
 */
const buffs: [id: number, name: string, picture: number, desc: string, round?: number][] = [
  [101, "攻击增益", 15, untilNext("攻击+10%")],
  [102, "提升暴击率", 1, untilNext("暴击率+10%")],
  [103, "暴击增伤", 2, untilNext("暴击伤害+10%")],
  [104, "全面加速", 26, untilNext("速度+10%")],
  [201, "防御增益", 19, untilNext("防御+10%")],
  [202, "全面抗暴", 6, untilNext("抗暴+10%")],
  [203, "控制抵抗", 8, untilNext("控制抵抗+10%")],
  [204, "闪避增益", 7, untilNext("闪躲+5%")],
  [301, "治疗增益", 14, untilNext("治疗效果+10%")],
  [302, "恢复生命", 22, "治疗友方全体，恢复最大生命值上限的10%生命值", 1],
];

export const endlessTowerBuff = table(
  "endlessTowerBuff",
  ["id"],
  buffs.map(([id, name, picture, desc, round = 5], index) => ({
    id,
    type: Math.floor(id / 100),
    buffId: 700_001 + index,
    round,
    name,
    icon: `star_buff_${picture}`,
    desc,
    weight: 300,
  })),
);
