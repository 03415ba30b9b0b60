/*
 * Offers two privileges with a button each, which is disabled if the player already holds the
 * right. Either button leads to the recharge window and closes this one.
 */
import type { TaskVIPView as layout } from "#assets/ui/TavernNewView/TaskVIPView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** The privileges that improve new intelligence tasks, with a link to the shop. */
export class TaskVIPView extends windowOf<typeof layout>("TavernNewView/TaskVIPView", "DIALOG") {
  override onLoad(): void {
    this.txt1.text = lang(859);
    this.txt2.text = lang(860);
    for (const [right, button] of [
      [3, this.actBtn1],
      [4, this.actBtn2],
    ] as const) {
      // Read once per load, so a right gained later shows when the window is loaded again. Boolean
      // turns whatever the lookup returns into held or not.
      const isHeld = Boolean(Vip.getRechargeRight(right));
      button.title = lang(isHeld ? 83 : 1156);
      button.enabled = !isHeld;
      this.addClickListener(button, this.activate);
    }
  }

  private activate(): void {
    openScreen(WindowType.RechargeView, 0);
    this.close();
  }
}
register("TaskVIPView", TaskVIPView);
