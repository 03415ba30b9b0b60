/*
 * Draws the pictures of the mail package as SVG text. Most signs go through one helper that gives
 * them the same square size, so a closed and an opened sign can replace each other in one box. In
 * each drawing the later shapes cover the earlier ones, which is how the letter comes to stand
 * inside its envelope.
 */
import { darker, gold, ground, lighter } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { giftBox, letter } from "#assets/art/items/goods.ts";
import { down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/**
 * Shared by the closed and the opened present, so that both look like the same box.
 */
const red = "#e2574c";
const blue = "#4f8fe6";
const paper = "#fff4dc";

const goods = (svg: string): Picture => ({ svg, width: 96, height: 96 });

/** An open box. Its lid lies beside it, and light comes out. */
const openBox = goods(
  `<defs>${down("l", [0, gold.edge, 0], [1, gold.light, 0.8])}</defs>${path("M8 14 H88 L78 50 H18z", "url(#l)")}
  ${path("M14 46 H82 V82 q0 5 -5 5 H19 q-5 0 -5 -5z", red)}${path("M60 46 H82 V82 q0 5 -5 5 H60z", darker(red))}${path("M14 46 H82 V53 H14z", darker(red, 0.55))}
  ${path("M40 53 H56 V87 H40z", gold.light)}${path("M50 53 H56 V87 H50z", gold.dark)}
  <g transform="rotate(24 70 20)">${path("M34 12 H94 V26 H34z", lighter(red, 0.25))}${path("M56 12 H70 V26 H56z", gold.light)}</g>`,
);

/** An opened envelope. The letter sticks out of it. */
const readLetter = goods(
  `${path("M10 44 L48 16 L86 44 V84 H10z", darker(paper, 0.35))}${path("M20 22 H76 V70 H20z", "#fffdf6")}
  ${stroke("M29 33 H60 M29 43 H67 M29 53 H52", "#c9b78d", 4)}
  ${path("M10 44 L48 68 L86 44 V84 H10z", paper)}${path("M10 84 L42 63 H54 L86 84z", "#e3d2ab")}`,
);

/** Airmail paper with coloured stripes along the upper edge. */
function sheet(): Picture {
  const [width, step] = [544, 34];
  // 544 / 34 gives 16 stripes, and one more is added. Each stripe leans 12 to the left on its way
  // down, so the 17th, starting at 544, still fills the lower right corner at 532. Even indexes
  // are red, odd ones blue.
  const stripes = Array.from({ length: Math.ceil(width / step) + 1 }, (_, index) =>
    path(`M${index * step} 2 h16 l-12 12 h-16z`, [red, blue][index % 2]!),
  );
  // The clip has the same rounded shape as the outline and cuts off what the first and last
  // stripes draw beyond it.
  const svg = `<defs>${down("s", [0, "#22345a"], [1, "#18253f"])}<clipPath id="c"><rect x="2" y="2" width="540" height="76" rx="14"/></clipPath></defs>
    <g clip-path="url(#c)"><rect width="544" height="80" fill="url(#s)"/>${stripes.join("")}</g>
    <rect x="2" y="2" width="540" height="76" rx="14" fill="none" stroke="${ground.line}" stroke-width="2.5"/>`;
  // The rounded corners end 16 from the edge. Each slice value is larger, so stretching leaves
  // them in shape.
  return { svg, width, height: 80, slice: [20, 24, 20, 20] };
}

/**
 * The keys are the names that the views use after the package, as in "MailView/openBox".
 */
export const pictures: Pictures = {
  box: goods(giftBox(red)),
  openBox,
  letter: goods(letter(red)),
  readLetter,
  sheet: sheet(),
  empty: emptySign("mail"),
};
