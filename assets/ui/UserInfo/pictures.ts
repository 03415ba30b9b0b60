/*
 * Draws the pictures of the user windows as SVG text. Functions return the markup with its size,
 * some with borders for stretching, and pictures calls them once when the module loads. Its keys
 * are the names that the layouts put after "UserInfo/".
 */
import { gold, ground } from "#assets/art/colors.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign, signs } from "#assets/art/signs.ts";

function vipPlate(): Picture {
  const svg = `<defs>${down("v", [0, gold.light], [1, gold.dark])}</defs><rect y="2" width="48" height="34" rx="11" fill="${gold.foot}"/>
    <rect x="1" y="1" width="46" height="31" rx="10" fill="url(#v)" stroke="${gold.edge}" stroke-width="2"/>`;
  // The borders are larger than the corner radius of 11, so the corners keep their shape when the
  // plate is stretched.
  return { svg, width: 48, height: 36, slice: [14, 14, 14, 16] };
}

/** A present, which stands for the reward of a gift code. */
function gift(): Picture {
  // Used twice: in ink 5 lower as a shadow, then in gold on top.
  const present = (color: string, y: number) => at(44, 42 + y, stroke(signs.gift, color, 3.6), 1.9);
  const svg = `${circle(90, 90, 84, ground.steel, 'opacity=".75"')}${circle(90, 90, 84, "none", `stroke="${ground.line}" stroke-width="3" stroke-dasharray="12 9"`)}
    ${present(ground.ink, 5)}${present(gold.light, 0)}`;
  return { svg, width: 180, height: 180 };
}

/** It is coloured where it is used. */
const timePlate = (): Picture => ({
  svg: '<rect width="30" height="26" rx="9" fill="#fff"/>',
  width: 30,
  height: 26,
  slice: [10, 10, 10, 10],
});

/** A lit platform in the night. The player's figure stands on it. */
function stage(): Picture {
  // At lean -0.34 a beam starts at x 272 - 170 = 102 and lands between 174.6 and 294.6; at 0 it
  // falls straight.
  const beams = [-0.34, 0, 0.34].map((lean) =>
    path(
      `M${272 + 500 * lean} -10 L${212 + 110 * lean} 262 H${332 + 110 * lean}z`,
      "#ffe9b0",
      'opacity=".07"',
    ),
  );
  // Here x is the horizontal radius; the centre stays at 272.
  const disc = (y: number, x: number, height: number, color: string, more = "") =>
    `<ellipse cx="272" cy="${y}" rx="${x}" ry="${height}" fill="${color}" ${more}/>`;
  // Later shapes cover earlier ones, so the order runs from shadow to gleam. The border follows
  // the clipped group, which would cut off the outer half of its stroke.
  const svg = `<defs>${around("s", [0.5, 0.75, 0.75], [0, "#4a6bb0"], [0.5, "#22345a"], [1, "#131d33"])}${down("d", [0, "#6f93d0"], [1, "#2c4169"])}<clipPath id="c"><rect x="2" y="2" width="540" height="296" rx="14"/></clipPath></defs>
    <g clip-path="url(#c)"><rect width="544" height="300" fill="url(#s)"/>${beams.join("")}
    ${disc(274, 178, 24, "#0b1220", 'opacity=".5"')}${disc(268, 172, 23, "#24365c")}${disc(262, 172, 23, "url(#d)")}${disc(262, 172, 23, "none", `stroke="${gold.light}" stroke-width="2.5"`)}${disc(261, 128, 15, "#fff", 'opacity=".12"')}</g>
    <rect x="2" y="2" width="540" height="296" rx="14" fill="none" stroke="${ground.line}" stroke-width="2.5"/>`;
  return { svg, width: 544, height: 300 };
}

export const pictures: Pictures = {
  vipPlate: vipPlate(),
  gift: gift(),
  timePlate: timePlate(),
  stage: stage(),
  edit: sign("edit", "#ffffff", 5),
  music: sign("music", gold.light),
  sound: sign("sound", gold.light),
};
