import {
  getCardMaxLevel,
  getCardStarCfgByStar,
  getCardStepIdByLevel,
  getConfigByDefId,
  getStepsConfigByStepId,
} from "./heroTables.ts";
import { NewCardService } from "./NewCardService.ts";

/** The fight power of a monster: the same as that of a hero at its level and star. */
export function getMonsterPowerCount(hero: number, level: number, star: number): number {
  const capped = Math.min(level, getCardMaxLevel(hero, star));
  const first = getConfigByDefId(hero)?.stepsDefId ?? 0;
  const step = first + Math.min(star, 5) + (capped > 100 ? 1 : 0);
  // Some heroes do not have that many steps.
  const reached = getStepsConfigByStepId(step) ?? getCardStepIdByLevel(hero, capped);
  const starRow = getCardStarCfgByStar(hero, star);
  if (!reached || !starRow) return 0;
  return NewCardService.instance.getCardPowerCountToView(hero, reached.id, starRow.id, capped);
}
