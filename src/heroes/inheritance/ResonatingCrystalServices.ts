import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { Reply, ReplyHandler } from "#net/messages.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import type { ResonanceCellInfo } from "#schema/ResonanceCell_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";

export enum CellState {
  locked,
  /** The next cell that the player can buy. */
  forSale,
  empty,
  full,
  cooling,
}

export interface Cell {
  cellId: number;
  /** The id of the hero in it, or an empty string. */
  cardId: string;
  state: CellState;
  /** When the cell can be used again: milliseconds as text, or an empty string. */
  cdTime: string;
}

/** The state that the server sends for an empty cell that can be used. */
const ready = 1;
const open = [CellState.empty, CellState.full, CellState.cooling];

type Offer = Reply<NetConst.GW_LIST_WEEK_HERO_CONSTRACT>;

/** The cells of the inheritance room. A hero in a cell has the level of the weakest of the six best heroes. */
export class ResonatingCrystalServices extends BaseService {
  static get insatnce(): ResonatingCrystalServices {
    return services.get(this);
  }

  cells: Record<number, Cell> = {};
  /** The level of all heroes in cells. */
  cellLv = 0;
  /** The six best heroes. */
  cards: string[] = [];
  /** The heroes that were in cells when the hero store last looked. */
  cardsInCell: string[] = [];
  /** The hero that was last put into a cell, until the window has shown its new level. */
  updateMark = "";

  override onInit(): void {
    for (const { id } of ak.JsonTableMgr.getList(ConfigType.resonanceCell) ?? []) this.setCellData(id);
    ak.EventMgr.addEventListener(Number(NetConst.GW_LIST_WEEK_HERO_CONSTRACT), this.onOffer, this);
    ak.EventMgr.addEventListener(Number(NetConst.GW_HERO_CONSTRACT), this.onSigned, this);
  }

  // Requests

  resonanceCellData(): void {
    this.question(code.RESONANCE_CELL, {});
  }

  /** Buys a cell. `costType` 1 pays with gold bars, anything else with tickets. */
  openResonanceCell(CellId: number, costType: number): void {
    const paysGold = costType === 1;
    this.rpc(code.OPEN_RESONANCE_CELL, { CellId, Gold: Number(paysGold), Prop: Number(!paysGold) });
  }

  addHeroResonanceCell(CellId: number, cardId: string): void {
    this.rpc(code.ADD_HERO_RESONANCE_CELL, { CellId, cardId });
  }

  outResonanceCell(CellId: number, cardId: string): void {
    this.rpc(code.OUT_RESONANCE_CELL, { CellId, cardId });
  }

  refreshResonanceCell(CellId: number): void {
    this.rpc(code.REFRESH_RESONANCE_CELL, { CellId });
  }

  // Cells

  /** Stores the server's data. Cells that it doesn't contain stay unchanged. */
  getCellData({ CellLv, emptyCell, notEmptyCell, cardIds }: ResonanceCellInfo): void {
    this.cellLv = CellLv ?? 0;
    for (const { CellId, state, time } of emptyCell) {
      const isReady = state === ready;
      this.setCellData(
        CellId!,
        "",
        isReady ? CellState.empty : CellState.cooling,
        isReady ? "" : (time ?? ""),
      );
    }
    for (const { CellId, cardId } of notEmptyCell) this.setCellData(CellId!, cardId!, CellState.full);
    if (cardIds) this.cards = cardIds.cardIds;
    this.getNeedUnLockCell();
    ak.EventMgr.dispatch(GameEvent.Update_Resonance_Cell);
  }

  setCellData(cellId: number, cardId = "", state = CellState.locked, cdTime = ""): void {
    this.cells[cellId] = { cellId, cardId, state, cdTime };
  }

  /** Puts the first locked cell after an open one up for sale. */
  private getNeedUnLockCell(): void {
    const next = Object.values(this.cells).findLast(
      ({ cellId, state }) =>
        state === CellState.locked && open.includes(this.cells[cellId - 1]?.state ?? CellState.locked),
    );
    if (next) next.state = CellState.forSale;
  }

  checkCardHasInCells(id: string): boolean {
    return Object.values(this.cells).some(({ cardId }) => cardId === id);
  }

  /** The heroes that can be put into a cell: neither the best ones nor those that are already in one. */
  freeHeroes(): NewCardData[] {
    return NewCardService.instance
      .getNormalCards()
      .filter(({ id }) => !this.cards.includes(id) && !this.checkCardHasInCells(id));
  }

  getCellHeroCount(): number {
    return Object.values(this.cells).filter(({ cardId }) => cardId).length;
  }

  getCellOpenCount(): number {
    return Object.values(this.cells).filter(({ cardId, state }) => cardId || open.includes(state)).length;
  }

  getWaitOpenCell(): Cell | undefined {
    return Object.values(this.cells).find(({ state }) => state === CellState.forSale);
  }

  // The red dot

  static hasEmptyCells(): boolean {
    return Object.values(this.insatnce.cells).some(({ state }) => state === CellState.empty);
  }

  static getUnCellsHeroCount(): number {
    return this.insatnce.freeHeroes().length;
  }

  static checkCellsRed(): void {
    RedMgr.updateValue("V_RESONANCE", this.hasEmptyCells() && this.getUnCellsHeroCount() > 0);
  }

  // The weekly contract

  getListWeekHeroConstract(callback?: ReplyHandler<NetConst.GW_LIST_WEEK_HERO_CONSTRACT>): void {
    this.question(NetConst.GW_LIST_WEEK_HERO_CONSTRACT, {}, this, (reply) => callback?.(reply));
  }

  private onOffer({ params }: ServerMessageEvent<Offer | undefined>): void {
    ak.EventMgr.dispatch(GameEvent.HERO_CONSTRACT_WEEK_LIST, params?.vecHeroID ?? []);
  }

  signHeroConstract(
    nType: number,
    nCardID: string,
    nTargeHeroID: number,
    nDays: number,
    callback?: ReplyHandler<NetConst.GW_HERO_CONSTRACT>,
  ): void {
    this.oneAtATime(NetConst.GW_HERO_CONSTRACT, { nType, nCardID, nTargeHeroID, nDays }, this, (reply) =>
      callback?.(reply),
    );
  }

  private onSigned(): void {
    ak.EventMgr.dispatch(GameEvent.HERO_CONSTRACT_SIGN_SUCCESS);
  }

  fireHeroConstract(nIndex: number, callback?: ReplyHandler<NetConst.GW_HERO_CONSTRACT_RETUEN>): void {
    this.rpc(NetConst.GW_HERO_CONSTRACT_RETUEN, { nIndex }, this, (reply) => callback?.(reply));
  }
}

register("ResonatingCrystalServices", ResonatingCrystalServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    ResonatingCrystalServices: typeof ResonatingCrystalServices;
  }
}
