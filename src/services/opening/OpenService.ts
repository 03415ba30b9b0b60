import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TriggerConditionType as Type } from "#declarations/triggers.ts";
import { runtime, system } from "#engine/device.ts";
import type { EngineEvent, Listener } from "#engine/Emitter.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { getCreateUserDays } from "#shell/util/dayCounts.ts";
import { type Condition, TriggerEvent, TriggerService } from "../triggers/TriggerService.ts";
import { lockText, type OpenRow, requirements, switchedOff, tapText } from "./lockTexts.ts";

/** The id of a module. Windows ask with their own names as well: what is no module is open. */
type Id = number | string | null | undefined;

interface OpenModule {
  cfg: OpenRow;
  /** What the module waits for, and the trigger that watches it. */
  condition: readonly Condition[];
  triggerCode: number;
  /** Whether all of that has been reached. */
  status: boolean;
  /** Whether the module exists here and the server has not switched it off. */
  enabled: boolean;
  /** Whether the game itself lets it be used. */
  activite: boolean;
  /** One of these must be open as well. */
  parents: readonly number[];
  childs: number[];
}

/**
 * Which modules of the game are open for the player, and why the others are not. Each change of a module is an event
 * named by its id, with the new state as data, and a "change" with the id and the state. When a module gets what it
 * waits for, "opened" follows with its row.
 */
export class OpenService extends BaseService {
  static get instance(): OpenService {
    return services.get(this);
  }

  readonly opens = new Map<number, OpenModule>();
  /** The operator's word on single modules, before all conditions. */
  defaults: Record<number | string, { value: number }> = {};
  /** What the server switched off last. */
  closeList: readonly number[] = [];
  private readonly triggerCodes = new Map<number, number>();

  override onInit(): void {
    for (const cfg of JsonTableMgr.getList(ConfigType.open) ?? []) this.registerOpen(cfg);
    for (const [id, { parents }] of this.opens) {
      for (const parent of parents) this.opens.get(parent)?.childs.push(id);
    }
  }

  private registerOpen(cfg: OpenRow): void {
    this.opens.set(cfg.id, {
      cfg,
      condition: requirements.map(({ type, column }) => ({ type, key: 0, value: cfg[column] })),
      triggerCode: 0,
      status: false,
      enabled: cfg.open === 1 && existsHere(cfg),
      activite: true,
      parents: cfg.containerId ? cfg.containerId.split("|").map(Number) : [],
      childs: [],
    });
  }

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.UPDATEINFO_FUNCTION_CLOSED, this.onFunctionsClosed, this);
    TriggerService.instance.on(TriggerEvent.CHANGE, this.onOpenTrigger, this);
    for (const id of this.opens.keys()) this.startOpen(id);
  }

  private startOpen(id: number): void {
    const module = this.opens.get(id)!;
    const trigger = TriggerService.instance.createTrigger(module.condition);
    module.triggerCode = trigger.hashCode;
    module.status = trigger.isTrigger;
    this.triggerCodes.set(trigger.hashCode, id);
  }

  /** Lets a module wait for some time online as well. */
  registerOpenByPlatform(id: number, seconds: number): void {
    const module = this.opens.get(id);
    if (!module) return;
    TriggerService.instance.removeTrigger(module.triggerCode);
    this.triggerCodes.delete(module.triggerCode);
    const online = { type: Type.USER_ONLINE_SECONDS, key: 0, value: seconds };
    module.condition = [...module.condition, online];
    this.startOpen(id);
  }

  // Questions

  /** Whether a module is open. With `showTip` a closed one says what it waits for. */
  checkOpen(id: Id, showTip = false): boolean {
    if (!id) return true;
    const module = this.opens.get(Number(id));
    const fixed = this.defaults[id];
    if (module?.cfg.open === 0 || (fixed && !fixed.value)) {
      if (showTip) toast(switchedOff());
      return false;
    }
    if (fixed || !module) return true;
    const isReady = module.status && module.enabled && module.activite && !this.closedParent(id);
    if (!isReady && showTip) toast(this.getOpenTips(id));
    return isReady;
  }

  /** The first of the modules in which this one lies, when all of them are closed. */
  private closedParent(id: Id): number | undefined {
    const parents = this.opens.get(Number(id))?.parents ?? [];
    return parents.some((parent) => this.checkOpen(parent)) ? undefined : parents[0];
  }

  /**
   * Whether the player has come far enough for a module, whatever else keeps it closed. The day is the role's own, not
   * the server's: a new role on an old server begins with few red dots.
   */
  checkOpenWuXian(id: Id): boolean {
    if (!id) return true;
    const row = this.rowOf(id);
    const { user } = MyData;
    if (!row?.open || !user) return false;
    return (
      user.level >= row.level && user.vip >= row.vip && (row.time <= 1 || getCreateUserDays() >= row.time)
    );
  }

  /** What a closed module waits for first, if asked for as a short note. It may be what another one waits for in which it lies. */
  getOpenTips(id: Id, isNote = false): string {
    const parent = this.opens.get(Number(id))?.status ? this.closedParent(id) : undefined;
    return parent ? this.getOpenTips(parent, isNote) : lockText(this.rowOf(id), isNote ? "note" : "text");
  }

  /** The same as it was once worded, with the day first. */
  static getOpenTips(id: Id): string {
    return lockText(this.instance.rowOf(id), "old");
  }

  /** The name of a module with the level and day that it still waits for; empty when something else keeps it closed. */
  getClickOpenTips(id: Id): string {
    return tapText(this.rowOf(id));
  }

  /** What whoever taps a closed module is told. */
  whyClosed(id: Id): string {
    return this.getClickOpenTips(id) || this.getOpenTips(id);
  }

  private rowOf(id: Id): OpenRow | undefined {
    return this.opens.get(Number(id))?.cfg;
  }

  getOpenInfo(): ReadonlyMap<number, OpenModule> {
    return this.opens;
  }

  /** The first condition that is not met now. */
  getOpenConditionById(id: Id): Condition | undefined {
    const triggers = TriggerService.instance;
    return this.opens.get(Number(id))?.condition.find((one) => !triggers.getConditionStatus(one));
  }

  /** Each condition of a module, and whether it is met. */
  getOpenConditionStatus(id: Id): { contion: Condition; status: boolean }[] | undefined {
    const module = this.opens.get(Number(id));
    const trigger = module && TriggerService.instance.getTrigger(module.triggerCode);
    if (!trigger) return undefined;
    const holds = trigger.getCondtionStatus();
    return module.condition.map((contion, index) => ({ contion, status: holds[index] }));
  }

  // Listeners

  listenOpen(id: number | string, handler: Listener<boolean>, owner: object): void {
    this.on(String(id), handler, owner);
  }

  onceOpen(id: number | string, handler: Listener<boolean>, owner: object): void {
    this.once(String(id), handler, owner);
  }

  removeListen(id: number | string, handler: Listener<boolean>, owner: object): void {
    this.off(String(id), handler, owner);
  }

  // Changes

  private onOpenTrigger({ data: { triggerCode, status } }: EngineEvent<TriggerEvent>): void {
    const id = this.triggerCodes.get(triggerCode);
    if (id === undefined) return;
    const module = this.opens.get(id)!;
    module.status = status;
    this.noticeOpen(id);
    if (status) this.emit("opened", module.cfg);
  }

  /** Tells the state of a module, then that of the modules inside it. */
  private noticeOpen(id: number): void {
    this.tell(id);
    for (const child of this.opens.get(id)!.childs) this.noticeOpen(child);
  }

  private tell(id: number): void {
    const isOpen = this.checkOpen(id);
    this.emit(String(id), isOpen);
    this.emit("change", [id, isOpen]);
  }

  /**
   * The server names the modules that are switched off now. An empty list switches on those of the last list; what an
   * earlier one named and the last did not stays off.
   */
  private onFunctionsClosed({ params: ids }: { params: readonly number[] }): void {
    const isOn = !ids.length;
    for (const id of isOn ? this.closeList : ids) this.setOpenEnabled(id, isOn);
    this.closeList = ids;
  }

  /** Switches a module on or off, and with it the modules that have no other open parent. */
  setOpenEnabled(id: number, isOn: boolean): void {
    const module = this.opens.get(id);
    if (!module) return;
    module.enabled = isOn;
    this.tell(id);
    for (const child of module.childs) this.setOpenEnabled(child, isOn || this.checkOpen(child));
  }

  /** Closes a module for as long as the game wants, or opens it again; what else it waits for still counts. */
  setOpenActivite(id: number, isActive: boolean): void {
    const module = this.opens.get(id);
    if (!module) return;
    module.activite = isActive;
    this.noticeOpen(id);
  }
}

/** Whether a module is made for this runtime, system and platform. */
function existsHere({ runtime: runtimes, os, os_black, plat }: OpenRow): boolean {
  const accepts = (list: readonly unknown[] | null | undefined, value: unknown) =>
    !list?.length || list.includes(value);
  return (
    accepts(runtimes, runtime()) &&
    accepts(os, system()) &&
    !os_black?.includes(system()) &&
    accepts(plat, Number(MyData.pid))
  );
}

export function toast(text: string): void {
  classIfLoaded("TipsViewSystem")?.show(text);
}

register("OpenService", OpenService);
declare module "#declarations/classes.ts" {
  interface Classes {
    OpenService: typeof OpenService;
  }
}
