import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "./pages/ActivityWindow.ts";

/** The window for long-running activities. */
export class ActivityMainView extends ActivityWindow {
  static override readonly group = 7;
  static override readonly list = 3;

  /** Without an argument, the last activity stays open. */
  override setWinData(activity = this.wanted, part?: number): void {
    super.setWinData(activity, part);
  }

  /** Tapping the present tab again updates its page. */
  protected override onTab(index: number): void {
    this.showPage(index);
  }

  protected override onPageEnd(): void {}
}
register("ActivityMainView", ActivityMainView);
