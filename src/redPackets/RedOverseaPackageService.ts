/*
 * Connects the shared packet requests to RedOPData and its messages, and adds the exchange of
 * gathered gold bars. Replies to an opening are written into the store's lists first, and then the
 * red dots that depend on those lists are set again. Events about new packets, levels and tasks
 * refresh the dots without a request.
 */
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { services } from "#shell/start/services.ts";
import { type OpenReply, PacketService } from "./PacketService.ts";
import { type Packet, Whose } from "./PacketStore.ts";
import { RedOPData } from "./RedOPData.ts";

/** The requests about red packets with gold bars. */
export class RedOverseaPackageService extends PacketService {
  static get ins(): RedOverseaPackageService {
    return services.get(this);
  }

  protected readonly store = RedOPData;
  protected readonly messages = {
    list: NetConst.GW_CLIENT_BULLION_CLEAN,
    refresh: NetConst.GW_CLIENT_BULLION_FLUSH,
    notices: NetConst.GW_CLIENT_BULLION_SYSTEM_NOTICE,
    open: NetConst.GW_CLIENT_BULLION_GET,
  };

  get robList(): readonly Packet[] {
    return RedOPData.robList;
  }
  get myBullionList(): readonly Packet[] {
    return RedOPData.own;
  }

  override onInit(): void {
    // RedOPData is passed along as the owner, because the method is handed over unbound and uses
    // `this`. The check ends early while the bullion data has not been loaded.
    EventMgr.addEventListener(GameEvent.RED_OVERSEA_PACKAGE_INFO_UP, RedOPData.checkRed, RedOPData);
    // These events need just the payout dot checked, not the packet counts.
    for (const event of [GameEvent.playerLevelDataResult, GameEvent.TASK_RECIVE])
      EventMgr.addEventListener(event, RedOPData.checkMoneyGet, RedOPData);
  }

  protected takeOut(id: Packet["id"], reply: OpenReply, whose: Whose): boolean {
    // Any other value leaves the lists and dots as they are, and the caller gets false.
    if (reply.m_nIsUpdate !== 1) return false;
    if (whose === Whose.others) {
      RedOPData.upRedList(reply.m_structNewRedBag, id);
      RedOPData.checkRedCount();
    } else {
      // With nine packets and the third one opened, the ninth takes the third place and the packet
      // from the reply is not stored. With eight or fewer, the packet from the reply takes the
      // place of the opened one.
      RedOPData.upMyRedList(reply.m_structNewRedBag, id);
      RedOPData.checkMoneyGet();
      RedOPData.checkMyBullionCountRed();
    }
    return true;
  }

  /** Pays out a tier: converts gathered gold bars to usable ones. */
  bullionExchange(tier: number, owner?: unknown, callback?: () => void): void {
    // The callback runs before the tip is shown, with `owner` as its `this`. ROPMoneyView uses it
    // to draw its tiers again.
    this.oneAtATime(NetConst.GW_CLIENT_BULLION_EXCHANGE, { m_nId: tier }, null, () => {
      callback?.call(owner);
      TipsViewSystem.show(lang(20304));
    });
  }
}
register("RedOverseaPackageService", RedOverseaPackageService);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedOverseaPackageService: typeof RedOverseaPackageService;
  }
}
