import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { Container } from "#engine/Container.ts";
import { packages } from "#kit/packages.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { callInvalidate } from "#shell/util/deferredCalls.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ResourceBar } from "./ResourceBar.ts";

/** The currencies that a window is about. */
interface Currencies {
  name: string;
  resources: number[];
}

/** Shows above the windows what the player has of the currencies that the highest one is about. */
export class ResourceBarLayer extends Container {
  bar: ResourceBar | null = null;
  /** By the class names of the windows, for the whole run. */
  private readonly uiResouceMap = new Map<string, Currencies>();
  private curResources: Currencies | null = null;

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
    const window = FairyGUI.getShowWindowList().at(-1)?.className;
    const screen = FairyGUI.getOpenUIList().at(-1)?.className;
    if (window) this.curResources = this.uiResouceMap.get(window) ?? this.keep(window, []);
    // A screen begins with nothing at each showing.
    else this.curResources = screen ? { name: screen, resources: [] } : null;
    this.updateUI();
  }

  // What windows and prices ask for

  /** Names the currencies of a window, unless another one is shown. */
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

  /** A price has come to the screen, or gone. */
  addResource(id: number): void {
    const shown = this.curResources?.resources;
    if (shown && !shown.includes(id)) shown.push(id);
    callInvalidate(this.updateUI, this);
  }

  delResource(id: number): void {
    const shown = this.curResources?.resources;
    if (shown?.includes(id)) shown.splice(shown.indexOf(id), 1);
    callInvalidate(this.updateUI, this);
  }

  private updateUI(): void {
    const { bar } = this;
    const shown = this.curResources?.resources ?? [];
    if (!bar) return;
    if (shown.length) this.addChild(bar);
    else bar.removeFromParent();
    bar.setResource(shown);
  }
}

register("ResourceBarLayer", ResourceBarLayer);
