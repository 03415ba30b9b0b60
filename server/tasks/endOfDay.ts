import { endOfDay, endOfWeek } from "#declarations/days.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { atEndOf } from "#server/core/days.ts";
import { now } from "#server/core/time.ts";
import { settleSeason } from "#server/shop/seasonPass.ts";
import { leftForShares } from "#server/social/share.ts";
import { leftForCommission } from "./commission.ts";
import { settleList } from "./tasks.ts";

/** All that was done on a day and not claimed comes in one letter, on Sundays with that of the week. */
atEndOf(endOfDay, (player) => {
  // With the last tokens the commission may be done.
  const tasks = settleList(player, TaskType.PLAYER_DAILY);
  const left = [...tasks, ...leftForCommission(player), ...leftForShares(player)];
  if (endOfDay(now()) === endOfWeek(now())) left.push(...settleList(player, TaskType.PLAYER_WEEK));
  sendLeft(player, "日常事务", left.join());
  // The day may be the last one of the player's season, which all of this still belongs to.
  settleSeason(player);
});
