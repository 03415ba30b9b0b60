import type { Signal } from "#declarations/signals.ts";
import type { Container } from "#engine/Container.ts";
import type { Component } from "#kit/Component.ts";
import { AlignType } from "#declarations/screens.ts";
import { MyGame } from "./MyGame.ts";
import { WindowFading } from "./WindowFading.ts";

type WindowEffect = (view: Component, done: () => void) => void;

/** Where a window lies, how it looks and how it behaves. Missing fields count as not set. */
export interface WindowOption {
  /** The layer that the window is added to. The modal mask considers only layers that are set here. */
  layer?: Container;
  /** Darkens everything below the window. The mask lies under the highest window that has this set. */
  modal?: boolean;
  /** Whether a tap on the mask closes the window. */
  modalClose?: boolean;
  /** Whether the view fills the game area. */
  fulllsize?: boolean;
  align?: string;
  /** The distance from the edge or line that `align` names. */
  margin?: number;
  /** When the window changes its height, its foot with the tabs stays in place instead of its head. */
  keepsFoot?: boolean;
  /** Packages that are loaded besides the window's own. */
  defaultPackage?: string[];
  /**
   * Whether the game cannot go on without this window. If loading it fails, the player is told and it is tried again.
   */
  needed?: boolean;
  /** Whether it is a screen of its own and not a dialog. */
  screen?: boolean;
  /** Whether it stays open when all windows are closed together. */
  disClose?: boolean;
  showTop?: boolean;
  showBottom?: boolean;
  /** For notices that disappear by themselves: they take no focus and do not count as open windows. */
  isTips?: boolean;
  /** Whether it never gets the focus. */
  disWindow?: boolean;
  /** Whether touches beside the window's children go to what lies below. */
  overHit?: boolean;
  zIndex?: number;
  fadein?: WindowEffect;
  fadeout?: WindowEffect;
  /** The sound of its opening. Without one, opening and closing are silent. */
  sound?: Signal;
  /** Screens with the same index replace each other. */
  screen_index?: number;
  screen_bgm?: string;
  frameRate?: number;
  navigation?: number;
}

/** The `zIndex` of windows that the player has to see before anything else. Among these, a later one lies higher. */
export const aboveAll = 9_999_990_000;

const { CENTER, TOP_CENTER } = AlignType;

function preset(option: WindowOption): WindowOption {
  return {
    layer: MyGame.inst.uiLayer2,
    defaultPackage: ["CommonPlus"],
    modal: false,
    modalClose: false,
    ...option,
  };
}

const dialog = { modal: true, modalClose: true, fulllsize: false, align: CENTER };

/** Presets for windows. Each access returns a new record, which the window may change. */
export class WindowOptionType {
  static get VIEW() {
    return preset({ fulllsize: false, align: CENTER });
  }
  static get SCREEN() {
    const bars = { showTop: true, showBottom: true };
    return preset({ fulllsize: true, align: CENTER, screen: true, disClose: true, ...bars });
  }
  static get SCREEN_NOTOP() {
    return preset({ ...dialog, screen: true, showTop: false, showBottom: true });
  }
  static get SCREEN_NOTOPBOTTOM() {
    return preset({ ...dialog, align: TOP_CENTER, screen: true });
  }
  static get SCREEN_FIGHT() {
    return preset({ fulllsize: true, align: CENTER, screen: true, showBottom: true });
  }
  static get DIALOG() {
    return preset({ ...dialog, fadein: WindowFading.SCALE, sound: "open" });
  }
  static get TIPS() {
    return preset({ ...dialog, fadein: WindowFading.SCALE });
  }
  static get LOADING() {
    return preset({ layer: MyGame.inst.loadingLayer, modal: true, modalClose: true, fulllsize: true });
  }
  static get GUIDE() {
    return preset({ layer: MyGame.inst.guideLayer, fulllsize: false, align: CENTER });
  }
  static get FULL() {
    const slide = { fadein: WindowFading.SLIDE_IN, fadeout: WindowFading.SLIDE_OUT };
    return preset({ fulllsize: true, align: CENTER, ...slide, sound: "open" });
  }
  static get FULL_TOP() {
    return preset({ layer: MyGame.inst.topLayer, fulllsize: true, align: CENTER });
  }
  static get FULL_DIALOG() {
    return preset({ fulllsize: true, align: CENTER, fadein: WindowFading.SCALE, sound: "open" });
  }
  static get FULL_TIPS() {
    return preset({ ...dialog, fulllsize: true, isTips: true });
  }
}
