/*
 * Draws the present floor from the state of the service and turns taps into its requests. onLoad
 * subscribes to events, onShow draws everything once, and later events redraw the part they
 * concern. The main path is updateView, which first checks whether the run has ended and, if so,
 * sends the player back to choosing heroes. The chosen hero is held as heroPlace here and as
 * currentCard in the service; upCards brings the two together at each redraw, since fights start
 * with currentCard. A supply left by a monster waits in the service's itemEvent until it can fly
 * to its button.
 */
import type { SpaceCopyView as layout } from "#assets/ui/TrialView/SpaceCopyView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { upToGoal } from "#kit/ProgressBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { BraidSoldier } from "#schema/Braid_proto.ts";
import { RankServices } from "#rankings/RankServices.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { buyPotion } from "./buyPotion.ts";
import { EventKind, SpaceHeroRender, SpaceItemEventRender } from "./cells.ts";
import { MonsterState } from "./SpaceCopyRun.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";
import { SpaceMonsterRender } from "./SpaceMonsterRender.ts";
import { SupplyFlight } from "./SupplyFlight.ts";

/**
 * The children of the layout that the class defines itself through onChild, each with its own
 * renderer.
 */
type Own =
  | "mon0"
  | "mon1"
  | "mon2"
  | "mon3"
  | "mon4"
  | "itemEvent0"
  | "itemEvent1"
  | "itemEvent2"
  | "itemEvent3";

const help = 23;
/**
 * Supply ids. They are the keys for the buttons, the stock, the uses and the limits.
 */
const [life, rage, poison, merchant] = [1, 2, 3, 4];

/** The screen with the present floor of the space copy and the heroes of the run. */
export class SpaceCopyView extends windowOf<typeof layout, Own>("TrialView/SpaceCopyView", "FULL") {
  override destoryType = 1;
  mon0 = onChild(SpaceMonsterRender);
  mon1 = onChild(SpaceMonsterRender);
  mon2 = onChild(SpaceMonsterRender);
  mon3 = onChild(SpaceMonsterRender);
  mon4 = onChild(SpaceMonsterRender);
  itemEvent0 = onChild(SpaceItemEventRender);
  itemEvent1 = onChild(SpaceItemEventRender);
  itemEvent2 = onChild(SpaceItemEventRender);
  itemEvent3 = onChild(SpaceItemEventRender);

  /** The index of the hero that fights next. */
  private heroPlace = -1;
  private flight!: SupplyFlight;

  private get service(): SpaceCopyServices {
    return SpaceCopyServices.instance;
  }

  /**
   * The order matters: the place in this array is the index on the floor, with the boss last at 4.
   * It has to match getMonsterData and getIndexByMonsterId.
   */
  private get monsters(): SpaceMonsterRender[] {
    return [this.mon0, this.mon1, this.mon2, this.mon3, this.mon4];
  }

  /**
   * One marker for each of the places 0 to 3; the boss at 4 has none.
   */
  private get markers(): SpaceItemEventRender[] {
    return [this.itemEvent0, this.itemEvent1, this.itemEvent2, this.itemEvent3];
  }

  private get supplies() {
    return { [life]: this.hpBtn, [rage]: this.mpBtn, [poison]: this.skillBtn, [merchant]: this.itemBtn };
  }

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = SpaceHeroRender;
    this.heroList.on("itemTap", this.choose, this);
    this.rewardBtn.titleOf = upToGoal;
    this.flight = new SupplyFlight(this.ui);
  }

  override addRed(): void {
    RedMgr.register("V_SPACE_REWARD", this.imgRed, this);
  }

  override onLoad(): void {
    const { SPACE_COPY_DATA_UP, SPACE_INFO_UP, SPACE_COPY_EVENT_UP, SPACE_COPY_ITEM_EVENT_UP } = GameEvent;
    const { SPACE_COPY_SUPPLY_UP, SPACE_COPY_FIGHT_BACK, SPACE_COPY_REWARD_UP, SPACE_CARD_UP } = GameEvent;
    for (const event of [SPACE_COPY_DATA_UP, SPACE_INFO_UP]) this.on(event, this.updateView);
    for (const event of [SPACE_COPY_EVENT_UP, SPACE_COPY_ITEM_EVENT_UP]) this.on(event, this.showEvents);
    // After poison the supply is announced directly, after a fight on the way back to the floor;
    // both lead to the same flight.
    for (const event of [SPACE_COPY_SUPPLY_UP, SPACE_COPY_FIGHT_BACK]) this.on(event, this.updateSupplyEvent);
    this.on(SPACE_COPY_REWARD_UP, this.upRewardBox);
    // Keeps the list and heroPlace in step. currentCard follows at the next redraw, when upCards
    // looks up the hero at this place.
    this.on(SPACE_CARD_UP, ({ params: place }) => (this.heroList.selectedIndex = this.heroPlace = place));
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.lookAgain);
    // Also catches up with a new run that beginAnew held back while the fight was shown.
    this.on(`${GameEvent.closeUI}${WindowType.FightView}`, this.updateView);

    this.addClickListener(this.btnClose, this.leave);
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, help));
    this.addClickListener(this.shopBtn, () => openScreen(WindowType.SpaceShopView));
    this.addClickListener(this.rankBtn, () => RankServices.openRank(RankType.RANK_TYPE_MIRAGE));
    this.addClickListener(this.rewardBtn, () => openScreen(WindowType.SpaceRewardView));
    this.addClickListener(this.btnNext, this.goOn);
    this.addClickListener(this.hpBtn, () => this.treat(life));
    this.addClickListener(this.mpBtn, () => this.treat(rage));
    this.addClickListener(this.skillBtn, this.poison);
    this.addClickListener(this.itemBtn, this.callMerchant);
  }

  /**
   * The supply comes last: updateView writes the final stock on the buttons, and updateSupplyEvent
   * then sets one back to the number before the gain.
   */
  override onShow(): void {
    this.showEvents();
    this.updateView();
    this.updateSupplyEvent();
  }

  private leave(): void {
    this.close();
    openScreen(WindowType.TrialView);
  }

  // The run

  /** Requests the run again, because it may have ended. A fight that is shown is not interrupted. */
  private lookAgain(): void {
    // During a fight the request is dropped, not postponed; the redraw after the fight checks for
    // the end of the run itself.
    if (!FairyGUI.isOpenUI(WindowType.FightView)) this.service.onSendData();
  }

  /** Lets the player choose heroes for the next run. The last fight of the old run is shown to its end first. */
  private beginAnew(): void {
    if (FairyGUI.isOpenUI(WindowType.FightView)) return;
    TipsViewSystem.show("时空幻境已重置，请重新选择英雄");
    // The window is left before the request, because onSendData makes the opener for the answer at
    // the moment it is called.
    this.leave();
    this.service.onSendData();
  }

  // The floor

  private updateView(): void {
    const { service } = this;
    // As long as no run is known, there is no floor to draw.
    if (!service.copyId) return;
    if (service.isOver || service.isUnmanned) return this.beginAnew();
    const monsters = service.getMonsterData(service.copyId);
    // Relies on one entry for each of the five places; the exclamation mark only satisfies the
    // type checker.
    for (const [index, monster] of this.monsters.entries()) monster.data = monsters[index]!;
    // Counts the standing monster and those still ahead. With three of five beaten, two are left
    // and the box is shown; with only one left it disappears, and with none the button to go on
    // appears.
    const left = monsters.filter(({ state }) => state !== MonsterState.beaten);
    this.btnNext.visible = !left.length;
    this.boxImg.visible = left.length > 1;
    for (const [supply, button] of Object.entries(this.supplies))
      button.title = String(service.stockOf(Number(supply)));
    this.upCards();
    this.titleTxt.text = lang(2313, service.copyId);
    this.bgImg.url = `battle_bg_${service.getPassConfigById(service.copyId)?.scene}_jpg`;
    // An end that has already passed is shown as 0, not as a negative time.
    countDown(this.timeTxt, {
      seconds: Math.max(0, service.timeStamp - MyData.serverTime),
      text: lang(2303, "${0}"),
    });
    this.upRewardBox();
    service.checkRed();
  }

  private upRewardBox(): void {
    const target = this.service.getNextTarget();
    this.rewardBtn.visible = target !== undefined;
    if (target) Object.assign(this.rewardBtn, { max: target, value: this.service.killMonsterAmount });
    this.service.checekReward();
  }

  private showEvents(): void {
    const { answerEvent, treasureEvent } = this.service;
    // Everything is emptied first, because mark only fills: the marker of an answered question or
    // an opened box would stay otherwise. Boxes are marked after questions, so a box wins if both
    // belong to one monster.
    for (const marker of this.markers) marker.data = null;
    this.mark(answerEvent, EventKind.quiz);
    this.mark(treasureEvent, EventKind.box);
  }

  private mark(events: ReadonlyMap<number, number>, type: EventKind): void {
    for (const [monster, id] of events) {
      const index = this.service.getIndexByMonsterId(monster);
      // An index without a marker, such as the boss's 4, is skipped.
      const marker = this.markers[index];
      if (marker) marker.data = { type, id, index };
    }
  }

  private goOn(): void {
    this.service.onSendNextData();
    // The service resets the events of a finished floor when it sends the request, so the markers
    // can be redrawn without waiting for the answer.
    this.showEvents();
  }

  // Heroes

  /** Keeps the chosen hero as long as it is alive. */
  private upCards(): void {
    const { service } = this;
    const heroes = service.getSoldiersData();
    // heroPlace points into the list. If it points at nobody, as with -1 after opening, the
    // service's currentCard decides, so the choice survives closing the window.
    const wanted = heroes[this.heroPlace]?.seqId ?? service.currentCard?.seqId;
    const stands = ({ hp }: BraidSoldier) => hp > 0;
    // With health 0, 50 and 80, a wanted hero at place 2 stays chosen, but one at place 0 gives
    // way to the first that stands, at place 1.
    const next = heroes.find((hero) => hero.seqId === wanted && stands(hero)) ?? heroes.find(stands);
    this.heroList.data = heroes;
    // Taken from the new list, so that currentCard has the present health. It becomes null when
    // all heroes have fallen, which blocks fights as well as life and rage potions.
    service.currentCard = next ?? null;
    this.heroList.selectedIndex = this.heroPlace = next ? heroes.indexOf(next) : -1;
  }

  private choose({ data: { data, index } }: EngineEvent<ItemTap>): void {
    const hero: BraidSoldier = data;
    if (hero.hp > 0) {
      this.service.currentCard = hero;
      this.heroPlace = index;
    }
    // Also runs after a tap on a fallen hero, to move the selection back to the former one.
    this.heroList.selectedIndex = this.heroPlace;
  }

  // Supplies

  private treat(supply: number): void {
    if (!this.service.currentCard) TipsViewSystem.show(lang(2314));
    else this.offer(supply);
  }

  private poison(): void {
    // The button to go on is visible only when the whole floor is beaten, so it tells that no
    // enemy is left to poison.
    if (this.btnNext.visible) TipsViewSystem.show(lang(2315));
    else this.offer(poison);
  }

  /** If the player has none of this potion, a purchase is offered, unless the potion can't be used any more. */
  private offer(supply: number): void {
    const { supplyUseData, SUPPLY_LIMIT } = this.service;
    // A supply without an entry hasn't been used yet. If the limit were 3, an empty stock after 2
    // uses would give the notice and the purchase, but after 3 uses only the notice.
    const isUsedUp = (supplyUseData.get(supply) ?? 0) >= SUPPLY_LIMIT[supply]!;
    const hasNone = this.service.stockOf(supply) <= 0;
    if (hasNone) TipsViewSystem.show("药剂不足");
    else if (isUsedUp) TipsViewSystem.show("本轮次数已用完");
    else openScreen(WindowType.SpaceUseView, supply);
    if (hasNone && !isUsedUp) buyPotion(supply);
  }

  private callMerchant(): void {
    if (this.service.stockOf(merchant) <= 0) return TipsViewSystem.show(lang(2316));
    // The merchant is used up, so his offer opens wherever the player is by then.
    this.service.onSendUseSupply(merchant, 0, 0, () => openScreen(WindowType.SpaceShopBuyView));
  }

  /** Lets the supply that a monster has left behind fly to its button. */
  private updateSupplyEvent(): void {
    const { itemEvent } = this.service;
    // Taken out before anything else, so that one supply flies only once although onShow and two
    // events lead here.
    this.service.itemEvent = null;
    if (!itemEvent) return;
    const { supplyId, monsterId, total } = itemEvent;
    const button = this.supplies[supplyId as 1];
    // Reads the stock when it is called, so supplies used or gained in the meantime are counted.
    const showStock = () => (button.title = String(this.service.stockOf(supplyId)));
    const monster = this.monsters[this.service.getIndexByMonsterId(monsterId)];
    // Without a place on the floor to start from, the new number is shown at once.
    if (!monster) return void showStock();
    // Starts from the number before the gain: with 2 in stock and 1 gained, the button shows 2
    // until showStock writes 3.
    button.title = String(total);
    this.flight.start(supplyId, monster.ui, button, showStock);
  }
}
register("SpaceCopyView", SpaceCopyView);
