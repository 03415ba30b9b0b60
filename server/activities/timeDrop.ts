import { activity203 } from "#assets/tables/activity203.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { inform } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { amountOf, take } from "#server/services/goods.ts";
import { sendMail } from "#server/social/mail.ts";
import { activityRun } from "./calendar.ts";

const run = activityRun(203, { settle: changeRest });

/** Lets a special item drop everywhere. It is another one in each run, and the activity's shop accepts it. */
const present = () => activity203.rows[run.round() % activity203.rows.length]!;

export const droppedCurrency = () => readEntry(present().award).itemID;

/** How many diamonds a player gets at the end for each remaining item. */
const worth = 1000;

function changeRest(player: Player): void {
  const currency = droppedCurrency();
  const count = amountOf(player, currency);
  if (!count) return;
  take(player, `30000_${currency}_${count}`);
  sendMail(player, {
    title: "限时掉落-战利品兑换",
    text: `指挥官：

活动已经结束，您还剩${count}枚印章。
它们已换成钻石，随信送到。`,
    goods: `10000_${MoneyType.GOLD}_${count * worth}`,
  });
}

/** Adds the item to the income of the idle world. */
export const droppedNow = (): ShowItem[] => (run.isOn() ? [readEntry(present().award)] : []);

inform(HP_proto.code.ACTIVITY_203_INFO_C, () => ({ cfgId: present().id }));
