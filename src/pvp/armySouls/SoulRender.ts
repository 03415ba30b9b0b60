import type { ArmySoulRow } from "#assets/tables/armysoul.ts";
import { Effect } from "#home/widgets/Effect.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

/** From this quality on, light runs around a soul. */
const shining = 4;

/** The base of the cells that show a soul in the frame of its quality. */
export abstract class SoulRender extends GListItemRender<ArmySoulRow | null | undefined> {
  declare frame: Loader;
  declare icon: Loader;
  private light: Effect | null = null;

  protected draw({ quality, icon_s }: ArmySoulRow): void {
    this.frame.url = `ui_1_junhun_di_00${quality}_png`;
    this.icon.url = `${icon_s}_png`;
  }

  /** Lets the light run around a middle, above so many children. */
  protected shine(
    { quality }: ArmySoulRow,
    [x, y]: readonly [number, number],
    above: number,
    scale = 1,
  ): void {
    this.removeLight();
    if (quality < shining) return;
    this.light = new Effect(`army_soul_${quality}`, -1);
    this.light.setPosition(x, y);
    this.light.setScale(scale);
    this.light.addToParent(this.ui, above);
  }

  protected removeLight(): void {
    this.light?.destroy();
    this.light = null;
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.removeLight();
  }

  override dispose(): void {
    this.removeLight();
    super.dispose();
  }
}
