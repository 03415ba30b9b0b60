/*
 * Sets up the cash packets and connects their requests to the shared handlers. The family gives,
 * opens and robs the packets, and calls back here for the amount paid, the text of an amount and
 * the state block. That block is both kept in the player's record and pushed to the client.
 */
import { redpackageTask } from "#assets/tables/redPackets.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { yuan } from "#redPackets/amounts.ts";
import { answerFor } from "./answerFor.ts";
import { PacketFamily } from "./PacketFamily.ts";

const packets: PacketFamily = new PacketFamily({
  tasks: redpackageTask.rows,
  places: 10,
  paidBy: ({ info }) => info.Recharge,
  amountText: (amount) => `${yuan(amount)}元`,
  module: ModuleId.RED_PACKETS,
  block: {
    name: "redBagData",
    change: Const_proto.UpdatePlayerAttrType.UPDATE_RED_BAG_DATA,
    // Unlike the bullion block, this one omits the listed packets of others, which reach the
    // client in the answers to its requests.
    of(player) {
      const { own: myRedBagList, gathered: gotRedBag, exchanged: exchangeList } = packets.stateOf(player);
      const { robs: todayGotCount, refreshes: flushCount } = packets.dayOf(player);
      return { myRedBagList, todayGotCount, flushCount, gotRedBag, exchangeList };
    },
  },
  records: { name: "redBagRecord", push: NetConst.CL_RED_BAG_NOTICE },
  created: NetConst.CL_RED_BAG_CREATE,
});

answerFor(packets, {
  list: NetConst.GW_CLIENT_RED_BAG_CLEAN,
  refresh: NetConst.GW_CLIENT_RED_BAG_FLUSH,
  notices: NetConst.GW_CLIENT_RED_BAG_SYSTEM_NOTICE,
  open: NetConst.GW_CLIENT_RED_BAG_GET,
});
