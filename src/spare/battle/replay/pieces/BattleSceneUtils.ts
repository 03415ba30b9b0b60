import { BattleMissileTargetType, BattleScenePosType } from "#declarations/battle.ts";
import type { Point } from "#engine/geometry.ts";

interface Standing extends Point {
  teamID: number;
}

const width = 640;
const top = 480;
/** For each slot: the horizontal position, the row, and the offset from the row. */
const places: readonly (readonly [x: number, row: number, offset: number])[] = [
  [220, 4, -30],
  [220, 1, 30],
  [160, 5, 0],
  [100, 3, 50],
  [100, 2, -50],
  [160, 0, 0],
];
const weapon: Point = { x: 100, y: 300 };

/** The places of a side's slots, unless a table sets them. */
export const BattleSceneUtils = {
  /** A negative side is on the right, where everything is mirrored. */
  getX: (x: number, side: number): number => (side < 0 ? width - x : x),

  /** Writes the place of a slot into the given point, or into a new one. */
  posToLocation(side: number, pos: number, point: Point = { x: 0, y: 0 }): Point {
    const place = places[pos];
    point.x = this.getX(place ? place[0] : weapon.x, side);
    point.y = place ? top + 0.8 * (120 * place[1] + place[2]) : weapon.y;
    return point;
  },

  /** The target points of a missile. */
  getMissileTargetPoint(
    type: BattleMissileTargetType,
    user: Standing,
    targets: readonly Standing[],
  ): Point[] {
    switch (type) {
      case BattleMissileTargetType.TARGET:
        return targets.map(({ x, y }) => ({ x, y }));
      case BattleMissileTargetType.TARGET_AREA_CENTER:
        return [this.posToLocation((targets[0] ?? user).teamID, BattleScenePosType.PO7)];
      case BattleMissileTargetType.SCENE:
        return [{ x: 0, y: 0 }];
      default:
        return [];
    }
  },
};
