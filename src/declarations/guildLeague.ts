import { midnight } from "./days.ts";

/** What the league of the guilds rewards, as its table of rewards names it. */
export enum LeagueAward {
  /** The first time in a season that a guild has a grade. */
  firstReach = 1,
  /** A member's place in his guild. */
  place,
  /** The grade that a guild has when the season ends. */
  grade,
}

/** A match is fought from noon to the evening. */
const [begin, end] = [12 * 3600, 20 * 3600];

/** Seconds until the match of a day ends; 0 while none is fought. */
export function secondsOfMatch(now: number): number {
  const passed = now - midnight(now);
  return passed < begin ? 0 : Math.max(0, end - passed);
}
