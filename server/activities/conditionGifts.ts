import { conditionGift, type ConditionGiftRow } from "#assets/tables/conditionGift.ts";
import { HP_proto } from "#schema/schema.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { afterEach, onEnter } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { sell } from "#server/shop/payments.ts";

const { PUSH_CONDITION_GIFT_DATA } = HP_proto.code;

const starsOf = (player: Player) =>
  new Map([...heroesOf(player).byId].map(([id, hero]) => [id, getStarConfigByStarId(hero.StarDefId)!.star]));

/** The stars of the heroes that a player has from the start. The next hero with as many stars counts as the first. */
const firstStarsOf = perPlayer(starsOf);

function isReached(player: Player, { conditionType, conditionValue }: ConditionGiftRow): boolean {
  if (conditionType === 1) return player.info.level >= conditionValue;
  const star = conditionType - 199;
  const before = firstStarsOf(player);
  return [...starsOf(player)].some(([id, now]) => now >= star && (before.get(id) ?? 0) < star);
}

/**
 * All packs that were ever offered to each player, with the ends of the offers in seconds (0 if the pack was bought).
 * Heroes from the start don't trigger offers.
 */
const offersOf = perPlayer(
  (player) =>
    new Map<number, number>(
      conditionGift.rows.filter((row) => isReached(player, row)).map(({ id }) => [id, 0] as const),
    ),
);

function send(player: Player, packs: Iterable<readonly [number, number]>, value: 0 | 1): void {
  const conditionData = [...packs]
    .filter(([, endTime]) => endTime > now())
    .map(([conditionGiftId, endTime]) => ({ conditionGiftId, endTime }));
  player.push(PUSH_CONDITION_GIFT_DATA, { conditionData, value });
}

/** Ends the offer of a pack after its payment, so that it is not offered again. */
export function endPack(player: Player, goodsId: string): void {
  const row = conditionGift.rows.find((one) => one.goodsId === goodsId);
  if (row) offersOf(player).set(row.id, 0);
  send(player, offersOf(player), 0);
}

for (const { id, goodsId, price, award: goods } of conditionGift.rows) {
  const left = (player: Player) => Number((offersOf(player).get(id) ?? 0) > now());
  sell(goodsId, { price, goods, left, deliver: (player) => endPack(player, goodsId) });
}

onEnter((player) => send(player, offersOf(player), 0));

afterEach((player) => {
  const offers = offersOf(player);
  const fresh = conditionGift.rows
    .filter((row) => !offers.has(row.id) && isReached(player, row))
    .map(({ id, time }) => [id, now() + 60 * time] as const);
  for (const [id, end] of fresh) offers.set(id, end);
  if (fresh.length) send(player, fresh, 1);
});
