/*
 * Checks the red dot of the cells against the real service and the real red dot store; just the
 * list of owned heroes is replaced.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { services } from "#shell/start/services.ts";
import { CellState, ResonatingCrystalServices } from "./ResonatingCrystalServices.ts";

beforeAll(() => services.setup());

test("The inheritance room has a red dot only while a free hero can go into an empty cell", () => {
  const room = ResonatingCrystalServices.insatnce;
  const heroes = ["best", "weak"].map((id) => ({ id }));
  vi.spyOn(NewCardService.instance, "getNormalCards").mockReturnValue(heroes as never);
  const isLit = () => {
    ResonatingCrystalServices.checkCellsRed();
    return RedMgr.getTips("V_RESONANCE");
  };
  room.cards = ["best"];
  room.setCellData(1, "", CellState.empty);
  room.setCellData(2, "", CellState.empty);
  expect(isLit()).toBe(true);
  room.setCellData(1, "weak", CellState.full);
  // Cell 2 is still empty here. The dot goes out because "weak" is now in a cell and "best" is
  // among the guardians, so no hero is free.
  expect(isLit()).toBe(false);
});
