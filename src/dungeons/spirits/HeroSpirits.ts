import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { type Drop, dropOf } from "#net/requests/rewards.ts";
import type { HeroicBossData } from "#schema/HeroicBoss_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPProfRankingListRet, RankItemInfo } from "#schema/ProfRank_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { type Hours, hoursOf } from "./hours.ts";

const damageRanking = 51;
/** How many ranked players appear in the fight in the background. */
const shown = 5;
const green = "#00DC46";

/** The first hero of a ranked player: its id, star and level. */
export type ShownHero = readonly [hero: number, star: number, level: number];

const rules = () => JsonTableMgr.getList(ConfigType.heroicConfig)?.[0];

/** The attacks that the player has left. The number is limited. */
export function attacksHeld(): number {
  return Math.min(MyData.user.json.heroicInfo?.times ?? 0, rules()?.maxTimes ?? 0);
}

/** The service of the hero spirits: the weaknesses of today's spirit, the attacks on it, and the ranking by damage. */
export class HeroSpirits extends BaseService {
  /** When the battlefield opens and closes today, in seconds. */
  begintime = 0;
  endTime = 0;
  heroicBattleId = 0;
  weaknesRace = 0;
  weaknesOccupation = 0;
  yinglingHurtRank: HPProfRankingListRet | null = null;
  /** How many of the first five players still have to be looked up, and the index of the next one. */
  yinglingCount = 0;
  yinglingIndex = 0;
  /** In the order of the ranking. Undefined for a player without heroes. */
  yinglingShowArr: (ShownHero | undefined)[] = [];
  /** Whether the player is watching a fight from the ranking. The ranking opens again afterwards. */
  yinglingWatch = false;

  // When it is open

  private static get hours(): Hours | undefined {
    const row = rules();
    return row && hoursOf(MyData.serverTime, MyData.beginTime, row);
  }

  /** Whether the battlefield is open now. If it is closed and `isTold` is set, the player sees when it opens. */
  static yingLingIsOpenByNowTime(isTold = false): boolean {
    const { hours } = this;
    if (!hours) return false;
    const isOpen = hours.begin <= MyData.serverTime && MyData.serverTime < hours.end;
    if (!isOpen && isTold) {
      const parts = rules()!.openTime.split(",");
      TipsViewSystem.show(lang(808, parts.map((part) => part.padStart(2, "0")).join(":")));
    }
    return isOpen;
  }

  static updateYinglingFigtRed(): void {
    const isOpen = OpenService.instance.checkOpen(ModuleId.COPY_YINGLING) && this.yingLingIsOpenByNowTime();
    if (!isOpen) RedMgr.updateValue("V_COPY_6", false);
    else if (MyData.user.json.heroicInfo) RedMgr.updateValue("V_COPY_6", attacksHeld() > 0);
  }

  // The way in

  getYinglingFightInfo(): void {
    if (!this.showRunning()) this.askForDay();
  }

  /** Shows the present fight, if there is one. Returns whether there was. */
  private showRunning(): boolean {
    const fights = serviceNamed("FightService");
    const type = FightTypeEnum.YING_LING_ZHAN_CHANG;
    const isRunning = fights.isInFight(type);
    if (isRunning) fights.showFight(type);
    return isRunning;
  }

  private askForDay(): void {
    net.getYingLinData(
      ifStillHere(({ params }) => this.enter(params)),
      this,
    );
  }

  private enter({ playerInfo }: HeroicBossData): void {
    const { begin = 0, end = 0 } = HeroSpirits.hours ?? {};
    Object.assign(this, { begintime: begin, endTime: end });
    if (!playerInfo) return TipsViewSystem.show("英灵战场还未开启");
    this.heroicBattleId = playerInfo.battleId;
    this.weaknesRace = playerInfo.race;
    this.weaknesOccupation = playerInfo.occupation;
    EventMgr.dispatch(GameEvent.YINGLING_COMMON_INFO, playerInfo);
    this.openYinglingFight();
  }

  openYinglingFight(): void {
    const isOpen = this.begintime <= MyData.serverTime && MyData.serverTime < this.endTime;
    if (isOpen) return openScreen("YinglingFightView");
    const opening = DateUtils.getDateTimesStr(this.begintime);
    TipsViewSystem.show(lang(779, `[color=${green}]${opening}[/color]`), true);
  }

  // The ranking

  getYinglingHurtRank(): void {
    net.getRank(
      damageRanking,
      ({ params: ranking }) => {
        this.yinglingHurtRank = ranking;
        this.yinglingCount = Math.min(ranking.RankInfo.length, shown);
        this.yinglingIndex = 0;
        this.yinglingShowArr = [];
        this.getYinglingRankFive();
        EventMgr.dispatch(GameEvent.YINGLING_HURT_RANK);
      },
      this,
    );
  }

  /** Looks up the heroes of the first five players, one after the other. */
  getYinglingRankFive(): void {
    if (!this.yinglingCount) return EventMgr.dispatch(GameEvent.YINGLING_SHOW_INFO);
    const ranking = this.yinglingHurtRank!;
    const { Name } = ranking.RankInfo[this.yinglingIndex] as RankItemInfo;
    net.getPlayerbaseInfo(
      Name,
      ({ PlayerInfo }) => {
        // The ranking has been replaced by a newer one, which starts its own look-ups.
        if (ranking !== this.yinglingHurtRank) return;
        const [first] = PlayerInfo.CardInfo;
        this.yinglingShowArr.push(first && [first.DefId, first.StarDefId, first.LvDefId]);
        this.yinglingCount--;
        this.yinglingIndex = this.yinglingCount ? this.yinglingIndex + 1 : 0;
        this.getYinglingRankFive();
      },
      this,
    );
  }

  // Fights

  /** Attacks the spirit. The callback gets the report and the reward. */
  yinglingFightBattle(callback: (report: BattleReport, drop: Drop | null) => void, owner?: unknown): void {
    this.rpc(code.HEROIC_BOSS_CHALLENGE_C, {}, this, (reply) => {
      const { battleInfo, rewardInfo, playerInfo } = reply.params;
      (MyData.user.json.heroicInfo ??= {}).times = playerInfo.remainTimes;
      const report: BattleReport | null = JSON.parse(battleInfo.infos || "null");
      if (!report) return;
      callback.call(owner, report, rewardInfo.ShowItems.length ? dropOf(rewardInfo.ShowItems) : null);
      EventMgr.dispatch(GameEvent.YINGLING_BATTLE, reply);
      HeroSpirits.updateYinglingFigtRed();
    });
  }

  /** Requests the recorded fight of a ranked player. */
  yinglingFightWatch(player: number): void {
    if (this.showRunning()) return;
    this.oneAtATime(NetConst.GW_CLIENT_HEROIC_REPORT, { m_nReqPlayerId: player }, this, (reply) =>
      EventMgr.dispatch(GameEvent.YINGLING_WATCH, reply),
    );
  }
}
