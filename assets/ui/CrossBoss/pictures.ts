/*
 * Collects the pictures of one screen under the names by which it asks for them: a translucent
 * dark tile defined here, five tinted signs from shared art, and an emblem built from the scroll
 * sign.
 */
import { emptySign } from "#assets/art/emblems.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** Darkens the screen while the players gather. */
const dark: Picture = {
  svg: `<rect width="8" height="8" fill="#0b1220" opacity=".62"/>`,
  width: 8,
  height: 8,
  slice: [2, 2, 2, 2],
};

export const pictures: Pictures = {
  dark,
  pool: sign("coins", "#ffd36a"),
  chat: sign("chat", "#9fe6ff"),
  log: sign("scroll", "#cfe0ff"),
  cheer: sign("fireworks", "#ffd36a"),
  bombing: sign("bomb", "#ff9b8a"),
  pulse: sign("power", "#9fe6ff"),
  noFights: emptySign("scroll"),
};
