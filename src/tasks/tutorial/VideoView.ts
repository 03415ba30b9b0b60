/*
 * Plays one film in a window and reports back when the window closes. Loading the window first
 * asks whether films are open, then builds a video element with its own button and hangs both into
 * the window through a carrier node. The end of the film, either button, a double click and a
 * failure all go through `close`. The cleanup and the call of `onFinish` sit together in
 * `onClose`, so a caller that waits for the film also continues after a failed one.
 */
import type { VideoView as layout } from "#assets/ui/Guide/parts.ts";
import { register } from "#declarations/classes.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { WebNode } from "#shell/ui/WebNode.ts";
import { log } from "#shell/util/log.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

const films = 820;
const [width, height] = [640, 1136];
/** In milliseconds: two clicks within this time end the film. */
const doubleClick = 250;

interface Film {
  url: string;
  onFinish?(): void;
}

/**
 * Plays a film above the game. The film is an element of the web page and covers everything that the game draws, so
 * its button is an element of the page too.
 */
export class VideoView extends windowOf<typeof layout>("Guide/VideoView", "VIEW") {
  private readonly carrier = new WebNode();
  private video: HTMLVideoElement | null = null;
  /**
   * Minus infinity makes the first click infinitely late, so it can't count as the second of a
   * pair.
   */
  private lastClick = -Infinity;

  private get film(): Film {
    return this.data ?? { url: "" };
  }

  override onLoad(): void {
    this.addClickListener(this.skipbtn, () => this.close());
    if (!OpenService.instance.checkOpen(films)) return this.close();
    try {
      this.begin();
    } catch (reason) {
      this.fail(reason);
    }
  }

  private begin(): void {
    const video = (this.video = document.createElement("video"));
    video.muted = Boolean(MyGame.inst.NotAllowedError);
    video.playsInline = true;
    video.src = this.film.url;
    Object.assign(video.style, { width: "100%", height: "100%", background: "#000" });
    video.addEventListener("ended", () => this.close());
    video.addEventListener("error", () => this.fail(video.error?.message));
    const frame = document.createElement("div");
    frame.append(video, this.makeButton());
    frame.addEventListener("click", ({ timeStamp }) => this.onClick(timeStamp));
    this.carrier.setSize(width, height);
    this.carrier.bind(frame);
    this.ui.addChildAt(this.carrier, 0);
    // `play` fails asynchronously, so the `try` in `onLoad` can't catch it. A rejection that
    // arrives after closing is ignored, because `video` is null by then.
    video.play().catch((reason: unknown) => this.video === video && this.fail(reason));
  }

  private makeButton(): HTMLElement {
    const button = document.createElement("button");
    button.textContent = "跳过";
    button.style.cssText =
      "position:absolute;right:14px;top:24px;width:100px;height:60px;border:2px solid #46639a;border-radius:30px;" +
      "background:#101a2ecc;color:#dbe6fb;font:bold 22px sans-serif";
    button.addEventListener("click", () => this.close());
    return button;
  }

  private onClick(time: number): void {
    // Clicks at 1000 and 1200 are 200 apart and close the window; at 1000 and 1250 they don't.
    if (time - this.lastClick < doubleClick) this.close();
    this.lastClick = time;
  }

  private fail(reason: unknown): void {
    log("A film cannot be shown:", reason);
    this.close();
  }

  override onClose(): void {
    const { video, film } = this;
    // This must come before `pause`, which can reject a pending `play`.
    this.video = null;
    video?.pause();
    video?.removeAttribute("src");
    this.carrier.unbind();
    this.carrier.removeFromParent();
    film.onFinish?.();
  }
}

register("VideoView", VideoView);
