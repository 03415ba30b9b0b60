import { ActivityType, weeklyContests } from "#declarations/activities.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { getElapseDays, getZeroHours } from "#shell/util/serverDays.ts";
import type { FirstRecharge } from "./offers/payments.ts";
import type { Progress } from "./recruitment/LimitRecruitActivity.ts";
import type { ActivityRegistry } from "./registry/ActivityRegistry.ts";

/**
 * The red dots of activities whose dates the client calculates. If an activity's table or record is missing, its dot
 * is not changed, because the same number may belong to an activity in the server's list.
 */

const light = (id: number | string, isLit: boolean) => RedMgr.updateValue(`V_ACTIVE_${id}`, isLit);
/** Sets the dots of an activity whose number is also used by another activity in the server's list. */
const lightOwn = (id: number, isLit: boolean) => RedMgr.updateValue(`M_ACTIVE_${id}`, isLit);
const hasGifts = (map: object | null | undefined) => Object.keys(map ?? {}).length > 0;

const {
  EXCHANGE: exchange,
  REBATE: rebate,
  HERO_GIFTS: heroGifts,
  ACTIVITY_212: killCube,
  THEME_RECHARGE: paymentRebate,
  NON_RECHARGE_MONEY: firstWeekly,
} = ActivityType;

/** On if the player can pay for one of the exchanges. */
export function lightExchange(activities: ActivityRegistry): void {
  const rows = JsonTableMgr.getList(ConfigType.activity3);
  if (!rows) return;
  const used = MyData.user.json.limitActivity?.[exchange]?.exchangeMap ?? {};
  const canPay = rows.some(
    ({ id, itemCost, numCost, limit }) =>
      BagService.instance.getItemCount(itemCost) >= numCost && (used[id] ?? 0) < limit,
  );
  light(exchange, canPay && activities.getActivityLeftTime(exchange) > 0);
}

/** On if the player has paid something on enough days. */
export function lightRebate(): void {
  const rows = JsonTableMgr.getList(ConfigType.activity4);
  if (!rows) return;
  const record = MyData.user.json.limitActivity?.[rebate];
  const days = Object.keys(record?.payMap ?? {}).length;
  light(rebate, record !== undefined && rows.some((row) => days >= row.day && !record.exchangeMap?.[row.id]));
}

const counters = [
  "getGoldActivityTask",
  "remoteBattleActivityTask",
  "pubActivityTask",
  "quickHookBattleActivityTask",
];

/** Whether a task of a weekly contest is done but not claimed. */
function hasFinished(contest: number): boolean {
  const progress = serviceIfLoaded("ActivityNonRechargeService");
  if (!progress) return false;
  const number = contest - firstWeekly;
  const claimed = MyData.user?.json.commonTask?.[counters[number]]?.idMap ?? {};
  return (JsonTableMgr.getList(ConfigType.activityLoopTrial) ?? []).some(
    ({ id, event_id, task_type, num }) =>
      event_id === contest && !(id in claimed) && progress.getTaskCountByType(number + 1, task_type) >= num,
  );
}

/** The dot for this week's contest. The dots of past contests are turned off. */
export function lightWeekly(activities: ActivityRegistry): void {
  const present = activities.getNonRechargeId();
  for (const id of weeklyContests) lightOwn(id, id === present && hasFinished(id));
}

/** On if the player has shots or today's gift, once shooting is allowed. */
export function lightKillCube(activities: ActivityRegistry): void {
  const { count = 0, dailyRewardCount = 0 } = MyData.user?.json.killCube ?? {};
  const { beginTime = 0, conf } = activities.getActivityById(killCube) ?? {};
  const isOpen = conf && getZeroHours(beginTime, (conf.common.open_time ?? 1) - 1) <= MyData.serverTime;
  lightOwn(killCube, Boolean(isOpen) && count + dailyRewardCount > 0);
}

/** On for a pack that was bought and has something for today, and for a pack that the player has not looked at. */
export function lightHeroGift(id: number, isNew: boolean): void {
  const pack = MyData.user.json.singleRecharge?.buyMap?.[id];
  if (!pack) return light(id, isNew);
  const taken = Object.keys(pack.rewardMap ?? {}).length;
  light(id, taken < getElapseDays(pack.buyTime, MyData.serverTime));
}

export function lightHeroGifts(activities: ActivityRegistry, isNew: Readonly<Record<number, boolean>>): void {
  for (const { id } of activities.getActivitysDatasByParent(heroGifts)) lightHeroGift(id, isNew[id] ?? false);
}

/** The dot for the daily rewards after the first recharge, for each of its tiers. */
export function lightFirstRecharge(state: FirstRecharge | undefined): void {
  if (!state?.rechargeNum) return;
  const rows = JsonTableMgr.getList(ConfigType.activity314) ?? [];
  for (const tier of [1, 2]) {
    const since = state.fristRechargeData.find(({ type }) => type === tier)?.day ?? 0;
    const due = rows.filter((row) => Number(row.type) === tier && Number(row.day) <= since);
    light(
      `314_${tier}`,
      due.some(({ id }) => !state.awardIds.includes(Number(id))),
    );
  }
}

export function lightPaymentRebate(): void {
  const progress = MyData.user.json.dynamicActivity?.[paymentRebate] as Progress | undefined;
  RedMgr.updateValue(
    `V_THMEM_${paymentRebate}`,
    Boolean(progress?.gift?.some(({ dropMap }) => hasGifts(dropMap))),
  );
}

export function lightDailyRecharge(): void {
  const record = MyData.user?.json.recharge;
  if (!record) return;
  const pay = JsonTableMgr.getByKey(ConfigType.fristRechargeDaily, record.seriesID)?.pay;
  RedMgr.updateValue("M_ACTIVE_5", pay !== undefined && pay <= record.dailyPay && !record.dailyPayReward);
}
