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

/** Frames a second of a screen that asks for nothing else. */
const usualFrameRate = 30;

/**
 * Keeps the open windows in order: the newest screen replaces the others of its group and what belonged to them, the
 * two bars lie right above the screen that asks for them, and music and frame rate are those of the screens. Without
 * any screen the home page opens.
 */
export class WindowService extends BaseService {
  private relayouting = false;
  private screenMusic = "";
  /** Plays on from screen to screen until one brings its own music. */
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

  /** The dialogs over the last screen go at once with it: what opens from now on does not belong to it. */
  private onHide({ params: window }: Event<Window>): void {
    if (window.option.screen && !FairyGUI.getTopScreen()) closeBelow(Infinity);
  }

  private doRelayout(): void {
    this.relayouting = false;
    const screens = FairyGUI.getOpenUIList()
      .filter(({ option }) => option.screen)
      .reverse();
    // One that is still loading has nothing to show yet: the present one stays in sight until then.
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
    // Each closing asks for another pass, which finds everything in order.
    for (const screen of older) if (screen.option.screen_index === top.option.screen_index) screen.close();
    closeBelow(top.zIndex);
  }

  private putBar(name: string, screen: Window | undefined): void {
    for (const bar of FairyGUI.getOpenUI(name)) bar.zIndex = screen ? screen.zIndex + 1 : 0;
  }

  // Music

  /** Of several screens with music the oldest decides. */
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

/** Opens the home page beneath what has been opened since the last screen went. */
function openHome(): void {
  const newer = FairyGUI.getShowWindowList();
  NavigationService.instance.goto(0);
  for (const window of newer) FairyGUI.windowManager.raise(window);
}

/** Closes the dialogs that lie under all screens: theirs is gone. A fight ends there as well. */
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
