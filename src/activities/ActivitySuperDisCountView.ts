import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "./pages/ActivityWindow.ts";

/** The daily shop is not an activity. Its number opens the packs of the day instead. */
const [dailyShop, dailyPacks] = [3, 18];

/** The window for offers with a discount. */
export class ActivitySuperDisCountView extends ActivityWindow {
  static override readonly group = 3;
  static override readonly list = 7;

  override setWinData(activity?: number | string, part?: number | string): void {
    super.setWinData(Number(activity) === dailyShop ? dailyPacks : activity, part);
  }
}
register("ActivitySuperDisCountView", ActivitySuperDisCountView);
