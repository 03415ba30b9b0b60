import { entrust } from "#assets/tables/entrust.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { contentsOf, give, goodsIn, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { onSmallClaim } from "./smallClaims.ts";

const kind = 2;
const reward = 9;
/** The key among the tokens that means that the reward was claimed. */
const claimed = 10_000;

/** The ids of rows in the table `entrust`. */
export enum Place {
  dailyTasks = 1,
  planets,
  dailyPacks,
  supplyShop,
  worldBoss,
  tavern,
}

/** The chance to find tokens at places where they are not certain. */
const luck = 0.3;
/** The total of all certain tokens. */
const needed = entrust.rows.reduce((sum, { material }) => sum + material, 0);

/** The tokens that a player has found today, by place. */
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

/**
 * Called when a player has done something at a place with tokens. The certain ones are found with the first actions of
 * a day.
 */
export function searchTokens(player: Player, place: Place): void {
  const commission = commissionOf(player);
  const before = commission[place] ?? 0;
  const { type, material } = entrust.rows.find(({ id }) => id === place)!;
  if (type ? Math.random() >= luck : before >= material) return;
  commission[place] = before + 1;
  tellCommission(player);
}

const waits = (player: Player) => !commissionOf(player)[claimed] && isOpen(player, ModuleId.COMMISSION);
const isComplete = (player: Player) =>
  Object.values(commissionOf(player)).reduce((sum, count) => sum + count, 0) >= needed;

/** The reward for today's tokens, if the player has not claimed it. */
export const leftForCommission = (player: Player): string[] =>
  waits(player) && isComplete(player) ? [goodsIn(reward)] : [];

onSmallClaim(kind, (player) => {
  if (!waits(player)) refuse(ReturnCode.failed);
  if (!isComplete(player)) refuse(ReturnCode.tokensMissing);
  commissionOf(player)[claimed] = 1;
  tellCommission(player);
  show(player, give(player, contentsOf(reward)));
});
