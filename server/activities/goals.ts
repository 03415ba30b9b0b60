/*
 * Supplies the common part of weekly activities with goals: the claims, the red dot and the mail
 * for what is left. The caller passes the goals and a function for the number reached, and gets
 * back functions to list and make claims. The ids claimed in the week are the only state kept
 * here, and `isLeft` is the one test behind all three uses.
 */
import type { redNewType } from "#declarations/activities.ts";
import { endOfWeek } from "#declarations/days.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, perWeek } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { everyWeek, runActivity } from "./activities.ts";
import { sendLeft } from "./leftRewards.ts";

interface Goal {
  id: number;
  /** The number that the player must reach. */
  aim: number;
  award: string;
}

/**
 * Runs an activity with rewards for goals within a week. Each can be claimed once. Unclaimed ones are sent by mail.
 */
export function weeklyGoals(
  activity: number,
  dot: redNewType,
  goals: readonly Goal[],
  reached: (player: Player) => number,
) {
  const claimedBy = perWeek(() => ({ ids: [] as number[] }));
  const isLeft = (player: Player, { id, aim }: Goal) =>
    aim <= reached(player) && !claimedBy(player).ids.includes(id);
  const due = (player: Player) => goals.filter((goal) => isLeft(player, goal));
  runActivity(activity, everyWeek);
  // `reached` is asked once more here, so it must still give the number of the week that ends.
  atEndOf(endOfWeek, (player) => {
    sendLeft(
      player,
      activity,
      due(player)
        .map(({ award }) => award)
        .join(),
    );
  });
  onRedDot(dot, (player) => due(player).length > 0);
  return {
    claimed: (player: Player) => claimedBy(player).ids,
    claim(player: Player, id: number): void {
      const goal = goals.find((one) => one.id === id) ?? refuse(ReturnCode.failed);
      if (goal.aim > reached(player)) refuse(ReturnCode.notYet);
      // The aim is known to be reached at this point, so `isLeft` can only fail because the goal
      // was claimed.
      if (!isLeft(player, goal)) refuse(ReturnCode.alreadyTaken);
      claimedBy(player).ids.push(id);
      show(player, give(player, goal.award));
    },
  };
}
