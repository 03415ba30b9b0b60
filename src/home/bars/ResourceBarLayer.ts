import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { packages } from "#kit/packages.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { callInvalidate } from "#shell/util/deferredCalls.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Window } from "#shell/windows/Window.ts";
import { ResourceBar } from "./ResourceBar.ts";
import type { TopView } from "./TopView.ts";

/** The currencies that belong to a window. */
interface Currencies {
  name: string;
  resources: number[];
}

/**
 * Shows the player's amounts of the currencies that the highest window uses: those that the window names, and those of
 * all prices in it. It covers the money in the upper bar.
 */
export class ResourceBarLayer extends Container {
  bar: ResourceBar | null = null;
  private window: Window | undefined;
  /** The currencies by the class names of the windows. They are kept for the whole run. */
  private readonly uiResouceMap = new Map<string, Currencies>();
  private curResources: Currencies | null = null;
  /** All prices that are on the stage. */
  private readonly prices = new Map<DisplayObject, number>();

  constructor() {
    super();
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.onEnterGame, this);
  }

  private onEnterGame(): void {
    const { DIADOM, GOLD, jingjitiaozhanquan } = MoneyType;
    this.keep("ArmyFightView", [DIADOM, jingjitiaozhanquan]);
    this.keep(WindowType.OpenServerActivityView, [GOLD, DIADOM]);
    this.bar ??= packages.create("common/ResourceBar", ResourceBar);
    EventMgr.addEventListener(GameEvent.windowListChanged, this.followWindows, this);
  }

  private keep(name: string, resources: number[]): Currencies {
    const currencies = { name, resources };
    this.uiResouceMap.set(name, currencies);
    return currencies;
  }

  private followWindows(): void {
    this.window = FairyGUI.getShowWindowList().at(-1) ?? FairyGUI.getTopScreen();
    const name = this.window?.className;
    this.curResources = name ? (this.uiResouceMap.get(name) ?? this.keep(name, [])) : null;
    this.updateUI();
  }

  // Currencies of windows and prices

  /** Sets the currencies of a window, unless those of another one are shown. */
  showResources(window: string, ids: readonly number[]): void {
    if (!this.curResources || this.curResources.name === window) this.showResourcesNow(window, ids);
  }

  showResourcesNow(window: string, ids: readonly number[]): void {
    this.curResources = this.keep(window, [...ids]);
    this.updateUI();
  }

  hideResources(window: string): void {
    if (this.curResources && this.curResources === this.uiResouceMap.get(window)) {
      this.curResources = null;
      this.uiResouceMap.delete(window);
    }
    this.updateUI();
  }

  /** Called when a price comes to the stage. Its window may not be the highest one yet. */
  addResource(id: number, price: DisplayObject): void {
    this.prices.set(price, id);
    callInvalidate(this.updateUI, this);
  }

  delResource(price: DisplayObject): void {
    if (this.prices.delete(price)) callInvalidate(this.updateUI, this);
  }

  private currencies(): number[] {
    if (!this.curResources) return [];
    const priced = [...this.prices].filter(([price]) => this.window?.contains(price)).map(([, id]) => id);
    return [...new Set([...this.curResources.resources, ...priced])];
  }

  private updateUI(): void {
    const { bar } = this;
    if (!bar) return;
    const shown = this.currencies();
    if (shown.length) this.addChild(bar);
    else bar.removeFromParent();
    bar.setResource(shown);
    const [top] = FairyGUI.getOpenUI(WindowType.TopView) as TopView[];
    top?.showMoney(!shown.length);
  }
}

register("ResourceBarLayer", ResourceBarLayer);
