import type { Activity } from "#activities/registry/ActivityRegistry.ts";
import type { EnemySide } from "#battle/fights/records.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { GuildWarType } from "#declarations/sharedWorlds.ts";
import { ChatShareType } from "#declarations/social.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ChatService } from "#social/chat/ChatService.ts";
import { enemySideOf } from "./defenders.ts";
import { earnedByHelper, earnedByOwner } from "./earnings.ts";
import { GuildWarConfig } from "./GuildWarConfig.ts";
import type { Assistant, Gains, Hold, Team, Teams, WarConf } from "./records.ts";
import { type LockedHero, lockedHeroes, ownHeroes, starsOf } from "./warHeroes.ts";

const warActivity = 601;
/** The icon on the home screen for each phase of the war. */
const icons: Readonly<Record<number, number>> = {
  [GuildWarType.CROSS_LEGION_WAR_1_PHASE_BEGIN]: 601,
  [GuildWarType.CROSS_LEGION_WAR_1_PHASE_END]: 601,
  [GuildWarType.CROSS_LEGION_WAR_2_PHASE_BEGIN]: 603,
  [GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN]: 602,
  [GuildWarType.CROSS_LEGION_WAR_BATTLE_END]: 603,
};

/** In seconds: the time of a team may be this much earlier than that of its hold. */
const slack = 5;
const helpTeams = [1, 2];

/** The client's data about the guild war: its phase, the holds on the map, and the player's teams. */
export class GuildWarData {
  /** The holds that have an owner, by their ids. */
  static targetInfo: Record<number, Hold> = {};
  /** The hold that the player owns. */
  static myTarget: Hold | undefined;
  /** The hold whose window is open. */
  static curTargetInfo: Hold | undefined;
  /** The hold that opens as soon as the map is shown. */
  static openTargetId = 0;

  /** The guild's total contribution. It decides whether the guild qualifies for the battle. */
  static donateValue = 0;
  static donateLogs: string[] = [];

  /** The fights that were not announced yet, and which of the two places for announcements are in use. */
  static msgList: string[] = [];
  static playInfo: Record<number, boolean> = {};

  // The phase

  static get activity(): Activity | undefined {
    return serviceNamed("ActivityService").getActivityById(warActivity);
  }

  static get conf(): WarConf | undefined {
    return this.activity?.conf;
  }

  /** Seconds until the next phase. */
  static get timeLeft(): number {
    return (this.activity?.endTime ?? 0) - MyData.serverTime;
  }

  /** Sets the start and the end of the present phase. Its length is in the table. */
  static parseActive(record: Activity): Activity {
    const { conf } = record;
    if (conf) {
      record.beginTime = conf.createTime;
      record.endTime = conf.createTime + CommonConfig.getData(5601)[conf.cronjob];
    }
    return record;
  }

  static getGuildActiveId(): number {
    return icons[this.conf?.cronjob ?? 0] ?? 0;
  }

  // The holds

  /** Stores the data of some holds, or of all if `ids` is empty. A hold that is missing in the data has no owner. */
  static parseTargetData(list: readonly string[], ids: readonly number[]): void {
    const store = ids.length ? { ...this.targetInfo } : {};
    for (const id of ids) delete store[id];
    if (!ids.length || ids.includes(this.myTarget?.id ?? 0)) this.myTarget = undefined;
    for (const text of list) {
      const { info, myBuffer } = JSON.parse(text);
      const hold: Hold = { ...JSON.parse(info), myBuffer };
      store[hold.id] = hold;
      if (isOwn(hold)) this.myTarget = hold;
    }
    this.targetInfo = store;
    EventMgr.dispatch(GameEvent.GUILD_WAR_TARGET_UPDATE);
  }

  static getTargetData(hold: number): Hold | undefined {
    return this.targetInfo[hold];
  }

  static getTargetReward(seconds: number, hold: number): number {
    const row = strongholdOf(hold);
    return row ? earnedByOwner(row, seconds) : 0;
  }

  static getHelpReward(seconds: number, hold: number, stars: number): number {
    const row = strongholdOf(hold);
    return row ? earnedByHelper(row, seconds, stars) : 0;
  }

  /** The two places for helpers, with the player in each. */
  static getHelpList(assistants: Hold["vecAssiant"]): { id: number; player: Assistant | undefined }[] {
    const present = Object.values(assistants);
    return helpTeams.map((id, index) => ({ id, player: present[index] }));
  }

  static getHelpCount(assistants: Hold["vecAssiant"]): number {
    return Object.keys(assistants).length;
  }

  static enableHelpTarget(hold: Hold | undefined, notify = false): boolean {
    if (!hold) return false;
    const helps = Object.values(hold.vecAssiant).some(({ player }) => isPlayer(player.playerID));
    const refusal = isOwn(hold) ? 4108 : helps ? 4159 : 0;
    if (refusal && notify) TipsViewSystem.show(lang(refusal));
    return !refusal;
  }

  /** The types of debuffs for the holds of others. */
  static getBuffList(_hold?: unknown): number[] {
    return [3, 4, 5];
  }

  /** The enemies that the player meets when attacking a hold. */
  static parseHeroMap(hold: Hold | undefined): EnemySide {
    return enemySideOf(hold);
  }

  // The player's teams

  private static get teams(): Teams | undefined {
    return MyData.user.json.legionWar;
  }

  static getTeam(id: number): Team | undefined {
    return this.teams?.vecTeam?.[id] ?? undefined;
  }

  /** Whether a team is still at its hold. If the hold has changed its owner since the team arrived, it is not. */
  static isActive(team: Team | undefined, tolerance = slack): team is Team {
    const hold = team && this.targetInfo[team.holdID];
    return hold !== undefined && team!.useTime >= hold.createTime - tolerance;
  }

  private static activeHeroes(id: number): string[] {
    const team = this.getTeam(id);
    return this.isActive(team) ? team.upCardArr.map(String) : [];
  }

  static getHelpIdByTargetId(hold: number): number {
    const teams = Object.values(this.teams?.vecTeam ?? {});
    return teams.find((team) => team?.holdID === hold)?.id ?? -1;
  }

  /** A team that can be sent to help, or 0. */
  static getEnableHelpId(): number {
    const { vecTeam = {} } = this.teams ?? {};
    const known = Object.keys(vecTeam).map(Number).filter(Boolean);
    const free = known.find((id) => !this.isActive(this.getTeam(id), 0));
    return free ?? helpTeams.find((id) => !known.includes(id)) ?? 0;
  }

  static getHelpIds(): string[] {
    return helpTeams.flatMap((id) => this.activeHeroes(id));
  }

  static getHelpStar(team: number): number {
    return starsOf(this.getTeam(team)?.upCardArr ?? []);
  }

  static getHeroList(ids: readonly (string | number)[]): NewCardData[] {
    return ownHeroes(ids);
  }

  /** The heroes of a camp (0 means all) for an attack (1) or for helping (2). Heroes in other teams are locked. */
  static getHeroListByType(camp: number, mode: number): LockedHero[] {
    return lockedHeroes(camp, this.getHelpIds(), mode === 1 ? [] : this.activeHeroes(0).slice(0, 6));
  }

  /** How many debuffs the player can still use today. */
  static get debuffsLeft(): number {
    const used = this.getBuffList().reduce((sum, type) => sum + (this.teams?.mapBuffer?.[type] ?? 0), 0);
    return Math.max(0, CommonConfig.getData(5603) - used);
  }

  // Help

  /** Asks the guild in its chat for help at a hold. */
  static shareMsg(hold: number): void {
    if (!MyData.user.unionID) return TipsViewSystem.show(lang(249));
    const chat = ChatService.ins;
    const share = { m_nType: ChatShareType.guildWar, m_nId: String(hold), extraJson: "" };
    chat.shareDataList = [share] as typeof chat.shareDataList;
    net.sendUnionChat(encodeURI(chat.createShareTextString(ChatShareType.guildWar, hold)), 0);
    chat.forgetShares();
  }

  // Rewards

  static get gains(): Gains | undefined {
    return MyData.user.json.dynamicActivity?.[warActivity] as Gains | undefined;
  }

  /** The reward for a place. Without a place, or beyond the last one, it is the last reward. */
  static getRankReward(rank: number): TableRow<"legionWarHeadRanking"> {
    const rows = GuildWarConfig.getRankList() as readonly TableRow<"legionWarHeadRanking">[];
    return rows.find(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax) ?? rows.at(-1)!;
  }

  /**
   * Whether the reward at an index of the list can be taken. The list starts with the latest event, the server's data
   * with the first.
   */
  static getRewardState(index: number): boolean {
    const gifts = this.gains?.gift ?? [];
    return hasGoods(gifts[Math.max(0, gifts.length - index - 1)]);
  }

  static checkRed(): void {
    RedMgr.updateValue("V_GUILD_WAR_REWARD", (this.gains?.gift ?? []).some(hasGoods));
  }

  static updateMsg(text: string): void {
    EventMgr.dispatch(GameEvent.GUILD_WAR_MSG_UP, text);
  }
}

export const strongholdOf = (id: number): TableRow<"legionWarStronghold"> | undefined =>
  JsonTableMgr.getByKey(ConfigType.legionWarStronghold, id);

const isPlayer = (id: number) => Number(id) === Number(MyData.user.id);
export const isOwn = ({ owner }: Hold): boolean => isPlayer(owner.player.playerID);
/** The guild ids are numbers in one record and texts in the other. */
export const isAlly = ({ owner }: Hold): boolean =>
  String(owner.player.legionID) === String(MyData.user.unionID);

const hasGoods = (gift: Gains["gift"][number] | undefined) => Object.keys(gift?.dropMap ?? {}).length > 0;

register("GuildWarData", GuildWarData);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuildWarData: typeof GuildWarData;
  }
}
