import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { getStarConfigByStarId, getStepsConfigByStepId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Common } from "#shell/util/Common.ts";
import type { LineupCard } from "./records.ts";

/** Hired heroes are entries of the handbook, which knows their star and step but not their power. */
export function measure(card: LineupCard): LineupCard {
  const row = card.colId ? JsonTableMgr.getByKey(ConfigType.cardCollection, card.colId) : undefined;
  if (!row) return card;
  const { cardId, stepId, starId } = row;
  const level = Math.max(
    getStarConfigByStarId(starId)?.maxLv ?? 0,
    getStepsConfigByStepId(stepId)?.maxLv ?? 0,
  );
  card.power = classNamed("HeroCultivateData").calcPowerToView(cardId, stepId, starId, level);
  return card;
}

export const powerOf = (heroes: readonly LineupCard[]) =>
  heroes.reduce((sum, { power }) => sum + (power ?? 0), 0);

/** The power of an enemy as it is told, else that of its heroes; some enemies do not let it be known. */
export function enemyPowerText(told: number | string | undefined, heroes: readonly LineupCard[]): string {
  const power = Math.floor(Number(told)) || Math.floor(powerOf(heroes));
  return power ? Common.parseBattle(power) : "???";
}
