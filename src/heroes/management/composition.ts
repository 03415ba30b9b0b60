import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { HeroBagService } from "../bag/HeroBagService.ts";
import {
  type ComposeGroup,
  ComposeGroupType,
  groupsOf,
  heroStarGetComposeData,
  heroStarParseCompose,
  meets,
} from "../rules/materialTexts.ts";
import { takenByOthers } from "../rules/starMaterials.ts";

/** The group of the hero that is raised itself. */
export const mainHero = 0;

/** How many of the heroes that a composition takes are there. */
export interface Progress {
  cur: number;
  max: number;
}

/** What it takes to raise a hero from the star with which it comes. */
export function getCompose(hero: number): ComposeGroup[] {
  const next = getStarConfigByStarId(
    getStarConfigByStarId(getConfigByDefId(hero)?.starBaseDefId ?? 0)?.nextId ?? 0,
  );
  if (!next) return [];
  const groups: ComposeGroup[] = [];
  heroStarGetComposeData(next.cardTarget, groups, mainHero as ComposeGroupType);
  return [...groups, ...groupsOf(next)];
}

/** Nobody counts twice. */
export function progressOf(groups: readonly ComposeGroup[]): Progress {
  const service = NewCardService.instance;
  const counted: string[] = [];
  for (const { type, composeData, needCount } of groups) {
    const { defId, camp, star } = heroStarParseCompose(composeData);
    const isNamed = type <= ComposeGroupType.cardCost;
    const found = isNamed
      ? service.getComposeCardIdByDefId(defId, star, needCount, counted)
      : service.getComposeCardIdByCampAndStar(Math.max(0, camp), star, needCount, counted);
    counted.push(...found);
  }
  return { cur: counted.length, max: groups.reduce((sum, { needCount }) => sum + needCount, 0) };
}

/** All that fit, also those that can't be given up now: who taps them hears why. */
export function composeCandidates(groups: readonly ComposeGroup[], index: number): string[] {
  const asked = heroStarParseCompose(groups[index]!.composeData);
  const taken = takenByOthers(groups, index);
  return NewCardService.instance
    .getCards()
    .filter((hero) => !taken.has(hero.id) && meets(hero, asked))
    .map(({ id }) => id);
}

/** Whom to raise when no copy is spare: the highest one, even if it fights. */
export function bestMainHero({ composeData }: ComposeGroup): string | undefined {
  const asked = heroStarParseCompose(composeData);
  const [best] = NewCardService.instance
    .getNormalCards()
    .filter((hero) => meets(hero, asked))
    .sort(HeroBagService.inst.GroupSort1)
    .sort((a, b) => b.level - a.level);
  return best?.id;
}
