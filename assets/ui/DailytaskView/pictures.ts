/*
 * Supplies this view's pictures: a set of chests in one tint, and the cup.
 */
import { chestPictures } from "#assets/art/chests.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/**
 * The cup comes after the spread, so it would win over a chest picture of the same name.
 */
export const pictures: Pictures = {
  ...chestPictures("#ff8f3a"),
  cup: sign("cup", "#9fb4d6", 4),
};
