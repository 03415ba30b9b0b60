/*
 * Draws the given SVG marks twice, unfilled: first a faint dark copy 2 pixels lower as a shadow,
 * then the coloured line over it.
 */
import type { Picture } from "#assets/art/picture.ts";

/** A sign of 48 × 48 pixels, drawn with one thick line. */
export function line(marks: string, color = "#ffffff", width = 6): Picture {
  const pen = `fill="none" stroke-linecap="round" stroke-linejoin="round"`;
  const shadow = `<g ${pen} stroke="#0b1220" stroke-width="${width}" opacity=".35" transform="translate(0 2)">${marks}</g>`;
  return {
    svg: `${shadow}<g ${pen} stroke="${color}" stroke-width="${width}">${marks}</g>`,
    width: 48,
    height: 48,
  };
}
