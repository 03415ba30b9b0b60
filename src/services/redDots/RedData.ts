import { classIfLoaded, classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ItemBagType, ItemUseType } from "#declarations/items.ts";
import { TriggerConditionType } from "#declarations/triggers.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded, serviceNamed } from "#shell/start/services.ts";
import { callInvalidate200 } from "#shell/util/deferredCalls.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { OpenService } from "../opening/OpenService.ts";
import { isThrough } from "../opening/trailers.ts";
import { TriggerService } from "../triggers/TriggerService.ts";
import { allChecks, checksByItem, checksByUseWay, frequentChecks, look } from "./redDotChecks.ts";
import { RedMgr } from "./RedMgr.ts";

/** The stage of the idle chapter from which the gifts of a recruitment sign-in count. */
const recruitSignInStage = 51;
/** The right to the contract commission, among the player's entrusted contracts. */
const commissionRight = 10_000;

const usableItems: readonly number[] = [ItemUseType.ITEM_OPEN, ItemUseType.OPTIONAL_PROPS];

/**
 * What may change any red dot, and for how many milliseconds it has to be quiet before all of them are looked at again: a
 * burst costs one look. Activities are read anew two seconds into the day.
 */
const causes = [
  [2500, [GameEvent.CLIENT_NEW_DAY_UPDATE, GameEvent.ACTIVITY_END]],
  [1000, [GameEvent.closeUI, GameEvent.resourceResult]],
] as const;

/** So many checks come in each frame: together they would make a slow phone halt, in the midst of a fight as well. */
const checksAtOnce = 4;

/** Windows that the showing of what was reached waits for. */
const inTheWay = [
  WindowType.FightView,
  WindowType.GainitemView,
  WindowType.HookGainitemView,
  WindowType.PlayerUpgradView,
  WindowType.SpeedExplorationView,
];

/** Whether the player should not be told of anything else now. */
export const isBusy = () => {
  const tutorial = classIfLoaded("GuideMgr");
  return tutorial?.inst.isInGuide || inTheWay.some((name) => FairyGUI.isUiShow(name));
};

const levelOf = (module: number) => JsonTableMgr.getByKey(ConfigType.open, module)!.level;

/**
 * Decides when the features look at their red dots: all of them when the player has come into the game and after whatever
 * may change any of them, some as time passes. It also keeps which modules are still to be announced.
 */
export class RedData {
  /** Whether all red dots were looked at. Before that no single one needs to be. */
  static hasStart = false;
  /** Modules that have opened and wait to be shown, the oldest first. */
  static openMids: number[] = [];
  /** The module that is announced before it opens, 0 for none. */
  static preOpenId = 0;

  /** The rest of the present look at all red dots. */
  private static left = allChecks;
  private static _idx = 0;
  private static _heroUp = false;
  private static _preSort = 0;
  private static mList?: readonly TableRow<"openTrailer">[];

  /** Called at every entry into the game. */
  static checkAll(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.onStart, this);
    EventMgr.addEventListener(GameEvent.MODULE_OPEN_CHECK, this.showOpen, this);
    // A reward may have been taken as the connection was lost.
    for (const event of [GameEvent.MODULE_OPEN_REWARD_UP, GameEvent.LOGINED])
      EventMgr.addEventListener(event, this.checkPreModuleOpen, this);
    TimerManager.ins().doTimer(1000, 0, this.checkRed, this);
    classIfLoaded("SdkUtils")?.addEvent();
    if (MyData.user && MyData.assemblefinish) this.onStart();
  }

  /** All red dots are looked at once, when the first screens have had their time. */
  static onStart(): void {
    const timers = TimerManager.ins();
    if (!this.hasStart && !timers.isExists(this.start, this)) timers.doTimer(1500, 1, this.start, this);
  }

  private static start(): void {
    this.hasStart = true;
    this.lookAtAll();
    look(
      () => this.watch(),
      () => this.checkPreModuleOpen(),
    );
  }

  private static lookAtAll(): void {
    this.left = allChecks;
    TimerManager.ins().doFrame(1, Math.ceil(allChecks.length / checksAtOnce), this.lookOn, this);
  }

  private static lookOn(): void {
    if (MyData.user) look(...this.left.slice(0, checksAtOnce));
    this.left = this.left.slice(checksAtOnce);
  }

  /** Follows what red dots depend on, from the first look at them on. */
  static watch(): void {
    for (const [pause, events] of causes) {
      const lookAgain = () => this.lookAtAll();
      for (const event of events)
        EventMgr.addEventListener(event, () => TimerManager.ins().doTimer(pause, 1, lookAgain, this), this);
    }
    const stage = { type: TriggerConditionType.HOOK_LEVEL, key: 0, value: recruitSignInStage };
    TriggerService.instance.createTrigger([stage], (isReached) => {
      if (isReached) look(() => classNamed("ActivityService").updateLimitRecruitRed());
    });
    OpenService.instance.on("change", ({ data: [module] }) => RedMgr.openModuleTips(module), this);
    // Some may have opened before.
    for (const module of OpenService.instance.opens.keys()) RedMgr.openModuleTips(module);
    OpenService.instance.on("opened", this.onModuleOpen, this);
    const listen = (event: EventName, handler: () => void) => EventMgr.addEventListener(event, handler, this);
    listen(GameEvent.RED_PACKAGE_INFO_UP, () => {
      classNamed("RedPData").checkMoneyGet();
      classNamed("RedPData").checkRedCount();
    });
    listen(GameEvent.equipUpdate, () => (this._heroUp = true));
    listen(GameEvent.COMMON_TASK, () => callInvalidate200(this.checkCommonTaskRed, this));
    listen(GameEvent.UPDATE_INFO_COMMISSION, this.checkCommissionRed);
    listen(GameEvent.JSON_INFO_KILL_CUBE, () => classNamed("ActivityService").checkKillCubeRed());
  }

  private static checkCommonTaskRed(): void {
    look(() => serviceNamed("WarBreakService").updateWarBreakRed());
    this.checkNonRechargeRed();
  }

  static checkNonRechargeRed(): void {
    serviceNamed("ActivityService").checkNonRechargeRed();
  }

  static checkCommissionRed(): void {
    const isLit = !MyData.user.json?.contractEntrust?.[commissionRight];
    if (RedMgr.getTips("V_RIGHT_COMMISSION") !== isLit) RedMgr.updateValue("V_RIGHT_COMMISSION", isLit);
  }

  /** Every second. */
  private static checkRed(): void {
    this._idx++;
    if (!MyData.user) return;
    if (this._idx % 3 === 0) this.checkOften();
    if (this._idx % 60 !== 0) return;
    FairyGUI.checkUI();
    // Some depend on the hour alone, as a supply that is free until noon.
    if (this.hasStart) this.lookAtAll();
  }

  private static checkOften(): void {
    if (this._heroUp) look(() => classNamed("HeroCultivateData").checkEquipRed());
    this._heroUp = false;
    look(...frequentChecks);
  }

  // Items

  /** An item has changed, or is gone. */
  static itemUpdate(id: number, isRemoved = false): void {
    const item = JsonTableMgr.getByKey(ConfigType.item, id);
    if (!item) return;
    for (const check of [checksByUseWay[item.useway], checksByItem[id]]) if (check) look(check);
    if (item.bagtype === ItemBagType.EQUIP) {
      const equipment = JsonTableMgr.getByKey(ConfigType.equipment, id);
      if (equipment) look(() => serviceNamed("SmithyService").updateRedByType(equipment.type));
    } else if (item.bagtype === ItemBagType.ITEM) {
      if (!isRemoved && usableItems.includes(item.usetype)) this.lightBag();
    } else if (item.bagtype === ItemBagType.CARRIER && item.usetype === ItemUseType.CARRIER_COMPOUND) {
      look(() => classNamed("BagService").updateBagCoreRed());
    }
  }

  private static lightBag(): void {
    if (RedMgr.getTips("V_BAG_ITEM")) return;
    RedMgr.updateValue("V_BAG_ITEM", true);
    const bag = serviceIfLoaded("BagService");
    if (bag) bag.isClickTab2 = false;
  }

  /** Whether the player has all of a price, of entries of kind, id and count. With `showTip` the first shortage is told. */
  static checkCostEnough(costs: readonly (readonly number[])[] | null | undefined, showTip = false): boolean {
    return (
      costs?.every(([, id, count]) => serviceNamed("BagService").checkEnough(id, count, showTip)) ?? false
    );
  }

  // Openings of modules

  /** A module has opened during play, which is shown. */
  private static onModuleOpen({ data: { id, open, flyIcon } }: EngineEvent<TableRow<"open">>): void {
    this.checkPreModuleOpen();
    if (!flyIcon || open !== 1) return;
    // Of those that open at once, triggers tell the last one first.
    this.openMids = [id, ...this.openMids].toSorted((a, b) => levelOf(a) - levelOf(b));
    this.showOpenSoon();
  }

  static showOpenSoon(): void {
    TimerManager.ins().doTimer(500, 1, this.showOpen, this);
  }

  /**
   * Shows what has opened, unless the player is busy: then it waits for the next occasion. A notice that is on show comes
   * to it by itself, and the trailer, which is the same window, is not taken away.
   */
  static showOpen(): void {
    const { ModuleOpenEffect } = WindowType;
    if (!this.openMids.length) return;
    if (!isBusy() && !FairyGUI.isUiShow(ModuleOpenEffect)) FairyGUI.open([ModuleOpenEffect, 1]);
  }

  /** Chooses the module to announce: the next one that still has something for the player, never an earlier one again. */
  static checkPreModuleOpen(): void {
    this.mList ??= (JsonTableMgr.getList(ConfigType.openTrailer) ?? []).toSorted((a, b) => a.sort - b.sort);
    const next = this.mList.find((row) => row.sort >= this._preSort && !isThrough(row));
    this.preOpenId = next?.openid ?? 0;
    if (next) this._preSort = next.sort;
    EventMgr.dispatch(GameEvent.MODULE_OPEN_ID_UP);
  }
}

register("RedData", RedData);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedData: typeof RedData;
  }
}
