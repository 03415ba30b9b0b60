/*
 * Turns a map from kinds of planet events to their display names into a table with one row per
 * kind.
 */
import { PlanetEvent } from "#declarations/planets.ts";
import { table } from "#declarations/tables.ts";

/** Something that can wait on a planet of an expedition. */
export interface PlanesEventRow {
  id: PlanetEvent;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    planesEvent: PlanesEventRow;
  }
}

const names = {
  [PlanetEvent.heal]: "补给星",
  [PlanetEvent.fight]: "敌占星",
  [PlanetEvent.unknown]: "未知星球",
  [PlanetEvent.revival]: "复苏星",
  [PlanetEvent.boss]: "星域霸主",
  [PlanetEvent.lastBoss]: "银河霸主",
};

/**
 * Object keys are strings, so `Number` restores the enum value for `id`.
 */
export const planesEvent = table(
  "planesEvent",
  ["id"],
  Object.entries(names).map(([id, desc]): PlanesEventRow => ({ id: Number(id), desc })),
);
