import type { NewCardData } from "#declarations/NewCardData.ts";
import { isUnderContract } from "#home/cells/HeroItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Whether the player has paid to exchange this hero for another, but has not decided yet. */
export const awaitsExchange = (id: string): boolean => MyData.DrawInfo?.convertBaseId === id;

/** Says what the player has paid for and would lose with this hero. Undefined if there is nothing. */
export function bondOf(id: string): string | undefined {
  if (awaitsExchange(id)) return lang(24003);
  return isUnderContract(id) ? "该英雄有契约在身，请先解除契约" : undefined;
}

/**
 * Says why a hero can't be consumed now, or (with `isRaised`) why it can't be raised by consuming others. Undefined if
 * it can.
 */
export function reasonToStay(hero: NewCardData, isRaised = false): string | undefined {
  if (hero.resonancelevel) return lang(844);
  if (isRaised) return awaitsExchange(hero.id) ? lang(24003) : undefined;
  if (hero.lock > 0) return lang(20244);
  return bondOf(hero.id) ?? (hero.isVoyage ? "该英雄正在执行情报任务，回来后再试" : undefined);
}

/** Whether a hero may be chosen automatically. A hero that is raised may be in a lineup, because it stays there. */
export const isSpare = (hero: NewCardData, isRaised = false): boolean =>
  (isRaised || !hero.isFight) && reasonToStay(hero, isRaised) === undefined;

/**
 * The heroes that may be chosen automatically. The lowest are consumed first; with `isRaised`, the highest comes
 * first.
 */
export const spareHeroes = (heroes: readonly NewCardData[], isRaised = false): NewCardData[] =>
  heroes
    .filter((hero) => isSpare(hero, isRaised))
    .sort((a, b) => (isRaised ? b.level - a.level : a.level - b.level));
