/*
 * Tests the automatic choice of a team and the check of its requirements, without any window.
 * Heroes and teams are written as short texts, so that each case fits on one line and a failure is
 * easy to read.
 */
import { expect, test } from "vitest";
import { fittingTeam, isFit, type Need } from "./teams.ts";

/** Makes a hero from a text: "5*2" has five stars and belongs to the second camp. */
const hero = (text: string, more = {}) => {
  const [star, camp] = text.split("*").map(Number);
  return { star: star!, camp: camp!, type: 1, isVoyage: 0, ...more };
};
/**
 * An empty text needs its own branch, since splitting it would give one empty entry and thus a
 * hero without numbers.
 */
const heroes = (texts: string) => (texts ? texts.split(" ").map((text) => hero(text)) : []);
const textOf = (team: readonly ReturnType<typeof hero>[]) =>
  team.map(({ star, camp }) => `${star}*${camp}`).join(" ");
const need = (camps: number[], star: number, places: number): Need => ({ camps, star, places });

// In the second case 3*1 is taken for the star, 4*1 fills the other place of camp 1, and 5*1 is
// left over. In the third, 2*5 and 3*2 fill both places, so 6*3 is cut off and the star is
// missing; a third place lets him in. Teams are listed with the strongest first.
test.each([
  ["no camp is asked for: the strongest alone", "3*1 6*2 5*3", need([], 4, 2), "6*2", true],
  ["two of a camp, the weakest that will do", "5*1 4*1 3*1", need([1, 1], 3, 3), "4*1 3*1", true],
  ["no place for the one with the star", "6*3 3*2 2*5", need([2, 5], 4, 2), "3*2 2*5", false],
  ["he stands in the place that is left", "6*3 3*2 2*5", need([2, 5], 4, 3), "6*3 3*2 2*5", true],
  ["a camp is missing", "5*1 5*4", need([1, 2], 5, 3), "5*1", false],
  ["nobody fits", "2*1", need([3], 4, 1), "", false],
])("The automatic team for a tavern task: %s", (_name, all, asked, team, isEnough) => {
  const chosen = fittingTeam(heroes(all), asked);
  expect([textOf(chosen), isFit(chosen, asked)]).toEqual([team, isEnough]);
});

test("Absent heroes and spirits are not sent, and two heroes of one camp can stand for two camps", () => {
  // Both heroes with five stars are ruled out, one by `isVoyage` and one by type 0, so the weaker
  // one must be chosen.
  const absent = [hero("5*1", { isVoyage: 1 }), hero("5*1", { type: 0 }), hero("4*1")];
  expect(textOf(fittingTeam(absent, need([1], 3, 1)))).toBe("4*1");
  expect(isFit(heroes("5*1 4*1"), need([1, 2], 5, 2))).toBe(true);
});
