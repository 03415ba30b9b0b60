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

/** From this stage of the idle chapter on, the gifts of the recruitment sign-in count. */
const recruitSignInStage = 51;
/** The id of the contract commission among the player's entrusted contracts. */
const commissionRight = 10_000;

const usableItems: readonly number[] = [ItemUseType.ITEM_OPEN, ItemUseType.OPTIONAL_PROPS];

/**
 * Events that may change any red dot. All dots are checked again when no such event has come for the given time in
 * milliseconds, so that a burst of events causes only one check. Two seconds after midnight the activities are loaded
 * again, so the check waits until then.
 */
const causes = [
  [2500, [GameEvent.CLIENT_NEW_DAY_UPDATE, GameEvent.ACTIVITY_END]],
  [1000, [GameEvent.closeUI, GameEvent.resourceResult]],
] as const;

/** How many checks run in each frame. All of them together would make slow phones stutter, even during a fight. */
const checksAtOnce = 4;

/** The windows of running fights. */
export const fightWindows = [WindowType.FightView, WindowType.FastFightChapterView];
/** Windows with rewards. New modules are announced after them. */
export const beforeModules: readonly string[] = [
  WindowType.GainitemView,
  WindowType.HookGainitemView,
  WindowType.PlayerUpgradView,
  WindowType.SpeedExplorationView,
  // The results of quick fights
  "FightSettlementExpCopyView",
  "FightSettlementRecommendCopyView",
];
const inTheWay = [...fightWindows, ...beforeModules];

/** Whether the player is busy, so that announcements have to wait. */
export const isBusy = () => {
  const tutorial = classIfLoaded("GuideMgr");
  return tutorial?.inst.isInGuide || inTheWay.some((name) => FairyGUI.isUiShow(name));
};

const levelOf = (module: number) => JsonTableMgr.getByKey(ConfigType.open, module)!.level;

/**
 * Decides when red dots are checked: all of them after entering the game and after events that may change any of them,
 * and some at regular intervals. It also keeps the list of modules that still have to be announced.
 */
export class RedData {
  /** Whether all red dots were checked for the first time. Until then single checks are not needed. */
  static hasStart = false;
  /** Opened modules that still have to be shown, the oldest first. */
  static openMids: number[] = [];
  /** The module that is announced before it opens; 0 for none. */
  static preOpenId = 0;

  /** The checks that are left in the present run. */
  private static left = allChecks;
  private static _idx = 0;
  private static _heroUp = false;
  private static _preSort = 0;
  private static mList?: readonly TableRow<"openTrailer">[];

  /** Called each time the player enters the game. */
  static checkAll(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.onStart, this);
    EventMgr.addEventListener(GameEvent.MODULE_OPEN_CHECK, this.showOpen, this);
    // A reward may have been taken just before the connection was lost.
    for (const event of [GameEvent.MODULE_OPEN_REWARD_UP, GameEvent.LOGINED])
      EventMgr.addEventListener(event, this.checkPreModuleOpen, this);
    TimerManager.ins().doTimer(1000, 0, this.checkRed, this);
    classIfLoaded("SdkUtils")?.addEvent();
    if (MyData.user && MyData.assemblefinish) this.onStart();
  }

  /** Starts the first check after a delay, so that the first screens can open undisturbed. */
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

  /** Begins to listen to events that change red dots. Called after the first check. */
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
    // Some modules may have been open before.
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

  /** Called every second. */
  private static checkRed(): void {
    this._idx++;
    if (!MyData.user) return;
    if (this._idx % 3 === 0) this.checkOften();
    if (this._idx % 60 !== 0) return;
    FairyGUI.checkUI();
    // Some dots depend only on the time of day, for example a supply that is free until noon.
    if (this.hasStart) this.lookAtAll();
  }

  private static checkOften(): void {
    if (this._heroUp) look(() => classNamed("HeroCultivateData").checkEquipRed());
    this._heroUp = false;
    look(...frequentChecks);
  }

  // Items

  /** Called when an item has changed or is gone. */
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

  /**
   * Whether the player can pay a price, given as a list of [kind, id, count]. With `showTip`, a notice names the first
   * thing that is missing.
   */
  static checkCostEnough(costs: readonly (readonly number[])[] | null | undefined, showTip = false): boolean {
    return (
      costs?.every(([, id, count]) => serviceNamed("BagService").checkEnough(id, count, showTip)) ?? false
    );
  }

  // Openings of modules

  /** Shows that a module has opened while the player is playing. */
  private static onModuleOpen({ data: { id, open, flyIcon } }: EngineEvent<TableRow<"open">>): void {
    this.checkPreModuleOpen();
    if (!flyIcon || open !== 1) return;
    // If several modules open at once, the last one is reported first.
    this.openMids = [id, ...this.openMids].toSorted((a, b) => levelOf(a) - levelOf(b));
    this.showOpenSoon();
  }

  static showOpenSoon(): void {
    TimerManager.ins().doTimer(500, 1, this.showOpen, this);
  }

  /**
   * Shows the modules that have opened. If the player is busy, that waits for the next occasion. If the window is
   * open, it either shows the new module by itself, or it is showing the trailer and must not be interrupted.
   */
  static showOpen(): void {
    const { ModuleOpenEffect } = WindowType;
    if (!this.openMids.length) return;
    if (!isBusy() && !FairyGUI.isUiShow(ModuleOpenEffect)) FairyGUI.open([ModuleOpenEffect, 1]);
  }

  /**
   * Chooses the module to announce: the next one that still has something for the player. It never goes back to an
   * earlier one.
   */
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
