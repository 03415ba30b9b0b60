// Blood weapons and the refining of their attributes.
import { optional, repeated, required } from "./message.ts";

/** One piece of blood equipment. */
export const BloodEquipData = () => ({
  /** Its id; the store is keyed by it. */
  bloodEquipId: required.string(1),
  /** Its row in the blood-equipment table, which gives slot, star, score, suit and base attribute. */
  itemId: required.int32(2),
  /** 1-based; picks the base attribute value of that quality from the table row. */
  quality: required.int32(3),
  refineData: optional.message(4, BloodEquipRefineData),
  /** The wearing hero; absent or empty: not worn. */
  cardId: optional.string(5),
});
export interface BloodEquipData extends ReturnType<typeof BloodEquipData> {}

export const BloodEquipRefineData = () => ({
  /** The number of refines done, shown as progress. */
  refineTime: required.int32(1),
  /** The current attributes. */
  attrs: repeated.message(2, BloodEquipRefineAttr),
  /** The outcome of the last refine, waiting to be saved or cancelled; empty when none. */
  unSaveAttrs: repeated.message(3, BloodEquipRefineAttr),
});
export interface BloodEquipRefineData extends ReturnType<typeof BloodEquipRefineData> {}

export const BloodEquipRefineAttr = () => ({
  attrId: required.int32(1),
  valueType: required.int32(2),
  val: required.int32(3),
  /** Its row in the attribute-refine table, which holds the attribute's maximum. */
  defId: required.int32(4),
});
export interface BloodEquipRefineAttr extends ReturnType<typeof BloodEquipRefineAttr> {}

/** Put blood equipment on or take it off. */
export const HPBloodEquipDress = () => ({
  bloodEquipId: required.string(1),
  cardId: required.string(2),
  /** 1: put on; other values: take off. */
  type: required.int32(3),
});
export interface HPBloodEquipDress extends ReturnType<typeof HPBloodEquipDress> {}

export const HPBloodEquipDressRet = () => ({
  onBloodEquipId: required.string(1),
  cardId: required.string(2),
  /** 1: the equipment is now worn by `cardId`; other values: it is worn by nobody. */
  type: required.int32(3),
});
export interface HPBloodEquipDressRet extends ReturnType<typeof HPBloodEquipDressRet> {}

/** Refine the attributes. */
export const HPBloodEquipRefineReq = () => ({
  bloodEquipId: required.string(1),
  /** The 0-based positions in `attrs` that the player locked. */
  lockedPoses: repeated.int32(2),
});
export interface HPBloodEquipRefineReq extends ReturnType<typeof HPBloodEquipRefineReq> {}

/** The reply to a refine, a save or a cancel. */
export const HPBloodEquipRefineRet = () => ({
  bloodEquipId: required.string(1),
  /** Replaces the equipment's refine data. */
  refineData: required.message(2, BloodEquipRefineData),
});
export interface HPBloodEquipRefineRet extends ReturnType<typeof HPBloodEquipRefineRet> {}

/** Keep the last refine's outcome. */
export const HPBloodEquipRefineSaveReq = () => ({
  bloodEquipId: required.string(1),
});
export interface HPBloodEquipRefineSaveReq extends ReturnType<typeof HPBloodEquipRefineSaveReq> {}

/** Drop the last refine's outcome (the encoder can write it, but no client screen sends it). */
export const HPBloodEquipRefineCancelReq = () => ({
  bloodEquipId: required.string(1),
});
export interface HPBloodEquipRefineCancelReq extends ReturnType<typeof HPBloodEquipRefineCancelReq> {}

export const HPBloodEquipInfoSync = () => ({
  /**
   * Three pushes carry this message: the full list, the newly gained pieces, and a list update. Each listed piece
   * whose `itemId` names a row of the blood-equipment table is added to the store or replaces the piece with the same
   * id (others are ignored); the push of newly gained pieces also marks them as new.
   */
  equips: repeated.message(1, BloodEquipData),
});
export interface HPBloodEquipInfoSync extends ReturnType<typeof HPBloodEquipInfoSync> {}
