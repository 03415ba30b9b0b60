import { Container } from "#engine/Container.ts";
import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EngineEvent, Listener } from "#engine/Emitter.ts";
import { faults, guarded } from "#engine/errors.ts";
import { contains } from "#engine/geometry.ts";
import { frames } from "#engine/frames.ts";
import { Shape } from "#engine/Shape.ts";
import { Button } from "#kit/Button.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import { packages } from "#kit/packages.ts";
import { bindChildren } from "#kit/renders/binding.ts";
import { type EventHandler, EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { insist } from "#shell/resources/insist.ts";
import { allowUrlPre, urlPre } from "#shell/resources/loaderPictures.ts";
import { signal } from "#shell/sound/signal.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MyGame } from "./MyGame.ts";
import { clickSound } from "./clickSound.ts";
import { Window } from "./Window.ts";
import type { WindowOption } from "./WindowOptionType.ts";

/** Loads and releases the resources of a window. */
export interface WindowLoader {
  /** Milliseconds; 0 waits for ever. */
  loadTimeout: number;
  load(): Promise<unknown>;
  stop(): void;
  unload(): void;
}

interface Tracked {
  target: DisplayObject;
  type: keyof DisplayEvents;
  handler: Listener;
  owner: unknown;
  capture: boolean;
  /**
   * Whether the listener was added while the view was built. Such listeners stay if the window is opened again while
   * it is open.
   */
  ofView: boolean;
}

/**
 * A window whose view comes from a UI package. The named children of the view become fields of the window. Listeners
 * that are added with the window's own methods are removed when it leaves the stage.
 */
export class EasyUI extends Window {
  static readonly urlPre = urlPre;
  static readonly allowUrlPre = allowUrlPre;

  firstInit = true;
  setuped = false;
  bgShape: Shape | null = null;
  protected _renders: object[] = [];
  private tracked: Tracked[] = [];
  private busListeners: { type: EventName; owner: object; ofView: boolean }[] = [];
  private endings: (() => void)[] = [];
  private building = false;

  constructor(
    readonly loader: WindowLoader,
    protected readonly _layer: Container | null,
    data?: unknown,
    option?: WindowOption,
  ) {
    super();
    this.data = data;
    Object.assign(this.option, option);
  }

  override async load(): Promise<void> {
    this.loading = true;
    try {
      await this.loadAll();
    } catch (reason) {
      await this.unload();
      throw reason;
    }
    this.loading = false;
  }

  private loadAll(): Promise<unknown> {
    const { loader, option } = this;
    if (!option.needed) return loader.load();
    loader.loadTimeout = 0;
    return insist(() => loader.load(), "界面加载失败，请检查网络后重试");
  }

  override async unload(): Promise<void> {
    await super.unload();
    this.loader.unload();
    const { ui } = this;
    this.ui = null;
    if (ui) frames.endOfFrame(() => ui.dispose());
  }

  override async show(): Promise<void> {
    // The window is opened again while it is open. `onLoad` will start everything again, and what it shows is new.
    if (this.parent) {
      this.endShowing();
      this.tapPlace.cameAt = frames.now;
    }
    this.doAdd();
    if (this.firstInit) {
      this.building = true;
      this.onInit();
      this.building = false;
      this.doSetup();
    }
    if (!this.hasLeft) this.onLoad();
    // The window has closed itself while opening, so listeners that it has added since then are removed as well.
    if (this.hasLeft) return this.destroy();
    TimerManager.ins().doNext2(this.showIfStillHere, this);
    this.onResize();
  }

  /** Whether the window was closed while it was being shown. */
  protected get hasLeft(): boolean {
    return this._layer !== null && !this.parent;
  }

  private showIfStillHere(): void {
    // A closing window is still on the stage while its effect runs.
    if (!this.parent || this.hasLeft) return;
    try {
      this.$onShow();
    } catch (reason) {
      faults.report(`${this.className}.oshow error`, reason);
    }
  }

  override async hide(): Promise<void> {
    this.loader.stop();
    this.loading = false;
    this.removeFromParent();
  }

  protected doSetup(): void {
    this.setuped = true;
    this.listen("removedFromStage", this.onGone, this);
  }

  private onGone(): void {
    this.onDestroy();
    this.destroy();
  }

  protected doAdd(): void {
    this._layer?.addChild(this);
    EventMgr.dispatch("window_added", this);
  }

  /** Registers the window's red dots. Called each time the window is shown. */
  addRed(): void {}

  override refursh(): void {
    super.refursh();
    if (!this.parent) this.doAdd();
  }

  protected readUI(view: Component): void {
    this._renders.push(...bindChildren(this, view));
  }

  /** Adds a transparent surface over the whole game area that takes touches. */
  createBgShape(): void {
    this.bgShape = this.addChildAt(new Shape(MyGame.inst.stageWidth, MyGame.inst.stageHeight), 0);
  }

  removeBgShape(): void {
    this.bgShape?.dispose();
    this.bgShape = null;
  }

  resize(): void {}

  create(packageName: string, component: string, userClass?: new () => Component): Component | null {
    if (this.ui) return null;
    const view = packages.create(`${packageName}/${component}`, userClass);
    view.takesEmptyTouches = false;
    this.ui = view;
    this.addChild(view);
    this.readUI(view);
    return view;
  }

  // Listeners that end with the window

  /** Listens to the game's event bus. Use `listen` for events of display objects. */
  override on(type: keyof DisplayEvents, handler: never): this;
  override on(type: EventName, handler: EventHandler, owner?: object): this;
  override on(type: any, handler: EventHandler, owner: object = this): this {
    EventMgr.addEventListener(type, handler, owner);
    this.busListeners.push({ type, owner, ofView: this.building });
    return this;
  }

  override off(type: keyof DisplayEvents, handler: never): this;
  override off(type: EventName, handler: EventHandler, owner?: object): this;
  override off(type: any, handler: EventHandler, owner: object = this): this {
    EventMgr.removeEventListener(type, handler, owner);
    this.busListeners = this.busListeners.filter((other) => other.type !== type || other.owner !== owner);
    return this;
  }

  onDisplayEvent(
    target: DisplayObject,
    type: keyof DisplayEvents,
    handler: (event: EngineEvent) => void,
    owner: unknown = this,
    capture = false,
    priority = 0,
  ): void {
    target.listen(type, handler, owner, { capture, priority });
    this.tracked.push({ target, type, handler, owner, capture, ofView: this.building });
  }

  offDisplayEvent(
    target: DisplayObject,
    type: keyof DisplayEvents,
    handler: Listener,
    owner: unknown = this,
    capture = false,
  ): void {
    target.unlisten(type, handler, owner, capture);
    const entry = { target, type, handler, owner, capture };
    const index = this.tracked.findIndex((other) => isSame(other, entry));
    if (index >= 0) this.tracked.splice(index, 1);
  }

  onFairyguiEvent(
    target: DisplayObject,
    type: keyof DisplayEvents,
    handler: Listener,
    owner: unknown = this,
  ): void {
    this.onDisplayEvent(target, type, handler, owner);
  }

  /**
   * Calls back once when the window closes or is opened again. Useful to end effects and whatever else `onLoad` has
   * started.
   */
  whenOver(end: () => void): void {
    this.endings.push(end);
  }

  /** Removes all listeners that were added with the window's own methods. */
  destroy(): void {
    this.endShowing(() => true);
  }

  private endShowing(ends: (entry: { ofView: boolean }) => boolean = ({ ofView }) => !ofView): void {
    const { tracked, busListeners, endings } = this;
    this.tracked = tracked.filter((entry) => !ends(entry));
    this.busListeners = busListeners.filter((entry) => !ends(entry));
    this.endings = [];
    for (const { target, type, handler, owner, capture } of tracked.filter(ends))
      target.unlisten(type, handler, owner, capture);
    for (const { type, owner } of busListeners.filter(ends))
      EventMgr.removeEventListener(type, undefined, owner);
    for (const end of endings) guarded(`The end of ${this.className}`, end);
  }

  /** Builds the view when the window is first shown. */
  onInit(): void {
    this.firstInit = false;
  }

  onDestroy(): void {}

  /** Places the view as the window's option says. */
  override onResize(): void {
    const { ui, option } = this;
    if (!ui) return;
    const { stageWidth: width, stageHeight: height } = MyGame.inst;
    if (option.fulllsize) {
      ui.setPosition(0, 0);
      ui.setSize(width, height);
      return;
    }
    const { align = "center", margin = 0 } = option;
    const x = (width - ui.width) / 2;
    if (align === "center") ui.setPosition(x, (height - ui.height) / 2 + margin);
    else if (align === "bottom_center") ui.setPosition(x, height - ui.height - margin);
    else if (align === "top_center") ui.setPosition(x, margin);
  }

  clickButtonSound(object: unknown): void {
    if (object instanceof Button && object.sound) signal(object.sound);
    else if (clickSound.url) SoundMgr.inst.playSound(clickSound.url);
  }

  addClickListener(object: DisplayObject, handler: Listener): void {
    this.onDisplayEvent(object, "touchTap", handler);
  }

  removeClickListener(object: DisplayObject, handler: Listener): void {
    this.offDisplayEvent(object, "touchTap", handler);
  }

  /** Whether a point of the stage lies on a visible object. If so, plays the sound of a tap on it. */
  hitTestPointWithFairyGUIComponent(object: DisplayObject, x: number, y: number): boolean {
    if (!object.visible || !contains(object.rectToStage(), x, y)) return false;
    this.clickButtonSound(object);
    return true;
  }

  isGLoaderComplete(loader: Loader): boolean {
    return loader.children.length > 0;
  }

  setLoaderUrl(loader: Loader, url: string): void {
    loader.url = url;
  }
}

/** Whether both are the same listener. The objects that they listen to are not compared. */
function isSame(a: Tracked, b: Omit<Tracked, "ofView">): boolean {
  return (
    a.type === b.type &&
    a.handler === b.handler &&
    a.owner === b.owner &&
    a.capture === b.capture &&
    a.target === b.target
  );
}

/** A page inside a screen, which controls it. */
export class GameView extends EasyUI {}
