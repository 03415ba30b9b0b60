/*
 * Holds the state of the limited recruitment and talks to the server for it. A draw or an opened
 * box goes out through sendRecruitLimitActivity; the answer arrives in onRecruited, which asks for
 * the ranking again, updates the red dot and shows the cards. The ranking is stored before
 * LIMITRECRUIT_UPDATE is dispatched, so listeners can read it at once. Progress and configuration
 * are not copied here but read afresh for each question.
 */
import { ActivityType } from "#declarations/activities.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { type Activity, ActivityRegistry } from "../registry/ActivityRegistry.ts";
import { type LimitedConf, type LimitedRanking, type Place, placesOf } from "./limitedRecruitment.ts";

/** The player's progress in an activity with a configuration from the server. */
export interface Progress {
  /**
   * All parts are optional: a player who has not taken part yet may lack any of them, and the
   * readers below fill in 0 or an empty list.
   */
  score?: number;
  data?: { activityTimes: number; activityDayTimes: number; repeatTimes?: Record<string, number> };
  gift?: { dropMap?: object }[];
}

const limitedRecruitment = ActivityType.LIMITRECRUIT;
const limitedDraw = NetConst.GW_CLIENT_ACTIVITY_LIMITED_RECRUIT;
const limitedRanking = 9;
const claimBox = 3;
const limitedDot = "M_ACTIVE_108";

/** The limited recruitment of a single hero, with everything that other screens need of it. */
export abstract class LimitRecruitActivity extends ActivityRegistry {
  limitRecruitRankData?: LimitedRanking;
  /** The player's own place in the ranking; 0 for none. */
  myLimitRank = 0;
  /** The last request. The answers do not contain it. */
  private option = 0;

  override onStart(): void {
    super.onStart();
    EventMgr.addEventListener(GameEvent.ACTIVITY_DYNAMIC_UPDATE, this.checkLimitRecruitRed, this);
    // The answer to a draw is heard as an event under the number of its message, which is why
    // sendRecruitLimitActivity passes no callback.
    EventMgr.addEventListener(Number(limitedDraw), this.onRecruited, this);
  }

  override updateActivity(id: number, record: Activity): void {
    super.updateActivity(id, record);
    // Updates arrive for other activities too; just this one can change the dot.
    if (id === limitedRecruitment) this.checkLimitRecruitRed();
  }

  getDynamicActivityServerDataById(id: number): Progress | null {
    return MyData.user?.json?.dynamicActivity?.[id] ?? null;
  }

  private get limitedConf(): LimitedConf | undefined {
    return this.getDynamicActivityConfigById(limitedRecruitment);
  }

  /** The item with which its draws are paid. */
  getLimitItemId(): number {
    // A cost entry holds the item at index 1 and the amount at index 2. Without a configuration
    // the result is 0.
    return this.limitedConf?.common.cost[0]?.[1] ?? 0;
  }

  getLimityRecruitServerData() {
    const progress = this.getDynamicActivityServerDataById(limitedRecruitment);
    const activity = this.getActivityById(limitedRecruitment);
    // Callers get either the full set of values or null: both the activity's record and the
    // player's counts must be there.
    if (!activity || !progress?.data) return null;
    const { score: activityScore = 0, gift: activityScoreRewar = [] } = progress;
    return { ...progress.data, activityScore, beginTime: activity.beginTime, activityScoreRewar };
  }

  sendGetLimitRecruitRank(): void {
    const keep = ({ params }: ServerMessageEvent<LimitedRanking | undefined>) => {
      // The order matters: the 0 comes before the spread so that the server's score replaces it,
      // and m_vecRank comes after it so that a missing list becomes an empty one.
      this.limitRecruitRankData = { m_nMyScore: 0, ...params, m_vecRank: params?.m_vecRank ?? [] };
      EventMgr.dispatch(GameEvent.LIMITRECRUIT_UPDATE);
    };
    this.question(NetConst.GW_CLIENT_GET_RANK, { m_nType: limitedRanking }, null, keep, this);
  }

  getLimitRankList(): Place[] {
    const places = placesOf(this.limitedConf?.rank ?? [], this.limitRecruitRankData?.m_vecRank ?? []);
    // Building the list also sets myLimitRank, so read that after this call. Index 2 becomes place
    // 3, and -1 for a player who is not found becomes 0.
    this.myLimitRank = places.findIndex(({ player }) => player?.m_nPlayerID === MyData.user.id) + 1;
    return places;
  }

  /** 1 draws once, 2 draws ten times, 3 opens the box with the given id. A second tap must not pay again. */
  sendRecruitLimitActivity(option: number, value = 0): void {
    if (MyClient.inst.underWay(limitedDraw).length) return TipsViewSystem.show(lang(3003));
    // The option has to be kept before the request leaves, because showCards needs it to tell a
    // box from a draw. As one request runs at a time, it still belongs to the answer that arrives.
    this.option = option;
    this.rpc(limitedDraw, { m_nOpt: option, m_nData: value });
  }

  private onRecruited({ params }: ServerMessageEvent<{ jsonCard?: object[] } | undefined>): void {
    this.sendGetLimitRecruitRank();
    this.checkLimitRecruitRed();
    this.showCards(params?.jsonCard ?? []);
  }

  private showCards(cards: object[]): void {
    const { option } = this;
    if (!cards.length) return;
    const isShown = serviceIfLoaded("RecruitmentService")?.endViewIsOpen;
    const kind = option === 1 ? SUMMON_TYPE.LIMIT_1 : SUMMON_TYPE.LIMIT_10;
    // Cards from a box, and draws repeated while the end view is open, go to the listeners of the
    // event. Any other draw opens the summoning window.
    if (option === claimBox || isShown) EventMgr.dispatch(GameEvent.LIMITRECRUIT_GETCARD, cards);
    else openScreen(WindowType.SummonIngView, cards, kind);
  }

  /** On if there is a free draw or a box that can be opened. */
  checkLimitRecruitRed(): void {
    const { limitedConf: conf } = this;
    const { activityDayTimes = 0, activityScoreRewar = [] } = this.getLimityRecruitServerData() ?? {};
    const hasBox = activityScoreRewar.some(({ dropMap }) => Object.keys(dropMap ?? {}).length > 0);
    // With freetimes 1 the free draw lights the dot at 0 draws today and no longer at 1. Without a
    // configuration the dot is off.
    RedMgr.updateValue(limitedDot, Boolean(conf) && (activityDayTimes < conf!.common.freetimes || hasBox));
  }
}
