/*
 * Simulates fights from seeds, plays each report in a `BattleScene` and compares the health left
 * on its units with the health computed from the report's events alone. `begin` starts a fight and
 * adds its seed to `running`; the handler of `fightComplete` removes it and checks the result. The
 * loop of the test moves the scenes on through the shared `frames`, so no real time has to pass.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { resources } from "#assets/media/skeletons.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { monsterLook } from "#assets/tables/monsterLook.ts";
import { skillActive } from "#assets/tables/skillActive.ts";
import { skillBuff } from "#assets/tables/skillBuff.ts";
import { skillBuffType } from "#assets/tables/skillBuffType.ts";
import { BattleHurtDataType } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { Chance } from "#server/battle/Chance.ts";
import { simulate } from "#server/battle/Fight.ts";
import { sideOfHeroes, sideOfMonsters } from "#server/battle/sides.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { logger } from "#shell/util/log.ts";
import { BattleScene } from "./BattleScene.ts";

/** The number of fights. `FIGHTS=500 npx vitest run simulated` takes some minutes. */
const fights = Number(process.env.FIGHTS ?? 24);
/** The number of fights at the same time. */
const together = 50;
const frame = 50;

const heroes = card.rows.filter(({ type, initStar }) => type && initStar === 5);

/** Heroes against heroes; every third fight is against monsters. */
function reportOf(seed: number): BattleReport {
  const chance = new Chance(seed);
  // The size follows from the seed: 5 gives six heroes, 6 gives one.
  const team = () =>
    sideOfHeroes(
      chance.some(heroes, 1 + (seed % 6)).map(({ id }) => id),
      5,
      60,
    );
  // Seed 3 meets the monsters of number 22. Seed 30 meets those of number 11, as 210 % 200 is 10.
  return simulate([team(), seed % 3 ? team() : sideOfMonsters(1 + ((seed * 7) % 200))], seed);
}

/** The health of all units after the last event, in the form "1_0:250". */
function lastHealth({ roleArr1, roleArr2, eventArr }: BattleReport): string[] {
  const health = [roleArr1, roleArr2].map((units) => new Map(units.map(({ pos, hp }) => [pos, hp])));
  const change = (side: number, pos: number, by: number) => {
    const units = health[side - 1]!;
    // The limit of 0 holds after each event, not just at the end: 30 health, minus 50, plus 20
    // gives 20 and not 0.
    units.set(pos, Math.max(0, units.get(pos)! + by));
  };
  for (const event of eventArr) {
    if (event[0] === "buffAddHP") change(event[1], event[2], event[4]);
    if (event[0] === "buffSubHP") change(event[1], event[2], -event[3]);
    if (event[0] !== "atk" && event[0] !== "skill") continue;
    for (const entry of event[5]) {
      change(event[4], entry[BattleHurtDataType.defPos]!, -entry[BattleHurtDataType.hurtPoint]!);
    }
  }
  // The units keep their order from the report, and the comparison with the scene depends on it.
  return health.flatMap((units, index) => [...units].map(([pos, hp]) => `${index + 1}_${pos}:${hp}`));
}

beforeAll(() => {
  useTables(card, cardStar, monsterLook, skillActive, skillBuff, skillBuffType);
  vi.spyOn(logger, "error").mockImplementation(() => {});
  // Every fourth skeleton fails to load.
  for (const [index, [name, file]] of Object.entries(resources).entries()) {
    // Entries 0 to 2 stay out of the cache, 3 to 11 go in, and 12 to 14 stay out again.
    if (Math.floor(index / 3) % 4) AssetAdapter.cache[name] = name.endsWith("_png") ? null : file;
  }
});

// A page that the player leaves gets no frames. When he comes back, one frame stands for all that time.
test.each([frame, 60_000])(
  "Simulated fights end with the reported health, even with some frames of %i ms",
  async (long) => {
    const report = vi.spyOn(faults, "report").mockReturnValue();
    const running = new Set<number>();
    const begin = (seed: number) => {
      const fight = reportOf(seed);
      const scene = new BattleScene();
      running.add(seed);
      scene.start(fight);
      scene.timeScale = 1 + (seed % 2);
      scene.on(GameEvent.fightComplete, () => {
        running.delete(seed);
        const units = scene.heroes().map(({ teamID, pos, hp }) => `${teamID}_${pos}:${hp}`);
        const isStanding = (side: number) =>
          units.some((unit) => unit.startsWith(`${side}_`) && !unit.endsWith(":0"));
        expect.soft(units, `fight ${seed}`).toEqual(lastHealth(fight));
        // A win of side 1 demands that side 2 is wiped out. Otherwise side 2 only has to stand, so
        // survivors on side 1 are allowed.
        if (fight.winTeamID === 1)
          expect.soft([isStanding(1), isStanding(2)], `fight ${seed}`).toEqual([true, false]);
        else expect.soft(isStanding(2), `fight ${seed}`).toBe(true);
      });
      scene.runin(() => scene.startLoop());
    };
    let seed = 0;
    let idle = 0;
    // After the last start about 12,000 steps remain (600,000 / 50), so a fight that hangs leads
    // to a failed check and not to an endless loop.
    while (seed < fights || (running.size && idle < 600_000)) {
      while (seed < fights && running.size < together) begin(++seed);
      frames.step(frames.count % 23 ? frame : long);
      idle = seed < fights ? 0 : idle + frame;
      // Gives pending promises and loads a turn between two steps.
      await new Promise(setImmediate);
    }
    expect([...running]).toEqual([]);
    expect(report).not.toHaveBeenCalled();
  },
  600_000,
);
