/*
 * Fills the equipment and medal cells of a hero window and answers taps on them. The handlers are
 * attached by listen, while show supplies the hero they work with, so a hero must have been shown
 * before a tap is handled; without one, show hides the cells and both buttons. Taps are decided by
 * the data stored in the cell, which show has to keep up to date.
 */
import { EquipType, ItemTipsSourceType } from "#declarations/items.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { EquipService } from "#services/heroes/EquipService.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import type { NewHeroDetailView } from "./NewHeroDetailView.ts";

/** The worn parts in the order of their places. */
const parts = [
  [EquipType.weapons, "weapons"],
  [EquipType.shoes, "shoes"],
  [EquipType.clothes, "clothes"],
  [EquipType.head, "head"],
] as const;
/** The level and the star that open the places for medals, and what a locked one answers. */
const medalPlaces = [
  { part: 1, refusal: "英雄100级解锁" },
  { part: 2, refusal: "英雄7星以后解锁" },
] as const;
/**
 * The refusal texts above repeat these two numbers, so they have to be changed together.
 */
const [medalLevel, medalStar] = [100, 7];

/** What one of the player's heroes wears, in the places beside its figure. Those of others are not shown. */
export class WornThings {
  private hero?: NewCardData;

  constructor(private readonly view: NewHeroDetailView) {}

  /**
   * Cells are in the order of parts, as the index is what links a cell to its part: index 0 is
   * weapons, index 3 head.
   */
  private get equipSlots() {
    const { equip1, equip2, equip3, equip4 } = this.view;
    return [equip1, equip2, equip3, equip4];
  }
  private get medalSlots() {
    return [this.view.rune1, this.view.rune2];
  }

  listen(): void {
    const { view } = this;
    view.addClickListener(view.btnEquipAll, () => net.cardOneKeyWearEqu(this.hero!.id));
    view.addClickListener(view.btnUnequipAll, () => net.cardOneKeyUnwearEqu(this.hero!.id));
    for (const [index, slot] of this.equipSlots.entries())
      view.addClickListener(slot.ui, () => this.onEquipTap(index));
    for (const [index, slot] of this.medalSlots.entries())
      view.addClickListener(slot.ui, () => this.onRuneTap(index));
  }

  show(hero?: NewCardData): void {
    this.hero = hero;
    for (const slot of [...this.equipSlots, ...this.medalSlots]) slot.ui.visible = !!hero;
    // The two buttons exclude each other. Putting on takes precedence, and taking off appears if
    // there is nothing better to wear and the hero wears something.
    const canWear = !!hero && HeroCultivateData.heroHasBetterEquip(hero.id);
    this.view.btnEquipAll.visible = canWear;
    this.view.btnUnequipAll.visible = !!hero && !canWear && HeroCultivateData.heroHasEquip(hero.id);
    if (!hero) return;
    for (const [index, [part, field]] of parts.entries())
      this.equipSlots[index]!.data = EquipService.instance.createEquip(part, hero[field]);
    // The higher of the two levels counts: a hero of level 60 with a resonance level of 100 has
    // the first place open, because 100 is not below the limit.
    const isLocked = Math.max(hero.level, hero.resonancelevel) < medalLevel;
    this.view.rune1.data = { isLock: isLocked, runeData: hero.rune1 };
    // The second place depends on the star alone, and exactly 7 stars already open it.
    this.view.rune2.data = { isLock: hero.star < medalStar, runeData: hero.rune2 };
  }

  private onEquipTap(index: number): void {
    const [part] = parts[index]!;
    const item = this.equipSlots[index]!.data?.itemID;
    // A cell without an item id leads to the selection for its part, one with an item to the
    // description of that item.
    if (!item) return HeroCultivateData.showEquipSelectView(part);
    openScreen(WindowType.ItemTipsView, item, 1, ItemTipsSourceType.heroDetail, this.hero!.id, part);
  }

  private onRuneTap(index: number): void {
    const { part: runePart, refusal } = medalPlaces[index]!;
    const place = this.medalSlots[index]!.data;
    if (place.isLock) return TipsViewSystem.show(refusal);
    const card = this.hero;
    // A medal counts as worn if its data has an id. Missing data and data without an id both open
    // the selection.
    if (place.runeData?.id) openScreen(WindowType.MedalDetailView, { ...place, card, runePart, type: 0 });
    else openScreen(WindowType.MedalSelectView, { runePart, card });
  }
}
