import { getConfigByDefId, type StarRow } from "#services/heroes/heroTables.ts";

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
export const any = -1;

export function heroStarParseCompose(entry: string): ComposeRequirement {
  const [who = 0, star = any] = entry.split("_").map(Number);
  if (who <= 0) return { defId: any, camp: any, star };
  if (who <= mostCamps) return { defId: any, camp: who, star };
  return { defId: who, camp: getConfigByDefId(who)?.camp ?? any, star };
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

/** Whether a hero is what is asked for. A card without a camp stands in for every one. */
export function meets(
  hero: { defId: number; star: number },
  { defId, camp, star }: ComposeRequirement,
): boolean {
  if ((defId !== any && defId !== hero.defId) || (star !== any && star !== hero.star)) return false;
  const own = getConfigByDefId(hero.defId)?.camp;
  return camp === any || own === camp || own === 0;
}
