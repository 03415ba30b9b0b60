import { weaponLooks } from "#assets/art/superWeapons.ts";
import { bomber, cannon, launcher, satellite, spirit } from "./drawings.ts";

/** The parts of all super weapons, in their order. */
export const weapons = [bomber, launcher, spirit, satellite, cannon].map((draw, index) =>
  draw(weaponLooks[index]!.color),
);

/** The height of each above the ground. */
export const weaponHeight = 290;

/** Each weapon as a picture with the same origin. */
export const stills = weapons.map((pieces) =>
  Object.entries(pieces)
    .flatMap(([name, { svg }]) => (name === "flash" ? [] : svg))
    .join(""),
);
