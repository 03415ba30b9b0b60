import type { NewCardData } from "#declarations/NewCardData.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { bondOf, spareHeroes } from "./spareHeroes.ts";
import { any, type ComposeGroup, heroStarParseCompose, meets } from "./materialTexts.ts";

/** The heroes that are chosen for the other groups. */
export const takenByOthers = (groups: readonly ComposeGroup[], index: number): ReadonlySet<string> =>
  new Set(groups.flatMap(({ selected }, place) => (place === index ? [] : selected)));

/**
 * Returns the heroes that can fill a group. It leaves out the raised hero, locked heroes and those chosen for another
 * group. Heroes in a lineup or a resonance cell are included; only the automatic choice skips them.
 */
export function heroStarUpGetHeroItems(
  groups: readonly ComposeGroup[],
  raised: string,
  index: number,
  defId: number,
  camp: number,
  star: number,
): string[] {
  const taken = takenByOthers(groups, index);
  const fits = (hero: NewCardData) =>
    hero.id !== raised && !(hero.lock > 0) && !taken.has(hero.id) && meets(hero, { defId, camp, star });
  return NewCardService.instance
    .getCards()
    .filter(fits)
    .map(({ id }) => id);
}

/** The heroes that meet the requirements of a group. */
export function candidatesOf(groups: readonly ComposeGroup[], raised: string, index: number): string[] {
  const { defId, camp, star } = heroStarParseCompose(groups[index]!.composeData);
  return heroStarUpGetHeroItems(groups, raised, index, defId, camp, star);
}

/** Fills the groups in their order with the first heroes that fit. Returns false if a group can't be filled. */
export function fillGroups(groups: readonly ComposeGroup[], raised: string): boolean {
  return groups.every((group, index) => {
    const candidates = candidatesOf(groups, raised, index).filter((id) => bondOf(id) === undefined);
    if (candidates.length < group.needCount) return false;
    group.selected = candidates.slice(0, group.needCount);
    return true;
  });
}

/** If a group asks for one particular hero, fills it with spare copies as far as there are any. */
export function onAutoSetTargetCard(groups: readonly ComposeGroup[], raised: string, index: number): void {
  fillNamedGroup(groups[index]!, candidatesOf(groups, raised, index), raised);
}

/** Only the player can choose heroes whose level is higher than that of the raised one. */
export function fillNamedGroup(group: ComposeGroup, candidates: readonly string[], raised = ""): void {
  if (heroStarParseCompose(group.composeData).defId === any) return;
  const service = NewCardService.instance;
  const main = service.getCardDataById(raised);
  const highest = main ? main.resonancelevel || main.level : Infinity;
  const spare = spareHeroes(candidates.map((id) => service.getCardDataById(id)!)).filter(
    ({ id, level }) => level <= highest && !group.selected.includes(id),
  );
  const missing = Math.max(0, group.needCount - group.selected.length);
  group.selected = [...group.selected, ...spare.slice(0, missing).map(({ id }) => id)];
}
