import { endOfDay, endOfWeek } from "#declarations/days.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { atEndOf } from "#server/core/days.ts";
import { now } from "#server/core/time.ts";
import { leftForShares } from "#server/social/share.ts";
import { leftForCommission } from "./commission.ts";
import { leftIn } from "./tasks.ts";

/** All that was done on a day and not claimed comes in one letter, on Sundays with that of the week. */
atEndOf(endOfDay, (player) => {
  const tasks = leftIn(player, TaskType.PLAYER_DAILY);
  const left = [...tasks, ...leftForCommission(player), ...leftForShares(player)];
  if (endOfDay(now()) === endOfWeek(now())) left.push(...leftIn(player, TaskType.PLAYER_WEEK));
  sendLeft(player, "日常事务", left.join());
});
