import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import {
  getConfigByDefId,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "#services/heroes/heroTables.ts";
import { getMonsterPowerCount } from "#services/heroes/monsterPower.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { Common } from "#shell/util/Common.ts";
import type { GivenHero, LineupCard } from "./records.ts";

/** Converts a hero from any form into the record for lineup screens, and adds its star and power. */
export function lineupCard(given: GivenHero): LineupCard {
  const row = given.colId ? JsonTableMgr.getByKey(ConfigType.cardCollection, given.colId) : undefined;
  if (row) return fromHandbook(given, row);
  if (given.defId && given.power !== undefined) return given;
  const own = given.id ? NewCardService.instance.getCardDataById(String(given.id)) : undefined;
  if (own && own.defId === given.defId) return { ...own, ...given };
  const { heroID, race, power, ...card } = given;
  const defId = card.defId ?? heroID ?? 0;
  const hero = getConfigByDefId(defId);
  const { level = 1, star = hero?.initStar ?? 0, camp = race ?? hero?.camp } = card;
  return { ...card, defId, level, star, camp, power: power ?? getMonsterPowerCount(defId, level, star) };
}

/** Entries of the handbook have a star and a step but no power. */
function fromHandbook(card: LineupCard, { cardId, stepId, starId }: TableRow<"cardCollection">): LineupCard {
  const level = Math.max(
    getStarConfigByStarId(starId)?.maxLv ?? 0,
    getStepsConfigByStepId(stepId)?.maxLv ?? 0,
  );
  card.power = classNamed("HeroCultivateData").calcPowerToView(cardId, stepId, starId, level);
  return card;
}

export const powerOf = (heroes: readonly LineupCard[]) =>
  heroes.reduce((sum, { power }) => sum + (power ?? 0), 0);

/** The given power of an enemy, otherwise the total power of its heroes. The power of some enemies is secret. */
export function enemyPowerText(told: number | string | undefined, heroes: readonly LineupCard[]): string {
  const power = Math.floor(Number(told)) || Math.floor(powerOf(heroes));
  return power ? Common.parseBattle(power) : "???";
}
