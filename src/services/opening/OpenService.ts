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

/** The id of a module. Windows also pass their own names; everything that is not a module counts as open. */
type Id = number | string | null | undefined;

interface OpenModule {
  cfg: OpenRow;
  /** The conditions for opening, and the trigger that watches them. */
  condition: readonly Condition[];
  triggerCode: number;
  /** Whether all conditions are met. */
  status: boolean;
  /** Whether the module exists on this device and the server has not switched it off. */
  enabled: boolean;
  /** Whether the game itself allows its use at the moment. */
  activite: boolean;
  /** The modules that contain it. One of them has to be open as well. */
  parents: readonly number[];
  childs: number[];
}

/**
 * Knows which modules are open for the player, and why others are not. When a module changes, two events are sent: one
 * that is named by its id, with the new state, and "change" with id and state. When the conditions of a module are
 * met, "opened" follows with its row.
 */
export class OpenService extends BaseService {
  static get instance(): OpenService {
    return services.get(this);
  }

  readonly opens = new Map<number, OpenModule>();
  /** The operator's settings for single modules. They override all conditions. */
  defaults: Record<number | string, { value: number }> = {};
  /** The modules that the server has switched off with its last list. */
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

  /** Adds a condition: the player has to be online for some time. */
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

  /** Whether a module is open. If it is closed, `showTip` tells the player why. */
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

  /** If all modules that contain this one are closed, returns the first of them. */
  private closedParent(id: Id): number | undefined {
    const parents = this.opens.get(Number(id))?.parents ?? [];
    return parents.some((parent) => this.checkOpen(parent)) ? undefined : parents[0];
  }

  /**
   * Whether the player has reached the requirements of a module, even if something else keeps it closed. Days are
   * counted from the creation of the role: a new role on an old server has only a few red dots at first.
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

  /**
   * The first requirement that is not met, as a sentence or a short note. If only the surrounding module is closed, it
   * is a requirement of that one.
   */
  getOpenTips(id: Id, isNote = false): string {
    const parent = this.opens.get(Number(id))?.status ? this.closedParent(id) : undefined;
    return parent ? this.getOpenTips(parent, isNote) : lockText(this.rowOf(id), isNote ? "note" : "text");
  }

  /** The same in the older wording, which names the day first. */
  static getOpenTips(id: Id): string {
    return lockText(this.instance.rowOf(id), "old");
  }

  /** The name of a module with the missing level and day; empty if the module is closed for another reason. */
  getClickOpenTips(id: Id): string {
    return tapText(this.rowOf(id));
  }

  /** The text for a tap on a closed module. */
  whyClosed(id: Id): string {
    return this.getClickOpenTips(id) || this.getOpenTips(id);
  }

  private rowOf(id: Id): OpenRow | undefined {
    return this.opens.get(Number(id))?.cfg;
  }

  getOpenInfo(): ReadonlyMap<number, OpenModule> {
    return this.opens;
  }

  /** The first condition that is not met at the moment. */
  getOpenConditionById(id: Id): Condition | undefined {
    const triggers = TriggerService.instance;
    return this.opens.get(Number(id))?.condition.find((one) => !triggers.getConditionStatus(one));
  }

  /** All conditions of a module, and whether each is met. */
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

  /** Reports the state of a module, then of the modules inside it. */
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
   * The server sends the modules that are switched off now. An empty list switches on the modules of the last list.
   * Modules from earlier lists stay off if the last list did not contain them.
   */
  private onFunctionsClosed({ params: ids }: { params: readonly number[] }): void {
    const isOn = !ids.length;
    for (const id of isOn ? this.closeList : ids) this.setOpenEnabled(id, isOn);
    this.closeList = ids;
  }

  /**
   * Switches a module on or off, together with the modules inside it. Those that also lie in another open module stay
   * on.
   */
  setOpenEnabled(id: number, isOn: boolean): void {
    const module = this.opens.get(id);
    if (!module) return;
    module.enabled = isOn;
    this.tell(id);
    for (const child of module.childs) this.setOpenEnabled(child, isOn || this.checkOpen(child));
  }

  /** Closes a module for reasons of the game, or ends that. The other conditions still apply. */
  setOpenActivite(id: number, isActive: boolean): void {
    const module = this.opens.get(id);
    if (!module) return;
    module.activite = isActive;
    this.noticeOpen(id);
  }
}

/** Whether the module exists on this kind of device. */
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
