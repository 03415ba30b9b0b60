import { findClass } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Container } from "#engine/Container.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { faults, guarded } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { contains } from "#engine/geometry.ts";
import { Shape } from "#engine/Shape.ts";
import type { Touch } from "#engine/touch.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { log } from "#shell/util/log.ts";
import { notice } from "./notice.ts";
import { MyGame } from "./MyGame.ts";
import { tellStillToCome } from "./stillToCome.ts";
import { Window, type WindowKeeper } from "./Window.ts";

type WindowClass = new (...args: any[]) => Window;

/** How long a closed window can be kept for its next opening, in milliseconds. */
const keptFor = 300_000;
/** For this many milliseconds after its opening, a second tap does not open the window again. */
const newFor = 500;

/**
 * Opens and closes windows. It puts each new window on top, keeps the list of open windows, puts the modal mask under
 * the highest modal one and gives the focus to the highest window that can have it. Opening and closing never throw: a
 * failure is logged and shown to the player, and the window is closed completely.
 */
export class WindowManager implements WindowKeeper {
  /** The entry of a list of callbacks at an index, if it has a callback. */
  getUICallbackInfo<Entry extends readonly unknown[]>(
    list: readonly Entry[],
    index: number,
  ): Entry | undefined {
    return list[index]?.[0] ? list[index] : undefined;
  }

  /**
   * Whether a window may open now. If not, this function has to show the player something else, for example the
   * reason.
   */
  openChecker: (className: string, data: any) => boolean = () => true;
  focusWindow: Window | null = null;

  private openWindowList: Window[] = [];
  private readonly cache = new Map<string, { window: Window; closedAt: number }>();
  private openIndex = 0;
  private readonly modalMask = new Shape(0, 0, 0x000000, 0.85);
  private modalTarget: Window | null = null;
  private changeAsked = false;
  /** The windows that were told that they do not have the focus. */
  private readonly without = new WeakSet<Window>();

  setup(): void {
    EventMgr.addEventListener("window_added", this.relayoutLater, this);
    EventMgr.addEventListener(GameEvent.openUI, this.relayoutLater, this);
    EventMgr.addEventListener(GameEvent.closeUI, this.relayoutLater, this);
    this.modalMask.on("touchTap", this.onModalMaskTap, this);
    MyGame.inst.listen("resize", this.onResize, this);
    this.onResize();
  }

  private onResize(): void {
    const { stageWidth, stageHeight, stage, x, y } = MyGame.inst;
    // On long phones the stage is higher than the game area.
    this.modalMask.setPosition(-x, -y);
    this.modalMask.setSize(stage?.width ?? stageWidth, stage?.height ?? stageHeight);
    for (const window of this.openWindowList)
      if (window.option.fulllsize) window.setSize(stageWidth, stageHeight);
  }

  getOpenWindow(className: string): Window[] {
    return this.openWindowList.filter((window) => window.className === className);
  }

  getOpenWindowList(): Window[] {
    return [...this.openWindowList];
  }

  getLoadingList(): Window[] {
    return this.openWindowList.filter((window) => window.loading);
  }

  // Opening

  /** Resolves when the window is fully open, and never if that fails. */
  async openByName(className: string, args: any[]): Promise<void> {
    let window: Window;
    // If the window does not cover the tapped control, like the tips beside an item, a quick second tap would open it
    // again.
    const isNew = this.getOpenWindow(className).some(({ cameAt }) => frames.now - cameAt < newFor);
    if (isNew && MyGame.inst.stage?.touches.isAgain) return new Promise(() => {});
    try {
      if (!this.openChecker(className, args[0])) return new Promise(() => {});
      if (!findClass(className)) {
        log(`There is no window "${className}" yet`);
        tellStillToCome();
        return new Promise(() => {});
      }
      window = this.take(className, args);
    } catch (reason) {
      this.reportOpening(className, reason);
      return new Promise(() => {});
    }
    if (await this.bringUp(window)) return;
    return new Promise(() => {});
  }

  /** Returns the window, with its data, before anything is loaded, because callers use it at once. */
  private take(className: string, args: any[]): Window {
    const window =
      this.getOpenWindow(className)[0] ??
      this.cache.get(className)?.window ??
      this.closingKept(className) ??
      this.createWindowByName(className, args);
    this.cache.delete(className);
    window.$windowManager = this;
    this.raise(window);
    try {
      window.data = args[0];
      window.setWinData(...args);
    } catch (reason) {
      void this.closeFully(window, false);
      throw reason;
    }
    return window;
  }

  /** Puts an open window above all others. */
  raise(window: Window): void {
    this.openWindowList = this.openWindowList.filter((other) => other !== window);
    this.openWindowList.push(window);
    window.zIndex = 100_000 * this.openIndex++ + (window.option.zIndex ?? 0);
    this.tellChange();
  }

  /** A window that is kept and still closing is opened again. A second one must not be created beside it. */
  private closingKept(className: string): Window | undefined {
    return [...this.closing.keys()].find(
      (window) => window.className === className && window.destoryType === 1,
    );
  }

  private async bringUp(window: Window): Promise<boolean> {
    const { className } = window;
    window.loading = true;
    // If the window was open already, it appears again, with its opening effect.
    window.showed = false;
    await this.closing.get(window);
    if (!this.openWindowList.includes(window)) return false;
    EventMgr.dispatch(GameEvent.window_load_start, window);
    try {
      await window.load();
    } catch (reason) {
      log(`${className} could not be loaded:`, reason);
      notice("界面加载失败，请重新打开");
      frames.endOfFrame(() => void this.closeFully(window));
      return false;
    }
    if (!this.openWindowList.includes(window)) return false;
    window.loading = false;
    EventMgr.dispatch(GameEvent.window_load_finish, window);
    EventMgr.dispatch(GameEvent.window_show_start, window);
    try {
      await window.show();
    } catch (reason) {
      this.reportOpening(className, reason);
      await this.closeFully(window, false);
      return false;
    }
    // The window was closed during its opening effect, and its closing was reported already.
    if (!this.openWindowList.includes(window)) return false;
    this.tellOpen(window);
    return true;
  }

  private tellOpen(window: Window): void {
    const { className } = window;
    log("openUI://", className);
    EventMgr.dispatch(GameEvent.window_show_finish, window);
    EventMgr.dispatch(GameEvent.openUI, window);
    EventMgr.dispatch(`${GameEvent.openUI}${className}`);
    EventMgr.dispatch(`${GameEvent.showUI}${className}`);
    guarded(`onOpen of ${className}`, () => window.onOpen());
    window.$showed();
    this.followTop();
  }

  private reportOpening(className: string, reason: unknown): void {
    faults.report(`窗口打开错误:${className}`, reason);
    notice(`窗口打开错误:${className}`);
  }

  createWindowByName(className: string, args: any[]): Window {
    const type = findClass(className) as WindowClass;
    if (!(type.prototype instanceof Window)) throw new Error(`"${className}" is no window`);
    const window = new type(...args);
    window.className = className;
    return window;
  }

  // Closing

  closeAll(layer?: Container): void {
    for (const window of this.getOpenWindowList()) {
      const { option } = window;
      if (!option.disClose && (!layer || option.layer === layer)) this.close(window);
    }
  }

  /** `force` makes no difference here: a window that is still opening is always closed completely. */
  close(window: Window, _force = true): void {
    void this.closeFully(window);
  }

  private readonly closing = new Map<Window, Promise<void>>();

  /**
   * A window closes only once, even if it is asked several times. One that failed is not kept for the next opening.
   */
  private closeFully(window: Window, isSound = true): Promise<void> {
    const isOpen = this.openWindowList.includes(window);
    this.openWindowList = this.openWindowList.filter((other) => other !== window);
    const running = this.closing.get(window) ?? (isOpen ? this.runClosing(window, isSound) : undefined);
    if (running) this.closing.set(window, running);
    return running ?? Promise.resolve();
  }

  private async runClosing(window: Window, wasSound: boolean): Promise<void> {
    const { className } = window;
    window.showed = false;
    this.tellUncovered(window);
    EventMgr.dispatch(GameEvent.window_hide_start, window);
    // Both steps start at once, so that the caller finds the window closed.
    const first = [this.runStep(window, () => window.onUnload()), this.runStep(window, () => window.hide())];
    window.loading = false;
    const isSound = wasSound && (await Promise.all(first)).every(Boolean);
    if (!isSound) window.removeFromParent();
    // A lineup is still visible while its fight is requested, which can take seconds.
    this.tellUncovered(window);
    await this.runStep(window, () => this.putAway(window, isSound));
    await this.runStep(window, () => window.onClose());
    this.closing.delete(window);
    this.tellChange();
    log("closeUI://", className);
    EventMgr.dispatch(`${GameEvent.closeUI}${className}`);
    EventMgr.dispatch(GameEvent.closeUI, className);
    EventMgr.dispatch("window_close", className);
  }

  private tellUncovered({ option, zIndex }: Window): void {
    const isCovered = this.openWindowList.some(
      ({ option: { layer, screen }, loading, zIndex: height }) =>
        screen && !loading && layer === option.layer && height > zIndex,
    );
    if (!option.isTips && !option.overHit && !isCovered) MyGame.inst.stage?.touches.guard.uncover();
  }

  /** If a step fails, that is reported, and the window closes all the same. */
  private async runStep(window: Window, step: () => unknown): Promise<boolean> {
    try {
      await step();
      return true;
    } catch (reason) {
      faults.report(`窗口关闭错误:${window.className}\n`, reason);
      notice(`窗口关闭错误:${window.className}`);
      return false;
    }
  }

  private async putAway(window: Window, isSound: boolean): Promise<void> {
    // The window was opened again during its closing effect, so it stays.
    if (this.openWindowList.includes(window)) return;
    if (window.destoryType === 1 && isSound) {
      this.cache.set(window.className, { window, closedAt: frames.now });
      return;
    }
    await window.unload();
    window.onWindowUnload();
  }

  /** Unloads the kept windows that have been closed for a long time. */
  checkUI(): void {
    this.dropKept(keptFor);
  }

  clearPool(): void {
    this.dropKept(0);
  }

  private dropKept(age: number): void {
    for (const [className, { window, closedAt }] of this.cache) {
      if (frames.now - closedAt <= age) continue;
      this.cache.delete(className);
      void window.unload().then(() => window.onWindowUnload());
    }
  }

  // Focus and mask

  private tellChange(): void {
    if (this.changeAsked) return;
    this.changeAsked = true;
    frames.endOfFrame(this.handleWindowsChanged, this);
  }

  handleWindowsChanged(): void {
    this.changeAsked = false;
    EventMgr.dispatch(GameEvent.windowListChanged);
    this.followTop();
  }

  /** Gives the focus to the highest window that can have it. */
  private followTop(): void {
    const focusable = this.openWindowList.filter(({ option }) => !option.disWindow && !option.isTips);
    const top = focusable.pop();
    if (!top) return;
    this.setFocus(top);
    // A window that was opened below another one never had the focus, but has to be told that it has none.
    for (const window of focusable) if (window.showed && !this.without.has(window)) this.takeFocus(window);
  }

  setFocus(window: Window): void {
    if (window === this.focusWindow) return;
    if (this.focusWindow) this.takeFocus(this.focusWindow);
    this.focusWindow = window;
    this.without.delete(window);
    window.emit("windowFocusIn");
  }

  private takeFocus(window: Window): void {
    this.without.add(window);
    window.emit("windowFocusOut");
  }

  private relayoutLater(): void {
    frames.endOfFrame(this.relayoutModal, this);
  }

  /** Puts the mask directly below the highest modal window. */
  relayoutModal(): void {
    const named = new Set(this.openWindowList.map((window) => window.option.layer));
    const layers = MyGame.inst.layers().filter((layer) => named.has(layer));
    const modal = layers
      .toReversed()
      .flatMap((layer) => layer.children.toReversed())
      .find((child) => (child as Window).option?.modal) as Window | undefined;
    // A tap that was meant for one window must not close the next one.
    if (modal !== this.modalTarget) this.modalMask.tapPlace = { cameAt: frames.now };
    this.modalTarget = modal ?? null;
    this.modalMask.isPassing = modal?.isPassing ?? false;
    this.modalMask.removeFromParent();
    if (!modal?.parent) return;
    this.modalMask.order = modal.zIndex - 1;
    modal.parent.addChildAt(this.modalMask, modal.parent.children.indexOf(modal));
    this.modalMask.cameAt = this.modalMask.tapPlace!.cameAt;
  }

  private onModalMaskTap({ data: { x, y } }: EngineEvent<Touch>): void {
    const { modalTarget } = this;
    // Below the game area, a thumb that holds the phone touches the screen's edge.
    if (!contains(MyGame.inst.rectToStage(), x, y)) return;
    if (modalTarget?.option.modalClose && !modalTarget.isUnseen) modalTarget.close();
  }
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    /** A window was uncovered, or covered by another one. */
    windowFocusIn: undefined;
    windowFocusOut: undefined;
  }
}
