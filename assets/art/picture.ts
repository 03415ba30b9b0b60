import type { Edges } from "#kit/layout/source.ts";

/** A vector picture, as the drawing functions in this folder return it. */
export interface Picture {
  /** The elements of an area from 0, 0 to `width`, `height`, without the outer `svg` element. */
  svg: string;
  width: number;
  height: number;
  /** The widths of the edges that are not scaled when the picture is stretched: left, top, right, bottom. */
  slice?: Edges;
}

/** The pictures of a package or sheet, by their names. */
export type Pictures = Record<string, Picture>;

/**
 * The part of a picture below `top`. `scale` is the size at which it is shown, because maps are shown smaller than
 * they are drawn.
 */
export function shown({ svg, width, height }: Picture, scale: number, top = 0): Picture {
  const marks = `<g transform="scale(${scale}) translate(0 ${-top})">${svg}</g>`;
  return { svg: marks, width: Math.ceil(width * scale), height: Math.ceil((height - top) * scale) };
}

/** Returns the picture as the content of an SVG file. */
export function svgFile({ svg, width, height }: Picture): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${svg}</svg>`;
}
