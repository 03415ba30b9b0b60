/*
 * Keeps the handbook entries of the heroes that a player has owned, and gives the reward of each
 * entry once. It starts with the heroes at hand and grows with each new one; entries stay when a
 * hero is gone.
 */
import { cardCollection } from "#assets/tables/cardCollection.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { heroesOf, onHero } from "./heroes.ts";
import { onProgress } from "#server/tasks/deeds.ts";

/** The heroes that a player has ever owned, as entries of the handbook, and those whose reward was taken. */
const handbookOf = perPlayer((player) => ({
  owned: new Set([...heroesOf(player).byId.values()].flatMap(({ DefId }) => entryOf(DefId)?.id ?? [])),
  taken: new Set<number>(),
}));

const entryOf = (hero: number) => cardCollection.rows.find(({ cardId }) => cardId === hero);

const record = (player: Player) => {
  const { owned, taken } = handbookOf(player);
  return { cardIds: [...owned], getAwardIds: [...taken], value: 0 };
};
const tell = (player: Player) => player.push(HP_proto.code.CARD_AWARAD_S, record(player));

onEnter(tell);
onProgress("handbook", (player) => handbookOf(player).owned.size);

onHero((player, hero) => {
  const entry = entryOf(hero);
  const { owned } = handbookOf(player);
  // Heroes without an entry and repeated ones change nothing, so the client isn't told either.
  if (!entry || owned.has(entry.id)) return;
  owned.add(entry.id);
  tell(player);
});

answer(HP_proto.code.CARD_AWARD_GET_C, (player, { cardId }) => {
  const { owned, taken } = handbookOf(player);
  // A refusal throws, so nothing below runs. The entry is marked before the goods are given, so
  // that a second request fails.
  if (!owned.has(cardId) || taken.has(cardId)) refuse(ReturnCode.failed);
  taken.add(cardId);
  tell(player);
  show(player, give(player, cardCollection.rows.find(({ id }) => id === cardId)!.award));
  return record(player);
});
