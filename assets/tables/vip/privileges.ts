/** The values for the VIP levels from 0 to 15. */
type Steps = readonly number[];

/** Grows every few levels. */
const rising = (first: number, step: number, every = 1): Steps =>
  Array.from({ length: 16 }, (_, level) => first + step * Math.floor(level / every));

interface Privilege {
  name: string;
  /** The unit of the value. Privileges without a unit are either on or off. */
  unit?: string;
  steps: Steps;
}

/** The privileges of the VIP levels by number. The server stores the player's values in `privilegeData`. */
export const privileges: Readonly<Record<number, Privilege>> = {
  1: { name: "双倍战斗速度", steps: rising(0, 1, 1).map((level) => Number(level > 0)) },
  101: { name: "英雄背包", unit: "格", steps: rising(0, 10) },
  102: { name: "可购买背包", unit: "格", steps: rising(50, 25) },
  105: { name: "每日副本免费", unit: "次", steps: rising(2, 1, 5) },
  106: { name: "每日副本购买", unit: "次", steps: rising(1, 1, 2) },
  107: { name: "神秘基地免费扫荡", unit: "次", steps: rising(1, 1, 5) },
  108: { name: "神秘基地购买扫荡", unit: "次", steps: rising(1, 1, 2) },
  109: { name: "快速决战免费", unit: "次", steps: rising(1, 1, 6) },
  110: { name: "快速决战购买", unit: "次", steps: rising(2, 1) },
  111: { name: "实训基地免费", unit: "次", steps: rising(2, 1, 8) },
  112: { name: "实训基地购买", unit: "次", steps: rising(1, 1, 3) },
  113: { name: "体力购买", unit: "次", steps: rising(0, 1, 2) },
  114: { name: "超凡首领重置", unit: "次", steps: rising(0, 1, 3) },
  // In seconds
  115: { name: "挂机收益最长", unit: "小时", steps: rising(12 * 3600, 2 * 3600, 2) },
};

/** Returns all privileges of a level. */
export const privilegesAt = (level: number): Record<number, number> =>
  Object.fromEntries(
    Object.entries(privileges).map(([right, { steps }]) => [right, steps[level] ?? steps.at(-1)!]),
  );
