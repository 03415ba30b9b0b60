import { HP_proto } from "#schema/schema.ts";
import { answer, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";

const { GET_ACTIVITY_LIST_C } = HP_proto.code;

/** Until when an activity runs for a player, in seconds: −1 for ever, nothing while it does not run. */
type EndOf = (player: Player) => number | undefined;

const activities = new Map<number, EndOf>();

/** Adds an activity by its number in the column `activityId` of the table `activity`. Its icon is there while it runs. */
export function runActivity(id: number, endOf: EndOf): void {
  activities.set(id, endOf);
}

const running = (player: Player) => ({
  Version: 1,
  Activity: [...activities].flatMap(([ActivityId, endOf]) => {
    const LeftTime = endOf(player);
    return LeftTime === undefined ? [] : { ActivityId, StageId: 0, LeftTime };
  }),
});

/** Tells the client when an activity has begun or ended. */
export function sendActivities(player: Player): void {
  player.push(GET_ACTIVITY_LIST_C, running(player));
}

onEnter(sendActivities);
onNewDay(sendActivities);
answer(GET_ACTIVITY_LIST_C, running);
