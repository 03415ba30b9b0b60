/*
 * Sets up the bullion packets and lets players exchange what they have gathered. Opening packets
 * raises `gathered` in the state of the family. An exchange lowers it, counts the use of its tier
 * and pushes the new state to the client.
 */
import { redpackageMoney1, redpackageTask1 } from "#assets/tables/redPackets.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { give, show } from "#server/services/goods.ts";
import { activityOfWeek } from "#server/tasks/tasks.ts";
import { answerFor } from "./answerFor.ts";
import { PacketFamily } from "./PacketFamily.ts";

/**
 * `of` refers to `packets` inside its own initializer. This works because the constructor only
 * registers handlers, and `of` runs in those. The explicit type keeps TypeScript from having to
 * infer `packets` from itself.
 */
const packets: PacketFamily = new PacketFamily({
  tasks: redpackageTask1.rows,
  places: 8,
  // A Recharge of 1000 counts as 10 here, while the cash packets use it undivided.
  paidBy: ({ info }) => info.Recharge / 100,
  amountText: (amount) => `${amount}金条`,
  module: ModuleId.BOUNTY,
  block: {
    name: "bullionData",
    change: Const_proto.UpdatePlayerAttrType.UPDATE_BULLION_DATA,
    of(player) {
      const state = packets.stateOf(player);
      const { own: myBullionList, listed: robList, gathered: gotBullion, exchanged: exchangeList } = state;
      const { robs: todayGotCount, refreshes: flushCount } = packets.dayOf(player);
      return { myBullionList, robList, todayGotCount, flushCount, gotBullion, exchangeList };
    },
  },
  records: { name: "bullionRecord", push: NetConst.CL_BULLION_NOTICE },
  created: NetConst.CL_BULLION_CREATE,
});

answerFor(packets, {
  list: NetConst.GW_CLIENT_BULLION_CLEAN,
  refresh: NetConst.GW_CLIENT_BULLION_FLUSH,
  notices: NetConst.GW_CLIENT_BULLION_SYSTEM_NOTICE,
  open: NetConst.GW_CLIENT_BULLION_GET,
});

answer(NetConst.GW_CLIENT_BULLION_EXCHANGE, (player, { m_nId }) => {
  const { money, times, conditions } =
    redpackageMoney1.rows.find(({ number }) => number === m_nId) ?? refuse(ReturnCode.failed);
  const state = packets.stateOf(player);
  const done = state.exchanged[m_nId] ?? 0;
  // A tier whose `times` is 0 has no limit.
  if (times && done >= times) refuse(ReturnCode.soldOut);
  // The kind of a condition is an index into this list: [2, 30] asks for level 30, [1, 500] for
  // 500 gathered.
  const reached = [0, state.gathered, player.info.level, activityOfWeek(player)];
  if (conditions.some(([kind, value]) => reached[kind]! < value)) refuse(ReturnCode.notYet);
  state.gathered -= money;
  state.exchanged[m_nId] = done + 1;
  show(player, give(player, `10000_${MoneyType.DIADOM}_${money}`));
  packets.tellState(player);
});
