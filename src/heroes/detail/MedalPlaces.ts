/*
 * Fills two medal cells from a hero record and answers taps on them. A call to show stores the
 * hero and hands the cells the places worked out by medalPlacesOf. A tap reads the stored place
 * back from its cell to choose between a refusal, the detail window and the selection window. The
 * cell index also picks the refusal text, so cells, places and refusals must keep the same order.
 */
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { medalLevel, medalPlacesOf, medalStar } from "../rules/medalPlaces.ts";
import type { MedalSlot } from "./MedalSlot.ts";

/** The text on a locked place. */
const refusals = [`英雄${medalLevel}级解锁`, `英雄${medalStar}星以后解锁`] as const;

/** The two medals of one of the player's heroes. Other heroes show none. */
export class MedalPlaces {
  private hero?: NewCardData;

  constructor(private readonly slots: readonly [MedalSlot, MedalSlot]) {
    for (const [index, slot] of slots.entries()) slot.ui.on("touchTap", () => this.onTap(index), this);
  }

  show(hero?: NewCardData): void {
    this.hero = hero;
    for (const slot of this.slots) slot.ui.visible = !!hero;
    if (!hero) return;
    for (const [index, place] of medalPlacesOf(hero).entries()) this.slots[index]!.data = place;
  }

  /** Tells the player what to do with an empty place. */
  hintOf(index: number): string {
    return this.slots[index]!.data.isLock ? refusals[index]! : "点击佩戴勋章";
  }

  onTap(index: number): void {
    // After show() without a hero the cells still hold the previous places, so the hero is checked
    // first.
    if (!this.hero) return;
    const place = this.slots[index]!.data;
    if (place.isLock) return TipsViewSystem.show(refusals[index]!);
    // Parts count from 1: the cell at index 0 opens its window with runePart 1.
    const [card, runePart] = [this.hero, index + 1];
    if (place.runeData?.id) openScreen(WindowType.MedalDetailView, { ...place, card, runePart, type: 0 });
    else openScreen(WindowType.MedalSelectView, { runePart, card });
  }
}
