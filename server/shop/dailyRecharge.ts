/*
 * Keeps a record of each player's payments in his `json` and gives rewards for them. Payments add
 * to the day's sum, and the one that reaches the goal also counts the day towards the period's
 * great reward. The day's own reward waits until the player asks for it or the day ends. Each
 * handler gets the record through `rechargeOf`, which first resets whatever belongs to a past day
 * or period.
 */
import { fristRechargeDaily } from "#assets/tables/rechargeGoals.ts";
import { day, endOfDay, midnight } from "#declarations/days.ts";
import type { DailyRecharge } from "#declarations/shops.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { contentsOf, give, goodsIn, show } from "#server/services/goods.ts";
import { onPayment, tellRecharge } from "./payments.ts";

/** The rewards for payments on a day, and a great reward for a number of such days in a period. */
interface Recharge extends DailyRecharge {
  /**
   * The midnight that began the day to which `dailyPay` and `dailyPayReward` belong.
   */
  today: number;
}

const periodOf = ({ seriesID }: Recharge) => fristRechargeDaily.rows[seriesID - 1]!;

/** The player's record with the present day and period. */
function rechargeOf({ json, info }: Player): Recharge {
  const today = midnight(now());
  const record: Recharge = (json.recharge ??= {
    seriesID: 1,
    seriesDailyPayBeginTime: midnight(info.genTime),
    seriesDailyPayDay: 0,
  });
  // A new record has no `today` yet, so this also sets its daily fields for the first time.
  if (record.today !== today) Object.assign(record, { today, dailyPay: 0, dailyPayReward: 0 });
  const length = periodOf(record).Day * day;
  while (record.seriesDailyPayBeginTime + length <= now()) {
    record.seriesDailyPayBeginTime += length;
    // Ids start at 1 and wrap around: with 3 rows, 2 becomes 3 and 3 becomes 1.
    record.seriesID = (record.seriesID % fristRechargeDaily.rows.length) + 1;
    record.seriesDailyPayDay = 0;
  }
  return record;
}

onEnter((player) => void rechargeOf(player), Moment.server);
onNewDay((player) => {
  rechargeOf(player);
  tellRecharge(player);
});

onPayment((player, price) => {
  const record = rechargeOf(player);
  const { pay, continuedDay, finalDrop } = periodOf(record);
  const before = record.dailyPay;
  record.dailyPay += 100 * price;
  // Only the payment that crosses the goal counts the day. With a goal of 600, prices of 5 and 3
  // bring the sum to 500, then 800, and later ones begin above it.
  if (before < pay && record.dailyPay >= pay && ++record.seriesDailyPayDay === continuedDay)
    show(player, give(player, contentsOf(finalDrop)));
});

atEndOf(endOfDay, (player) => {
  const record = rechargeOf(player);
  const { pay, drop } = periodOf(record);
  if (record.dailyPay >= pay && !record.dailyPayReward) sendLeft(player, "每日首充", goodsIn(drop));
});

answer(NetConst.GW_CLIENT_DAILY_RECHARGE_REWARD, (player) => {
  const record = rechargeOf(player);
  const { pay, drop } = periodOf(record);
  if (record.dailyPay < pay) refuse(ReturnCode.notYet);
  if (record.dailyPayReward) refuse(ReturnCode.alreadyTaken);
  // Prevents a second claim and keeps `atEndOf` from sending the reward again.
  record.dailyPayReward = 1;
  show(player, give(player, contentsOf(drop)));
  tellRecharge(player);
});
