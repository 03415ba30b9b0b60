import { around, circle, stroke } from "./marks.ts";
import { gold } from "./colors.ts";
import { chest } from "./items/goods.ts";
import type { Picture, Pictures } from "./picture.ts";

const box = (svg: string): Picture => ({ svg, width: 96, height: 96 });

/** A chest that opens for points. It can be closed, ready (in colour, with a glow) or taken. */
export const chestPictures = (color: string): Pictures => ({
  boxShut: box(chest("#6d7fa8")),
  boxReady: box(chest(color)),
  boxTaken: box(
    `<g opacity=".55">${chest("#4a5878")}</g>${stroke("M28 52 L43 68 L72 34", "#0b1220", 17)}${stroke("M28 52 L43 68 L72 34", "#3ecf8e", 10)}`,
  ),
  boxGlow: {
    svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0, gold.edge], [0.5, gold.light, 0.6], [1, gold.dark, 0])}</defs>${circle(60, 60, 60, "url(#g)")}`,
    width: 120,
    height: 120,
  },
});
