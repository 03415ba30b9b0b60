/*
 * Lets the player choose heroes from a list and asks for confirmation before they are dismissed
 * for materials. The list holds the selection, and updateSelection copies it into the row of
 * places, the counter and the button that empties the choice. So code that changes the selection
 * here calls updateSelection afterwards. Pushes about cards rebuild the list and drop the choice.
 * The listeners and the animation made in onShow are taken down in onHide, so the two must be kept
 * in step.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { HeroBagService } from "../bag/HeroBagService.ts";
import { isSpare } from "../rules/spareHeroes.ts";
import { ChosenHeroRender } from "./ChosenHeroRender.ts";
import { HeroManagementFiredListRender } from "./HeroManagementFiredListRender.ts";
import { cardLockSort, HeroManagementPage } from "./HeroManagementPage.ts";
import { HeroManagementService } from "./HeroManagementService.ts";

/** Heroes with this many stars or more need a confirmation. Those with more are never chosen automatically. */
const mostStars = 4;
/** The row of `open` for the automatic dismissal of newly recruited low heroes. */
const autoDismissal = 75;

/**
 * Gives undefined if there is no row for the hero's star id.
 */
const awardOf = ({ starId }: NewCardData) =>
  NewCardService.instance.getStarConfigByStarId(starId)?.resolveAward;
/**
 * Heroes whose award text yields no items are kept out of the list.
 */
const givesSomething = (hero: NewCardData) => readDropText(awardOf(hero)).length > 0;

/** Dismisses heroes for materials. */
export class HeroManagementFiredPage extends HeroManagementPage {
  protected readonly cell = HeroManagementFiredListRender;
  private light: DBGraphRender | null = null;

  override onShow(): void {
    super.onShow();
    HeroManagementService.instance.isFire = true;
    this.chosenList.itemRenderer = ChosenHeroRender;
    this.chosenList.on("itemTap", this.takeOut, this);
    this.light = new DBGraphRender();
    this.light.skinName = this.rebirthGraph as never;
    this.light.load("ui_yxjg");
    const taps = [
      [this.btnAllPut, this.on_btnAllPut],
      [this.btnAllPop, this.on_btnAllPop],
      [this.btnFired, this.on_btnFired],
      [this.btnAutoFired, this.on_btnAutoFired],
      [this.btnHelp, this.on_Help],
      [this.autoFireBtn, this.autoCompose],
    ] as const;
    // Each button is registered with this page as its context, which is what offAll uses in
    // onHide. A button added here has to be added there too.
    for (const [button, handler] of taps) button.on("touchTap", handler, this);
    EventMgr.addEventListener(code.CARD_INFO_SYNC_S, this.finishFired, this);
    EventMgr.addEventListener("CardFightStateChanged", this.updateCards, this);
    this.autoFireBtn.selected = Number(MyData.getSetting(ClientSettingType.AUTO_COMPOSE_LOW_CARD)) > 0;
    this.updateNums();
  }

  override onHide(): void {
    super.onHide();
    EventMgr.removeEvents(this);
    this.light?.dispose();
    const buttons = [
      this.chosenList,
      this.btnAllPut,
      this.btnAllPop,
      this.btnFired,
      this.btnAutoFired,
      this.btnHelp,
      this.autoFireBtn,
    ];
    for (const button of buttons) button.offAll(this);
  }

  // The list

  protected onGetCards(): NewCardData[] {
    // The filter makes a new array, so the sort does not reorder the cards of the service.
    return NewCardService.instance.getNormalCards().filter(givesSomething).sort(cardLockSort);
  }
  protected campOf({ camp }: NewCardData): number {
    return camp;
  }

  protected override updateCards(): void {
    // Emptied before the list is rebuilt, so that no hero of the old list still counts as chosen.
    this.selectedCardIndexMap = new Map();
    super.updateCards();
    this.updateSelection();
  }

  protected override updateSelection(): void {
    super.updateSelection();
    const { chosen, maxSelected } = this;
    // Free places are filled with null to keep the row at full length. With 2 heroes chosen out of
    // 5 places, the data is two heroes and three nulls.
    this.chosenList.data = Array.from({ length: maxSelected }, (_, place) => chosen[place] ?? null);
    this.labelFired.setVar("cur", chosen.length).setVar("max", maxSelected);
    this.btnAllPop.visible = chosen.length > 0;
  }

  /** A tap on a chosen hero removes it from the choice. */
  private takeOut({ data: { data } }: EngineEvent<ItemTap>): void {
    // A tap on a free place carries null.
    if (!data) return;
    // The position is found by identity, so the row of places must hold the same hero objects as
    // the list, not copies.
    this.listCard.removeSelection((this.listCard.data as readonly NewCardData[]).indexOf(data));
    this.updateSelection();
  }

  private updateNums(): void {
    // This counts differently from the list: only the award text "0" excludes a hero, so one
    // without a star row is counted.
    const count = NewCardService.instance.getNormalCards().filter((hero) => awardOf(hero) !== "0").length;
    this.labelNums.text = `${count}/${HeroBagService.inst.GetGridNum()}`;
  }

  protected override refuse(hero: NewCardData): boolean {
    // The service is asked only if the base page has no objection.
    return super.refuse(hero) || HeroManagementService.instance.refuseToGive(hero);
  }

  // Buttons

  private on_btnAllPut(): void {
    const heroes: readonly NewCardData[] = this.listCard.data;
    // Heroes chosen by hand count towards the limit. With 3 of 5 places taken, at most 2 more are
    // added.
    let count = this.listCard.getSelection().length;
    let isNew = false;
    for (const [index, hero] of heroes.entries()) {
      if (count >= this.maxSelected) break;
      // Heroes with 4 stars can still be put in here, but on_btnFired asks about them. From 5
      // stars on they have to be chosen by hand.
      if (this.selectedCardIndexMap.has(hero.id) || hero.star > mostStars || !isSpare(hero)) continue;
      this.listCard.addSelection(index);
      isNew = true;
      count++;
    }
    // The message also appears if all places were already taken, since the loop then ends before
    // adding anything. An empty list gives no message.
    if (!isNew && heroes.length) TipsViewSystem.show("没有可一键放入的英雄");
    this.updateSelection();
  }

  private on_btnAllPop(): void {
    this.listCard.clearSelection();
    this.updateSelection();
  }

  private on_btnFired(): void {
    const { chosen } = this;
    if (!chosen.length) return TipsViewSystem.show(lang(255));
    // Kept here, because a push that arrives while the question is open clears the choice of this page.
    const ids = chosen.map(({ id }) => id);
    const ask = () => openScreen(WindowType.HeroManagementFiredTips, ids);
    // One hero with 4 or more stars is enough for the extra question, and the window with the ids
    // then opens only after it is confirmed.
    if (chosen.some(({ star }) => star >= mostStars))
      openScreen(WindowType.Confirm1View, { content: lang(687), onConfirm: ask });
    else ask();
  }

  private on_btnAutoFired(): void {
    openScreen(WindowType.HeroManagementAutoFiredTips);
  }

  /**
   * A sync of cards may change both the list and the number of heroes, so both are brought up to
   * date.
   */
  private finishFired(): void {
    this.updateCards();
    this.updateNums();
  }

  private on_Help(): void {
    openScreen(WindowType.HelpTipsView, 0);
  }

  /** Turns the automatic dismissal of newly recruited low heroes on or off. */
  private autoCompose(): void {
    const row = JsonTableMgr.getByKey(ConfigType.open, autoDismissal);
    const { autoFireBtn } = this;
    // The row must exist and be open, and the player must have reached its level. Otherwise
    // nothing is saved.
    if (row && row.open > 0 && MyData.user.level >= row.level) {
      MyData.saveSetting(ClientSettingType.AUTO_COMPOSE_LOW_CARD, autoFireBtn.selected ? "1" : "0");
      TipsViewSystem.show(lang(3002));
    } else {
      TipsViewSystem.show(lang(3001, row?.level ?? 0));
      // The tap has already switched the button on, so it is switched off again to match the
      // unchanged setting.
      autoFireBtn.selected = false;
    }
  }
}
register("HeroManagementFiredPage", HeroManagementFiredPage);
