/*
 * Toggles a child list on taps and passes the chosen index on as an event. Every way of closing
 * goes through the `open` setter, which keeps `isOpen`, the list's visibility and the stage
 * listener in step.
 */
import type { EngineEvent } from "#engine/Emitter.ts";
import { ignoreSecondTap, type Touch } from "#engine/touch.ts";
import { Button } from "./Button.ts";
import type { ItemTap, List } from "./List.ts";

/**
 * A button that opens the list in its child "list". It plays the transitions "open" and "close" if there are any. It
 * sends "changed" when an item is chosen.
 */
export class DropDown extends Button {
  /**
   * `declare` creates no field, so the name stays free for the child that `addMade` stores; an
   * existing field would block it.
   */
  declare list: List;
  private isOpen = false;

  protected override onBuilt(): void {
    super.onBuilt();
    this.touchChildren = true;
    this.list.visible = false;
    this.list.on("itemTap", this.onItem, this);
    this.on("touchTap", this.onToggle, this);
    this.on("removedFromStage", this.onOutside, this);
  }

  get open(): boolean {
    return this.isOpen;
  }
  set open(value: boolean) {
    if (value === this.isOpen) return;
    this.isOpen = value;
    const transition = this.getTransition(value ? "open" : "close");
    const { stage } = this;
    if (value) {
      this.list.visible = true;
      stage?.on("touchBegin", this.onOutside, this, { capture: true });
      transition?.play();
    } else {
      stage?.offAll(this);
      // Reads `isOpen` when the transition ends, so a list opened again meanwhile stays visible.
      if (transition) transition.play(() => (this.list.visible = this.isOpen));
      else this.list.visible = false;
    }
  }

  get selectedIndex(): number {
    return this.list.selectedIndex;
  }
  set selectedIndex(index: number) {
    this.list.selectedIndex = index;
  }

  private onToggle({ target }: EngineEvent<Touch>): void {
    if (this.list.contains(target as never)) return;
    this.open = !this.isOpen;
    ignoreSecondTap(this);
  }

  private onItem({ data }: EngineEvent<ItemTap>): void {
    // Closes first, so listeners of "changed" already find `open` false.
    this.open = false;
    this.emit("changed", data.index);
  }

  private onOutside(event: EngineEvent): void {
    // Touches on the button itself are left to `onToggle`; closing here would make the following
    // tap open the list again.
    if (event.type === "removedFromStage" || !this.contains(event.target as never)) this.open = false;
  }
}
