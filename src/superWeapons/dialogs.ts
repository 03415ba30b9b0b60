/*
 * Two dialogs that follow the claim of a weapon's last task. GodWeaponLockView gets the weapon's
 * number as its data and presents the skill, the attributes and the animated figure.
 * GodWeaponOpenView is for the moment when the last weapon is unlocked, and its button sends the
 * main window to the first weapon by an event.
 */
import type {
  GodWeaponLockView as lockLayout,
  GodWeaponOpenView as openLayout,
} from "#assets/ui/GodWeapon/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SkillItemRenderData } from "#declarations/SkillItemRenderData.ts";
import { SkillItemRender } from "#home/cells/SkillItemRender.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { NewGodWeaponService } from "./NewGodWeaponService.ts";
import { Weapon } from "./Weapon.ts";

type Renders = "weaponImg" | "lightBehind" | "lightBefore" | "skillItem";
/** Presents a weapon that was just unlocked. */
export class GodWeaponLockView extends windowOf<typeof lockLayout, Renders>(
  "GodWeapon/GodWeaponLockView",
  "DIALOG",
) {
  weaponImg = onChild(DBGraphRender);
  lightBehind = onChild(DBGraphRender);
  lightBefore = onChild(DBGraphRender);
  skillItem = onChild(SkillItemRender);

  override onLoad(): void {
    // The comparison is also false for missing data, so the dialog closes before a Weapon is made
    // from it.
    if (!(this.data > 0)) return this.close();
    const { number, row } = new Weapon(this.data);
    // Takes the first skill row by its key, 3001 for weapon 3, and not the row of the player's
    // record. The attributes below are those of level 1 too.
    const first = NewGodWeaponService.instance.getSkillConfigById(1000 * number + 1);
    const id = Number(first?.relevanceSkillIds);
    const skill = SkillConfig.getSkillInfoConfigById(id);
    this.nameImg.url = row!.namePic;
    this.nameText.text = row!.name;
    this.skillItem.data = new SkillItemRenderData(id, 1, skill?.icon);
    this.skillInfotText.text = skill?.desc ?? "";
    this.attrText.text = attributesOf(number);
    this.showWeapon(row!.dragonBones);
  }

  private showWeapon(name: string): void {
    // Listed from back to front: one light behind the weapon and one before it.
    const stage = [
      [this.lightBehind, "godweaponStageEffect2", "wait"],
      [this.weaponImg, name, "attack"],
      [this.lightBefore, "godweaponStageEffect", "wait"],
    ] as const;
    for (const [place, skeleton, action] of stage) {
      place.load(skeleton);
      place.setAction(action, 0);
    }
    for (const light of [this.lightBehind, this.lightBefore]) light.setScale(0.7);
  }

  /**
   * Frees what showWeapon loaded, in all three places.
   */
  override onHide(): void {
    for (const place of [this.lightBehind, this.weaponImg, this.lightBefore]) place.unload();
  }
}
register("GodWeaponLockView", GodWeaponLockView);

/** Lists the attributes that a new weapon adds to all heroes. */
const attributesOf = (weapon: number) =>
  NewGodWeaponService.instance
    .getGodWeaponAttrsByLevel(weapon, 1)
    .map(({ attrType, attrAbs, attrValue }) => {
      // With attrAbs 2 the value is in tenths of a percent, so 105 becomes "10.5%". Other values
      // are shown as they are.
      const value = attrAbs === 2 ? `${attrValue / 10}%` : attrValue;
      return `${lang(20_091, AttributeIdType.getAttrNameById2(attrType), value)}\n`;
    })
    .join("");

/** Announces that all weapons are unlocked and can be raised now. */
export class GodWeaponOpenView extends windowOf<typeof openLayout>("GodWeapon/GodWeaponOpenView", "DIALOG") {
  override onLoad(): void {
    this.addClickListener(this.okBtn, () => {
      // The main window answers this event by filling its list again and choosing weapon 1.
      EventMgr.dispatch(GameEvent.OPEN_GODWEAPON);
      this.close();
    });
  }
}
register("GodWeaponOpenView", GodWeaponOpenView);
