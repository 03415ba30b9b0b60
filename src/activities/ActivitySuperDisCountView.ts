import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "./pages/ActivityWindow.ts";

/** The daily shop is no activity: its number leads to the packs of the day. */
const [dailyShop, dailyPacks] = [3, 18];

/** The offers that are worth more than they cost. */
export class ActivitySuperDisCountView extends ActivityWindow {
  static override readonly group = 3;
  static override readonly list = 7;

  override setWinData(activity?: number | string, part?: number | string): void {
    super.setWinData(Number(activity) === dailyShop ? dailyPacks : activity, part);
  }
}
register("ActivitySuperDisCountView", ActivitySuperDisCountView);
