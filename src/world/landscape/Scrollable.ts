import type { CameraState } from "../engine/Camera.ts";
import { EntityComponent } from "../engine/Entity.ts";

/** Calls `onScroll` when the camera has moved. */
export class Scrollable extends EntityComponent {
  /** The state object of the world's camera, not a copy. */
  camareState?: CameraState;
  onScroll?: (x: number, y: number) => void;
  private scrollX = 0;
  private scrollY = 0;

  protected override onUpdate(): void {
    const { camareState: state } = this;
    if (state && (state.x !== this.scrollX || state.y !== this.scrollY)) this.scroll(state.x, state.y);
  }

  scroll(x: number, y: number): void {
    this.onScroll?.(x, y);
    this.scrollX = x;
    this.scrollY = y;
  }
}
