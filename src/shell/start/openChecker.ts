import { findClass } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { MyConfig } from "./MyConfig.ts";
import { findService } from "./services.ts";

/** The tutorial's step from which the player is free to go everywhere. */
const freeFrom = 9000;

/** What would lead away from the tutorial. */
const notInTutorial: readonly string[] = [
  WindowType.UserInfoMainView,
  WindowType.PlayerUpgradView,
  WindowType.BuyMoneyView,
  WindowType.RechargeView,
];

interface Modules {
  checkOpen(id: number | string, showTip: boolean): boolean;
}

interface Fights {
  isInFightByView(window: string): boolean;
  showFightByView(window: string): void;
}

/** Whether a window may open now. If its fight is still running, that is shown instead. */
export function mayOpen(window: string, data?: { open?: number | string }): boolean {
  if (isInTutorial() && notInTutorial.includes(window)) return false;
  const modules = findService<Modules>("OpenService");
  const isOpen = (id: number | string) => modules?.checkOpen(id, true) ?? true;
  if (!isOpen(window) || (data?.open && !isOpen(data.open))) return false;
  const fights = findService<Fights>("FightService");
  if (!fights?.isInFightByView(window)) return true;
  fights.showFightByView(window);
  return false;
}

function isInTutorial(): boolean {
  const dates = findClass("GuideDates") as { doneId?: number } | undefined;
  return MyConfig.openGuide && dates !== undefined && (dates.doneId ?? 0) < freeFrom;
}
