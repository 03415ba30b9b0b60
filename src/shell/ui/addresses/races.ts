import { CardRaceType } from "#declarations/heroes.ts";

/** The one camp of a choice, or all of them. */
export function parseCardRace(races: readonly number[]): number {
  return races.length && races.length !== 6 ? races[0] : CardRaceType.RACE_FULL;
}
