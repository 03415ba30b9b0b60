import { card } from "#assets/tables/card.ts";
import { Card_proto } from "#schema/schema.ts";

/** A new hero with its first star and step, and without trainings. */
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
 * Two heroes for the front row, four for the back row, and two more to choose from. All camps and occupations are
 * included. One hero is especially good, and one will soon be replaced.
 */
const team = [20302, 30302, 10405, 40305, 50507, 60306, 10302, 60201];

/** The heroes that a new player gets. */
export const startingHeroes = (): Card_proto.CardInfo[] =>
  team.map((hero, index) => newHero(`1_${index + 1}`, hero));
