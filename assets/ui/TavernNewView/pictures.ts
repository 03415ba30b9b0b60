/*
 * Draws the pictures of the tavern package: a card for each task quality and a few signs.
 */
import { qualityColors } from "#assets/art/colors.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { card } from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";
import { star } from "#assets/art/stars.ts";

/**
 * The first colour gives task1. The slice keeps to six cards, as many as the task item has
 * qualities.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(qualityColors.slice(0, 6).map((color, index) => [`task${index + 1}`, card(color)])),
  ui_icon_qbrw_star_001: star(),
  clock: sign("clock", "#9fb4d6"),
  heroes: sign("heroes", "#9fb4d6"),
  privilege: sign("crown", "#ffd36a"),
};
