import type { Signal } from "#declarations/signals.ts";
import type { Container } from "#engine/Container.ts";
import type { Component } from "#kit/Component.ts";
import { AlignType } from "#declarations/screens.ts";
import { MyGame } from "./MyGame.ts";
import { WindowFading } from "./WindowFading.ts";

type WindowEffect = (view: Component, done: () => void) => void;

/** How a window lies, looks and behaves. What is absent counts as not set. */
export interface WindowOption {
  /** Where the window is shown; the modal mask looks only at layers named here. */
  layer?: Container;
  /** The mask lies under the highest such window. */
  modal?: boolean;
  /** A tap on the mask closes the window. */
  modalClose?: boolean;
  /** The view fills the game area. */
  fulllsize?: boolean;
  align?: string;
  /** The distance from the line or edge that `align` names. */
  margin?: number;
  /** Its foot with the tabs stays in its place when it grows or shrinks; otherwise its head does. */
  keepsFoot?: boolean;
  /** Packages that are loaded besides the window's own. */
  defaultPackage?: string[];
  /** The game does not go on without the window: a failed load is told and tried again. */
  needed?: boolean;
  /** A page of its own rather than a dialog. */
  screen?: boolean;
  /** Stays open when others are closed together. */
  disClose?: boolean;
  showTop?: boolean;
  showBottom?: boolean;
  /** Passes by: takes no focus and counts in no list. */
  isTips?: boolean;
  /** Never takes the focus. */
  disWindow?: boolean;
  /** Touches beside the window's children go to what lies below. */
  overHit?: boolean;
  zIndex?: number;
  fadein?: WindowEffect;
  fadeout?: WindowEffect;
  /** What its coming sounds like. One without a sound comes and goes unheard. */
  sound?: Signal;
  /** Screens of one index replace each other. */
  screen_index?: number;
  screen_bgm?: string;
  frameRate?: number;
  navigation?: number;
}

/** The `zIndex` of what the player has to see before anything else. Among such windows the later one lies higher. */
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

/** The presets that windows are made with. Each reading gives a new record, which the window may change. */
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
