import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { GameView, type WindowLoader } from "./EasyUI.ts";
import { GameWindow } from "./GameWindow.ts";
import { GameWindowPage } from "./GameWindowPage.ts";
import { PageWindow } from "./PageWindow.ts";
import { type WindowOption, WindowOptionType } from "./WindowOptionType.ts";

/**
 * Base classes of screens, made from their layouts: `class ShopView extends windowOf<typeof layout>("Shop/ShopView",
 * "FULL")`.
 */

export type Preset = Exclude<keyof typeof WindowOptionType, "prototype">;

export interface Changes extends WindowOption {
  /** UI packages that the window needs in addition to its own. */
  packages?: readonly string[];
}

/** The arguments for the constructors of windows, made from the address of the view and the window's option. */
export function windowArguments(address: string, option: Preset | WindowOption, changes: Changes = {}) {
  const [packageName, viewName] = address.split("/");
  const { packages = [], ...changed } = changes;
  const preset = typeof option === "string" ? WindowOptionType[option] : option;
  return [viewName, [packageName, ...packages], { ...preset, ...changed }];
}

export function windowOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
  option: Preset | WindowOption,
  changes?: Changes,
): ClassOf<L, GameWindow, Own> {
  return fromLayout<L, GameWindow, Own>(GameWindow, () => windowArguments(address, option, changes));
}

/** A window with tabs. The tabs are in its child "frame". */
export function pageWindowOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
  option: Preset | WindowOption,
  changes?: Changes,
): ClassOf<L, PageWindow, Own> {
  return fromLayout<L, PageWindow, Own>(PageWindow, () => windowArguments(address, option, changes));
}

/** A page of a tabbed screen whose package is loaded when the page is first shown. */
export function pageOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, GameWindowPage, Own> {
  return fromLayout<L, GameWindowPage, Own>(GameWindowPage, () => address.split("/"));
}

/** A page of a window with `PageViews`. The window loads everything that its pages need. */
export function viewOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, GameView, Own> {
  const [packageName, viewName] = address.split("/") as [string, string];
  class View extends GameView {
    constructor(loader: WindowLoader) {
      super(loader, null, undefined, { fulllsize: true, overHit: true });
    }

    override onInit(): void {
      super.onInit();
      this.create(packageName, viewName);
    }
  }
  return fromLayout<L, GameView, Own>(View);
}
