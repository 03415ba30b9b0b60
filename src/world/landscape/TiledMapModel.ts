/** A display that can show any tile of a map. */
export interface TileRender {
  tileX: number;
  tileY: number;
  /** Shows the tile at this column and row. */
  render(tileX: number, tileY: number): void;
}

/** A few displays that always cover the view. A display that leaves the view on one side is moved to the other. */
export class TiledMapModel {
  readonly renders: readonly TileRender[];
  /** The last scroll position in pixels. */
  offsetX = 0;
  offsetY = 0;
  private readonly across: number;
  private readonly down: number;

  /** `tx` and `ty` are the column and row of the tile in the upper left corner of the view. */
  constructor(
    width: number,
    height: number,
    private readonly tileWidth: number,
    private readonly tileHeight: number,
    makeRender: () => TileRender,
    private tx = 0,
    private ty = 0,
  ) {
    this.across = Math.ceil(width / tileWidth);
    this.down = Math.ceil(height / tileHeight);
    this.renders = Array.from({ length: this.across * this.down }, (_, index) => {
      const render = makeRender();
      render.render(tx + (index % this.across), ty + Math.floor(index / this.across));
      return render;
    });
  }

  scroll(x: number, y: number): void {
    this.offsetX = x;
    this.offsetY = y;
    const tileX = Math.floor(x / this.tileWidth);
    const tileY = Math.floor(y / this.tileHeight);
    if (tileX !== this.tx || tileY !== this.ty) this.scrollTo(tileX, tileY);
  }

  scrollTo(tx: number, ty: number): void {
    this.tx = tx;
    this.ty = ty;
    for (const render of this.renders) {
      const tileX = wrapped(render.tileX, tx, this.across);
      const tileY = wrapped(render.tileY, ty, this.down);
      if (tileX !== render.tileX || tileY !== render.tileY) render.render(tileX, tileY);
    }
  }
}

/** Moves a tile by multiples of `count` into the range that starts at `first`. */
const wrapped = (tile: number, first: number, count: number) =>
  tile + Math.ceil((first - tile) / count) * count;
