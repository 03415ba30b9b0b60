/*
 * Draws the pictures of the theme as SVG text and collects them in one table. Each picture carries
 * its own width and height, and the layouts may show it at another size: the crystal is 220 by 246
 * here and 92 by 103 on the lottery page, which keeps its proportions. Gradients are found by
 * their id within the same SVG, so `url(#c)` must match the name given to `down`.
 */
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { gold, magic } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { eventStage } from "#assets/art/eventStage.ts";
import { giftBox } from "#assets/art/items/goods.ts";
import { around, circle, down, path, starPath } from "#assets/art/marks.ts";
import { flag } from "#assets/art/plates.ts";

const gift = (color: string): Picture => ({ svg: giftBox(color), width: 96, height: 96 });

/** The crystal in the middle of the ring. */
const crystal: Picture = {
  svg: `<defs>${down("c", [0, "#b9f2ff"], [0.5, "#8f7bff"], [1, "#5b2fc4"])}${around("a", [0.5, 0.5, 0.5], [0, magic, 0.7], [1, magic, 0])}</defs>
    ${circle(110, 125, 110, "url(#a)")}${path("M110 12L176 84L110 238L44 84z", "url(#c)")}
    ${path("M110 12L84 84L110 238L44 84z", "#fff", 'opacity=".28"')}${path("M110 12L136 84L110 238L176 84z", "#2a1270", 'opacity=".28"')}
    ${path("M44 84L110 12L176 84L110 102z", "#e8fbff", 'opacity=".45"')}${path(starPath(146, 58, 14, 4, 4), "#fff")}${path(starPath(72, 132, 9, 3, 4), "#fff", 'opacity=".9"')}`,
  width: 220,
  height: 246,
};

/** The light that runs over the prizes. */
const light: Picture = {
  svg: `<rect x="5" y="5" width="102" height="102" rx="20" fill="${gold.light}" fill-opacity=".12" stroke="${gold.dark}" stroke-opacity=".6" stroke-width="10"/><rect x="6" y="6" width="100" height="100" rx="19" fill="none" stroke="${gold.edge}" stroke-width="5"/>`,
  width: 112,
  height: 112,
};

/** The tube in which the blessing rises. */
const tube: Picture = {
  svg: `<rect x="1.5" y="1.5" width="31" height="61" rx="15" fill="#0b1220" fill-opacity=".8" stroke="#8f7bd0" stroke-width="3"/>`,
  width: 34,
  height: 64,
  slice: [16, 20, 16, 20],
};
/**
 * The slice keeps 10 units at the left and right and 14 at the top and bottom. The round ends have
 * a radius of 11, so they lie within the fixed 14 and keep their shape when the lottery page
 * stretches the height from 44 to 170.
 */
const blessing: Picture = {
  svg: `<defs>${down("b", [0, "#ffc6ea"], [1, "#e0559a"])}</defs><rect width="22" height="44" rx="11" fill="url(#b)"/><rect x="4" y="6" width="5" height="32" rx="2.5" fill="#fff" opacity=".45"/>`,
  width: 22,
  height: 44,
  slice: [10, 14, 10, 14],
};

/**
 * The layouts name these pictures by folder and key, as in "ActivityTheme/crystal", so a renamed
 * key needs the same change there.
 */
export const pictures: Pictures = {
  scoreStage: eventStage("crown", "#4f68d8"),
  exchangeStage: eventStage("star", "#3c9a6a"),
  gift1: gift("#3ecf8e"),
  gift2: gift("#b06cff"),
  gift3: gift("#ff9416"),
  crystal,
  light,
  tube,
  blessing,
  ui_zthd_bq2: flag("#8a4fe0"),
  ui_zthd_bq3: flag("#ff5a4e"),
  nothing: emptySign("gift"),
};
