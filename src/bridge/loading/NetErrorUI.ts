/*
 * A tap starts one attempt to enter the game through MyClient, with the small loading overlay
 * shown meanwhile. The result either stays in the window as its new text, ready for another tap,
 * or closes the window and runs onEnterGame.
 */
import type { NetErrorUI as layout } from "#assets/ui/LoadingUI/overlays.ts";
import { register } from "#declarations/classes.ts";
import { MyClient } from "#net/MyClient.ts";
import { onEnterGame } from "#shell/start/onEnterGame.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { PreloadSystem } from "./PreloadSystem.ts";

/** Shown when reconnecting has failed. A tap anywhere tries again. */
export class NetErrorUI extends windowOf<typeof layout>("LoadingUI/NetErrorUI", "LOADING", {
  modalClose: false,
}) {
  private busy = false;

  constructor() {
    super();
    this.listen("touchTap", this.retry, this);
  }

  override onShow(): void {
    this.busy = false;
  }

  private retry(): void {
    // Taps during an attempt are dropped, so enter is not called twice at once.
    if (this.busy) return;
    this.busy = true;
    this.words.text = "正在连接服务器…";
    PreloadSystem.inst.showSmallLoading(true);
    MyClient.inst.enter((complaint) => this.end(complaint));
  }

  private end(complaint?: string): void {
    this.busy = false;
    PreloadSystem.inst.showSmallLoading(false);
    // An empty complaint counts as success, like a missing one.
    if (complaint) {
      this.words.text = complaint;
      return;
    }
    this.close();
    void onEnterGame();
  }
}

register("NetErrorUI", NetErrorUI);
