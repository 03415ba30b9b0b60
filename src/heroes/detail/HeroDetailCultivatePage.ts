/*
 * Draws a hero's level, attributes and upgrade price, and sends the requests that raise an owned
 * hero. Drawing starts in commitProperties, which splits into showOwn for the player's heroes and
 * showBook for the others. Pressing the button runs on two timers, one that waits for a hold and
 * one that repeats, and both ways of pressing end in onBtnUpLevel. There isReady lets one request
 * through at a time, and tapsToCome remembers quick taps until the answer comes. The price stored
 * by the last drawing decides whether a raise can be paid.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { HeroDetailCultivatePage as layout } from "#assets/ui/HeroCultivate/pages.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { Effect } from "#home/widgets/Effect.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { AttrItemRender } from "../attributeCells.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { completeRecord, type ShownHero } from "./detailRecords.ts";
import { HeroPage } from "./HeroPage.ts";
import { affordableLevels, priceOfLevels, singleFrom } from "./levelPrice.ts";

/**
 * The order matters: showAttributes matches values to these ids by position.
 */
const attributes = [201, 202, 203, 204] as const;
const [lentLevelColor, ownLevelColor] = [0x58b1ff, 0xd9e6f6];

/** How long the player must hold the button before it repeats, and the time between two repeats. */
const holdTime = 500;
const repeatTime = 100;

interface Price {
  itemID: number;
  count: number;
}

type Wrapped = "labelCost1" | "labelCost2";

/**
 * Raises a hero's level. At the highest level of a step, it raises the step. For heroes that the player doesn't own,
 * it only shows the values.
 */
export class HeroDetailCultivatePage extends fromLayout<typeof layout, HeroPage, Wrapped>(HeroPage) {
  labelCost1 = onChild(MoneyCostLabel);
  labelCost2 = onChild(MoneyCostLabel);
  /**
   * Set by updateCost and read by canPay, both for the red dot and before a request is sent.
   */
  private price: readonly (Price | undefined)[] = [];
  /**
   * False from the sending of a request until one of its callbacks runs.
   */
  private isReady = true;
  /** Quick taps that came while a request was unanswered. Each of them raises the hero, too. */
  private tapsToCome = 0;

  constructor(view = "HeroDetailCultivatePage") {
    super(view);
  }

  private get controllers() {
    const ui = this.ui;
    return {
      isBook: ui.getController("isBook"),
      maxLevel: ui.getController("maxLevel"),
      maxStar: ui.getController("maxStar"),
    };
  }

  protected override createChildren(): void {
    this.listAttr.itemRenderer = AttrItemRender;
    this.btnUpLevel.on("touchBegin", this.onBtnUpLevel_down, this);
    this.btnUpLevel.on("touchEnd", this.onBtnUpLevel_up, this);
    // Letting go outside the button counts as a release too; otherwise the repeating would go on
    // after the finger slid off.
    this.btnUpLevel.on("touchEndOutside", this.onBtnUpLevel_up, this);
    this.btnUpStar.on("touchTap", this.onBtnUpStar, this);
    this.attBtn.on("touchTap", () => openScreen(WindowType.HeroAttView, { cardId: this.args?.id }), this);
    this.goStarBtn.on("touchTap", () => EventMgr.dispatch(GameEvent.CARD_UP_STAR), this);
  }

  /** Called too when the window closes while the player still holds the button. */
  protected override onUIRemoved(): void {
    // The timers hold on to this page, so without this they could go on sending requests after it
    // is gone.
    this.stopPressing();
    EventMgr.removeEvents(this);
    super.onUIRemoved();
  }

  /** The current data of the hero. The page's own arguments may be outdated. */
  protected get hero(): ShownHero | undefined {
    const { args } = this;
    return args?.isBag ? this.own : args?.card;
  }

  // Drawing

  protected override commitProperties(): void {
    const { args, hero, controllers } = this;
    if (!args || !hero) return;
    controllers.isBook.page = args.isBag ? "own" : "book";
    this.attBtn.visible = !!args.isBag;
    if (args.isBag) this.showOwn(hero);
    else this.showBook(hero);
  }

  private showOwn(hero: ShownHero): void {
    const { level = 1, resonancelevel, levelMax = 0 } = hero;
    this.showLevel(level, resonancelevel);
    this.showAttributes(attributes.map((id) => hero[`attr${id}`] ?? 0));
    const server = NewCardService.instance.getCardServerDataById(hero.id!)!;
    // Below singleFrom one request covers several levels, and the button names how many the player
    // can afford. From singleFrom on it is one level at a time. onBtnUpLevel picks its request by
    // the same limit.
    const count = level < singleFrom ? affordableLevels(server, level, levelMax) : 1;
    this.btnUpLevel.title = lang(670, count === 1 ? "  " : count);
    // Must come before updateCost, which reads the maxLevel and maxStar pages that are set here.
    this.updateLevelUp(hero);
    this.updateCost(hero, count);
  }

  private showBook(hero: ShownHero): void {
    // Clears the prices, which may still be those of another hero.
    this.labelCost1.type = this.labelCost2.type = undefined;
    this.showResources([]);
    this.controllers.maxLevel.page = "cap";
    const { starId, stepId, showType } = this.args!;
    const isComplete = showType === completeRecord;
    const service = NewCardService.instance;
    const caps = [service.getStarConfigByStarId(starId), service.getStepsConfigByStepId(stepId)];
    // A complete record has its own level. Otherwise the higher cap of the star row and the step
    // row is shown: caps of 60 and 80 give 80, and a missing row counts as 0.
    const level = isComplete ? hero.level! : Math.max(...caps.map((row) => row?.maxLv ?? 0));
    this.showLevel(level, isComplete ? hero.resonancelevel : 0);
    const entry = JsonTableMgr.getByKey(ConfigType.cardCollection, hero.colId ?? 0);
    const values = isComplete
      ? attributes.map((id) => hero[`attr${id}`] ?? 0)
      : HeroCultivateData.caclAttrs(entry?.cardId ?? hero.defId, stepId, starId, level).slice(0, 4);
    this.showAttributes(values);
  }

  /** Shows the level. A resonance cell may lend the hero a higher level than its own. */
  private showLevel(own: number, lent = 0): void {
    // A lent level of 0 means none. With an own level of 40 and a lent one of 60, the label shows
    // 60 in the other color.
    this.labelLevel.text = String(lent || own);
    this.labelLevel.color = lent ? lentLevelColor : ownLevelColor;
  }

  private showAttributes(values: readonly number[]): void {
    this.listAttr.data = attributes.map((id, index) => ({
      icon: R.getAttrUIURL(id),
      title: Attribute.parseAttr(new Attribute(), id, values[index]!, 1).toValueString(),
    }));
  }

  /**
   * Below the highest level, the page is for levels. At the cap, "star" means that more stars are
   * needed first, "normal" that the next step is open, and "grown" that neither steps nor stars
   * are left. For example, at level 100 of 100 with 4 stars, a next step that needs 5 gives
   * "star".
   */
  private updateLevelUp({ level = 0, levelMax = 0, star = 0, starMax = 0, stepId = 0 }: ShownHero): void {
    const { maxLevel, maxStar } = this.controllers;
    const service = NewCardService.instance;
    const next = service.getStepsConfigByStepId(service.getStepsConfigByStepId(stepId)?.nextId ?? 0);
    const isCapped = level >= levelMax;
    maxLevel.page = isCapped ? "cap" : "levels";
    if (!isCapped) maxStar.page = "normal";
    else if (next) maxStar.page = next.needStarNum > star ? "star" : "normal";
    else maxStar.page = star < starMax ? "star" : "grown";
  }

  /** Shows the price of the next levels, or of the next step if the hero has reached the highest level. */
  private updateCost(hero: ShownHero, levels: number): void {
    const service = NewCardService.instance;
    const server = service.getCardServerDataById(hero.id!)!;
    const { maxLevel, maxStar } = this.controllers;
    let price: Price[] | undefined;
    if (maxLevel.page === "levels") {
      const sums = priceOfLevels(server, levels);
      price = [MoneyType.GOLD, MoneyType.CARD_EXP].map((itemID) => ({ itemID, count: sums.get(itemID)! }));
    } else {
      const step = service.getStepsConfigByStepId(server.StepsDefId)!;
      // With too few stars the price stays undefined, and neither the labels nor the stored price
      // are touched.
      if (step.needStarNum <= hero.star!) price = readDropText(step.cost);
    }
    if (price) {
      this.price = [price[0], price[1]];
      for (const [index, label] of [this.labelCost1, this.labelCost2].entries()) {
        const entry = price[index];
        if (entry) label.setItemData([0, entry.itemID, entry.count]);
      }
      if (price.length) this.showResources(price.map(({ itemID }) => itemID));
    }
    // The local price is tested first because this.price may still hold an earlier one.
    const isRed = !!price && this.canPay();
    this.lvUpRed.visible = isRed;
    // While the hero waits for stars, this page's red dot value stays off even if the price could
    // be paid.
    RedMgr.updateValue("V_HERO_CULTIVATE", isRed && maxStar.page !== "star");
  }

  private canPay(tells = false): boolean {
    // A missing entry or a count of 0 counts as not payable. The check stops at the first failure,
    // so with tells set at most one shortage is reported.
    return this.price.every(
      (entry) =>
        !!entry &&
        entry.count > 0 &&
        BagService.instance.checkEnough(entry.itemID, entry.count, tells, Shortage.tell),
    );
  }

  // Pressing

  /** A hero in a resonance cell has the cell's level and can't be raised. */
  private refuseInCell(): boolean {
    if (!this.hero?.resonancelevel) return false;
    TipsViewSystem.show(lang(844));
    this.stopRepeating();
    return true;
  }

  private onBtnUpLevel_down(): void {
    if (this.refuseInCell()) return;
    this.stopRepeating();
    // The hold timer fires once. In the tutorial it isn't started, so each press there raises the
    // hero only on release.
    if (!isInTutorial()) TimerManager.ins().doTimer(holdTime, 1, this.startRepeating, this);
  }

  private startRepeating(): void {
    TimerManager.ins().doTimer(repeatTime, 0, this.onBtnUpLevel, this);
  }

  private onBtnUpLevel_up(): void {
    // After a short tap this keeps the repeating from starting, and the call below sends the
    // single raise. A press of 200 ms sends on release; one of 800 ms has been repeating since 500
    // ms.
    TimerManager.ins().remove(this.startRepeating, this);
    if (this.refuseInCell()) return;
    // Must be read before stopRepeating removes the timer. The end of a hold isn't a tap, so it
    // isn't added to the waiting ones.
    const isHeld = TimerManager.ins().isExists(this.onBtnUpLevel, this);
    if (!this.isReady && !isHeld) this.tapsToCome++;
    this.onBtnUpLevel();
    this.stopRepeating();
  }

  private stopRepeating(): void {
    TimerManager.ins().remove(this.onBtnUpLevel, this);
  }

  private stopPressing(): void {
    this.tapsToCome = 0;
    TimerManager.ins().remove(this.startRepeating, this);
    this.stopRepeating();
  }

  /** Sends one request at a time. */
  private onBtnUpLevel(): void {
    const { hero } = this;
    // Repeats that fire while an answer is awaited end here without effect.
    if (!this.isReady || !hero) return;
    if (hero.level! >= hero.levelMax!) {
      TipsViewSystem.show(lang(169));
      return this.stopRepeating();
    }
    if (!this.canPay(true)) return this.stopRepeating();
    // Set before sending, so that the next repeat can't send a second request.
    this.isReady = false;
    const isSingle = hero.level! >= singleFrom;
    net[isSingle ? "cardUp" : "cardUp_5"](
      hero.id!,
      () => this.onRaised(hero, isSingle),
      this,
      () => {
        // Without this the button would stay dead after a request that didn't succeed. The waiting
        // taps are dropped rather than tried again.
        this.isReady = true;
        this.tapsToCome = 0;
      },
    );
  }

  private onRaised({ id }: ShownHero, isSingle: boolean): void {
    // Has to come first, since onBtnUpLevel refuses to send while this is false.
    this.isReady = true;
    // The page may show another hero by now.
    const goesOn = this.tapsToCome > 0 && this.hero?.id === id;
    // Each answer uses up one waiting tap: with 3 waiting, 2 remain and the next request goes out
    // at once. If another hero is shown, all are dropped.
    this.tapsToCome = goesOn ? this.tapsToCome - 1 : 0;
    if (goesOn) this.onBtnUpLevel();
    // The hero has reached his highest level, or the player can't pay any more.
    if (this.isReady) this.tapsToCome = 0;
    if (!isSingle && isInTutorial()) this.stopRepeating();
    EventMgr.dispatch(GameEvent.heroLvUp);
    // The event above goes out even if the page has been closed; the effect and the redraw make
    // sense only while it is visible.
    if (!this.isOnStage) return;
    const light = new Effect("uiEff_shengji", 1).addToParent(this.effect);
    light.setScale(2);
    light.setPosition(-50, -60);
    this.invalidateProperties();
  }

  private onBtnUpStar(): void {
    if (!this.refuseInCell()) openScreen(WindowType.HeroUpStarView, this.args?.id);
  }
}
register("HeroDetailCultivatePage", HeroDetailCultivatePage);
