/*
 * Checks the fog tower by playing it. The first test lets inhabitants act at random with direct
 * requests: step picks something the map offers, run or tried carries it out, and the maze in
 * player.json shows what came of it. The second prepares the last floor by hand to see when its
 * treasure is given. The third goes through a client and checks waiting times, rewards, returns to
 * earlier floors and the end of a season, each part building on the state left by the previous
 * one.
 */
import { expect, test, vi } from "vitest";
import { floors } from "#assets/tables/fogTower/rewards.ts";
import { waitCode } from "#assets/tables/serverTexts.ts";
import { shadiaoanswer } from "#assets/tables/shadiaoanswer.ts";
import { furtherEvents, shadiaotype } from "#assets/tables/shadiaotype.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { FogTowerEventType, FogTowerType as Operation } from "#declarations/boards.ts";
import { day } from "#declarations/days.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { PayConst, RightConst } from "#declarations/shops.ts";
import type { Cell, Maze } from "#dungeons/fogTower/records.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { storedLineup } from "#server/battle/sides.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { amountOf, give } from "#server/services/goods.ts";
import { entry, exit, isAtHand } from "./fogTowerFloors.ts";
import { enterFloor, score, setCell, waysIn } from "./fogTowerMaze.ts";

const { GW_CLIENT_MAZE_OPT, GW_CLIENT_MAZE_BATTLE, GW_CLIENT_QUERY_POS_EVENT } = NetConst;

const { UpdatePlayerAttrType: Kind } = Const_proto;

const server = useServer();

const any = <Entry>(entries: readonly Entry[]): Entry => entries[Math.floor(Math.random() * entries.length)]!;
/**
 * The map is 12 cells wide and 8 high. Names count from 1: index 0 is "1,1", 12 is "1,2" and 95 is
 * "12,8".
 */
const cells = Array.from({ length: 96 }, (_, index) => `${(index % 12) + 1},${Math.floor(index / 12) + 1}`);
/**
 * 0 means that there is nothing to do, because the event is done or has no operation.
 */
const operationAt = ({ event, collected }: Cell) =>
  collected ? 0 : (shadiaotype.rows.find(({ id }) => id === event)?.eventType ?? 0);

/** Sends an operation. Returns whether the server has accepted it. */
function tried(player: Player, operation: Operation, m_strPos: string, m_nData = 0): boolean {
  try {
    act(player, GW_CLIENT_MAZE_OPT, { m_nOpt: operation, m_strPos, m_nData });
    return true;
  } catch (reason) {
    // Another error is passed on, so that a crash in the server's code fails the test instead of
    // looking like a refusal.
    if (reason instanceof Refusal) return false;
    throw reason;
  }
}

/** Does what the event on a cell needs. This is only possible once. */
function run(player: Player, cell: string, operation: Operation): void {
  const maze: Maze = player.json.maze;
  if (operation === Operation.BATTLE) {
    const upCardIndexArr = storedLineup(player, FightTypeEnum.HOOK_BATTLE);
    act(player, GW_CLIENT_MAZE_BATTLE, { m_strPos: cell, upCardIndexArr });
    return;
  }
  // The question must be asked for first. Until then, posAnswer has no answers to choose from.
  if (operation === Operation.ANSWER) act(player, GW_CLIENT_QUERY_POS_EVENT, { m_strPos: cell });
  // Read before the operation, because going on to the next floor may change findKey.
  const isAllowed = operation !== Operation.GO_NEXT || maze.findKey === 1;
  const [answers] = Object.values(maze.posAnswer[cell] ?? {});
  // Answers are numbered from 1, so four of them give 1 to 4. Events without a question send 0.
  const isDone = tried(player, operation, cell, answers ? 1 + Math.floor(Math.random() * answers.length) : 0);
  expect(isDone).toBe(isAllowed);
  if (operation !== Operation.GO_NEXT) expect(tried(player, operation, cell, 1)).toBe(false);
}

/** Does something random that the map offers. */
function step(player: Player, hasBombs: boolean): void {
  const maze: Maze = player.json.maze;
  const ways = waysIn(maze);
  const events = [...ways].flatMap((cell) => {
    const operation = operationAt(maze.eventMap[cell]!);
    return operation ? [[cell, operation] as const] : [];
  });
  const soil = cells.filter((cell) => !maze.eventMap[cell] && isAtHand(cell, ways));
  // Steel has an entry in the map but is no way until it is bombed. Cells without an entry count
  // as collected here, which gives no operation.
  const steel = cells.filter(
    (cell) =>
      !ways.has(cell) && operationAt(maze.eventMap[cell] ?? { event: 0, collected: 1 }) === Operation.BOMB,
  );
  // With events at hand, one is chosen in 30 percent of the steps, and for certain if there is no
  // soil, so the walk doesn't stall. A bomb may be refused, so its result is ignored, whereas a
  // dig must be accepted.
  if (events.length && (Math.random() < 0.3 || !soil.length)) run(player, ...any(events));
  else if (hasBombs && steel.length && Math.random() < 0.2) tried(player, Operation.BOMB, any(steel));
  else if (soil.length) expect(tried(player, Operation.DIG, any(soil))).toBe(true);
}

test("On 300 floors with random actions, the exit can always be reached and everything is given once", () => {
  const explorers = inhabitants()
    .filter(({ info }) => info.level >= 60)
    .slice(-15);
  const found = [2077, 2078];
  let left = 0;
  for (const [index, player] of explorers.entries()) {
    give(player, "30000_2072_4000,30000_2073_500");
    const before = found.map((id) => amountOf(player, id));
    // The result doesn't matter. The request makes the server create the maze that is read next.
    tried(player, Operation.DIG, entry);
    const maze: Maze = player.json.maze;
    // left counts across all explorers: the first stops at 20, the second at 40 and the fifteenth
    // at 300.
    for (; left < 20 * (index + 1); left++) {
      const { stage } = maze;
      for (let steps = 0; maze.stage === stage; steps++) {
        // Without a limit, an exit that can't be reached would keep the loop running forever.
        expect(steps).toBeLessThan(2000);
        step(player, index % 2 > 0);
      }
    }
    // The maze notes in dropMap what it gives. Anything given twice or not at all would make the
    // player's gain differ from it.
    const gained = found.map((id, place) => amountOf(player, id) - before[place]!);
    expect(gained).toEqual(found.map((id) => Number(maze.dropMap[ShowItemType.ItemType_2]?.[id] ?? 0)));
  }
  expect(left).toBe(300);
});

test("The treasure after the last floor is given once a season, however often the player returns", () => {
  const player = inhabitants().find(({ info }) => info.level >= 60)!;
  give(player, "10000_1001_1000");
  tried(player, Operation.DIG, entry);
  // Returning is possible up to the highest floor reached, so this allows the return to floor 19.
  player.jsonExt.mazeMaxStage = floors;
  const leaveLastFloor = () => {
    const maze: Maze = player.json.maze;
    enterFloor(player, maze, floors);
    for (const cell of cells) if (cell !== exit) setCell(player, cell, { event: 0, collected: 1 });
    maze.findKey = 1;
    const before = amountOf(player, MoneyType.DIADOM);
    return [tried(player, Operation.GO_NEXT, exit), amountOf(player, MoneyType.DIADOM) - before];
  };
  expect(leaveLastFloor()).toEqual([true, 200]);
  // The treasure stays taken after a return to an earlier floor. Seven days later a new season has
  // begun, and it is given again.
  expect(tried(player, Operation.RESET_STAGE, "19")).toBe(true);
  expect(leaveLastFloor()).toEqual([false, 0]);
  moveClock(7 * day);
  tried(player, Operation.DIG, entry);
  expect(leaveLastFloor()).toEqual([true, 200]);
});

test("Hoes and mines need time, rewards need points, and players can only return to reached floors", async () => {
  const client = await TestClient.join(server.port, "digger");
  const player = accountOf("digger")!;
  const told = (kind: number) =>
    JSON.parse(
      client.pushes
        .flatMap(({ record }) => record.attrUpdateInfo ?? [])
        .findLast(({ attrType }) => attrType === kind).value,
    );
  const does = (m_nOpt: Operation, m_strPos: string, m_nData = 0) =>
    client.ask(GW_CLIENT_MAZE_OPT, { m_nOpt, m_strPos, m_nData });
  const ask = async (m_strPos: string) => (await client.ask(GW_CLIENT_QUERY_POS_EVENT, { m_strPos })).strData;
  const beside = "2,1";

  await expect(does(Operation.DIG, beside)).rejects.toThrow(new Refusal(ReturnCode.notYet));
  await client.say("s_add_10000_1004_900000000");
  expect(Object.keys(told(Kind.UPDATE_MAZE_DATA).eventMap)).toHaveLength(3);

  // "8,4" is too far away, "0,1" is outside the map, and "02,1" is the cell "2,1" in another
  // spelling, which must not pass as a cell.
  for (const far of ["8,4", "0,1", "1,1", "02,1"])
    await expect(does(Operation.DIG, far)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await does(Operation.DIG, beside);
  expect([Object.keys(told(Kind.UPDATE_MAZE_POS_DIG)), told(Kind.UPDATE_MAZE_HOE).count]).toEqual([
    [beside],
    99,
  ]);
  // One hoe comes back within 300 seconds. That fills the stock of 100 again, so no next time is
  // set.
  moveClock(300);
  await expect.poll(() => told(Kind.UPDATE_MAZE_HOE)).toEqual({ count: 100, nextAddTime: 0 });

  const mine = `1|${beside}`;
  setCell(player, beside, { event: FogTowerEventType.DIAMOND, collected: 0 });
  await does(Operation.COLLECT_MOUNT, beside);
  expect(await ask(mine)).toMatchObject({ rewarded: 0, dropMap: { 10_000: { 1002: 55_000 } } });
  // The code contains the seconds left, here the full 900.
  await expect(does(Operation.REWARD_MOUNT, mine)).rejects.toThrow(new Refusal(waitCode(900)));
  moveClock(900);
  await does(Operation.REWARD_MOUNT, mine);
  await expect(does(Operation.REWARD_MOUNT, mine)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));

  setCell(player, beside, { event: furtherEvents.quiz, collected: 0 });
  await ask(beside);
  const [[question, answers]] = Object.entries<string[]>(told(Kind.UPDATE_MAZE_ANSWER)[beside]) as [
    [string, string[]],
  ];
  // The table lists the right answer first, but the server may offer the answers in another order,
  // so its number has to be looked up.
  const right = shadiaoanswer.rows.find((row) => row.question === question)!.answers[0]!;
  await does(Operation.ANSWER, beside, 1 + answers.indexOf(right));
  expect(told(Kind.UPDATE_DROP_DATA)).toMatchObject({ dropType: 4 });

  score(player, 100);
  // Two rewards are asked for at once, and the second needs the purchase below. The refusal must
  // give neither, or the same request would later fail as already taken.
  await expect(does(Operation.REWARD_SCORE, "1,1|1,2")).rejects.toThrow(new Refusal(ReturnCode.notYet));
  await client.ask(HP_proto.code.SHOP_ORDER_C, { GoodsId: String(PayConst.SHA_DIAO) });
  await vi.waitFor(() => expect(client.pushed(HP_proto.code.DATA_NOTIFY_S)).toBeDefined(), 3000);
  await does(Operation.REWARD_SCORE, "1,1|1,2");
  expect(told(Kind.UPDATE_MAZE_DATA).scoreReward).toEqual(["1,1", "1,2"]);
  await expect(does(Operation.REWARD_SCORE, "1,1")).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));

  await expect(does(Operation.RESET_STAGE, "4")).rejects.toThrow(new Refusal(ReturnCode.notYet));
  player.jsonExt.mazeMaxStage = 4;
  // The refused return above didn't count, so three are still possible today and the next one is
  // too many.
  for (const floor of ["4", "1", "4"]) await does(Operation.RESET_STAGE, floor);
  expect(told(Kind.UPDATE_MAZE_DATA)).toMatchObject({ stage: 4, resetCount: 3 });
  await expect(does(Operation.RESET_STAGE, "4")).rejects.toThrow(new Refusal(ReturnCode.noMoreToday));

  score(player, 100);
  setCell(player, entry, { event: FogTowerEventType.MONEY, collected: 0 });
  await does(Operation.COLLECT_MOUNT, entry);
  moveClock(7 * day);
  await expect.poll(() => told(Kind.UPDATE_MAZE_DATA)).toMatchObject({ stage: 1, score: 0, scoreReward: [] });
  expect(player.json.rightMap[RightConst.SHA_DIAO].endTime).toBeLessThanOrEqual(now());
  // Both rewards of the levels 2 to 4, and the yield of the mine.
  const { Mails } = await client.ask(HP_proto.code.MAIL_INFO_C, { Version: 0 });
  // One mail has to hold everything, since the list must match exactly.
  const presents = Mails.filter(({ Title }) => Title.includes("赛季结算")).map(({ Content }) => Content);
  expect(presents).toEqual([
    "10000_1002_40000,30000_2078_5,30000_2077_30,30000_20004_2,10000_1014_40000,30000_2079_2,10000_1001_14",
  ]);
});
