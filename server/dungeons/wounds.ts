import type { Wounds } from "#server/battle/Fight.ts";
import type { Player } from "#server/core/Player.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { attributesOfHero } from "#server/services/power.ts";

/** The remaining life of injured heroes, by their ids. 0 means fallen. */
export type HurtHeroes = Record<string, number>;

/** The life of an uninjured hero. */
export const lifeOf = (player: Player, id: string) =>
  attributesOfHero(player, heroesOf(player).byId.get(id)!).base(202);

/** Stores the remaining life of a lineup after a fight, which reports it by slot. */
export function keepWounds(player: Player, hurt: HurtHeroes, ids: readonly string[], left: Wounds): void {
  for (const [slot, life] of Object.entries(left)) {
    const id = ids[Number(slot)]!;
    if (life < lifeOf(player, id)) hurt[id] = life;
    else delete hurt[id];
  }
}

/** Removes heroes that the player no longer owns. */
export function forgetStrangers(player: Player, hurt: HurtHeroes): void {
  const { byId } = heroesOf(player);
  for (const id of Object.keys(hurt)) if (!byId.has(id)) delete hurt[id];
}
