import { scene, scenes } from "#assets/art/scenes.ts";
import type { Resources } from "./resources.ts";

/** The grounds of battles in the order of their numbers. */
const order = [
  "dusk",
  "meadow",
  "desert",
  "metropolis",
  "temple",
  "snow",
  "forest",
  "volcano",
  "ruins",
  "coast",
  "crystal",
  "moon",
] as const;

export const resources: Resources = Object.fromEntries(
  order.map((name, index) => [`battle_bg_${index + 1}_jpg`, scene(scenes[name], index + 1)]),
);
