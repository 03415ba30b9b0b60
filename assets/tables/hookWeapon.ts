import { table } from "#declarations/tables.ts";

/** A weapon of the idle world. */
export interface HookWeaponRow {
  id: number;
  name: string;
  /** 1 shoots, 2 hits immediately, 3 throws, 4 is a laser, 5 strikes. */
  type: number;
  /** The distance from which the hero moves closer to an enemy. `range` is the distance from which the weapon hits. */
  meetRange: number;
  range: number;
  /** The animation of the attack. */
  actions: string;
  minDamage: number;
  maxDamage: number;
  /** In seconds: the time between two shots. */
  interval: number;
  /** The skeletons of the projectile and of the hit. */
  ani: string;
  hitAni: string;
  /** 1 shows hits at the body of the target, any other value at its feet. */
  hitPoint: number;
  actionSpeed: number;
  /**
   * With `angle`, a thrown thing points in the direction of its flight. `precision` is the time between two pulses of
   * a laser, in seconds.
   */
  params: { angle?: number; precision?: number };
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    hookWeapon: HookWeaponRow;
  }
}

const bullet = "effect_atk2_003";
const row = (
  id: number,
  name: string,
  type: number,
  [meetRange, range]: [number, number],
  actions: string,
  [minDamage, maxDamage]: [number, number],
  interval: number,
  [ani, hitAni]: [string, string],
  [hitPoint, actionSpeed]: [number, number],
  params: HookWeaponRow["params"] = {},
): HookWeaponRow => ({
  id,
  name,
  type,
  meetRange,
  range,
  actions,
  minDamage,
  maxDamage,
  interval,
  ani,
  hitAni,
  hitPoint,
  actionSpeed,
  params,
});

export const hookWeapon = table(
  "hookWeapon",
  ["id"],
  [
    row(1, "手雷", 3, [700, 700], "attack_1", [1, 1], 2, [bullet, "effect_atk3_02"], [0, 1], { angle: 1 }),
    row(2, "手枪", 1, [500, 500], "attack_2", [0.1, 0.5], 0.5, [bullet, "effect_atk3_02"], [1, 1]),
    row(3, "霰弹枪", 2, [500, 200], "attack_2", [0.5, 1], 1, [bullet, "effect_atk3_02"], [1, 1]),
    row(4, "激光枪", 4, [900, 900], "attack_2", [0.05, 0.1], 0, [bullet, "effect_atk3_02"], [1, 2], {
      precision: 0.1,
    }),
    row(5, "平底锅", 5, [500, 100], "attack_2", [1, 2], 2, [bullet, "effect_atk3_02"], [1, 1]),
    row(6, "机枪", 1, [500, 500], "attack_2", [0.5, 0.5], 0, [bullet, "effect_atk3_02"], [1, 2]),
    // The usual weapon of each idle hero, and the alternative one
    row(101, "突击步枪", 1, [600, 300], "attack_1", [0.1, 0.4], 0, ["", "effect_atk3_001"], [1, 2]),
    row(
      102,
      "高爆手雷",
      3,
      [700, 400],
      "attack_2",
      [1, 2],
      2,
      ["effect_atk2_014", "effect_atk3_003"],
      [1, 1],
    ),
    row(201, "长刀", 5, [350, 150], "attack_1", [1, 2], 2, ["", "effect_atk3_019"], [1, 2]),
    row(202, "旋风斩", 5, [350, 150], "attack_2", [1, 2], 2, [bullet, "effect_atk3_021"], [1, 2]),
    row(301, "战斧", 5, [600, 300], "attack_1", [0.15, 0.5], 0, ["", "effect_atk3_003"], [1, 2]),
    row(302, "飞斧", 3, [700, 400], "attack_2", [1, 2], 2, [bullet, "effect_atk3_015"], [0, 1], { angle: 1 }),
  ],
);
