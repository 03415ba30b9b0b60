import { midnight } from "./days.ts";

/** The reasons for rewards in the guild league, with the numbers of its table of rewards. */
export enum LeagueAward {
  /** When a guild reaches a grade for the first time in a season. */
  firstReach = 1,
  /** A member's place within the guild. */
  place,
  /** The guild's grade at the end of the season. */
  grade,
}

/** A match lasts from noon to the evening. */
const [begin, end] = [12 * 3600, 20 * 3600];

/** Seconds until today's match ends; 0 if no match is running. */
export function secondsOfMatch(now: number): number {
  const passed = now - midnight(now);
  return passed < begin ? 0 : Math.max(0, end - passed);
}

/** What a guild has reached in a match. */
type Result = readonly [stars: number, points: number];

/**
 * Who has won a match: positive for the first guild, negative for the second one, 0 for a draw. The points only count
 * if both have the same number of stars.
 */
export const leadOf = (first: Result, second: Result): number => first[0] - second[0] || first[1] - second[1];
