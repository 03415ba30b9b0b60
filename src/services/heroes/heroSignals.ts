/*
 * Chooses sounds by comparing two snapshots of a hero. Take growthOf() before the hero is updated
 * and pass it to signalGrowth() afterwards. The snapshot holds copied values, so later changes to
 * the same record do not alter it.
 */
import type { NewCardData } from "#declarations/NewCardData.ts";
import { signal } from "#shell/sound/signal.ts";

/**
 * Empty places may hold 0, "0", an empty string or undefined.
 */
const isThing = (id: number | string | undefined) => Boolean(id) && id !== "0";

/** A hero's progress and what it wears. */
export function growthOf(hero: NewCardData) {
  const { star, level, step = 0, gemLevel, holdDatas, rune1, rune2, bloodEquips = [] } = hero;
  const training = Object.values(holdDatas).reduce((sum, { holdLv }) => sum + Number(holdLv), 0);
  const things = [rune1?.id, rune2?.id, ...bloodEquips.map(({ id }) => id)];
  const worn = [hero.weapons, hero.head, hero.shoes, hero.clothes, hero.looking, ...things].filter(isThing);
  // All kinds of progress share one sum, so a rise in any of them can play the same sound.
  return { star, level: level + step + gemLevel + training, worn };
}

/** Plays a sound for what has changed since `before` was taken. */
export function signalGrowth(before: ReturnType<typeof growthOf>, hero: NewCardData): void {
  const { star, level, worn } = growthOf(hero);
  if (star > before.star) signal("star_up");
  if (level > before.level) signal("level_up");
  // A swap brings a new id and counts as putting on, even if fewer things are worn.
  if (worn.some((thing) => !before.worn.includes(thing))) signal("put_on");
  else if (worn.length < before.worn.length) signal("take_off");
}
