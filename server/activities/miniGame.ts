import { activityQQ } from "#assets/tables/activityQQ.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";

/**
 * Rewards for actions on the mini-game platform. Each can be claimed once. Only the platform knows whether the player
 * has done them.
 */

const takenBy = perPlayer(() => new Set<number>());
const taken = 1;

onEnter((player) => {
  const ActivityQQ = [...takenBy(player)].map((id) => ({ id, state: taken }));
  player.push(HP_proto.code.PUSH_QQ_REWARD_INFO_VALUE, { ActivityQQ });
});

answer(HP_proto.code.GET_QQ_REWARD, (player, { id }) => {
  const { reward } = activityQQ.rows.find((row) => row.id === id) ?? refuse(ReturnCode.failed);
  if (takenBy(player).has(id)) refuse(ReturnCode.alreadyTaken);
  takenBy(player).add(id);
  show(player, give(player, reward));
  return { id, state: taken };
});
