import type { NewCardData } from "#declarations/NewCardData.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import type { GameWindowPage } from "#shell/windows/GameWindowPage.ts";
import { BlankPage } from "./BlankPage.ts";
import { HeroDetailTrainPage } from "./HeroDetailTrainPage.ts";
import { HeroDetailUpstarPage } from "./HeroDetailUpstarPage.ts";

/** A tab of a hero's window. */
export interface HeroTab {
  /** The name of its page's view. */
  view: string;
  page: new () => GameWindowPage;
  /** The key of its red dot. */
  redot: string;
  /** Whether one of the player's heroes has it; every one does without this. */
  isOpen?(hero: NewCardData): boolean;
  /** Stays in view when the hero loses it. */
  stays?: boolean;
}

// The tabs that all windows of heroes have

export const starTab: HeroTab = {
  view: "HeroDetailUpstarPage",
  page: HeroDetailUpstarPage,
  redot: "V_HERO_STAR",
  isOpen: ({ starId }) => !!getStarConfigByStarId(starId)?.nextId,
  stays: true,
};

/** The page of the blood weapons lies in a package of its own, and is shown in the place of this one. */
export const bloodTab: HeroTab = {
  view: "BlankPage",
  page: BlankPage,
  redot: "V_HERO_BLOOD",
  isOpen({ star }) {
    const service = serviceNamed("BloodWeaponService");
    return MyData.user.level >= service.getUnLockPlayerLevel() && star >= service.getUnLoackCardStarLevel();
  },
};

export const trainingTab: HeroTab = {
  view: "HeroDetailTrainPage",
  page: HeroDetailTrainPage,
  redot: "V_HERO_TRAIN",
  isOpen: ({ level, resonancelevel }) => level > 0 || resonancelevel > 0,
};
