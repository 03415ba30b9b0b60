/*
 * Draws the pictures of the road map as SVG: wax seals in three colours for the states of a pass,
 * a glow, a wooden strip, a check sign and a set of chests. The keys of the exported map are the
 * names that layouts put after "ExpeditionView/".
 */
import { chestPictures } from "#assets/art/chests.ts";
import { darker, gold, good, lighter } from "#assets/art/colors.ts";
import { around, circle, down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** A wax seal on the map. */
function seal(color: string): Picture {
  // Uneven closed outline inside the 96 square. It is used twice, for the shadow and for the wax,
  // so the two keep the same shape.
  const edge =
    "M48 6Q60 2 68 12Q82 12 84 26Q94 36 88 48Q92 62 80 70Q76 84 62 82Q50 92 38 84Q24 86 18 72Q4 66 8 52Q2 38 12 28Q14 12 30 12Q38 2 48 6z";
  // The order matters: the shadow, shifted down by 5, is painted first and the wax covers most of
  // it. The inner disc and its ring come last.
  const svg = `<defs>${down("s", [0, lighter(color, 0.25)], [1, darker(color, 0.3)])}</defs>${path(edge, "#3a1c08", 'opacity=".4" transform="translate(0 5)"')}
    ${path(edge, "url(#s)")}${circle(48, 46, 31, darker(color, 0.22))}${circle(48, 46, 31, "none", `stroke="${lighter(color, 0.35)}" stroke-width="2.5"`)}`;
  // The same 96 by 96 as the PassButton images, so the seal is shown there unscaled.
  return { svg, width: 96, height: 96 };
}

/**
 * PassButton places this 150 square at [-27, -29], which puts its middle at [48, 46], the middle
 * of the seal's inner disc.
 */
const halo: Picture = {
  svg: `<defs>${around("h", [0.5, 0.5, 0.5], [0.4, "#fff6d8", 0.95], [0.7, gold.light, 0.5], [1, gold.dark, 0])}</defs>${circle(75, 75, 75, "url(#h)")}`,
  width: 150,
  height: 150,
};

/** Wood behind the texts at the edges of the map. */
const wood: Picture = {
  svg: `<defs>${down("w", [0, "#6a4020"], [1, "#3a200c"])}</defs><rect width="24" height="80" fill="url(#w)"/><rect width="24" height="3" fill="#b07a3c"/><rect y="77" width="24" height="3" fill="#b07a3c"/>`,
  width: 24,
  height: 80,
  slice: [4, 8, 4, 8],
};

/**
 * The chests are spread last, so a key they share with an entry above would replace it.
 */
export const pictures: Pictures = {
  ahead: seal("#8f6f4a"),
  won: seal("#3f8a56"),
  now: seal("#c8452c"),
  halo,
  wood,
  check: sign("check", lighter(good, 0.5), 7),
  ...chestPictures("#c8452c"),
};
