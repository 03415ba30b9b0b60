import type { HeroChoice as layout } from "#assets/ui/FightReady/choice.ts";
import type { ItemTap } from "#kit/List.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { R } from "#shell/ui/R.ts";
import { type ChoiceItem, FightReadyCardRender } from "./FightReadyCardRender.ts";
import { rowOf } from "./heroOrder.ts";
import type { LineupCard } from "./records.ts";

const camps = [1, 2, 3, 4, 5, 6];
const rows = ["前排", "后排"];
const allCamps = -1;

/**
 * The heroes that can be chosen: all of them, or those of a camp or a row. It sends "chosen" with the tapped
 * `ChoiceItem`.
 */
export class HeroChoice extends renderOf<typeof layout>() {
  /** The heroes that are shown now. */
  cardList: ChoiceItem[] = [];
  private cardListTotal: readonly ChoiceItem[] = [];
  private filterRace = allCamps;
  private isUp: (id: LineupCard["id"]) => boolean = () => false;

  protected override createChildren(): void {
    const { listRace, qianhouList, listCard, changeBtn } = this;
    listCard.itemRenderer = FightReadyCardRender;
    listRace.itemRenderer = GListLabelRender;
    listRace.data = camps.map((camp) => ({ icon: R.getCardRaceIconURL(camp) }));
    qianhouList.itemRenderer = GListLabelRender;
    qianhouList.data = rows.map((title, row) => ({ title, icon: R.getHeroLocation(row) }));
    qianhouList.selectedIndex = 0;
    listRace.on("itemTap", this.onCamp, this);
    qianhouList.on("itemTap", this.updateCardList, this);
    changeBtn.on("touchTap", this.onChange, this);
    listCard.on("itemTap", this.onCard, this);
  }

  /** Shows heroes to choose from. `isUp` returns whether a hero is in the lineup. */
  show(cards: readonly ChoiceItem[], isUp: (id: LineupCard["id"]) => boolean): void {
    this.cardListTotal = cards;
    this.isUp = isUp;
    this.updateCardList();
  }

  offers(id: LineupCard["id"]): boolean {
    return this.cardListTotal.some(({ card }) => String(card.id) === String(id));
  }

  private onCard({ data }: EngineEvent<ItemTap>): void {
    this.emit("chosen", data.data);
    // The list has already marked the tapped hero, but he may have been refused.
    this.updateCardListSelection();
  }

  private get filter() {
    return this.ui.getController("type");
  }

  private onChange(): void {
    this.filter.page = this.filter.page === "camps" ? "rows" : "camps";
    ignoreSecondTap(this.changeBtn);
    this.updateCardList();
  }

  /** A second tap on the same camp shows all heroes again. */
  private onCamp({ data: { index } }: EngineEvent<ItemTap>): void {
    const camp = camps[index]!;
    this.filterRace = this.filterRace === camp ? allCamps : camp;
    if (this.filterRace === allCamps) this.listRace.clearSelection();
    this.updateCardList();
  }

  updateCardList(): void {
    const { filterRace } = this;
    const isInRow = ({ card }: ChoiceItem) => rowOf(card) === this.qianhouList.selectedIndex;
    const isOfCamp = ({ card }: ChoiceItem) => filterRace === allCamps || card.camp === filterRace;
    this.cardList = this.cardListTotal.filter(this.filter.page === "rows" ? isInRow : isOfCamp);
    this.listCard.data = this.cardList;
    this.empty.visible = !this.cardList.length;
    this.updateCardListSelection();
  }

  /** Marks the heroes in the lineup. */
  updateCardListSelection(): void {
    const { listCard } = this;
    listCard.clearSelection();
    for (const [index, { card }] of this.cardList.entries()) {
      if (this.isUp(card.id)) listCard.addSelection(index);
    }
  }
}
