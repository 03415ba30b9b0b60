import { ActivityStatus } from "#declarations/activities.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MonthlyCardType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { net } from "#net/net.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { getCreateUserDays } from "#shell/util/dayCounts.ts";
import { strtotime } from "#shell/util/dates.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";

/** The server's data about the first recharge: how much was paid, and which rewards were taken. */
export interface FirstRecharge {
  rechargeNum: number;
  fristRechargeData: { type: number; day: number }[];
  awardIds: number[];
}

const tiers = 3;
const daysOfCard = 30;

/** Whether the player can still get something for the first recharge. */
export function hasFirstRecharge(): boolean {
  const lastDay = JsonTableMgr.getByKey(ConfigType.fristRecharge, tiers)?.open ?? 0;
  const days = Object.values(MyData.user.json.recharge?.loginMap ?? {});
  const isOpen = (day: (typeof days)[number]) => (day?.rewardMap?.length ?? 0) < tiers;
  return getCreateUserDays() < lastDay || !days.length || days.some(isOpen);
}

const [offerKind, mostOffers] = [1, 2];

/** Offers the first recharge to a player who is missing something, but at most twice. */
export function offerFirstRecharge(state: FirstRecharge | undefined): void {
  const shown: number = MyData.user.json.windowsNumData?.[offerKind] ?? 0;
  const isOut = !leadsSomewhere(`view:${WindowType.FirstRechargeView}`);
  if (isOut || system() === "iOS" || isInTutorial() || state?.rechargeNum || shown >= mostOffers) return;
  TimerManager.ins().doTimer(1000, 1, openOffer);
}

function openOffer(): void {
  const shown: number = MyData.user.json.windowsNumData?.[offerKind] ?? 0;
  NoticeService.instance.popup(WindowType.FirstRechargeView);
  net.windowOPenData(offerKind, shown + 1);
}

export function isCardRunning(type: MonthlyCardType): boolean {
  const { smallCardBeginDate, bigCardBeginDate } = MyData.user.json.monthCard ?? {};
  const begin = { [MonthlyCardType.normal]: smallCardBeginDate, [MonthlyCardType.super]: bigCardBeginDate }[
    type
  ];
  return Boolean(begin && MyData.serverTime - strtotime(begin) < daysOfCard * 86_400);
}

/** The state of a gift for the payments during an activity. */
export function rebateState(paid: number, isTaken: boolean, gift: { score: number }): ActivityStatus {
  if (isTaken) return ActivityStatus.Got;
  return paid >= gift.score ? ActivityStatus.Get : ActivityStatus.Not;
}
