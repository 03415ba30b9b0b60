import type { Picture, Pictures } from "#assets/art/picture.ts";
import { down } from "#assets/art/marks.ts";
import { flag } from "#assets/art/plates.ts";
import { gold } from "#assets/art/colors.ts";

/** A tab whose edge is drawn in its colour. */
const tabPlate: Picture = {
  svg: `<defs>${down("t", [0, "#2a3f69"], [1, "#131e36"])}</defs><rect x="1" y="4" width="62" height="59" rx="16" fill="#000" opacity=".35"/><rect x="2.5" y="2.5" width="59" height="56" rx="14" fill="url(#t)" fill-opacity=".9"/>`,
  width: 64,
  height: 64,
  slice: [22, 22, 22, 22],
};

const tabEdge: Picture = {
  svg: `<rect x="2.5" y="2.5" width="59" height="56" rx="14" fill="none" stroke="#fff" stroke-width="4"/>`,
  width: 64,
  height: 64,
  slice: [22, 22, 22, 22],
};

/** Darkens the foot of the page, where the buttons stand. */
const foot: Picture = {
  svg: `<defs>${down("f", [0, "#0b1220", 0], [0.4, "#0b1220", 0.75], [0.9, "#0b1220", 1])}</defs><rect width="32" height="200" fill="url(#f)"/>`,
  width: 32,
  height: 200,
};

export const pictures: Pictures = {
  tabPlate,
  tabEdge,
  foot,
  discount: flag("#ff5a4e"),
  advice: flag(gold.dark),
};
