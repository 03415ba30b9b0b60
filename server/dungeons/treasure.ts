import { findTreasureLv, findTreasureReward } from "#assets/tables/findTreasure.ts";
import { FindTreasureEvent } from "#declarations/boards.ts";
import { day, midnight, secondsUntil } from "#declarations/days.ts";
import { code } from "#schema/HP_proto.ts";
import type { Elem, Item } from "#schema/TreasureHunt_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { give, show, take, together } from "#server/services/goods.ts";
import {
  addCells,
  chargeLength,
  clear,
  drawPrize,
  eventOf,
  goodsOf,
  itemsOf,
  lyingOn,
  rule,
  shownPrizes,
  someOf,
} from "./treasureCells.ts";

/** The treasure board. The player's hero moves with dice along an endless path. */

const { BUFF1, BUFF2, BUFF3, BUFF4, DRAW_AWARD, SPECIAL_DICE, REWARD_BOX1, REWARD_BOX2 } = FindTreasureEvent;

/** Players get ordinary dice at some hours of the day, up to a limit. */
const supply = { most: Number(rule(1)), hours: rule(2), count: Number(rule(3)) };
const expPerThrow = Number(rule(4));
const diePrice = rule(5);
const cellsKept = Number(rule(6));
const firstDice = Number(rule(7));
const throwsPerCompass = Number(rule(8));

const sides = 6;
/** The factor for the rewards of a multiplied throw. */
const multiple = 5;
const [shownInDraw, shownByCompass] = [8, 4];
/** The longest text for a saved path. About sixty cells need 1500 letters. */
const longestPath = 10_000;

/** How many times dice were given until now, counted from a common start. */
const supplies = () =>
  supply.hours
    .split(",")
    .reduce((sum, hour) => sum + Math.round(midnight(now() - 3600 * Number(hour)) / day), 0);

const savedBoard = perPlayer(() => {
  const map: Elem[] = [];
  addCells(map, 1 + 2 * cellsKept, 1);
  return {
    map,
    location: 0,
    level: 1,
    exp: 0,
    compassTimes: 0,
    path: { path: "" },
    diceCount: firstDice,
    remoteDiceCount: 0,
    isFreetimes: 0,
    doubleTimes: 0,
    supplies: supplies(),
    /** The prizes of the lucky draw on the hero's cell. */
    prizes: [] as number[],
    /** The rewards of the lucky compass, until the player has chosen one. */
    offers: [] as Item[],
  };
});
type Board = ReturnType<typeof savedBoard>;

const todayOf = perDay(() => ({ boughtDice: 0, buffPromote: 0 }));

function boardOf(player: Player): Board {
  const board = savedBoard(player);
  const due = board.diceCount + supply.count * (supplies() - board.supplies);
  // Players who have bought more dice keep them.
  board.diceCount = Math.max(board.diceCount, Math.min(supply.most, due));
  board.supplies = supplies();
  return board;
}

/** Gives a player ordinary and remote dice. */
export function giveDice(player: Player, count: number): void {
  const board = boardOf(player);
  board.diceCount += count;
  board.remoteDiceCount += count;
  tell(player);
}

const recordOf = (player: Player) => ({ ...boardOf(player), ...todayOf(player) });

const tell = (player: Player): void => player.push(code.PUSH_TREASURE_HUNT_INFO, recordOf(player));
onEnter(tell);
inform(code.PUSH_TREASURE_HUNT_INFO, recordOf);

const awaitSupply = () =>
  at(now() + secondsUntil(supply.hours, now()), () => {
    everybody().forEach(tell);
    awaitSupply();
  });
awaitSupply();

answer(code.TREASURE_HUNT_SAVE_PATH, (player, { path }) => {
  if (path.length > longestPath) refuse(ReturnCode.failed);
  savedBoard(player).path = { path };
});

answer(code.TREASURE_HUNT_BUY_DICE, (player, { count }) => {
  const [board, today] = [boardOf(player), todayOf(player)];
  if (today.boughtDice + count > findTreasureLv.rows[board.level - 1]!.buyNum) refuse(ReturnCode.noMoreToday);
  take(player, diePrice, count);
  today.boughtDice += count;
  board.diceCount += count;
  return recordOf(player);
});

// Throws

answer(code.TREASURE_HUNT_DICE, (player, { isRemote: face }) => {
  if (face < 0 || face > sides) refuse(ReturnCode.failed);
  const board = boardOf(player);
  const rollPoint = face || 1 + Math.floor(Math.random() * sides);
  const times = face ? payRemote(board) : payOrdinary(board, rollPoint);
  player.push(code.TREASURE_HUNT_ROLL_POINT, { rollPoint });
  board.compassTimes++;
  learn(board);
  board.location += rollPoint;
  const isCharge = eventOf(cellOf(board)) === BUFF3;
  const item = gain(player, arrive(player, board, times));
  if (isCharge) charge(player, board, times);
  keepCells(player, board);
  return { ...recordOf(player), item };
});

function payRemote(board: Board): number {
  if (!board.remoteDiceCount) refuse(ReturnCode.notEnough);
  board.remoteDiceCount--;
  return 1;
}

/** Only ordinary throws use up free throws and multiplied rewards. Returns the factor for the rewards. */
function payOrdinary(board: Board, point: number): number {
  if (!board.diceCount) refuse(ReturnCode.notEnough);
  const isFree = board.isFreetimes > 0 && point % 2 === 0;
  const times = board.doubleTimes > 0 ? multiple : 1;
  if (!isFree) board.diceCount--;
  board.isFreetimes = Math.max(0, board.isFreetimes - 1);
  board.doubleTimes = Math.max(0, board.doubleTimes - 1);
  return times;
}

/** At the last level, the experience stays full. */
function learn(board: Board): void {
  const { exp } = findTreasureLv.rows[board.level - 1]!;
  board.exp += expPerThrow;
  if (board.exp < exp) return;
  const isLast = board.level === findTreasureLv.rows.length;
  board.exp = isLast ? exp : board.exp - exp;
  if (!isLast) board.level++;
}

const cellOf = ({ map, location }: Board): Elem => map.find(({ id }) => id === location)!;

function gain(player: Player, goods: readonly ShowItem[]): Item[] {
  give(player, goods);
  return itemsOf(goods);
}

/** Gives the items on the hero's cell after its event. */
function arrive(player: Player, board: Board, times: number): ShowItem[] {
  const cell = cellOf(board);
  const event = eventOf(cell);
  const found = together(lyingOn(cell, todayOf(player).buffPromote), times);
  happenings[event]?.(board, player);
  // A lucky draw stays on the cell until the player has used it.
  if (event !== DRAW_AWARD) clear(cell);
  const isChest = event === REWARD_BOX1 || event === REWARD_BOX2;
  return isChest ? readDropText(drawPrize(event, board.level).item) : found;
}

const happenings: Partial<Record<FindTreasureEvent, (board: Board, player: Player) => void>> = {
  [BUFF1]: (_, player) => (todayOf(player).buffPromote += 2),
  [BUFF2]: (board) => (board.isFreetimes = 3),
  [BUFF4]: (board) => (board.doubleTimes = 2),
  [DRAW_AWARD]: (board) => (board.prizes = shownPrizes(board.level, shownInDraw)),
  [SPECIAL_DICE]: (board) => (board.remoteDiceCount += 2),
};

/** The hero charges forward and takes all items on the way. Only the last cell starts its event. */
function charge(player: Player, board: Board, times: number): void {
  const found: ShowItem[] = [];
  for (let step = 1; step < chargeLength; step++) {
    board.location++;
    const goods = lyingOn(cellOf(board), todayOf(player).buffPromote);
    if (goods.length) clear(cellOf(board));
    found.push(...goods);
  }
  board.location++;
  const item = gain(player, together([...together(found, times), ...arrive(player, board, times)]));
  player.push(code.TREASURE_HUNT_CHARGE, { location: board.location, item });
}

/** Adds new cells in front of the hero, so that enough are visible during a walk, and removes those far behind. */
function keepCells(player: Player, board: Board): void {
  const { map, location } = board;
  if (map.at(-1)!.id - location >= cellsKept + sides + chargeLength) return;
  board.map = map.filter(({ id }) => id >= location - cellsKept);
  addCells(board.map, cellsKept, board.level);
  tellMap(player);
}

const tellMap = (player: Player): void => player.push(code.TREASURE_HUNT_MAP_CHANGE, recordOf(player));

// The lucky draw

const needDraw = (board: Board) => eventOf(cellOf(board)) === DRAW_AWARD || refuse(ReturnCode.notYet);

inform(code.TREASURE_HUNT_TURN_TABLE_INFO, (player) => {
  const board = boardOf(player);
  needDraw(board);
  return { itemId: board.prizes };
});

answer(code.TREASURE_HUNT_TURN_TABLE, (player) => {
  const board = boardOf(player);
  needDraw(board);
  const prize = drawPrize(DRAW_AWARD, board.level, board.prizes);
  give(player, prize.item);
  clear(cellOf(board));
  tellMap(player);
  return { itemId: prize.id };
});

// The lucky compass

const compassRewards = findTreasureReward.rows.map(({ item, weight }) => ({
  ...readDropText(item)[0]!,
  rate: weight,
}));

const needCompass = (board: Board) => board.compassTimes >= throwsPerCompass || refuse(ReturnCode.notEnough);

inform(code.TREASURE_HUNT_LUCKY_COMPASS_INFO, (player) => {
  const board = boardOf(player);
  needCompass(board);
  if (!board.offers.length) board.offers = itemsOf(someOf(compassRewards, shownByCompass));
  return { items: board.offers };
});

answer(code.TREASURE_HUNT_LUCKY_COMPASS, (player, { awardId }) => {
  const board = boardOf(player);
  needCompass(board);
  const chosen = board.offers[awardId] ?? refuse(ReturnCode.failed);
  board.offers = [];
  board.compassTimes -= throwsPerCompass;
  show(player, give(player, goodsOf([chosen])));
  return recordOf(player);
});
