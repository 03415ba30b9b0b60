import { classNamed } from "#declarations/classes.ts";
import type { EquipType } from "#declarations/items.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";

/** The parts of the heroes' screens that the tips and uses of items need. */

/** Whether the player has room for this many more heroes. If not, opens the dialog for buying room. */
export const hasHeroRoom = (count: number) => !serviceIfLoaded("HeroBagService")?.heroBagIsFullAndView(count);

/** Lets the player choose other equipment for a part of the hero. */
export function chooseEquipment(part: EquipType): void {
  classNamed("HeroCultivateData").showEquipSelectView(part);
}
