import { endOfDay, endOfWeek } from "#declarations/days.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { atEndOf } from "#server/core/days.ts";
import { now } from "#server/core/time.ts";
import { settleSeason } from "#server/shop/seasonPass.ts";
import { leftForShares } from "#server/social/share.ts";
import { leftForCommission } from "./commission.ts";
import { settleList } from "./tasks.ts";

/**
 * Sends everything that was done on this day but not claimed in one mail. On Sundays it also contains the rewards of
 * the week.
 */
atEndOf(endOfDay, (player) => {
  // The last tokens may complete the commission.
  const tasks = settleList(player, TaskType.PLAYER_DAILY);
  const left = [...tasks, ...leftForCommission(player), ...leftForShares(player)];
  if (endOfDay(now()) === endOfWeek(now())) left.push(...settleList(player, TaskType.PLAYER_WEEK));
  sendLeft(player, "日常事务", left.join());
  // This may be the last day of the player's season. So the season must be closed after the rewards above.
  settleSeason(player);
});
