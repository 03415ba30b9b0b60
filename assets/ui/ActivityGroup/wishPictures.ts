/*
 * Draws the pictures for the wish pages as SVG text: a lantern, the star for an open wish, and the
 * banner of the shop. The lantern is used twice, as a picture of its own and as markup inside the
 * banner. The banner is put together once, when the module loads.
 */
import { gold } from "#assets/art/colors.ts";
import { bust } from "#assets/art/bust.ts";
import { heroLook } from "#assets/art/heroLook.ts";
import { around, at, circle, down, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/** A glowing lantern that carries a wish. */
const lantern = `<defs>${around("h", [0.5, 0.5, 0.5], [0, "#ffb45c", 0.75], [1, "#ffb45c", 0])}${down("p", [0, "#ffd98a"], [0.7, "#ff9a3c"], [1, "#fff3c4"])}</defs>${circle(32, 32, 32, "url(#h)")}${path("M22 22Q32 12 42 22L39 44H25z", "url(#p)")}${path("M25 44H39L37 47H27z", "#a8540a")}`;

/** The place for the hero while the player has not wished for one yet. */
const wishStar = `<defs>${around("g", [0.5, 0.5, 0.5], [0, gold.light, 0.8], [0.45, gold.light, 0.25], [1, gold.light, 0])}${down("s", [0, "#fff3c4"], [1, gold.dark])}</defs>${circle(130, 130, 130, "url(#g)")}${path(starPath(130, 132, 84, 42), "url(#s)", `stroke="${gold.edge}" stroke-width="5" stroke-linejoin="round"`)}${stroke("M130 106V160M103 133H157", "#7a3a06", 13)}`;

/** The banner above the packs: heroes under the lanterns. */
function wishBanner(): Picture {
  // Id, camp, x, y and size of the figures. SVG paints later shapes over earlier ones, so the
  // large hero in the last row stands in front of the other two.
  const heroes = [
    [30_509, 3, 322, 52, 1.25],
    [40_509, 4, 470, 52, 1.25],
    [10_510, 1, 386, 24, 1.5],
  ] as const;
  // `ground: false` goes to `bust` because the figures share one scene here.
  const figures = heroes.map(([id, camp, x, y, size]) =>
    at(x, y, bust(heroLook(id, camp), { ground: false }).svg, size),
  );
  // Without `as const` these rows are plain number arrays, hence the `!` on x and y below.
  const lanterns = [
    [300, 20, 0.7],
    [540, 14, 0.9],
    [250, 130, 0.55],
    [20, 6, 0.6],
  ].map(([x, y, size]) => at(x!, y!, lantern, size));
  // The border is drawn after the clipped group and outside it; inside, the clip would cut off the
  // outer half of its stroke. That half is 1.5 wide and fits into the margin of 2.
  const svg = `<defs>${down("n", [0, "#16225c"], [0.6, "#3b4fa8"], [1, "#c98a86"])}${around("m", [0.5, 0.5, 0.5], [0, "#ffe2b0", 0.9], [0.5, "#ffe2b0", 0.35], [1, "#ffe2b0", 0])}<clipPath id="c"><rect x="2" y="2" width="600" height="208" rx="16"/></clipPath></defs>
    <g clip-path="url(#c)"><rect width="604" height="212" fill="url(#n)"/>${circle(480, 90, 170, "url(#m)")}${circle(480, 90, 62, "#fff0cf")}${lanterns.join("")}${figures.join("")}</g>
    <rect x="2" y="2" width="600" height="208" rx="16" fill="none" stroke="${gold.dark}" stroke-width="3"/>`;
  return { svg, width: 604, height: 212 };
}

/**
 * The keys are the names by which wishHero.ts asks for the pictures.
 */
export const wishPictures: Pictures = {
  wishBanner: wishBanner(),
  lantern: { svg: lantern, width: 64, height: 64 },
  wishStar: { svg: wishStar, width: 260, height: 260 },
};
