import { endOfWeek } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { every, now } from "#server/core/time.ts";

const { GET_ACTIVITY_LIST_C } = HP_proto.code;

/** Until when an activity runs for a player, in seconds: −1 for ever, nothing while it does not run. */
type EndOf = (player: Player) => number | undefined;

const activities = new Map<number, EndOf>();

/** Adds an activity by its number in the column `activityId` of the table `activity`. Its icon is there while it runs. */
export function runActivity(id: number, endOf: EndOf): void {
  activities.set(id, endOf);
}

/** For what begins anew with each week. */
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

/** Tells the client what runs. Within a second he hears by himself that an activity has begun or ended. */
export function sendActivities(player: Player): void {
  told(player).list = listOf(player);
  player.push(GET_ACTIVITY_LIST_C, running(player));
}

onEnter(sendActivities);
onNewDay(sendActivities);
every(1, () => {
  for (const player of everybody()) if (told(player).list !== listOf(player)) sendActivities(player);
});
answer(GET_ACTIVITY_LIST_C, running);
