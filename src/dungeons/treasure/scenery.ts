import type { Point } from "#engine/geometry.ts";
import type { PathCell } from "./FindTreasureMapDataMgr.ts";

/** What grows and stands beside the path: always the same at a place, so that it is still there after a new layout. */

interface Plant extends Point {
  /** Its component in the board's package. */
  name: string;
}

/** The columns of the land, where its shores may lie, and of the open sea. */
const [land, beach, sea] = [2, 3, 5];
const widest = 6;
const inland = ["Bush", "Palm", "Blossoms", "Fern", "Palm", "Boulder", "Barrels"];
const shore = ["Parasol", "Starfish", "Starfish", "Boulder"];
const water = ["Reef", "Buoy", "Reef"];
/** Rows behind and before the hero: those that he sees before the path is laid out anew. */
const [behind, ahead] = [4, 26];
/** How many of the free places are taken, on land and elsewhere. */
const [dense, sparse] = [0.42, 0.24];

/** A number from 0 to 1 that belongs to a place. */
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
  /** The crown of a palm reaches over its neighbours. */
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
