import { Effect } from "#home/widgets/Effect.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

/** The base class of cells with a light around them while they show something precious. */
export abstract class LitRender<Item> extends GListItemRender<Item> {
  private light: Effect | null = null;

  /** Shows a light with this centre, above the given number of children. It replaces an earlier light. */
  protected showLight(name: string, [x, y]: readonly [number, number], above: number, scale = 1): void {
    this.removeLight();
    this.light = new Effect(name, -1);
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
