/** Hands out free stretches of a line and takes them back. */
export class Stretches {
  /**
   * Sorted by start, with touching stretches joined; otherwise `take` could miss room that is
   * split between two entries.
   */
  private free: { start: number; size: number }[];

  constructor(readonly size: number) {
    this.free = [{ start: 0, size }];
  }

  get unused(): boolean {
    // When everything is taken the list is empty, and the comparison with undefined gives false.
    return this.free[0]?.size === this.size;
  }

  /** Where the stretch begins, or -1 if there is no room. */
  take(size: number): number {
    const index = this.free.findIndex((stretch) => stretch.size >= size);
    if (index < 0) return -1;
    const stretch = this.free[index];
    const { start } = stretch;
    stretch.start += size;
    stretch.size -= size;
    // What remains keeps its place in the list, since its start only moves towards its own end.
    if (!stretch.size) this.free.splice(index, 1);
    return start;
  }

  give(start: number, size: number): void {
    const found = this.free.findIndex((stretch) => stretch.start > start);
    const index = found < 0 ? this.free.length : found;
    this.free.splice(index, 0, { start, size });
    // The later neighbour comes first: joining with the earlier one removes the entry at `index`,
    // and the second call would then look at the wrong pair.
    this.joinWithNext(index);
    this.joinWithNext(index - 1);
  }

  private joinWithNext(index: number): void {
    const stretch = this.free[index];
    const next = this.free[index + 1];
    if (!stretch || !next || stretch.start + stretch.size !== next.start) return;
    stretch.size += next.size;
    this.free.splice(index + 1, 1);
  }
}
