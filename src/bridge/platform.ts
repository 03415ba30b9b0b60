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

/** What the page tells about the build that it starts. */
export interface VersionConfig {
  version?: string;
  /** Determines which script is loaded. */
  codeVersion?: string;
  /** Determines which resource manifests are loaded. */
  resVersion?: string;
}

interface SystemInfo {
  /** The second value is the height that the device reserves at the top. */
  safeArea?: readonly number[];
  uiAdjust?: { cInMini?: number };
}

/** The steps of the start screen, for surrounding apps that update the game themselves. */
interface LoadingSteps {
  onProgress(done: number, total: number): void;
  /** Loads what the game needs to start. */
  miniDown(): Promise<void>;
  /** Loads everything. */
  fullDown(): Promise<void>;
  /** Starts using what was loaded. */
  startLoad(): Promise<void>;
}

/**
 * The game's only connection to the phone app and to the operator. Mini-games and the web channel "uc" replace some
 * members: their page defines a global `platform` before the game starts.
 */
export class platform {
  // The run

  static readonly option: Record<string, string | undefined> = getSearchMap();
  static versionConfig: VersionConfig = {};

  /**
   * The options from the page's address. The tables always come in merged files, and options for testers are ignored
   * for players.
   */
  static getOption(): Record<string, any> {
    const { isTest, ...options } = getSearchMap();
    return { ...options, ...(isDevelopment && isTest ? { isTest } : {}), unmergejson: false };
  }

  static getChannel(): string {
    return settings.channel;
  }

  /** 2: the start screens show the operator's logo and credits. 1: they show the game's own. */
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

  /** Information about the game and the player in mini-games. */
  static getGameInfo(): object {
    return {};
  }
  static getnfo(): object {
    return {};
  }
  static getUserInfo(): object | Promise<object> {
    return {};
  }

  /** Modules that the operator has switched on or off. This overrides all conditions. */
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

  /** Lets the player choose a server before the game continues. Returns the server's id. */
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

  /**
   * Invites others to the player's server: with the device's own dialog, or by copying the address to the clipboard.
   */
  static async share(): Promise<void> {
    const { user, serverID } = MyData;
    const address = page.inviteAddress(user.id, user.serverID2 || serverID);
    if (await page.shareAddress(address)) return;
    const isCopied = await platform.copyToClipboard(address);
    notice(isCopied ? "邀请链接已复制，快发给朋友吧" : "邀请链接复制失败");
  }

  /** Whether a text of the player may be shown to others. Code 1 means yes; `content` is the text to use. */
  static async checkMsg(text: string): Promise<{ code: number; content: string }> {
    return { code: 1, content: text };
  }

  // Members that exist only in some environments

  static externalUpdate?: (screen: LoadingSteps) => Promise<void>;
  /** The login of the web channel "uc". */
  static ucLogin?: () => Promise<string>;
  static channelLogin3?: (token: string) => Promise<PlayParameters | number>;
  /** Mini-games have their own login, server lists and files. */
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
