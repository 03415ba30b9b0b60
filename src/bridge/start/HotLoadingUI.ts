import type { HotLoadingUI as layout } from "#assets/ui/Preload/screens.ts";
import { register } from "#declarations/classes.ts";
import { settings } from "#declarations/settings.ts";
import { native } from "#engine/device.ts";
import { http } from "#engine/http.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { log } from "#shell/util/log.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { channel } from "../operator/channels.ts";
import { showTitle, startScreen } from "./title.ts";

interface Message {
  type: string;
  percent?: number | string;
  update?: number;
  step?: string;
  version?: string;
}

interface Opening {
  /** Continues the start if there is no update. */
  goOn?(): void;
}

/** Lets the phone app download a newer version of itself, and shows the progress. */
export class HotLoadingUI extends windowOf<typeof layout>("Preload/HotLoadingUI", startScreen()) {
  /** The present version of the phone app. */
  static appVer = "";
  static newVersion = "";
  static inputRemoteUrl = "";
  /** The address of the update's files. */
  static remoteUrl = "";

  static jsCallNative(message: Record<string, unknown>): void {
    native.call("sendToNative", JSON.stringify(message));
  }

  /** Converts a version into a number that can be compared: 1.2.3 gives 10203. Further parts are ignored. */
  static parseVersion(version: string): number {
    const [major = 0, minor = 0, patch = 0] = (version || "0")
      .split(".")
      .map((part) => Number.parseInt(part, 10));
    return major * 10_000 + minor * 100 + patch;
  }

  /**
   * Whether the channel offers a newer app than the present one. A version file that is invalid or not trusted counts
   * as no update.
   */
  static async findUpdate(): Promise<boolean> {
    if (!settings.fileHost) return false;
    try {
      const address = `${settings.fileHost}${channel.versionFile}?v=${Math.floor(Math.random() * 1_000_000)}`;
      const { remoteUrl, version } = JSON.parse(await http.get(address)) as Record<string, string>;
      if (!isOwnHost(remoteUrl)) throw new Error(`"${remoteUrl}" is no host of this build`);
      const number = this.parseVersion(version);
      this.inputRemoteUrl = remoteUrl;
      this.newVersion = version;
      this.remoteUrl = `${remoteUrl}${number}/`;
      return !(this.parseVersion(this.appVer) >= number);
    } catch (reason) {
      log("请求失败", reason);
      return false;
    }
  }

  override onLoad(): void {
    showTitle(this);
    this.progress.max = 100;
  }

  override onShow(): void {
    native.on("sendToJS", (text) => this.onMessage(text));
    HotLoadingUI.jsCallNative({ type: "get_version" });
    const { newVersion, remoteUrl } = HotLoadingUI;
    HotLoadingUI.jsCallNative({ type: "check_update", new_version: newVersion, remote_url: remoteUrl });
  }

  private onMessage(text: string): void {
    const message = JSON.parse(text.trim()) as Message;
    switch (message.type) {
      case "update_progress":
        this.progress.value = Number(message.percent);
        break;
      case "check_update":
        this.onChecked(Number(message.update) === 1);
        break;
      case "ready_for_restart":
        this.descTxt.text = "新版本更新完成。";
        HotLoadingUI.jsCallNative({ type: "start_after_update" });
        this.close();
        break;
      case "update_failed":
        this.descTxt.text = "新版本更新失败，请重新启动！";
        log("update_failed", message.step);
        break;
      case "current_version":
        this.verTxt.text = `当前版本：${message.version}`;
    }
  }

  private onChecked(found: boolean): void {
    this.descTxt.text = found ? "发现新版本，可以更新" : "未发现新版本，无需更新";
    if (found) {
      HotLoadingUI.jsCallNative({ type: "start_update", remote_url: HotLoadingUI.remoteUrl });
      return;
    }
    this.close();
    (this.data as Opening | undefined)?.goOn?.();
  }

  override onHide(): void {
    SoundMgr.inst.stopMusic();
  }
}

/** An update is a program, so it is loaded only over a secure connection and from hosts that this build knows. */
function isOwnHost(address: string): boolean {
  const { protocol, host } = new URL(address);
  const { fileHost, operatorHost, channelResources } = settings;
  const own = [fileHost, operatorHost, channelResources].filter(Boolean);
  return protocol === "https:" && own.some((known) => new URL(known).host === host);
}

register("HotLoadingUI", HotLoadingUI);
declare module "#declarations/classes.ts" {
  interface Classes {
    HotLoadingUI: typeof HotLoadingUI;
  }
}
