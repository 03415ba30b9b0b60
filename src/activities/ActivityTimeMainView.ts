import { register } from "#declarations/classes.ts";
import { ActivityWindow } from "./pages/ActivityWindow.ts";

/** The window for activities that run only for a time. */
export class ActivityTimeMainView extends ActivityWindow {
  static override readonly group = 8;
  static override readonly list = 2;
}
register("ActivityTimeMainView", ActivityTimeMainView);
