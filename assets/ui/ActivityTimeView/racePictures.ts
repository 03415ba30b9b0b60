/*
 * Builds the SVG banners of the two races from one drawing that differs only in its base color,
 * and adds the sign for an empty ranking. The banners measure 604 by 144, the same as the banner
 * box on the race pages.
 */
import { trophy } from "#assets/art/items/goods.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { darker, lighter, mix } from "#assets/art/colors.ts";
import { around, at, circle, down, path, starPath } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/** Beams of light over three steps, with a cup on each. */
function podium(color: string): Picture {
  const [deep, bright] = [mix(color, "#0b1220", 0.7), lighter(color, 0.3)];
  // A triangle with its tip at the top edge and a base 68 wide at y 150; `lean` shifts only the
  // base. `beam(380, 50)` therefore ends between 396 and 464.
  const beam = (x: number, lean: number) =>
    path(`M${x} 0L${x + lean - 34} 150H${x + lean + 34}z`, bright, 'opacity=".16"');
  // Each step is 90 high and runs past the bottom of the picture, for example from 92 to 182; the
  // clip path cuts it off at 142.
  const step = (x: number, y: number, width: number) =>
    `<rect x="${x}" y="${y}" width="${width}" height="90" fill="url(#s)"/><rect x="${x}" y="${y}" width="${width}" height="6" fill="${bright}"/>`;
  const sparks = [
    [318, 26, 8],
    [566, 30, 9],
    [350, 92, 6],
    [586, 96, 6],
    [466, 12, 6],
  ].map(([x, y, size]) => path(starPath(x!, y!, size!, size! * 0.25, 4), "#fff", 'opacity=".85"'));
  const svg = `<defs>${down("n", [0, deep], [1, mix(color, "#16223a", 0.25)])}${down("s", [0, color], [1, darker(color, 0.5)])}${around("g", [0.5, 0.5, 0.5], [0, "#fff3c4", 0.7], [1, "#fff3c4", 0])}<clipPath id="c"><rect x="2" y="2" width="600" height="140" rx="16"/></clipPath></defs>
    <g clip-path="url(#c)"><rect width="604" height="144" fill="url(#n)"/>${beam(380, 50)}${beam(560, -60)}${beam(466, 0)}${circle(462, 60, 90, "url(#g)")}
    ${step(340, 108, 82)}${step(504, 116, 82)}${step(420, 92, 86)}${at(352, 50, trophy("#c3cede"), 0.6)}${at(518, 62, trophy("#d08a4e"), 0.56)}${at(424, 14, trophy("#ffc23c"), 0.82)}${sparks.join("")}</g>
    <rect x="2" y="2" width="600" height="140" rx="16" fill="none" stroke="${bright}" stroke-width="3"/>`;
  return { svg, width: 604, height: 144 };
}

export const racePictures: Pictures = {
  growthRace: podium("#5a7fe0"),
  deedRace: podium("#c25a8c"),
  noPlaces: emptySign("ranking"),
};
