import { register } from "#declarations/classes.ts";
import { Container } from "#engine/Container.ts";
import { MovieClip } from "#shell/resources/MovieClip.ts";

/** A frame clip that removes itself after a number of plays; -1 plays without end. */
export class Effect extends Container {
  mc: MovieClip | null = null;

  constructor(
    public resName: string,
    public playCount: number,
  ) {
    super();
    this.touchable = false;
    this.on("addedToStage", this.comeBack, this);
  }

  /** A clip is removed from its parent whenever it leaves the stage, so it has to be added again. */
  private comeBack(): void {
    if (this.mc) this.addChild(this.mc);
    else this.playEffect(this.resName, this.playCount);
  }

  /** Plays from the first frame, even if it is the same clip. */
  playEffect(resName: string, playCount: number): void {
    Object.assign(this, { resName, playCount });
    const files = [`${resName}_json`, `${resName}_png`, resName] as const;
    if (this.mc) this.mc.setAction(...files, playCount);
    else this.mc = new MovieClip(...files, playCount);
    this.mc.on("complete", this.destroy, this);
    if (this.mc.parent !== this) this.addChild(this.mc);
  }

  addToParent(parent: Container, index = parent.children.length): this {
    return parent.addChildAt(this, index);
  }

  remove(): void {
    this.removeFromParent();
    this.mc?.removeFromParent();
  }

  destroy(): void {
    const clip = this.mc;
    this.mc = null;
    clip?.dispose();
    this.removeFromParent();
  }

  override dispose(): void {
    this.mc = null;
    super.dispose();
  }
}

register("Effect", Effect);
declare module "#declarations/classes.ts" {
  interface Classes {
    Effect: typeof Effect;
  }
}
