import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { settings } from "#declarations/settings.ts";
import { frames } from "#engine/frames.ts";
import { getUrlData } from "#shell/util/pageAddress.ts";
import { client, type ReplyHandler } from "./client.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import type { Amount, UserData } from "./UserData.ts";

/** One entry of the text that describes a cost or a drop. */
export interface ShownItem {
  itemType: number;
  itemId: number;
  itemCount: number;
  /** The chance that it drops. */
  itemRate?: number;
}

/** The message that stores a setting on the server. */
const SET_SETTING_C = 1011;

type ById<Value> = Record<number, Value>;

/**
 * The types of the records in the player's state. Each is declared where it is stored: in `net/pushes/state.ts` for
 * what the server sends by itself, otherwise in a feature.
 */
export interface PlayerState {}

type Task = PlayerState["taskDataInfo"][number];

/**
 * All that the whole client knows about the player, the connection and the state of the features. Replies and pushes
 * fill it.
 */
export class MyData {
  // Connection and login

  static serverDomain = settings.gameServer.host;
  static serverPort = settings.gameServer.port;
  static serverWss = "wss://";
  static serverID = 1;
  static serverName = "";
  static serverList: unknown;
  /** The account that is used to log in to the game server. */
  static session = "";
  static playerID = 0;
  /** 108 for a browser page, 109 for the phone app, 110 for the web channel "uc". */
  static platformID = 108;
  /** 2 after a login through a channel. */
  static cid = 0;
  static pid: number | string = 0;
  static pkId: number | string = 0;
  static webType = settings.webType;
  static quickChannelType = 0;
  static isMiniGame = false;
  static platform = "";
  static provinceID = 0;
  static isNewUser: boolean;
  /** Whether the account had no role yet. */
  static isNewPlayer = false;
  /** When the program was started, on the engine's clock. */
  static curUseTime = 0;
  /** Whether the server has sent all of the player's data. */
  static assemblefinish = false;
  /** Whether the home screen has been open since the program was started. */
  static wasHome = false;
  static token: string | undefined;

  // Time: the server's clock in seconds, and the engine's milliseconds when it arrived

  static loginServerTime = 0;
  static loginClientTime = 0;
  static curServerTime = 0;
  static curClientTime = 0;
  /** Seconds that several timers add to the server's time. */
  static timeBase = 0;
  /** When the server was opened, as text and in seconds. */
  static beginDate: string;
  static beginTime: number;
  static joinDate: string;

  // Player

  /** Null until the player is logged in. Code that can run earlier has to check this. */
  static user: UserData = null!;
  /** The player's record as the server sent it, with the daily counters `NumData`. */
  static PlayerInfo: PlayerState["PlayerInfo"];
  static oldLv: number;
  static worldLevel = 0;
  static rechargeRightData: PlayerState["rechargeRightData"] = {};
  static isOpenVipZhanShi = false;
  /** New heads that the player has not looked at yet. */
  static recordNewCard: number[] = [];
  /** Confirmations that the player does not want to see again, by kind or window. */
  static warnKey: Record<string, boolean> = {};
  /** Whether recruitment shows its animation. */
  static isMovie = true;
  /** The loading overlay appears when the answer to a fight request takes longer than this, in milliseconds. */
  static loadingDelay = 500;
  /** The kind of the present fight, −1 if there is none. */
  static curFightType = -1;
  static gameNotice: unknown = null;
  static guildposStr = ["成员", "", "营长", "团长"];

  // Friends, chat and guild

  static friendMap: PlayerState["friendMap"] = [];
  static friendIdArr: number[] = [];
  static friendArr: unknown;
  static worldChatUnreadCount = 0;
  static myUnionInfo: PlayerState["myUnionInfo"];
  static myUnionMemberList: PlayerState["myUnionMemberList"];
  static myUnionApplyList: PlayerState["myUnionApplyList"];
  static myUnionLogList: PlayerState["myUnionLogList"];
  static myUnionFBInfo: PlayerState["myUnionFBInfo"];
  static NewGuildPlayerInfo: PlayerState["NewGuildPlayerInfo"];
  static NewGuildGraInfo: PlayerState["NewGuildGraInfo"];
  static NewGuildGraPlayerInfo: PlayerState["NewGuildGraPlayerInfo"] = [];
  static redBagInfo: PlayerState["redBagInfo"] = [];
  static redBagRank: PlayerState["redBagRank"] = [];

  // Red dots that the server turns on and off

  static redInfo: PlayerState["redInfo"];
  /** 1 for each kind whose dot is on. */
  static redInfoNew: ById<number> = {};
  static myredDataInfo: PlayerState["myredDataInfo"] = null;

  // Tasks and stories

  static taskBaseInfo: PlayerState["taskBaseInfo"] = {};
  /** By 100 × the id of the task + its type. */
  static taskDataInfo: PlayerState["taskDataInfo"] = {};
  static MilestoneData: PlayerState["MilestoneData"] = {};
  static MileAwardData: number[] = [];
  static StoryData: PlayerState["StoryData"] = {};
  static StoryAwardData: ById<boolean> = {};
  static StoryBIGAwardData: ById<boolean> = {};
  static BeStrongLineUpData: PlayerState["BeStrongLineUpData"] = [];

  // Dungeons, towers and expeditions

  static DailyFbInfo: PlayerState["DailyFbInfo"] = [];
  static mainFBInfo: PlayerState["mainFBInfo"];
  static trailTowerInfo: PlayerState["trailTowerInfo"];
  static PlaneInfo: PlayerState["PlaneInfo"] = null;
  /** The planet that is shown, and the last one that was entered, as places in the list; −1 for none. */
  static CurrentPlanesId = -1;
  static CurPlanesIndex = -1;
  static LastPlanesId = -1;
  static LastPlanesIndex = -1;
  static Stateinfo: PlayerState["Stateinfo"] = null!;
  static BloodDungeonData: PlayerState["BloodDungeonData"];
  static BloodDungeonNodes: PlayerState["BloodDungeonNodes"] = {};
  static endLessTowerInfo: PlayerState["endLessTowerInfo"];
  /** The rewards of the endless tower: 0 can be taken, 1 taken, 2 not reached today. */
  static endlessState: ById<0 | 1 | 2> = {};
  static endLessBuffSelected = false;
  static Endless_BattleDataArr: PlayerState["Endless_BattleDataArr"] = [];
  static Endless_BattleData: PlayerState["Endless_BattleData"];
  static Endless_isOver = -1;
  static worldBossData: PlayerState["worldBossData"];

  // Arena, tournaments and rankings

  static SealkingInfo: PlayerState["SealkingInfo"] = null;
  static championData: PlayerState["championData"];
  static championJCData: PlayerState["championJCData"] = [];
  static championJCTime: PlayerState["championJCTime"];
  static championJCKSTime: PlayerState["championJCKSTime"];
  static ArenaInfo: PlayerState["ArenaInfo"];
  static ArenaDefender: PlayerState["ArenaDefender"];
  static AranaMailArr: PlayerState["AranaMailArr"] = [];
  static WorshipData: PlayerState["WorshipData"] = null;

  // Recruitment, shops and activities

  static DrawInfo: PlayerState["DrawInfo"] = null!;
  static GoldShop: PlayerState["GoldShop"];
  static hornerData: PlayerState["hornerData"];
  static hornerAwardData: PlayerState["hornerAwardData"] = {};
  static limitActivity: PlayerState["limitActivity"] = {};
  static limitActivity_type1: unknown;
  static Activity101info: PlayerState["Activity101info"] = null;
  static Activity102info: PlayerState["Activity102info"] = null;
  static Activity103info: PlayerState["Activity103info"] = null;
  static Activity104info: PlayerState["Activity104info"] = null;
  static Activity106info: PlayerState["Activity106info"] = null;
  static Activity108info: PlayerState["Activity108info"] = null;
  static Activity109info: PlayerState["Activity109info"] = null;
  static Activity111info: PlayerState["Activity111info"] = null;
  static Activity112info: PlayerState["Activity112info"] = null;
  static Activity202info: PlayerState["Activity202info"] = null;
  static Activity203info: PlayerState["Activity203info"] = null;
  static Activity210info: PlayerState["Activity210info"] = null;
  static Activity211info: PlayerState["Activity211info"] = null;
  static Activity212info: PlayerState["Activity212info"] = null;
  static Activity302info: PlayerState["Activity302info"] = null;
  static Activity303info: PlayerState["Activity303info"] = null;
  static Activity304info: PlayerState["Activity304info"] = null;
  static Activity305info: PlayerState["Activity305info"] = null;
  static Activity307Lowinfo: PlayerState["Activity307Lowinfo"] = null;
  static Activity307Highinfo: PlayerState["Activity307Highinfo"] = null;
  static Activity311info: PlayerState["Activity311info"] = null;
  static Activity312info: PlayerState["Activity312info"] = null;
  static Activity315info: PlayerState["Activity315info"] = null;
  static Activity316info: PlayerState["Activity316info"] = null;
  static Activity401info: PlayerState["Activity401info"] = null;
  static Activity402Info: PlayerState["Activity402Info"] = null;
  static Activity404info: PlayerState["Activity404info"] = null;

  // Time and money

  /** The server's time in whole seconds. It is advanced by the engine's clock, not by the device's. */
  static get serverTime(): number {
    const [server, client] = this.curServerTime
      ? [this.curServerTime, this.curClientTime]
      : [this.loginServerTime, this.loginClientTime];
    return Math.ceil((frames.now - client) / 1000 + server);
  }

  static get rechargeMoney(): number {
    return Math.floor(this.user.rmb / 10);
  }

  static getMoney(): Amount {
    return this.user.money;
  }

  /** Negative if the player has less money than that, 0 if exactly as much, positive if more. */
  static isEnoughMoney(amount: number | Amount): number {
    return Math.sign(Number(this.user.money) - Number(amount));
  }

  /** Bought and free premium currency together. */
  static getDiamond(): number {
    return Number(this.user.diamond) + Number(this.user.diamond2);
  }

  static isEnoughDiamond(amount: number | Amount): boolean {
    return this.getDiamond() >= Number(amount);
  }

  // Settings that the server keeps for the player

  /** Empty if nobody is logged in; undefined if the setting was never made. */
  static getSetting(key: number | string): string | undefined {
    if (!this.user) return "";
    return this.clientSettings()?.[key];
  }

  /**
   * The callback is called when the server has stored the setting. If the server refuses, the old value comes back.
   */
  static saveSetting(
    key: number | string,
    value: string,
    callback?: ((nothing: null) => void) | null,
    owner?: unknown,
    onRefusal?: () => void,
  ): void {
    const kept = this.clientSettings();
    if (!kept) return;
    const before = kept[key];
    kept[key] = value;
    // This value is set when the tutorial ends and is not sent.
    if (Number(key) === ClientSettingType.GUIDE_IDS && value === "100|100") return;
    const settle = (settled: string | undefined) => {
      // If a later value of the same setting is still under way, its own answer will settle it. After a lost
      // connection the settings are in a new record.
      const present = this.clientSettings();
      const others = client().underWay(SET_SETTING_C) as readonly { key: string }[];
      if (!present || others.some((other) => other.key === String(key))) return;
      if (settled === undefined) delete present[key];
      else present[key] = settled;
    };
    const done = () => {
      settle(value);
      callback?.call(owner, null);
    };
    const refused: ReplyHandler = ({ retCode }) => {
      settle(before);
      classNamed("TipsViewSystem").errorAt(retCode);
      onRefusal?.();
    };
    client().rpc(SET_SETTING_C, { key: String(key), value }, done, refused, null, "always");
  }

  private static clientSettings(): Record<string, string> | undefined {
    const json = this.user?.json;
    return json && (json.clientSetting ??= {});
  }

  // Texts of tables

  /** The entries of a cost or drop: "id_count" for items, or "kind_id_count" with an optional chance. */
  static getItemArrFromCostOrDrop(text: string | number | null | undefined): ShownItem[] {
    return entries(text).map(([first, second, third, rate]) => {
      if (second === undefined) return {} as ShownItem;
      if (third === undefined)
        return { itemType: ShowItemType.ItemType_2, itemId: Number(first), itemCount: Number(second) };
      const item = { itemType: Number(first), itemId: Number(second), itemCount: Number(third) };
      return rate ? { ...item, itemRate: Number(rate) } : item;
    });
  }

  static getAttrArr(text: string | number | null | undefined): { attrType: number; attrValue: number }[] {
    return entries(text).map(([type, value]) => ({ attrType: Number(type), attrValue: Number(value) }));
  }

  static getAttrArr2(
    text: string | number | null | undefined,
  ): { attrType: number; attrAbs: number; attrValue: number }[] {
    return entries(text).map(([type, absolute, value]) => ({
      attrType: Number(type),
      attrAbs: Number(absolute),
      attrValue: Number(value),
    }));
  }

  // Look-ups

  /** One of the player's daily counters, or 0 if the server has not sent it. */
  static getNumCount(type: number): number {
    return this.getNumData(type) ?? 0;
  }

  static getNumData(type: number): number | undefined {
    const counters: { type: number; num: number }[] = this.PlayerInfo?.NumData ?? [];
    return counters.find((counter) => counter.type === type)?.num;
  }

  /** The server number that players see. */
  static showServerId(id: number): number {
    return id % 10_000;
  }

  static getUrlData(name: string): string | null {
    return getUrlData(name);
  }

  static getTaskDataById(id: number): Task | null {
    return Object.values(this.taskDataInfo).find((task) => task.taskId === id) ?? null;
  }

  static getTaskDataInfoByType(type: number): Task[] {
    return Object.values(this.taskDataInfo).filter((task) => task.taskType === type);
  }

  static getDailyInfoByType(type: number): PlayerState["DailyFbInfo"][number] | null {
    return this.DailyFbInfo.find((info) => info.dailyFbType === type) ?? null;
  }

  // Records that are processed when they arrive

  /** Marks each daily copy: 1 open, 2 done, 3 closed. */
  static setDailyFBData(): void {
    if (!this.DailyFbInfo) return;
    for (let type = 1; type <= 6; type++) {
      const info = this.getDailyInfoByType(type);
      for (const copy of classNamed("TrialConfig").getTrialCopyList(type)) {
        copy.state = 1;
        if (copy.type !== info?.dailyFbType) continue;
        if (copy.id <= info.highFbId || copy.id < info.dailyFbId) copy.state = 2;
        else if (copy.id > info.dailyFbId) copy.state = 3;
      }
    }
  }

  static setGuildGraPlayerInfo({
    playerInfo,
  }: {
    playerInfo: PlayerState["NewGuildGraPlayerInfo"][number];
  }): void {
    const players = this.NewGuildGraPlayerInfo;
    const index = players.findIndex((player) => player.playerId === playerInfo.playerId);
    if (index >= 0) players[index] = playerInfo;
  }

  static setEndlessTowerRewardData(): void {
    const info = this.endLessTowerInfo;
    if (!info) return;
    this.endlessState = {};
    for (const { id, floor } of JsonTableMgr.getList(ConfigType.endlessTowerReachReward) ?? []) {
      if (info.dayHighTowerId < floor) this.endlessState[id] = 2;
      else this.endlessState[id] = floor <= info.ingAwardId ? 1 : 0;
    }
  }
}

/** Splits each entry of a text like "1_20,2_30" into its parts. "0" and the empty text have no entries. */
function entries(text: string | number | null | undefined): (string | undefined)[][] {
  if (!text || text === "0") return [];
  return String(text)
    .split(",")
    .map((entry) => entry.split("_"));
}
