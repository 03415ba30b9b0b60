import type { Sign } from "#assets/art/signs.ts";
import { kingTitle } from "../kingTitle.ts";

/** The conditions for a title that players get automatically. */
export interface TitleTerms {
  level?: number;
  vip?: number;
}

export interface Title {
  id: number;
  type: TitleType;
  name: string;
  sign: Sign;
  /** The quality, beginning with 0. It determines the colour and the decoration of the badge. */
  quality: number;
  /** The way to obtain it. */
  gain: string;
  /** The bonuses, as text for the page and as values for fights. */
  attr: string;
  bonuses: string;
  /** Without conditions, others award the title. */
  terms?: TitleTerms;
}

export enum TitleType {
  journey = 1,
  honour = 2,
  throne = 3,
  king = 4,
}

const flat = (attack: number, life: number) => {
  return { attr: `1_1_${attack},2_1_${life}`, bonuses: `201_1_${attack},202_1_${life}` };
};
const percent = (attack: number, life: number) => ({
  attr: `11_2_${100 * attack},12_2_${100 * life}`,
  bonuses: `201_2_${10 * attack},202_2_${10 * life}`,
});

const journey: [level: number, name: string, sign: Sign, quality: number][] = [
  [1, "初来乍到", "leaf", 0],
  [10, "小有名气", "flag", 1],
  [20, "独当一面", "shield", 1],
  [30, "百战之将", "sword", 2],
  [45, "一城之柱", "castle", 3],
  [60, "威震四方", "fight", 4],
  [80, "不败战神", "fire", 5],
  [100, "传奇统帅", "star", 6],
];

const honours: [vip: number, name: string, sign: Sign, quality: number][] = [
  [1, "城中贵客", "ticket", 1],
  [3, "荣耀新星", "star", 2],
  [6, "荣耀大神", "gem", 3],
  [9, "荣耀领主", "wings", 4],
  [12, "荣耀之巅", "mountain", 5],
  [15, "无上荣耀", "sun", 6],
];

/**
 * The seats that players take from each other, from the highest to the lowest. This order determines the numbers of
 * their titles.
 */
const thrones: [quality: number, seats: string[]][] = [
  [6, ["祖龙"]],
  [5, ["法皇", "龙皇", "武皇"]],
  [4, ["僧王", "明王", "地藏王", "骑士王", "毒王", "猴王"]],
  [
    3,
    [
      "狼爪",
      "罗刹",
      "大将",
      "宗师",
      "不假仙",
      "火太子",
      "药华佗",
      "霹雳火",
      "血斧",
      "裁决者",
      "影将臣",
      "傀儡师",
    ],
  ],
];

/** Titles for the leading guild in the sky war: one for its leader, one for its members. */
const skyGuild: Title[] = [
  {
    id: 500,
    type: TitleType.throne,
    name: "天空霸主",
    sign: "wings",
    quality: 6,
    gain: "天空之战最强军团的团长",
    ...percent(4, 4),
  },
  {
    id: 501,
    type: TitleType.throne,
    name: "天空勇士",
    sign: "wings",
    quality: 4,
    gain: "天空之战最强军团的成员",
    ...percent(2, 2),
  },
];

export const titles: readonly Title[] = [
  ...skyGuild,
  ...journey.map(([level, name, sign, quality], index): Title => {
    return {
      id: 1 + index,
      type: TitleType.journey,
      name,
      sign,
      quality,
      gain: level === 1 ? "来到英雄之城" : `指挥官等级达到${level}级`,
      ...flat(20 * (index + 1) ** 2, 150 * (index + 1) ** 2),
      terms: { level },
    };
  }),
  ...thrones
    .flatMap(([quality, seats]) => seats.map((seat) => ({ quality, seat })))
    .map(({ quality, seat }, index): Title => {
      return {
        id: 101 + index,
        type: TitleType.throne,
        name: seat,
        sign: "crown",
        quality,
        gain: `占领王位“${seat}”`,
        ...percent(quality - 2, quality - 2),
      };
    }),
  ...honours.map(([vip, name, sign, quality], index): Title => {
    return {
      id: 301 + index,
      type: TitleType.honour,
      name,
      sign,
      quality,
      gain: `荣耀等级达到${vip}级`,
      ...flat(40 * (index + 1) ** 2, 300 * (index + 1) ** 2),
      terms: { vip },
    };
  }),
  ...kingTitle.rows.map(({ id, name, titleid }): Title => {
    const sign = (["target", "ship", "castle", "leaf", "beast", "planet"] as const)[id - 1];
    const camp = name.slice(0, 2);
    const gain = `${camp}英雄战力榜第一名`;
    return { id: titleid, type: TitleType.king, name, sign, quality: 6, gain, ...percent(5, 5) };
  }),
];
