/*
 * Describes one blood weapon and offers the actions that suit it. A weapon with an id belongs to
 * the player and can be worn, taken off or refined; one without an id is only a sample from the
 * tables, which can be chosen as a wish. The rows are built from scratch on loading and again
 * after each change that the service reports. The buttons send requests or events and leave the
 * stored data to the service and the listeners.
 */
import type { BloodEquipData, OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CommonBaseListTipeView } from "#home/tips/CommonBaseListTipeView.ts";
import type { TipsButton } from "#home/tips/rows/controlRows.ts";
import { LineTextRenderData } from "#home/tips/rows/textRows.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { BloodWeaponData } from "./BloodWeaponData.ts";
import { BloodWeaponService, Dress, refineChanged } from "./BloodWeaponService.ts";
import { addSuit, valueText } from "./tipsRows.ts";
import { wornWeapons } from "./worn.ts";

const { text_pass: plain, text_quality_white: white } = Color.dark;
const refined = 0xffd322;
/** The position at which the values of attributes start. */
const valuesAt = 210;

/** A blood weapon that the player can wish for, or has wished for. */
const [offered, wished] = [1, 2];

/** The description of a blood weapon, with buttons for what the player can do with it. */
export class BloodEquipTipsView extends CommonBaseListTipeView {
  private get weapon(): BloodEquipData {
    return this.data;
  }

  override onLoad(): void {
    const { weapon } = this;
    // The window's record may be a different object from the one in the service, so the mark for
    // new weapons is cleared in both.
    if (weapon.id !== undefined) {
      weapon.isNew = 0;
      BloodWeaponService.instance.setEquipsNewById(weapon.id);
    }
    this.on(GameEvent.BLOOD_WEAPON_UPDATE, this.onChange);
    this.on(refineChanged, this.onChange);
    this.updateInfo();
  }

  /**
   * Samples have no stored record that could change, so they are not drawn again.
   */
  private onChange(): void {
    const { id } = this.weapon;
    if (id === undefined) return;
    // The fallback keeps the description on screen if the service no longer has the weapon.
    this.data = BloodWeaponService.instance.getEquipById(id) ?? this.data;
    this.updateInfo();
  }

  // The rows

  private updateInfo(): void {
    const { weapon } = this;
    // This method runs repeatedly on the same window, and without the removal the rows would pile
    // up.
    this.removeRows();
    this.addItemTipsBloodTopRender().setData(weapon);
    this.addAttributes();
    if (weapon.suitId) {
      // Counts the pieces on the selected hero, who need not be the one wearing this weapon.
      const worn = wornWeapons(BloodWeaponService.instance.selectedCard);
      addSuit(this, weapon.suitId, worn.filter(({ suitId }) => suitId === weapon.suitId).length, plain);
    }
    const buttons = weapon.id === undefined ? this.wishButtons(weapon.viewType) : this.ownButtons(weapon);
    if (buttons.length) {
      this.addItemTipsSplitLineRender();
      this.addItemTipsButtonRender().setData(buttons, this);
    }
    this.resizeFit();
  }

  private addAttributes(): void {
    const { weapon } = this;
    this.addItemTipsIconRender().setData(lang(777), plain, 1);
    if (weapon.id === undefined) {
      // A sample has no rolled value yet, so the ends of its range are shown: "10,15,20" gives "10
      // ~ 20".
      const values = weapon.attrValueRange.split(",");
      return this.addLine(weapon.attrType, `${values[0]} ~ ${values.at(-1)}`, plain);
    }
    this.addLine(weapon.attrType, weapon.attrValue, white);
    // Weapons without refined attributes end here and also get no button to refine, see
    // ownButtons.
    if (!weapon.refineData) return;
    this.addItemTipsIconRender().setData("特殊属性", refined, 1);
    for (const { attrId, valueType, val } of weapon.refineData.attrs)
      this.addLine(attrId, valueText(valueType, val), refined);
  }

  private addLine(attribute: number, num: string | number, color: number): void {
    const attrStr = AttributeIdType.getAttrNameById2(attribute);
    const line = { attrStr, num, colorTitle: color, colorNum: color, x: valuesAt };
    this.addItemTipsAttrRender().setData(new LineTextRenderData(line));
  }

  // The buttons

  private ownButtons(weapon: OwnedBloodEquip): TipsButton[] {
    const refine = { title: "洗练", callBack: this.refine, enabled: true };
    // An empty cardId means that no hero wears the weapon, so exactly one of the two buttons
    // appears.
    const dress = weapon.cardId
      ? { title: "卸下", callBack: this.takeOff, enabled: true }
      : { title: "穿戴", callBack: this.wear, enabled: true };
    return weapon.refineData ? [refine, dress] : [dress];
  }

  private refine(): void {
    FairyGUI.open([WindowType.BloodWeaponRefineView, this.weapon]);
  }

  /**
   * Without a selected hero there is nobody to dress, and the tap does nothing.
   */
  private wear(): void {
    const hero = BloodWeaponService.instance.selectedCard;
    if (hero) this.dress(hero.id, Dress.wear);
  }

  private takeOff(): void {
    // The hero comes from the weapon itself, so taking it off works without a selected hero.
    const { cardId } = this.weapon as OwnedBloodEquip;
    // The weapon goes back to the bag and needs one free place there. The second argument tells
    // the player if there is none.
    if (BloodWeaponData.checkBagCountIsEnough(1, true)) this.dress(cardId, Dress.takeOff);
  }

  /**
   * Closes right after sending, without waiting for the answer. The service updates the weapon's
   * hero when the answer arrives.
   */
  private dress(hero: string, type: Dress): void {
    BloodWeaponService.instance.onBloodEquipDress(this.weapon.id!, hero, type);
    this.close();
  }

  private wishButtons(viewType: number | undefined): TipsButton[] {
    // Choosing and removing a wish share one callback. The view type sent with the event tells
    // them apart.
    if (viewType === offered) return [{ title: "选择", callBack: this.wish, enabled: true }];
    if (viewType === wished) return [{ title: "卸下", callBack: this.wish, enabled: true }];
    return [];
  }

  private wish(): void {
    const { weapon } = this;
    // Besides guarding owned weapons, this check lets TypeScript treat the weapon as a sample with
    // its own fields.
    if (weapon.id !== undefined) return;
    EventMgr.dispatch("SelectAddRateBloodEquip", { id: weapon.equipmentId, type: weapon.viewType });
    this.close();
    // The list from which the sample was opened closes too, as the choice is made.
    FairyGUI.close(WindowType.SelectAddRateEquipView);
  }
}
register("BloodEquipTipsView", BloodEquipTipsView);
