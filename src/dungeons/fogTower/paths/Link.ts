/** The way from a tile to one beside it. */
export class Link<Tile = unknown> {
  node: Tile | null = null;
  cost = 0;

  updateData(node: Tile, cost: number): void {
    this.node = node;
    this.cost = cost;
  }

  checkin(): void {
    this.recycle();
  }

  checkout(): void {
    this.recycle();
  }

  recycle(): void {
    this.node = null;
    this.cost = 0;
  }
}
