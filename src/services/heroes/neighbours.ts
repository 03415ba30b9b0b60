import type { OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import { findService } from "#shell/start/services.ts";
import type { Bonus } from "../attributes/bonuses.ts";

/** What the heroes ask of the services of other features. */
interface Neighbours {
  BloodWeaponService: { getEquipById(id: string): OwnedBloodEquip | null | undefined };
  FreeVipDevelopService: { freeVipAttrs: readonly Bonus[] };
  HeroYokeService: {
    getYokeActiveAttrsByDefId(hero: number, star: number): readonly Bonus[] | null | undefined;
  };
  ResonatingCrystalServices: {
    /** The level that the cells lend. */
    cellLv: number;
    cells: Record<number, { cardId: string }>;
    cardsInCell: string[];
    checkCardHasInCells(id: string): boolean;
  };
}

/** The service, or nothing in a game without its feature. */
export function neighbour<Name extends keyof Neighbours>(name: Name): Neighbours[Name] | undefined {
  return findService(name);
}
