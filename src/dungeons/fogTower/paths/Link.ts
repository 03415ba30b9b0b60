/** The step from a tile to a neighbour, and its cost. */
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
