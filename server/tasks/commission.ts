import { ModuleId } from "#declarations/ModuleId.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { contentsOf, give, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { onSmallClaim } from "./smallClaims.ts";

const kind = 2;
const reward = 9;
/** Says that the reward has been claimed, beside the tokens. */
const claimed = 10_000;

/** Rows of the table `entrust`. */
export enum Place {
  dailyTasks = 1,
  tavern = 6,
}

/** The tokens that a player has found today, by the place where they were. */
const commissionOf = perDay((): Record<number, number> => ({}));

function tellCommission(player: Player): void {
  tell(
    player,
    Const_proto.UpdatePlayerAttrType.UPDATE_CONTRACT_ENTRUST,
    JSON.stringify(commissionOf(player)),
  );
}
onEnter((player) => void (player.json.contractEntrust = commissionOf(player)), Moment.server);
onNewDay(tellCommission);

/** A player has found tokens. */
export function findTokens(player: Player, place: Place, count = 1): void {
  const commission = commissionOf(player);
  commission[place] = (commission[place] ?? 0) + count;
  tellCommission(player);
}

onSmallClaim(kind, (player) => {
  const commission = commissionOf(player);
  if (commission[claimed] || !isOpen(player, ModuleId.COMMISSION)) refuse(ReturnCode.failed);
  commission[claimed] = 1;
  tellCommission(player);
  show(player, give(player, contentsOf(reward)));
});
