import type { Point } from "#engine/geometry.ts";
import type { PathCell } from "./FindTreasureMapDataMgr.ts";

/**
 * Chooses the plants and objects beside the path. They only depend on the position, so they stay the same when the
 * path is laid out again.
 */

interface Plant extends Point {
  /** The name of its component in the board's package. */
  name: string;
}

/** The last column of the land, the column of the beach, and the first column of the open sea. */
const [land, beach, sea] = [2, 3, 5];
const widest = 6;
const inland = ["Bush", "Palm", "Blossoms", "Fern", "Palm", "Boulder", "Barrels"];
const shore = ["Parasol", "Starfish", "Starfish", "Boulder"];
const water = ["Reef", "Buoy", "Reef"];
/** How many rows behind and before the hero get plants: those that are visible until the path is laid out again. */
const [behind, ahead] = [4, 26];
/** The share of free places that are filled, on land and elsewhere. */
const [dense, sparse] = [0.42, 0.24];

/** A fixed random number from 0 to 1 for a position. */
function chanceAt(x: number, y: number): number {
  const value = Math.sin(x * 127.1 + y * 311.7) * 43_758.5453;
  return value - Math.floor(value);
}

const kindsAt = (x: number) => {
  const column = Math.abs(x);
  if (column <= land) return inland;
  if (column === beach) return shore;
  return column >= sea ? water : [];
};

export function sceneryOf(path: readonly PathCell[], heroRow: number): Plant[] {
  const taken = new Set(path.map(({ x, y }) => `${x},${y}`));
  const isFree = (x: number, y: number) => !taken.has(`${x},${y}`);
  /** The leaves of a palm cover the neighbouring places. */
  const hasRoom = (x: number, y: number) =>
    (x + y) % 2 === 0 && [x - 1, x, x + 1].every((column) => isFree(column, y + 1)) && isFree(x, y + 2);
  const plants: Plant[] = [];
  for (let y = heroRow + ahead; y >= heroRow - behind; y--) {
    for (let x = -widest; x <= widest; x++) {
      const kinds = kindsAt(x);
      const density = kinds === inland ? dense : sparse;
      const chance = chanceAt(x, y);
      if (!kinds.length || chance > density || !isFree(x, y)) continue;
      const name = kinds[Math.floor((chance / density) * kinds.length)]!;
      if (name === "Palm" && !hasRoom(x, y)) continue;
      plants.push({ name, x: x + 0.3 * (chanceAt(y, x) - 0.5), y: y + 0.2 * chanceAt(y + 7, x) });
    }
  }
  return plants;
}
