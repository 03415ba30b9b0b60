import { register } from "#declarations/classes.ts";
import { isDevelopment, settings } from "#declarations/settings.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { notice } from "#shell/windows/notice.ts";
import { getPlayInfo, getSearchMap, type PlayParameters } from "./operator/account.ts";
import { build, channel } from "./operator/channels.ts";
import * as accounts from "./operator/login.ts";
import * as page from "./operator/page.ts";
import { pay } from "./operator/payment.ts";
import * as reports from "./operator/reports.ts";
import * as servers from "./operator/servers.ts";
import * as support from "./operator/support.ts";

/** What the page says about the build that it starts. */
export interface VersionConfig {
  version?: string;
  /** Chooses the script. */
  codeVersion?: string;
  /** Chooses the resource manifests. */
  resVersion?: string;
}

interface SystemInfo {
  /** The second value is what the device keeps for itself at the top. */
  safeArea?: readonly number[];
  uiAdjust?: { cInMini?: number };
}

/** The steps of the start screen, for a surrounding app that updates the game by itself. */
interface LoadingSteps {
  onProgress(done: number, total: number): void;
  /** Fetches what the start needs. */
  miniDown(): Promise<void>;
  /** Fetches everything. */
  fullDown(): Promise<void>;
  /** Makes use of what has come. */
  startLoad(): Promise<void>;
}

/**
 * The game's one way to the phone app and to the operator. Mini-games and the web channel "uc" bring members of their
 * own, which their page defines as a global `platform` before the game starts.
 */
export class platform {
  // The run

  static readonly option: Record<string, string | undefined> = getSearchMap();
  static versionConfig: VersionConfig = {};

  /** The options of the page's address. Tables always come in merged files; players have no use for testers' options. */
  static getOption(): Record<string, any> {
    const { isTest, ...options } = getSearchMap();
    return { ...options, ...(isDevelopment && isTest ? { isTest } : {}), unmergejson: false };
  }

  static getChannel(): string {
    return settings.channel;
  }

  /** 2: the start screens show the operator's logo and credits; 1: their own. */
  static getGameType(): number {
    return build.gameType;
  }

  static getOperatorInfo() {
    return {
      loadingUrl: "imgs/loading.jpg",
      logoUrl: channel.logo,
      agreement: channel.agreement,
      gameName: "英雄之城",
      swmn: "",
      approval: "",
      isbn: "",
      author: "著作权人：英雄之城制作组",
      publisher: "",
    };
  }

  static getSystemInfo(): SystemInfo {
    return {};
  }

  /** What mini-games know of the game and of the player. */
  static getGameInfo(): object {
    return {};
  }
  static getnfo(): object {
    return {};
  }
  static getUserInfo(): object | Promise<object> {
    return {};
  }

  /** Switches of the operator that override what is unlocked. */
  static readonly functionOpenList: { id: number; value: number }[] = [];

  static async getFunctionOpenList() {
    return this.functionOpenList;
  }

  static gameReady(): void {}

  // Account

  static getPlayInfo = getPlayInfo;
  static initSdk: (done?: (success: boolean) => void) => Promise<unknown> | void = accounts.initSdk;
  static channelLogin = accounts.channelLogin;
  static sdkLogin: () => Promise<any> = accounts.sdkLogin;
  static sdkLogin3 = accounts.sdkLogin3;
  static refreshToken = accounts.refreshToken;
  static getCertificate = accounts.getCertificate;

  // Servers

  static getPlayServerList = servers.getPlayServerList;
  static getServerList = servers.getServerList;
  static getServerTick = servers.getServerTick;
  static checkGameServices = servers.checkGameServices;
  static login = servers.login;
  static loginGame = servers.loginGame;

  static getGameNotice(): servers.Notice | undefined {
    return servers.news.notice;
  }

  /** Lets the player choose a server before anything else runs, and gives its id. */
  static repairGame(): Promise<number | string> {
    return new Promise((resolve) => {
      FairyGUI.open([WindowType.ServerListView, { onChangeServer: resolve }]);
      FairyGUI.open(WindowType.LoginRepairView);
    });
  }

  // Reports and payment

  static submitData = reports.submitData;
  static noviceData = reports.noviceData;
  static guideSkipData = reports.guideSkipData;
  static submitChat = reports.submitChat;
  static userSelect = reports.userSelect;
  static pay = pay;
  static feedback = support.feedback;
  static feedbackTip = support.feedbackTip;
  static cdKey = support.cdKey;

  /** Errors of the game, for operators that collect them. */
  static submitLog(_level: number, _text: string): void {}
  static shareReport(_type: number, _picture: number): void {}

  // Page

  static alert = page.alert;
  static reload = page.reload;
  static copyToClipboard = page.copyToClipboard;

  /** Invites others to the player's server: in the device's own way, else with the address on the clipboard. */
  static async share(): Promise<void> {
    const { user, serverID } = MyData;
    const address = page.inviteAddress(user.id, user.serverID2 || serverID);
    if (await page.shareAddress(address)) return;
    const isCopied = await platform.copyToClipboard(address);
    notice(isCopied ? "邀请链接已复制，快发给朋友吧" : "邀请链接复制失败");
  }

  /** Whether others may read a text that the player typed: the code 1, and the text to use. */
  static async checkMsg(text: string): Promise<{ code: number; content: string }> {
    return { code: 1, content: text };
  }

  // Members that only some surroundings bring

  static externalUpdate?: (screen: LoadingSteps) => Promise<void>;
  /** The login of the web channel "uc". */
  static ucLogin?: () => Promise<string>;
  static channelLogin3?: (token: string) => Promise<PlayParameters | number>;
  /** Mini-games have their own login, lists of servers and files. */
  static enterMiniGame?: (version?: string) => Promise<MiniGameEntry>;
  static enterMiniGameData?: MiniGameEntry;
  static loginData?: { token: string; uid: string; puid: string };
  static qqVersionConfig?: VersionConfig;
  static getMiniGamePlayServerList?: (type: number, token?: string) => Promise<servers.PlayerServers>;
  static MiniGamePlayServerList?: servers.PlayerServers;
  static userInfo?: { province?: string };
}

interface MiniGameEntry {
  type: number;
  cdn_url: string;
  loading_img_url: string;
}

const { platform: surroundings } = globalThis as { platform?: object };
Object.assign(platform, surroundings);

register("platform", platform);
declare module "#declarations/classes.ts" {
  interface Classes {
    platform: typeof platform;
  }
}
