import type { ArmySoulRow } from "#assets/tables/armysoul.ts";
import { LitRender } from "#home/cells/LitRender.ts";
import type { Loader } from "#kit/Loader.ts";

/** Souls of this quality or higher have a light around them. */
const shining = 4;

/** The base class of cells that show a soul in a frame of its quality. */
export abstract class SoulRender extends LitRender<ArmySoulRow | null | undefined> {
  declare frame: Loader;
  declare icon: Loader;

  protected draw({ quality, icon_s }: ArmySoulRow): void {
    this.frame.url = `ui_1_junhun_di_00${quality}_png`;
    this.icon.url = `${icon_s}_png`;
  }

  /** Shows a light around the given middle. `above` is its index among the children. */
  protected shine(
    { quality }: ArmySoulRow,
    middle: readonly [number, number],
    above: number,
    scale?: number,
  ): void {
    if (quality < shining) this.removeLight();
    else this.showLight(`army_soul_${quality}`, middle, above, scale);
  }
}
