/*
 * Computes a hero's fight power from its table rows and level, and adds up a player's strongest
 * heroes to get the worth of the best lineup.
 */
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { fightPower, HeroAttributes } from "#services/heroes/HeroAttributes.ts";
import { useTables } from "#services/heroes/useTables.ts";

useTables(card, cardStar, cardSteps, powerCount, skillPassive);

/** How many heroes fight side by side. */
const places = 6;

/** A hero's fight power by its growth. */
function powerOf({ DefId, StarDefId, StepsDefId, LvDefId: level }: CardInfo): number {
  // The id must exist in the table. Otherwise undefined would go on into the growth without an
  // error here.
  const row = <Row extends { id: number }>(rows: readonly Row[], wanted: number) =>
    rows.find(({ id }) => id === wanted)!;
  const growth = {
    card: row(card.rows, DefId),
    star: row(cardStar.rows, StarDefId),
    step: row(cardSteps.rows, StepsDefId),
    level,
  };
  const attributes = new HeroAttributes(growth as never);
  return fightPower((attribute) => attributes.value(attribute));
}

/** What a player's best lineup is worth. */
export function bestPower(heroes: Iterable<CardInfo>): number {
  // Sorts from strong to weak. Without the comparison, numbers would be sorted as text.
  const powers = [...heroes].map(powerOf).sort((a, b) => b - a);
  // Fewer than six heroes simply give a smaller sum, and none give 0.
  return powers.slice(0, places).reduce((sum, power) => sum + power, 0);
}
