/*
 * Lets the player pick one grown hero, previews what a reset gives back and costs, and opens the
 * window for the common or the super kind. A tap in the list runs through `updateSelection` to
 * `setHeroDragonBones`, which stores the hero in `current` and its basic returns in `baseReward`.
 * `showReturns` then derives the price and the preview from these two and from the state of the
 * type button. `forget` empties the same state when heroes are synchronised or the chosen hero
 * doesn't fit the super kind. The buttons act on `current`, not on the marks in the list.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { HeroBagService } from "../bag/HeroBagService.ts";
import { rebirthReturns } from "../rules/returns.ts";
import { bondOf } from "../rules/spareHeroes.ts";
import { HeroManagementFiredListRender } from "./HeroManagementFiredListRender.ts";
import { HeroManagementPage } from "./HeroManagementPage.ts";
import { HeroManagementService } from "./HeroManagementService.ts";
import { isRebirthFree } from "./rebirths.ts";

/** The super rebirth is for heroes whose highest star is above this one. */
const usualStars = 6;
/**
 * From this highest star on, `superReturns` cuts two digits from the hero's id instead of one.
 */
const greatStars = 10;
const helps = { common: 16, super: 50 };

/**
 * Reads the first row of the table. Without a row the price is 0, which the page shows and treats
 * as free.
 */
const rebirthPrice = () => JsonTableMgr.getList(ConfigType.heroResetConfig)?.[0]?.heroResetCost ?? 0;

/** Resets a hero to its first level and returns what its levels, steps and trainings have cost. */
export class HeroManagementRebirthPage extends HeroManagementPage {
  protected readonly cell = HeroManagementFiredListRender;
  protected override readonly selectMode = "single";
  private mcHero: CardUIModel | null = null;
  private current: NewCardData | null = null;
  /**
   * Kept apart from the super gains, so that a switch of the type can rebuild the preview without
   * computing these again.
   */
  private baseReward: ShowItem[] = [];

  override onShow(): void {
    super.onShow();
    HeroManagementService.instance.isFire = false;
    this.myListConfigStar.itemRenderer = HeroStarRender;
    this.rebirthPreList.itemRenderer = ShowItemRender;
    this.mcHero = this.graphHero.addChild(new CardUIModel());
    const taps = [
      [this.btnRebirth, this.on_btnRebirth],
      [this.btnSuperRebirth, this.on_SuperRebirth],
      [this.rebirthTypeBtn, this.on_SelectRebirthType],
      [this.myTipsBtn, this.on_heroInfo],
      [this.btnHelp, () => openScreen(WindowType.HelpTipsView, helps.common)],
      [this.btnRebirthTip, () => openScreen(WindowType.HelpTipsView, helps.super)],
    ] as const;
    for (const [button, handler] of taps) button.on("touchTap", handler, this);
    EventMgr.addEventListener(GameEvent.CARD_UPDATE, () => this.invalidateProperties("cards"), this);
    EventMgr.addEventListener(code.CARD_INFO_SYNC_S, this.rebirthBack, this);
    // Must come before `rebirthBack`, because `showReturns` reads this button to choose between
    // the two kinds.
    this.rebirthTypeBtn.selected = false;
    this.rebirthBack();
  }

  override onHide(): void {
    super.onHide();
    // Both listeners were added with `this` as their owner, so one call also covers the arrow
    // function, to which no reference is kept.
    EventMgr.removeEvents(this);
    this.mcHero?.dispose();
    this.mcHero = null;
    const { btnRebirth, btnSuperRebirth, rebirthTypeBtn, myTipsBtn, btnHelp, btnRebirthTip } = this;
    for (const button of [btnRebirth, btnSuperRebirth, rebirthTypeBtn, myTipsBtn, btnHelp, btnRebirthTip])
      button.offAll(this);
  }

  private get isSuper(): boolean {
    return this.rebirthTypeBtn.selected;
  }

  // The list

  private grownHeroes(): NewCardData[] {
    return NewCardService.instance
      .getNormalCards()
      .filter(({ level, resonancelevel }) => level > 1 && !resonancelevel);
  }

  /**
   * The super kind narrows the list by the highest star a hero can reach, not by its present star:
   * a `starMax` of 7 passes, 6 doesn't.
   */
  protected onGetCards(): NewCardData[] {
    const heroes = this.grownHeroes();
    return this.isSuper ? heroes.filter(({ starMax }) => starMax > usualStars) : heroes;
  }
  protected campOf({ camp }: NewCardData): number {
    return camp;
  }

  protected override updateCards(): void {
    super.updateCards();
    // The count follows the camp filter but not the type button, so it can exceed the number of
    // cells in super mode. Camp 0 means no filter.
    const shown = this.grownHeroes().filter(({ camp }) => !this.curRace || camp === this.curRace);
    this.labelNums.text = `${shown.length}/${HeroBagService.inst.GetGridNum()}`;
  }

  protected override updateSelection(): void {
    super.updateSelection();
    // Without a chosen entry the last hero stays on display, since `current` is replaced but not
    // cleared here.
    const [hero] = this.chosen;
    if (hero) this.setHeroDragonBones(hero);
  }

  // The hero

  private setHeroDragonBones(hero: NewCardData): void {
    this.current = hero;
    const row = NewCardService.instance.getConfigByDefId(hero.defId)!;
    this.myCampIcon.url = R.getCardRaceBigIconURL(hero.camp);
    this.myNameTxt.text = row.name;
    this.myNameTxt.color = R.getHeroNameColor(hero.star - 1);
    this.myListConfigStar.data = GameUtils.parseStarList(hero.star) ?? [];
    this.bgLoader.url = `ui_di_hero_00${hero.camp}_jpg`;
    this.loaderBG.url = `ui_di_hero_pan_00${hero.camp}_png`;
    this.mcHero?.loadByData2(hero as never);
    this.mcHero?.setAction("wait");
    // Computed from the server's record of the hero, not from the entry of the list. It must be
    // set before `showReturns`, which reads it.
    this.baseReward = rebirthReturns(NewCardService.instance.getCardServerDataById(hero.id)!);
    this.showReturns();
  }

  private showReturns(): void {
    const { current, isSuper } = this;
    this.controllers.rebirthType.page = !current ? "none" : isSuper ? "super" : "common";
    const price = isRebirthFree() ? 0 : rebirthPrice();
    this.showPrice(MoneyType.DIADOM, price);
    // Has to run after the common price is shown, because `superReturns` also overwrites the price
    // with its own. If the table has no row for the hero, the common price remains.
    const gains = current && isSuper ? this.superReturns(current) : [];
    this.rebirthPreList.data = [...this.baseReward, ...gains];
    this.noRewardImg.visible = !this.rebirthPreList.data.length;
    this.noRewardImg.text = current ? "没有可返还的材料" : "选一位英雄看看";
  }

  private showPrice(currency: number, count: number): void {
    this.rebirthCostIcon.url = R.getMoneyIcon(currency) ?? "";
    this.rebirthCostTxt.text = count ? String(count) : "免费";
  }

  private superReturns({ defId, starMax, camp }: NewCardData): ShowItem[] {
    const row = JsonTableMgr.getByKey(ConfigType.heroSuperRecycle, starMax);
    if (!row) return [];
    // A cost is a triple whose second and third parts are the currency and the amount. An empty
    // cost list leaves both at 0, shown as free.
    const [, currency = 0, price = 0] = row.itemCost[0] ?? [];
    this.showPrice(currency, price);
    // Drops the last digits of the id and appends a 5. With `defId` 12347, a `starMax` of 7 gives
    // 1234 and then 12345, while a `starMax` of 10 gives 123 and then 1235.
    const itemID = 10 * Math.floor(defId / (starMax >= greatStars ? 100 : 10)) + 5;
    // Camps count from 1, so camp 1 takes the first entry of `puppet`. The filter leaves out items
    // of type 2 for which the bag service finds no configuration, which can include the computed
    // one.
    return [
      ...ItemMgr.getItemDataListByDrop(row.puppet[camp - 1]!),
      { type: ShowItemType.ItemType_2, itemID, count: row.hero },
    ].filter(
      ({ type, itemID: id }) => type !== ShowItemType.ItemType_2 || !!BagService.instance.getItemConfig(id),
    );
  }

  private on_SelectRebirthType(): void {
    // A hero that the super list leaves out must not stay chosen. Forgetting it first also empties
    // the map from which `updateCards` restores the marks. Switching back to the common kind keeps
    // the hero.
    if (this.isSuper && this.current && this.current.starMax <= usualStars) this.forget();
    this.updateCards();
    this.showReturns();
  }

  private forget(): void {
    this.current = null;
    this.baseReward = [];
    this.selectedCardIndexMap = new Map();
    this.mcHero?.unload();
    this.myNameTxt.text = this.myCampIcon.url = "";
    this.myListConfigStar.data = [];
  }

  /** Any change of the heroes clears the choice. */
  private rebirthBack(): void {
    this.forget();
    this.showReturns();
  }

  // Buttons

  private on_btnRebirth(): void {
    const { current } = this;
    if (!current) return TipsViewSystem.show(lang(768));
    if (current.level <= 1) return TipsViewSystem.show("该英雄无需重生");
    const price = isRebirthFree() ? 0 : rebirthPrice();
    // A price of 0 skips the check of the bag entirely, so a free rebirth never depends on the
    // player's currency.
    if (price && !BagService.instance.checkEnough(MoneyType.DIADOM, price, true, Shortage.warn)) return;
    openScreen(WindowType.HeroManagementRebirthTips, { cardId: current.id, reBirthType: 0 });
  }

  private on_SuperRebirth(): void {
    const { current } = this;
    if (!current) return TipsViewSystem.show(lang(768));
    // `bondOf` returns the text to show if something holds the hero, and this comes before the
    // checks of space and cost.
    const bond = bondOf(current.id);
    if (bond) return TipsViewSystem.show(bond);
    const row = JsonTableMgr.getByKey(ConfigType.heroSuperRecycle, current.starMax);
    // The returned heroes need places, so room for `herosum` of them is checked before the price.
    // A missing row ends the attempt silently.
    if (!row || HeroBagService.inst.heroBagIsFullAndView(row.herosum)) return;
    const [, currency = 0, price = 0] = row.itemCost[0] ?? [];
    if (BagService.instance.checkEnough(currency, price, true, Shortage.tell))
      openScreen(WindowType.HeroManagementRebirthTips, { cardId: current.id, reBirthType: 1 });
  }

  private on_heroInfo(): void {
    const { current } = this;
    if (current) openScreen(WindowType.HeroManagementHeroInfo, { id: current.id, defId: current.defId });
    else TipsViewSystem.show(lang(768));
  }
}
register("HeroManagementRebirthPage", HeroManagementRebirthPage);
