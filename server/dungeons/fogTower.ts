/*
 * Handles what players do on the floors of the fog tower: dig and bomb cells, collect, move on,
 * work mines and fight. Each handler checks the client's cell or mine key against the stored maze
 * first, and a refusal ends the request there. Costs are charged next, and only then are cells
 * marked and goods given. A covered cell has no record in eventMap; an uncovered one has a record
 * whose `collected` becomes 1 when its event is done.
 */
import { constant } from "#assets/tables/common.ts";
import { floors } from "#assets/tables/fogTower/rewards.ts";
import { textOf } from "#assets/tables/item.ts";
import { shadiaorefresh } from "#assets/tables/shadiaorefresh.ts";
import { furtherEvents } from "#assets/tables/shadiaotype.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import {
  FogTowerEventType as Event,
  FogTowerLogType as Log,
  FogTowerType as Operation,
} from "#declarations/boards.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Const_proto } from "#schema/schema.ts";
import { duel } from "#server/battle/battles.ts";
import { sideOfIds, sideOfMonsters } from "#server/battle/sides.ts";
import { createGoodsArr } from "#services/items/rewards.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import { perWeek } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { rewardItems, show, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { stageOf } from "#server/world/world.ts";
import { addTask, askQuestion } from "./fogTowerEvents.ts";
import { isAtHand } from "./fogTowerFloors.ts";
import { takeHoes } from "./fogTowerHoes.ts";
import { crumbs, lootOf, scrap } from "./fogTowerLoot.ts";
import {
  complete,
  count,
  enterFloor,
  eventAt,
  gather,
  hiddenAt,
  mazeOf,
  onOperation,
  score,
  setCell,
  tellMaze,
  waysIn,
} from "./fogTowerMaze.ts";

/** The players' operations on the cells of the fog tower. */

// Digging

const points = { soil: 1, plate: 3, floor: 20 };

onOperation(Operation.DIG, (player, cell) => {
  const maze = mazeOf(player);
  // A cell with a record is already uncovered. Keys that are no cell have no neighbours, so
  // isAtHand turns them down as well.
  if (Object.hasOwn(maze.eventMap, cell) || !isAtHand(cell, waysIn(maze))) refuse(ReturnCode.failed);
  const [[, , hoes]] = shadiaorefresh.rows[maze.stage - 1]!.earth.cost;
  // Refuses if there are too few hoes, so it has to run before anything is counted or uncovered.
  takeHoes(player, hoes);
  count(player, Log.HOE, hoes);
  uncover(player, cell);
});

/** Bombs soil. If steel was hidden below the soil, it is bombed too. */
onOperation(Operation.BOMB, (player, cell) => {
  const maze = mazeOf(player);
  const known = Object.hasOwn(maze.eventMap, cell) ? maze.eventMap[cell] : undefined;
  const isPlate = known?.event === Event.STEEL && !known.collected;
  // Lets through a covered cell or steel that still stands. On other uncovered cells a bomb would
  // do nothing.
  if ((known && !isPlate) || !isAtHand(cell, waysIn(maze))) refuse(ReturnCode.failed);
  take(player, textOf(MoneyType.zhadan, 1));
  count(player, Log.BOMB);
  if (!known) uncover(player, cell);
  // Looks at the hidden layout, so it covers steel known before and steel just uncovered. In the
  // second case one bomb earns 1 + 3 = 4 points.
  if (hiddenAt(player, cell) === Event.STEEL) breakPlate(player, cell);
});

function uncover(player: Player, cell: string): void {
  const event = hiddenAt(player, cell);
  count(player, Log.DIG_SOIL);
  score(player, points.soil);
  // An empty cell is done at once. Any other event stays open at 0 until its own operation
  // completes it.
  setCell(player, cell, { event, collected: event === Event.NOTHING ? 1 : 0 });
  // The client shows how it flies into the bag.
  if (event === Event.NOTHING) gather(player, crumbs(mazeOf(player).stage));
}

function breakPlate(player: Player, cell: string): void {
  // With 1, steel counts as ground, and waysIn can lead through the cell.
  setCell(player, cell, { event: Event.STEEL, collected: 1 });
  count(player, Log.DIG_STEEL);
  score(player, points.plate);
  show(player, gather(player, scrap(mazeOf(player).stage)));
}

// Events on cells

onOperation(Operation.COLLECT, (player, cell) => {
  const maze = mazeOf(player);
  const event = eventAt(maze, cell, Operation.COLLECT);
  // GO_NEXT needs this, and enterFloor sets it back to 0. Keys and tasks have no entry in the loot
  // table, so gather gets an empty list for them.
  if (event === Event.KEY) maze.findKey = 1;
  if (event === Event.TASK) addTask(player);
  complete(player, cell, event);
  show(player, gather(player, lootOf(event, maze.stage, player)));
});

/** Whether a player has taken the treasure behind the last exit in this season. */
const lastTreasure = perWeek(() => ({ isTaken: false }));

/**
 * Leads to the next floor if the player has the key. Behind the last exit is a treasure, which can be taken once in a
 * season.
 */
onOperation(Operation.GO_NEXT, (player, cell) => {
  const maze = mazeOf(player);
  const { stage } = maze;
  const event = eventAt(maze, cell, Operation.GO_NEXT);
  if (!maze.findKey) refuse(ReturnCode.notYet);
  const treasure = lastTreasure(player);
  // The exit's own `collected` mark is lost when a floor is laid again, so the weekly mark has to
  // stop a second treasure.
  if (stage === floors && treasure.isTaken) refuse(ReturnCode.alreadyTaken);
  const { jsonExt } = player;
  jsonExt.mazeMaxStage = Math.max(jsonExt.mazeMaxStage, stage);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_MAZE_MAX_STAGE, jsonExt.mazeMaxStage);
  score(player, points.floor);
  if (stage === floors) {
    treasure.isTaken = true;
    complete(player, cell, event);
    show(player, gather(player, lootOf(event, stage, player)));
    return;
  }
  enterFloor(player, maze, stage + 1);
  tellMaze(player);
});

// Mines

onOperation(Operation.COLLECT_MOUNT, (player, cell) => {
  const maze = mazeOf(player);
  const { stage } = maze;
  const event = eventAt(maze, cell, Operation.COLLECT_MOUNT);
  const seconds = constant<number[]>(event === Event.DIAMOND ? 15_405 : 15_406)[stage - 1]!;
  // Draws the loot now and stores it. REWARD_MOUNT later pays just this, whatever floor the player
  // is on by then.
  const dropMap = dropOf(rewardItems(lootOf(event, stage, player)));
  // The floor is part of the key, as in "3|5,2", because mines outlive the eventMap of their
  // floor.
  maze.posMountInfo[`${stage}|${cell}`] = { time: now() + seconds, rewarded: 0, dropMap, event };
  complete(player, cell, event);
});

onOperation(Operation.REWARD_MOUNT, (player, key) => {
  const { posMountInfo } = mazeOf(player);
  const mine = Object.hasOwn(posMountInfo, key) ? posMountInfo[key]! : refuse(ReturnCode.failed);
  if (mine.rewarded) refuse(ReturnCode.alreadyTaken);
  notBefore(mine.time);
  // Set before the goods are given, so a repeated request is refused.
  mine.rewarded = 1;
  gather(player, createGoodsArr(mine.dropMap) ?? []);
});

// Fights

/**
 * The strength of the enemies compared to those of the player's main stage: on the first floor, and the difference up
 * to the last one.
 */
const might: Readonly<Record<number, number>> = {
  [Event.MONSTER_1]: 0.55,
  [Event.MONSTER_2]: 0.6,
  [Event.BOSS]: 0.65,
};
const growth = 0.35;

function enemiesAt(player: Player, event: number): number {
  const { stage } = mazeOf(player);
  const { fight } = stageOf(player);
  // With a `fight` of 100, MONSTER_1 on the last floor gets 100 * (0.55 + 0.35) = 90, and BOSS
  // gets 100. The result is at least 1.
  return Math.max(1, Math.round(fight * (might[event]! + (growth * stage) / floors)));
}

answer(NetConst.GW_CLIENT_MAZE_BATTLE, (player, { m_strPos: cell, upCardIndexArr: heroes }) => {
  const maze = mazeOf(player);
  const event = eventAt(maze, cell, Operation.BATTLE);
  const own = sideOfIds(player, heroes, FightTypeEnum.MAZE_BATTLE);
  const jsonReport = duel(own, sideOfMonsters(enemiesAt(player, event)));
  // After a defeat the cell stays open, and the player can try again.
  if (jsonReport.winTeamID !== 1) return { jsonReport, jsonDrop: null };
  complete(player, cell, event);
  return { jsonReport, jsonDrop: dropOf(gather(player, lootOf(event, maze.stage, player))) };
});

/** Sends what the client needs before it can start: the enemies of a fight, the state of a mine, or a question. */
inform(NetConst.GW_CLIENT_QUERY_POS_EVENT, (player, { m_strPos: place }) => {
  const maze = mazeOf(player);
  // Mine keys contain "|" and cell keys don't, so one field can carry both.
  if (Object.hasOwn(maze.posMountInfo, place)) return { strData: maze.posMountInfo[place] };
  if (maze.eventMap[place]?.event === furtherEvents.quiz) {
    askQuestion(player, place);
    return { strData: null };
  }
  return { strData: { monsterGroupID: enemiesAt(player, eventAt(maze, place, Operation.BATTLE)) } };
});
