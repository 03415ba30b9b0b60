/*
 * Runs a full window that shows one hero out of a list, with tabs, arrows, red dots and a power
 * display. The fields id, defId and colId in args say which hero is meant, and selectCardByIndex
 * rewrites them. After that updateHeroCfg reads the table rows, updateTabs shows or hides the tabs
 * and updateCard draws the hero and hands it to the open page. This order is needed because the
 * later steps use what the earlier ones set. Changes to the hero arrive through onCardUpdate,
 * which repeats the three steps.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { HeroStage, SideButton } from "#assets/ui/HeroCultivate/heroStage.ts";
import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen, shareGame, shareModule } from "#home/navigation/ways.ts";
import { GPlug_open } from "#home/widgets/GPlug_open.ts";
import { addPlug } from "#kit/plugs.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import type { CardRow, StarRow, StepRow } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { PageWindow } from "#shell/windows/PageWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { HeroBagService } from "../bag/HeroBagService.ts";
import { HeroYokeService } from "../bonds/HeroYokeService.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { HeroSkinService } from "../skins/HeroSkinService.ts";
import { BlankPage } from "./BlankPage.ts";
import { completeRecord, type HeroDetailArgs, type HeroPageArgs, type ShownHero } from "./detailRecords.ts";
import { HeroHead } from "./HeroHead.ts";
import { bloodTab, type HeroTab, starTab } from "./heroTabs.ts";
import { showResources, showResourcesAgain } from "./resources.ts";

/**
 * Finds the service by its name at each call, so this module doesn't import it.
 */
const bloodWeapons = () => serviceNamed("BloodWeaponService");

type Wrapped = "graphHero" | "viewStack" | "bloodWeapon";

/**
 * The base class of the windows about one hero. For the player's heroes it has everything that raises them; others can
 * only be viewed. Arrows lead through a list of heroes.
 */
export abstract class HeroWindow extends fromLayout<typeof HeroStage, PageWindow, Wrapped>(PageWindow) {
  override destoryType = 1;
  graphHero = onChild(HeroGraphRender);
  viewStack = onChild(GPageList);
  bloodWeapon = onChild(GPageList);

  /**
   * Made before the window has loaded. That works because HeroHead just keeps the reference and
   * reads the children later.
   */
  private readonly head = new HeroHead(this);
  private heroes: ShownHero[] = [];
  /**
   * It is −1 until a hero is selected, so the first selection after opening counts as a change and
   * the hero plays its attack.
   */
  private heroIndex = -1;
  /**
   * Set by updateCard. Until then, page changes and activation do nothing.
   */
  private shown: ShownHero | undefined;
  protected card: CardRow | undefined;
  protected star: StarRow | undefined;
  protected step: StepRow | undefined;
  /**
   * Whether the last updateView showed the blood weapon page, which lives in its own page list.
   */
  private isBloodShown = false;

  constructor(
    name: string,
    private readonly tabs: readonly HeroTab[],
  ) {
    super(name, ["HeroCultivate", "BloodWeaponUI"], WindowOptionType.FULL);
  }

  protected get args(): HeroDetailArgs {
    return this.data;
  }

  // Showing

  override onInit(): void {
    super.onInit();
    // The order of tabs gives the index for the pages, their addresses, the red dots and pageIndex
    // alike.
    this.viewStack.itemRenderers = this.tabs.map(({ page }) => page);
    this.viewStack.itemURLs = this.tabs.map(({ view }) => `ui://HeroCultivate/${view}`);
    // Page 0 is blank and stands there while another tab is open. updateView switches to page 1
    // for the blood weapons.
    this.bloodWeapon.itemURLs = ["ui://HeroCultivate/BlankPage", "ui://BloodWeaponUI/BloodWeaponView"];
  }

  override onLoad(): void {
    const { btnPrev, btnNext } = this.btnCom;
    this.addClickListener(btnPrev, () => this.selectCardByIndex(this.heroIndex - 1));
    this.addClickListener(btnNext, () => this.selectCardByIndex(this.heroIndex + 1));
    this.addClickListener(this.heroYokeBtn, this.onHeroYoke);
    addPlug(this.btnShare, GPlug_open).open = shareModule;
    this.addClickListener(this.btnShare, shareGame);
    this.addClickListener(this.btnReset, this.onReset);
    this.addClickListener(this.heroTouch, this.onMCHeroTap);
    this.head.listen();
    this.hear();
    PopupLabelService.instance.setEnabledCardEvent(true);
  }

  protected hear(): void {
    const { CARD_UP_STAR, HERO_EQUIP_SELECT, HERO_YOKE_LIGHT } = GameEvent;
    this.on(CARD_UP_STAR, () => this.goTo(this.tabs.indexOf(starTab)));
    this.on("GoCultivate", () => this.goTo(0));
    this.on(code.HERO_YOKE_INFO, () => this.onCardUpdate());
    this.on(GameEvent.HERO_SKIN_INFO, () => this.onCardUpdate());
    this.on(code.BLOOD_EQUIP_ADD_S, () => HeroCultivateData.checkBloodRed(this.heroId));
    this.on(HERO_EQUIP_SELECT, ({ params }: Event<{ data: number[] }>) => {
      // The first number is the chosen item. If it is missing or 0, nothing is sent.
      const [item] = params.data;
      if (item && this.isOnTop) net.cardWearEqu(item, this.heroId);
    });
    this.on(HERO_YOKE_LIGHT, () => this.updateHeroYokeBtn());
    this.on(GameEvent.windowListChanged, () => showResourcesAgain(this.className));
  }

  /** Two windows may show heroes, one above the other. Each request of a page must only reach the window on top. */
  private get isOnTop(): boolean {
    return FairyGUI.getTopWindow() === this;
  }

  private goTo(tab: number): void {
    if (this.isOnTop) this.selectTab(tab);
  }

  /**
   * The red dots and the chosen hero are shared by all such windows, so the one that comes to the top sets them again.
   */
  override onActivate(): void {
    if (!this.shown || !this.stage) return;
    PopupLabelService.instance.setEnabledCardEvent(true);
    if (this.own) this.choose(this.own);
  }

  override addRed(): void {
    for (const [index, { redot }] of this.tabs.entries()) this.setTabData(index, { redot });
  }

  override onShow(): void {
    const { id, cards, defId, isBag } = this.args;
    const single: ShownHero = { defId, id: id ?? "", camp: 0, star: 0, level: 100 };
    // Entries of type 0 are left out. If nothing remains, the single hero from args takes their
    // place, so there is always an entry to show.
    this.heroes = cards ? cards.filter(({ type }) => type !== 0) : [single];
    if (!this.heroes.length) this.heroes = [single];
    // Index and tab are reset before selectCardByIndex draws the hero at the end, so nothing is
    // left from the last opening.
    this.heroIndex = -1;
    this.pageIndex = 0;
    this.selectTab(0);
    this.upTabShow(!!isBag);
    this.head.hideTips();
    this.selectCardByIndex(this.placeOfShown());
  }

  /**
   * The player's heroes are found by their own ID, the others by their place in the handbook. If
   * none matches, the first entry is taken.
   */
  private placeOfShown(): number {
    const { id, colId, isBag } = this.args;
    return Math.max(
      0,
      this.heroes.findIndex((hero) => (isBag ? hero.id === id : hero.colId === colId)),
    );
  }

  /** Makes the arrows lead through all of the player's heroes, or through the whole handbook. */
  protected updateCardArr(): void {
    const { isBag, showType } = this.args;
    if (showType === completeRecord) return;
    const service = HeroBagService.inst;
    this.heroes = isBag ? service.GetHeroGroupInfoByIndex(0, 0) : service.GetHeroGroupInfoByIndex(0, 1);
    // The hero may stand elsewhere in the new list, so its index is looked up again before the
    // arrows are updated.
    this.heroIndex = this.placeOfShown();
    this.updateArrows();
  }

  override onHide(): void {
    PopupLabelService.instance.setEnabledCardEvent(false);
    bloodWeapons().selectedCard = null;
    // The label also serves as the memory of the last power. At 0, the next hero shown isn't
    // compared with this one.
    this.labelFight.text = "0";
    this.graphHero.unload();
    HeroCultivateData.upHero = null;
    // While the window was open, the red dot of the bag was about the shown hero. Now it is about all heroes again.
    HeroBagService.inst.checkHeroBagToHeroRed();
    EventMgr.dispatch(GameEvent.HERO_DETAIL_CLOSE);
  }

  protected get heroId(): string {
    return this.args.id ?? "";
  }
  /** The shown hero, if the player owns it. */
  protected get own(): NewCardData | undefined {
    return this.args.isBag ? NewCardService.instance.getCardDataById(this.heroId) : undefined;
  }

  // Choosing the hero

  private selectCardByIndex(wanted: number): void {
    // The wanted index also gives the direction for skipping heroes that are gone. From index 3, a
    // wish for 2 tries 2, then 1, then 0. Past either end there is no entry, and the shown hero
    // stays.
    const index = this.presentFrom(wanted, wanted < this.heroIndex ? -1 : 1);
    const hero = this.heroes[index];
    if (!hero) return;
    // Clears the old power, or the difference between two heroes would be announced as a gain or
    // loss.
    this.labelFight.text = "0";
    const isOther = index !== this.heroIndex;
    this.heroIndex = index;
    // Writes into args itself, because heroId, own and the methods called next read the hero from
    // there.
    Object.assign(this.args, { id: hero.id, defId: hero.defId, colId: hero.colId });
    this.updateHeroCfg();
    this.updateTabs();
    this.updateCard();
    if (isOther) this.onMCHeroTap();
  }

  private updateArrows(): void {
    // An arrow shows only if a hero that still exists lies in its direction, so remaining entries
    // that are all gone hide it.
    this.btnCom.btnPrev.visible = this.presentFrom(this.heroIndex - 1, -1) >= 0;
    this.btnCom.btnNext.visible = this.presentFrom(this.heroIndex + 1, 1) >= 0;
  }

  /** Returns the next entry that still exists, or −1. Heroes may have been consumed since the window opened. */
  private presentFrom(index: number, direction: 1 | -1): number {
    // Just the player's own heroes can be gone. Entries of the handbook or of a complete record
    // are kept.
    const isGone = ({ id }: ShownHero) => this.args.isBag && !NewCardService.instance.isBagById(id!);
    // Ends at either edge of the list at the latest, since there is no entry at −1 or past the
    // last one.
    while (this.heroes[index] && isGone(this.heroes[index]!)) index += direction;
    return this.heroes[index] ? index : -1;
  }

  private updateHeroCfg(): void {
    const { defId, id, colId, cards, isBag, showType } = this.args;
    const service = NewCardService.instance;
    this.card = service.getConfigByDefId(defId);
    const entry = colId ? JsonTableMgr.getByKey(ConfigType.cardCollection, colId) : undefined;
    // For a complete record, the first of the passed cards stands in for the owned hero.
    const own = isBag ? service.getCardDataById(id!) : showType === completeRecord ? cards?.[0] : undefined;
    // The hero's own star row wins, then that of the handbook entry, then the starting one of the
    // card. The step below follows the same order.
    this.star = service.getStarConfigByStarId(own?.starId ?? entry?.starId ?? this.card?.starBaseDefId ?? 0);
    this.step = service.getStepsConfigByStepId(own?.stepId ?? entry?.stepId ?? this.card?.stepsDefId ?? 0);
  }

  private updateTabs(): void {
    const hero = this.own;
    // For a hero that the player doesn't own, the tabs keep their visibility.
    if (!hero) return;
    for (const [index, { isOpen, stays }] of this.tabs.entries()) {
      // A tab without a condition is open for every hero.
      const isShown = !isOpen || isOpen(hero);
      this.frame.setTableVisible(index, isShown);
      // If the open tab has just been hidden, the window returns to the first one, unless the tab
      // is marked to stay.
      if (!isShown && !stays && index === this.pageIndex) this.selectTab(0);
    }
  }

  protected onCardUpdate(): void {
    // A hero that was consumed has no data any more, so its last picture stays.
    if (this.args.isBag && !NewCardService.instance.isBagById(this.heroId)) return;
    this.updateHeroCfg();
    this.updateTabs();
    this.updateCard();
  }

  // The hero

  private updateCard(): void {
    const { card } = this;
    if (!card) return;
    const hero = (this.shown = this.args.isBag ? this.ownHero() : this.otherHero());
    if (!hero) return;
    // Must be set before the graph loads, since loadByData2 gets a copy of the hero's fields.
    if (hero.targetHeroID) hero.constractType = 2;
    this.head.show(card, hero);
    // Only an owned hero can wear a skin here; for others skinID holds no skin.
    const skinID = this.own && HeroSkinService.instance.wornBy(this.heroId);
    this.graphHero.loadByData2({ ...hero, skinID } as never);
    this.graphHero.setAction("wait");
    this.showPower(hero.power ?? 0);
    this.updateArrows();
    this.updateView();
    this.updateHeroYokeBtn();
    this.showMore(hero, this.own);
  }

  /** Shows what only the subclass has. */
  protected abstract showMore(hero: ShownHero, own?: NewCardData): void;

  private ownHero(): ShownHero | undefined {
    const hero = NewCardService.instance.getCardDataById(this.heroId);
    if (!hero) return undefined;
    // Runs on every redraw, so the red dots follow each change of the hero and not just a change
    // of selection.
    this.choose(hero);
    this.btnReset.visible = true;
    return hero;
  }

  /** Sets the red dots of the tabs and the blood weapons, which are for one hero at a time. */
  private choose(hero: NewCardData): void {
    RedMgr.updateValue("V_HERO_CULTIVATE", HeroCultivateData.heroCultivateRed(hero.id));
    HeroCultivateData.heroEquipRed(hero.id, true);
    HeroCultivateData.checkStarUpRed(hero.id);
    HeroCultivateData.checkTrainRed(hero.id);
    HeroCultivateData.checkMedalRed(hero.id);
    HeroCultivateData.checkBloodRed(hero.id);
    bloodWeapons().selectedCard = hero;
  }

  private otherHero(): ShownHero {
    // Works on a copy, so the star, power and handbook ID filled in below don't get into the list
    // that the arrows use.
    const hero: ShownHero = { ...this.heroes[this.heroIndex]!, id: "" };
    this.btnReset.visible = false;
    // A complete record brings its own values, so nothing is calculated for it.
    if (this.args.showType === completeRecord) return hero;
    hero.colId ??= NewCardService.instance.getCardColIdByDefId(hero.defId);
    const entry = JsonTableMgr.getByKey(ConfigType.cardCollection, hero.colId);
    // The power is calculated at the higher of the two level limits: with 100 from the star row
    // and 60 from the step row, at level 100. A missing row counts as 0.
    const level = Math.max(this.star?.maxLv ?? 0, this.step?.maxLv ?? 0);
    if (entry)
      hero.power = HeroCultivateData.calcPowerToView(entry.cardId, entry.stepId, entry.starId, level);
    // Replaces 0 as well as a missing value, because the single entry made in onShow starts with 0
    // stars.
    hero.star ||= this.star?.star;
    return hero;
  }

  private showPower(power: number): void {
    // The label holds the power shown before. A change from 1200 to 1500 is announced, while one
    // from 0 is not, as that means a newly selected hero.
    const before = Number(this.labelFight.text);
    const isTold = this.args.isBag && !HeroCultivateData.hasInMainStory(this.heroId);
    if (isTold && before && before !== power) TipsViewSystem.power(power, before);
    this.labelFight.text = String(power);
  }

  // Pages

  override onPageSelected(): void {
    // Before the first hero is drawn there is nothing to pass to a page. updateCard calls
    // updateView itself later.
    if (this.shown) this.updateView();
  }

  private updateView(): void {
    const { id, isBag, showType } = this.args;
    const isBloodPage = this.tabs[this.pageIndex] === bloodTab;
    // Kept before the field is overwritten, because both branches below depend on which kind of
    // page was open.
    const wasBlood = this.isBloodShown;
    this.isBloodShown = isBloodPage;
    if (isBloodPage) {
      showResources(this.className, []);
      this.bloodWeapon.itemRenderers = [BlankPage, classNamed("BloodWeaponView")];
      // The page follows changes of its hero without help, and must not jump back to its start.
      if (wasBlood && this.bloodWeapon.page?.data === id) return;
      // The normal page gets null while the blood weapons are shown, so it no longer holds the
      // hero.
      this.viewStack.switchPage(this.pageIndex, null);
      this.bloodWeapon.switchPage(1, id);
      return;
    }
    // Puts the blank page back, or the blood weapons would stay beside the normal page.
    if (wasBlood) this.bloodWeapon.switchPage(0, null);
    // Heroes that the player doesn't own are shown as in the handbook.
    const isInBook = !isBag && showType !== completeRecord;
    const entry = JsonTableMgr.getByKey(ConfigType.cardCollection, isInBook ? (this.shown!.colId ?? 0) : 0);
    // Made anew on each call, so the page receives the current hero. The handbook entry comes
    // first for star and step, then the rows found by updateHeroCfg.
    const args: HeroPageArgs = {
      window: this.className,
      starId: entry?.starId ?? this.star?.id ?? 0,
      stepId: entry?.stepId ?? this.step?.id ?? 0,
      id: isBag ? this.heroId : null,
      card: this.shown!,
      isBag,
      showType,
    };
    this.viewStack.switchPage(this.pageIndex, args);
  }

  // What else can be tapped

  /** The hero plays an attack and speaks. */
  private onMCHeroTap(): void {
    // Either attack is equally likely.
    this.graphHero.setAction(Math.random() < 0.5 ? "attack_1" : "attack_2", 1);
    // Stops what is still playing, so that quick taps or fast paging don't make several voices
    // overlap.
    SoundMgr.inst.stopAllSound();
    const voice = this.card?.as;
    // A voice of "0" in the table means that the hero has none.
    if (voice && voice !== "0") SoundMgr.inst.playSound(`${voice}_mp3`);
  }

  private onHeroYoke(): void {
    const service = HeroYokeService.instance;
    // For a complete record, the player and card selected in the service are left as they are.
    if (this.args.showType !== completeRecord) {
      service.curSelectPlayerID = MyData.user.id;
      service.curSelectCard = NewCardService.instance.getCardDataById(this.heroId) ?? null;
    }
    openScreen(WindowType.HeroYokeView);
  }

  private onReset(): void {
    // A hero at level 1 has nothing to give back, and a missing one counts as level 0. A hero with
    // a resonance level is turned away with a text too.
    if ((this.shown?.level ?? 0) <= 1) return TipsViewSystem.show("当前英雄无需重生");
    if (this.own?.resonancelevel) return TipsViewSystem.show(lang(844));
    openScreen(WindowType.HeroManagementRebirthTips, { cardId: this.heroId, reBirthType: 0 });
  }

  /** Updates the button of the bonds. Returns whether a bond can be activated. */
  protected updateHeroYokeBtn(): boolean {
    const { heroYokeBtn, card } = this;
    const service = HeroYokeService.instance;
    // The button needs the flag in args, a card row and a bond for the card's base hero.
    heroYokeBtn.visible = !!this.args.isHeroYoke && !!card && !!service.getConfigById(card.base_hero);
    const { redCom } = heroYokeBtn as View<typeof SideButton>;
    // Visibility is tested first. It implies that there is a card, so card.id can be read without
    // a further check.
    redCom.visible = heroYokeBtn.visible && service.heroYokeIsLightByCard(card!.id);
    return redCom.visible;
  }
}
