import { renderOf } from "#kit/renders/fromLayout.ts";
import type { HeroManagementView as layout } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap, List } from "#kit/List.ts";
import { type Flags } from "#kit/renders/FairyRender.ts";
import type { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { CampFilter } from "../bag/CampFilter.ts";

/** The base class of the three pages that share the list of heroes. It contains the filter and the choice. */
export abstract class HeroManagementPage<
  Entry extends { id: string | number } = NewCardData,
> extends renderOf<typeof layout>() {
  protected selectedCardIndexMap: ReadonlyMap<Entry["id"], true> = new Map();
  protected readonly maxSelected = 15;
  private camps: CampFilter | null = null;

  protected abstract readonly cell: new () => GListItemRender;
  protected readonly selectMode: List["selectMode"] = "multiple";

  protected get controllers() {
    const ui = this.ui;
    return { isNothing: ui.getController("isNothing"), rebirthType: ui.getController("rebirthType") };
  }

  protected get curRace(): number {
    return this.camps?.camp ?? 0;
  }

  override onShow(): void {
    this.camps = new CampFilter(this.listRace, () => this.updateCards());
    // The pages share the list. The entries of the last page don't fit the cells of this one.
    this.listCard.data = [];
    this.listCard.itemRenderer = this.cell;
    this.listCard.selectMode = this.selectMode;
    this.listCard.on("itemTap", this.on_listCardClick, this);
    this.listCard.clearSelection();
    this.selectedCardIndexMap = new Map();
    // Only the pages of the player's own heroes show a count here.
    this.labelNums.text = "";
  }

  override onHide(): void {
    this.camps?.dispose();
    this.camps = null;
    this.listCard.off("itemTap", this.on_listCardClick, this);
  }

  protected override commitProperties(_flags: Flags): void {
    this.selectedCardIndexMap = new Map();
    this.listCard.clearSelection();
    this.updateCards();
  }

  /** Returns all entries of the list before the filter. */
  protected abstract onGetCards(): Entry[];
  protected abstract campOf(entry: Entry): number;

  protected updateCards(): void {
    const { curRace, listCard } = this;
    const entries = this.onGetCards().filter((entry) => !curRace || this.campOf(entry) === curRace);
    listCard.clearSelection();
    listCard.data = entries;
    this.controllers.isNothing.page = entries.length ? "no" : "yes";
    for (const [index, { id }] of entries.entries())
      if (this.selectedCardIndexMap.has(id)) listCard.addSelection(index);
  }

  protected get chosen(): Entry[] {
    const entries: readonly Entry[] = this.listCard.data ?? [];
    return entries.filter(({ id }) => this.selectedCardIndexMap.has(id));
  }

  protected updateSelection(): void {
    const entries: readonly Entry[] = this.listCard.data ?? [];
    const chosen = this.listCard.getSelection().flatMap((index) => entries[index] ?? []);
    this.selectedCardIndexMap = new Map(chosen.map(({ id }) => [id, true]));
  }

  /** The list has already marked the entry. */
  protected on_listCardClick({ data: { index, data } }: EngineEvent<ItemTap>): void {
    if (this.refuse(data)) this.listCard.removeSelection(index);
    else if (this.listCard.getSelection().length > this.maxSelected) this.listCard.removeSelection(index);
    this.updateSelection();
  }

  /** Tells the player why an entry can't be chosen. Returns whether it is refused. */
  protected refuse(entry: Entry): boolean {
    if (!(entry as Partial<NewCardData>).resonancelevel) return false;
    TipsViewSystem.show(lang(844));
    return true;
  }
}

/** The lowest heroes come first, the locked ones last. */
export const cardLockSort = (a: NewCardData, b: NewCardData) =>
  Number(!!a.lock) - Number(!!b.lock) || a.star - b.star || a.level - b.level || a.defId - b.defId;
