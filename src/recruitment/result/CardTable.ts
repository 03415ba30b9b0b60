import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import type { DrawnCard } from "./drawnCards.ts";
import { SummonIngCardItem } from "./SummonIngCardItem.ts";

const places = 10;
/** Two pages of the controller "cardEffect". The pages before them mean the number of cards that are face up. */
const allDown = 10;
const allUp = 11;

/** Ten places for cards. A single card uses the last place. */
export class CardTable {
  private readonly cards: SummonIngCardItem[] = [];
  private readonly backs: Loader[] = [];

  constructor(private readonly ui: Component) {
    for (let place = 1; place <= places; place++) {
      const card = new SummonIngCardItem();
      card.skinName = ui.child(`cardItem${place}`) as Component;
      this.cards.push(card);
      this.backs.push(ui.child(`cardLoader${place}`) as Loader);
    }
  }

  set back(address: string) {
    for (const back of this.backs) back.url = address;
  }

  /** Whether a tap on a card shows its description. */
  set touchable(isTouchable: boolean) {
    for (const { ui } of this.cards) ui.touchable = isTouchable;
  }

  /** Puts the cards face down on their places. The backs of unused places are hidden. */
  lay(cards: readonly DrawnCard[], isSingle: boolean): void {
    for (const [place, card] of this.cards.entries()) {
      const shown = isSingle ? (place === places - 1 ? cards[0] : undefined) : cards[place];
      card.setData(shown);
      card.ui.visible = this.backs[place]!.visible = !!shown;
    }
  }

  cover(): void {
    this.rest();
    this.show(allDown);
  }

  uncover(): void {
    this.rest();
    this.show(allUp);
    for (const card of this.cards) card.flopEfft();
  }

  /** Turns over a card: its back becomes narrow, then its front becomes wide. */
  turn(place: number): void {
    const [back, face] = [this.backs[place]!, this.cards[place]!.ui];
    const width = face.scaleY;
    this.show(place);
    face.scaleX = 0;
    tween(back).to({ scaleX: 0 }, 90, ease.sineIn);
    tween(face).wait(90).to({ scaleX: width }, 170, ease.backOut);
  }

  light(place: number): void {
    this.cards[place]!.flopEfft();
  }

  clearLights(): void {
    for (const card of this.cards) card.clearFlopEff();
  }

  /** Stops all cards that are turning and restores their width. */
  private rest(): void {
    for (const object of [...this.backs, ...this.cards.map(({ ui }) => ui)]) {
      stopTweens(object);
      object.scaleX = object.scaleY;
    }
  }

  private show(page: number): void {
    this.ui.getController("cardEffect")!.selectedIndex = page;
  }

  dispose(): void {
    this.rest();
    for (const card of this.cards) card.dispose();
  }
}
