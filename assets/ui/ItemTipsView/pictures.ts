import { ground } from "#assets/art/colors.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/** White light from the left behind a heading. It is coloured by the quality of the item. */
function headLight(): Picture {
  const svg = `<defs><linearGradient id="l" x2="1"><stop stop-color="#fff" stop-opacity=".5"/><stop offset=".5" stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity=".04"/></linearGradient>
    <linearGradient id="d" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="m"><rect width="132" height="66" fill="url(#d)"/></mask></defs>
    <path d="M0 66 V14 Q0 0 14 0 H118 Q132 0 132 14 V66z" fill="url(#l)" mask="url(#m)"/>`;
  return { svg, width: 132, height: 66, slice: [20, 20, 20, 0] };
}

/** A line that fades at its ends. */
function splitLine(): Picture {
  const svg = `<defs><linearGradient id="s"><stop stop-color="${ground.line}" stop-opacity="0"/><stop offset=".5" stop-color="#6f93d0"/><stop offset="1" stop-color="${ground.line}" stop-opacity="0"/></linearGradient></defs><rect width="240" height="2" fill="url(#s)"/>`;
  return { svg, width: 240, height: 2 };
}

export const pictures: Pictures = {
  headLight: headLight(),
  splitLine: splitLine(),
};
