import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { SummonIngView as layout } from "#assets/ui/SummonIngView/SummonIngView.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { ResourceLoader } from "#shell/resources/ResourceLoader.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { signal } from "#shell/sound/signal.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { isListed, isSingle, isUnlimited } from "../drawKinds.ts";
import { CardTable } from "./CardTable.ts";
import type { DrawnCard } from "./drawnCards.ts";
import { isFirst } from "./HeroNewItemRender2.ts";
import { goodStar, soundOfStar } from "./stars.ts";
import { stage, SummonIngHero } from "./SummonIngHero.ts";

// Milliseconds
const untilFirstCard = 200;
const betweenCards = 500;
const untilLight = 200;
const untilHero = 500;
const untilEnd = 400;
/**
 * In milliseconds: for this time after the end, taps beside the cards are ignored. The player may still be trying to
 * skip.
 */
const calm = 1000;

type Renders = "mcGroup" | "groupHero" | "prizeHero";

/**
 * The presentation of drawn cards. After an opening animation, the cards turn over one by one, and each good hero gets
 * a scene of its own. The first tap ends the opening, and the next one shows all cards at once. When something new
 * starts, the steps that are still planned are removed.
 */
export abstract class CardShow extends fromLayout<typeof layout, GameWindow, Renders>(GameWindow) {
  mcGroup = onChild(DBGraphRender);
  groupHero = onChild(SummonIngHero);
  prizeHero = onChild(SummonIngHero);

  summonType = SUMMON_TYPE.NORMAL_1;
  cardData: DrawnCard[] = [];
  /** The index of the card that was turned over last. */
  cardFlopIndex = 0;
  /** Whether the cards are being turned. A tap then skips the rest. */
  movieIsEnd = false;
  /** Whether the opening has ended or was skipped. */
  isBreak = true;
  isPlaying = false;

  protected table!: CardTable;
  /** The owner of the timers for all steps, so that they can be removed together. */
  private readonly steps = {};
  private readonly figures = new ResourceLoader();

  override onInit(): void {
    super.onInit();
    this.table = new CardTable(this.ui);
  }

  override onLoad(): void {
    this.pages.status = "opening";
    this.onDisplayEvent(this, "touchTap", this.on_ClickUI);
  }

  private after(delay: number, step: () => void): void {
    TimerManager.ins().doTimer(delay, 1, step, this.steps);
  }

  protected stopSteps(): void {
    TimerManager.ins().removeAll(this.steps);
    this.isBreak = true;
    this.figures.unload();
  }

  /** Loads the figures of good heroes and their scene early, so that they are ready in time. */
  private loadFigures(): void {
    const good = this.cardData.filter(({ star, heroID }) => heroID && star >= goodStar);
    if (!good.length) return;
    const files = [stage, ...good.map(({ heroID }) => R.getHeroDragonBones(heroID!)!)].flatMap(filesOf);
    // Files that can't be loaded now are requested again when they are needed.
    this.figures.loadList(files).catch(() => {});
  }

  protected play(cards: DrawnCard[]): void {
    const { summonType: kind } = this;
    this.stopSteps();
    this.cardData = cards;
    this.cardFlopIndex = -1;
    this.pages.prize = "no";
    this.setPlaying(true);
    const isQuick = !MyData.isMovie && !isUnlimited(kind);
    if (isQuick || kind === SUMMON_TYPE.CRAZYQUICK || !cards.length) return this.directlyShow();
    this.pages.status = "opening";
    this.table.clearLights();
    this.isBreak = false;
    this.loadFigures();
    signal("draw_open");
    this.mcGroup.load("ui_enlist");
    this.mcGroup.setAction("start", 1, () => this.nextReward());
  }

  /** Called when the opening has ended or was skipped. */
  private nextReward(): void {
    if (this.isBreak) return;
    this.isBreak = true;
    if (!isListed(this.summonType)) return this.flopCardEffect();
    EventMgr.dispatch(GameEvent.CARD_MOVIE_END);
    this.mcCompleteHandle();
    this.endShow();
  }

  private flopCardEffect(): void {
    this.pages.status = "cards";
    this.cardFlopIndex = 0;
    this.table.lay(this.cardData, isSingle(this.summonType));
    this.table.cover();
    this.after(untilFirstCard, () => {
      this.movieIsEnd = true;
      this.skipTip.visible = !isInTutorial();
      this.flopCard();
    });
  }

  /** Turns over a card. The next one follows automatically, unless a good hero gets a scene. */
  private flopCard(): void {
    const single = isSingle(this.summonType);
    const place = single ? 9 : this.cardFlopIndex;
    const card = this.cardData[this.cardFlopIndex]!;
    const isGood = card.star >= goodStar;
    this.table.turn(place);
    signal("draw_card");
    if (single) this.after(untilEnd, () => this.endShow());
    if (isGood && (single || card.heroID)) this.after(untilLight, () => this.table.light(place));
    if (isGood && card.heroID) this.after(untilHero, () => this.showHero(card));
    else if (!single) this.after(betweenCards, () => this.changeCardByOrder());
  }

  private changeCardByOrder(): void {
    if (this.cardFlopIndex < Math.min(this.cardData.length, 10) - 1) {
      this.cardFlopIndex++;
      return this.flopCard();
    }
    this.movieIsEnd = false;
    EventMgr.dispatch(GameEvent.CARD_EFFECT_UP);
    this.after(untilEnd, () => this.endShow());
  }

  private showHero(card: DrawnCard): void {
    this.pages.status = "hero";
    this.groupHero.setData({ card, onClose: () => this.closeShowHeroAndFlop() });
    EventMgr.dispatch(GameEvent.CARD_MOVIE_END);
  }

  private closeShowHeroAndFlop(): void {
    if (!this.showsHero) return;
    this.pages.status = "cards";
    if (isSingle(this.summonType)) this.mcCompleteHandle();
    else this.changeCardByOrder();
  }

  private get showsHero(): boolean {
    return this.ui?.getController("status")?.page === "hero";
  }

  /** Called when all cards are shown. */
  private mcCompleteHandle(): void {
    this.pages.status = "cards";
    EventMgr.dispatch(GameEvent.CARD_EFFECT_UP);
    if (isListed(this.summonType)) this.showList();
    EventMgr.dispatch(GameEvent.guide_randomCardAniComplete);
  }

  /** Shows the results as a list. A single good hero was expensive, so it gets the whole screen instead. */
  private showList(): void {
    const [card, ...others] = this.cardData;
    this.list.data = this.cardData;
    const isPrize = !!card?.heroID && card.star >= goodStar && !others.length;
    this.pages.prize = isPrize ? "yes" : "no";
    if (!isPrize) return;
    this.prizeNew.visible = isFirst(card.heroID!);
    this.prizeHero.setData({ card });
  }

  protected directlyShow(): void {
    this.stopSteps();
    const covered = this.cardData.slice(this.cardFlopIndex + 1);
    if (covered.length) signal(soundOfStar(Math.max(...covered.map(({ star }) => star))));
    this.pages.status = "cards";
    this.cardFlopIndex = 9;
    if (isListed(this.summonType)) this.showList();
    else {
      this.table.lay(this.cardData, isSingle(this.summonType));
      this.table.uncover();
    }
    this.endShow();
  }

  private endShow(): void {
    this.setPlaying(false);
    this.after(calm, () => (this.closeBg.touchable = true));
  }

  private setPlaying(isPlaying: boolean): void {
    this.isPlaying = isPlaying;
    this.btnAgain.touchable = this.table.touchable = !isPlaying;
    this.btnAgain.alpha = isPlaying ? 0.5 : 1;
    // During the tutorial, this button only works after all cards were shown.
    this.surebtn.touchable = !(isPlaying && isInTutorial());
    this.closeBg.touchable = this.movieIsEnd = this.skipTip.visible = false;
  }

  /** The first tap ends the opening, the next one shows all cards at once. */
  private on_ClickUI(): void {
    if (!this.isBreak) return this.nextReward();
    if (this.movieIsEnd && !this.showsHero && this.summonType !== SUMMON_TYPE.UNLIMIT && !isInTutorial())
      this.directlyShow();
  }
}
