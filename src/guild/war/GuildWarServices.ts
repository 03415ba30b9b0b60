import { ActivityService } from "#activities/ActivityService.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { GuildWarType } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Reply } from "#net/messages.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { tellRefusal } from "#net/refusals.ts";
import { type Callback, done, form, question, record } from "#net/requests/forms.ts";
import { RankServices } from "#rankings/RankServices.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GuildService } from "../GuildService.ts";
import { GuildWarData } from "./GuildWarData.ts";

const warActivity = 601;
/** The server's answer to requests for the map after the battle has ended. */
const battleIsOver = 327_927;

const onMap = form<"record">(
  ({ params }) => [params],
  (retCode, id) => {
    tellRefusal(retCode, id);
    if (retCode === battleIsOver) FairyGUI.close(WindowType.GuildWarMainView);
  },
);
const askForHolds = question(onMap(NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD, ["vecHoldID"]));
const askForLog = question(record(NetConst.GW_CLIENT_GET_LEGION_WAR_REPORT));
const putDebuff = done(NetConst.GW_CLIENT_LEGION_WAR_ADD_BUFFER, ["nHoldID", "nBufferID"]);
const sendTeam = done(NetConst.GW_CLIENT_LEGION_WAR_ASSIANT, [
  "nHoldID",
  "nPlayerID",
  "nAssiantID",
  "upCardIndexArr",
]);
const askForRanking = question(record(NetConst.GW_CLIENT_GET_RANK, ["m_nType"]));
const askForDonations = question(record(NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE, ["nOpt"]));
const silently = form<"record">(
  ({ params }) => [params],
  () => {},
);
const askAgainForDonations = question(silently(NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE, ["nOpt"]));

export type WarRanking = Reply<NetConst.GW_CLIENT_GET_RANK>;

/** Opens the guild war and sends all of its requests except those for fights. */
export class GuildWarServices extends BaseService {
  static get ins(): GuildWarServices {
    return services.get(this);
  }

  /** The holds that have changed since the last request. */
  private readonly changed = new Set<number>();

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.GET_DYNAMIC_ACTVITY_LIST, () => GuildWarData.checkRed(), this);
    TimerManager.ins().doTimer(1000, 0, this.askForChanges, this);
  }

  /** Opens the guild war, and optionally a hold on its map. */
  openGuildWar(hold = 0): void {
    GuildWarData.openTargetId = hold;
    const { myUnionInfo: guild } = MyData;
    if (!guild || !GuildService.instance.isUnionMember) return TipsViewSystem.show("请先加入军团");
    const leastLevel = CommonConfig.getData(5605);
    if (guild.level < leastLevel) return TipsViewSystem.show(lang(4162, leastLevel));
    const { conf } = GuildWarData;
    if (conf && isContested(conf.cronjob) && !conf.unions?.includes(Number(MyData.user.unionID)))
      return TipsViewSystem.show(lang(4160));
    const isBattle = conf?.cronjob === GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN;
    const screen = isBattle ? WindowType.GuildWarMainView : WindowType.GuildWarOpenView;
    if (hold > 0 && FairyGUI.isOpenUI(screen)) {
      openScreen(WindowType.GuildWarCityView, hold);
      GuildWarData.openTargetId = 0;
    } else openScreen(screen);
  }

  // The holds

  /** Called when the server reports that a hold has changed. */
  targetUpdate(hold: number): void {
    this.changed.add(hold);
  }

  /** Runs every second. Only requests the changes if the map is open. */
  private askForChanges(): void {
    if (!this.changed.size || !FairyGUI.isOpenUI(WindowType.GuildWarMainView)) return;
    const ids = [...this.changed];
    this.changed.clear();
    this.requestTargetInfo(ids);
  }

  /** Requests some holds, or all of them with an empty list. */
  requestTargetInfo(ids: number[], callback?: Callback, owner?: unknown, refused?: () => void): void {
    const onHolds = ({ jsonVecHold }: Reply<NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD>) => {
      GuildWarData.parseTargetData(jsonVecHold, ids);
      callback?.call(owner);
    };
    askForHolds(ids, onHolds, null, refused);
  }

  addBuff(hold: number, debuff: number, callback?: Callback, owner?: unknown): void {
    putDebuff(hold, debuff, callback, owner);
  }

  /** Sends six heroes to help at a hold, or calls them back with an empty list. */
  helpTeam(
    hold: number,
    holder: number,
    team: number,
    heroes: string[],
    callback?: Callback,
    owner?: unknown,
  ): void {
    sendTeam(hold, holder, team, heroes, callback, owner);
  }

  // The rest of the data

  requestLog(callback: (log: string[]) => void, owner?: unknown): void {
    askForLog(({ vecReport }) => callback.call(owner, vecReport));
  }

  getGuildWarRank(
    type: number,
    callback: (ranking: WarRanking) => void,
    owner?: unknown,
    refused?: () => void,
  ): void {
    const onRanking = (ranking: WarRanking) => {
      RankServices.showType = type;
      callback.call(owner, ranking);
    };
    askForRanking(type, onRanking, null, refused);
  }

  /**
   * Requests the guild's contribution. Option 1 also requests the list of contributors. `isAgain` hides the message if
   * the server refuses.
   */
  getDonateInfo(
    option: 0 | 1,
    callback?: Callback,
    owner?: unknown,
    refused?: () => void,
    isAgain = false,
  ): void {
    const onTold = ({ nTotal, vecLog }: Reply<NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE>) => {
      GuildWarData.donateValue = nTotal;
      if (option === 1) GuildWarData.donateLogs = vecLog;
      callback?.call(owner);
    };
    const ask = isAgain ? askAgainForDonations : askForDonations;
    ask(option, onTold, null, refused);
  }

  getAllReward(gift: number, callback?: () => void, owner?: unknown): void {
    ActivityService.instance.reciveDyanmic(warActivity, gift, callback, owner);
  }
}

/** Whether only qualified guilds can take part in this phase. */
const isContested = (phase: GuildWarType) =>
  phase >= GuildWarType.CROSS_LEGION_WAR_2_PHASE_BEGIN && phase < GuildWarType.CROSS_LEGION_WAR_2_PHASE_END;

register("GuildWarServices", GuildWarServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuildWarServices: typeof GuildWarServices;
  }
}
