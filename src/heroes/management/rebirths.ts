import { MyData } from "#shell/start/MyData.ts";

/** The counter of new beginnings; the first ones of a day cost nothing. */
export const rebirths = 15;
export const freeRebirths = 3;

export const isRebirthFree = () => MyData.getNumCount(rebirths) < freeRebirths;
