import type { NewCardData } from "#declarations/NewCardData.ts";

type Hero = Pick<NewCardData, "camp" | "star" | "type" | "isVoyage">;

/**
 * The requirements of a task. `camps` contains a camp as often as heroes of it are needed. One hero must have the
 * given star. `places` is the size of the team.
 */
export interface Need {
  camps: readonly number[];
  star: number;
  places: number;
}

/** Sorts the strongest heroes first, then by camp. */
export const inOrder = <H extends Hero>(heroes: readonly H[]): H[] =>
  heroes.toSorted((a, b) => b.star - a.star || a.camp - b.camp);

export const hasStar = (team: readonly Hero[], { star }: Need) => team.some((hero) => hero.star >= star);

/**
 * Whether the team meets the requirements. Only the number of heroes counts: two heroes of one needed camp also count
 * for two different camps.
 */
export function isFit(team: readonly Hero[], need: Need): boolean {
  const fitting = team.filter(({ camp }) => need.camps.includes(camp));
  return fitting.length >= need.camps.length && hasStar(team, need);
}

/** Chooses the weakest heroes that meet the requirements, so that the strong ones stay free for harder tasks. */
export function fittingTeam<H extends Hero>(heroes: readonly H[], need: Need): H[] {
  const free = inOrder(heroes.filter(({ type, isVoyage }) => type && !isVoyage));
  const weakest = free.toReversed();
  const withStar = weakest.find(({ camp, star }) => star >= need.star && need.camps.includes(camp));
  const team = withStar ? [withStar] : [];
  const countIn = (camps: readonly number[], camp: number) => camps.filter((one) => one === camp).length;
  for (const hero of weakest) {
    const chosen = team.map(({ camp }) => camp);
    const isMissing = countIn(chosen, hero.camp) < countIn(need.camps, hero.camp);
    if (isMissing && hero !== withStar) team.push(hero);
  }
  const strong = free.find(({ star }) => star >= need.star);
  if (strong && !hasStar(team, need)) team.push(strong);
  return team.slice(0, need.places).toSorted((a, b) => b.star - a.star);
}
