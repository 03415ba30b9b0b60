import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "../pages/ActivityWindow.ts";

/** The activities that belong to the present theme. */
export class ActivityThemeMainView extends ActivityWindow {
  static override readonly list = 310;
}
register("ActivityThemeMainView", ActivityThemeMainView);
