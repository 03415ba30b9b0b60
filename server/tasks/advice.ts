/*
 * Shows each lineup of the table with the heroes a player can activate or has activated, and pays
 * a fixed reward for each activation. Both requests rely on `cardsOf`: its result is the list for
 * the client and also decides whether a hero may be activated. Activations are kept by player and
 * lineup, so a hero in two lineups counts separately in each.
 */
import { strongLineup } from "#assets/tables/strongLineup.ts";
import { HP_proto, type StrongLineUp_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { give, show } from "#server/services/goods.ts";

enum HeroState {
  ready,
  lit,
}

const reward = "10000_1001_10";

/** The heroes that a player has activated, by lineup. */
const litBy = perPlayer(() => new Map<number, Set<number>>());

/** A hero can be activated if the player owns it. It stays active afterwards. */
function cardsOf(player: Player, { id, hero }: (typeof strongLineup.rows)[number]) {
  const owned = new Set([...heroesOf(player).byId.values()].map(({ DefId }) => DefId));
  const lit = litBy(player).get(id) ?? new Set();
  return hero
    .filter((cardId) => lit.has(cardId) || owned.has(cardId))
    .map((cardId): StrongLineUp_proto.StrongLineUpItem => {
      return { id, cardId, state: lit.has(cardId) ? HeroState.lit : HeroState.ready };
    });
}

inform(HP_proto.code.STRONG_LINE_UP_INFO, (player) => ({
  StrongLineUp: strongLineup.rows.map((row) => ({ id: row.id, Cards: cardsOf(player, row) })),
  value: 0,
}));

answer(HP_proto.code.LIGHT_STRONG_LINE_UP, (player, { id, cardId }) => {
  const row = strongLineup.rows.find((lineup) => lineup.id === id) ?? refuse(ReturnCode.failed);
  const card = cardsOf(player, row).find((entry) => entry.cardId === cardId);
  // `card` is undefined if the hero isn't in the lineup or isn't owned. A hero already lit is
  // refused too, so the reward comes once per lineup and hero.
  if (card?.state !== HeroState.ready) refuse(ReturnCode.failed);
  const lit = litBy(player);
  lit.set(id, (lit.get(id) ?? new Set()).add(cardId));
  show(player, give(player, reward));
  return { id, cardId, state: HeroState.lit };
});
