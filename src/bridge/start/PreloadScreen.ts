/*
 * Leads from the first picture to a connected game. start() loads the manifest, files and
 * features, takes a server and offers the login; login() then picks a route by runtime, and each
 * route ends in connect(). atTap holds what a tap on the background does in the present phase, and
 * _isInLogin keeps a second login from starting while one runs. The server and the account go into
 * MyData before MyClient.inst.enter() is called, because that call gets neither as an argument.
 */
import type { BigLoadingUI as layout } from "#assets/ui/Preload/BigLoadingUI.ts";
import { classIfLoaded, register } from "#declarations/classes.ts";
import { SdkStep } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { native, runtime } from "#engine/device.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { tween, stopTweens } from "#engine/Tween.ts";
import { MyClient } from "#net/MyClient.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { loadManifest } from "#shell/start/manifests.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { onEnterGame } from "#shell/start/onEnterGame.ts";
import { setup, switchTutorial } from "#shell/start/startUp.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { notice } from "#shell/windows/notice.ts";
import { PreloadSystem } from "../loading/PreloadSystem.ts";
import { forgetMarkedServer, type ServerEntry } from "../operator/servers.ts";
import { platform } from "../platform.ts";
import { SdkUtils } from "../SdkUtils.ts";
import { Agreement } from "../texts/GameServiceView.ts";
import { HotLoadingUI } from "./HotLoadingUI.ts";
import { loadFeatures } from "./features.ts";
import { isUnderMaintenance } from "./maintenance.ts";
import { findProvince } from "./province.ts";
import { firstServer } from "./serverChoice.ts";
import { StartDownload } from "./StartDownload.ts";
import { showTitle, startScreen } from "./title.ts";

/** Texts that are shown one after another while the game loads. */
const tips = [
  "正在穿防弹衣",
  "装填弹夹中",
  "正在呼叫指挥中心",
  "增援部队正在赶往",
  "超级武器部署中",
  "先锋部队已准备就绪",
  "正在呼叫军团成员",
  "导弹正在定位目标",
  "正在奔赴战场",
  "冲锋！！！",
];

const music = "denglu_mp3";

/** After this many milliseconds the player can reload the page if the features are still missing. */
const patience = 15_000;

/** Phones on this channel show a dialog of their own for the terms. */
const channelWithOwnDialog = 24;

/**
 * The title screen. It loads what the game needs, lets the player choose the server and logs in. If there is no choice
 * of servers, it logs in by itself.
 */
export class PreloadScreen extends windowOf<typeof layout>("Preload/BigLoadingUI", {
  ...startScreen(),
  screen_bgm: music,
}) {
  private loginServerId = 0;
  private curServerItem?: ServerEntry;
  /** Whether the player has chosen a server on this screen. */
  private hasChangeServerList = false;
  /**
   * Set when a login starts, and cleared when it fails or the screen is hidden. In a plain page it
   * is also clear while the player types an account.
   */
  private _isInLogin = false;
  /** What a tap anywhere does. When the loading is finished, it starts the game. */
  private atTap: (() => void) | null = null;
  private readonly download = new StartDownload((done, total) => this.onProgress(done, total));

  override onLoad(): void {
    showTitle(this);
    this.pages.cMini = platform.option.pureLoad ? "plain" : "full";
    this.showCredits();
    this.showVersion();
    this.addClickListener(this.btnStart, () => void this.login());
    this.onDisplayEvent(this, "touchTap", this.onGround);
    this.addClickListener(this.selectBtn, this.onAgree);
    this.addClickListener(this.noticeBtn, () => FairyGUI.open(WindowType.GameNoticeView));
    const { click1, click2 } = this.servicesTxt;
    this.addClickListener(click1, () => FairyGUI.open([WindowType.GameServiceView, Agreement.service]));
    this.addClickListener(click2, () => FairyGUI.open([WindowType.GameServiceView, Agreement.privacy]));
    this.addClickListener(this.changeServerImg, this.onChangeServer);
    this.testView.visible = MyConfig.isTest;
    this.addClickListener(this.testView, this.onTestServers);
    this.selectBtn.selected = false;
    this.ui.getController("server_state").selectedIndex = -1;
    platform.gameReady();
  }

  private showCredits(): void {
    const { swmn, approval, isbn, author, publisher } = platform.getOperatorInfo();
    for (const [name, value] of Object.entries({ wmn: swmn, approval, isbn, author, publisher }))
      this.desc2.setVar(name, value);
  }

  /** Apps have a single version; other builds also have versions for code and resources. */
  private showVersion(): void {
    const miniGame = runtime() === "qqgame";
    const { version, codeVersion, resVersion } =
      (miniGame && platform.qqVersionConfig) || platform.versionConfig;
    const isApp = runtime() === "native";
    this.lblVer.setVar("v", (isApp ? HotLoadingUI.appVer : version) ?? "");
    if (isApp) return;
    this.lblVer.setVar("code", codeVersion ?? "").setVar("res", resVersion ?? "");
  }

  override onShow(): void {
    // The music waits for start(). If the features fail to load, start() stays pending and no
    // music begins here.
    void this.start().then(() => SoundMgr.inst.playMusic(music, 0.5));
  }

  /** This screen must not become a still picture, because its texts change while the login window is open. */
  override freeze(): void {}

  override onHide(): void {
    this._isInLogin = false;
    SoundMgr.inst.stopMusic();
    stopTweens(this.progress2);
    EventMgr.removeEvents(this);
  }

  // Loading

  private async start(): Promise<void> {
    this.startProgress2();
    await loadManifest("default", platform.option.resVersion);
    await this.update();
    await this.awaitFeatures();
    SdkUtils.submitData(SdkStep.STEP_LOAD_COMP);
    setup();
    // take() clears MyConfig.autoStart when it gets a server with a sid, so it has to run before
    // the check below. The automatic login is left for the case that no server was found.
    this.take(await firstServer());
    this.tipsTxt.text = "";
    if (MyConfig.autoStart) {
      // login() turns back while this box is not ticked, so the automatic login ticks it first.
      this.selectBtn.selected = true;
      void this.login();
      return;
    }
    this.offerStart();
    this.offerNews();
  }

  /** Some browsers remember that a script has failed. Then only reloading the page loads it again. */
  private async awaitFeatures(): Promise<void> {
    const offer = (text: string) => {
      this.tipsTxt.text = text;
      this.atTap = () => location.reload();
    };
    // Loading goes on after this offer. The timer is cleared on success and on failure, because a
    // late call would replace the text and the tap action of a later phase.
    const late = setTimeout(offer, patience, "网络较慢，请稍候，或点击重试");
    try {
      await loadFeatures().finally(() => clearTimeout(late));
    } catch (reason) {
      log("The features could not be loaded:", reason);
      offer("游戏加载失败，请检查网络后点击重试");
      // This promise never settles, so start() cannot reach setup() or the login without the
      // features. The player gets on by tapping, which reloads the page.
      await new Promise(() => {});
    }
    // The timer may have set the reload action before the features arrived. Without this line, a
    // tap during the next steps would still reload the page.
    this.atTap = null;
  }

  /** Loads as much as the page's options say, but at least what the game needs. */
  private async update(): Promise<void> {
    const { updateMode } = platform.getOption();
    if (updateMode === "modern") await this.fullDown();
    // The platform receives the screen itself and can use its public methods, such as miniDown()
    // and onProgress(). If it has no externalUpdate, this step is skipped. miniDown() and
    // startLoad() follow in every mode.
    if (updateMode === "external") await platform.externalUpdate?.(this);
    await this.miniDown();
    await this.startLoad();
  }

  miniDown(): Promise<void> {
    return this.download.miniDown();
  }

  fullDown(): Promise<void> {
    return this.download.fullDown();
  }

  startLoad(): Promise<void> {
    return this.download.startLoad();
  }

  /** Keeps the bar moving as long as the title is shown. */
  private startProgress2(): void {
    const { progress2 } = this;
    progress2.value = 0;
    tween<typeof progress2>(progress2, 0).to({ value: 100 }, 1500).set({ value: 0 });
  }

  onProgress(done: number, total: number): void {
    // With 10 tips, 5 of 20 files give index 2, the third tip. At 20 of 20 the product is 10,
    // which is lowered to 9, the last index.
    const tip = tips[Math.min(Math.floor((done / total) * tips.length), tips.length - 1)];
    this.tipsTxt.text = ` ${tip}(${done}/${total})`;
    this.progress.max = total;
    this.progress.moveTo(done, 100);
  }

  /**
   * Serves the first offer and also the return from a failed login: it frees the lock, restores
   * the tap action that login() has removed, and shows the reason.
   */
  private offerStart(text = ""): void {
    this._isInLogin = false;
    this.atTap = () => void this.login();
    this.tipsTxt.text = text;
    this.pages.cLoad = "ready";
  }

  private offerNews(): void {
    const id = platform.getGameNotice()?.id;
    // The id is compared as a string with the remembered one. If the platform has no notice, the
    // id is undefined and nothing opens.
    const isNew = id !== undefined && String(id) !== GameLocalStorage.getCommon(GameLocalStorage.gameNotice);
    if (isNew && !platform.option.pureLoad) FairyGUI.open(WindowType.GameNoticeView);
    if (runtime() === "qqgame") void findProvince();
  }

  // Server

  /** Uses a server that the game or the player has chosen. Mini-games need only its id. */
  private take(server: ServerEntry | undefined): void {
    if (!server?.sid) return;
    MyConfig.autoStart = false;
    if (runtime() !== "qqgame") {
      MyData.serverDomain = server.addr;
      MyData.serverPort = Number(server.port);
    }
    this.showServer(server);
  }

  private showServer(server: ServerEntry): void {
    const { sid, name, status } = server;
    this.curServerItem = server;
    MyData.serverID = this.loginServerId = Number(sid);
    MyData.serverName = this.serverNameTxt.text = name;
    // The status counts from 1 and the controller's pages from 0, so status 1 selects page 0.
    this.ui.getController("server_state").selectedIndex = status - 1;
  }

  private onChangeServer(): void {
    const onChangeServerComp = (server: ServerEntry) => {
      // Makes loginByOperator() keep the player's choice when the operator's answer names a server
      // too.
      this.hasChangeServerList = true;
      this.take(server);
    };
    FairyGUI.open([WindowType.ServerListView, { type: 1, onChangeServerComp }]);
  }

  private onTestServers(): void {
    const onChangeServerComp = (server: ServerEntry) => this.showServer(server);
    FairyGUI.open([WindowType.ServerListView, { type: 2, onChangeServerComp }]);
  }

  // Login

  private onGround({ target }: EngineEvent): void {
    // A tap on a button has another target, so it does not start the login in addition to the
    // button's own action.
    if (target === this) this.atTap?.();
  }

  private onAgree(): void {
    if (!this.selectBtn.selected) return;
    if (MyData.quickChannelType === channelWithOwnDialog) FairyGUI.open("AlertHWTipsView");
    else native.call("sendToAgreePrivate", "1111");
  }

  private async login(): Promise<void> {
    if (!this.selectBtn.selected) return notice("需同意隐私指引和用户协议才能进入游戏");
    // The start button still reacts during a login, so clearing atTap alone would not prevent a
    // second one.
    if (this._isInLogin || isUnderMaintenance(this.curServerItem)) return;
    this._isInLogin = true;
    this.atTap = null;
    SdkUtils.chooseServerId = this.loginServerId;
    SdkUtils.submitData(SdkStep.STEP_ENTER_ROLE_SERVICE);
    SdkUtils.submitData(SdkStep.STEP_START_LOGIN);
    if (runtime() === "native") await this.loginByOperator();
    else if (runtime() === "qqgame") this.connect(platform.loginData!.puid);
    else this.loginByAccount();
  }

  private async loginByOperator(): Promise<void> {
    try {
      const { uid, isNewUser, proxy, port, sid, sname } = await platform.login(this.loginServerId);
      MyData.isNewUser = isNewUser;
      if (!this.hasChangeServerList) {
        Object.assign(MyData, {
          serverDomain: proxy,
          serverPort: port,
          serverID: Number(sid),
          serverName: sname,
        });
      }
      // The operator's answer may have replaced the server, so the id that login() set is renewed
      // before connect() submits the next step.
      SdkUtils.chooseServerId = MyData.serverID;
      this.connect(String(uid));
    } catch (reason) {
      log("The operator did not log the player in:", reason);
      this.offerStart("登录失败，请稍后重试");
    }
  }

  /** The plain page has no account, so the player enters one. */
  private loginByAccount(): void {
    // The lock is open while the player types, so the start button can bring up the login window
    // again. The callback closes the lock and ignores further confirmations until the connection
    // has failed.
    this._isInLogin = false;
    const onLogin = (account: string) => {
      if (this._isInLogin) return;
      this._isInLogin = true;
      this.connect(account);
    };
    FairyGUI.open(["LoginView", { onLogin }]);
  }

  private connect(account: string): void {
    MyData.session = account;
    SdkUtils.submitData(SdkStep.STEP_START_NET);
    this.tipsTxt.text = "正在连接服务器…";
    PreloadSystem.inst.showSmallLoading(true);
    switchTutorial();
    const tutorial = classIfLoaded("GuideMgr");
    tutorial?.inst.start();
    // The first callback gets a text if entering has failed and an empty value if it has
    // succeeded. The second one only reports a step to the operator's SDK.
    MyClient.inst.enter(
      (complaint) => (complaint ? this.fail(complaint) : this.onLogin()),
      () => SdkUtils.submitData(SdkStep.STEP_NET_CONNECT_COMP),
    );
  }

  private onLogin(): void {
    this.tipsTxt.text = "";
    forgetMarkedServer();
    PreloadSystem.inst.showSmallLoading(false);
    FairyGUI.close("LoginView");
    void onEnterGame();
  }

  private fail(text: string): void {
    PreloadSystem.inst.showSmallLoading(false);
    // In a plain page the login window is still open, so freeing the lock is enough for another
    // try. Elsewhere the tap action has to be restored as well.
    if (runtime() === "web") this._isInLogin = false;
    else this.offerStart(text);
    this.tipsTxt.text = text;
  }
}

register("PreloadScreen", PreloadScreen);
