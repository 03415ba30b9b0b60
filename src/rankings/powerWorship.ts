import { Worship, WorshipRanking } from "#home/worship/Worship.ts";

/** Worship in the ranking by power. Its window and its rows share this. */
export const powerWorship = new Worship(WorshipRanking.power);
