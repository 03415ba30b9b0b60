import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "./pages/ActivityWindow.ts";

/** The offers that are worth more than they cost. */
export class ActivitySuperDisCountView extends ActivityWindow {
  static override readonly group = 3;
  static override readonly list = 7;
}
register("ActivitySuperDisCountView", ActivitySuperDisCountView);
