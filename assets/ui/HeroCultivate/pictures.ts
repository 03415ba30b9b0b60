import { around, circle, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { coloredSign, emptySign } from "#assets/art/emblems.ts";
import { good } from "#assets/art/colors.ts";
import { sign } from "#assets/art/signs.ts";

/** The ground of a hero's name and power, fading to the right. */
const nameBand: Picture = {
  svg: `<defs><linearGradient id="n"><stop stop-color="#0b1220" stop-opacity=".85"/><stop offset=".7" stop-color="#0b1220" stop-opacity=".6"/><stop offset="1" stop-color="#0b1220" stop-opacity="0"/></linearGradient></defs><rect width="400" height="104" fill="url(#n)"/>`,
  width: 400,
  height: 104,
};

const glow: Picture = {
  svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#ffd36a", 0.55], [1, "#ffd36a", 0])}</defs>${circle(60, 60, 60, "url(#g)")}`,
  width: 120,
  height: 120,
};

export const pictures: Pictures = {
  nameBand,
  glow,
  refresh: sign("refresh", "#cfe0ff"),
  link: sign("link", "#ffd36a"),
  power: sign("fight", "#ffd56b", 5.5),
  share: sign("share", "#cfe0ff"),
  more: sign("more", "#cfe0ff"),
  skin: sign("crown", "#ffd36a"),
  lock: sign("lock", "#ffd36a"),
  unlock: sign("unlock", "#cfe0ff"),
  tick: {
    svg: path("M4 12 L12 20 L26 4", "none", 'stroke="#3ecf8e" stroke-width="5"'),
    width: 30,
    height: 24,
  },
  unlocked: sign("unlock", "#7f9fd6", 5),
  lockedAttribute: sign("lock", "#ffd36a", 5.5),

  nothingToWear: emptySign("armor"),
  noCore: emptySign("core"),

  ui_text_attType_201: coloredSign("sword", "#ff8a6a"),
  ui_text_attType_202: coloredSign("heart", good),
  ui_text_attType_203: coloredSign("shield", "#8fc0ff"),
  ui_text_attType_204: coloredSign("boots", "#ffe08a"),
};
