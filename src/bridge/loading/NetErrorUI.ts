import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Failure } from "#net/Entry.ts";
import { MyClient } from "#net/MyClient.ts";
import { onEnterGame } from "#shell/start/onEnterGame.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { warn } from "../notices.ts";
import { PreloadSystem } from "./PreloadSystem.ts";

/** The connection is lost for good. A tap anywhere tries it once more. */
export class NetErrorUI extends GameWindow {
  private busy = false;

  constructor() {
    super(WindowType.NetErrorUI, "LoadingUI", { ...WindowOptionType.LOADING, modalClose: false });
    this.listen("touchTap", this.retry, this);
  }

  override onShow(): void {
    this.busy = false;
  }

  private retry(): void {
    if (this.busy) return;
    this.busy = true;
    PreloadSystem.inst.showSmallLoading(true);
    MyClient.inst.enter((failure) => this.end(failure));
  }

  private end(failure?: Failure): void {
    this.busy = false;
    PreloadSystem.inst.showSmallLoading(false);
    if (failure) return warn(failure === "connect" ? "连接服务器失败" : "登录失败");
    this.close();
    void onEnterGame();
  }
}

register("NetErrorUI", NetErrorUI);
