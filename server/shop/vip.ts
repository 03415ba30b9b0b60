/*
 * Turns payments into VIP experience and levels, and sells a gift for each level once. Levels come
 * from comparing the total experience with a table, and the level reached decides which gifts a
 * player may buy. The player's info holds all of this state.
 */
import { vipPrivilege } from "#assets/tables/vipPrivilege.ts";
import { vipWelfare } from "#assets/tables/vipWelfare.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, show, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { onPayment } from "./payments.ts";

const { UpdatePlayerAttrType: Change } = Const_proto;

/** How much VIP experience one yuan gives. */
const rate = 10;

/** Gives VIP experience, and the levels for it. */
export function raiseVip(player: Player, experience: number): void {
  const { info } = player;
  const before = info.VipLevel;
  info.vipExp += experience;
  // A row's index is its level. If the rows need 0, 60 and 300, then 110 experience gives level 1.
  // The old level is the minimum, which also covers the -1 for no match.
  info.VipLevel = Math.max(
    before,
    vipPrivilege.rows.findLastIndex((row) => row.needRechargeGold <= info.vipExp),
  );
  tell(player, Change.UPDATE_VIP_EXP_UPDATE, info.vipExp);
  if (info.VipLevel > before) tell(player, Change.UPDATE_VIP_LEVEL_UPDATE, info.VipLevel);
}

onPayment((player, price) => {
  // A price of 6 adds 600 here but 60 to the experience.
  player.info.Recharge += 100 * price;
  raiseVip(player, rate * price);
});

// The gifts for VIP levels

answer(HP_proto.code.BUY_VIP_AWARD_C, (player, { vipId }) => {
  const { info } = player;
  const row = (vipId > 0 && vipWelfare.rows[vipId]) || refuse(ReturnCode.failed);
  if (vipId > info.VipLevel) refuse(ReturnCode.notYet);
  if (info.getVipAwardIds.includes(vipId)) refuse(ReturnCode.alreadyTaken);
  take(player, row.discount);
  info.getVipAwardIds.push(vipId);
  tell(player, Change.UPDATE_GET_VIP_AWARD_VALUE, JSON.stringify(info.getVipAwardIds));
  show(player, give(player, row.vipGift));
});
