/*
 * Connects four client requests to one PacketFamily, so that both kinds share this handling under
 * different message codes. Listing, refreshing and opening can change the player's state, so each
 * has it pushed after the answer. Notices are only read.
 */
import type { NetConst } from "#net/older/NetConst.ts";
import { answer, inform } from "#server/core/answers.ts";
import type { PacketFamily } from "./PacketFamily.ts";
import { peoplePlay } from "./people.ts";

/** Handles the requests about one kind of packets. They are the same for both kinds. */
interface Requests {
  list: NetConst.GW_CLIENT_RED_BAG_CLEAN | NetConst.GW_CLIENT_BULLION_CLEAN;
  refresh: NetConst.GW_CLIENT_RED_BAG_FLUSH | NetConst.GW_CLIENT_BULLION_FLUSH;
  notices: NetConst.GW_CLIENT_RED_BAG_SYSTEM_NOTICE | NetConst.GW_CLIENT_BULLION_SYSTEM_NOTICE;
  open: NetConst.GW_CLIENT_RED_BAG_GET | NetConst.GW_CLIENT_BULLION_GET;
}

const toRob = 1;

export function answerFor(packets: PacketFamily, { list, refresh, notices, open }: Requests): void {
  inform(list, (player, { m_nRedBagType }) => {
    packets.tellAfterReply(player);
    // Every type other than 1 gets the player's own packets.
    const isToRob = m_nRedBagType === toRob;
    return { m_vecRedBag: isToRob ? packets.listFor(player) : packets.stateOf(player).own };
  });

  answer(refresh, (player) => {
    packets.tellAfterReply(player);
    return { m_vecRedBag: packets.refresh(player) };
  });

  inform(notices, (_player, { m_nNoticeCount }) => ({
    m_vecNotices: packets.notices.slice(0, m_nNoticeCount),
  }));

  answer(open, (player, { m_nRedBagId, m_nIsForce }) => {
    packets.tellAfterReply(player);
    const { count, next } = packets.open(player, Number(m_nRedBagId), m_nIsForce === 1);
    // If no packet takes the freed place, `next` is a copy of the opened one with createTime 0.
    return { m_nCount: count, m_nIsForce, m_nIsUpdate: 1, m_structNewRedBag: next };
  });

  // The people of the town open packets through this same request, so the same limits and refusals
  // apply to them.
  peoplePlay(packets, open);
}
