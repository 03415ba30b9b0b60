import { classNamed } from "#declarations/classes.ts";
import { native, runtime } from "#engine/device.ts";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { http } from "#engine/http.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { logInAccount } from "./accountLogin.ts";
import { loadFirstManifests } from "./manifests.ts";
import { MyData } from "./MyData.ts";
import { askVersion, enterGame, start } from "./startUp.ts";

/** On these channels, players have to accept the terms before they log in. */
const agreementFirst = [15, 24];

/**
 * The start of the game. Depending on where the game runs, it first updates the phone app, asks the player to accept
 * the terms, and logs the account in. Then it shows the title.
 */
export class Main extends Container {
  constructor() {
    super();
    MyData.curUseTime = frames.now;
    this.once("addedToStage", this.onAddToStage, this);
  }

  private onAddToStage(): void {
    this.stage!.on("pause", () => this.switchSound(false));
    this.stage!.on("resume", () => this.switchSound(true));
    if (runtime() === "web") http.timeout = 5000;
    if (runtime() === "native") void this.checkAndroidVersion();
    else this.doGame();
  }

  private switchSound(on: boolean): void {
    SoundMgr.inst.openMusic = SoundMgr.inst.openSound = on;
  }

  /** The app answers with its version and, after "_", the type of its channel. */
  private async checkAndroidVersion(): Promise<void> {
    await loadFirstManifests();
    const updater = classNamed("HotLoadingUI");
    const parts = (await askVersion()).split("_");
    if (parts.length <= 2) [updater.appVer] = parts;
    if (parts.length === 2) MyData.quickChannelType = Number(parts[1]);
    log("app版本:", updater.appVer, "渠道类型：", MyData.quickChannelType);
    if (!(await updater.findUpdate())) return this.doGame();
    native.call("sendToCloseImage", "1111");
    this.showGame();
    FairyGUI.open(["HotLoadingUI", { goOn: () => this.doGame() }]);
  }

  private showGame(): void {
    if (MyGame.inst.parent) return;
    MyGame.inst.open(this);
    start(this.stage!);
  }

  private doGame(): void {
    classNamed("SdkUtils").init();
    this.showGame();
    if (!agreementFirst.includes(MyData.quickChannelType)) return void this.initGame();
    native.call("sendToCloseImage", "1111");
    FairyGUI.open("BackLoadingUI");
    FairyGUI.open(["GamePreloadNoticeView", { onAgreeService: () => void this.initGame() }]);
  }

  private async initGame(): Promise<void> {
    if (await logInAccount()) await enterGame();
  }
}
