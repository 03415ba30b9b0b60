import type { NewCardData } from "#declarations/NewCardData.ts";
import { isUnderContract } from "#home/cells/HeroItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Whether the player has paid for another hero in place of this one, and not decided yet. */
export const awaitsExchange = (id: string): boolean => MyData.DrawInfo?.convertBaseId === id;

/** What was paid for a hero and would be lost with him, in words; nothing for one who is not bound. */
export function bondOf(id: string): string | undefined {
  if (awaitsExchange(id)) return lang(24003);
  return isUnderContract(id) ? "该英雄有契约在身，请先解除契约" : undefined;
}

/** Why a hero can't be given up now, in words, or why he can't be raised by others; nothing for one who can. */
export function reasonToStay(hero: NewCardData, isRaised = false): string | undefined {
  if (hero.resonancelevel) return lang(844);
  if (isRaised) return awaitsExchange(hero.id) ? lang(24003) : undefined;
  if (hero.lock > 0) return lang(20244);
  return bondOf(hero.id) ?? (hero.isVoyage ? "该英雄正在执行情报任务，回来后再试" : undefined);
}

/** Whether a hero may be chosen without the player's word. Who is raised stays in his lineups. */
export const isSpare = (hero: NewCardData, isRaised = false): boolean =>
  (isRaised || !hero.isFight) && reasonToStay(hero, isRaised) === undefined;

/** Those of some heroes that may be chosen so, by their levels: the lowest is given up first, the highest is raised. */
export const spareHeroes = (heroes: readonly NewCardData[], isRaised = false): NewCardData[] =>
  heroes
    .filter((hero) => isSpare(hero, isRaised))
    .sort((a, b) => (isRaised ? b.level - a.level : a.level - b.level));
