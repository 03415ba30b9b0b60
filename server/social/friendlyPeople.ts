import { guarded } from "#engine/errors.ts";
import { HP_proto } from "#schema/schema.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { inhabitants, often } from "#server/inhabitants/inhabitants.ts";
import { circleOf, firstLevel, hasRoomForFriends, strangersNear } from "./friends.ts";

/** The friendships of the town's people. They accept applications, answer gifts, and also give some first. */

const [accept, refuse] = [1, 2];

function answerFriends(inhabitant: Player): void {
  const { applicants, givers } = circleOf(inhabitant);
  for (const applicant of Array.from(applicants)) {
    const Option = [inhabitant, applicant].every(hasRoomForFriends) ? accept : refuse;
    act(inhabitant, HP_proto.code.FRIEND_ADD_C, { TargetId: applicant.info.PlayerId, Option });
  }
  if (!givers.size) return;
  act(inhabitant, HP_proto.code.FRIEND_RECEIVE_GIFT_ALL_C, {});
  act(inhabitant, HP_proto.code.FRIEND_SEND_GIFT_ALL_C, {});
}
often(5, () => {
  for (const one of inhabitants())
    guarded(`What ${one.info.name} does for friends`, () => answerFriends(one));
});

/** Players with this many friends or open applications get no more applications. */
const enough = { friends: 20, applicants: 3 };

/** Someone of a similar level applies to a player. */
function approach(player: Player): void {
  const { friends, applicants } = circleOf(player);
  if (player.info.level < firstLevel) return;
  if (friends.size >= enough.friends || applicants.size >= enough.applicants) return;
  const somebody = strangersNear(player, 1).find((one) => inhabitants().includes(one));
  if (somebody) act(somebody, HP_proto.code.FRIEND_APPLY_C, { TargetId: player.info.PlayerId });
}
often(60, () => everybody().forEach(approach));

/** One of a player's friends sends a gift. */
function surprise(player: Player): void {
  const friends = inhabitants().filter((one) => circleOf(player).friends.has(one));
  const somebody = friends[Math.floor(Math.random() * friends.length)];
  if (somebody) act(somebody, HP_proto.code.FRIEND_SEND_GIFT_C, { PlayerId: player.info.PlayerId });
}
often(180, () => everybody().forEach(surprise));
