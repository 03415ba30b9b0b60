import { register } from "#declarations/classes.ts";
import { Container } from "#engine/Container.ts";
import { DisplayObject } from "#engine/DisplayObject.ts";
import { Component } from "#kit/Component.ts";
import { keepers } from "#kit/renders/keepers.ts";
import { OpenService } from "../opening/OpenService.ts";
import { deeds } from "./redDotTree.ts";
import { addTo, takeFrom } from "./sets.ts";

/** What carries a red dot: a control, or a window or render around one. */
type RedDotCarrier = DisplayObject | { imgRed?: DisplayObject; ui?: Container };

/** 1 and 0 count as true and false. */
type Flag = boolean | number;

interface Place {
  key: string;
  owner: object;
}

/**
 * The red dots, which tell the player that something can be done. Each has a key and is lit or not; whoever shows one
 * registers its control under the key, with the module that locks the control. A dot is seen and lights others only
 * while its module is open.
 */
export class RedMgr {
  private static readonly _tipsValue = new Map<string, boolean>();
  /** The dots that a dot lights, and those that light it. `RedConsts` holds and changes both. */
  private static _tipsMap: ReadonlyMap<string, ReadonlySet<string>> = new Map();
  private static _tipsMapList: ReadonlyMap<string, readonly string[]> = new Map();

  /** The module of a dot, and the dots of a module. */
  private static readonly _midMap = new Map<string, number>();
  private static readonly _midTypes = new Map<number, Set<string>>();

  /** Who shows a dot, where each of them stands, and what an owner registered. */
  private static readonly _tipsDic = new Map<string, Set<RedDotCarrier>>();
  private static readonly places = new Map<RedDotCarrier, Place>();
  private static readonly tipsEvent = new WeakMap<object, Set<RedDotCarrier>>();

  static init(
    tipsMap: ReadonlyMap<string, ReadonlySet<string>>,
    tipsMapList: ReadonlyMap<string, readonly string[]>,
    midMap: Readonly<Record<string, number>>,
  ): void {
    this._tipsMap = tipsMap;
    this._tipsMapList = tipsMapList;
    for (const [key, module] of Object.entries(midMap)) this.regMid(key, module);
  }

  /** Binds a dot to a module. One that had another module before still hears when that opens. */
  static regMid(key: string, module: number): void {
    this._midMap.set(key, module);
    addTo(this._midTypes, module, key);
    this.updateTips(key, Boolean(this._tipsValue.get(key)));
  }

  static get midMap(): ReadonlyMap<string, number> {
    return this._midMap;
  }

  // Values

  /** Lights a dot or puts it out, and with it those that depend on it. An unchanged one is left alone with `skipSame`. */
  static updateValue(key: string, value: Flag, skipSame = true): void {
    const isLit = Boolean(value);
    if (skipSame && this._tipsValue.get(key) === isLit) return;
    this._tipsValue.set(key, isLit);
    this.updateTips(key, isLit);
    this.updateTipsValue(key);
  }

  static updateActivityValue = this.updateValue;

  /** Whether a dot is lit and its module open. */
  static getTips(key: string): boolean {
    return Boolean(this._tipsValue.get(key)) && isOpen(this._midMap.get(key));
  }

  /** Lights what the dot lights. Of several, only the last one goes on upwards. */
  private static updateTipsValue(key: string): void {
    let last: string | undefined;
    for (const parent of this._tipsMap.get(key) ?? []) {
      const isLit = (this._tipsMapList.get(parent) ?? []).some((child) => this.lights(child));
      this._tipsValue.set(parent, isLit);
      this.updateTips(parent, isLit);
      last = parent;
    }
    if (last !== undefined) this.updateTipsValue(last);
  }

  private static lights(child: string): boolean {
    return this.getTips(child) && isReached(this._midMap.get(child));
  }

  /** Draws the dots of a module that has opened or closed, and what they light. */
  static openModuleTips(module: number): void {
    this.drawAnew(this._midTypes.get(module) ?? []);
  }

  static updateAllRed(): void {
    this.drawAnew([...this._tipsValue.keys()]);
  }

  /** Dots that are out change nothing: what stands above them may be lit for its own sake. */
  private static drawAnew(keys: Iterable<string>): void {
    for (const key of keys) if (this._tipsValue.get(key)) this.updateValue(key, true, false);
  }

  // Controls

  /**
   * Shows a dot on a control until its owner lets go of it. A control has one key: a new one replaces the last, and an
   * empty one ends it and puts the dot out, as a cell may have shown something else before. A module given here is bound
   * to the key for good.
   */
  static register(
    key: string | null | undefined,
    carrier: RedDotCarrier | null | undefined,
    owner: object,
    module = 0,
  ): void {
    if (!carrier) return;
    this.forget(carrier);
    if (!key) return putOut(carrier);
    this.places.set(carrier, { key, owner });
    addTo(this._tipsDic, key, carrier);
    addTo(this.tipsEvent, owner, carrier);
    if (module) this.regMid(key, module);
    this.showDisplayRed(carrier, this.getTips(key), key);
  }

  /** Lets go of the controls that an owner registered for one dot. */
  static removeTips(key: string, owner: object): void {
    for (const carrier of this.tipsEvent.get(owner) ?? []) {
      if (this.places.get(carrier)?.key === key) this.forget(carrier);
    }
  }

  /** Lets go of all controls that an owner registered. */
  static removeAll(owner: object): void {
    for (const carrier of this.tipsEvent.get(owner) ?? []) this.forget(carrier);
  }

  private static forget(carrier: RedDotCarrier): void {
    const place = this.places.get(carrier);
    if (!place) return;
    this.places.delete(carrier);
    takeFrom(this.tipsEvent, place.owner, carrier);
    takeFrom(this._tipsDic, place.key, carrier);
  }

  private static updateTips(key: string, isLit: boolean): void {
    const carriers = this._tipsDic.get(key);
    if (!carriers) return;
    const isShown = isLit && isOpen(this._midMap.get(key));
    for (const carrier of carriers) this.showDisplayRed(carrier, isShown, key);
  }

  private static showDisplayRed(carrier: RedDotCarrier, isShown: boolean, key: string): void {
    const badge = badgeOf(carrier);
    if (badge?.disposed) return this.forget(carrier);
    if (!badge) return;
    badge.visible = isShown;
    const kind = badge.parent instanceof Component ? badge.parent.getController("dot") : undefined;
    if (isShown && kind) kind.page = this.callsToGift(key) ? "gift" : "deed";
  }

  /** Whether something can be fetched at no cost where a lit dot leads. */
  private static callsToGift(key: string): boolean {
    const lit = (this._tipsMapList.get(key) ?? []).filter((child) => this.lights(child));
    return lit.length
      ? lit.some((child) => this.callsToGift(child))
      : !deeds.some((deed) => key.startsWith(deed));
  }
}

/** What shows the dot of a control: whatever it calls "imgRed", or else the control itself. */
function badgeOf(carrier: RedDotCarrier): DisplayObject | undefined {
  const { imgRed, ui } = carrier as { imgRed?: DisplayObject; ui?: Container };
  const own = carrier instanceof Container ? carrier.child("imgRed") : undefined;
  return imgRed ?? ui?.child("imgRed") ?? own ?? (carrier instanceof DisplayObject ? carrier : undefined);
}

/** A control without a dot of its own stays as it is. */
function putOut(carrier: RedDotCarrier): void {
  const badge = badgeOf(carrier);
  if (badge && badge !== carrier) badge.visible = false;
}

// In a game without the service of modules everything is open.

function isOpen(module: number | undefined): boolean {
  return !module || (OpenService.instance?.checkOpen(module) ?? true);
}

function isReached(module: number | undefined): boolean {
  return !module || (OpenService.instance?.checkOpenWuXian(module) ?? true);
}

keepers.add((owner) => RedMgr.removeAll(owner));

register("RedMgr", RedMgr);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedMgr: typeof RedMgr;
  }
}
