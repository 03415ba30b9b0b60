// Resonance cells, which lift the level of the heroes in them.
import { optional, repeated, required } from "./message.ts";

export const EmptyCellItem = () => ({
  /** The cell: a `resonanceCell` row key. */
  CellId: optional.int32(1),
  /** 1 open and ready for a hero; any other value cooling down. */
  state: optional.int32(2),
  /** End of the cooldown: milliseconds since 1970-01-01 UTC as decimal text. */
  time: optional.string(3),
});
export interface EmptyCellItem extends ReturnType<typeof EmptyCellItem> {}

export const NotEmptyCellItem = () => ({
  /** The cell. */
  CellId: optional.int32(1),
  /** The hero in it: the hero's id as in `Card_proto.CardInfo`. */
  cardId: optional.string(2),
});
export interface NotEmptyCellItem extends ReturnType<typeof NotEmptyCellItem> {}

export const AddHeroToCell = () => ({
  /** The cell that takes the hero. */
  CellId: required.int32(1),
  /** The hero's id. */
  cardId: required.string(2),
});
export interface AddHeroToCell extends ReturnType<typeof AddHeroToCell> {}

export const OutCell = () => ({
  /** The cell that gives its hero back. */
  CellId: required.int32(1),
  /** The hero's id. */
  cardId: required.string(2),
});
export interface OutCell extends ReturnType<typeof OutCell> {}

export const RefreshCell = () => ({
  /** The cooling cell whose cooldown is ended for a price (set by the `common` table). */
  CellId: required.int32(1),
});
export interface RefreshCell extends ReturnType<typeof RefreshCell> {}

export const OpenCell = () => ({
  /** The cell to unlock. */
  CellId: required.int32(1),
  /** 1 to pay the cell's gold price (`needGold` column), else 0. */
  Gold: required.int32(2),
  /**
   * 1 to pay the cell's item price (`consumption` column), else 0. Exactly one of `Gold` and `Prop` is 1; the
   * item price is chosen when the player holds enough of the item.
   */
  Prop: required.int32(3),
});
export interface OpenCell extends ReturnType<typeof OpenCell> {}

export const AddHeroToCellRet = () => ({
  CellId: optional.int32(1),
  cardId: optional.string(2),
});
export interface AddHeroToCellRet extends ReturnType<typeof AddHeroToCellRet> {}

export const OutCellRet = () => ({
  CellId: optional.int32(1),
  time: optional.string(2),
  cardLv: optional.int32(3),
});
export interface OutCellRet extends ReturnType<typeof OutCellRet> {}

export const RefreshCellRet = () => ({
  CellId: optional.int32(1),
});
export interface RefreshCellRet extends ReturnType<typeof RefreshCellRet> {}

export const OpenCellRet = () => ({
  CellId: optional.int32(1),
});
export interface OpenCellRet extends ReturnType<typeof OpenCellRet> {}

export const ResonanceCellInfo = () => ({
  /**
   * The resonance level: a hero in a cell acts at the lower of this level and the highest level its star
   * allows.
   */
  CellLv: optional.int32(1),
  /** The open cells without a hero. */
  emptyCell: repeated.message(2, EmptyCellItem),
  /** The cells with a hero. */
  notEmptyCell: repeated.message(3, NotEmptyCellItem),
  /** The heroes the crystal shows as its top heroes. */
  cardIds: optional.message(4, ResonanceCellUpHerosInfo),
});
export interface ResonanceCellInfo extends ReturnType<typeof ResonanceCellInfo> {}

export const ResonanceCellUpHerosInfo = () => ({
  /**
   * Hero ids; "0" and the empty text stand for an empty place. These heroes are not offered for the cells.
   */
  cardIds: repeated.string(1),
});
export interface ResonanceCellUpHerosInfo extends ReturnType<typeof ResonanceCellUpHerosInfo> {}
