import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { HomeIconListType } from "#declarations/screens.ts";
import { NewIconService } from "#home/icons/NewIconService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { code } from "#schema/HP_proto.ts";
import type {
  HPGetQQGiftDataRet,
  HPGetQQGiftHbRet,
  HPGetQQRedPacketRet,
  HPGetQQReward,
  HPGetQQRewardInfo,
  HPQQSignPush,
} from "#schema/Player_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";

const taken = 1;
const gifts = [1, 2, 3];
/** The icon of the first gift comes after this row of the table `activity`. */
const iconBefore = 32;

/** The results of paying out money, and of the cash-back for a gift. */
const payouts: Readonly<Record<number, string>> = {
  0: "请求成功，通知服务器成功",
  1: "请求成功，通知服务器失败",
  2001: "请求成功，等待审核",
  5004: "提现次数耗尽",
  5005: "可提现金额为空",
};
const paybacks: Readonly<Record<number, string>> = {
  94: "登录状态失效，请重新登录",
  2000: "发送成功",
  2001: "发送成功，待审核",
  5004: "返现已成功",
  5005: "返现礼包订单不存在或未成功",
  5006: "重复提交",
  5007: "发送失败",
};

/**
 * The rewards for actions on the mini-game platform: subscribing to messages, adding the game to the desktop, and
 * signs. Each can be claimed once.
 */
export class ActivityQQService extends BaseService {
  static get instance(): ActivityQQService {
    return services.get(this);
  }

  /** The gifts that were taken. */
  readonly giftData: Record<number, boolean> = {};
  /** The player's signs on the platform, from the server. */
  signData: HPQQSignPush | null = null;
  /** The gifts with a cash-back. */
  backGiftData: HPGetQQGiftDataRet | null = null;

  onGetGiftsData({ ActivityQQ }: HPGetQQRewardInfo): void {
    for (const { id, state } of ActivityQQ) this.giftData[id] = state === taken;
    this.onRemoveIcon();
  }

  onGetGiftData(gift: HPGetQQReward): void {
    this.onGetGiftsData({ ActivityQQ: [gift] });
  }

  onRemoveIcon(): void {
    this.checkRed();
    for (const gift of gifts)
      if (this.giftData[gift])
        NewIconService.instance.removeIcon(HomeIconListType.listIcon1, iconBefore + gift);
    EventMgr.dispatch(GameEvent.ACTIVITY_QQ_UPDATE);
  }

  onGetSignData(data: HPQQSignPush): void {
    this.signData = data;
    EventMgr.dispatch(GameEvent.ACTIVITY_QQ_UPDATE);
  }

  onGetQQPackageRet({ status }: HPGetQQRedPacketRet): void {
    TipsViewSystem.show(payouts[status] ?? `未知消息：${status}`);
  }

  onGetQQCashRet({ status }: HPGetQQGiftHbRet): void {
    TipsViewSystem.show(paybacks[status] ?? `未知消息：${status}`);
  }

  /** On this platform, no screen follows the end of a chapter. */
  onShowRedPackage(): void {}

  onGetQQGift(id: number): void {
    this.rpc(code.GET_QQ_REWARD, { id });
  }

  /** Whether a gift can be claimed. */
  checkQQGift(id: number): boolean {
    return !this.giftData[id];
  }

  checkRed(): void {
    for (const gift of gifts) RedMgr.updateValue(`M_ACTIVE_QQ_${gift}`, this.checkQQGift(gift));
  }
}
register("ActivityQQService", ActivityQQService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ActivityQQService: typeof ActivityQQService;
  }
}
