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
import { awaitsExchange } from "../rules/spareHeroes.ts";
import { fillNamedGroup, takenByOthers } from "../rules/starMaterials.ts";

/** The index of the group for the hero that is raised. */
export const mainHero = 0;

/** How many of the needed heroes the player has, and how many are needed. */
export interface Progress {
  cur: number;
  max: number;
}

/** The heroes needed to raise a hero from its first star to the next. */
export function getCompose(hero: number): ComposeGroup[] {
  const next = getStarConfigByStarId(
    getStarConfigByStarId(getConfigByDefId(hero)?.starBaseDefId ?? 0)?.nextId ?? 0,
  );
  if (!next) return [];
  const groups: ComposeGroup[] = [];
  heroStarGetComposeData(next.cardTarget, groups, mainHero as ComposeGroupType);
  return [...groups, ...groupsOf(next)];
}

/** Counts each hero only once, even if it fits several groups. */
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

/** Returns all heroes that fit, even those that can't be consumed now. A tap on those shows the reason. */
function composeCandidates(groups: readonly ComposeGroup[], index: number): string[] {
  const asked = heroStarParseCompose(groups[index]!.composeData);
  const taken = takenByOthers(groups, index);
  return NewCardService.instance
    .getCards()
    .filter((hero) => !taken.has(hero.id) && meets(hero, asked))
    .map(({ id }) => id);
}

/** Returns the hero with the highest level as the one to raise, even if it is in a lineup. */
function bestMainHero(candidates: readonly string[]): string[] {
  const [best] = candidates
    .filter((id) => !awaitsExchange(id))
    .map((id) => NewCardService.instance.getCardDataById(id)!)
    .sort(HeroBagService.inst.GroupSort1)
    .sort((a, b) => b.level - a.level);
  return best ? [best.id] : [];
}

/**
 * Returns the heroes that can fill a group. The hero to raise and spare copies of a particular hero are chosen
 * automatically.
 */
export function fillSlot(groups: readonly ComposeGroup[], index: number): string[] {
  const candidates = composeCandidates(groups, index);
  const main = groups[mainHero]!;
  if (index !== mainHero) fillNamedGroup(groups[index]!, candidates, main.selected[0]);
  else if (!main.selected.length) main.selected = bestMainHero(candidates);
  return candidates;
}
