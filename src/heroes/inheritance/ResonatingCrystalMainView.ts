/*
 * Draws the strongest heroes and the list of cells from the state in ResonatingCrystalServices,
 * and turns a tap on a cell into the dialog that fits its state. The confirm callbacks of these
 * dialogs send the requests; the page itself changes nothing at that moment and redraws when an
 * update event arrives. The chosen hero's id waits in the service's updateMark between the request
 * and that redraw, which then presents the new level. Cooling cells count down on their own in the
 * row class.
 */
import type {
  CellItem,
  ResonatingCrystalMainView as layout,
} from "#assets/ui/ResonatingCrystal/InheritanceRoomMainView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { showResources } from "#home/bars/showResources.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { time } from "#shell/util/serverTime.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { HeroBagService } from "../bag/HeroBagService.ts";
import { type Cell, CellState, ResonatingCrystalServices } from "./ResonatingCrystalServices.ts";

const rules = 31;
const guardians = 6;

/** The same hero at its own level. */
const onOwnLevel = (hero: NewCardData) =>
  Object.assign(Object.create(hero) as NewCardData, { resonancelevel: 0 });

type Price = [kind: number, id: number, count: number];
/**
 * Reads just the first entry of a comma-separated text; further entries are ignored. The result
 * has the order that the price dialog gets as money1 and money2, with the count at index 2.
 */
function priceIn(text: string): Price {
  const { type, itemID, count } = readEntry(text.split(",")[0]!);
  return [type, itemID, count];
}

/** The page with the six best heroes around a light, and the cells below it. */
export class ResonatingCrystalMainView extends pageOf<typeof layout>(
  "ResonatingCrystal/ResonatingCrystalMainView",
) {
  /**
   * Indexed like the places on the page. A model is created when its place first gets a hero and
   * is then kept for later redraws, so an index can be unset.
   */
  private readonly models: CardUIModel[] = [];

  private get service(): ResonatingCrystalServices {
    return ResonatingCrystalServices.insatnce;
  }

  protected override createChildren(): void {
    this.heroList.itemRenderer = ResonatingCrystalHeroListItemRender;
    this.heroList.on("itemTap", this.on_heroList, this);
    this.addBtn.on("touchTap", this.on_Add, this);
    this.tipsBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, rules), this);
  }

  override onShow(): void {
    for (const event of [GameEvent.RESONATING_CRYSTAL_UPDATE_INFO, GameEvent.Update_Resonance_Cell])
      EventMgr.addEventListener(event, this.updateInfo, this);
    showResources(WindowType.InheritanceRoomMainView, [MoneyType.RESONANCE_TICKET]);
    this.tipsTxt.text = lang(837);
    this.updateInfo();
    // Comes after the listeners are added and the known state is drawn, so the page isn't blank
    // while the server answers and the update event finds a listener.
    this.service.resonanceCellData();
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
  }

  // Drawing

  private updateInfo(): void {
    this.getTopSixHero();
    this.updateHeroList();
    const { updateMark } = this.service;
    const hero = NewCardService.instance.getCardDataById(updateMark);
    // The server may have refused the hero.
    if (hero && this.service.checkCardHasInCells(updateMark)) {
      // The hero object already carries the shared level, so the old side needs a copy with
      // resonancelevel 0. The dialog clears updateMark when it loads; otherwise each later update
      // would open it again.
      openScreen(WindowType.ResonatingCrystalTipsView, { type: 0, oldCard: onOwnLevel(hero), newCard: hero });
    }
    ResonatingCrystalServices.checkCellsRed();
  }

  private get guardians(): NewCardData[] {
    // An id without hero data is dropped before the cut, so the following heroes move up. If the
    // second of six ids is unknown, the third hero takes place 2 and place 6 stays empty.
    return this.service.cards
      .flatMap((id) => NewCardService.instance.getCardDataById(id) ?? [])
      .slice(0, guardians);
  }

  private getTopSixHero(): void {
    const heroes = this.guardians;
    const places = [this.mcGraph1, this.mcGraph2, this.mcGraph3, this.mcGraph4, this.mcGraph5, this.mcGraph6];
    const labels = [
      this.levelTxt1,
      this.levelTxt2,
      this.levelTxt3,
      this.levelTxt4,
      this.levelTxt5,
      this.levelTxt6,
    ];
    for (const [index, place] of places.entries()) {
      const hero = heroes[index];
      labels[index]!.text = hero ? lang(846, hero.level) : "";
      if (!hero) {
        // The model is emptied but stays in the array, ready for the next hero at this place.
        this.models[index]?.unload();
        continue;
      }
      const model = (this.models[index] ??= place.addChild(new CardUIModel()));
      model.loadByData2(hero as never);
      model.setAction("wait");
      model.setScale(0.6);
      // Neighbours get different directions: places 1, 3 and 5 have an even index and get 0, the
      // others get 1.
      model.setDirection(index % 2 ? 1 : 0);
    }
    this.lightTxt.text = String(this.service.cellLv);
  }

  private updateHeroList(): void {
    // The cells are keyed by number, so Object.values returns them in ascending order of cellId,
    // whatever order the server sent.
    this.heroList.data = Object.values(this.service.cells);
    // Heroes in cells against usable cells. With three full cells, one empty, one cooling and one
    // for sale, the text is "3/5".
    this.gridTxt.text = `${this.service.getCellHeroCount()}/${this.service.getCellOpenCount()}`;
  }

  // Cells

  private on_Add(): void {
    const cell = this.service.getWaitOpenCell();
    if (cell) this.offer(cell);
    else TipsViewSystem.show(lang(845));
  }

  private on_heroList({ data }: EngineEvent<ItemTap>): void {
    const cell = data.data as Cell;
    // Needs an entry for each CellState, because the lookup below calls the result without a
    // check.
    const actions = {
      [CellState.locked]: () => TipsViewSystem.show(lang(832)),
      [CellState.forSale]: () => this.offer(cell),
      [CellState.empty]: () => this.fill(cell),
      [CellState.full]: () => this.vacate(cell),
      [CellState.cooling]: () => this.hurry(cell),
    };
    actions[cell.state]();
  }

  private offer({ cellId }: Cell): void {
    const row = JsonTableMgr.getByKey(ConfigType.resonanceCell, cellId);
    if (!row) return TipsViewSystem.show(lang(845));
    const [money1, money2] = [priceIn(row.consumption), priceIn(row.needGold)];
    openScreen(WindowType.TipsFrameView, {
      title: lang(842),
      type: 0,
      money1,
      money2,
      gridId: cellId,
      content: [lang(833, money1[2], money2[2]), lang(835, money1[2])],
      // The dialog reports the chosen currency as costType; the service treats 1 as gold and
      // anything else as tickets.
      onConfirm: ({ costType }: { costType: number }) => this.service.openResonanceCell(cellId, costType),
    });
  }

  private fill({ cellId }: Cell): void {
    openScreen(WindowType.ResonateHeroSelectView, {
      cardArr: this.fliterHero(),
      cellId,
      onConfirm: ({ cardId }: { cardId: string }) => {
        // Must be set before the request goes out, so that the redraw after the answer knows which
        // hero to present.
        this.service.updateMark = cardId;
        this.service.addHeroResonanceCell(cellId, cardId);
      },
    });
  }

  private fliterHero(): NewCardData[] {
    // Sorting in place is harmless here, since freeHeroes builds a new array with filter.
    return this.service.freeHeroes().sort(HeroBagService.inst.GroupSort1);
  }

  private vacate({ cellId, cardId }: Cell): void {
    const hero = NewCardService.instance.getCardDataById(cardId);
    if (!hero) return;
    openScreen(WindowType.ResonatingCrystalTipsView, {
      type: 1,
      oldCard: hero,
      newCard: onOwnLevel(hero),
      cardId,
      cellId,
      // Uses the ids from the tapped cell and ignores the ones that the dialog passes back.
      onConfirm: () => this.service.outResonanceCell(cellId, cardId),
    });
  }

  private hurry({ cellId }: Cell): void {
    const { goldCd } = CommonConfig.getData(Enumcommon.ID_60001);
    openScreen(WindowType.TipsFrameView, {
      title: lang(842),
      type: 1,
      money1: [0, MoneyType.DIADOM, goldCd],
      gridId: cellId,
      content: [lang(834, goldCd)],
      onConfirm: () => this.service.refreshResonanceCell(cellId),
    });
  }
}
register("ResonatingCrystalMainView", ResonatingCrystalMainView);

class ResonatingCrystalHeroListItemRender extends cellOf<
  typeof CellItem,
  Cell | null | undefined,
  "frame"
>() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data, frame } = this;
    // A row can receive another cell, so the countdown of the previous one has to stop first, even
    // when the new data is null.
    TimerManager.ins().remove(this.timeDown, this);
    frame.data = data?.cardId ? NewCardService.instance.getCardDataById(data.cardId) : null;
    if (!data) return;
    this.ui.getController("state").selectedIndex = data.state;
    if (data.state !== CellState.cooling) return;
    TimerManager.ins().doTimer(1000, 0, this.timeDown, this);
    // The timer first fires after a second; this call fills in the text at once.
    this.timeDown();
  }

  private timeDown(): void {
    const { data } = this;
    // cdTime is in milliseconds and time() in seconds. A cdTime of "90000" at time 30 leaves 60
    // seconds. Without data the result is 0, which stops the timer below.
    const left = data ? Number(data.cdTime) / 1000 - time() : 0;
    if (left > 0) return void (this.cdText.text = DateFormats.getFormatBySecond(left, 18));
    TimerManager.ins().remove(this.timeDown, this);
    if (!data) return;
    // The row turns empty without waiting for the server. The list was given the service's own
    // Cell objects, so a later tap leads to choosing a hero and not to paying for the cooldown.
    data.state = CellState.empty;
    this.ui.getController("state").selectedIndex = data.state;
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().remove(this.timeDown, this);
  }
}
