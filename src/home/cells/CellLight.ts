import type { Container } from "#engine/Container.ts";
import type { FrameClip } from "#engine/FrameClip.ts";
import { packages } from "#kit/packages.ts";

/** The light that runs around the cell of something precious: one at most, of several colours by number. */
export class CellLight {
  clip: FrameClip | null = null;
  private number = 0;

  show(cell: Container, number = 0): void {
    if (number === this.number && (!this.clip || this.clip.parent === cell)) return;
    this.clip?.dispose();
    this.clip = null;
    this.number = number;
    const address = `CommonPlus/ItemEffect${number}`;
    if (number <= 0 || !packages.hasClip(address)) return;
    this.clip = cell.addChild(packages.createClip(address));
    this.clip.setPosition(-6, -6);
    this.clip.play();
  }
}
