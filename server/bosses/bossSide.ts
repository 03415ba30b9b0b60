import type { Side } from "#server/battle/Fight.ts";
import { sideOfMonsters } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";

interface Boss {
  level: number;
  /** The remaining life and the full life. */
  hp: number;
  whole: number;
  /** The strength, as a share of that of its monster group. */
  share: number;
}

/** A boss whose life is shared by all fights. Its figure and skills come from a monster group. */
export function bossSide(group: number, { level, hp, whole, share }: Boss): Side {
  const { team, combatants } = sideOfMonsters(group);
  const asStrong = combatants.map((one) => {
    const { atk, def } = one.strength;
    const strength = {
      ...one.strength,
      hp: whole,
      atk: Math.ceil(atk * share),
      def: Math.ceil(def * share),
    };
    return { ...one, unit: { ...one.unit, level }, hp, strength };
  });
  return { team: { ...team, level }, combatants: asStrong };
}

/** The damage that a fight has caused. */
export const lostIn = (hp: number, left: Readonly<Record<number, number>>): number =>
  hp - Object.values(left).reduce((sum, life) => sum + life, 0);

/** Estimates the damage of a fight that nobody watches. */
export const guessedHurt = ({ info }: Player): number =>
  Math.round(Number(info.combat) * (60 + 80 * Math.random()));
