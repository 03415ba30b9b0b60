// The treasure board, on which the player throws dice.
import { repeated, required } from "./message.ts";

export const HPTreasureHuntInfo = () => ({
  /** The cells of the board with their events. */
  map: repeated.message(1, Elem),
  /** The cell the player stands on, an `id` of `map`. */
  location: required.int32(2),
  /**
   * The treasure level, a row id of the table `findTreasureLv` (experience needed, dice that may be bought
   * per day).
   */
  level: required.int32(3),
  /** Experience within the level. */
  exp: required.int32(4),
  /**
   * The compass counter: every full 50 is one compass reward to choose; the compass shows `compassTimes` / 10
   * modulo 5 as its filling.
   */
  compassTimes: required.int32(5),
  isChoosePath: required.int32(6),
  remainingDice: required.int32(7),
  /** The board's layout as last saved by the client. */
  path: required.message(8, SavePath),
  /** Remote-controlled dice held. */
  remoteDiceCount: required.int32(9),
  /** Normal throws left that are free when they show an even number. */
  isFreetimes: required.int32(10),
  /** Normal throws left whose rewards are multiplied by 5. */
  doubleTimes: required.int32(11),
  /** Normal dice held. */
  diceCount: required.int32(12),
  /** Dice bought today. */
  boughtDice: required.int32(13),
  /** The bonus on treasure coins, in steps of 10 percent. */
  buffPromote: required.int32(14),
});
export interface HPTreasureHuntInfo extends ReturnType<typeof HPTreasureHuntInfo> {}

export const SavePath = () => ({
  /**
   * JSON text: an array of cells, each an object with `id` (the cell), `x` (column, -5 to 5) and `y` (row,
   * growing along the path), in path order; the empty text before the first save.
   */
  path: required.string(1),
});
export interface SavePath extends ReturnType<typeof SavePath> {}

export const Elem = () => ({
  /** The cell; the start cell 0 never shows an event. */
  id: required.int32(1),
  /** The cell's contents; the first entry gives its event and items. */
  elem: repeated.message(2, ElemIndex),
});
export interface Elem extends ReturnType<typeof Elem> {}

export const ElemIndex = () => ({
  index: required.int32(1),
  /**
   * The cell's event, a row id of the table `findTreasureEvent` and a value of the client's
   * `FindTreasureEvent`: 1 empty, 2 hero experience, 3 items, 4 to 7 four buffs, 8 the turn table, 9 a
   * remote-controlled die, 10 and 11 two reward boxes, 12 a fork.
   */
  tiggerId: required.int32(2),
  /** The items lying on the cell. */
  items: repeated.message(3, Item),
});
export interface ElemIndex extends ReturnType<typeof ElemIndex> {}

export const Arrived = () => ({
  location: required.int32(1),
});
export interface Arrived extends ReturnType<typeof Arrived> {}

export const HPDice = () => ({
  /** 0 for a normal throw; 1 to 6 for a remote-controlled die set to that number. */
  isRemote: required.int32(1),
});
export interface HPDice extends ReturnType<typeof HPDice> {}

export const RolledPoint = () => ({
  /** The number thrown; the player moves that many cells. */
  rollPoint: required.int32(1),
});
export interface RolledPoint extends ReturnType<typeof RolledPoint> {}

export const HPDiceRet = () => ({
  /** The cell reached. */
  location: required.int32(1),
  level: required.int32(2),
  exp: required.int32(3),
  diceCount: required.int32(4),
  remoteDiceCount: required.int32(5),
  isFreetimes: required.int32(6),
  doubleTimes: required.int32(7),
  /** The rewards of the cell reached, shown when the move ends. */
  item: repeated.message(8, Item),
  buffPromote: required.int32(9),
  compassTimes: required.int32(10),
});
export interface HPDiceRet extends ReturnType<typeof HPDiceRet> {}

export const ChargeRet = () => ({
  location: required.int32(1),
  /** The rewards collected along a charge of 5 cells. */
  item: repeated.message(2, Item),
});
export interface ChargeRet extends ReturnType<typeof ChargeRet> {}

export const HPChoosePath = () => ({
  index: required.int32(1),
});
export interface HPChoosePath extends ReturnType<typeof HPChoosePath> {}

export const Item = () => ({
  /** The item. */
  id: required.int32(1),
  /** The item's kind, as `ItemType` of a reward item. */
  type: required.int32(2),
  /** The count. */
  quantity: required.int32(3),
});
export interface Item extends ReturnType<typeof Item> {}

export const HPBuyDice = () => ({
  /** Dice to buy; at most the level's daily number less `boughtDice`. */
  count: required.int32(1),
});
export interface HPBuyDice extends ReturnType<typeof HPBuyDice> {}

export const HPBuyDiceRet = () => ({
  /** Normal dice held after the purchase. */
  diceCount: required.int32(1),
  /** Dice bought today after the purchase. */
  boughtDice: required.int32(2),
});
export interface HPBuyDiceRet extends ReturnType<typeof HPBuyDiceRet> {}

export const HPLuckyCompassInfo = () => ({
  /** The compass rewards to choose from. */
  items: repeated.message(1, Item),
});
export interface HPLuckyCompassInfo extends ReturnType<typeof HPLuckyCompassInfo> {}

export const HPLuckyCompass = () => ({
  /** The position of the chosen reward in the list of `HPLuckyCompassInfo`, counted from 0. */
  awardId: required.int32(1),
});
export interface HPLuckyCompass extends ReturnType<typeof HPLuckyCompass> {}

export const HPLuckyCompassRet = () => ({
  /** The compass counter after the reward. */
  compassTimes: required.int32(1),
});
export interface HPLuckyCompassRet extends ReturnType<typeof HPLuckyCompassRet> {}

export const HPPushTurnTableInfo = () => ({
  /** The turn table's eight prizes in the order of its positions. */
  itemId: repeated.int32(1),
});
export interface HPPushTurnTableInfo extends ReturnType<typeof HPPushTurnTableInfo> {}

export const TurnTableRet = () => ({
  /** The prize won, one of the eight. */
  itemId: required.int32(1),
});
export interface TurnTableRet extends ReturnType<typeof TurnTableRet> {}
