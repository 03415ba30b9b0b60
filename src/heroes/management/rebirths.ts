import { MyData } from "#shell/start/MyData.ts";

/** The counter of new beginnings; the first ones of a day cost nothing. */
const rebirths = 15;
const freeRebirths = 3;

export const isRebirthFree = () => MyData.getNumCount(rebirths) < freeRebirths;
