import type { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Point } from "#engine/geometry.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { ResourceLoader } from "#shell/resources/ResourceLoader.ts";
import { clickSound } from "./clickSound.ts";
import { WindowManager } from "./WindowManager.ts";
import type { WindowLoader } from "./EasyUI.ts";
import type { Window } from "./Window.ts";

/** The class name of a window, or a list with the class name and arguments for the window. */
export type OpenTarget = string | readonly [className: string, ...args: any[]];

/**
 * Opens and closes windows by class name. An instance of this class loads the resource groups of one window. Classes
 * whose names end in "System" are derived from it.
 */
export class FairyGUI implements WindowLoader {
  static readonly windowManager = new WindowManager();

  static get clickSoundUrl(): string {
    return clickSound.url;
  }
  static set clickSoundUrl(url: string) {
    clickSound.url = url;
  }

  static start(): void {
    this.windowManager.setup();
  }

  /** Opens a window. The callback is called when the window is fully open, and never if that fails. */
  static open(target: OpenTarget, callback?: [handler: (...args: any[]) => void, owner: unknown]): void {
    const [className, ...args] = typeof target === "string" ? [target] : target;
    void this.windowManager.openByName(className, args).then(() => callback?.[0].call(callback[1]));
  }

  static close(className: string): void {
    for (const window of this.getOpenUI(className)) this.windowManager.close(window);
  }

  static closeAll(layer?: Container): void {
    this.windowManager.closeAll(layer);
  }

  static getOpenUI(className: string): Window[] {
    return this.windowManager.getOpenWindow(className);
  }

  static isOpenUI(className: string): boolean {
    return this.getOpenUI(className).length > 0;
  }

  static isUiShow(className: string): boolean {
    return this.isOpenUI(className);
  }

  /** The open windows, from the lowest to the highest. */
  static getOpenUIList(): Window[] {
    return this.windowManager.getOpenWindowList();
  }

  static getLoadingUIList(): Window[] {
    return this.windowManager.getLoadingList();
  }

  static getShowWindowList(): Window[] {
    return this.getOpenUIList().filter(({ option }) => !option.isTips && !option.disClose);
  }

  static getTopScreen(): Window | undefined {
    return this.getOpenUIList().findLast(({ option }) => option.screen);
  }

  static getTopWindow(): Window | undefined {
    return this.getOpenUIList().findLast(({ option }) => !option.isTips);
  }

  /** The windows above the highest screen, from the top down, without the top and bottom bars. */
  static getOpenUIListAtTopScreen(): Window[] {
    const windows = this.getOpenUIList().filter(({ option }) => !option.disWindow);
    return windows.slice(windows.findLastIndex(({ option }) => option.screen) + 1).reverse();
  }

  /** Taps an object as a finger would. */
  static click(object: DisplayObject): void {
    object.dispatch("touchTap", { x: 0, y: 0, at: frames.now, noTap: false, takenBy: null });
  }

  static getUICallbackInfo<Entry extends readonly unknown[]>(
    list: readonly Entry[],
    index: number,
  ): Entry | undefined {
    return this.windowManager.getUICallbackInfo(list, index);
  }

  static checkUI(): void {
    this.windowManager.checkUI();
  }

  static clearPool(): void {
    this.windowManager.clearPool();
  }

  static setOpenChecker(checker: (className: string, data: any) => boolean): void {
    this.windowManager.openChecker = checker;
  }

  /**
   * A control of an open window, by a path of names such as "frame/btnClose". In a list, a number stands for an item.
   * The name of a view with pages, such as "viewStack", stands for the page that it shows.
   */
  static control(className: string, path: string): DisplayObject | undefined {
    return this.getOpenUI(className)[0]?.ui?.find(path);
  }

  /**
   * Where a tap would hit an object: its middle. Nothing if something else lies there.
   */
  static reach(object: DisplayObject | undefined): Point | undefined {
    const { stage } = object ?? {};
    if (!object || !stage) return undefined;
    const { x, y, width, height } = object.rectToStage();
    const middle = { x: x + width / 2, y: y + height / 2 };
    for (let met = stage.hitTest(middle.x, middle.y); met; met = met.parent)
      if (met === object) return middle;
    return undefined;
  }

  // The loader of one window

  readonly groupName: readonly string[];
  /** -1 not loaded, 0 loading, 1 loaded. */
  loadProgress = -1;
  /** Milliseconds; 0 waits for ever. */
  loadTimeout = 8000;
  private loader: ResourceLoader | null = null;

  constructor(groupName: string | readonly string[] = []) {
    this.groupName = [groupName].flat();
  }

  /** Runs when the groups are loaded. */
  init(): void {}

  async load(): Promise<void> {
    this.loader ??= new ResourceLoader();
    this.loader.timeout = this.loadTimeout;
    if (this.loadProgress === 1) return;
    this.loadProgress = 0;
    const names = this.groupName.flatMap((name) => ResMgr.getGroupKeys(name));
    await this.loader.loadList(names);
    this.loadProgress = 1;
    this.init();
  }

  stop(): void {
    this.loader?.unload();
  }

  unload(): void {
    this.loader?.unload();
    this.loadProgress = -1;
  }
}
