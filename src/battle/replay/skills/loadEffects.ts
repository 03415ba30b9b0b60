import { BattleSkillMovieType as Movie } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { hasPage } from "#engine/node.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { filesOf, markSkeleton } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const places = [Movie.preMovie, Movie.preEffect, Movie.effectRes, Movie.hitAni];

/**
 * Asks for the effects of a fight while both sides walk in. One that is late is left out, so on a slow connection each would
 * be missing when it is needed first.
 */
export function loadEffects({ eventArr }: BattleReport): void {
  if (!hasPage) return;
  const names = new Set<unknown>();
  const skills = new Set(eventArr.map(([kind, id]) => (kind === "atk" || kind === "skill" ? id : 0)));
  for (const id of skills) {
    const movies = JsonTableMgr.getByKey(ConfigType.skillActive, id)?.movie ?? {};
    for (const movie of Object.values(movies)) for (const place of places) names.add(movie[place]);
  }
  // In the order in which they are needed; nobody has the energy for a great skill at once.
  for (const name of names.add("dzhf_wofang").add("dzhf_difang")) {
    if (typeof name !== "string" || !name || name === "0") continue;
    // Those that are not shown after all are freed like the others.
    markSkeleton(name, 0);
    // Whoever shows it tells what is wrong with it.
    for (const file of filesOf(name)) AssetAdapter.instance.getResAsync(file).catch(() => {});
  }
}
