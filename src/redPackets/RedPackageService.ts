/*
 * Connects the shared packet requests to RedPData and its messages. After an opening, the reply is
 * booked into the store right away: the amount, the changed list and, for packets of others, the
 * daily count. The red dots are checked after the values they may depend on.
 */
import { register } from "#declarations/classes.ts";
import { robsPerDay } from "#declarations/redPackets.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { services } from "#shell/start/services.ts";
import { type OpenReply, PacketService } from "./PacketService.ts";
import { type Packet, Whose } from "./PacketStore.ts";
import { RedPData } from "./RedPData.ts";

/** The requests about red packets with money. */
export class RedPackageService extends PacketService {
  static get ins(): RedPackageService {
    return services.get(this);
  }

  protected readonly store = RedPData;
  protected readonly messages = {
    list: NetConst.GW_CLIENT_RED_BAG_CLEAN,
    refresh: NetConst.GW_CLIENT_RED_BAG_FLUSH,
    notices: NetConst.GW_CLIENT_RED_BAG_SYSTEM_NOTICE,
    open: NetConst.GW_CLIENT_RED_BAG_GET,
  };

  /**
   * The numbers choose the list in `RedPData.upMainList`: 0 for the packets of others, 1 for the
   * player's own.
   */
  override kindOf(whose: Whose): number {
    return whose === Whose.others ? 0 : 1;
  }

  /** The new counts arrive in another message after the answer. */
  protected takeOut(id: Packet["id"], reply: OpenReply, whose: Whose): boolean {
    const { m_nCount, m_structNewRedBag: packet } = reply;
    const { state } = RedPData;
    RedPData.gathered += m_nCount;
    // A create time of 0 means that no new packet takes the place, so the opened one is removed
    // from its list.
    RedPData.upMainList(packet, packet.createTime !== 0, this.kindOf(whose), id);
    if (whose === Whose.others) {
      // Only packets of others use up the daily count. The limit keeps it from passing
      // `robsPerDay`, even if it was already reached.
      state.todayGotCount = Math.min(state.todayGotCount + 1, robsPerDay);
      RedPData.checkRedCount();
    }
    // This comes last, so that the check sees the new gathered amount.
    RedPData.checkMoneyGet();
    return true;
  }
}
register("RedPackageService", RedPackageService);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedPackageService: typeof RedPackageService;
  }
}
