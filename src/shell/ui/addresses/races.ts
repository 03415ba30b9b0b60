import { CardRaceType } from "#declarations/heroes.ts";

/** The chosen camp, or all camps. */
export function parseCardRace(races: readonly number[]): number {
  return races.length && races.length !== 6 ? races[0] : CardRaceType.RACE_FULL;
}
