import { endOfWeek } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { inform, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { every, now } from "#server/core/time.ts";

const { GET_ACTIVITY_LIST_C } = HP_proto.code;

/** Until when an activity runs for a player, in seconds. −1 means for ever, undefined means that it is not running. */
type EndOf = (player: Player) => number | undefined;

const activities = new Map<number, EndOf>();

/**
 * Adds an activity by its number in the column `activityId` of the table `activity`. The client shows its icon while
 * it is running.
 */
export function runActivity(id: number, endOf: EndOf): void {
  activities.set(id, endOf);
}

/** For activities that start again every week. */
export const everyWeek: EndOf = () => endOfWeek(now());

const running = (player: Player) => ({
  Version: 1,
  Activity: [...activities].flatMap(([ActivityId, endOf]) => {
    const LeftTime = endOf(player) ?? 0;
    return LeftTime < 0 || LeftTime > now() ? { ActivityId, StageId: 0, LeftTime } : [];
  }),
});

const told = perPlayer(() => ({ list: "" }));
const listOf = (player: Player) => JSON.stringify(running(player).Activity);

/** Sends the running activities to the client. After the start or end of an activity, this happens within a second. */
export function sendActivities(player: Player): void {
  told(player).list = listOf(player);
  player.push(GET_ACTIVITY_LIST_C, running(player));
}

onEnter(sendActivities);
onNewDay(sendActivities);
every(1, () => {
  for (const player of everybody()) if (told(player).list !== listOf(player)) sendActivities(player);
});
inform(GET_ACTIVITY_LIST_C, running);
