import { findClass } from "#declarations/classes.ts";
import type { EquipType } from "#declarations/items.ts";
import { findService } from "#shell/start/services.ts";

/** What the tips and uses of items ask of the heroes' screens. */

interface HeroBag {
  heroBagIsFullAndView(count: number): boolean;
}

interface HeroCultivation {
  showEquipSelectView(part: EquipType): void;
}

/** Whether the player can take so many heroes more. If not, the dialog about more room opens. */
export const hasHeroRoom = (count: number) =>
  !findService<HeroBag>("HeroBagService")?.heroBagIsFullAndView(count);

/** Lets the player choose something else for a part of the hero. */
export function chooseEquipment(part: EquipType): void {
  (findClass("HeroCultivateData") as HeroCultivation | undefined)?.showEquipSelectView(part);
}
