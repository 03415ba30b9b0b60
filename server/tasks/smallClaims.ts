import { Enumcommon } from "#declarations/Enumcommon.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { contentsOf, give, show } from "#server/services/goods.ts";
import { constant } from "#server/services/constants.ts";

type Claim = (player: Player, value: number) => void;
const claims = new Map<number, Claim>();

/** Adds a reward that the client requests only by its kind, with `net.extraClientSend`. */
export function onSmallClaim(kind: number, claim: Claim): void {
  claims.set(kind, claim);
}

answer(NetConst.GW_CLIENT_SMALL_CLAIM, (player, { kind, value }) => {
  const claim = claims.get(kind) ?? refuse(ReturnCode.failed);
  claim(player, value);
});

// The reward for new players. The client shows it by itself, if at all.

function welcome(player: Player): void {
  if (player.jsonExt.newPlayerReward) refuse(ReturnCode.failed);
  player.jsonExt.newPlayerReward = 1;
  give(player, constant<string>(Enumcommon.ID_150005));
}
answer(HP_proto.code.GET_GUIDE_AWARD, welcome);
// The tutorial requests this again to be sure, maybe before it has got the answer to the first request.
onSmallClaim(3, (player) => {
  if (!player.jsonExt.newPlayerReward) welcome(player);
});

// The assistant's daily chest

const chestOf = perDay(() => ({ isTaken: false }));

onEnter((player) => {
  player.jsonExt.secretaryReward = Number(chestOf(player).isTaken);
}, Moment.server);

onSmallClaim(6, (player) => {
  const chest = chestOf(player);
  if (chest.isTaken) refuse(ReturnCode.failed);
  chest.isTaken = true;
  show(player, give(player, contentsOf(constant(Enumcommon.ID_32901))));
});
