import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "./pages/ActivityWindow.ts";

/** The activities that are there for long. */
export class ActivityMainView extends ActivityWindow {
  static override readonly group = 7;
  static override readonly list = 3;

  /** Without a new choice the last one stays. */
  override setWinData(activity = this.wanted, part?: number): void {
    super.setWinData(activity, part);
  }

  /** A tap on the present activity brings it up to date. */
  protected override onTab(index: number): void {
    this.showPage(index);
  }

  protected override onPageEnd(): void {}
}
register("ActivityMainView", ActivityMainView);
