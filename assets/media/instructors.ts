import { bust } from "#assets/art/bust.ts";
import { at } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { instructors } from "#assets/tables/heroes/instructors.ts";
import type { Sheets } from "./resources.ts";

/** The pictures have no background, so that an unknown instructor can be shown as a dark shape. */
function portrait(picture: Picture): Picture {
  const scale = 1.3;
  const [width, height] = [Math.round(scale * picture.width), Math.round(scale * picture.height)];
  return { svg: at(0, 0, picture.svg, scale), width, height };
}

export const sheets: Sheets = {
  instructors_png: Object.fromEntries(
    instructors.map(({ id, look }) => [`teacher_${id}_png`, portrait(bust(look, { ground: false }))]),
  ),
};
