/** What drifts through the air of a place. Each kind is a component of the package "common". */
export type Air = "embers" | "sparks" | "leaves" | "petals" | "dust" | "snow" | "wisps";

export const airKey = (air: Air) => `common/${air}`;

/** The landscapes of fights and journeys by number. The first eight belong to the main stages. */
export const lands = [
  { name: "dusk", air: "leaves" },
  { name: "meadow", air: "petals" },
  { name: "desert", air: "dust" },
  { name: "metropolis", air: "sparks" },
  { name: "temple", air: "petals" },
  { name: "snow", air: "snow" },
  { name: "forest", air: "sparks" },
  { name: "volcano", air: "embers" },
  { name: "ruins", air: "dust" },
  { name: "coast", air: "dust" },
  { name: "crystal", air: "sparks" },
  { name: "moon", air: "dust" },
  { name: "battlefield", air: "wisps" },
  { name: "warship", air: "sparks" },
] as const satisfies readonly { name: string; air: Air }[];

/** What drifts through the air of a fight, by the name of its background: "battle_bg_3_jpg". */
export function airOver(ground: string): string {
  const land = lands[Number(/^battle_bg_(\d+)/.exec(ground)?.[1]) - 1];
  return land ? airKey(land.air) : "";
}
