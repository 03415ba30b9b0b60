import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { R } from "#shell/ui/R.ts";
import { callInvalidate, callInvalidate200 } from "#shell/util/deferredCalls.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Window } from "#shell/windows/Window.ts";
import { NavigationService } from "./NavigationService.ts";

/** The frame rate for screens that set none. */
const usualFrameRate = 30;

/**
 * Keeps the open windows in order. A new screen replaces older ones of its group and closes the dialogs above them.
 * The two bars lie directly above the screen that needs them. Music and frame rate depend on the open screens. If no
 * screen is left, the home page opens.
 */
export class WindowService extends BaseService {
  private relayouting = false;
  private screenMusic = "";
  /** The music of screens without their own. It continues from screen to screen until one has music of its own. */
  private defaultScreenBGM = "";

  override onStart(): void {
    const { window_load_start, window_load_finish, window_hide_start, windowListChanged } = GameEvent;
    for (const event of [
      window_load_start,
      window_load_finish,
      GameEvent.window_added,
      GameEvent.window_close,
    ])
      EventMgr.addEventListener(event, this.onWindow, this);
    EventMgr.addEventListener(window_hide_start, this.onHide, this);
    EventMgr.addEventListener(windowListChanged, this.checkLoadingLater, this);
  }

  private onWindow(): void {
    this.checkLoadingLater();
    if (this.relayouting) return;
    this.relayouting = true;
    frames.endOfFrame(this.doRelayout, this);
  }

  // The stack

  /** When the last screen closes, its dialogs close at once. Windows that open later do not belong to it. */
  private onHide({ params: window }: Event<Window>): void {
    if (window.option.screen && !FairyGUI.getTopScreen()) closeBelow(Infinity);
  }

  private doRelayout(): void {
    this.relayouting = false;
    const screens = FairyGUI.getOpenUIList()
      .filter(({ option }) => option.screen)
      .reverse();
    // A screen that is still loading cannot be shown yet, so the present one stays visible.
    const shown = screens.filter(({ loading }) => !loading);
    if (screens.length && !shown.length) return;

    this.chooseMusic(shown);
    this.putBar(
      WindowType.TopView,
      shown.find(({ option }) => option.showTop),
    );
    this.putBar(
      WindowType.DownView,
      shown.find(({ option }) => option.showBottom),
    );
    const [top, ...older] = shown;
    if (!top) return openHome();
    frames.rate = top.option.frameRate ?? usualFrameRate;
    // Closing a screen causes another run, which then finds nothing to do.
    for (const screen of older) if (screen.option.screen_index === top.option.screen_index) screen.close();
    closeBelow(top.zIndex);
  }

  private putBar(name: string, screen: Window | undefined): void {
    for (const bar of FairyGUI.getOpenUI(name)) bar.zIndex = screen ? screen.zIndex + 1 : 0;
  }

  // Music

  /** If several screens have music, the oldest one decides. */
  private chooseMusic(screens: readonly Window[]): void {
    this.screenMusic = screens.findLast(({ option }) => option.screen_bgm)?.option.screen_bgm ?? "";
    if (this.screenMusic) this.defaultScreenBGM = "";
    callInvalidate200(this.playBGM, this);
  }

  private playBGM(): void {
    SoundMgr.inst.fadeMusic(this.screenMusic || (this.defaultScreenBGM ||= R.getDefaultBGM()));
  }

  // Loading

  private checkLoadingLater(): void {
    callInvalidate(this.checkLoading, this);
  }

  private checkLoading(): void {
    const isLoading = FairyGUI.getLoadingUIList().some(({ option }) => !option.isTips);
    PreloadSystem.inst.showWindowLoading(isLoading);
  }
}

/** Opens the home page below all windows that were opened since the last screen closed. */
function openHome(): void {
  const newer = FairyGUI.getShowWindowList();
  NavigationService.instance.goto(0);
  for (const window of newer) FairyGUI.windowManager.raise(window);
}

/** Closes dialogs below the given height, because their screen is gone. A fight is closed there as well. */
function closeBelow(order: number): void {
  for (const window of FairyGUI.getOpenUIList()) {
    const { className, option } = window;
    const isBuried = window.zIndex < order;
    if (isBuried && className === WindowType.FightView) window.close();
    if (option.screen) return;
    if (isBuried && !option.isTips && !option.disClose) window.close();
  }
}

register("WindowService", WindowService);
declare module "#declarations/classes.ts" {
  interface Classes {
    WindowService: typeof WindowService;
  }
}
