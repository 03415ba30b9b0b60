/*
 * Draws the pictures of the chat as SVG and collects them under the names that the rows ask for,
 * such as `ChatView/notice`. The id given to each gradient must match the `url(#...)` that fills
 * with it.
 */
import { down } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { sign } from "#assets/art/signs.ts";

/** System messages have the darkest background, because red and their other colours are easy to read on it. */
function notice(): Picture {
  const svg = `<defs>${down("n", [0, "#12080e"], [1, "#1d0b12"])}</defs><rect x="1" y="1" width="38" height="38" rx="12" fill="url(#n)" stroke="#7a2630" stroke-width="2"/>`;
  // The rounded corners end at 1 + 12 = 13, so a slice of 14 keeps them whole when the plate is
  // stretched.
  return { svg, width: 40, height: 40, slice: [14, 14, 14, 14] };
}

const glory = (): Picture => ({
  svg: `<defs>${down("g", [0, "#8d5cff"], [1, "#4b2aa0"])}</defs><rect x="1" y="1" width="74" height="26" rx="9" fill="url(#g)" stroke="#c9b3ff" stroke-width="1.5"/>`,
  width: 76,
  height: 28,
});

export const pictures: Pictures = {
  notice: notice(),
  glory: glory(),
  swatch: {
    svg: '<circle cx="16" cy="16" r="13" fill="#fff" stroke="#0b1220" stroke-width="2"/>',
    width: 32,
    height: 32,
  },
  silence: emptySign("chat"),
  megaphone: sign("megaphone", "#ff5a4e", 4),
};
