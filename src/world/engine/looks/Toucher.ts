/*
 * Passes taps on the node to one replaceable handler while the component is started. Stopping ends
 * the listening but keeps the handler, which is dropped only on unloading.
 */
import type { EngineEvent } from "#engine/Emitter.ts";
import { EntityComponent } from "../Entity.ts";

/** Lets a unit be tapped. */
export class Toucher extends EntityComponent {
  onTouch?: (event: EngineEvent) => void;

  private onTap(event: EngineEvent): void {
    this.onTouch?.(event);
  }

  protected override onStart(): void {
    this.node.touchable = true;
    this.node.on("touchTap", this.onTap, this);
  }

  protected override onStop(): void {
    this.node.touchable = false;
    this.node.off("touchTap", this.onTap, this);
  }

  protected override onUnload(): void {
    this.onTouch = undefined;
  }
}
