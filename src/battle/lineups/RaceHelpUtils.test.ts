/*
 * Runs the bonus lookup on real card and lineup tables and compares the ids of the levels marked
 * active, in groups as well as in levels.
 */
import { beforeAll, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { lineup } from "#assets/tables/lineup.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { RaceHelpUtils } from "./RaceHelpUtils.ts";

beforeAll(() => useTables(card, lineup));

/**
 * Repeated camps give the same hero id again, so "six of one camp" is one id six times, and each
 * copy counts.
 */
const heroOf = (camp: number) => card.rows.find((row) => row.camp === camp && row.type)!.id;

/** The ids of the rows that a team earns. */
const earned = (...camps: number[]) =>
  Object.values(RaceHelpUtils.getRaceObjs(camps.map((camp) => (camp ? heroOf(camp) : 0))))
    .flatMap(({ isActive, raceChilds }) =>
      Object.values(raceChilds).filter((level) => isActive && level.isActive),
    )
    .map(({ id }) => id);

// Camp 0 becomes id 0, which earns nothing.
test.each([
  ["nobody", [], []],
  ["a super weapon alone", [0], []],
  ["six of one camp", [1, 1, 1, 1, 1, 1], [5]],
  ["one of each camp", [1, 2, 3, 4, 5, 6], [31]],
  ["three and three", [1, 1, 1, 2, 2, 2], [2, 7]],
  ["four and two", [5, 6, 5, 5, 6, 5], [23, 26]],
  ["five and a single one", [4, 4, 4, 4, 4, 3], [19]],
])("%s earn what their camps give", (_, camps, rows) => {
  expect(earned(...camps)).toEqual(rows);
});
