import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { cnnlogin, login } from "#net/requests/login.ts";
import { onEnterGame } from "#shell/start/onEnterGame.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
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
    cnnlogin((open) => {
      if (open) login((success) => this.end(success));
      else this.end(false);
    });
  }

  private end(success: boolean): void {
    if (success) this.close();
    PreloadSystem.inst.showSmallLoading(false);
    if (success) void onEnterGame();
    this.busy = false;
  }
}

register("NetErrorUI", NetErrorUI);
