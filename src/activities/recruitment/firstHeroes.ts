import { system } from "#engine/device.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The heroes of the first days: which tasks are done, and whose hero was taken. */

export const tasks = [1, 2, 3] as const;
export type Task = (typeof tasks)[number];
/** The task that asks for the monthly card. */
const card: Task = 3;
/** What comes when all heroes of the tasks were taken. */
export const last = 4;

type Signs = Readonly<Partial<Record<`${"sign" | "reward"}${number}`, number>>>;
const signs = (): Signs => MyData.user?.json?.getHeroActivity ?? {};

export const isTaken = (reward: number): boolean => Number(signs()[`reward${reward}`]) > 0;

/** Whether a hero waits to be taken. */
export function isReady(reward: number): boolean {
  if (isTaken(reward)) return false;
  return reward === last ? tasks.every(isTaken) : Number(signs()[`sign${reward}`]) > 0;
}

/** Where no monthly card is sold, only who has one already can have the hero of that task, and the last one. */
export const areAllOffered = (): boolean => system() !== "iOS" || isReady(card) || isTaken(card);

/** The dot of a hero who can be taken. */
export const dotOf = (reward: number): string => `V_RECIVE_${reward}`;

export function lightHeroes(): void {
  for (const reward of [...tasks, last]) RedMgr.updateValue(dotOf(reward), isReady(reward));
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    getHeroActivity?: Signs;
  }
}
