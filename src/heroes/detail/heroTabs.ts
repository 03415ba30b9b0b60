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
  /** The name of the page's layout. */
  view: string;
  page: new () => GameWindowPage;
  /** The key of its red dot. */
  redot: string;
  /** Whether the tab exists for this hero of the player. If missing, it exists for all. */
  isOpen?(hero: NewCardData): boolean;
  /** If the tab is open when the hero loses it, it stays open. */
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

/** The page of the blood weapons is in a package of its own. The window shows it in place of this empty page. */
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
