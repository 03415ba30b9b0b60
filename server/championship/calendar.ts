import { Frame } from "#assets/tables/picframe.ts";
import { pvpChampionLocalReward } from "#assets/tables/pvpChampionLocalReward.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, monday } from "#declarations/days.ts";
import { ladder } from "#server/arena/ladder.ts";
import { arrangeFirstLineups } from "#server/arena/lineups.ts";
import { hasLineup } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { sendMail } from "#server/social/mail.ts";
import { giveFrame } from "#server/social/userInfo.ts";
import { Cup, entrants, isTown } from "./Cup.ts";

/** The times of the championships, and who takes part. */

const { CHAMPIONFIGHT } = FightTypeEnum;

/** Tuesday and Thursday at 21:30. */
const openings = [1, 3].map((days) => days * day + 21.5 * 3600);
/** In seconds: how long players can change their lineups before the draw, and guess before each round. */
const pause = 300;

/** The mails about the start of a championship, and those with rewards for places. */
const [invitation, forPlace] = [124, 50];

/** The first players of the arena who have a lineup for the championship. The people of the town always have one. */
export function chosenFrom(players: readonly Player[]): Player[] {
  const chosen: Player[] = [];
  for (const player of players) {
    if (isTown(player)) arrangeFirstLineups(player, CHAMPIONFIGHT);
    if (hasLineup(player, CHAMPIONFIGHT)) chosen.push(player);
    if (chosen.length === entrants) break;
  }
  return chosen;
}

let latest: Cup | undefined;
/** The time of the draw or of the next round. */
let next = 0;
export const nextStep = (): number => next;

/** The latest championship. Undefined until someone has requested one. */
export const knownCup = (): Cup | undefined => latest;

/**
 * Returns the latest championship. The first one that players see is computed as if it took place before they came.
 */
export function currentCup(): Cup {
  if (latest) return latest;
  latest = new Cup(now());
  latest.draw(chosenFrom(ladder().filter(isTown)));
  while (!latest.isOver) latest.fightRound();
  return latest;
}

const listeners: ((cup: Cup) => void)[] = [];

/** Calls a function at the start of a championship (before the draw), after the draw, and after each round. */
export function onStep(hear: (cup: Cup) => void): void {
  listeners.push(hear);
}

function take(cup: Cup, step: () => void): void {
  step();
  next = cup.isOver ? 0 : now() + pause;
  for (const hear of listeners) hear(cup);
  if (cup.isOver) reward(cup);
  else at(next, () => take(cup, () => (cup.isDrawn ? cup.fightRound() : cup.draw(chosenFrom(ladder())))));
}

function begin(): void {
  const cup = new Cup(now());
  take(cup, () => (latest = cup));
  for (const player of chosenFrom(ladder())) sendMail(player, { template: invitation });
}

const semifinalists = 4;

function reward(cup: Cup): void {
  for (const { player, place } of cup.places) {
    const { reward: goods } = pvpChampionLocalReward.rows.find(({ id }) => id === place)!;
    sendMail(player, { template: forPlace, values: [place], goods });
    if (place <= semifinalists) giveFrame(player, Frame.championship);
  }
}

function waitForBegin(): void {
  const week = monday(now());
  const times = [week, week + 7 * day].flatMap((start) => openings.map((opening) => start + opening));
  at(
    times.find((time) => time > now())!,
    () => {
      begin();
      waitForBegin();
    },
  );
}
waitForBegin();
