/*
 * Offers the player's unworn blood weapons for a closer look. The service filters them by part,
 * the shared suit order sorts them, and a tap opens the description, where the weapon can be worn.
 */
import type { BloodWeaponSelectView as layout } from "#assets/ui/BloodWeaponUI/BloodWeaponView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { BloodWeaponItemRender } from "#home/cells/BloodWeaponItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BloodWeaponService } from "./BloodWeaponService.ts";
import { sortSuit } from "./orders.ts";

/** Lists the blood weapons that no hero wears. The window can be opened with a part to only list weapons for it. */
export class BloodWeaponSelectView extends windowOf<typeof layout>(
  "BloodWeaponUI/BloodWeaponSelectView",
  "DIALOG",
) {
  override onLoad(): void {
    // Without a part, 0 asks for all parts. The service returns a fresh array, so sorting in place
    // leaves its own order alone.
    const weapons = BloodWeaponService.instance.getEquipByUnDress(this.data ?? 0).sort(sortSuit);
    this.listItem.itemRenderer = BloodWeaponItemRender;
    this.listItem.data = weapons;
    // Switches to the page for an empty list if no weapon fits the part.
    this.pages.c1 = weapons.length ? "some" : "empty";
    this.onDisplayEvent(this.listItem, "itemTap", this.onWeapon);
  }

  private onWeapon({ data }: EngineEvent<ItemTap>): void {
    // The event's data describes the tap, and the weapon is the data inside it.
    openScreen(WindowType.BloodEquipTipsView, data.data);
  }
}
register("BloodWeaponSelectView", BloodWeaponSelectView);
