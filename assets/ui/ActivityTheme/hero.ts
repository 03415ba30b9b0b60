import { holder } from "#kit/layout/layout.ts";

/** Where the window of the theme puts its hero: on an `offerHead`, over whose edge he stands out. */
export const themeHero = holder([462, 204, 0, 0], { touchable: false, scale: 0.62 });
