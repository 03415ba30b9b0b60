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
/** Says that the reward has been claimed, beside the tokens. */
const claimed = 10_000;

/** Rows of the table `entrust`. */
export enum Place {
  dailyTasks = 1,
  planets,
  dailyPacks,
  supplyShop,
  worldBoss,
  tavern,
}

/** How often something is found where nothing is certain. */
const luck = 0.3;
/** All that is certain, together. */
const needed = entrust.rows.reduce((sum, { material }) => sum + material, 0);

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

/** A player has done something at a place where tokens may lie. What is certain there is found with the first deeds of a day. */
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

/** What today's tokens have earned and the player has not taken. */
export const leftForCommission = (player: Player): string[] =>
  waits(player) && isComplete(player) ? [goodsIn(reward)] : [];

onSmallClaim(kind, (player) => {
  if (!waits(player)) refuse(ReturnCode.failed);
  if (!isComplete(player)) refuse(ReturnCode.tokensMissing);
  commissionOf(player)[claimed] = 1;
  tellCommission(player);
  show(player, give(player, contentsOf(reward)));
});
