/*
 * Turns the arena service's drops into cards and counts down from nine. A tap and the last tick
 * both end in `choose`, which works once: it stops the timer, sends the pick, shows all cards and
 * thereby lets `close` through.
 */
import type { SelectGiftView as layout } from "#assets/ui/ArenaView/rewards.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { BagService } from "#services/items/BagService.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type GiftCard, SelectGiftItem } from "./SelectGiftItem.ts";

const seconds = 9;
/** The card for players who do not choose. */
const usualChoice = 1;

/** Lets the player turn over one of several cards, and then shows the others. */
export class SelectGiftView extends windowOf<typeof layout>("ArenaView/SelectGiftView", "DIALOG") {
  private cards: GiftCard[] = [];
  private left = seconds;
  private isChosen = false;

  override onLoad(): void {
    const drops = serviceNamed("ArenaService").championDroptList;
    // Only the first item of each drop becomes a card, and a drop without items adds none.
    this.cards = drops.flatMap((drop) => BagService.instance.createGoodsArr(JSON.parse(drop))?.[0] ?? []);
    this.list.itemRenderer = SelectGiftItem;
    this.list.data = this.cards;
    this.onDisplayEvent(this.list, "itemTap", this.onCard);
    this.timeText.setVar("time", this.left);
    TimerManager.ins().doTimer(1000, seconds, this.countDown, this);
  }

  private countDown(): void {
    this.timeText.setVar("time", --this.left);
    // The ninth tick brings `left` to 0 and chooses index 1, the second card.
    if (!this.left) this.choose(usualChoice);
  }

  private onCard({ data: { index } }: EngineEvent<ItemTap>): void {
    this.choose(index);
  }

  private choose(chosen: number): void {
    // The tap handler stays attached after the choice, so without this guard another tap would
    // send a second request.
    if (this.isChosen) return;
    this.isChosen = true;
    TimerManager.ins().remove(this.countDown, this);
    // The request counts cards from one, the list from zero.
    serviceNamed("ArenaService").sendReciveReward(chosen + 1);
    this.list.data = this.cards.map((card, index) => ({ ...card, status: true, reward: index === chosen }));
    this.pages.type = "chosen";
  }

  /** The player has to choose a reward first. */
  override close(force?: boolean): void {
    if (this.isChosen) super.close(force);
  }

  override onHide(): void {
    // Otherwise the countdown could still choose a card for a hidden window.
    TimerManager.ins().remove(this.countDown, this);
  }
}

register("SelectGiftView", SelectGiftView);
