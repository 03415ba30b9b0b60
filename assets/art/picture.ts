import type { Edges } from "#kit/layout/source.ts";

/** A vector picture as the drawing functions of this folder return it. */
export interface Picture {
  /** The marks on an area from 0, 0 to `width`, `height`, without the `svg` element around them. */
  svg: string;
  width: number;
  height: number;
  /** The edges that keep their size when the picture grows: left, top, right, bottom. */
  slice?: Edges;
}

/** The pictures of a package or sheet by name. */
export type Pictures = Record<string, Picture>;

/** What is left of a picture below `top`, drawn as fine as it is shown: maps are seen smaller than they are. */
export function shown({ svg, width, height }: Picture, scale: number, top = 0): Picture {
  const marks = `<g transform="scale(${scale}) translate(0 ${-top})">${svg}</g>`;
  return { svg: marks, width: Math.ceil(width * scale), height: Math.ceil((height - top) * scale) };
}

/** The picture as a file of its own. */
export function svgFile({ svg, width, height }: Picture): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${svg}</svg>`;
}
