import type { Side } from "#server/battle/Fight.ts";
import { sideOfMonsters } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";

interface Boss {
  level: number;
  /** What it has left, and had. */
  hp: number;
  whole: number;
  /** How strong it is, as a share of what its group can do. */
  share: number;
}

/** A boss whose life belongs to everybody: its group lends it figure and skills. */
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

/** What a fight has cost it. */
export const lostIn = (hp: number, left: Readonly<Record<number, number>>): number =>
  hp - Object.values(left).reduce((sum, life) => sum + life, 0);

/** About what a fight would cost a boss, where nobody is there to see one. */
export const guessedHurt = ({ info }: Player): number =>
  Math.round(Number(info.combat) * (60 + 80 * Math.random()));
