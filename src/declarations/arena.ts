import { day, monday } from "./days.ts";

/** A round of the arena lasts from Saturday to the end of Friday. */
const firstDay = 5;

/** When the round of a time began, in seconds. */
export const beginOfRound = (seconds: number) => monday(seconds - firstDay * day) + firstDay * day;
/** When it ends. */
export const endOfRound = (seconds: number) => beginOfRound(seconds) + 7 * day;
