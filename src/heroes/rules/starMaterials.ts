import type { NewCardData } from "#declarations/NewCardData.ts";
import type { StarRow } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";

/** What a hero has to be to count as material; −1 stands for any. */
export interface ComposeRequirement {
  defId: number;
  camp: number;
  star: number;
}

/** The columns of `cardStar` that name heroes as material, by their place in the star-up request. */
export enum ComposeGroupType {
  cardCost = 1,
  otherCostSame,
  otherCostUnSame,
}

/** Heroes that a star asks for, and those that were chosen. */
export interface ComposeGroup {
  type: ComposeGroupType;
  needCount: number;
  /** "who_star_count": a hero by its id, a camp by its number, or 0 for any. */
  composeData: string;
  selected: string[];
}

/** Numbers above this are heroes, those below it camps. */
const mostCamps = 10_000;
const any = -1;

export function heroStarParseCompose(entry: string): ComposeRequirement {
  const [who = 0, star = any] = entry.split("_").map(Number);
  if (who <= 0) return { defId: any, camp: any, star };
  if (who <= mostCamps) return { defId: any, camp: who, star };
  return { defId: who, camp: NewCardService.instance.getConfigByDefId(who)?.camp ?? any, star };
}

/** Adds the groups of a column. */
export function heroStarGetComposeData(text: string, groups: ComposeGroup[], type: ComposeGroupType): void {
  for (const composeData of text.split(",")) {
    const needCount = Number(composeData.split("_")[2] ?? 0);
    if (needCount > 0) groups.push({ type, needCount, composeData, selected: [] });
  }
}

/** The groups that a star asks for, in the order in which they are shown and filled. */
export function groupsOf({ cardCost, otherCostSame, otherCostUnSame }: StarRow): ComposeGroup[] {
  const groups: ComposeGroup[] = [];
  heroStarGetComposeData(cardCost, groups, ComposeGroupType.cardCost);
  heroStarGetComposeData(otherCostSame, groups, ComposeGroupType.otherCostSame);
  heroStarGetComposeData(otherCostUnSame, groups, ComposeGroupType.otherCostUnSame);
  return groups;
}

/**
 * The heroes that may fill a group: not the one that is raised, none that is locked or chosen for another group. A hero in
 * a lineup or a resonance cell may; only what is chosen by itself passes it over.
 */
export function heroStarUpGetHeroItems(
  groups: readonly ComposeGroup[],
  raised: string,
  index: number,
  defId: number,
  camp: number,
  star: number,
): string[] {
  const taken = new Set(groups.flatMap(({ selected }, place) => (place === index ? [] : selected)));
  const fits = (hero: NewCardData) =>
    hero.id !== raised &&
    !(hero.lock > 0) &&
    !taken.has(hero.id) &&
    (defId === any || defId === hero.defId) &&
    (star === any || star === hero.star) &&
    (camp === any || fitsCamp(hero, camp));
  return NewCardService.instance
    .getCards()
    .filter(fits)
    .map(({ id }) => id);
}

/** A card without a camp stands in for every one. */
function fitsCamp({ defId }: NewCardData, camp: number): boolean {
  const own = NewCardService.instance.getConfigByDefId(defId)?.camp;
  return own === camp || own === 0;
}

/** The candidates of a group by its own text. */
export function candidatesOf(groups: readonly ComposeGroup[], raised: string, index: number): string[] {
  const { defId, camp, star } = heroStarParseCompose(groups[index]!.composeData);
  return heroStarUpGetHeroItems(groups, raised, index, defId, camp, star);
}

/** Fills the groups one after the other with the first heroes that fit. False as soon as one can't be filled. */
export function fillGroups(groups: readonly ComposeGroup[], raised: string): boolean {
  return groups.every((group, index) => {
    const candidates = candidatesOf(groups, raised, index);
    if (candidates.length < group.needCount) return false;
    group.selected = candidates.slice(0, group.needCount);
    return true;
  });
}

/**
 * Fills a group that asks for one particular hero, as far as there are copies that nobody misses: in no lineup and in no
 * resonance cell.
 */
export function onAutoSetTargetCard(groups: readonly ComposeGroup[], raised: string, index: number): void {
  const group = groups[index]!;
  if (heroStarParseCompose(group.composeData).defId === any) return;
  const isSpare = (id: string) => {
    const hero = NewCardService.instance.getCardDataById(id)!;
    return !hero.isFight && !hero.resonancelevel && !group.selected.includes(id);
  };
  const spare = candidatesOf(groups, raised, index).filter(isSpare);
  group.selected = [
    ...group.selected,
    ...spare.slice(0, Math.max(0, group.needCount - group.selected.length)),
  ];
}
