/** The highest level of the free VIP, which the player raises with items. */
export const topLevel = 50;

interface FreePrivilege {
  name: string;
  /** The unit of the value. */
  unit: string;
  /** The value at a level. It is 0 below the privilege's first level. */
  worthAt(level: number): number;
  /** The number of the paid privilege that it increases, from `privileges`. */
  adds?: number;
  /** How much the paid privilege increases for each unit of this one. Default: 1. */
  each?: number;
}

/** Grows evenly from a certain level on. */
const rising = (from: number, highest: number) => (level: number) =>
  Math.max(0, Math.ceil((highest * (level - from + 1)) / (topLevel - from + 1)));

const pointsRight = 559;

/** The privileges of the free VIP by number, in the order of the list. */
export const freePrivileges: readonly (readonly [right: number, privilege: FreePrivilege])[] = [
  [503, { name: "可购买背包", unit: "格", worthAt: rising(1, 250), adds: 102 }],
  [545, { name: "挂机收益最长（分钟）", unit: "分钟", worthAt: rising(3, 600), adds: 115, each: 60 }],
  [518, { name: "快速决战购买", unit: "次", worthAt: rising(10, 10), adds: 110 }],
  [509, { name: "英雄背包", unit: "格", worthAt: rising(15, 200), adds: 101 }],
  [
    pointsRight,
    { name: "情报积分上限", unit: "点", worthAt: (level) => Math.max(0, 1000 * Math.floor((level - 1) / 8)) },
  ],
  [524, { name: "每日副本免费", unit: "次", worthAt: rising(30, 5), adds: 105 }],
];

/** The additional room for intelligence points. */
export const morePoints = (level: number): number =>
  freePrivileges.find(([right]) => right === pointsRight)![1].worthAt(level);

/** Returns the increase of each paid privilege at this level. */
export function addedPrivileges(level: number): [privilege: number, worth: number][] {
  return freePrivileges.flatMap(([, { adds, each = 1, worthAt }]) =>
    adds ? [[adds, each * worthAt(level)]] : [],
  );
}
