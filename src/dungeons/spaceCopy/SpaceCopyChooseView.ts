/*
 * Collects up to six heroes for a run and sends them as its formation. `chosen` is the single
 * source: `markChosen` copies it to the selection in the hero list, and `showPlaces` to the six
 * places and the total power. Whoever changes `chosen` has to refresh both views, unless the list
 * has already updated its own selection. Changing the camp redraws only the list, so heroes of
 * other camps stay chosen.
 */
import type { SpaceCopyChooseView as layout } from "#assets/ui/TrialView/spaceDialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CampFilter } from "#heroes/bag/CampFilter.ts";
import { HeroBagService } from "#heroes/bag/HeroBagService.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SpaceSelectItemRender } from "./cells.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

/**
 * The greatest number of heroes, and the id of the help text.
 */
const [places, help] = [6, 23];
/**
 * Stands in for a hero in a place that is still free.
 */
const emptyPlace = { showAdd: 1 };

/** Lets the player choose the heroes for the space copy. */
export class SpaceCopyChooseView extends windowOf<typeof layout>("TrialView/SpaceCopyChooseView", "DIALOG") {
  override destoryType = 1;
  private camps!: CampFilter;
  /** The heroes in the list, and the chosen ones. */
  private shown: NewCardData[] = [];
  private chosen: NewCardData[] = [];

  override onInit(): void {
    super.onInit();
    this.camps = new CampFilter(this.raceList, () => this.showHeroes());
    this.chooseList.itemRenderer = this.cardList.itemRenderer = SpaceSelectItemRender;
    this.chooseList.on("itemTap", this.onPlace, this);
    this.cardList.on("itemTap", this.onHero, this);
  }

  override onLoad(): void {
    this.addClickListener(this.quickBtn, this.fill);
    this.addClickListener(this.battleBtn, this.enter);
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, help));
    // Emptied before the lists are drawn, since `showHeroes` marks whatever is chosen.
    this.chosen = [];
    this.camps.select(0);
    this.showHeroes();
    this.showPlaces();
    // If the state of the run is not known, it is requested. The player may already have chosen the heroes.
    const service = SpaceCopyServices.instance;
    // Heroes in the run mean that the formation is already settled, so the dialog has no more use.
    this.on(GameEvent.SPACE_COPY_DATA_UP, () => service.soldiers.size && this.close());
    // `isUnmanned` is true only for a known run without heroes; in any other case the state is
    // requested.
    if (!service.isUnmanned) service.onSendData();
  }

  private showHeroes(): void {
    const { camp } = this.camps;
    const heroes = NewCardService.instance.getNormalCards();
    // Camp 0 lets all heroes through. `filter` makes a new array, so sorting does not disturb the
    // service's list.
    this.shown = heroes
      .filter((hero) => !camp || Number(hero.camp) === camp)
      .sort(HeroBagService.inst.GroupSort1);
    this.cardList.data = this.shown;
    this.markChosen();
  }

  private markChosen(): void {
    this.cardList.clearSelection();
    // Rows of the list and entries of `shown` share their indexes. Chosen heroes that the filter
    // hides are skipped.
    for (const [index, hero] of this.shown.entries())
      if (this.chosen.includes(hero)) this.cardList.addSelection(index);
  }

  private showPlaces(): void {
    // With two heroes chosen, the list gets these two and four free places.
    this.chooseList.data = Array.from({ length: places }, (_, place) => this.chosen[place] ?? emptyPlace);
    this.chooseList.clearSelection();
    this.powerTxt.text = String(this.chosen.reduce((sum, { power }) => sum + power, 0));
  }

  private onHero({ data: { data: hero, index } }: EngineEvent<ItemTap>): void {
    if (!hero) return this.cardList.removeSelection(index);
    // A tap on a chosen hero removes it. The list marks the tapped row by itself, so only a
    // refused tap has to be corrected here.
    if (this.chosen.includes(hero)) this.chosen = this.chosen.filter((other) => other !== hero);
    else if (this.chosen.length < places) this.chosen.push(hero);
    else {
      TipsViewSystem.show(lang(2301));
      this.cardList.removeSelection(index);
    }
    this.showPlaces();
  }

  private onPlace({ data: { index } }: EngineEvent<ItemTap>): void {
    // Later heroes move up to close the gap. On a free place the index lies past the end and
    // nothing is removed.
    this.chosen.splice(index, 1);
    this.markChosen();
    this.showPlaces();
  }

  private fill(): void {
    const others = this.shown.filter((hero) => !this.chosen.includes(hero));
    // Keeps the present choice and adds heroes from the top of the filtered list: with four
    // chosen, two more. When all six places are taken, the slice is empty.
    this.chosen.push(...others.slice(0, places - this.chosen.length));
    this.markChosen();
    this.showPlaces();
  }

  private enter(): void {
    // One hero is enough to enter; free places are not sent.
    if (!this.chosen.length) return TipsViewSystem.show(lang(2302));
    SpaceCopyServices.instance.onSendFormation(this.chosen.map(({ id }) => String(id)));
    this.close();
  }
}
register("SpaceCopyChooseView", SpaceCopyChooseView);
