import type { FogTowerEventType } from "#declarations/boards.ts";
import type { RewardMap } from "#services/items/rewards.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The server's data about a cell. Cells without a record are soil that has not been dug. */
export interface Cell {
  event: FogTowerEventType;
  collected: 0 | 1;
}

/** A mine that is working or has finished. */
export interface Mine {
  /** When it finishes, in seconds of the server's clock. */
  time: number;
  rewarded: 0 | 1;
  dropMap: RewardMap;
  event: FogTowerEventType;
}

export interface MazeTask {
  /** The row of `shadiaotask`. */
  id: number;
  process: number;
  /** The time limit, in seconds of the server's clock. */
  time: number;
  rewarded: 0 | 1;
}

/** A question with its possible answers. */
export type Quiz = Record<string, string[]>;

/**
 * The player's maze. The key of a cell is "column,row"; both start at 1. The key of a mine also contains the floor:
 * "3|12,8".
 */
export interface Maze {
  stage: number;
  season: number;
  score: number;
  resetCount: number;
  /** 1 if the key of the floor has been found. */
  findKey: 0 | 1;
  eventMap: Record<string, Cell>;
  posMountInfo: Record<string, Mine>;
  posAnswer: Record<string, Quiz>;
  posTask: Record<string, MazeTask>;
  /** The claimed rewards of the season's levels. "5,1" is the normal reward of level 5, "5,2" the advanced one. */
  scoreReward: string[];
  dropMap: RewardMap;
  log: Record<number, number>;
}

/** Undefined until the server has sent it. */
export const ownMaze = (): Maze | undefined => MyData.user?.json?.maze;

/** An active entry of the book. */
export interface Find {
  level: number;
  score: number;
}
/** The keys are ids of `shadiaomap`. */
export const ownFinds = (): Record<number, Find> => MyData.user?.json?.mazeCollectionMap ?? {};

export const MAZE_COLUMNS = 12;
export const MAZE_ROWS = 8;
export const EXIT_CELL = `${MAZE_COLUMNS},${MAZE_ROWS}`;

/** A cell in coordinates of the screen, which start at 0. */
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
