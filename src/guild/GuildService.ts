import { driver } from "#battle/fights/challenge.ts";
import { redNewType } from "#declarations/activities.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { outcomeOf } from "#net/requests/rewards.ts";
import type {
  GuildInfo,
  GuildMemberInfo,
  HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo,
  HPGuildAttrUp,
  HPGuildFightFightRet,
} from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { FriendData } from "#social/friends/FriendData.ts";
import { attempts } from "./bosses/bosses.ts";
import { canRise, type Guardian, hasGift, rowOf } from "./guardian/guardians.ts";
import { guildRule } from "./guildRules.ts";
import { canPay, nextStep, reachedStep } from "./research/research.ts";

const occupations = [1, 2, 3, 4, 5];
const guardianPages = [1, 2, 3];

/** The service of the player's guild: its requests and red dots. */
export class GuildService extends BaseService {
  static get instance(): GuildService {
    return services.get(this);
  }
  static get ins(): GuildService {
    return this.instance;
  }

  /** The guilds of the server, as last received. */
  guldList: GuildInfo[] = [];
  /**
   * Identifies the present bonuses of the guild for the player's heroes. If it changes, their values are computed
   * again.
   */
  private support = "";

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.onEnterGame, this);
    EventMgr.addEventListener(GameEvent.unionInfoDataResult, this.onUpdateUnion, this);
    EventMgr.addEventListener(GameEvent.resourceResult, this.checkResearchRed, this);
  }

  private onEnterGame(): void {
    if (this.isUnionMember) this.sendGetMyUnion();
    else net.unionList();
  }

  onUpdateUnion(): void {
    this.strengthenHeroes();
    this.checkZongBu();
    this.checkDonateRed();
    this.checkTrainingRed();
    this.checkResearchRed();
  }

  /**
   * The player's heroes get bonuses from their guild and its guardians. They change when the player joins or leaves a
   * guild, and when any member raises a guardian.
   */
  private strengthenHeroes(): void {
    const guardians: readonly Guardian[] = (this.isUnionMember && MyData.myUnionInfo?.guildAttrUpInfo) || [];
    const support = [MyData.user.unionID, ...guardians.map(({ id }) => id)].join();
    if (support === this.support) return;
    this.support = support;
    EventMgr.dispatch(GameEvent.Update_All_Card_Data);
  }

  get isUnionMember(): boolean {
    return Boolean(MyData.user.unionID);
  }

  sendGetMyUnion(): void {
    this.question(code.GUILD_GET_INFO_C, {});
  }

  getMemberByID(members: readonly GuildMemberInfo[] | undefined, id: number): GuildMemberInfo | undefined {
    return members?.find((member) => member.id === id);
  }

  // Joining

  /** Whether the player can join a guild yet. After leaving one, the player has to wait. */
  checkIsApplpUnion(isTold = true): boolean {
    const left = MyData.NewGuildPlayerInfo.lastExitTime + Number(guildRule(21)) - MyData.serverTime;
    if (left > 0 && isTold) TipsViewSystem.show(lang(4018, DateFormats.getFormatBySecond(left, 20)));
    return left <= 0;
  }

  checkApplyLvIsEnough(level: number, isTold = true): boolean {
    const isEnough = MyData.user.level >= level;
    if (!isEnough && isTold) TipsViewSystem.show(`未达到申请等级：${level}`);
    return isEnough;
  }

  /** Applies to a guild that was recommended in the chat. */
  appleGuild(guild: number): void {
    if (!OpenService.instance.checkOpen(ModuleId.GUILD, true)) return;
    if (this.isUnionMember)
      return TipsViewSystem.show(lang(Number(guild) === Number(MyData.user.unionID) ? 365 : 368));
    if (this.checkIsApplpUnion()) net.reqUnion(Number(guild), () => TipsViewSystem.show(lang(366)));
  }

  // Rewards of members

  /** Claims the reward of the next level of the player's activity. */
  getGuildActiveReward(): void {
    this.rpc(code.ACTIVE_UP, {});
  }

  getGuildGongZi(callback?: () => void, owner?: unknown): void {
    this.rpc(code.GUILD_DAY_AWARD, {}, null, () => callback?.call(owner));
  }

  // Red dots

  checkRed(): void {
    this.checkZongBu();
    this.checkDonateRed();
    this.checkResearchRed();
    this.checkTrainingRed();
    this.checkPatrolRed();
    this.checkShopRed();
    this.checkArmyFight();
    this.checkGuardRed();
  }

  /**
   * The red dots of the headquarters: for applications, for a new level of the player's activity, and for the wage.
   */
  checkZongBu(): void {
    RedMgr.updateValue("V_GUILD_APPLY", Boolean(MyData.redInfoNew[redNewType.guild_applist]));
    const member = MyData.NewGuildPlayerInfo;
    if (!member) return;
    const level = JsonTableMgr.getByKey(ConfigType.guildMemberActive, member.activeId + 1);
    RedMgr.updateValue("V_GUILD_HuoYue", Boolean(level?.nextId) && member.allActiveValue >= level!.exp);
    RedMgr.updateValue("V_GUILD_GongZi", member.isGetDayAward !== 1);
  }

  checkDonateRed(): void {
    RedMgr.updateValue("V_GUILD_DONATE", this.isUnionMember && !MyData.NewGuildPlayerInfo?.donateState);
  }

  /** Whether the player can pay for the next step of an occupation's research. */
  checkResearchByType(occupation: number): boolean {
    const next = nextStep(reachedStep(occupation));
    return next !== undefined && canPay(next);
  }

  checkResearchRed(): void {
    const waits = this.isUnionMember && occupations.some((one) => this.checkResearchByType(one));
    RedMgr.updateValue("V_GUILD_RESEARCH", waits);
  }

  checkResearchRedByType(): void {
    for (const one of occupations)
      RedMgr.updateValue(`V_GUILD_RESEARCH_${one}`, this.checkResearchByType(one));
  }

  /** Turned on when the player has found a boss and can attack it. */
  checkPatrolRed(): void {
    const { inst } = FriendData;
    const waits = inst.GetTime() <= 0 && inst.GetBossMP() > 0 && inst.getFriendBossList().length > 0;
    RedMgr.updateValue("V_GUILD_PATROL", this.isUnionMember && waits);
  }

  /** Runs the check now and again when the player gets the next action point. */
  updatePatrolTimer(): void {
    this.checkPatrolRed();
    TimerManager.ins().remove(this.checkPatrolRed, this);
    const left = FriendData.inst.getBossMpCd();
    TimerManager.ins().doTimer(1000 * left, 1, this.checkPatrolRed, this);
  }

  checkArmyFight(): void {
    RedMgr.updateValue("V_GUILD_COMMAND", Boolean(MyData.redInfoNew[redNewType.guild_battle]));
  }

  /** Turned on while the player has free attacks on the guild's boss. */
  checkTrainingRed(): void {
    const waits = Boolean(MyData.myUnionInfo) && this.isUnionMember && attempts().isFree;
    RedMgr.updateValue("V_GUILD_TRAINING", waits);
  }

  /** Turned on for the pages with a guardian that the player can raise. */
  checkGuardRed(isRefreshed = false): void {
    const { NewGuildPlayerInfo: member, myUnionInfo: guild } = MyData;
    if (this.isUnionMember && !(member && guild)) return;
    const guardians: readonly Guardian[] =
      guild && this.isUnionMember && hasGift() ? guild.guildAttrUpInfo : [];
    for (const page of guardianPages) {
      const waits = guardians.some((one) => Number(rowOf(one).Type) === page && canRise(one));
      RedMgr.updateValue(`V_GUILD_GUARD_${page}`, waits);
    }
    if (isRefreshed && FairyGUI.isOpenUI("GuildGuardView")) EventMgr.dispatch(GameEvent.RESFRESHGUILDGUARD);
  }

  // The boss

  sendGetGuildFBHurtRank(fbId: number): void {
    this.question(code.GUILD_FB_RANK_DATA, { fbId }, null, ({ params: { guildFbRankData: data } }) =>
      EventMgr.dispatch(GameEvent.GETGUILDFBHURTRANK, { id: fbId, data }),
    );
  }

  // Guardians

  /** Asks when the player can give to a guardian again. */
  getGuildGuardUpTime(callback: () => void, owner: unknown): void {
    this.question(code.GUILD_ATTR_UP_TIME, {}, null, ({ params: { time } }) => {
      MyData.NewGuildPlayerInfo.guildArrtUpTime = time;
      callback.call(owner);
    });
  }

  sendGuildGuardUp(
    type: number,
    upType: number,
    callback: (record: HPGuildAttrUp) => void,
    owner?: unknown,
  ): void {
    ignoreSecondTap();
    this.oneAtATime(code.GUILD_ATTR_UP, { type, upType }, null, ({ params }) => callback.call(owner, params));
  }

  // Red packets

  getGuildRedPacketInfo(callback: () => void, owner?: unknown): void {
    this.question(code.GUILD_RED_BAG_DATA, {}, null, ({ params }) => {
      MyData.redBagInfo = params.redBagInfo ?? [];
      callback.call(owner);
    });
  }

  getGuildRedPacketReward(uuid: string, callback?: () => void, owner?: unknown): void {
    this.oneAtATime(code.GUILD_RED_BAG_AWARD, { uuid }, null, () => callback?.call(owner));
  }

  getGuildRedPacketRank(callback: () => void, owner?: unknown): void {
    this.question(code.GUILD_RED_BAG_RANK, {}, null, ({ params }) => {
      MyData.redBagRank = params.guildRedBagRankInfo ?? [];
      callback.call(owner);
    });
  }

  // The league

  sendGetGuildFight(): void {
    this.question(code.GUILD_FIGHT_DATA_C, {});
  }

  sendGetGuildFightData(): void {
    this.question(code.GUILD_FIGHT_FIGHT_DATA_C, {});
  }

  sendGetGuildFightPlayerInfo(): void {
    this.question(code.GUILD_FIGHT_PLAYER_INFO_C, {});
  }

  sendGetGuildFightRecord(): void {
    this.question(code.GUILD_FIGHT_RECORD_C, {});
  }

  sendGetGuildJiFenRank(): void {
    this.question(code.GUILD_INTEGRAL_RANK_C, {});
  }

  /** Opens one of the boxes from a match. */
  sendGetGuildFightBXReward(pos: number): void {
    this.rpc(code.GUILD_FIGHT_BOX_AWARD_C, { pos });
  }

  /** Attacks a member of the other guild and shows the fight. */
  sendGetGuildFightStr(objId: number, difficulty: number): void {
    this.rpc(code.GUILD_FIGHT_FIGHT_C, { objId, difficulty }, null, ({ params }) => {
      const { battleInfo, addStar, addIntegral }: HPGuildFightFightRet = params;
      const [report] = outcomeOf(battleInfo) ?? [];
      if (!report) return;
      EventMgr.dispatch(GameEvent.fightRpcComplete);
      // The player gets a reward even for a defeat.
      const drop = battleInfo!.RewardInfo;
      const info = { userScore: addStar, enemyScore: addIntegral };
      driver().startFight({ report, drop, type: FightTypeEnum.GONG_HUI_ZHAN, info });
    });
  }

  /** The grade of a score in the league. */
  getGuildIntergralDataByJiFen(score: number): TableRow<"guildGradingIntegral"> | undefined {
    const grades = JsonTableMgr.getList(ConfigType.guildGradingIntegral);
    return grades?.find(({ minIntegral, maxIntegral }) => minIntegral <= score && score <= maxIntegral);
  }

  /** The next grade above the score, which has a reward for reaching it. Undefined if the highest one is reached. */
  getNextIntergralDataByJiFen(score: number): TableRow<"guildGradingIntegral"> | undefined {
    return JsonTableMgr.getList(ConfigType.guildGradingIntegral)?.find(
      ({ minIntegral }) => minIntegral > score,
    );
  }

  // Other features call these, but the guild has no such red dots.
  checkApplyRed(): void {}
  checkHeadquartersRed(): void {}
  checkShopRed(): void {}
}
register("GuildService", GuildService);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuildService: typeof GuildService;
  }
}
declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    redBagRank: HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo[];
  }
}
