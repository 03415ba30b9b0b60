import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { settings } from "#declarations/settings.ts";
import { frames } from "#engine/frames.ts";
import { getUrlData } from "#shell/util/pageAddress.ts";
import { above } from "./above.ts";
import { client, type ReplyHandler } from "./client.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import type { Amount, UserData } from "./UserData.ts";

/** One entry of a cost or drop text. */
export interface ShownItem {
  itemType: number;
  itemId: number;
  itemCount: number;
  /** The chance of a drop. */
  itemRate?: number;
}

interface DailyCopies {
  getTrialCopyList(type: number): { id: number; type: number; state?: number }[];
}

/** The message that keeps a setting on the server. */
const SET_SETTING_C = 1011;

type ById<Value = any> = Record<number, Value>;

/** What the whole client knows of the player, the connection and the state of the features. Replies and pushes fill it. */
export class MyData {
  // Connection and login

  static serverDomain = settings.gameServer.host;
  static serverPort = settings.gameServer.port;
  static serverWss = "wss://";
  static serverID = 1;
  static serverName = "";
  static serverList: any;
  /** The account with which the game server is entered. */
  static session = "";
  static playerID = 0;
  /** 108 for a plain browser page, 109 for the phone app, 110 for the web channel "uc". */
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
  static isNewUser: any;
  /** Whether the account had no role yet. */
  static isNewPlayer = false;
  /** When the program started, on the engine's clock. */
  static curUseTime = 0;
  /** Whether the server has sent all of the player's data. */
  static assemblefinish = false;
  static token: string | undefined;

  // Time: the server's clock in seconds, each with the engine's milliseconds at which it arrived

  static loginServerTime = 0;
  static loginClientTime = 0;
  static curServerTime = 0;
  static curClientTime = 0;
  /** Seconds that several timers add to the server's time. */
  static timeBase = 0;
  /** When the server opened, as text and in seconds. */
  static beginDate: string;
  static beginTime: number;
  static joinDate: string;

  // Player

  /** Null until the player is logged in; what can run earlier asks first. */
  static user: UserData = null!;
  /** The player's record as the server sent it, with the daily counters `NumData`. */
  static PlayerInfo: any;
  static oldLv: number;
  static worldLevel = 0;
  static rechargeRightData: ById = {};
  static isOpenVipZhanShi = false;
  /** Heads that were unlocked and not looked at yet. */
  static recordNewCard: number[] = [];
  /** Confirmations that the player does not want to see again, by their kind or window. */
  static warnKey: Record<string, boolean> = {};
  /** Whether recruitment plays its animation. */
  static isMovie = true;
  /** Milliseconds before a waiting fight request shows the loading overlay. */
  static loadingDelay = 500;
  /** The kind of the fight on the screen, −1 for none. */
  static curFightType = -1;
  static gameNotice: any = null;
  static guildposStr = ["成员", "", "营长", "团长"];

  // Friends, chat and guild

  static friendMap: any[] = [];
  static friendIdArr: number[] = [];
  static friendArr: any;
  static worldChatUnreadCount = 0;
  static myUnionInfo: any;
  static myUnionMemberList: any;
  static myUnionApplyList: any;
  static myUnionLogList: any;
  static myUnionFBInfo: any;
  static NewGuildPlayerInfo: any;
  static NewGuildGraInfo: any;
  static NewGuildGraPlayerInfo: any[] = [];
  static redBagInfo: any[] = [];
  static redBagRank: any[] = [];

  // Red dots that the server switches

  static redInfo: any;
  /** 1 for each kind that is lit. */
  static redInfoNew: ById<number> = {};
  static myredDataInfo: any = null;

  // Tasks and stories

  static taskBaseInfo: ById = {};
  /** By 100 × the task's id + its type. */
  static taskDataInfo: ById = {};
  static MilestoneData: ById = {};
  static MileAwardData: number[] = [];
  static StoryData: ById = {};
  static StoryAwardData: ById<boolean> = {};
  static StoryBIGAwardData: ById<boolean> = {};
  static BeStrongLineUpData: any[] = [];

  // Dungeons, towers and expeditions

  static DailyFbInfo: any[] = [];
  static mainFBInfo: any;
  static trailTowerInfo: any;
  static PlaneInfo: any = null;
  /** The planet that is shown and the one last entered, each with its place in the list; −1 for none. */
  static CurrentPlanesId = -1;
  static CurPlanesIndex = -1;
  static LastPlanesId = -1;
  static LastPlanesIndex = -1;
  static Stateinfo: any = null;
  static BloodDungeonData: any;
  static BloodDungeonNodes: ById = {};
  static endLessTowerInfo: any;
  /** The rewards of the endless tower: 0 waiting, 1 taken, 2 not reached today. */
  static endlessState: ById<0 | 1 | 2> = {};
  static endLessBuffSelected = false;
  static Endless_BattleDataArr: any[] = [];
  static Endless_BattleData: any;
  static Endless_isOver: any = -1;
  static worldBossData: any;

  // Arena, tournaments and rankings

  static SealkingInfo: any = null;
  static championData: any;
  static championJCData: any[] = [];
  static championJCTime: any;
  static championJCKSTime: any;
  static ArenaInfo: any;
  static ArenaDefender: any;
  static AranaMailArr: any[] = [];
  static WorshipData: any = null;

  // Recruitment, shops and activities

  static DrawInfo: any = null;
  static GoldShop: any;
  static hornerData: any;
  static hornerAwardData: ById = {};
  static limitActivity: ById = {};
  static limitActivity_type1: any;
  static Activity101info: any = null;
  static Activity102info: any = null;
  static Activity103info: any = null;
  static Activity104info: any = null;
  static Activity106info: any = null;
  static Activity108info: any = null;
  static Activity109info: any = null;
  static Activity111info: any = null;
  static Activity112info: any = null;
  static Activity202info: any = null;
  static Activity203info: any = null;
  static Activity210info: any = null;
  static Activity211info: any = null;
  static Activity212info: any = null;
  static Activity302info: any = null;
  static Activity303info: any = null;
  static Activity304info: any = null;
  static Activity305info: any = null;
  static Activity307Lowinfo: any = null;
  static Activity307Highinfo: any = null;
  static Activity311info: any = null;
  static Activity312info: any = null;
  static Activity315info: any = null;
  static Activity316info: any = null;
  static Activity401info: any = null;
  static Activity402Info: any = null;
  static Activity404info: any = null;

  // Time and money

  /** The server's clock, in whole seconds. It goes on with the engine's clock, never with the device's. */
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

  /** Below 0 when the player has less than that, 0 for exactly as much, above 0 for more. */
  static isEnoughMoney(amount: number | Amount): number {
    return Math.sign(Number(this.user.money) - Number(amount));
  }

  /** What was bought and what was given, together. */
  static getDiamond(): number {
    return Number(this.user.diamond) + Number(this.user.diamond2);
  }

  static isEnoughDiamond(amount: number | Amount): boolean {
    return this.getDiamond() >= Number(amount);
  }

  // Settings that the server keeps for the player

  /** Empty while nobody is logged in, nothing for a setting that was never made. */
  static getSetting(key: number | string): string | undefined {
    if (!this.user) return "";
    return this.clientSettings()?.[key];
  }

  /** The callback is called once the server has the setting. What the server refuses is as it was before. */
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
    // What a finished tutorial keeps for itself.
    if (Number(key) === ClientSettingType.GUIDE_IDS && value === "100|100") return;
    const settle = (settled: string | undefined) => {
      // A later value has an answer of its own. After a lost connection the record is a new one.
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
      above<{ errorAt(code: number): void }>("TipsViewSystem").errorAt(retCode);
      onRefusal?.();
    };
    client().rpc(SET_SETTING_C, { key: String(key), value }, done, refused);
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

  /** A daily counter of the player, 0 when it has not begun. */
  static getNumCount(type: number): number {
    return this.getNumData(type) ?? 0;
  }

  static getNumData(type: number): number | undefined {
    const counters: { type: number; num: number }[] = this.PlayerInfo?.NumData ?? [];
    return counters.find((counter) => counter.type === type)?.num;
  }

  /** The number that players see for a server. */
  static showServerId(id: number): number {
    return id % 10_000;
  }

  static getUrlData(name: string): string | null {
    return getUrlData(name);
  }

  static getTaskDataById(id: number): any {
    return Object.values(this.taskDataInfo).find((task) => task.taskId === id) ?? null;
  }

  static getTaskDataInfoByType(type: number): any[] {
    return Object.values(this.taskDataInfo).filter((task) => task.taskType === type);
  }

  static getDailyInfoByType(type: number): any {
    return this.DailyFbInfo.find((info) => info.dailyFbType === type) ?? null;
  }

  // Records that need more than storing

  /** Marks each daily copy: 1 open, 2 done, 3 closed. */
  static setDailyFBData(): void {
    if (!this.DailyFbInfo) return;
    for (let type = 1; type <= 6; type++) {
      const info = this.getDailyInfoByType(type);
      for (const copy of above<DailyCopies>("TrialConfig").getTrialCopyList(type)) {
        copy.state = 1;
        if (copy.type !== info?.dailyFbType) continue;
        if (copy.id <= info.highFbId || copy.id < info.dailyFbId) copy.state = 2;
        else if (copy.id > info.dailyFbId) copy.state = 3;
      }
    }
  }

  static setGuildGraPlayerInfo({ playerInfo }: { playerInfo: any }): void {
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

/** The parts of each entry of a text like "1_20,2_30"; "0" and the empty text hold none. */
function entries(text: string | number | null | undefined): (string | undefined)[][] {
  if (!text || text === "0") return [];
  return String(text)
    .split(",")
    .map((entry) => entry.split("_"));
}
