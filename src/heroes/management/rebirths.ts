import { MyData } from "#shell/start/MyData.ts";

/** The counter of rebirths. The first ones of each day are free. */
export const rebirths = 15;
export const freeRebirths = 3;

export const isRebirthFree = () => MyData.getNumCount(rebirths) < freeRebirths;
