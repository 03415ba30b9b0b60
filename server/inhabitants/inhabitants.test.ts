/*
 * Checks the people of the town after the server's main module has been loaded, which is what
 * creates them: the test itself never calls for it. It compares each person with the lookups, the
 * power calculation and the battle setup that serve players too.
 */
import { expect, test } from "vitest";
import { unfitName } from "#bridge/start/nameRule.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import "#server/main.ts";
import { playerNamed, playerOf, residents } from "#server/core/players.ts";
import { sideOfPlayer } from "#server/battle/sides.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { bestPower } from "#server/services/power.ts";
import { inhabitants } from "./inhabitants.ts";
import { makePlans } from "./plans.ts";

test("The town has 300 people of all levels, with valid names, matching power and full lineups", () => {
  const people = inhabitants();
  expect(people).toHaveLength(300);
  expect(residents()).toEqual(expect.arrayContaining([...people]));
  for (const player of people) {
    const { name, PlayerId } = player.info;
    expect([playerNamed(name), playerOf(PlayerId)]).toEqual([player, player]);
    expect(name).not.toMatch(unfitName);
    // Includes the attributes from their guilds.
    expect(Number(player.info.combat)).toBeCloseTo(bestPower(player, heroesOf(player).byId.values()), -1);
    // Even a beginner's plan has eight heroes, since heroes are added while there are fewer than 7
    // + level / 20. So all six places can be filled.
    expect(sideOfPlayer(player, FightTypeEnum.JINGJI_DEFENSE).combatants.length).toBeGreaterThanOrEqual(6);
  }
  const powers = people.map(({ info }) => Number(info.combat));
  // Levels rise with the index, so a slice of 60 is a range of levels. Its middle value evens out
  // the luck in choosing heroes. The slice is a copy, so sorting it leaves the order of the powers
  // alone.
  const middle = (from: number) => powers.slice(from, from + 60).sort((a, b) => a - b)[30]!;
  expect(middle(240)).toBeGreaterThan(3 * middle(120));
  expect(middle(120)).toBeGreaterThan(2 * middle(0));
  expect(makePlans(3)).toEqual(makePlans(3));
});
