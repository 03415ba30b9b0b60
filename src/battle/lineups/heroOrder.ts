import { classNamed } from "#declarations/classes.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { powerOf } from "./lineupPower.ts";
import type { LineupCard } from "./records.ts";

const levelOf = ({ resonancelevel, level = 0 }: LineupCard) => resonancelevel || level;
const byPower = (one: LineupCard, other: LineupCard) => (other.power ?? 0) - (one.power ?? 0);

/** 0 for heroes who fight in the front row, 1 for others. */
export const rowOf = ({ defId = 0 }: LineupCard) => getConfigByDefId(defId)?.location ?? 1;

/** The order of heroes in a lineup screen: by star, level and camp, the highest first. */
export function inOrder(cards: readonly LineupCard[]): LineupCard[] {
  const ranks = new Map(cards.map((card) => [card, ranksOf(card)]));
  return cards.toSorted((one, other) => {
    const [first, second] = [ranks.get(one)!, ranks.get(other)!];
    const differing = first.findIndex((rank, index) => rank !== second[index]);
    return differing < 0 ? 0 : second[differing] - first[differing];
  });
}

function ranksOf(card: LineupCard): number[] {
  const { id, defId = 0, star = 0, camp = 0 } = card;
  const isMain = classNamed("HeroCultivateData").hasInMainStory(id ? String(id) : null);
  return [star, levelOf(card), camp, Number(isMain), defId];
}

const places = 6;

/**
 * The strongest heroes for the six places: first those for the front row, and in each row the strongest first. Their
 * stars together do not exceed the limit.
 */
export function strongestTeam(cards: readonly LineupCard[], mostStars = Infinity): LineupCard[] {
  const strongest = cards.toSorted(byPower);
  const team = mostStars < Infinity ? within(mostStars, strongest, places) : strongest.slice(0, places);
  return team.toSorted((one, other) => rowOf(one) - rowOf(other) || byPower(one, other));
}

/** Finds the strongest combination among a few heroes. */
function within(stars: number, [first, ...others]: readonly LineupCard[], places: number): LineupCard[] {
  if (!first || !places) return [];
  const without = within(stars, others, places);
  const { star = 0 } = first;
  if (star > stars) return without;
  const including = [first, ...within(stars - star, others, places - 1)];
  return powerOf(including) > powerOf(without) ? including : without;
}
