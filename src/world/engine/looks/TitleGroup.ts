import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { EntityComponent } from "../Entity.ts";
import { placeOverHead } from "./overHead.ts";

export interface TitleItem {
  display: DisplayObject;
  /** The lowest number stands lowest. */
  zIndex: number;
  offsetY?: number;
}

/** Lines over a unit's head, one upon the other. */
export class TitleGroup extends EntityComponent {
  private readonly container = new Container();
  private readonly items: TitleItem[] = [];
  private isPlaced = false;

  append(item: TitleItem): void {
    const { container, items } = this;
    items.push(item);
    items.sort((a, b) => a.zIndex - b.zIndex);
    container.addChild(item.display);
    let y = 0;
    for (const { display, offsetY = 0 } of items) {
      display.y = y + offsetY;
      y -= display.height;
    }
    container.setSize(Math.max(...items.map(({ display }) => display.width)), -y);
  }

  protected override onLoad(): void {
    this.node.addChild(this.container);
  }

  protected override onUpdate(): void {
    if (!this.isPlaced) this.isPlaced = placeOverHead(this.node, this.container);
  }

  protected override onUnload(): void {
    this.container.removeFromParent();
  }
}
