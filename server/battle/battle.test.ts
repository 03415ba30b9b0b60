/*
 * Checks simulated fights by replaying their reports. `follow` goes through the events in order
 * and keeps the life of each unit under a key such as `1_0` for side and slot. The tests compare
 * that life with the winner, the final life and the damage sums that the report states. `lost` and
 * `fightBeside` prepare data for the checks of damage and super weapons. The seeds are fixed, so a
 * failure can be repeated, but the balance test measures statistics that changed tables or skills
 * can push over its limits.
 */
import { expect, test } from "vitest";
import { tutorialFight } from "#assets/tables/battles/tutorialFight.ts";
import { card } from "#assets/tables/card.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { topFight } from "#assets/tables/monsters/armies.ts";
import { BattleHurtDataType } from "#declarations/battle.ts";
import type { BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { Chance } from "./Chance.ts";
import { play, simulate } from "./Fight.ts";
import { Player } from "#server/core/Player.ts";
import { weaponsOf } from "#server/superWeapons/superWeapons.ts";
import { Artifact_proto } from "#schema/schema.ts";
import { sideOfHeroes, sideOfIds, sideOfMonsters } from "./sides.ts";

const { defPos, hurtPoint } = BattleHurtDataType;

/** Plays a report like the client does. Returns the life of each unit at the end, by side and slot. */
function follow({ roleArr1, roleArr2, eventArr }: BattleReport): Map<string, number> {
  const lifeOf = (side: number) => (unit: ReportUnit) => [`${side}_${unit.pos}`, unit.hp] as const;
  const life = new Map<string, number>([...roleArr1.map(lifeOf(1)), ...roleArr2.map(lifeOf(2))]);
  const change = (side: number, pos: number, by: number) => {
    const key = `${side}_${pos}`;
    // Holds for healing too: a fallen unit can't come back. A key that the report doesn't list
    // also fails, because its life is `undefined`.
    expect(life.get(key), "only the living are reached").toBeGreaterThan(0);
    // A hit of 50 on a unit with 30 left leaves 0. Healing has no upper limit here, so its events
    // must state the life really gained.
    life.set(key, Math.max(0, life.get(key)! + by));
  };
  for (const event of eventArr) {
    switch (event[0]) {
      case "atk":
      case "skill": {
        const [, , side, pos, targetSide, hurts] = event;
        expect(life.get(`${side}_${pos}`), "the fallen do nothing").toBeGreaterThan(0);
        for (const hurt of hurts) change(targetSide, hurt[defPos]!, -hurt[hurtPoint]!);
        break;
      }
      case "buffAddHP":
        change(event[1], event[2], event[4]);
        break;
      case "buffSubHP":
        // The amount is at index 3 here, but at index 4 for `buffAddHP`.
        change(event[1], event[2], -event[3]);
    }
  }
  return life;
}

const sum = (values: readonly number[]) => values.reduce((all, value) => all + value, 0);

/** The total life that a side has lost, not reduced by healing. */
function lost({ roleArr1, roleArr2, eventArr }: BattleReport, side: number, life: Map<string, number>) {
  const units = side === 1 ? roleArr1 : roleArr2;
  // Healed life can be lost again, so it is added to the difference. With 100 life, a loss of 30,
  // healing of 20 and then a fatal hit, the difference is 100 and the result 120, which is 30 +
  // 90.
  const healed = eventArr.map((event) => (event[0] === "buffAddHP" && event[1] === side ? event[4] : 0));
  return sum(units.map(({ pos, hp }) => hp - life.get(`${side}_${pos}`)!)) + sum(healed);
}

test("Battle reports add up, end with the right winner, and are the same for the same seed", () => {
  for (let seed = 1; seed <= 300; seed++) {
    // Both numbers stay within 1 to `topFight`. The second is up to 19 places after the first,
    // starting over at the end. At seeds divisible by 20, both sides are the same group.
    const [first, second] = [1 + ((seed * 37) % topFight), 1 + ((seed * 37 + (seed % 20)) % topFight)];
    const fight = () => simulate([sideOfMonsters(first), sideOfMonsters(second)], seed);
    const report = fight();
    const life = follow(report);
    const standing = (side: number) => [...life].some(([key, hp]) => key.startsWith(`${side}_`) && hp > 0);
    expect([standing(1), standing(2)]).toEqual([report.winTeamID === 1, report.winTeamID === 2]);
    expect(report.endHp).toEqual(report.roleArr1.map(({ pos }) => ({ pos, hp: life.get(`1_${pos}`) })));
    expect(report.eventArr.at(-1)).toEqual(["win", report.winTeamID]);
    const dealt = [report.hurtMap1, report.hurtMap2].map((sums) => sum(Object.values(sums!)));
    // The damage of side 1 must equal the loss of side 2, and the reverse. So the report may count
    // only life really taken, not the part of a hit that exceeds the remaining life.
    expect(dealt, "all damage is somebody's").toEqual([lost(report, 2, life), lost(report, 1, life)]);
    if (seed % 50 === 0) expect(fight()).toEqual(report);
  }
});

test("In the tutorial fight, the beast falls and all three heroes survive", () => {
  const life = follow(tutorialFight);
  expect([life.get("2_1"), Math.min(...[0, 1, 2].map((pos) => life.get(`1_${pos}`)!)) > 0]).toEqual([
    0,
    true,
  ]);
});

/** Makes a fight of a player against the same lineup. Only the first side has a super weapon. */
function fightBeside(owned: number, missing = 0): { report: BattleReport; time: number } {
  const player = new Player(1, "armed");
  // For 1_000_001 this is 2, so the level id is 20_001 and the skill id 2003. `sideOfIds` reads
  // them as level 1 and skill level 3, which leads to the skill 10_000 * 2 + 99 + 3 = 20_102.
  const number = owned - 999_999;
  weaponsOf(player).set(owned, {
    ...Artifact_proto.ArtifactInfo(),
    Id: owned,
    levelId: 10_000 * number + 1,
    skillId: 1000 * number + 3,
  });
  const heroes = ["1_1", "1_2", "1_3", "1_4", "1_5", "1_6"];
  const sides = [owned, missing].map((weapon) => sideOfIds(player, [...heroes, weapon]));
  const report = simulate([sides[0]!, sides[1]!], 3);
  // Slot 6 is that of the super weapon. `time` is the index of its first strike among the events,
  // not a round.
  return { report, time: report.eventArr.findIndex((event) => event[0] === "skill" && event[3] === 6) };
}

test("A super weapon gathers energy and then strikes all enemies", () => {
  const { report, time } = fightBeside(1_000_001, 1_000_003);
  expect(report.roleArr1.at(-1)).toMatchObject({ heroID: 1_000_001, pos: 6, level: 1, skillID: 20_102 });
  expect(report.roleArr2).toHaveLength(6);
  // Stops just before the strike, because enemies that fell earlier must not be among its targets.
  const life = follow({ ...report, eventArr: report.eventArr.slice(0, time) });
  const enemies = [...life].filter(([key, hp]) => key.startsWith("2_") && hp > 0);
  expect(report.eventArr[time]).toEqual(["skill", 20_102, 1, 6, 2, expect.any(Array)]);
  expect(report.eventArr[time]![5]).toHaveLength(enemies.length);
});

test.each([
  ["life", 1_000_002, "buffAddHP"],
  ["energy", 1_000_003, "addPower"],
])("A super weapon that gives %s helps only its own side", (_, weapon, help) => {
  const { report, time } = fightBeside(weapon);
  const later = report.eventArr.slice(time + 1);
  const nextStrike = later.findIndex(([kind]) => kind === "atk" || kind === "skill");
  // Looks no further than the next attack or skill, since later help could have another source.
  const helped = later.slice(0, nextStrike).filter(([kind]) => kind === help);
  // Without this, an empty list would pass the next check, because `every` is true for it.
  expect(helped.length).toBeGreaterThan(1);
  expect(helped.every(([, side]) => side === 1)).toBe(true);
});

const heroes = card.rows.filter(({ type, initStar }) => type && initStar === 5);

test("Fights are balanced between sides, camps and heroes, and usually last 4 to 12 rounds", () => {
  const chance = new Chance(1);
  const fights = 1200;
  const rounds: number[] = [];
  // Side 1 takes part in every fight, so its number of fights is set at once and only its wins are
  // counted later.
  const wins = new Map<string, [won: number, fought: number]>([["side 1", [0, fights]]]);
  const count = (key: string, won: boolean) => {
    const [before, fought] = wins.get(key) ?? [0, 0];
    wins.set(key, [before + Number(won), fought + 1]);
  };
  for (let seed = 0; seed < fights; seed++) {
    // Heroes for close combat are in the front row.
    const teams = [1, 2].map(() => chance.some(heroes, 6).sort((a, b) => a.location - b.location));
    const sideOf = (team: typeof heroes) =>
      sideOfHeroes(
        team.map(({ id }) => id),
        5,
        100,
      );
    const { winTeamID, rounds: lasted } = simulate([sideOf(teams[0]!), sideOf(teams[1]!)], seed);
    rounds.push(lasted!);
    if (winTeamID === 1) wins.get("side 1")![0]++;
    teams.forEach((team, index) => {
      // A camp is counted once per hero: three heroes of one camp add three fights to it.
      for (const { id, camp } of team) {
        count(`hero ${id}`, winTeamID === index + 1);
        count(`camp ${camp}`, winTeamID === index + 1);
      }
    });
  }
  const isUsual = (lasted: number) => lasted >= 4 && lasted <= 12;
  expect(rounds.filter(isUsual).length / fights).toBeGreaterThan(0.9);
  for (const [who, [won, fought]] of wins) {
    // Side 1 must win roughly 540 to 660 of the 1200 fights. A single hero appears in fewer
    // fights, so chance weighs more and 25 to 75 percent is accepted.
    const allowed = who.startsWith("hero") ? 0.25 : 0.05;
    expect(Math.abs(won / fought - 0.5), who).toBeLessThan(allowed);
  }
});

test("An always-won fight counts as a victory even if all heroes fall, and wounds last into the next fight", () => {
  const { group, monsterId } = monsterGroup.rows.find((row) => row.monsterId.filter(Boolean).length === 6)!;
  const weakest = card.rows.filter(({ initStar }) => initStar === 3).map(({ id }) => id);
  const [weak, strong] = [sideOfHeroes(weakest.slice(0, 1), 3, 1), sideOfMonsters(group)];
  // Shows that the lone hero loses by the normal rules, so with the same seed below, the victory
  // comes from `alwaysWon`.
  expect(play([weak, strong], 1).report.winTeamID).toBe(2);
  const { report, left } = play([weak, strong], 1, { alwaysWon: true });
  expect([report.winTeamID, report.eventArr.at(-1)]).toEqual([1, ["win", 1]]);
  expect(left[0]).toEqual({ 0: 0 });
  const life = follow(report);
  for (const [slot, hp] of Object.entries(left[1])) expect(hp).toBe(life.get(`2_${slot}`));

  // Life 0 keeps the monster in slot 0 out of the side, and the one in slot 1 starts with 7. The
  // other four keep what the fight left them, so a size of 5 also requires that none of them fell.
  const wounded = sideOfMonsters(group, { ...left[1], 0: 0, 1: 7 });
  const lives = new Map(wounded.combatants.map(({ unit, hp }) => [unit.pos, hp]));
  expect([monsterId.length, lives.size, lives.has(0), lives.get(1)]).toEqual([6, 5, false, 7]);
});
