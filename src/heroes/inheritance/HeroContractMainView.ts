/*
 * Shows up to three places for contracts and lets the player sign or end the one in the selected
 * place. The server's weekly offer and the contracts in the user's data arrive through events, and
 * each of them redraws the page. Nearly everything derives from `curIndex`: the contract there,
 * the offered hero and the player's own hero. Signing runs from a tap in the list through a
 * confirmation to the request, and the page shows the contract only once the user's data contains
 * it.
 */
import type { HeroContractMainView as layout } from "#assets/ui/ResonatingCrystal/HeroContractMainView.ts";
import { register } from "#declarations/classes.ts";
import { day, monday } from "#declarations/days.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { MonthlyCardType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Container } from "#engine/Container.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { showResources } from "#home/bars/showResources.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import type { ItemTap, List } from "#kit/List.ts";
import type { Loader } from "#kit/Loader.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { HeroManagementService } from "../management/HeroManagementService.ts";
import { contractDays } from "./contractDays.ts";
import { HeroConstractSelectItemRender, lineupsOf } from "./HeroConstractSelectItemRender.ts";
import { ResonatingCrystalServices } from "./ResonatingCrystalServices.ts";

interface Contract {
  /** The player's hero, and the hero whose form it has. */
  sourceCardID: string;
  targetHeroID: number;
  /**
   * Counted in seconds on the same clock as `MyData.serverTime`, because the remaining time is the
   * difference of the two.
   */
  endTime: number;
  /** The hero as which the player's hero is shown, if it has another form. */
  heroID?: number;
}

const fewestStars = 5;
/** The two values that tell the server whether the contract uses the monthly card. */
const [plain, withCard] = [1, 2];

/**
 * The keys are the indexes of the places. Without any contract data the map is empty, so a lookup
 * gives undefined.
 */
const contracts = (): Record<number, Contract | undefined> =>
  MyData.user.json.heroContract?.contractMap ?? {};
const hasSuperCard = () => !!serviceNamed("ActivityService").getCardStatusByType(MonthlyCardType.super);
/**
 * The seconds up to the last second of the week: 604,799 when Monday begins, and 0 just before the
 * next one.
 */
const restOfWeek = () => monday(MyData.serverTime) + 7 * day - MyData.serverTime - 1;
/**
 * Never shows a negative time, even if a contract's end has passed and its data is still there.
 */
const timeText = (seconds: number) => DateUtils.getFormatBySecond(Math.max(0, seconds), 5, 4);

/**
 * Offers some heroes each week. With a contract, one of the player's heroes takes the form of such a hero for some
 * days.
 */
export class HeroContractMainView extends pageOf<typeof layout>("ResonatingCrystal/HeroContractMainView") {
  /**
   * The selected place. It is the key for both the contracts and the offered heroes, so the two
   * must keep the same order.
   */
  private curIndex = 0;
  /** The offered heroes of this week, in the order of their places. */
  private signHeroArr: readonly number[] = [];
  /** The hero that the player has chosen, and its index in the list. */
  private chosen: NewCardData | undefined;
  /**
   * The last selection that was accepted, to return to when a tap is refused. It is -1 if there is
   * none.
   */
  private lastHeroListIndex = -1;
  private weekLastTime = restOfWeek();
  /**
   * The days to sign for, and the price of one day.
   */
  private signNum = 1;
  private moneyNum = 0;
  /**
   * One model for each place on the page, reused when the hero changes.
   */
  private readonly models = new Map<Container, CardUIModel>();

  private get service(): ResonatingCrystalServices {
    return ResonatingCrystalServices.insatnce;
  }

  /**
   * Looked up each time instead of stored, so an update of the user's data counts at once.
   */
  private get contract(): Contract | undefined {
    return contracts()[this.curIndex];
  }

  /**
   * A signed place shows the hero bound by its contract, whatever is chosen in the list. The
   * choice counts only for an open place.
   */
  private get ownHero(): NewCardData | undefined {
    const { contract } = this;
    return contract ? NewCardService.instance.getCardDataById(contract.sourceCardID) : this.chosen;
  }

  /** A contract that continues into the next week keeps the hero it was made for. */
  private get signHeroID(): number {
    // It is 0 until the offer has arrived, and then the group of the offered hero stays hidden.
    return this.contract?.targetHeroID ?? this.signHeroArr[this.curIndex] ?? 0;
  }

  /**
   * Depends on the rest of the week and, with the monthly card, on what was already taken with it.
   * An undefined `taken` means that the player has no such card.
   */
  private get days() {
    const taken = hasSuperCard() ? (MyData.user.json.monthCard?.bigCardGetCount ?? 0) : undefined;
    return contractDays(this.weekLastTime, taken);
  }

  protected override createChildren(): void {
    this.heroList.itemRenderer = HeroConstractSelectItemRender;
    for (const list of [this.myListConfigStar, this.signListConfigStar]) list.itemRenderer = HeroStarRender;
    this.ui.getController("signIndex").on("changed", this.signChange, this);
    this.heroList.on("itemTap", this.onClickList, this);
    this.addBtn.on("touchTap", () => this.onNumChange(1), this);
    this.cutBtn.on("touchTap", () => this.onNumChange(-1), this);
    this.signBtn.on("touchTap", this.onSign, this);
    this.fireBtn.on("touchTap", this.onFire, this);
    this.myTipsBtn.on("touchTap", this.onOwnTips, this);
    this.signTipsBtn.on("touchTap", this.onSignTips, this);
  }

  override onShow(): void {
    showResources(WindowType.InheritanceRoomMainView, [MoneyType.DIADOM]);
    EventMgr.addEventListener(GameEvent.HERO_CONSTRACT_WEEK_LIST, this.updateServiceInfo, this);
    EventMgr.addEventListener(GameEvent.HERO_CONSTRACT_INFO_UPDATE, this.updateJsonInfo, this);
    EventMgr.addEventListener(GameEvent.HERO_CONSTRACT_SIGN_SUCCESS, this.openSignSuccess, this);
    // The lineups only change the mark on the cells, so these are redrawn without sorting the list
    // again.
    EventMgr.addEventListener("CardFightStateChanged", () => this.heroList.invalidateData(), this);
    this.desc.txt.text = lang(22_100);
    // Asked for after the listeners are added, so that the answer can't be missed. The call of
    // `updateJsonInfo` below fills the page with what is already known until then.
    this.service.getListWeekHeroConstract();
    TimerManager.ins().doTimer(1000, 0, this.timeDown, this);
    this.updateJsonInfo();
  }

  override onHide(): void {
    // Removes the listeners by their owner, which also covers the arrow function above that has no
    // name to remove it by.
    EventMgr.removeEvents(this);
    TimerManager.ins().remove(this.timeDown, this);
  }

  private updateServiceInfo({ params }: Event<readonly number[]>): void {
    this.signHeroArr = params;
    const buttons = [this.signBtn1, this.signBtn2, this.signBtn3];
    // A single offer needs no buttons to switch, so all are hidden. With two offers the first two
    // are visible.
    for (const [index, button] of buttons.entries())
      button.visible = params.length > 1 && index < params.length;
    this.updateJsonInfo();
  }

  private updateJsonInfo(): void {
    this.updateViewInfo();
    this.updateHeroList();
    this.updateHeroes();
  }

  // What is shown

  /** Heroes without a contract come first. */
  private updateHeroList(): void {
    // `filter` makes a new array, so the sorting below doesn't touch the one from the service.
    const heroes = NewCardService.instance.getNormalCards().filter(({ starMax }) => starMax >= fewestStars);
    const busy = new Set(heroes.filter(({ id }) => lineupsOf(id).length));
    // Heroes that are in no lineup come first, then those with more stars, then those with a
    // higher level. A free hero with 5 stars therefore stands before one with 6 stars that is in a
    // lineup.
    this.heroList.data = heroes.sort(
      (a, b) => Number(busy.has(a)) - Number(busy.has(b)) || b.star - a.star || b.level - a.level,
    );
    this.heroList.selectedIndex = -1;
  }

  /**
   * The controls for days and price matter only in an open place, so a signed one leaves early.
   */
  private updateViewInfo(): void {
    const { contract, days, signHeroID } = this;
    this.pages.isSign = contract ? "signed" : "open";
    this.showTimes();
    if (contract) return;
    // Each redraw of an open place starts again from the highest possible number of days.
    this.signNum = days.most;
    this.moneyIcon.url = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    // The number is already at its maximum here. The button stays enabled only if a tap can
    // explain why no more days are possible.
    this.addBtn.enabled = days.explains;
    this.cutBtn.enabled = days.most > 1;
    // The price of a day is listed by the offered hero's id. If there is no entry, the former
    // price stays.
    this.moneyNum = CommonConfig.getData(Enumcommon.ID_22101)?.[signHeroID] ?? this.moneyNum;
    this.showPrice();
  }

  private showPrice(): void {
    this.numTxt.text = String(this.signNum);
    this.moneyTxt.text = String(this.signNum * this.moneyNum);
  }

  private showTimes(): void {
    this.timeTxt.setVar("time", timeText(this.weekLastTime));
    if (this.contract) this.signTimeTxt.setVar("time", timeText(this.contract.endTime - MyData.serverTime));
  }

  /**
   * Computes the remaining time from the clock, because timers are late while the page is hidden. A new week brings a
   * new offer.
   */
  private timeDown(): void {
    // Within a week the rest only shrinks, second by second. When Monday begins it jumps from
    // about 0 to 604,799, and only such a jump of more than a day asks for the new offer. Small
    // corrections of the clock don't.
    const before = this.weekLastTime;
    this.weekLastTime = restOfWeek();
    if (this.weekLastTime - before > DateUtils.SECOND_PER_DAY) this.service.getListWeekHeroConstract();
    this.showTimes();
  }

  private updateHeroes(): void {
    const { ownHero, contract, signHeroID } = this;
    this.myHeroGroup.visible = !!ownHero;
    this.emptyTxt.visible = !ownHero;
    this.signGroup.visible = !!signHeroID;
    // The hero appears in the form that its contract gives it, otherwise in its own. Without a
    // hero the id is 0 and the group is already hidden.
    this.showHero((ownHero && contract?.heroID) || (ownHero?.defId ?? 0), ownHero?.star, {
      place: this.myGraph,
      camp: this.myCampIcon,
      name: this.myNameTxt,
      stars: this.myListConfigStar,
    });
    this.showHero(signHeroID, undefined, {
      place: this.contractGraph,
      camp: this.signCampIcon,
      name: this.signNameTxt,
      stars: this.signListConfigStar,
    });
  }

  /**
   * An id without a table row leaves the place as it was, which is why the caller hides the groups
   * of missing heroes. Without `ownStar` the stars come from the table.
   */
  private showHero(
    id: number,
    ownStar: number | undefined,
    { place, camp, name, stars }: { place: Container; camp: Loader; name: TextField; stars: List },
  ): void {
    const row = JsonTableMgr.getByKey(ConfigType.hero, id);
    if (!row) return;
    let model = this.models.get(place);
    if (!model) this.models.set(place, (model = place.addChild(new CardUIModel())));
    model.load(row.dragonBones);
    model.setAction("wait");
    model.setScale(0.8);
    camp.url = R.getCardRaceBigIconURL(row.race);
    stars.data = GameUtils.parseStarList(ownStar ?? row.star) ?? [];
    name.text = row.name;
    name.color = R.getHeroNameColor(row.color);
  }

  // Taps

  private signChange(): void {
    // A hero chosen for one place doesn't carry over to another. The choice and `curIndex` must
    // both change before the updates, because the getters read them.
    this.heroList.selectedIndex = -1;
    this.lastHeroListIndex = -1;
    this.chosen = undefined;
    this.curIndex = this.ui.getController("signIndex").selectedIndex;
    this.updateViewInfo();
    this.updateHeroes();
  }

  private onOwnTips(): void {
    const { ownHero } = this;
    if (ownHero) openScreen(WindowType.HeroManagementHeroInfo, ownHero);
  }

  private onSignTips(): void {
    openScreen(WindowType.HeroManagementHeroInfo, { defId: this.signHeroID });
  }

  private onNumChange(step: 1 | -1): void {
    // The limit is checked after the step. With `most` at 3, a tap at 2 raises the number to 3 and
    // already shows the explanation, if there is one.
    const { most, explains, needsCard } = this.days;
    if (step < 0) this.signNum = Math.max(1, this.signNum - 1);
    else if (this.signNum < most) this.signNum++;
    if (step > 0 && this.signNum >= most && explains) TipsViewSystem.show(lang(needsCard ? 24_001 : 24_002));
    this.addBtn.enabled = this.signNum < most || explains;
    this.cutBtn.enabled = this.signNum > 1;
    this.showPrice();
  }

  private onClickList({ data: { index, data } }: EngineEvent<ItemTap>): void {
    const card = data as NewCardData;
    const lineups = lineupsOf(card.id);
    const isBound = CardService.instance.heroConstractByIDMap.has(card.id);
    // The list has already selected the tapped cell, so the selection goes back to the last
    // accepted one. The chosen hero stays as it was.
    if (isBound || lineups.length) {
      this.heroList.selectedIndex = this.lastHeroListIndex;
      if (isBound) TipsViewSystem.show(lang(24_004));
      else HeroManagementService.instance.openFightTipView(lineups, card);
      return;
    }
    this.lastHeroListIndex = index;
    this.chosen = card;
    this.updateHeroes();
  }

  private onSign(): void {
    if (!this.ownHero) return TipsViewSystem.show(lang(24_005));
    const { freeTimes = 0 } = MyData.user.json.heroContract ?? {};
    // Without the monthly card one signing is the limit. With the card this count doesn't matter.
    if (!hasSuperCard() && freeTimes >= 1) return TipsViewSystem.show(lang(24_001));
    openScreen(WindowType.CostConfirmFrame, {
      content: lang(24_007),
      iconType: MoneyType.DIADOM,
      num: this.signNum * this.moneyNum,
      callBackConfirm: () => this.sureSign(),
    });
  }

  /**
   * Runs after the confirmation and reads the hero, the days and the price again. Whether the
   * player can pay is checked only here.
   */
  private sureSign(): void {
    const { ownHero, signNum, moneyNum, signHeroID } = this;
    const price = signNum * moneyNum;
    if (!ownHero || !UIUtils.checkItemOrMoneyCount(MoneyType.DIADOM, Shortage.warn, price)) return;
    const type = hasSuperCard() ? withCard : plain;
    this.service.signHeroConstract(type, ownHero.id, signHeroID, signNum);
    // Clears the selection but keeps `chosen`, because `openSignSuccess` may still need it.
    this.heroList.selectedIndex = this.lastHeroListIndex = -1;
  }

  private openSignSuccess(): void {
    // Read before `chosen` is cleared. The hero comes from the new contract if the user's data
    // already has it, otherwise from the choice, so either event may arrive first.
    const { ownHero: card, signHeroID: targetID } = this;
    if (card) openScreen(WindowType.SignSuccessView, { card, targetID });
    this.chosen = undefined;
  }

  private onFire(): void {
    openScreen(WindowType.ConfirmView, {
      title: lang(24_008),
      content: lang(24_006),
      onConfirm: () => this.service.fireHeroConstract(this.curIndex),
    });
  }
}
register("HeroContractMainView", HeroContractMainView as never);
/**
 * Adds the contracts to the type of the user's data. Both levels are optional, so readers need a
 * fallback.
 */
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    heroContract?: { contractMap?: Record<number, Contract>; freeTimes?: number };
  }
}
