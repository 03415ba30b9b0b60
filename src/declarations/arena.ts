import { day, monday } from "./days.ts";

/** A round of the arena begins on Saturday and ends at the end of Friday. */
const firstDay = 5;

/** The beginning of the round that contains a time, in seconds. */
export const beginOfRound = (seconds: number) => monday(seconds - firstDay * day) + firstDay * day;
/** The end of that round. */
export const endOfRound = (seconds: number) => beginOfRound(seconds) + 7 * day;
