import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import type { DrawnCard } from "./drawnCards.ts";
import { SummonIngCardItem } from "./SummonIngCardItem.ts";

const places = 10;
/** Pages of the controller "cardEffect" after those that tell the last card that lies face up. */
const allDown = 10;
const allUp = 11;

/** Ten places for cards that lie face down or up. A single card has the last place. */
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

  /** Whether a tap explains a card. */
  set touchable(isTouchable: boolean) {
    for (const { ui } of this.cards) ui.touchable = isTouchable;
  }

  /** Puts the cards on their places. Where there is none, there is no back either. */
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

  /** Turns a card over: its back gets narrow, and then its face wide. */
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

  /** Ends all turning: everything has its full width again. */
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
