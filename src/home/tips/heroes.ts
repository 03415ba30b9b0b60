import { classNamed } from "#declarations/classes.ts";
import type { EquipType } from "#declarations/items.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";

/** What the tips and uses of items ask of the heroes' screens. */

/** Whether the player can take so many heroes more. If not, the dialog about more room opens. */
export const hasHeroRoom = (count: number) => !serviceIfLoaded("HeroBagService")?.heroBagIsFullAndView(count);

/** Lets the player choose something else for a part of the hero. */
export function chooseEquipment(part: EquipType): void {
  classNamed("HeroCultivateData").showEquipSelectView(part);
}
