/*
 * Keeps the request (name, action, place, scale) apart from the skeleton, so a screen can set
 * these before the place is on the stage. Both `load` and `onShow` lead to `show`, which builds a
 * fresh skeleton from the stored request. Later changes go to the store and to the present
 * skeleton, if there is one. Leaving the stage takes the skeleton down but keeps the name, so
 * `onShow` can build it again.
 */
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";

type Callback = () => void;

/** Shows an animation in an empty place of a layout. It exists only while the place is on the stage. */
export class DBGraphRender extends FairyRender {
  anim: Dragonbones | null = null;
  private name = "";
  private action: [name: string, playCount: number] = ["", 0];
  private onEnd: Callback | null = null;
  private readonly place = { x: 0, y: 0 };
  private scale = { x: 1, y: 1 };

  load(name: string): void {
    // Repeating the present name does not restart the animation, but once the skeleton was taken
    // down the same name is accepted.
    if (!name || (name === this.name && this.anim)) return;
    this.name = name;
    if (this.ui?.stage) this.show();
  }

  override onShow(): void {
    if (this.name && !this.anim) this.show();
  }

  private show(): void {
    this.takeDown();
    const [skeleton, atlas, sheet] = filesOf(this.name);
    const anim = (this.anim = new Dragonbones(skeleton, atlas, sheet));
    anim.touchable = false;
    anim.setPosition(this.place.x, this.place.y);
    anim.setScale(this.scale.x, this.scale.y);
    anim.on("loaded", () => this.emit("loaded"), this);
    // `onEnd` is read at each event, so `setAction` can replace the callback without a new
    // listener.
    anim.on("complete", () => this.onEnd?.(), this);
    anim.setAction(...this.action);
    this.ui.removeChildren();
    this.ui.addChild(anim);
  }

  /** Plays an animation `playCount` times, or without end for 0. The callback is called after each play. */
  setAction(name: string, playCount = 0, callback: Callback | null = null): void {
    this.action = [name, playCount];
    this.onEnd = callback;
    this.anim?.setAction(name, playCount);
  }

  setScale(scale: number, isMirrored = false): void {
    // Mirroring flips only x: 2 becomes x -2, y 2.
    this.scale = { x: isMirrored ? -Math.abs(scale) : scale, y: scale };
    this.anim?.setScale(this.scale.x, this.scale.y);
  }

  set setscaleX(value: number) {
    if (this.anim) this.anim.scaleX = value;
  }
  set setscaleY(value: number) {
    if (this.anim) this.anim.scaleY = value;
  }

  get x(): number {
    return this.anim?.x ?? this.place.x;
  }
  set x(value: number) {
    this.place.x = value;
    if (this.anim) this.anim.x = value;
  }

  get y(): number {
    return this.anim?.y ?? this.place.y;
  }
  set y(value: number) {
    this.place.y = value;
    if (this.anim) this.anim.y = value;
  }

  unload(): void {
    this.takeDown();
    this.name = "";
  }

  private takeDown(): void {
    const { anim } = this;
    this.anim = null;
    // Listeners go first, so clearing the skeleton cannot call them.
    anim?.offAll(this);
    anim?.removeFromParent();
    anim?.clear();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.takeDown();
    this.scale = { x: 1, y: 1 };
  }
}
