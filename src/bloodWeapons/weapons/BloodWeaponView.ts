/*
 * Shows what a hero wears in four slots, and beside it either the unworn weapons or the summed
 * attributes. Events and showing the page both end in updateView, which looks up the worn weapons
 * first and then fills the open tab, the suits, the slots and the score. The worn list is kept
 * between updates, so switching tabs needs no new lookup. Of the lists, sorting and tapping a slot
 * refill only the one for the bag.
 */
import type { BloodWeaponView as layout } from "#assets/ui/BloodWeaponUI/BloodWeaponView.ts";
import type { OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { titleCell } from "#home/cells/plainCell.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { BloodWeaponData } from "./BloodWeaponData.ts";
import { BloodWeaponService } from "./BloodWeaponService.ts";
import {
  BloodWeaponAttrItemRender,
  BloodWeaponItemScoreRender,
  BloodWeaponSelectItemRender,
  BloodWeaponSuitItemRender,
} from "./cells.ts";
import { attributeSums, suitCounts, wornWeapons } from "./worn.ts";

const { sortSuit, sortPos, sortStar, sortQuality, sortSelectedPosition } = BloodWeaponService;
/**
 * The button's selectedIndex points into this list, so names and orders must stay paired. The
 * first entry also gives the button its first title.
 */
const orders = [
  { name: "套装", order: sortSuit },
  { name: "部位", order: sortPos },
  { name: "星级", order: sortStar },
  { name: "品质", order: sortQuality },
];
const help = 42;
const updates = [
  GameEvent.BLOOD_WEAPON_UPDATE,
  GameEvent.CARD_UPDATE,
  code.BLOOD_EQUIP_LIST_SYNC_S,
  code.BLOOD_EQUIP_ADD_S,
];

enum Tab {
  bag,
  attributes,
}

type Slots = "equip1" | "equip2" | "equip3" | "equip4";
/** The page of a hero's window with its blood weapons and those in the bag. */
export class BloodWeaponView extends pageOf<typeof layout, Slots>("BloodWeaponUI/BloodWeaponView") {
  equip1 = onChild(BloodWeaponSelectItemRender);
  equip2 = onChild(BloodWeaponSelectItemRender);
  equip3 = onChild(BloodWeaponSelectItemRender);
  equip4 = onChild(BloodWeaponSelectItemRender);
  /**
   * Set by updateView and read again when the attributes tab opens.
   */
  private worn: OwnedBloodEquip[] = [];

  /**
   * Position matters here: createChildren gives index 0 part 1, and so on up to part 4.
   */
  private get slots() {
    return [this.equip1, this.equip2, this.equip3, this.equip4];
  }

  private get page() {
    return this.ui.getController("page");
  }

  // Display

  protected override createChildren(): void {
    this.itemList.itemRenderer = BloodWeaponItemScoreRender;
    this.attrList.itemRenderer = BloodWeaponAttrItemRender;
    this.suitList.itemRenderer = BloodWeaponSuitItemRender;
    this.conditionBtn.list.itemRenderer = titleCell(({ name }: { name: string }) => name);
    this.conditionBtn.list.data = orders;
    this.conditionBtn.title = orders[0]!.name;
    for (const [index, slot] of this.slots.entries()) {
      slot.pos = index + 1;
      slot.ui.on("touchTap", () => this.onSlot(slot), this);
    }
    this.itemList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.showTips(data.data), this);
    this.suitList.on("itemTap", this.onSuit, this);
    this.page.on("changed", this.updatePage, this);
    this.conditionBtn.on("changed", this.onSort, this);
    for (const button of [this.btnGet, this.btnMore])
      button.on("touchTap", () => FairyGUI.open(WindowType.Heavenstage), this);
    this.btnHelp.on("touchTap", () => FairyGUI.open([WindowType.HelpTipsView, help]), this);
  }

  override onShow(): void {
    for (const update of updates) EventMgr.addEventListener(update, this.refresh, this);
    this.page.selectedIndex = Tab.bag;
    this.updateView();
  }

  /**
   * Removes the same pairs of listener and context that onShow added; a pair left behind would
   * keep refreshing a hidden page.
   */
  override onHide(): void {
    for (const update of updates) EventMgr.removeEventListener(update, this.refresh, this);
  }

  protected override commitProperties(): void {
    this.updateView();
  }

  /** Many heroes may change at the same time, so the page is only updated once. */
  private refresh(): void {
    this.invalidateProperties();
  }

  updateView(): void {
    const service = BloodWeaponService.instance;
    // This must come before updatePage, which sums the attributes of the worn weapons. Without a
    // hero the list is empty, which gives a score of 0.
    this.worn = wornWeapons(NewCardService.instance.getCardDataById(this.data));
    this.labEqupCount.setVar("count", `${service.getEquipByUnDress().length}/${BloodWeaponData.maxBagCount}`);
    this.pages.worn = this.worn.length ? "some" : "none";
    this.updatePage();
    const suits = suitCounts(this.worn);
    this.suitList.data = suits;
    this.ui.getController("suit").selectedIndex = suits.length ? 0 : 1;
    this.updateSlots();
    this.labScore.text = String(this.worn.reduce((sum, { score }) => sum + score, 0));
  }

  private updateSlots(): void {
    const service = BloodWeaponService.instance;
    // Without a selected card the slots keep their last contents.
    if (!service.selectedCard) return;
    const worn = wornWeapons(service.selectedCard);
    for (const slot of this.slots) {
      slot.data = worn.find(({ part }) => part === slot.pos);
      // The mark needs an empty slot and an unworn weapon for that part: slot 3 is marked if it is
      // empty and the bag holds a weapon of part 3.
      slot.imgRed.visible = !slot.data && service.getEquipByUnDress(slot.pos).length > 0;
    }
  }

  /**
   * Only the open tab is computed; the other catches up when the page changes.
   */
  private updatePage(): void {
    if (this.page.selectedIndex === Tab.bag) this.updateBag();
    if (this.page.selectedIndex === Tab.attributes) this.attrList.data = attributeSums(this.worn);
  }

  /** The weapons in the bag in the selected order. If a part is selected, only those for it. */
  private updateBag(part = 0): void {
    // If the index finds no entry, the suit order applies, which fits the button's first title.
    const chosen = orders[this.conditionBtn.selectedIndex]?.order ?? sortSuit;
    const weapons = BloodWeaponService.instance.getEquipByUnDress(part);
    // Part 0 stands for no filter, so the chosen order counts only then.
    this.itemList.data = weapons.sort(part ? sortSelectedPosition : chosen);
    this.ui.getController("equip").selectedIndex = weapons.length ? 1 : 0;
  }

  // What the player can do

  private showTips(weapon: OwnedBloodEquip): void {
    FairyGUI.open([WindowType.BloodEquipTipsView, weapon]);
  }

  private onSlot(slot: BloodWeaponSelectItemRender): void {
    if (slot.data) {
      this.showTips(slot.data);
      if (this.page.selectedIndex !== Tab.bag) return;
    } else {
      TipsViewSystem.show(lang(9104));
      // The tab is changed before the bag is filtered, because the page's change listener calls
      // updateBag without a part and would undo the filter.
      this.page.selectedIndex = Tab.bag;
    }
    // The part is not stored, so the next refresh, sort or return to the tab lists the weapons for
    // all parts again.
    this.updateBag(slot.pos);
  }

  private onSuit({ data }: EngineEvent<ItemTap>): void {
    FairyGUI.open([WindowType.BloodEquipSkillTipsView, data.data]);
  }

  private onSort(): void {
    this.conditionBtn.title = orders[this.conditionBtn.selectedIndex]?.name ?? "";
    this.updateBag();
  }
}
register("BloodWeaponView", BloodWeaponView);
declare module "#declarations/classes.ts" {
  interface Classes {
    BloodWeaponView: typeof BloodWeaponView;
  }
}
