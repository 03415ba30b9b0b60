/*
 * Stacks displays upwards in one container and hangs it over the unit's head. Each append lays out
 * all lines again and stores the extent from which the covered area is worked out. Updates retry
 * the placing until the figure is loaded, and only then is the container attached to the layer.
 */
import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Rect } from "#engine/geometry.ts";
import type { RenderLayer } from "#engine/pixi.ts";
import { TextField } from "#engine/text/TextField.ts";
import { EntityComponent } from "../Entity.ts";
import { placeOverHead } from "./overHead.ts";

interface TitleItem {
  display: DisplayObject;
  /** Lines with lower numbers are further down. */
  zIndex: number;
  offsetY?: number;
}

/** Lines of text and other displays above a unit's head. */
export class TitleGroup extends EntityComponent {
  /** A separate layer for the lines. Without it, other units in a crowd may cover them. */
  layer: RenderLayer | undefined;

  private readonly container = new Container();
  private readonly items: TitleItem[] = [];
  private isPlaced = false;
  private breadth = 0;
  private top = 0;

  get visible(): boolean {
    return this.container.visible;
  }
  set visible(value: boolean) {
    this.container.visible = value;
  }

  /** The area of the world that the lines cover. */
  get area(): Rect {
    const { container, breadth: width, node } = this;
    // The lines are taken to be centred: in a container 100 wide, a breadth of 60 starts 20 from
    // the left edge.
    const x = node.x + container.x + (container.width - width) / 2;
    return { x, y: node.y + container.y + this.top, width, height: container.height };
  }

  append(item: TitleItem): void {
    const { container, items } = this;
    items.push(item);
    items.sort((a, b) => a.zIndex - b.zIndex);
    container.addChild(item.display);
    let y = 0;
    // The first line sits at 0 and later ones go up by the heights before them. An offsetY moves
    // its own line only, not those above.
    for (const { display, offsetY = 0 } of items) {
      display.y = y + offsetY;
      y -= display.height;
    }
    this.breadth = Math.max(...items.map(({ display }) => breadthOf(display)));
    this.top = Math.min(...items.map(({ display }) => display.y));
    container.setSize(Math.max(...items.map(({ display }) => display.width)), -y);
  }

  protected override onLoad(): void {
    this.node.addChild(this.container);
  }

  protected override onUpdate(): void {
    if (this.isPlaced) return;
    this.isPlaced = placeOverHead(this.node, this.container);
    if (this.isPlaced) this.layer?.attach(this.container.view);
  }

  protected override onUnload(): void {
    this.layer?.detach(this.container.view);
    this.container.removeFromParent();
  }
}

/**
 * A text field can be wider than its text, so the text itself is measured.
 */
const breadthOf = (display: DisplayObject) =>
  display instanceof TextField ? display.textWidth : display.width * display.scaleX;
