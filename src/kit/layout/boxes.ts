import type { Box, Edges } from "./source.ts";

/** Divides areas into boxes, so that layouts say what stands next to what instead of giving each corner. */

type Length = number | "*";

/** Boxes side by side. "*" takes an equal share of the remaining width. */
export function row([x, y, width, height]: Box, widths: readonly Length[], gap = 0): Box[] {
  let left = x;
  return lengths(width, widths, gap).map((length) => {
    const box: Box = [left, y, length, height];
    left += length + gap;
    return box;
  });
}

/** Boxes below one another; "*" as in `row`. */
export function column([x, y, width, height]: Box, heights: readonly Length[], gap = 0): Box[] {
  let top = y;
  return lengths(height, heights, gap).map((length) => {
    const box: Box = [x, top, width, length];
    top += length + gap;
    return box;
  });
}

function lengths(total: number, wanted: readonly Length[], gap: number): number[] {
  const fixed = wanted.reduce<number>((sum, length) => sum + (length === "*" ? 0 : length), 0);
  const free = total - fixed - gap * (wanted.length - 1);
  const share = free / wanted.filter((length) => length === "*").length;
  return wanted.map((length) => (length === "*" ? share : length));
}

/** Equal boxes in rows of `columns`. */
export function cells(area: Box, count: number, columns: number, height: number, gap: number): Box[] {
  const [x, y, width] = area;
  const rows = Math.ceil(count / columns);
  const lines = column([x, y, width, rows * (height + gap) - gap], Array(rows).fill(height), gap);
  return lines.flatMap((line) => row(line, Array<Length>(columns).fill("*"), gap)).slice(0, count);
}

/** The area without a margin. The margin is one number for all sides, or left, top, right, bottom. */
export function inset([x, y, width, height]: Box, margin: number | Edges): Box {
  const [left, top, right, bottom] = typeof margin === "number" ? [margin, margin, margin, margin] : margin;
  return [x + left, y + top, width - left - right, height - top - bottom];
}

/** A box of a given size in the middle of an area. */
export function middle([x, y, width, height]: Box, wide: number, high = height): Box {
  return [x + (width - wide) / 2, y + (height - high) / 2, wide, high];
}
