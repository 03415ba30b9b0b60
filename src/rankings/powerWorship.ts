import { Worship, WorshipRanking } from "#home/worship/Worship.ts";

/** Whom the player looks up to in the ranking of power. Its window and its rows know it together. */
export const powerWorship = new Worship(WorshipRanking.power);
