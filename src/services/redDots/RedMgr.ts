import { register } from "#declarations/classes.ts";
import { Container } from "#engine/Container.ts";
import { DisplayObject } from "#engine/DisplayObject.ts";
import { Component } from "#kit/Component.ts";
import { keepers } from "#kit/renders/keepers.ts";
import { OpenService } from "../opening/OpenService.ts";
import { deeds } from "./redDotTree.ts";
import { addTo, takeFrom } from "./sets.ts";

/** An object with a red dot: a control, or a window or render that contains one. */
type RedDotCarrier = DisplayObject | { imgRed?: DisplayObject; ui?: Container };

/** 1 and 0 are allowed for true and false. */
type Flag = boolean | number;

interface Place {
  key: string;
  owner: object;
}

/**
 * The red dots, which tell the player that there is something to do. Each dot has a key and is on or off. Screens
 * register their controls under a key, and may add the module to which the control belongs. A dot is visible and turns
 * on others only while its module is open.
 */
export class RedMgr {
  private static readonly _tipsValue = new Map<string, boolean>();
  /**
   * `_tipsMap` has the dots that a dot turns on (its parents), `_tipsMapList` the dots that turn it on (its children).
   * `RedConsts` owns and changes both.
   */
  private static _tipsMap: ReadonlyMap<string, ReadonlySet<string>> = new Map();
  private static _tipsMapList: ReadonlyMap<string, readonly string[]> = new Map();

  /** The module of each dot, and the dots of each module. */
  private static readonly _midMap = new Map<string, number>();
  private static readonly _midTypes = new Map<number, Set<string>>();

  /** The controls of each dot, the key and owner of each control, and the controls of each owner. */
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

  /** Assigns a dot to a module. If it had another module before, it is still updated when that one opens. */
  static regMid(key: string, module: number): void {
    this._midMap.set(key, module);
    addTo(this._midTypes, module, key);
    this.updateTips(key, Boolean(this._tipsValue.get(key)));
  }

  static get midMap(): ReadonlyMap<string, number> {
    return this._midMap;
  }

  // Values

  /**
   * Turns a dot on or off, and updates the dots that depend on it. With `skipSame`, nothing happens if the dot has not
   * changed.
   */
  static updateValue(key: string, value: Flag, skipSame = true): void {
    const isLit = Boolean(value);
    if (skipSame && this._tipsValue.get(key) === isLit) return;
    this._tipsValue.set(key, isLit);
    this.updateTips(key, isLit);
    this.updateTipsValue(key);
  }

  static updateActivityValue = this.updateValue;

  /** Whether a dot is on and its module is open. */
  static getTips(key: string): boolean {
    return Boolean(this._tipsValue.get(key)) && isOpen(this._midMap.get(key));
  }

  /** Updates the parents of a dot. If there are several, only the last one updates its own parents. */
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

  /** Updates the dots of a module that has opened or closed, and the dots that depend on them. */
  static openModuleTips(module: number): void {
    this.drawAnew(this._midTypes.get(module) ?? []);
  }

  static updateAllRed(): void {
    this.drawAnew([...this._tipsValue.keys()]);
  }

  /**
   * Only dots that are on are updated: a parent may be on for reasons of its own, and a child that is off must not
   * turn it off.
   */
  private static drawAnew(keys: Iterable<string>): void {
    for (const key of keys) if (this._tipsValue.get(key)) this.updateValue(key, true, false);
  }

  // Controls

  /**
   * Shows a dot on a control until the owner releases it. A control has only one key, so a new key replaces the old
   * one. An empty key removes the dot; cells need this when they show something else. If a module is given, the key
   * belongs to it from then on.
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

  /** Releases the controls that an owner has registered for one dot. */
  static removeTips(key: string, owner: object): void {
    for (const carrier of this.tipsEvent.get(owner) ?? []) {
      if (this.places.get(carrier)?.key === key) this.forget(carrier);
    }
  }

  /** Releases all controls that an owner has registered. */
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

  /** Whether a dot that is on leads to something that the player can take for free. */
  private static callsToGift(key: string): boolean {
    const lit = (this._tipsMapList.get(key) ?? []).filter((child) => this.lights(child));
    return lit.length
      ? lit.some((child) => this.callsToGift(child))
      : !deeds.some((deed) => key.startsWith(deed));
  }
}

/** The object that shows the dot of a control: its "imgRed", or else the control itself. */
function badgeOf(carrier: RedDotCarrier): DisplayObject | undefined {
  const { imgRed, ui } = carrier as { imgRed?: DisplayObject; ui?: Container };
  const own = carrier instanceof Container ? carrier.child("imgRed") : undefined;
  return imgRed ?? ui?.child("imgRed") ?? own ?? (carrier instanceof DisplayObject ? carrier : undefined);
}

/** Hides the dot of a control. If the control itself is the dot, it stays as it is. */
function putOut(carrier: RedDotCarrier): void {
  const badge = badgeOf(carrier);
  if (badge && badge !== carrier) badge.visible = false;
}

// In a game without `OpenService`, all modules count as open.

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
