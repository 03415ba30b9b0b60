/*
 * Checks the path finder against a maze whose blocked cells come from a set instead of the
 * player's data. Tiles read `walkable` anew at every access, so a test can block cells between two
 * searches although `AStarMgr.inst` keeps the same grid.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FogTowerData } from "../FogTowerData.ts";
import { AStarMgr } from "./AStarMgr.ts";
import { SilzAstar } from "./SilzAstar.ts";

/** The keys of the blocked cells. Columns and rows start at 1. */
let blocked: Set<string>;

beforeEach(() => {
  blocked = new Set();
  vi.spyOn(FogTowerData, "getEnable").mockImplementation((cell) => !blocked.has(cell));
});
afterEach(() => vi.restoreAllMocks());

type Place = [column: number, row: number];

const block = (...places: Place[]) => {
  for (const [x, y] of places) blocked.add(`${x + 1},${y + 1}`);
};
const wayOf = (from: Place, to: Place) =>
  AStarMgr.inst
    .find(...from, ...to)
    ?.map(({ x, y }) => `${x}${y}`)
    .join(" ") ?? null;

test("A path leads from tile to tile around blocked ones, if there is a way", () => {
  expect(wayOf([0, 0], [2, 2])).toBe("00 01 11 21 22");
  expect(wayOf([2, 2], [0, 0])).toBe("22 12 11 10 00");
  block([1, 2], [2, 1]);
  expect(wayOf([0, 2], [4, 2])).toBe("02 01 11 10 20 30 31 41 42");
  expect(wayOf([1, 2], [1, 2])).toBe("12");
  expect(wayOf([0, 0], [1, 2])).toBeNull();
  // Without a start tile the search fails. Without an end tile its loop never runs, so the path is
  // empty instead of null.
  expect([wayOf([-1, 0], [1, 1]), wayOf([0, 0], [-1, 0])]).toEqual([null, ""]);
  expect(wayOf([10, 7], [40, 40])).toBe("107 117");
});

test("A straight line is found only if nothing blocks it, and a blocked tile has a free one nearby", () => {
  const { inst } = AStarMgr;
  const ends = (tx: number, ty: number) => inst.findLine(0, 0, tx, ty)?.map(String);
  // Pixel 130,70 is tile 3,1, since 130 / 40 = 3.25 and 70 / 60 = 1.17. The three steps cross 1,0,
  // then 2,0, then 3,1. Pixel 39,59 lies in the starting tile, so there is no step.
  expect([ends(130, 70), ends(39, 59)]).toEqual([["x:1 y:0", "x:3 y:1"], []]);
  block([2, 0]);
  expect(ends(130, 70)).toBeUndefined();
  const finder = new SilzAstar(4);
  // Pixel 90,10 is the blocked tile 2,0. At distance 2 the tile below it, 2,2, is tried first.
  expect(finder.getWalkAbleNode(90, 10)?.toString()).toBe("x:2 y:2");
  expect(finder.getWalkAbleNode(10, 10)).toBeNull();
  expect(() => new SilzAstar(6)).toThrow("仅支持8方向或4方向寻路");
});
