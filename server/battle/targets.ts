import type { SkillActiveRow } from "#assets/tables/skillActive.ts";
import type { Chance } from "./Chance.ts";
import { type Fighter, weaponSlot } from "./Fighter.ts";

/** The slots of the front row. All others are in the back row. */
const front = [0, 1];

/** The targets that a skill hits now. If a row is empty, the other one is hit. */
export function targetsOf(
  { target, count }: SkillActiveRow,
  actor: Fighter,
  fighters: readonly Fighter[],
  chance: Chance,
): Fighter[] {
  const present = fighters.filter(({ isAlive, pos }) => isAlive && pos !== weaponSlot);
  const friends = present.filter(({ side }) => side === actor.side);
  const enemies = present.filter(({ side }) => side !== actor.side);
  const row = (isFront: boolean) => {
    const there = enemies.filter(({ pos }) => front.includes(pos) === isFront);
    return there.length ? there : enemies;
  };
  const least = (candidates: readonly Fighter[], lifeOf: (fighter: Fighter) => number) =>
    [...candidates].sort((a, b) => lifeOf(a) - lifeOf(b)).slice(0, 1);
  switch (target) {
    case "first": {
      const near = row(true);
      return near.length ? [near[actor.pos % near.length]!] : [];
    }
    case "front":
      return row(true);
    case "back":
      return row(false);
    case "weakest":
      return least(enemies, ({ hp }) => hp);
    case "random":
      return chance.some(enemies, count);
    case "all":
      return enemies;
    case "friends":
      return friends;
    case "hurt":
      return least(friends, ({ hp, hpMax }) => hp - hpMax);
  }
}
