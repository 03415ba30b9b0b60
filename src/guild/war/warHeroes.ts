import type { NewCardData } from "#declarations/NewCardData.ts";
import { HeroBagService } from "#heroes/bag/HeroBagService.ts";
import { isUnderContract } from "#home/cells/HeroItemRender.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";

/** A hero in the choice for a team of the guild war. */
export interface LockedHero {
  id: string;
  index: string;
  defId: number;
  level: number;
  camp: number;
  /** 1 if the hero helps at a hold, 2 if it holds one. */
  lock: 0 | 1 | 2;
  /** Heroes under contract fight in their own form. */
  constractType?: 1;
}

export enum Lock {
  none,
  helps,
  holds,
}

export function lockedHeroes(
  camp: number,
  helping: readonly string[],
  holding: readonly string[],
): LockedHero[] {
  return HeroBagService.inst.GetHeroGroupInfoByIndex(camp, 0).map((hero) => {
    const { id, defId, level } = hero;
    const lock = holding.includes(id) ? Lock.holds : helping.includes(id) ? Lock.helps : Lock.none;
    return {
      id,
      index: id,
      defId,
      level,
      camp: hero.camp,
      lock,
      ...(isUnderContract(id) ? { constractType: 1 as const } : {}),
    };
  });
}

/** The player's heroes with these ids. Heroes that the player doesn't own any more are left out. */
export function ownHeroes(ids: readonly (string | number)[]): NewCardData[] {
  const heroes = ids.flatMap((id) => NewCardService.instance.getCardDataById(String(id)) ?? []);
  for (const hero of heroes) if (isUnderContract(hero.id)) hero.constractType = 1;
  return heroes;
}

export const starsOf = (ids: readonly (string | number)[]): number =>
  ownHeroes(ids).reduce((sum, { star }) => sum + star, 0);
