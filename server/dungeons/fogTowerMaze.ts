import { furtherEvents, shadiaotype } from "#assets/tables/shadiaotype.ts";
import {
  FogTowerEventType as Event,
  FogTowerLogType as Log,
  type FogTowerType,
} from "#declarations/boards.ts";
import { day, monday } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import type { Cell, Maze } from "#dungeons/fogTower/records.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { type Drop, dropOf } from "#net/requests/rewards.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, type Goods } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { onChange, tell } from "#server/services/money.ts";
import { entry, exit, layFloor, reachable } from "./fogTowerFloors.ts";
import { hoesOf, tellHoes } from "./fogTowerHoes.ts";

/** The maze of each player in the fog tower. A new season starts every Monday. */

const { UPDATE_MAZE_POS_DIG, UPDATE_MAZE_SCORE, UPDATE_MAZE_DROPMAP, UPDATE_MAZE_LOG, UPDATE_MAZE_DATA } =
  Const_proto.UpdatePlayerAttrType;
const { UPDATE_PALYER_LEVEL_UPDATE } = Const_proto.UpdatePlayerAttrType;

/** The hidden events of the present floor. The client only gets one when its cell is dug. */
const hiddenOf = perPlayer(() => ({ cells: new Map<string, number>() }));

export const hiddenAt = (player: Player, cell: string): number =>
  hiddenOf(player).cells.get(cell) ?? Event.NOTHING;

/** The number of the season in a week. */
export const seasonOf = (seconds: number) => Math.floor(monday(seconds) / (7 * day));
const seasonNow = () => seasonOf(now());

const closings: ((player: Player, maze: Maze) => void)[] = [];

/** Calls a function before a player's season is replaced, to handle everything that was not claimed. */
export function onSeasonEnd(close: (player: Player, maze: Maze) => void): void {
  closings.push(close);
}

// The record

/** Moves the player to a new floor. Mines from an earlier visit continue to work. */
export function enterFloor(player: Player, maze: Maze, stage: number): void {
  const cells = layFloor((cell) => !Object.hasOwn(maze.posMountInfo, `${stage}|${cell}`));
  hiddenOf(player).cells = cells;
  const boss = [...cells].find(([, event]) => event === Event.BOSS)!;
  const known = [[entry, Event.ENTER_POINT], [exit, Event.EXIT_POINT], boss] as const;
  const eventMap = Object.fromEntries(known.map(([cell, event]): [string, Cell] => [cell, fresh(event)]));
  Object.assign(maze, { stage, findKey: 0, eventMap, posAnswer: {} } satisfies Partial<Maze>);
}

const fresh = (event: number): Cell => ({ event, collected: 0 });

function beginSeason(player: Player): void {
  const last: Maze | undefined = player.json.maze;
  if (last) for (const close of closings) close(player, last);
  const counts = { score: 0, resetCount: 0, dropMap: {}, log: {} };
  const found = { posMountInfo: {}, posTask: {}, scoreReward: [] };
  player.json.maze = { season: seasonNow(), ...counts, ...found };
  player.json.mazeCollectionMap ??= {};
  player.jsonExt.mazeMaxStage ??= 0;
  hoesOf(player);
  enterFloor(player, player.json.maze, 1);
}

/** Starts the present season for a player who is still in an old one. Returns whether it did. */
function renew(player: Player): boolean {
  if (player.json.maze?.season === seasonNow() || !isOpen(player, ModuleId.FOG_TOWER)) return false;
  beginSeason(player);
  return true;
}

export const tellMaze = (player: Player): void =>
  tell(player, UPDATE_MAZE_DATA, JSON.stringify(player.json.maze));

function keepUp(player: Player): void {
  if (!renew(player)) return;
  tellMaze(player);
  tellHoes(player);
}

onEnter((player) => {
  renew(player);
  if (player.json.maze) hoesOf(player);
}, Moment.server);
onNewDay(keepUp);
onChange(UPDATE_PALYER_LEVEL_UPDATE, keepUp);

/** Returns the player's maze. Refuses the request if the tower is still locked for the player. */
export function mazeOf(player: Player): Maze {
  keepUp(player);
  return player.json.maze ?? refuse(ReturnCode.notYet);
}

// Cells

const types = new Map(shadiaotype.rows.map((row) => [row.id, row]));

const isGround = ({ event, collected }: Cell) => event !== Event.STEEL || collected === 1;

/** The cells to which the player's hero can walk. */
export const waysIn = ({ eventMap }: Maze): Set<string> =>
  reachable((cell) => Object.hasOwn(eventMap, cell) && isGround(eventMap[cell]!));

/**
 * Returns the event of a cell for an operation. Refuses the request if there is no such event, or if it is already
 * done.
 */
export function eventAt(maze: Maze, cell: string, operation: number): number {
  if (!waysIn(maze).has(cell)) refuse(ReturnCode.failed);
  const { event, collected } = maze.eventMap[cell]!;
  if (collected || types.get(event)?.eventType !== operation) refuse(ReturnCode.failed);
  return event;
}

export function setCell(player: Player, cell: string, record: Cell): void {
  mazeOf(player).eventMap[cell] = record;
  tell(player, UPDATE_MAZE_POS_DIG, JSON.stringify({ [cell]: record }));
}

// Scores and statistics

/** The score of each event, and its number in the statistics. */
const worth: Readonly<Record<number, readonly [points: number, kind?: Log]>> = {
  [Event.MONSTER_1]: [5, Log.MONSTER_1],
  [Event.MONSTER_2]: [10, Log.MONSTER_2],
  [Event.BOSS]: [20, Log.BOSS],
  [Event.GIFT_1]: [2],
  [Event.GIFT_2]: [5],
  [Event.MONEY]: [5, Log.MONEY],
  [Event.DIAMOND]: [5, Log.DIAMOND],
  [furtherEvents.quiz]: [5],
  [furtherEvents.puzzle]: [5],
};

/** Marks the event of a cell as done. */
export function complete(player: Player, cell: string, event: number): void {
  setCell(player, cell, { event, collected: 1 });
  const [points = 0, kind] = worth[event] ?? [];
  if (points) score(player, points);
  if (kind) count(player, kind);
}

export function count(player: Player, kind: Log, times = 1): void {
  const { log } = mazeOf(player);
  log[kind] = (log[kind] ?? 0) + times;
  tell(player, UPDATE_MAZE_LOG, JSON.stringify(log));
}

export function score(player: Player, points: number): void {
  const maze = mazeOf(player);
  maze.score += points;
  tell(player, UPDATE_MAZE_SCORE, maze.score);
}

/** Gives items to the player and adds them to the yield of the season. */
export function gather(player: Player, goods: Goods): RewardItem[] {
  const items = give(player, goods);
  const dropMap = mazeOf(player).dropMap as Drop;
  for (const [kind, counts] of Object.entries(dropOf(items))) {
    const sums = (dropMap[Number(kind)] ??= {});
    for (const [id, amount] of Object.entries(counts)) sums[Number(id)] = (sums[Number(id)] ?? 0) + amount;
  }
  tell(player, UPDATE_MAZE_DROPMAP, JSON.stringify(dropMap));
  return items;
}

// Operations

type Performer = (player: Player, position: string, value: number) => void;
const performers = new Map<number, Performer>();

/** Handles an operation. `place` is a cell, a mine or a task; `value` depends on the operation. */
export function onOperation(operation: FogTowerType, performer: Performer): void {
  performers.set(operation, performer);
}

answer(NetConst.GW_CLIENT_MAZE_OPT, (player, { m_nOpt, m_strPos, m_nData }) => {
  const perform = performers.get(m_nOpt) ?? refuse(ReturnCode.failed);
  perform(player, m_strPos, m_nData);
});
