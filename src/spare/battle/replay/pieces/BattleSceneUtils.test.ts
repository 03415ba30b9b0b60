/*
 * Checks the table of places, the mirroring and the target for an area. Team 2 is not negative, so
 * the weapon's place stays unmirrored.
 */
import { expect, test } from "vitest";
import { BattleMissileTargetType } from "#declarations/battle.ts";
import { BattleSceneUtils } from "./BattleSceneUtils.ts";

test("Each place of a lineup has its position on the battlefield, mirrored for the right side", () => {
  // Slot 6 has no row in the table and falls back to the weapon's place.
  const places = Array.from({ length: 7 }, (_, pos) => {
    const { x, y } = BattleSceneUtils.posToLocation(1, pos);
    return [x, Math.round(y)];
  });
  expect(places).toEqual([
    [220, 840],
    [220, 600],
    [160, 960],
    [100, 808],
    [100, 632],
    [160, 480],
    [100, 300],
  ]);
  expect(BattleSceneUtils.posToLocation(-1, 3)).toEqual({ x: 540, y: 808 });
  const { TARGET_AREA_CENTER } = BattleMissileTargetType;
  const unit = { x: 5, y: 6, teamID: 2 };
  expect(BattleSceneUtils.getMissileTargetPoint(TARGET_AREA_CENTER, unit, [unit])).toEqual([
    { x: 100, y: 300 },
  ]);
});
