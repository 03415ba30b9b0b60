/*
 * Shows the heroes of the run and keeps the choice of the next fighter in `SpaceCopyServices`, not
 * in the window. `onLoad` brings the stored choice up to date, `choose` changes it, and `showHero`
 * then copies it to the list and the large cell. The button and the end of a fight request both
 * close the dialog.
 */
import type { SpaceBattleView as layout } from "#assets/ui/TrialView/spaceDialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SpaceHeroRender } from "./cells.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

/** Lets the player choose the hero that fights next. */
export class SpaceBattleView extends windowOf<typeof layout, "myHero">(
  "TrialView/SpaceBattleView",
  "DIALOG",
) {
  override destoryType = 1;
  myHero = onChild(SpaceHeroRender);

  override onInit(): void {
    super.onInit();
    this.cardList.itemRenderer = SpaceHeroRender;
    this.cardList.on("itemTap", this.choose, this);
  }

  override onLoad(): void {
    this.addClickListener(this.battleBtn, () => this.close());
    this.on(GameEvent.fightRpcComplete, () => this.close());
    const service = SpaceCopyServices.instance;
    const heroes = service.getSoldiersData().filter(({ seqId }) => seqId);
    // `showHero` finds the row by object identity, so the stored hero is looked up again by
    // `seqId` among the present objects. If it is gone, the first hero takes its place, or null if
    // there is none.
    service.currentCard =
      heroes.find(({ seqId }) => seqId === service.currentCard?.seqId) ?? heroes[0] ?? null;
    this.cardList.data = heroes;
    this.nobody.visible = !heroes.length;
    this.showHero();
  }

  private showHero(): void {
    const { currentCard } = SpaceCopyServices.instance;
    this.cardList.selectedIndex = currentCard ? this.cardList.data.indexOf(currentCard) : -1;
    this.myHero.ui.visible = Boolean(currentCard);
    this.myHero.data = currentCard;
  }

  private choose({ data: { data: hero, index } }: EngineEvent<ItemTap>): void {
    // A fallen hero is refused; `showHero` then moves the selection back to the current one.
    if (hero.hp > 0) {
      SpaceCopyServices.instance.currentCard = hero;
      EventMgr.dispatch(GameEvent.SPACE_CARD_UP, index);
    }
    this.showHero();
  }
}
register("SpaceBattleView", SpaceBattleView);
