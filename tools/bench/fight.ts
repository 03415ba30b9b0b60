import type { BattleReport } from "#declarations/BattleReport.ts";
import { simulate } from "#server/battle/Fight.ts";
import { sideOfHeroes } from "#server/battle/sides.ts";
import { inPage } from "./page/openPage.ts";

declare const bench: {
  play(report: BattleReport): Promise<unknown>;
  fight(report: BattleReport): Promise<[number, number]>;
};

/** Heroes with all kinds of weapons and great skills. */
const teams = [
  [10510, 20509, 30505, 40509, 50504, 60504],
  [10511, 20510, 30509, 40511, 50506, 60505],
];
/**
 * By what factor a mid-range phone is slower than this machine. The browser's own throttling is not used, because it
 * stops the page for longer than a frame takes.
 */
const slower = 4;
/** The milliseconds that a frame's script may take on such a phone. */
const budget = 8;

/**
 * A fight of twelve heroes at double speed, with effects and numbers: the time that 95 of 100 frames do not exceed.
 */
export function ratios() {
  const [own, enemies] = teams.map((heroes) => sideOfHeroes(heroes, 5, 100));
  const report = simulate([own!, enemies!], 3);
  return inPage("fight", async (page) => {
    // The first run loads everything.
    await page.evaluate((fight) => bench.play(fight).then(() => 0), report);
    const [ours, theirs] = await page.evaluate((fight) => bench.fight(fight), report);
    return [
      { name: "a frame of a fight of 12: replay / bare pictures", ours, theirs, unit: "ms", aim: 10 },
      {
        name: "the same on a phone: script / budget",
        ours: ours * slower,
        theirs: budget,
        unit: "ms",
        aim: 1,
      },
    ];
  });
}
