import { weaponLooks } from "#assets/art/superWeapons.ts";
import { bomber, cannon, launcher, satellite, spirit } from "./drawings.ts";

/** The parts of all super weapons, in their order. */
export const weapons = [bomber, launcher, spirit, satellite, cannon].map((draw, index) =>
  draw(weaponLooks[index]!.color),
);

/** How high they are drawn, above the ground under their middle. */
export const weaponHeight = 290;

/** Each as a picture of itself, around the same point. */
export const stills = weapons.map((pieces) =>
  Object.entries(pieces)
    .flatMap(([name, { svg }]) => (name === "flash" ? [] : svg))
    .join(""),
);
