/*
 * Uncovers a random maze cell by cell and compares two pathfinders along the way: the client's
 * AStarMgr and the server's waysIn. Both work from one maze object, so a cell that the loop opens
 * becomes known to both at once.
 */
import { expect, test } from "vitest";
import { FogTowerEventType as Event } from "#declarations/boards.ts";
import { AStarMgr } from "#dungeons/fogTower/paths/AStarMgr.ts";
import { type Maze, placeOf } from "#dungeons/fogTower/records.ts";
import { MyData } from "#shell/start/MyData.ts";
import { entry, exit, isAtHand, layFloor, shuffled } from "./fogTowerFloors.ts";
import { waysIn } from "./fogTowerMaze.ts";

const cells = Array.from({ length: 96 }, (_, index) => `${(index % 12) + 1},${Math.floor(index / 12) + 1}`);

/** Whether the hero can reach a cell from the entry. */
function isWalkedTo(cell: string): boolean {
  const { x, y } = placeOf(cell);
  return !!AStarMgr.inst.find(0, 0, x, y)?.length;
}

test("On 300 random floors, client and server agree on where the hero can walk, and he reaches the exit", () => {
  for (let floor = 0; floor < 300; floor++) {
    const hidden = layFloor(() => true);
    const known = (cell: string) => [entry, exit].includes(cell) || hidden.get(cell) === Event.BOSS;
    const open = (cell: string) => ({ event: hidden.get(cell) ?? Event.NOTHING, collected: 0 as const });
    const maze = {
      eventMap: Object.fromEntries(cells.filter(known).map((cell) => [cell, open(cell)])),
    } as Maze;
    // The client gets the maze by reference, so the cells added to eventMap below need no second
    // assignment.
    MyData.user = { json: { maze } } as never;
    const key = cells.find((cell) => hidden.get(cell) === Event.KEY)!;
    while (!isWalkedTo(key) || !isWalkedTo(exit)) {
      const ways = waysIn(maze);
      const [cell, other] = shuffled(cells.filter((soil) => !maze.eventMap[soil] && isAtHand(soil, ways)));
      // Steel never blocks the way to the exit.
      expect(cell).toBeDefined();
      // Two cells are drawn: the first is opened, the second is compared while still covered. If
      // just one is at hand, the exit is compared instead.
      expect(isWalkedTo(other ?? exit)).toBe(ways.has(other ?? exit));
      maze.eventMap[cell!] = open(cell!);
    }
    expect(cells.filter(isWalkedTo)).toEqual(cells.filter((cell) => waysIn(maze).has(cell)));
  }
});
