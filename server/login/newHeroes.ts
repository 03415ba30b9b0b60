import { card } from "#assets/tables/card.ts";
import { Card_proto } from "#schema/schema.ts";

/** A hero as it comes: at its first star and step, with its trainings not begun. */
export function newHero(Id: string, DefId: number, level = 1): Card_proto.CardInfo {
  const row = card.rows.find(({ id }) => id === DefId);
  if (!row) throw new Error(`There is no hero ${DefId}`);
  return {
    ...Card_proto.CardInfo(),
    Id,
    DefId,
    LvDefId: level,
    StarDefId: row.starBaseDefId,
    StepsDefId: row.stepsDefId,
    cardHold: [201, 202].map((holdType) => ({
      ...Card_proto.HPCardHoldInfo(),
      holdId: (holdType - 200) * 10_000,
      holdType,
    })),
  };
}

/**
 * Two for the front row, four behind them, and two to choose from; every camp and occupation is there, one hero to be
 * proud of, and one that others will soon take the place of.
 */
const team = [20302, 30302, 10405, 40305, 50507, 60306, 10302, 60201];

/** The heroes with which a new player begins. */
export const startingHeroes = (): Card_proto.CardInfo[] =>
  team.map((hero, index) => newHero(`1_${index + 1}`, hero));
