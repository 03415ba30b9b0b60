/*
 * Sells the discounted contracts by storing how many a player has bought this week and deriving
 * from that how many are left. `leftOf` is the one place that starts a new week, so both requests
 * go through it before they change the count. The result is copied to `trumpDrawBuyNum`, which the
 * client is told about.
 */
import { common } from "#assets/tables/common.ts";
import { monday } from "#declarations/days.ts";
import { UpdatePlayerAttrType as Change } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { holds, Right } from "#server/services/rights.ts";

/** Ace contracts at a discount: some each week, more of them with the privilege. */

const constant = <Value>(id: number) => common.rows.find((row) => row.id === id)!.common as Value;
const offer = constant<Record<"item" | "num" | "costNum" | "sales" | "limit", number>>(13_103);
const [[, , refreshPrice]] = constant<[[number, number, number]]>(13_104);
const withPrivilege = constant<number>(13_106);

/**
 * Week 0 matches no real Monday, so the first call of `leftOf` stamps the current week.
 */
const boughtBy = perPlayer(() => ({ week: 0, count: 0 }));

function leftOf(player: Player): number {
  const bought = boughtBy(player);
  if (bought.week !== monday(now())) Object.assign(bought, { week: monday(now()), count: 0 });
  // The limit is looked up at each call, so a privilege gained during the week counts at once: 1
  // bought of 2 leaves 1, and with a limit of 5 it leaves 4.
  return (holds(player, Right.contracts) ? withPrivilege : offer.limit) - bought.count;
}

export function tellCheapContracts(player: Player): void {
  player.json.trumpDrawBuyNum = leftOf(player);
  tell(player, Change.UPDATE_TRUMP_DRAW_BUY_NUM, player.json.trumpDrawBuyNum);
}
onEnter((player) => void (player.json.trumpDrawBuyNum = leftOf(player)), Moment.server);
onNewDay(tellCheapContracts);

answer(HP_proto.code.BUY_TRUMP_DRAW, (player, { num }) => {
  if (num > leftOf(player)) refuse(ReturnCode.soldOut);
  take(player, `10000_1001_${(offer.costNum * offer.sales) / 10}`, num);
  boughtBy(player).count += num;
  tellCheapContracts(player);
  show(player, give(player, `30000_${offer.item}_${offer.num}`, num));
});

answer(HP_proto.code.REFRESH_TRUMP_DRAW, (player) => {
  if (leftOf(player) > 0) refuse(ReturnCode.failed);
  take(player, `10000_1001_${refreshPrice}`);
  // Forgetting the purchases restores the full limit within the same week.
  boughtBy(player).count = 0;
  tellCheapContracts(player);
});
