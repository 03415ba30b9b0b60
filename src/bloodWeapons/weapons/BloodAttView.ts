/*
 * Opens for a hero's id, sums what that hero's blood weapons give, and shows the result as a list,
 * or a text if there is nothing to list.
 */
import type { BloodAttView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { HeroAttItem } from "#heroes/attributeCells.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BloodWeaponData } from "./BloodWeaponData.ts";

/** Lists the attributes of all blood weapons that a hero of the player wears. */
export class BloodAttView extends windowOf<typeof layout>("HeroCultivate/BloodAttView", "DIALOG") {
  override onShow(): void {
    const hero = String(this.data);
    // Only heroes in the player's bag have weapons to add up here, so the window closes at once
    // for others.
    if (!NewCardService.instance.isBagById(hero)) return this.close();
    const bonuses = BloodWeaponData.getAllAttr(hero);
    this.attsList.itemRenderer = HeroAttItem;
    // Values with attrAbs 1 are plain numbers. Others are in thousandths, so 125 becomes 12.5
    // percent.
    this.attsList.data = bonuses.map(({ attrType, attrAbs, attrValue }) => ({
      attrType,
      attrAbs,
      attrValue: attrAbs === 1 ? attrValue : attrValue / 10,
    }));
    this.emptyTxt.visible = !bonuses.length;
  }
}
register("BloodAttView", BloodAttView);
