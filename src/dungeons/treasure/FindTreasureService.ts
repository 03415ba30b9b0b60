import { FindTreasureEvent } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Point } from "#engine/geometry.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import type {
  ChargeRet,
  Elem,
  HPBuyDiceRet,
  HPDiceRet,
  HPLuckyCompassInfo,
  HPLuckyCompassRet,
  HPPushTurnTableInfo,
  HPTreasureHuntInfo,
  Item,
  RolledPoint,
  SavePath,
} from "#schema/TreasureHunt_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { services } from "#shell/start/services.ts";

const { findTreasureBase, findTreasureEvent, findTreasureItems, findTreasureLv } = ConfigType;

/** The id of the rule with the price of a die. */
const priceRule = 5;
const throwsPerCompass = 50;
/** The number of steps in which the compass fills. */
const compassSteps = 5;

/** This red dot appears on the building in the city. */
const dot = "M_TREASURE";

/** The server's data about the treasure board: the cells, the hero's place, and the player's dice. */
export class FindTreasureService extends BaseService {
  static get instance(): FindTreasureService {
    return services.get(this);
  }

  map: Elem[] = [];
  location = 0;
  level = 0;
  exp = 0;
  diceCount = 0;
  remoteDiceCount = 0;
  /** The number of throws that count for the lucky compass. */
  compassTimes = 0;
  /**
   * For `isFreetimes` more throws, an even number makes the throw free. For `doubleTimes` more throws, the rewards are
   * five times as high.
   */
  isFreetimes = 0;
  doubleTimes = 0;
  /** How many tenths more coins the cells give. */
  buffPromote = 0;
  boughtDice = 0;
  mapPath: SavePath | null = null;
  isChoosePath = 0;
  remainingDice = 0;
  /** The rewards of the last throw that were not shown yet. */
  rewardItem: readonly Item[] | null = null;
  /** A charge that was not shown yet. */
  chargeRet: ChargeRet | null = null;
  drawInfo: HPPushTurnTableInfo | null = null;

  /** Whether the hero is walking. The board's window sets this. */
  isMoving = false;

  readonly cubeObj = { width: 100, height: 88 };
  readonly bgObj = { width: 1188, height: 2307 };
  cubeLayerObj = { width: 0, height: 0 };

  // Tables

  getBaseCfgById = (id: number) => JsonTableMgr.getByKey(findTreasureBase, id);
  getEventCfgById = (id: number) => JsonTableMgr.getByKey(findTreasureEvent, id);
  getItemCfgById = (id: number) => JsonTableMgr.getByKey(findTreasureItems, id);
  getLvCfgById = (id: number) => JsonTableMgr.getByKey(findTreasureLv, id);

  get diePrice(): ShowItem {
    return readDropText(this.getBaseCfgById(priceRule)!.value)[0]!;
  }

  /** How many dice the player can still buy today. */
  get diceOnSale(): number {
    return (this.getLvCfgById(this.level)?.buyNum ?? 0) - this.boughtDice;
  }

  /** The number of compasses that can be used, and how far the next one is filled. */
  get compasses(): number {
    return Math.floor(Math.max(0, this.compassTimes) / throwsPerCompass);
  }
  get compassStep(): number {
    const step = throwsPerCompass / compassSteps;
    return Math.floor(Math.max(0, this.compassTimes) / step) % compassSteps;
  }

  /** Whether a throw is not finished: either the server has not answered, or the hero is still walking. */
  get isRolling(): boolean {
    return this.isMoving || MyClient.inst.underWay(code.TREASURE_HUNT_DICE).length > 0;
  }

  /** Whether the hero stands on a lucky draw that was not used yet. */
  get hasDraw(): boolean {
    const cell = this.map.find(({ id }) => id === this.location);
    return cell?.elem[0]?.tiggerId === FindTreasureEvent.DRAW_AWARD;
  }

  /**
   * Whether the player can throw an ordinary or a remote die now. If not, a message or the open lucky draw is shown.
   */
  mayThrow(isRemote = false): boolean {
    const [count, shortage] = isRemote
      ? [this.remoteDiceCount, "遥控骰子数量不足"]
      : [this.diceCount, "骰子数量不足"];
    if (count && this.isRolling) TipsViewSystem.show("正在投掷");
    else if (this.hasDraw && !this.isRolling) openScreen(WindowType.FindTreasureDrawView);
    else if (!count) TipsViewSystem.show(shortage);
    else return true;
    return false;
  }

  /** The position of a cell on the board. */
  convertXY(x: number, y: number): Point {
    const { cubeObj, cubeLayerObj } = this;
    return {
      x: 320 + cubeObj.width * x,
      y: cubeLayerObj.height - (cubeLayerObj.height / 4 + cubeObj.height * y),
    };
  }

  // Requests

  net_info(): void {
    this.question(code.PUSH_TREASURE_HUNT_INFO, {});
  }

  net_save(path: string): void {
    this.mapPath = { path };
    this.always(code.TREASURE_HUNT_SAVE_PATH, { path });
  }

  /** Throws an ordinary die with 0, or a remote die that shows 1 to 6. */
  net_dice(face: number): void {
    this.rpc(code.TREASURE_HUNT_DICE, { isRemote: face });
  }

  net_buyDice(count: number): void {
    this.rpc(code.TREASURE_HUNT_BUY_DICE, { count });
  }

  net_luckInfo(): void {
    this.question(code.TREASURE_HUNT_LUCKY_COMPASS_INFO, {});
  }

  net_luckChoose(position: number): void {
    this.rpc(code.TREASURE_HUNT_LUCKY_COMPASS, { awardId: position });
  }

  net_drawInfo(): void {
    this.question(code.TREASURE_HUNT_TURN_TABLE_INFO, {});
  }

  net_draw(): void {
    this.rpc(code.TREASURE_HUNT_TURN_TABLE, {});
  }

  // What the server says

  getInfoRet(record: HPTreasureHuntInfo): void {
    const { path, ...board } = record;
    this.take({ ...board, mapPath: path });
    EventMgr.dispatch(GameEvent.Update_FindTreasure_Info, record);
  }

  getMapRet(record: HPTreasureHuntInfo): void {
    const { path, ...board } = record;
    const { boughtDice, buffPromote } = this;
    this.take({ ...board, mapPath: path, boughtDice, buffPromote });
    EventMgr.dispatch(GameEvent.Update_FindTreasure_Map, record);
  }

  getDiceNumRet({ rollPoint }: RolledPoint): void {
    EventMgr.dispatch(GameEvent.Get_FindTreasure_Dice_Num, rollPoint);
  }

  getDiceRet(record: HPDiceRet): void {
    const { item, ...board } = record;
    this.take({ ...board, rewardItem: item.length ? item : null });
    EventMgr.dispatch(GameEvent.Get_FindTreasure_Dice_Ret, record);
  }

  getBuyDiceRet({ diceCount, boughtDice }: HPBuyDiceRet): void {
    this.take({ diceCount, boughtDice });
    EventMgr.dispatch(GameEvent.Get_FindTreasure_Dice_Count);
  }

  getChargeRet(record: ChargeRet): void {
    this.chargeRet = record;
  }

  getLuckRet({ items }: HPLuckyCompassInfo): void {
    openScreen(WindowType.FindTreasureLunPanRewardView, shownItems(items));
  }

  getLuckRewardRet(record: HPLuckyCompassRet): void {
    this.take({ compassTimes: record.compassTimes });
    EventMgr.dispatch(GameEvent.Update_FindTreasure_Info, record);
  }

  getDrawInfo(record: HPPushTurnTableInfo): void {
    this.drawInfo = record;
    EventMgr.dispatch(GameEvent.Update_FindTreasure_Draw_Info);
  }

  private take(board: Partial<FindTreasureService>): void {
    Object.assign(this, board);
    const { diceCount, remoteDiceCount, compasses, hasDraw } = this;
    RedMgr.updateValue(dot, hasDraw || diceCount + remoteDiceCount + compasses > 0);
  }
}
register("FindTreasureService", FindTreasureService);
declare module "#declarations/classes.ts" {
  interface Classes {
    FindTreasureService: typeof FindTreasureService;
  }
}

/** Converts items of the server's messages for cells and reward windows. */
export const shownItems = (items: readonly Item[]): ShowItem[] =>
  items.map(({ type, id, quantity }) => ({ type, itemID: id, count: quantity }));

/** Shows the window with a prize of the lucky draw. */
export function showPrize(id: number): void {
  const row = FindTreasureService.instance.getItemCfgById(id);
  if (row) showGain(readDropText(row.item));
}

/** Shows the window with new items, if there are any. */
export function showGain(goods: readonly ShowItem[]): void {
  if (!goods.length) return;
  openScreen(
    WindowType.GainitemView,
    goods.map(({ type, itemID, count }) => ({ type, id: itemID, num: count })),
  );
}
