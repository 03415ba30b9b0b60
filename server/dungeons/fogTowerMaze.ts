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

/** Each player's maze in the fog tower, which begins anew every Monday. */

const { UPDATE_MAZE_POS_DIG, UPDATE_MAZE_SCORE, UPDATE_MAZE_DROPMAP, UPDATE_MAZE_LOG, UPDATE_MAZE_DATA } =
  Const_proto.UpdatePlayerAttrType;
const { UPDATE_PALYER_LEVEL_UPDATE } = Const_proto.UpdatePlayerAttrType;

/** What the cells of the present floor hide. The client hears of each when it is dug. */
const hiddenOf = perPlayer(() => ({ cells: new Map<string, number>() }));

export const hiddenAt = (player: Player, cell: string): number =>
  hiddenOf(player).cells.get(cell) ?? Event.NOTHING;

/** The number of the season that begins in the week of a time. */
export const seasonOf = (seconds: number) => Math.floor(monday(seconds) / (7 * day));
const seasonNow = () => seasonOf(now());

const closings: ((player: Player, maze: Maze) => void)[] = [];

/** For what is still open in a player's maze when the next season takes its place. */
export function onSeasonEnd(close: (player: Player, maze: Maze) => void): void {
  closings.push(close);
}

// The record

/** Leads the player to a new floor. Mines that work on its cells since an earlier visit are left alone. */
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

/** Begins the season for whoever is not in it yet. Returns whether it did. */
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

/** The player's maze. Who has not come so far is refused. */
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

/** What waits on a cell where this can be done. The request ends if that is not so, or was done already. */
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

// What is counted

/** What an event scores, and where the log counts it. */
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

/** The event of a cell is over. */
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

/** Gives what was found, and adds it to the yield of the season. */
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

/** What the server does for an operation: at a cell, a mine or a task, or with the value that comes along. */
export function onOperation(operation: FogTowerType, performer: Performer): void {
  performers.set(operation, performer);
}

answer(NetConst.GW_CLIENT_MAZE_OPT, (player, { m_nOpt, m_strPos, m_nData }) => {
  const perform = performers.get(m_nOpt) ?? refuse(ReturnCode.failed);
  perform(player, m_strPos, m_nData);
});
