import type { CrossBossConfigRow } from "#assets/tables/crossBossConfig.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { Drop } from "#net/requests/rewards.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";

/** The battle of one day. Times are in seconds. */
interface BattleDay {
  round?: number;
  boosId?: number;
  /** The day of the week. Monday is 1. */
  week_day?: number;
  start_time: number;
  battle_time: number;
  end_time: number;
}

/**
 * The player's settings for battles during an absence: whether to sign up automatically, and how often to pay for
 * cheering and for revivals.
 */
interface OfflineRules {
  autoApply: number;
  inspire: number;
  resurgence: number;
}

interface DayRecord {
  crossboss_info?: BattleDay;
  enter?: unknown;
  crossbossApply?: unknown;
  offline?: OfflineRules;
}

export enum Phase {
  none,
  signUp,
  battle,
  over,
}

export enum Deed {
  inspire = 1,
  revive,
  skill,
}

/** The times at which a battle starts and ends. */
const [begun, ended] = [1, 2];
/** How long before the battle the sign-up ends. */
export const lastMinutes = 300;

export const config = (): CrossBossConfigRow => JsonTableMgr.getByKey(ConfigType.crossBossConfig, 1)!;

/**
 * The service of the boss that players of all servers fight together: its days and rounds, and the player's requests.
 */
export class CrossBossService extends BaseService {
  static get instance(): CrossBossService {
    return services.get(this);
  }

  crossBoss_info: BattleDay | undefined;
  round = 0;
  /** Whether the battle is running. */
  isOpen = false;
  isSignUp = false;
  /** The hero that today's boss looks like, or 0 if there is none today. */
  bossId = 0;
  /** The hero that the next boss looks like. */
  nextBossId = 0;
  /** Whether the player has already been in the present battle. */
  isOpenCrossBossView = false;
  /** Whether cheering needs no confirmation. */
  isSkipTips = false;
  offline: OfflineRules = { autoApply: 0, inspire: 0, resurgence: 0 };

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.CROSSBOSS_UPDATE, ({ params }) => this.onRound(params), this);
    EventMgr.addEventListener(GameEvent.CROSSBOSS_END, this.onEnd, this);
  }

  updateCopyInfo({ crossboss_info: info, enter, crossbossApply, offline }: DayRecord): void {
    if (!info) return;
    if (offline) this.offline = offline;
    this.crossBoss_info = info;
    this.round = info.round ?? 0;
    this.isOpen = Boolean(this.round && info.boosId && enter);
    this.isSignUp = Boolean(crossbossApply);
    const { monsterModel } = config();
    if (info.week_day) this.bossId = monsterModel[info.week_day - 1] ?? 0;
    const week = [...monsterModel.slice(info.week_day), ...monsterModel];
    this.nextBossId = week.find(Boolean) ?? 0;
    this.checkCrossBossRed();
  }

  private onRound(round: number): void {
    this.round = round;
    if (round <= 0) return;
    this.isOpen = true;
    EventMgr.dispatch(GameEvent.CROSSBOSS_BEGIN);
    this.checkCrossBossRed();
    if (round === 1 && !FairyGUI.isOpenUI(WindowType.WorldBossView))
      FairyGUI.open(["CrossBossAlertView", begun]);
  }

  private onEnd(): void {
    this.isOpen = false;
    this.checkCrossBossRed();
    FairyGUI.open(["CrossBossAlertView", ended]);
  }

  // The day

  getCrossBossIsOpen = (): boolean => this.bossId !== 0;

  getCrossBossStatus(): Phase {
    const { crossBoss_info: info, bossId } = this;
    if (!info || !bossId) return Phase.none;
    const now = MyData.serverTime;
    const lastCall = info.battle_time - lastMinutes;
    if (info.start_time < now && now < lastCall) return Phase.signUp;
    if (lastCall < now && now < info.end_time) return Phase.battle;
    return now > info.end_time ? Phase.over : Phase.none;
  }

  getCrossBossCanSignup(): boolean {
    const { crossBoss_info: info, bossId, isOpen } = this;
    return Boolean(info && bossId && !isOpen && MyData.serverTime < info.battle_time - lastMinutes);
  }

  checkCrossBossRed(): void {
    const canSignUp = this.getCrossBossCanSignup() && !this.isSignUp;
    const canEnter = this.isOpen && !this.isOpenCrossBossView;
    RedMgr.updateValue("V_CROSSBOSS_VIEW", this.getCrossBossIsOpen() && (canSignUp || canEnter));
  }

  // Rewards and prices

  getRewardListData = (): ShowItem[] =>
    ItemMgr.getItemDataListByDrop(CommonConfig.getData(Enumcommon.ID_50906));

  getGuwuPriceByCount(count: number): number {
    const steps = JsonTableMgr.getList(ConfigType.crossBossFighting) ?? [];
    return steps.slice(0, count).reduce((sum, { Gold }) => sum + Gold, 0);
  }

  /** The total price of this number of revivals in one battle. */
  getRevivalPriceByCount(count: number): number {
    const prices: readonly number[] = CommonConfig.getData(Enumcommon.ID_50900);
    return prices.slice(0, count).reduce((sum, price) => sum + price, 0);
  }

  // Requests

  sendSignUpCrossBoss(): void {
    this.oneAtATime(NetConst.GW_CLIENT_CROSSBOSS_APPLY, { m_nType: 1 }, null, () => {
      this.isSignUp = true;
      this.checkCrossBossRed();
      EventMgr.dispatch(GameEvent.CROSSBOSS_SIGNUP);
    });
  }

  sendEnterCopy(): void {
    const entered = () => EventMgr.dispatch(GameEvent.CROSSBOSS_ENTER);
    this.rpc(NetConst.GW_CLIENT_ENTER_COPY, { nCopyID: COPY_TYPE.CROSS_BOSS }, null, entered);
  }

  sendExitCopy(): void {
    this.rpc(NetConst.GW_CLIENT_EXIT_COPY, {});
  }

  sendFightCrossBoss(
    m_nUpHeroId: string[],
    callback: (report: BattleReport, drop: Drop) => void,
    owner?: unknown,
  ): void {
    this.oneAtATime(NetConst.GW_CLIENT_CROSSBOSS_BATTLE, { m_nUpHeroId }, null, ({ params }) =>
      callback.call(owner, params.jsonReport, params.jsonDrop),
    );
  }

  sendOptCrossBoss(opt: Deed, skillId = 0): void {
    this.oneAtATime(NetConst.GW_CLIENT_CROSSBOSS_OPT, { m_nOpt: opt, m_nSkillId: skillId }, null, () => {
      if (opt === Deed.inspire) TipsViewSystem.show("已鼓舞");
      if (opt !== Deed.revive) EventMgr.dispatch(GameEvent.CROSSBOSS_SKILL, { opt, skillId });
    });
  }

  /**
   * Stores the settings for battles during an absence. With automatic sign-up, the player is also signed up for today.
   */
  sendSettingCrossBoss(autoApply: number, inspire: number, resurgence: number): void {
    const values = { m_nAutoApply: autoApply, m_nInspire: inspire, m_nResurgence: resurgence };
    this.oneAtATime(NetConst.GW_CLIENT_CROSSBOSS_SET_OFFLINE, values, null, () => {
      this.offline = { autoApply, inspire, resurgence };
      TipsViewSystem.show("设置已保存");
      if (autoApply && !this.isSignUp && this.getCrossBossCanSignup()) this.sendSignUpCrossBoss();
    });
  }

  /** Requests the player's own fights and shows them in a window. */
  sendGetReport(nCopyID: COPY_TYPE, nOpt: number, nData = 0): void {
    this.oneAtATime(
      NetConst.GW_CLIENT_OPT_COPY,
      { nCopyID, nOpt, nData },
      null,
      ifStillHere(({ params }) => FairyGUI.open(["CrossBossRecordView", params])),
    );
  }
}
register("CrossBossService", CrossBossService);
declare module "#declarations/classes.ts" {
  interface Classes {
    CrossBossService: typeof CrossBossService;
  }
}
