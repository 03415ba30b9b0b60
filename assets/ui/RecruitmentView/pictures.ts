import type { Picture, Pictures } from "#assets/art/picture.ts";
import { chestPictures } from "#assets/art/chests.ts";
import { around, down } from "#assets/art/marks.ts";
import { flag } from "#assets/art/plates.ts";
import { gold } from "#assets/art/colors.ts";

/**
 * A tab. Its edge is coloured where it is used. The ground is light, because the words are faint until the tab is
 * chosen and would look locked on a darker ground.
 */
const tabPlate: Picture = {
  svg: `<defs>${down("t", [0, "#3f7fd0"], [1, "#2d6dbd"])}</defs><rect x="1" y="4" width="62" height="59" rx="16" fill="#000" opacity=".35"/><rect x="2.5" y="2.5" width="59" height="56" rx="14" fill="url(#t)" fill-opacity=".9"/>`,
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

/** A shade at the foot of the page, behind the buttons. */
const foot: Picture = {
  svg: `<defs>${down("f", [0, "#0b1220", 0], [0.4, "#0b1220", 0.75], [0.9, "#0b1220", 1])}</defs><rect width="32" height="200" fill="url(#f)"/>`,
  width: 32,
  height: 200,
};

/** The frame for a hero of the rift: a window into the dark. The other picture is the edge of the chosen hero. */
const riftWindow: Picture = {
  svg: `<defs>${around("r", [0.5, 0.62, 0.7], [0, "#7d4fd0"], [0.6, "#2c2160"], [1, "#120f30"])}</defs><rect x="2" y="2" width="196" height="232" rx="18" fill="url(#r)" fill-opacity=".88" stroke="#8a63e0" stroke-width="3"/><rect x="5" y="5" width="190" height="226" rx="15" fill="none" stroke="#fff" stroke-opacity=".14" stroke-width="2"/>`,
  width: 200,
  height: 236,
};
const riftChosen: Picture = {
  svg: `<rect x="8" y="8" width="200" height="236" rx="20" fill="none" stroke="${gold.dark}" stroke-opacity=".45" stroke-width="14"/><rect x="9" y="9" width="198" height="234" rx="19" fill="none" stroke="${gold.light}" stroke-width="5"/>`,
  width: 216,
  height: 252,
};

export const pictures: Pictures = {
  riftWindow,
  riftChosen,
  ...chestPictures("#a04fe0"),
  tabPlate,
  tabEdge,
  foot,
  discount: flag("#ff5a4e"),
  advice: flag("#1f9a62"),
};
