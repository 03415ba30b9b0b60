import type { FogTowerEventType } from "#declarations/boards.ts";
import type { RewardMap } from "#services/items/rewards.ts";
import { MyData } from "#shell/start/MyData.ts";

/** What the server has told of a cell. One without a record is soil that nobody has dug. */
export interface Cell {
  event: FogTowerEventType;
  collected: 0 | 1;
}

/** A mine that works, or has worked, by itself. */
export interface Mine {
  /** When it is through, in seconds of the server's clock. */
  time: number;
  rewarded: 0 | 1;
  dropMap: RewardMap;
  event: FogTowerEventType;
}

export interface MazeTask {
  /** The row of `shadiaotask`. */
  id: number;
  process: number;
  /** Until when it can be done, in seconds of the server's clock. */
  time: number;
  rewarded: 0 | 1;
}

/** A question, with the answers to choose from. */
export type Quiz = Record<string, string[]>;

/**
 * The player's maze. A cell has the key "column,row", both from 1; a mine has that of its cell, with the floor before it:
 * "3|12,8".
 */
export interface Maze {
  stage: number;
  season: number;
  score: number;
  resetCount: number;
  /** 1 once the key of the floor is found. */
  findKey: 0 | 1;
  eventMap: Record<string, Cell>;
  posMountInfo: Record<string, Mine>;
  posAnswer: Record<string, Quiz>;
  posTask: Record<string, MazeTask>;
  /** What was claimed of the season's levels: "5,1" is the normal reward of level 5, "5,2" the advanced one. */
  scoreReward: string[];
  dropMap: RewardMap;
  log: Record<number, number>;
}

/** Nothing before the server has told of it. */
export const ownMaze = (): Maze | undefined => MyData.user?.json?.maze;

/** An entry of the book, once it is active. */
export interface Find {
  level: number;
  score: number;
}
/** By the rows of `shadiaomap`. */
export const ownFinds = (): Record<number, Find> => MyData.user?.json?.mazeCollectionMap ?? {};

export const MAZE_COLUMNS = 12;
export const MAZE_ROWS = 8;
export const EXIT_CELL = `${MAZE_COLUMNS},${MAZE_ROWS}`;

/** A place as the screen counts it, from 0. */
export interface Place {
  x: number;
  y: number;
}

export const cellAt = ({ x, y }: Place) => `${x + 1},${y + 1}`;

export function placeOf(cell: string): Place {
  const [column, row] = cell.split(",").map(Number) as [number, number];
  return { x: column - 1, y: row - 1 };
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    maze?: Maze;
    mazeCollectionMap?: Record<number, Find>;
  }
}
