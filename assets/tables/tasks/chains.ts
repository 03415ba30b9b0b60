import type { Deed } from "../taskType.ts";
import type { Gift } from "./gifts.ts";

/** Chains of achievements. When the player claims a step, the next one appears. */
export const chains: readonly (readonly [deed: Deed, gift: Gift, aims: readonly number[]])[] = [
  ["stage", "bars", [10, 20, 30, 50, 70, 100, 130, 160, 200, 250, 300, 400, 500, 600, 800, 1000, 1200, 1500]],
  ["playerLevel", "bars", [10, 15, 20, 25, 30, 35, 40, 50, 60, 80, 100]],
  ["heroLevel", "diamonds", [20, 30, 40, 50, 60, 80, 100, 120, 150, 200, 250]],
  ["logins", "bars", [2, 3, 5, 7, 10, 14, 21, 30, 45, 60, 100]],
  ["heroes", "experience", [15, 20, 30, 40, 50, 60, 80, 100]],
  ["handbook", "diamonds", [10, 15, 20, 25, 30, 40, 50, 60]],
  ["equipment", "diamonds", [4, 8, 16, 24, 32, 48, 64, 80]],
  ["starUps", "contracts", [1, 3, 5, 10, 20, 30, 50, 80]],
  ["trainings", "experience", [5, 20, 50, 100, 200, 500, 1000, 2000]],
  ["dismissals", "experience", [10, 30, 60, 100, 200, 300, 500]],
  ["draws", "contracts", [5, 15, 30, 60, 100, 200, 300, 500, 1000]],
  ["highDraws", "bars", [3, 10, 20, 40, 80, 150, 300, 500]],
  ["friendDraws", "experience", [5, 15, 30, 60, 100, 200, 300, 500]],
  ["campDraws", "diamonds", [3, 10, 20, 40, 80, 150, 300]],
  ["drawn5", "contracts", [1, 3, 6, 10, 20, 30, 50, 80]],
  ["income", "diamonds", [5, 15, 30, 60, 100, 200, 400, 800]],
  ["quickExploration", "experience", [3, 7, 14, 30, 60, 100, 200, 400]],
  ["forged", "diamonds", [5, 15, 40, 80, 150, 300, 600, 1000]],
  ["weaponLevels", "experience", [5, 20, 50, 100, 200, 400, 800]],
  ["shop51", "bars", [3, 7, 15, 30, 60, 100, 200]],
  ["friends", "experience", [1, 3, 5, 10, 20, 30, 50]],
  ["friendGifts", "diamonds", [5, 20, 60, 150, 300, 600, 1500]],
  ["chats", "experience", [1, 10, 30, 100, 300]],
  ["tavernTasks", "bars", [2, 8, 20, 40, 80, 150, 300, 600]],
];
