import type { ArmySoulRow } from "#assets/tables/armysoul.ts";
import { LitRender } from "#home/cells/LitRender.ts";
import type { Loader } from "#kit/Loader.ts";

/** From this quality on, light runs around a soul. */
const shining = 4;

/** The base of the cells that show a soul in the frame of its quality. */
export abstract class SoulRender extends LitRender<ArmySoulRow | null | undefined> {
  declare frame: Loader;
  declare icon: Loader;

  protected draw({ quality, icon_s }: ArmySoulRow): void {
    this.frame.url = `ui_1_junhun_di_00${quality}_png`;
    this.icon.url = `${icon_s}_png`;
  }

  /** Lets the light run around a middle, above so many children. */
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
