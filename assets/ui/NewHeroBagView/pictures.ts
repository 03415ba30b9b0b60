import { emptySign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";

export const pictures: Pictures = {
  empty: emptySign("hero"),
  /** A veil over the card of a skin that the player does not own. */
  cardVeil: {
    svg: `<rect width="40" height="40" rx="13" fill="#070c18" opacity=".6"/>`,
    width: 40,
    height: 40,
    slice: [16, 16, 16, 16],
  },
};
