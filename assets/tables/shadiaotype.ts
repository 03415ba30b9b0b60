import { FogTowerEventType as Event, FogTowerType as Operation } from "#declarations/boards.ts";
import { table } from "#declarations/tables.ts";

/** A possible content of a cell in the fog tower. */
export interface ShadiaotypeRow {
  /** A `FogTowerEventType`, or one of `furtherEvents`. */
  id: number;
  /** The `FogTowerType` that a tap starts until the player has finished the cell, 0 for none. */
  eventType: number;
  name: string;
  /** The name of the picture on the map, without "_png". The pictures are in `assets/media/fogTower.ts`. */
  resource: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shadiaotype: ShadiaotypeRow;
  }
}

/** The client treats these like any other event, so it needs no names for them. */
export const furtherEvents = { quiz: 12, puzzle: 13 };

const nothing = 0;

export const shadiaotype = table(
  "shadiaotype",
  ["id"],
  (
    [
      [Event.ENTER_POINT, nothing, "入口", "entry"],
      // The hero cannot stand on steel. He breaks it from a neighbouring cell.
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
