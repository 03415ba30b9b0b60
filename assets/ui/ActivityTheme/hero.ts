import { holder } from "#kit/layout/layout.ts";

/** The place of the theme's hero in an `offerHead`. The hero is taller than that and overlaps its upper edge. */
export const themeHero = holder([462, 204, 0, 0], { touchable: false, scale: 0.62 });
