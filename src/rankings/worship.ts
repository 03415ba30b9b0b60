import type { Button } from "#kit/Button.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The ranking of power among those that have worship. */
export const powerBoard = 1;

/** Players look up to three others a day in each ranking that has it. */
const mostADay = 3;

export const isAllWorshipped = (ids: readonly number[]): boolean => ids.length >= mostADay;

export const worshipsLeft = (ids: readonly number[]): string =>
  `${Math.max(0, mostADay - ids.length)}/${mostADay}`;

/** Lets a button say whether the player can still look up to somebody. Nobody does so to himself. */
export function showWorship(button: Button, player: number | undefined, ids: readonly number[]): void {
  const isDone = player !== undefined && ids.includes(player);
  button.title = isDone ? "已膜拜" : "膜 拜";
  button.enabled = !isDone && !isAllWorshipped(ids) && player !== MyData.user.id;
}
