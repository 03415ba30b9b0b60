import { BattleSkillMovieType as Movie } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { hasPage } from "#engine/node.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { filesOf, markSkeleton } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const places = [Movie.preMovie, Movie.preEffect, Movie.effectRes, Movie.hitAni];

/**
 * The skeletons of all effects, in the order in which they are needed. Great skills come last, because nobody has the
 * energy for them at the beginning.
 */
export function effectsOf({ eventArr }: BattleReport): string[] {
  const names = new Set<unknown>();
  const skills = new Set(eventArr.map(([kind, id]) => (kind === "atk" || kind === "skill" ? id : 0)));
  for (const id of skills) {
    const movies = JsonTableMgr.getByKey(ConfigType.skillActive, id)?.movie ?? {};
    for (const movie of Object.values(movies)) for (const place of places) names.add(movie[place]);
  }
  names.add("dzhf_wofang").add("dzhf_difang");
  return [...names].filter((name): name is string => typeof name === "string" && name !== "" && name !== "0");
}

/**
 * Loads the effects of a fight while both sides walk in. Effects that come too late are skipped, so without this they
 * would all be missing at first on a slow connection.
 */
export function loadEffects(report: BattleReport): void {
  if (!hasPage) return;
  for (const name of effectsOf(report)) {
    // Registers the effect, so that it is freed like the others even if it is never shown.
    markSkeleton(name, 0);
    // If a file is missing, the error is reported when the effect is shown.
    for (const file of filesOf(name)) AssetAdapter.instance.getResAsync(file).catch(() => {});
  }
}
