/*
 * Draws the wheel, its hub, the light on a prize and the banner of the packs as SVG text when the
 * module loads. `corner` turns a slice number into a point, and `disc` uses it for the slices as
 * well as the lamps. The disc serves twice: alone as the wheel, and faded behind the winner on the
 * banner.
 */
import { darker, gold, lighter } from "#assets/art/colors.ts";
import { heroLook } from "#assets/art/heroLook.ts";
import { bust } from "#assets/art/bust.ts";
import { prizeLight } from "#assets/art/plates.ts";
import { around, at, circle, down, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/**
 * Each colour appears twice on the wheel, so six colours make twelve slices. The angles follow
 * from the length of this list.
 */
const colors = ["#e2574c", "#f0a63a", "#3ecf8e", "#3d9be0", "#8f63e0", "#e0559a"];
const size = 340;
const middle = size / 2;

/** The corner of a slice at the given distance from the middle. */
function corner(slice: number, radius: number): string {
  // One slice is a twelfth of a turn, 30 degrees, so slice 3 stands at 90 degrees.
  const turn = (2 * Math.PI * slice) / (2 * colors.length);
  // Sine for x and minus cosine for y start at the top and go clockwise, as y grows downwards in
  // SVG: `corner(0, 148)` is "170.0 22.0" and `corner(3, 148)` is "318.0 170.0".
  return `${(middle + radius * Math.sin(turn)).toFixed(1)} ${(middle - radius * Math.cos(turn)).toFixed(1)}`;
}

/** The wheel itself. Its lamps turn with it. */
function disc(): string {
  // Every second slice is darkened. As six is even, opposite slices match: 0 and 6 are both the
  // darkened first colour.
  const slices = [...colors, ...colors].map((color, index) =>
    path(
      `M${middle} ${middle} L${corner(index, 148)} A148 148 0 0 1 ${corner(index + 1, 148)}z`,
      index % 2 ? color : darker(color, 0.28),
    ),
  );
  // Lamps sit where slices meet, at a radius of 157, on the rim between 149 and 165.
  const lamps = slices.map((_, index) => {
    const [x, y] = corner(index, 157).split(" ").map(Number);
    return circle(x!, y!, 6, index % 2 ? "#fff6d8" : gold.light);
  });
  // Drawn from the largest circle inwards; in another order the rim would hide the slices.
  return `${circle(middle, middle, 168, gold.foot)}${circle(middle, middle, 165, gold.dark)}${circle(middle, middle, 149, "#2a1530")}${slices.join("")}${lamps.join("")}`;
}

const wheel: Picture = { svg: disc(), width: size, height: size };

/** The middle of the wheel with the pointer. It stands still. */
const hub: Picture = {
  svg: `<defs>${around("h", [0.4, 0.35, 0.7], [0, "#fff3c4"], [0.5, gold.light], [1, gold.dark])}</defs>
  ${path("M70 -6 L90 34 H50z", "#fff3c4")}${path("M70 -6 L90 34 H70z", gold.dark)}${circle(70, 76, 52, gold.foot)}${circle(70, 72, 52, "url(#h)")}${circle(70, 72, 40, "#7a2b52")}${path(starPath(70, 73, 30), gold.light)}`,
  width: 140,
  height: 132,
};

const coin = (x: number, y: number, radius: number) =>
  `${circle(x, y + radius * 0.12, radius, gold.foot)}${circle(x, y, radius, gold.light)}${circle(x, y, radius * 0.76, gold.dark)}${path(starPath(x, y, radius * 0.56), lighter(gold.light, 0.4))}`;

/** The banner behind the packs: a lucky winner. */
const wheelBanner: Picture = {
  svg: `<defs>${down("b", [0, "#5b2a5e"], [1, "#a8433e"])}${around("g", [0.5, 0.5, 0.5], [0, "#ffd98a", 0.7], [1, "#ffd98a", 0])}</defs>
  <clipPath id="c"><rect width="604" height="212" rx="18"/></clipPath><g clip-path="url(#c)"><rect width="604" height="212" fill="url(#b)"/>
  <g opacity=".55">${at(340, -50, disc(), 0.95, 0)}</g>${circle(456, 110, 150, "url(#g)")}${at(392, 46, bust(heroLook(20_407, 2), { ground: false }).svg, 1.5)}
  ${coin(330, 178, 22)}${coin(372, 188, 17)}${coin(570, 176, 24)}${coin(300, 40, 12)}${coin(560, 36, 15)}</g>${stroke("M18 2 H586", "#fff", 2, 'opacity=".35"')}`,
  width: 604,
  height: 212,
};

export const wheelPictures: Pictures = {
  wheel,
  wheelHub: hub,
  wheelLight: prizeLight(152, 152),
  wheelBanner,
};
