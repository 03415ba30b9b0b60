import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Reply } from "#net/messages.ts";
import type { NetConst } from "#net/older/NetConst.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { lang } from "#shell/start/lang.ts";
import { type Packet, type PacketStore, Whose } from "./PacketStore.ts";

type Callback = () => void;

/**
 * The content of a packet. If it has a time of creation, it also describes the packet that is in the same place now.
 */
export type OpenReply = Reply<NetConst.GW_CLIENT_RED_BAG_GET> & { m_nIsUpdate?: number };

/** The messages of one kind of red packets. */
interface Messages {
  list: NetConst;
  refresh: NetConst;
  notices: NetConst;
  open: NetConst;
}

/** The base class of the two services for red packets. Each sends the requests about one kind. */
export abstract class PacketService extends BaseService {
  protected abstract readonly store: PacketStore;
  protected abstract readonly messages: Messages;

  getRedBag(whose: Whose, callback?: Callback, owner?: unknown): void {
    this.question(this.messages.list, { m_nRedBagType: whose }, null, ({ params }) => {
      this.keep(whose, params.m_vecRedBag);
      callback?.call(owner);
    });
  }

  private keep(whose: Whose, packets: Packet[]): void {
    if (whose === Whose.others) {
      this.store.robList = packets;
      return;
    }
    this.store.own = packets;
    this.store.checkRed();
  }

  /** Requests other packets that can be robbed. */
  flushRedPackage(callback?: Callback, owner?: unknown): void {
    this.oneAtATime(this.messages.refresh, {}, null, ({ params }) => {
      TipsViewSystem.show(lang(2625));
      this.store.robList = params.m_vecRedBag;
      this.store.state.flushCount++;
      callback?.call(owner);
    });
  }

  systemNoticeRedBag(count: number, callback?: Callback, owner?: unknown): void {
    this.question(this.messages.notices, { m_nNoticeCount: count }, null, ({ params }) => {
      this.store.mainMsgList = params.m_vecNotices;
      callback?.call(owner);
    });
  }

  /**
   * Robs a packet of another player, or takes the player's own one. `kind` is the number of the list (see `kindOf`).
   */
  getRedPackage(
    id: Packet["id"],
    isForced: boolean | number,
    kind: number,
    callback: (reply: OpenReply) => void,
    refused: Callback,
    owner: unknown,
  ): void {
    const { store } = this;
    const whose = kind === this.kindOf(Whose.own) ? Whose.own : Whose.others;
    store.robIdx = store.placeIn(whose === Whose.own ? store.own : store.robList, id);
    const values = { m_nRedBagId: Uint64.parseUInt64(String(id)), m_nIsForce: Number(isForced) };
    const onRefusal = ({ retCode }: { retCode: number }) => {
      TipsViewSystem.errorAt(retCode);
      refused.call(owner);
    };
    this.rpc(this.messages.open, values, onRefusal, ({ params }) => {
      const reply: OpenReply = params;
      if (this.takeOut(id, reply, whose)) callback.call(owner, reply);
    });
  }

  /** The number of a list in this request. It differs between the two kinds. */
  kindOf(whose: Whose): number {
    return whose;
  }

  /** Updates the lists after a packet was opened. Returns whether the player got something. */
  protected abstract takeOut(id: Packet["id"], reply: OpenReply, whose: Whose): boolean;
}
