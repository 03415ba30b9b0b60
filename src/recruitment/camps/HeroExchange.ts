/*
 * Lets the player trade a hero for another of the same camp, with one page for choosing and one
 * for deciding. A tap in the list sets `hero`; change() checks the price and sends the request.
 * The resulting offer is read from MyData.DrawInfo by pending(), and show() has to run again for
 * it to appear. Accepting or refusing sends a further request. One ChangeItem shows the player's
 * hero, the other a hidden or an offered one.
 */
import type { BrakvaneRecruitView as layout, HeroChange } from "#assets/ui/CardSubstitutionView/page.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { isUnderContract } from "#home/cells/HeroItemRender.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { CampFilter } from "#heroes/bag/CampFilter.ts";
import { HeroBagService } from "#heroes/bag/HeroBagService.ts";
import { bondOf } from "#heroes/rules/spareHeroes.ts";
import type { View } from "#kit/layout/layout.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { net } from "#net/net.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { isDrawing } from "../RecruitmentService.ts";

/** The row of `drawBase` with the price of an exchange. */
const priceRow = 7;
const camps = [1, 2, 3, 4];
const stars = [4, 5];
const legend = 2;

const price = () => readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, priceRow)!.costOrder);

/** The heroes that can be exchanged: good ones, but no legends. */
function heroesOf(camp: number): NewCardData[] {
  // Camp 0 means all of `camps`: heroesOf(0) joins the four groups in that order, heroesOf(3)
  // takes one.
  const wanted = camp ? [camp] : camps;
  return wanted
    .flatMap((one) => HeroBagService.inst.GetHeroGroupInfoByIndex(one, 0) as NewCardData[])
    .filter(({ defId, star }) => stars.includes(star) && getConfigByDefId(defId)?.isPaticle !== legend);
}

/** The hero whose exchange is still undecided. */
function pending(): NewCardData | undefined {
  // Ids are strings, so "0" would pass a plain truth test and needs its own comparison. A missing
  // DrawInfo counts as no offer.
  const { convertBaseId } = MyData.DrawInfo ?? {};
  return convertBaseId && convertBaseId !== "0"
    ? NewCardService.instance.getCardDataById(convertBaseId)
    : undefined;
}

/**
 * Exchanges a hero of the player for another one of the same camp. The server offers a hero, and the player accepts or
 * refuses.
 */
export class HeroExchange {
  /**
   * The chosen hero or, during an offer, the one that would be given up. It must be set before
   * decide(), since send() reads its camp even for a refusal.
   */
  private hero?: NewCardData;
  private readonly filter: CampFilter;
  private readonly own: ChangeItem;
  private readonly other: ChangeItem;
  private readonly cost = new MoneyCostLabel();

  constructor(private readonly view: View<typeof layout>) {
    this.own = new ChangeItem(view.changeItem);
    this.other = new ChangeItem(view.targetItem);
    this.cost.skinName = view.costItem1;
    this.filter = new CampFilter(view.campList2, () => this.updateList(), camps);
    view.heroList.itemRenderer = HeroSelectedItem;
    view.heroList.on("itemTap", this.selectedHandler, this);
    view.changeBtn.on("touchTap", this.change, this);
    // Asks for a new exchange of the same hero instead of deciding: change() checks the full price
    // again.
    view.keepBtn.on("touchTap", () => this.ask("keepBtn", 3005, () => this.change()), this);
    view.sureBtn.on("touchTap", () => this.decide(this.hero!.id), this);
    view.cancelBtn.on("touchTap", () => this.ask("cancelBtn", 3004, () => this.decide("0")), this);
  }

  /** Shows the undecided offer, or the choice of a hero if there is none. */
  show(): void {
    const waiting = pending();
    // Without an offer, this also clears an earlier choice.
    this.hero = waiting;
    this.view.getController("type")!.page = waiting ? "decision" : "choosing";
    const [{ type, itemID, count }] = price() as [{ type: number; itemID: number; count: number }];
    this.cost.setItemData([type, itemID, count]);
    this.updateList();
    // updateList leaves `other` alone while an offer is waiting, so it is filled here. The offered
    // hero comes as a definition id, not as a card.
    if (waiting) this.other.showOffer(MyData.DrawInfo.convertId, waiting);
  }

  private updateList(): void {
    const heroes = heroesOf(this.filter.camp);
    this.view.heroList.data = heroes;
    this.view.nothing.visible = !heroes.length;
    // Set after `data`, since the index counts within the new list. A chosen hero that the filter
    // hides gives -1, yet stays chosen.
    this.view.heroList.selectedIndex = heroes.findIndex(({ id }) => id === this.hero?.id);
    this.updateChangeView();
  }

  private updateChangeView(): void {
    this.own.showHero(this.hero);
    // During an offer this side belongs to showOffer; writing it here would cover the offered hero
    // with question marks.
    if (!pending()) this.other.showHidden(this.hero);
  }

  private selectedHandler({ data }: { data: ItemTap }): void {
    // The list is built again with the same filter as in updateList, so that the tapped index
    // points to the same hero.
    const hero = heroesOf(this.filter.camp)[data.index];
    const bond = hero && bondOf(hero.id);
    if (bond) TipsViewSystem.show(bond);
    else if (hero && !pending()) this.hero = hero;
    // Runs after a refused tap too, so that the selection returns to `hero`.
    this.updateList();
  }

  private change(): void {
    const { hero } = this;
    // every() stops at the first entry that falls short, and then nothing is sent.
    if (
      !hero ||
      !price().every(({ itemID, count }) => UIUtils.checkItemOrMoneyCount(itemID, Shortage.tell, count))
    )
      return;
    this.send(DrawType.CONVERT, hero.id);
  }

  /**
   * The id of the hero accepts the offer, "0" refuses it.
   */
  private decide(id: string): void {
    this.send(DrawType.CONVERT_CONFIRM, id);
  }

  /**
   * Only sends one request at a time. A second tap could pay again, or accept an offer that the player has not seen.
   */
  private send(kind: DrawType, id: string): void {
    // A request during a draw is dropped, not queued.
    if (!isDrawing()) net.GetSpecialCard(kind, this.hero!.camp, id, 0);
  }

  private ask(button: string, text: number, onConfirm: () => void): void {
    const type = `BrakvaneRecruitView_${button}`;
    UIUtils.openConfirmWarnView({ type, content: lang(text), isWarn: true, onConfirm });
  }
}

/** A hero of the player, or one that the player may get for it. */
class ChangeItem {
  private readonly model = new CardUIModel();

  constructor(private readonly view: View<typeof HeroChange>) {
    view.starList.itemRenderer = HeroStarRender;
    this.model.setScale(0.8, 0.8);
    view.dragonContent.addChild(this.model);
  }

  showHero(hero?: NewCardData): void {
    this.model.visible = !!hero;
    if (!hero) return this.turn("empty");
    this.write(hero, getConfigByDefId(hero.defId)!.name);
    this.turn("known");
    this.model.load(R.getHeroDragonBones(hero.defId) ?? "");
  }

  showHidden(hero?: NewCardData): void {
    this.model.visible = false;
    if (!hero) return this.turn("empty");
    // Star, camp and level are those of the hero given up; the name and the model are withheld.
    this.write(hero, "???");
    this.turn("hidden");
  }

  showOffer(defId: number, hero: NewCardData): void {
    // Mixes two heroes: star, camp and level from the one given up, name and skeleton from
    // `defId`.
    this.write(hero, getConfigByDefId(defId)!.name);
    this.turn("known");
    this.model.visible = true;
    this.model.load(R.getHeroDragonBones(defId) ?? "");
  }

  private turn(page: "known" | "hidden" | "empty"): void {
    this.view.getController("type")!.page = page;
  }

  private write({ star, camp, level }: NewCardData, name: string): void {
    const { starList, campIcon, levelText, nameText } = this.view;
    starList.data = GameUtils.parseStarList(star);
    campIcon.url = R.getCardRaceIconURL(camp);
    levelText.setVar("level", level);
    nameText.text = name;
  }
}

class HeroSelectedItem extends GListItemRender<NewCardData | null> {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    // Graying marks the hero but does not refuse a tap; selectedHandler does that through bondOf.
    this.ui.grayed = isUnderContract(this.data.id);
    this.frame.data = this.data;
  }
}
