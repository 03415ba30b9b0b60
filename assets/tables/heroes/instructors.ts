import { type Camp, heroLook, type HeroLook } from "#assets/art/heroLook.ts";

/** The eight instructors, in the order in which the player meets them. */
export interface InstructorPlan {
  id: number;
  name: string;
  /** One sentence about their origin. */
  from: string;
  /** The camp whose heroes they train. If it is missing, they train the heroes of all camps. */
  camp?: Camp;
  look: HeroLook;
}

type Line = [name: string, from: string, camp: Camp, look: Partial<HeroLook>];

const lines: Line[] = [
  [
    "铁锤老班长",
    "守了三十年军营大门，新兵见他先立正。",
    1,
    { weapon: "rifle", headwear: "beret", beard: "full" },
  ],
  ["红发女船长", "七片海都有她的悬赏令，她都裱在了船舱里。", 2, { weapon: "axe", headwear: "bandana" }],
  ["宫廷剑师", "三任国王的老师，从没让谁赢过一局。", 3, { weapon: "sword", headwear: "plumedHelmet" }],
  [
    "竹林先生",
    "住在没有门牌的竹林里，找得到的都算有缘。",
    4,
    { weapon: "staff", headwear: "hood", beard: "full" },
  ],
  ["巨兽猎手", "和巨兽打了一辈子架，如今骑着它来上课。", 5, { weapon: "spear", headwear: "skull" }],
  ["星舰舰长", "从三百年后迟到赶来，怀表还停在出发那天。", 6, { weapon: "pistol", headwear: "visor" }],
  ["时间旅人", "每个时代的课本里都有她，每次名字都不同。", 4, { weapon: "bow", headwear: "circlet" }],
  [
    "无名宗师",
    "谁也没见他出过手，因为没有人需要第二招。",
    3,
    { weapon: "shield", headwear: "crown", beard: "full" },
  ],
];

/** These train the heroes of all camps. */
const ofAllCamps = [7, 8];

const faces: Partial<HeroLook>[] = [
  { hair: "#c9d3e6", hairStyle: "short", skin: "#d79e74" },
  { hair: "#a63a3a", hairStyle: "long", skin: "#f2c29b" },
  { hair: "#e0b050", hairStyle: "ponytail", skin: "#ffd9b8" },
  { hair: "#dfe6f2", hairStyle: "short", skin: "#f2c29b" },
  { hair: "#6b3d22", hairStyle: "spiky", skin: "#8f5f43" },
  { hair: "#3d6fb0", hairStyle: "bob", skin: "#d79e74" },
  { hair: "#d9689c", hairStyle: "bun", skin: "#ffd9b8", color: "#b06cff" },
  { hair: "#2b2f3f", hairStyle: "short", skin: "#a8714c", color: "#ff5656" },
];

export const instructors: readonly InstructorPlan[] = lines.map(([name, from, camp, look], index) => ({
  id: index + 1,
  name,
  from,
  camp: ofAllCamps.includes(index + 1) ? undefined : camp,
  look: { ...heroLook(90_001 + index, camp), beard: "none", ...faces[index], ...look },
}));

export const instructorSkeleton = (id: number) => `teacher_model_${id}`;
