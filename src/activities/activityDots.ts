import { ActivityType } from "#declarations/activities.ts";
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
 * The red dots of the activities whose days the client reckons. What is not there, as a table or the server's record,
 * changes no dot: its number may belong to an activity of the server's list as well.
 */

const light = (id: number | string, isLit: boolean) => RedMgr.updateValue(`V_ACTIVE_${id}`, isLit);
const hasGifts = (map: object | null | undefined) => Object.keys(map ?? {}).length > 0;

const {
  EXCHANGE: exchange,
  REBATE: rebate,
  HERO_GIFTS: heroGifts,
  ACTIVITY_212: killCube,
  THEME_RECHARGE: paymentRebate,
  NON_RECHARGE_MONEY: firstWeekly,
  NON_RECHARGE_SPEED: lastWeekly,
} = ActivityType;

/** Something to exchange that the player can pay. */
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

/** Enough days on which something was paid. */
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

/** A task of this week's activity. */
export function lightWeekly(activities: ActivityRegistry): void {
  const id = activities.getNonRechargeId();
  const tasks = (JsonTableMgr.getList(ConfigType.activityLoopTrial) ?? []).filter(
    (row) => row.event_id === id,
  );
  const record = MyData.user?.json.commonTask;
  const service = serviceIfLoaded("ActivityNonRechargeService");
  if (!tasks.length || !record || !service || id < firstWeekly || id > lastWeekly) return;
  const claimed = record[counters[id - firstWeekly]]?.idMap ?? {};
  const isDone = (row: (typeof tasks)[number]) =>
    service.getTaskCountByType(id - firstWeekly + 1, row.task_type) >= row.num && !(row.id in claimed);
  light(id, tasks.some(isDone));
}

/** Shots, or the gift of the day, once shooting is open. */
export function lightKillCube(activities: ActivityRegistry): void {
  const cube = MyData.user?.json.killCube;
  const activity = activities.getActivityById(killCube);
  if (!cube || !activity) return;
  const opens = getZeroHours(activity.beginTime ?? 0, (activity.conf?.common.open_time ?? 1) - 1);
  const hasSomething = cube.count > 0 || cube.dailyRewardCount > 0;
  const isLit = Boolean(activity.conf) && opens <= MyData.serverTime && hasSomething;
  light(killCube, isLit);
  // Its own icon and tab: the first number is that of another activity as well.
  RedMgr.updateValue(`M_ACTIVE_${killCube}`, isLit);
}

/** A pack that was bought and has something for today, or one that was not looked at. */
export function lightHeroGift(id: number, isNew: boolean): void {
  const pack = MyData.user.json.singleRecharge?.buyMap?.[id];
  if (!pack) return light(id, isNew);
  const taken = Object.keys(pack.rewardMap ?? {}).length;
  light(id, taken < getElapseDays(pack.buyTime, MyData.serverTime));
}

export function lightHeroGifts(activities: ActivityRegistry, isNew: Readonly<Record<number, boolean>>): void {
  for (const { id } of activities.getActivitysDatasByParent(heroGifts)) lightHeroGift(id, isNew[id] ?? false);
}

/** The rewards of the days since the first recharge, for each of its tiers. */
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
