/*
 * Answers a request for money by taking the price of the chosen row or, if it has none, by
 * starting a new waiting time, and then pays an amount that grows with the level and the VIP
 * level.
 */
import { getGold, getGoldConfig } from "#assets/tables/getGold.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import { now } from "#server/core/time.ts";
import { give, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";

/** Gives money by a row of `getGold`. It costs gold bars, or is free after some time. */

const [{ cd, vip }] = getGoldConfig.rows as [(typeof getGoldConfig.rows)[0]];

answer(NetConst.GW_CLIENT_GET_GOLD, (player, { m_nGetGoldId }) => {
  const row = getGold.rows.find(({ id }) => id === m_nGetGoldId) ?? refuse(ReturnCode.failed);
  const { info, json } = player;
  if (row.zs) take(player, `10000_${MoneyType.DIADOM}_${row.zs}`);
  else {
    // Before the first free claim, the last time counts as 0.
    notBefore((json.getGold?.time ?? 0) + cd);
    json.getGold = { time: now() };
    tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_GET_GOLD_DATA, JSON.stringify(json.getGold));
  }
  // With gold 1000, mod 100 and level 11 this is 2000. VIP level 3 and a `vip` of 10 add 2000 · 30
  // / 100 = 600.
  const m_nGold = row.gold + row.mod * (info.level - 1);
  const m_nVipGold = Math.floor((m_nGold * info.VipLevel * vip) / 100);
  give(player, `10000_${row.money}_${m_nGold + m_nVipGold}`);
  return { m_nGold, m_nVipGold };
});
