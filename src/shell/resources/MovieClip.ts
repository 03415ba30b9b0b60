import { type ClipFile, FrameClip } from "#engine/FrameClip.ts";
import type { Texture } from "#engine/pixi.ts";
import { loadLater } from "#engine/resources/missing.ts";
import { ResMgr } from "./ResMgr.ts";

/**
 * A frame clip that loads itself when it comes to the stage. When it leaves the stage, it is emptied and removed from
 * its parent.
 */
export class MovieClip extends FrameClip {
  hasLoaded = false;
  private held: (() => void)[] = [];
  /** Is increased to invalidate answers that are still on their way. */
  private turn = 0;

  /** A `playCount` of -1 plays without end. */
  constructor(
    public jsonUrl: string,
    public pngUrl: string,
    public actionName: string,
    public playCount = -1,
  ) {
    super();
    this.on("addedToStage", () => void this.load());
    this.on("removedFromStage", this.destroy, this);
  }

  setAction(jsonUrl: string, pngUrl: string, actionName: string, playCount = -1): void {
    const isSame = jsonUrl === this.jsonUrl && actionName === this.actionName;
    this.playCount = playCount;
    if (isSame) {
      if (this.hasLoaded) this.play(playCount);
      return;
    }
    this.cleanAni();
    Object.assign(this, { jsonUrl, pngUrl, actionName });
    if (this.stage) void this.load();
  }

  async load(): Promise<void> {
    this.cleanAni();
    const { turn, jsonUrl, pngUrl } = this;
    const json = ResMgr.hasRes(jsonUrl) ? jsonUrl : ResMgr.getUrlFromVer(jsonUrl);
    this.held = [json, pngUrl].map((name) => ResMgr.hold(name));
    const [file, sheet] = await Promise.all([
      ResMgr.getResAsync<ClipFile>(json, null, null, "json"),
      ResMgr.getResAsync<Texture>(pngUrl, null, null, "image"),
    ]);
    if (turn !== this.turn) return;
    if (!file || !sheet) return loadLater(pngUrl, this, () => turn === this.turn && void this.load());
    this.hasLoaded = true;
    this.setClip(file, sheet, this.actionName);
    this.play(this.playCount);
  }

  destroy(): void {
    this.cleanAni();
    this.removeFromParent();
  }

  cleanAni(): void {
    this.turn++;
    this.clear();
    this.hasLoaded = false;
    for (const release of this.held) release();
    this.held = [];
  }

  override dispose(): void {
    this.cleanAni();
    super.dispose();
  }
}
