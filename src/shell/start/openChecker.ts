import { classIfLoaded } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { MyConfig } from "./MyConfig.ts";
import { serviceIfLoaded } from "./services.ts";

/** From this step of the tutorial on, the player may go everywhere. */
const freeFrom = 9000;

/** Windows that would lead away from the tutorial. */
const notInTutorial: readonly string[] = [
  WindowType.UserInfoMainView,
  WindowType.PlayerUpgradView,
  WindowType.BuyMoneyView,
  WindowType.RechargeView,
];

/** Whether a window may open now. If the fight of that window is still running, the fight is shown instead. */
export function mayOpen(window: string, data?: { open?: number | string }): boolean {
  if (isInTutorial() && notInTutorial.includes(window)) return false;
  const modules = serviceIfLoaded("OpenService");
  const isOpen = (id: number | string) => modules?.checkOpen(id, true) ?? true;
  if (!isOpen(window) || (data?.open && !isOpen(data.open))) return false;
  const fights = serviceIfLoaded("FightService");
  if (!fights?.isInFightByView(window)) return true;
  fights.showFightByView(window);
  return false;
}

function isInTutorial(): boolean {
  const dates = classIfLoaded("GuideDates");
  return MyConfig.openGuide && dates !== undefined && (dates.doneId ?? 0) < freeFrom;
}
