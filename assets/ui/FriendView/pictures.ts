/*
 * Draws the pictures of the friends' window: the band at its head, a gold button plate, the signs
 * for the round buttons and the one for an empty list.
 */
import { mix } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { across, at, stroke } from "#assets/art/marks.ts";
import { places } from "#assets/art/places.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { buttonColors, roundPlate } from "#assets/art/plates.ts";
import { sign, signs } from "#assets/art/signs.ts";

const { color } = places.friends;

/** The background for the head of the page, in the colour of the friends' pages. */
function band(): Picture {
  // Position and scale of each heart.
  const hearts = [
    [450, 2, 1.6],
    [414, 36, 0.7],
    [508, 30, 0.8],
  ] as const;
  // The outline is 3 wide and centred on the edge, so the rectangle is inset by 1.5 and the result
  // fills 544 × 72 exactly. The clip path cuts off hearts that reach past the rounded corners or
  // edges.
  const svg = `<defs>${across("b", [0, mix(color, "#16223a", 0.35)], [1, mix(color, "#16223a", 0.75)])}<clipPath id="c"><rect x="1.5" y="1.5" width="541" height="69" rx="13"/></clipPath></defs>
    <rect x="1.5" y="1.5" width="541" height="69" rx="13" fill="url(#b)" stroke="${mix(color, "#ffffff", 0.2)}" stroke-width="3"/>
    <g clip-path="url(#c)" opacity=".16">${hearts.map(([x, y, scale]) => at(x, y, stroke(signs.heart, "#fff", 4), scale)).join("")}</g>`;
  return { svg, width: 544, height: 72 };
}

export const pictures: Pictures = {
  band: band(),
  roundGold: roundPlate(buttonColors.gold),
  heart: sign("heart", "#ffffff", 5),
  gift: sign("gift", "#3a1c00", 4.5),
  chat: sign("chat", "#ffffff", 5),
  nobody: emptySign("friend"),
};
