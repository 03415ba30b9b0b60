import type { scenes } from "#assets/art/scenes.ts";

/** The landscapes of the maps, in order, with the colour of their light. */
export const maps: readonly { land: keyof typeof scenes; color: string }[] = [
  { land: "metropolis", color: "#4fb4e8" },
  { land: "coast", color: "#4fc9b8" },
  { land: "desert", color: "#ffb35a" },
  { land: "temple", color: "#c98af0" },
  { land: "volcano", color: "#ff7a5a" },
  { land: "warship", color: "#7f9bff" },
];

/** The size of a map's picture. */
export const mapCard = [296, 334] as const;
