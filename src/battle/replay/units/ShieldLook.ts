import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import type { Hero } from "./Hero.ts";

/** Look 1 is a shield with its own strength, look 2 the shield of a lasting effect. */
const skeletons = ["", "ui_hd", "ui_fs"];
const order = 5;

/** The bubble around a fighter with a shield. */
export class ShieldLook {
  private bubble: DragonBonesLoader | null = null;
  private own = 0;
  private passing = false;

  constructor(private readonly unit: Hero) {}

  show(on: boolean, look: number): void {
    this.own = on ? look : 0;
    this.update();
  }

  /** Shows the shield as long as an effect lasts, no matter how much it still absorbs. */
  showPassing(on: boolean): void {
    if (on === this.passing) return;
    this.passing = on;
    this.update();
  }

  private update(): void {
    const name = skeletons[this.own || (this.passing ? 2 : 0)];
    if (!name) {
      this.bubble?.removeFromParent();
      this.bubble?.dispose();
      this.bubble = null;
      return;
    }
    this.bubble ??= this.make();
    this.bubble.setScale(this.unit.monScale);
    this.bubble.load(name);
    this.bubble.play("", null, 0);
  }

  private make(): DragonBonesLoader {
    const bubble = new DragonBonesLoader();
    bubble.order = order;
    bubble.touchable = false;
    return this.unit.addChild(bubble);
  }
}
