import { findClass } from "#declarations/classes.ts";
import type { GameView, WindowLoader } from "./EasyUI.ts";
import { FairyGUI } from "./FairyGUI.ts";
import type { GameWindow } from "./GameWindow.ts";

export type PageClass = new (loader: WindowLoader) => GameView;

/** Pages are found by name, since the pages of a window may belong to different features. */
export const pageClass = (name: string) => findClass(name) as PageClass | undefined;

/**
 * The pages of a window with tabs, if they are views of their own. Each is created when its tab is first chosen and
 * kept as long as the window.
 */
export class PageViews {
  /** The page on the screen. */
  shown: GameView | undefined;
  private readonly made = new Map<PageClass, GameView>();

  constructor(private readonly window: GameWindow) {}

  show(type: PageClass): GameView {
    const page = this.made.get(type) ?? new type(new FairyGUI(this.window.packageName));
    this.made.set(type, page);
    if (page === this.shown) return page;
    this.shown?.onHide();
    for (const other of this.made.values()) other.removeFromParent();
    this.shown = page;
    this.window.addChild(page);
    void page.show();
    return page;
  }

  /** The page is not removed, because the closing effect of the window may still show it. */
  hide(): void {
    this.shown?.onHide();
    this.shown = undefined;
  }

  async unload(): Promise<void> {
    for (const page of this.made.values()) await page.unload();
    this.made.clear();
  }
}
