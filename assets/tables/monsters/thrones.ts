import type { MonsterGroupRow } from "../monsterGroup.ts";
import { leadersOf } from "./armies.ts";

/** The guards of the thrones while no player holds them: the leaders of all camps. */

const firstGroup = 52_001;
/**
 * The ranks of the guards. Those of the first throne are as strong as the best players. Those of the last throne are
 * as strong as players who have just unlocked the thrones.
 */
const ranks = [50, 42, 36, 31, 26, 20, 17, 14, 12, 10];

export const guardOfThrone = (throne: number) => firstGroup + throne - 1;

export const throneGuards = ranks.map((rank, index): MonsterGroupRow => {
  const { lv, monsterId } = leadersOf(rank);
  const [front, behind] = [monsterId.slice(0, 2), monsterId.slice(2)];
  // The last hero is the one who sits on the throne. So the order is different for each throne.
  const turn = index % behind.length;
  const places = [...front, ...behind.slice(turn), ...behind.slice(0, turn)];
  return { group: guardOfThrone(index + 1), name: "王座卫队", lv, monsterId: places };
});
