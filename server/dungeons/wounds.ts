import type { Wounds } from "#server/battle/Fight.ts";
import type { Player } from "#server/core/Player.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { attributesOfHero } from "#server/services/power.ts";

/** The life of the heroes who are hurt, by their ids. 0 has fallen. */
export type HurtHeroes = Record<string, number>;

/** The life of an unhurt hero. */
export const lifeOf = (player: Player, id: string) =>
  attributesOfHero(player, heroesOf(player).byId.get(id)!).base(202);

/** Keeps how a lineup has come out of a fight, whose end tells the life that is left by slot. */
export function keepWounds(player: Player, hurt: HurtHeroes, ids: readonly string[], left: Wounds): void {
  for (const [slot, life] of Object.entries(left)) {
    const id = ids[Number(slot)]!;
    if (life < lifeOf(player, id)) hurt[id] = life;
    else delete hurt[id];
  }
}

/** Those who have left the player since are forgotten. */
export function forgetStrangers(player: Player, hurt: HurtHeroes): void {
  const { byId } = heroesOf(player);
  for (const id of Object.keys(hurt)) if (!byId.has(id)) delete hurt[id];
}
