/*
 * Draws the fortress landscape as three layers plus one picture per entry of `fortressHouses`, so
 * a house added to that list gets its picture here without another edit.
 */
import { fortressGround, fortressMountains, fortressSky, hill } from "#assets/art/fortress.ts";
import { fortressHouse, fortressHouses } from "#assets/art/fortressHouses.ts";
import { type Picture, type Pictures, shown } from "#assets/art/picture.ts";

/** The top of the ground's picture. Above it is only sky. */
export const groundTop = hill - 60;

/**
 * The houses are spread last, so a house called "sky", "mountains" or "ground" would replace that
 * layer.
 */
export const fortressPictures: Pictures = {
  sky: shown(fortressSky(), 0.6),
  mountains: shown(fortressMountains(), 0.8),
  ground: shown(fortressGround(), 1, groundTop),
  ...Object.fromEntries(fortressHouses.map((name): [string, Picture] => [name, fortressHouse(name)])),
};
