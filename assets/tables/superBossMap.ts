import { table } from "#declarations/tables.ts";
import { difficulties, stagesOfMap } from "./monsters/superBoss.ts";

/** A map of the super boss. */
export interface SuperBossMapRow {
  /** The maps are played in this order. The first one is 1. */
  id: number;
  name: string;
  /** The required total stars of the player's best heroes. */
  limit: number;
  /** The number of stars on the map. */
  maxstar: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    superBossMap: SuperBossMapRow;
  }
}

const maps: [name: string, limit: number][] = [
  ["钢铁都市", 12],
  ["征服之海", 16],
  ["帝国王城", 20],
  ["上古神殿", 23],
  ["史前荒原", 25],
  ["未来要塞", 27],
];

export const superBossMap = table(
  "superBossMap",
  ["id"],
  maps.map(([name, limit], index) => ({
    id: index + 1,
    name,
    limit,
    maxstar: stagesOfMap * difficulties.length,
  })),
);
