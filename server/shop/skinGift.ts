/*
 * Offers a gift that contains a skin, which changes every Monday, and keeps a weekly purchase
 * record in the player's JSON. The record decides how many purchases are left, and a delivered
 * payment raises it. Entering and each new day send the current offer, so a change of week reaches
 * players who stay online.
 */
import { pay } from "#assets/tables/pay.ts";
import { day, endOfWeek, monday } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { giveSkin, ownsSkin } from "#server/heroes/heroSkins.ts";
import { tell } from "#server/services/money.ts";
import { sell } from "./payments.ts";

/** Sells the skin of the week. Each player can buy it once. */

const activity = 121;
const { id: goodsId, rmb } = pay.rows.find(({ id }) => id === 12_101)!;
const prize = [
  [10_000, 1001, 1280],
  [30_000, 20_009, 5],
];
const gift = { id: 1, prize, score: goodsId, repeatTimes: 1 };
/** The skins take turns. The one that all new players get to try is left out. */
const skins = [2, 3];
/**
 * The quotient needn't be a whole number, so the remainder is compared with 1. For example, 10.57
 * leaves 0.57 and picks skin 2, and a week later 11.57 leaves 1.57 and picks skin 3.
 */
const skinAt = (time: number) => skins[(monday(time) / (7 * day)) % 2 < 1 ? 0 : 1]!;

interface Record {
  begin: number;
  data: { repeatTimes: { [gift: number]: number } };
}

function recordOf(player: Player): Record {
  const all = (player.json.dynamicActivity ??= {});
  if (all[activity]?.begin !== monday(now())) {
    // Players who have already bought the skin in an earlier week can't buy it again.
    const bought = ownsSkin(player, skinAt(now())) ? gift.repeatTimes : 0;
    all[activity] = { begin: monday(now()), data: { repeatTimes: { [gift.id]: bought } } };
  }
  return all[activity];
}

function sendRecord(player: Player): void {
  const change = Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_DYNAMIC_ACTIVITY;
  tell(player, change, JSON.stringify({ [activity]: recordOf(player) }));
}

function sendActivity(player: Player): void {
  const conf = { common: { skin_id: skinAt(now()) }, gift: [gift] };
  const times = { beginTime: monday(now()), endTime: endOfWeek(now()) };
  // The configuration becomes JSON here and is encoded again as part of the record below.
  const record = { id: activity, conf: JSON.stringify(conf), ...times, rankData: null };
  player.push(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST, {
    jsonActivity: { [activity]: JSON.stringify(record) },
  });
}

onEnter((player) => void recordOf(player), Moment.server);
onEnter(sendActivity);
onNewDay((player) => {
  sendRecord(player);
  sendActivity(player);
});

sell(goodsId, {
  price: rmb / 100,
  goods: prize.map(([type, itemID, count]) => ({ type: type!, itemID: itemID!, count: count! })),
  left: (player) => gift.repeatTimes - (recordOf(player).data.repeatTimes[gift.id] ?? 0),
  deliver(player, ordered) {
    const { begin, data } = recordOf(player);
    // A payment may arrive in a later week than its order. It then doesn't use up the new week's
    // purchase, and the player still gets the skin of the week in which it was ordered.
    if (ordered >= begin) data.repeatTimes[gift.id] = (data.repeatTimes[gift.id] ?? 0) + 1;
    giveSkin(player, skinAt(ordered));
    sendRecord(player);
  },
});
