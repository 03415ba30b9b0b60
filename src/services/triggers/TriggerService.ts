import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import {
  passCode,
  Trigger,
  type TriggerCondition,
  TriggerConditionType as Type,
} from "#declarations/triggers.ts";
import { guarded } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { code } from "#schema/HP_proto.ts";
import type { ItemInfo } from "#schema/Item_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed, services } from "#shell/start/services.ts";
import { getBeginDays } from "#shell/util/dayCounts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** A condition: its kind, the item for conditions about items, and the value to compare with. */
export type Condition = Pick<TriggerCondition, "type" | "key" | "value">;

/** The event that the service sends when the state of a trigger changes. */
export class TriggerEvent {
  static readonly CHANGE = "change";

  constructor(
    readonly triggerCode: number,
    readonly status: boolean,
  ) {}
}

const mostConditions = 22;

/** Conditions of these types hold while the present value is below theirs. All others hold from their own value on. */
const upperBounds: readonly Type[] = [Type.ITEM_LESS, Type.ITEM_WHEN];

const heldItems = (id: number) => serviceNamed("BagService").getItemCount(id);

/**
 * Watches conditions on the player's state. It reports when all conditions of a trigger hold, and when that ends. A
 * changed value is compared only with conditions of its own type.
 */
export class TriggerService extends BaseService {
  static get instance(): TriggerService {
    return services.get(this);
  }

  static readonly TRIGGER_CHANGED = "triggerChanged";
  static readonly TRIGGER_PASS = "triggerPass";
  static readonly TRIGGER_UNPASS = "triggerUnpass";

  private readonly triggerMap = new Map<number, Trigger>();
  /** The newest condition of each type and key; the others are linked to it. */
  private readonly conditionMap = new Map<Type, Map<number, TriggerCondition>>();
  /** The server's present day. It is not known before the first push with the player's data. */
  private beginDays = NaN;

  /** Functions that read the present value for a type of condition. Conditions of other types never hold. */
  private readonly measures: Partial<Record<Type, (key: number) => number>> = {
    [Type.PALYER_LEVEL]: () => MyData.user?.level ?? 0,
    [Type.VIP_LEVEL]: () => MyData.user?.vip ?? 0,
    [Type.HOOK_LEVEL]: () => MyData.user?.barrierID ?? 0,
    [Type.ITEM_THAN]: heldItems,
    [Type.ITEM_LESS]: heldItems,
    [Type.OPEN_SERVER_DAY_THEN]: () => this.beginDays,
    [Type.USER_ONLINE_SECONDS]: () =>
      MyData.user ? Math.trunc(MyData.user.onlineSeconds + frames.now / 1000) : 0,
  };

  override onStart(): void {
    const listen = (event: EventName, handler: (event: { params: any }) => void) =>
      EventMgr.addEventListener(event, handler, this);
    listen(GameEvent.playerLevelDataResult, () => this.measure(Type.PALYER_LEVEL));
    listen(GameEvent.rechargeDataResult, () => this.measure(Type.VIP_LEVEL));
    listen(GameEvent.barrierDataResult, () => this.measure(Type.HOOK_LEVEL));
    listen(code.PLAYER_INFO_SYNC_S, this.onPlayer);
    listen(GameEvent.updateItems, ({ params }) => {
      for (const item of params as readonly ItemInfo[]) this.onItem(item);
    });
    listen(GameEvent.updateItem, ({ params }) => this.onItem(params, true));
    TimerManager.ins().doTimer(1000, 0, this.onSecond, this);
  }

  private onPlayer(): void {
    this.beginDays = getBeginDays();
    this.measure(Type.PALYER_LEVEL);
    this.measure(Type.VIP_LEVEL);
    this.measure(Type.HOOK_LEVEL);
    this.measure(Type.USER_ONLINE_SECONDS);
    this.measure(Type.OPEN_SERVER_DAY_THEN);
  }

  /** Triggers of the type ITEM_WHEN are called for every change of the item. */
  private onItem({ itemID, count }: ItemInfo, isSingle = false): void {
    this.compare(Type.ITEM_THAN, itemID, count);
    this.compare(Type.ITEM_LESS, itemID, count);
    this.compare(Type.ITEM_WHEN, 0, itemID, isSingle);
  }

  private onSecond(): void {
    this.measure(Type.USER_ONLINE_SECONDS);
    const today = getBeginDays();
    if (!(today > this.beginDays)) return;
    this.beginDays = today;
    this.measure(Type.OPEN_SERVER_DAY_THEN);
  }

  // Triggers

  /**
   * The callback gets the new state of the trigger after each change. It may be called before this function returns.
   */
  createTrigger(conditions: readonly Condition[], onChange?: (passes: boolean) => void): Trigger {
    if (conditions.length > mostConditions)
      throw new Error(`A trigger has ${conditions.length} conditions, more than ${mostConditions}`);
    const trigger = new Trigger(conditions.length, onChange);
    this.triggerMap.set(trigger.hashCode, trigger);
    for (const [index, { type, key, value }] of conditions.entries()) {
      const condition: TriggerCondition = { type, key, value, index, trigger };
      trigger.$condition.push(condition);
      this.link(condition);
      this.measure(type, key);
    }
    return trigger;
  }

  removeTrigger(triggerCode: number): void {
    for (const condition of this.triggerMap.get(triggerCode)?.$condition ?? []) this.unlink(condition);
    this.triggerMap.delete(triggerCode);
  }

  getTrigger(triggerCode: number): Trigger | undefined {
    return this.triggerMap.get(triggerCode);
  }

  /** The conditions of a trigger that hold, as bits; −1 if there is no such trigger. */
  getTrigerCode(triggerCode: number): number {
    return this.triggerMap.get(triggerCode)?.$conditionCode ?? -1;
  }

  /** Whether a condition holds now. With `isAtLeast` it holds from its value on, otherwise only below it. */
  getConditionStatus({ type, key, value }: Condition, isAtLeast = true): boolean {
    const present = this.measures[type]?.(key) ?? 0;
    return isAtLeast ? value <= present : value > present;
  }

  private link(condition: TriggerCondition): void {
    let newest = this.conditionMap.get(condition.type);
    if (!newest) this.conditionMap.set(condition.type, (newest = new Map()));
    condition.prev = newest.get(condition.key);
    if (condition.prev) condition.prev.next = condition;
    newest.set(condition.key, condition);
  }

  private unlink(condition: TriggerCondition): void {
    const { type, key, prev, next } = condition;
    if (prev) prev.next = next;
    if (next) next.prev = prev;
    else if (prev) this.conditionMap.get(type)!.set(key, prev);
    else this.conditionMap.get(type)!.delete(key);
    condition.trigger = condition.prev = condition.next = undefined;
  }

  // Comparing

  private measure(type: Type, key = 0): void {
    const present = this.measures[type]?.(key);
    if (present !== undefined) this.compare(type, key, present);
  }

  /** Compares all conditions of one type and key with the present value, the newest first. */
  private compare(type: Type, key: number, present: number, tellAlways = false): void {
    const conditions: TriggerCondition[] = [];
    for (let one = this.conditionMap.get(type)?.get(key); one; one = one.prev) conditions.push(one);
    const isUpperBound = upperBounds.includes(type);
    for (const { trigger, index, value } of conditions) {
      // A listener may remove a trigger meanwhile, and its conditions then no longer have one.
      if (trigger) this.mark(trigger, index, isUpperBound ? value > present : value <= present, tellAlways);
    }
  }

  private mark(trigger: Trigger, index: number, holds: boolean, tellAlways: boolean): void {
    const bit = 2 << index;
    const passed = trigger.$conditionCode === passCode;
    if (holds) trigger.$conditionCode |= bit;
    else trigger.$conditionCode &= ~bit;
    const passes = trigger.$conditionCode === passCode;
    if (passes === passed && !tellAlways) return;
    trigger.isTrigger = passes;
    guarded("The callback of a trigger", () => trigger.onChange?.(passes));
    this.emit(TriggerEvent.CHANGE, new TriggerEvent(trigger.hashCode, passes));
  }
}

register("TriggerService", TriggerService);
declare module "#declarations/classes.ts" {
  interface Classes {
    TriggerService: typeof TriggerService;
  }
}
