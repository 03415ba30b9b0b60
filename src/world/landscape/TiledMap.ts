import { Container } from "#engine/Container.ts";
import { Img } from "#shell/resources/Img.ts";
import { EntityComponent } from "../engine/Entity.ts";
import { TiledMapModel, type TileRender } from "./TiledMapModel.ts";

/** How far the tiles reach beyond the view, in pixels. */
const spare = 500;

class TiledRender extends Img implements TileRender {
  tileX = 0;
  tileY = 0;

  constructor(resource: string, width: number, height: number) {
    super();
    this.setSize(width, height);
    this.url = resource;
  }

  render(tileX: number, tileY: number): void {
    this.tileX = tileX;
    this.tileY = tileY;
    this.setPosition(tileX * this.width, tileY * this.height);
  }
}

/** An endless ground that repeats one picture. */
export class TiledMap extends EntityComponent {
  /** The container of the tiles. Scenes set its position. */
  readonly tilesContainer = new Container();
  model!: TiledMapModel;
  private x = 0;
  private y = 0;

  /** Fills the ground with a picture of this size. Replaces an earlier one. */
  setup(
    resource: string,
    viewWidth: number,
    viewHeight: number,
    tileWidth: number,
    tileHeight: number,
  ): void {
    const { tilesContainer, x, y } = this;
    if (!tilesContainer.parent) this.node.addChildAt(tilesContainer, 0);
    for (const tile of Array.from(tilesContainer.children)) tile.dispose();
    this.model = new TiledMapModel(
      viewWidth + spare,
      viewHeight,
      tileWidth,
      tileHeight,
      () => tilesContainer.addChild(new TiledRender(resource, tileWidth, tileHeight)),
      Math.trunc(x / tileWidth),
      Math.trunc(y / tileHeight),
    );
  }

  scroll(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.model.scroll(x, y);
  }
}
