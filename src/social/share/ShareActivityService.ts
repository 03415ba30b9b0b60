/*
 * Sends shares and claims to the server and works out which rewards can be taken. The progress
 * lives in the share and invite blocks of the player's data, which the getters read anew on each
 * access and which may be missing. Events for login and for changes of these blocks lead to
 * updateRedot, which compares the progress with the config tables and sets the two red dots. The
 * waiting time between shares is kept both here and in the server's data, and the later time
 * applies.
 */
import { SdkUtils } from "#bridge/SdkUtils.ts";
import { EnumPlatformOpt, InviteGoal } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { done } from "#net/requests/forms.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { callInvalidate200 } from "#shell/util/deferredCalls.ts";
import { time_milli } from "#shell/util/serverTime.ts";

/** How often the player has shared the game today. */
interface Shares {
  dailyShareTimes: number;
  /** The ids of the rewards that were taken. */
  dailyShareReward: number[];
  /** The server time in seconds from which the next share counts. */
  nextShareTime?: number;
}

export interface InvitedPlayer {
  head: number;
  level: number;
  nickname: string;
}

interface Invitations {
  /**
   * The number of entries is the number of invited players.
   */
  mapPlayer: Record<string, InvitedPlayer>;
  totalCharge: number;
  maxLevel: number;
  /**
   * The ids of the invitation rewards that were taken. It is a plain list, despite its name.
   */
  rewardMap: number[];
}

const { PLATFORM_OPT_SHARE, PLATFORM_OPT_SHARE_REWARD, PLATFORM_OPT_INVITE_REWARD } = EnumPlatformOpt;
const operate = done(NetConst.GW_CLIENT_PLATFORM_OPT, ["m_nOpt", "m_nID"]);

/** Shares the game and claims the rewards for it. */
export class ShareActivityService extends BaseService {
  static get instance(): ShareActivityService {
    return services.get(this);
  }

  /**
   * The time between two shares, and the time from which the next one is allowed, both in milliseconds. The second one
   * is lost when the game is loaded again.
   */
  readonly sharecd = 60_000;
  private shareTime = 0;

  /**
   * After login the red dots are set at once. Changes of the data go through the deferred call.
   */
  override onStart(): void {
    EventMgr.addEventListener(GameEvent.LOGINED, this.updateRedot, this);
    for (const event of [GameEvent.JSON_INFO_SHARE, GameEvent.JSON_INFO_INVITE])
      EventMgr.addEventListener(event, this.updateRedotSoon, this);
  }

  get shares(): Shares | undefined {
    return MyData.user.json.share;
  }

  get invitations(): Invitations | undefined {
    return MyData.user.json.invite;
  }

  getNextShareTime(): number {
    // The server's time is in seconds and the local one in milliseconds, hence the factor. A
    // nextShareTime of 500 becomes 500,000, and it applies if shareTime is still 0 after a reload.
    return Math.max(this.shareTime, 1000 * (this.shares?.nextShareTime ?? 0));
  }

  share(): void {
    // An early share ends with a notice. Neither the platform nor the server is called, and the
    // wait is not extended.
    if (time_milli() < this.getNextShareTime()) return NoticeService.instance.notice("分享冷却中");
    SdkUtils.share();
    operate(PLATFORM_OPT_SHARE, 0);
    // The wait starts without an answer from the server, so a caller can read it right after this
    // method returns.
    this.shareTime = time_milli() + this.sharecd;
  }

  /** The server checks whether the player has shared often enough. */
  requestShareReward(id: number): void {
    operate(PLATFORM_OPT_SHARE_REWARD, id);
  }

  requestInviteReward(id: number, onDone: () => void): void {
    // The id is added to the local list before onDone runs, because the page redraws from that
    // list. The check avoids a duplicate if the server's data already contains the id. If the
    // invitation data is missing, nothing is recorded, but onDone still runs.
    operate(PLATFORM_OPT_INVITE_REWARD, id, () => {
      const taken = this.invitations?.rewardMap;
      if (taken && !taken.includes(id)) taken.push(id);
      this.updateRedotSoon();
      onDone();
    });
  }

  /** The progress of the invited players towards a goal. */
  getInviteValue(type: InviteGoal): number {
    // Missing data counts as no progress.
    const { mapPlayer = {}, totalCharge = 0, maxLevel = 0 } = this.invitations ?? {};
    if (type === InviteGoal.players) return Object.keys(mapPlayer).length;
    // A type other than players or recharge is measured by the highest level.
    return type === InviteGoal.recharge ? totalCharge : maxLevel;
  }

  isShareRewardTaken({ id }: TableRow<"share">): boolean {
    // As long as the data is missing, no reward counts as taken.
    return this.shares?.dailyShareReward.includes(id) ?? false;
  }

  isInviteRewardTaken({ id }: TableRow<"invite">): boolean {
    return this.invitations?.rewardMap.includes(id) ?? false;
  }

  updateRedot(): void {
    const shareTimes = this.shares?.dailyShareTimes ?? 0;
    const shares = JsonTableMgr.getList(ConfigType.share) ?? [];
    // With rewards at 1, 3 and 5 shares, three shares made and the first reward taken, only the
    // reward for 3 remains, so the count is 1.
    const earned = shares.filter((row) => row.times <= shareTimes && !this.isShareRewardTaken(row));
    const goals = JsonTableMgr.getList(ConfigType.invite) ?? [];
    const isReached = (row: TableRow<"invite">) =>
      row.progress <= this.getInviteValue(row.type) && !this.isInviteRewardTaken(row);
    // This dot gets the number of open rewards, while the one for invitations gets just 1 or 0.
    RedMgr.updateValue("SHARE_REWARD", earned.length);
    RedMgr.updateValue("INVITE_REWARD", goals.some(isReached) ? 1 : 0);
  }

  private updateRedotSoon(): void {
    callInvalidate200(this.updateRedot, this);
  }
}
register("ShareActivityService", ShareActivityService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ShareActivityService: typeof ShareActivityService;
  }
}
/**
 * Adds the two blocks to the type of the player's data. They are optional, so readers must handle
 * undefined.
 */
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    share?: Shares;
    invite?: Invitations;
  }
}
