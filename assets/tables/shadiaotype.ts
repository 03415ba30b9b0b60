import { FogTowerEventType as Event, FogTowerType as Operation } from "#declarations/boards.ts";
import { table } from "#declarations/tables.ts";

/** What a cell of the fog tower can hold. */
export interface ShadiaotypeRow {
  /** A `FogTowerEventType`, or one of `furtherEvents`. */
  id: number;
  /** The `FogTowerType` that a tap runs until the cell is done with, 0 for none. */
  eventType: number;
  name: string;
  /** The name of its picture on the map, without "_png": they stand in `assets/media/fogTower.ts`. */
  resource: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shadiaotype: ShadiaotypeRow;
  }
}

/** What the map takes as any other event, so that the client needs no names for it. */
export const furtherEvents = { quiz: 12, puzzle: 13 };

const nothing = 0;

export const shadiaotype = table(
  "shadiaotype",
  ["id"],
  (
    [
      [Event.ENTER_POINT, nothing, "入口", "entry"],
      // Steel is no ground to stand on: it is broken from beside it.
      [Event.STEEL, Operation.BOMB, "钢板", "steel"],
      [Event.MONSTER_1, Operation.BATTLE, "普通怪物", "monster"],
      [Event.MONSTER_2, Operation.BATTLE, "精英怪物", "elite"],
      [Event.BOSS, Operation.BATTLE, "BOSS", "boss"],
      [Event.GIFT_1, Operation.COLLECT, "宝箱", "gift"],
      [Event.GIFT_2, Operation.COLLECT, "迷雾宝箱", "treasure"],
      [Event.KEY, Operation.COLLECT, "出口钥匙", "key"],
      [Event.MONEY, Operation.COLLECT_MOUNT, "金条矿山", "goldMine"],
      [Event.DIAMOND, Operation.COLLECT_MOUNT, "钻石矿山", "diamondMine"],
      [Event.EXIT_POINT, Operation.GO_NEXT, "出口", "exit"],
      [furtherEvents.quiz, Operation.ANSWER, "问答石碑", "quiz"],
      [furtherEvents.puzzle, Operation.PUZZLE, "破碎壁画", "puzzle"],
      [Event.TASK, Operation.COLLECT, "神秘任务", "task"],
    ] as const
  ).map(([id, eventType, name, picture]) => ({ id, eventType, name, resource: `maze_${picture}` })),
);
