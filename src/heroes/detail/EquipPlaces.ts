/*
 * Ties a hero's equipment slots and the two buttons for all equipment to the hero that was last
 * passed to show. The owner creates it once with the slots and buttons, then calls show for each
 * new or changed hero. Taps read the stored hero at that moment, so the handlers are attached only
 * once.
 */
import { EquipType, ItemTipsSourceType } from "#declarations/items.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { Button } from "#kit/Button.ts";
import { net } from "#net/net.ts";
import { EquipService } from "#services/heroes/EquipService.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import type { HeroEquipSlotRender } from "./HeroEquipSlotRender.ts";

/**
 * Each name is a key three times over: of the slots, of the hero's data and of EquipType. A new
 * part needs all three.
 */
const fields = ["weapons", "shoes", "clothes", "head", "looking"] as const;
type WornPart = (typeof fields)[number];

interface Places {
  slots: Partial<Record<WornPart, HeroEquipSlotRender>>;
  btnEquipAll: Button;
  btnUnequipAll: Button;
}

/** The equipment of one of the player's heroes, in places that can be tapped. Other heroes show none. */
export class EquipPlaces {
  private hero?: NewCardData;
  private readonly slots: (readonly [WornPart, HeroEquipSlotRender])[];

  constructor(private readonly places: Places) {
    // Places that the owner didn't supply are dropped here, so later loops need no check.
    this.slots = fields.flatMap((part) => {
      const slot = places.slots[part];
      return slot ? [[part, slot] as const] : [];
    });
    for (const [part, slot] of this.slots) slot.ui.on("touchTap", () => this.onTap(part), this);
    // The hero is surely set when this runs from a tap, because show hides both buttons while
    // there is none.
    places.btnEquipAll.on("touchTap", () => net.cardOneKeyWearEqu(this.hero!.id), this);
    places.btnUnequipAll.on("touchTap", () => net.cardOneKeyUnwearEqu(this.hero!.id), this);
    // On a slow phone a tap can come before the first hero.
    this.show();
  }

  show(hero?: NewCardData): void {
    this.hero = hero;
    const canWear = !!hero && HeroCultivateData.heroHasBetterEquip(hero.id);
    this.places.btnEquipAll.visible = canWear;
    // The two buttons never show together: as long as something better can be worn, equipping
    // wins.
    this.places.btnUnequipAll.visible = !!hero && !canWear && HeroCultivateData.heroHasEquip(hero.id);
    for (const [part, slot] of this.slots) {
      slot.ui.visible = !!hero;
      if (hero) slot.data = EquipService.instance.createEquip(EquipType[part], hero[part]);
    }
  }

  onTap(part: WornPart): void {
    if (!this.hero) return;
    const { id, [part]: item } = this.hero;
    // An empty place opens the choice of items for that part; a filled one opens the details of
    // the item.
    if (!item) return HeroCultivateData.showEquipSelectView(EquipType[part]);
    openScreen(WindowType.ItemTipsView, item, 1, ItemTipsSourceType.heroDetail, id, EquipType[part]);
  }
}
