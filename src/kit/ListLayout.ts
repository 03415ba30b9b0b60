import type { Rect } from "#engine/geometry.ts";
import type { ListOptions } from "./layout/source.ts";

interface Size {
  width: number;
  height: number;
}

/**
 * Computes where the items of a list stand. Items stand in lines: a line is a row of a list that grows downwards, a
 * column of a list that grows sideways, or a whole page. Cells that were not shown yet count with the usual size.
 */
export class ListLayout {
  flow: NonNullable<ListOptions["flow"]> = "column";
  columns = 0;
  rows = 0;
  gapX = 0;
  gapY = 0;
  /** Whether the list grows sideways. */
  sideways = false;
  /** The size of the view across the lines. It decides how many items stand side by side. */
  room = 0;
  pageSize: Size = { width: 0, height: 0 };
  usual: Size = { width: 0, height: 0 };

  private count = 0;
  private sizes: (Size | undefined)[] = [];
  private starts: number[] = [0];
  /** The largest size across the lines among cells that do not have the usual size. */
  private widest = 0;
  private valid = false;

  /** Items keep their known sizes; `before` gives the previous index of an item. */
  setCount(count: number, before: (index: number) => number = (index) => index): void {
    this.count = count;
    const { sizes } = this;
    if (sizes.length) this.sizes = Array.from({ length: count }, (_, index) => sizes[before(index)]);
    this.valid = false;
  }

  invalidate(): void {
    this.valid = false;
  }

  /** Stores the size of an item's cell. Returns whether it was a new size. */
  setSize(index: number, size: Size): boolean {
    const known = this.sizes[index] ?? this.usual;
    if (known.width === size.width && known.height === size.height) return false;
    this.sizes[index] = size;
    this.valid = false;
    return true;
  }

  get perLine(): number {
    const { flow, columns, rows, sideways, usual } = this;
    if (flow === "column" || flow === "row") return 1;
    if (flow === "pages") return Math.max(1, columns) * Math.max(1, rows);
    if (sideways) return rows || fitting(this.room, usual.height, this.gapY);
    return columns || fitting(this.room, usual.width, this.gapX);
  }

  get size(): Size {
    this.measure();
    const { sideways, perLine, usual } = this;
    const along = this.starts.at(-1)! - (this.count && this.flow !== "pages" ? this.gapAlong : 0);
    const used = Math.min(perLine, this.count);
    if (this.flow === "pages") return { width: along, height: this.pageSize.height };
    const across = sideways
      ? used * (usual.height + this.gapY) - (used ? this.gapY : 0)
      : used * (usual.width + this.gapX) - (used ? this.gapX : 0);
    if (perLine > 1) return sideways ? { width: along, height: across } : { width: across, height: along };
    const widest = Math.max(across, this.widest);
    return sideways ? { width: along, height: widest } : { width: widest, height: along };
  }

  placeOf(index: number): Rect {
    this.measure();
    const { perLine, usual, gapX, gapY, sideways, starts } = this;
    const size = this.sizes[index] ?? usual;
    const line = Math.floor(index / perLine);
    const inLine = index % perLine;
    if (this.flow === "pages") {
      const columns = Math.max(1, this.columns);
      const x = starts[line] + (inLine % columns) * (usual.width + gapX);
      return { x, y: Math.floor(inLine / columns) * (usual.height + gapY), ...size };
    }
    return sideways
      ? { x: this.lineStart(line), y: inLine * (usual.height + gapY), ...size }
      : { x: inLine * (usual.width + gapX), y: this.lineStart(line), ...size };
  }

  /** Where a line begins. Lines after the last item count with the usual length. */
  private lineStart(line: number): number {
    const { starts, sideways, usual, gapAlong } = this;
    const beyond = Math.max(0, line - starts.length + 1);
    return starts[line - beyond] + beyond * ((sideways ? usual.width : usual.height) + gapAlong);
  }

  /** The free places after the last item, in whole lines, as far as they are visible from the top of the list. */
  freePlaces(view: Size): Rect[] {
    this.measure();
    if (!this.count) return [];
    const { sideways, perLine, usual, gapAlong, starts, count } = this;
    const step = (sideways ? usual.width : usual.height) + gapAlong;
    const room = (sideways ? view.width : view.height) - starts.at(-1)!;
    const lines = starts.length - 1 + Math.max(0, Math.floor((room + gapAlong) / step));
    return Array.from({ length: lines * perLine - count }, (_, index) => this.placeOf(count + index));
  }

  /** Where the line of an item begins, along the direction in which the list grows. */
  startOf(index: number): number {
    this.measure();
    return this.starts[Math.min(Math.floor(index / this.perLine), this.starts.length - 1)];
  }

  /**
   * The first item of the first line that begins between two positions, or of the line that covers the whole stretch.
   */
  firstIn(from: number, to: number): number {
    this.measure();
    const line = lineAt(this.starts, from);
    const next = this.starts[line] < from && line + 2 < this.starts.length && this.starts[line + 1] < to;
    return (next ? line + 1 : line) * this.perLine;
  }

  /** The beginning of the line that is nearest to a position. */
  nearestStart(position: number): number {
    this.measure();
    const line = lineAt(this.starts, position);
    const [start, next] = [this.starts[line], this.starts[line + 1]];
    return next - position < position - start ? next : start;
  }

  /** The first item that is visible between two positions, and the one after the last. */
  range(from: number, to: number): [first: number, end: number] {
    this.measure();
    const { perLine, starts } = this;
    // With a negative gap, a line reaches into the next one.
    const first = lineAt(starts, from + Math.min(0, this.gapAlong));
    const last = lineAt(starts, to);
    return [Math.max(0, first * perLine), Math.min(this.count, (last + 1) * perLine)];
  }

  private get gapAlong(): number {
    return this.sideways ? this.gapX : this.gapY;
  }

  private measure(): void {
    if (this.valid) return;
    this.valid = true;
    const { perLine, sideways, usual, gapAlong, sizes } = this;
    const lines = Math.ceil(this.count / perLine);
    this.starts.length = lines + 1;
    const across = (size: Size | undefined) => (sideways ? size?.height : size?.width) ?? 0;
    this.widest = sizes.reduce((most, size) => Math.max(most, across(size)), 0);
    let start = 0;
    for (let line = 0; line <= lines; line++) {
      this.starts[line] = start;
      if (this.flow === "pages") {
        start += this.pageSize.width;
        continue;
      }
      let length = 0;
      const end = Math.min((line + 1) * perLine, this.count);
      for (let index = line * perLine; index < end; index++) {
        const size = sizes[index] ?? usual;
        length = Math.max(length, sideways ? size.width : size.height);
      }
      start += length + gapAlong;
    }
  }
}

function fitting(room: number, size: number, gap: number): number {
  return Math.max(1, Math.floor((room + gap + 0.5) / (size + gap || 1)));
}

/** The line at a position, found by binary search. */
function lineAt(starts: number[], position: number): number {
  let low = 0;
  let high = starts.length - 2;
  while (low < high) {
    const middle = (low + high + 1) >> 1;
    if (starts[middle] <= position) low = middle;
    else high = middle - 1;
  }
  return low;
}
