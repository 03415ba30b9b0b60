/*
 * Sells a fund once per player and then pays out one reward for each level that the player has
 * reached. The payment sets `isBuyId`, and each claim adds a row's id to `isGotRewardId`. The red
 * dot and the claim handler test the same three conditions, so they must change together.
 */
import { activity302, type FundRow } from "#assets/tables/activity302.ts";
import { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { sell } from "#server/shop/payments.ts";
import { runActivity } from "./activities.ts";

const { GROWN_FUND_INFO_C, GROWN_FUND_REWARD_C } = HP_proto.code;

const fundOf = perPlayer(() => ({ isGotRewardId: [] as number[], isBuyId: false }));

/** Called after its payment. */
export function buyLevelFund(player: Player): void {
  fundOf(player).isBuyId = true;
}

const [{ goodsId, price }] = activity302.rows as [FundRow];
// The stock is 1 before the purchase and 0 after it.
sell(goodsId, { price, deliver: buyLevelFund, left: (player) => Number(!fundOf(player).isBuyId) });

runActivity(302, () => -1);
onRedDot(redNewType.activity302, (player) => {
  const { isBuyId, isGotRewardId } = fundOf(player);
  return (
    isBuyId &&
    activity302.rows.some(({ id, level }) => level <= player.info.level && !isGotRewardId.includes(id))
  );
});
// The state is the answer itself, so its field names are part of the message.
inform(GROWN_FUND_INFO_C, fundOf);

answer(GROWN_FUND_REWARD_C, (player, { id }) => {
  const { isBuyId, isGotRewardId } = fundOf(player);
  const row = activity302.rows.find((one) => one.id === id) ?? refuse(ReturnCode.failed);
  if (!isBuyId || isGotRewardId.includes(id) || player.info.level < row.level) refuse(ReturnCode.failed);
  // The id is recorded before the goods are given, and a second request for the same row is
  // refused.
  isGotRewardId.push(id);
  show(player, give(player, row.reward));
});
