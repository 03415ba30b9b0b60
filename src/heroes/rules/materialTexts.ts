import { getConfigByDefId, type StarRow } from "#services/heroes/heroTables.ts";

/** The requirements for a hero that is consumed. −1 means any. */
export interface ComposeRequirement {
  defId: number;
  camp: number;
  star: number;
}

/** The columns of `cardStar` that list consumed heroes. The numbers are their places in the request for a star. */
export enum ComposeGroupType {
  cardCost = 1,
  otherCostSame,
  otherCostUnSame,
}

/** Some heroes of the same kind that a star needs, and those chosen for them. */
export interface ComposeGroup {
  type: ComposeGroupType;
  needCount: number;
  /** "who_star_count". "who" is the id of a hero, the number of a camp, or 0 for any hero. */
  composeData: string;
  selected: string[];
}

/** Numbers above this are heroes, all others are camps. */
const mostCamps = 10_000;
export const any = -1;

export function heroStarParseCompose(entry: string): ComposeRequirement {
  const [who = 0, star = any] = entry.split("_").map(Number);
  if (who <= 0) return { defId: any, camp: any, star };
  if (who <= mostCamps) return { defId: any, camp: who, star };
  return { defId: who, camp: getConfigByDefId(who)?.camp ?? any, star };
}

/** Adds the groups of one column. */
export function heroStarGetComposeData(text: string, groups: ComposeGroup[], type: ComposeGroupType): void {
  for (const composeData of text.split(",")) {
    const needCount = Number(composeData.split("_")[2] ?? 0);
    if (needCount > 0) groups.push({ type, needCount, composeData, selected: [] });
  }
}

/** The groups of heroes that a star needs, in the order in which they are shown and filled. */
export function groupsOf({ cardCost, otherCostSame, otherCostUnSame }: StarRow): ComposeGroup[] {
  const groups: ComposeGroup[] = [];
  heroStarGetComposeData(cardCost, groups, ComposeGroupType.cardCost);
  heroStarGetComposeData(otherCostSame, groups, ComposeGroupType.otherCostSame);
  heroStarGetComposeData(otherCostUnSame, groups, ComposeGroupType.otherCostUnSame);
  return groups;
}

/** Whether a hero meets the requirements. A card without a camp counts for every camp. */
export function meets(
  hero: { defId: number; star: number },
  { defId, camp, star }: ComposeRequirement,
): boolean {
  if ((defId !== any && defId !== hero.defId) || (star !== any && star !== hero.star)) return false;
  const own = getConfigByDefId(hero.defId)?.camp;
  return camp === any || own === camp || own === 0;
}
