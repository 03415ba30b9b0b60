import { system } from "#engine/device.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The heroes for the tasks of the first days: which tasks are done, and which heroes were taken. */

export const tasks = [1, 2, 3] as const;
export type Task = (typeof tasks)[number];
/** The task for which the player needs a monthly card. */
const card: Task = 3;
/** The id of the hero for taking all others. */
export const last = 4;

type Signs = Readonly<Partial<Record<`${"sign" | "reward"}${number}`, number>>>;
const signs = (): Signs => MyData.user?.json?.getHeroActivity ?? {};

export const isTaken = (reward: number): boolean => Number(signs()[`reward${reward}`]) > 0;

/** Whether there is a hero that can be taken. */
export function isReady(reward: number): boolean {
  if (isTaken(reward)) return false;
  return reward === last ? tasks.every(isTaken) : Number(signs()[`sign${reward}`]) > 0;
}

/**
 * If monthly cards are not sold, only players who already have one can get the hero for that task, and the last one.
 */
export const areAllOffered = (): boolean => system() !== "iOS" || isReady(card) || isTaken(card);

/** The red dot for a hero that can be taken. */
export const dotOf = (reward: number): string => `V_RECIVE_${reward}`;

export function lightHeroes(): void {
  for (const reward of [...tasks, last]) RedMgr.updateValue(dotOf(reward), isReady(reward));
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    getHeroActivity?: Signs;
  }
}
