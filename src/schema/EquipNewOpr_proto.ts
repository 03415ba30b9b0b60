// Wearing, composing and selling equipment.
import { optional, repeated, required } from "./message.ts";

/** Put on or take off one equipment. */
export const HPEquipDress = () => ({
  /** The equipment's item id. */
  EquipId: required.int32(1),
  /** The card id of the hero. */
  CardId: required.string(2),
  /** 1 put on, 2 take off. */
  Type: required.int32(3),
});
export interface HPEquipDress extends ReturnType<typeof HPEquipDress> {}

export const HPEquipDressRet = () => ({
  OnEquipId: required.int32(1),
  /** An int32 here, where the request carries the card id as text. */
  CardId: required.int32(2),
});
export interface HPEquipDressRet extends ReturnType<typeof HPEquipDressRet> {}

/** Compose equipment. */
export const HPEquipCompound = () => ({
  /**
   * 1: compose one chosen equipment into its next grade; 2: the automatic composition of one part, after the
   * player confirms its cost in a dialog.
   */
  CompoundType: required.int32(1),
  /** Type 1: the configuration id of the chosen equipment. */
  EquipId: optional.int32(2),
  /** Type 2: the equipment part. */
  part: optional.int32(3),
  /**
   * Type 1: how many to compose. The client sets each of the three optional fields only when its value is greater than
   * 0, so type 1 carries `EquipId` and `compoundNum` and type 2 carries `part`.
   */
  compoundNum: optional.int32(4),
});
export interface HPEquipCompound extends ReturnType<typeof HPEquipCompound> {}

/** Sell equipment. */
export const HPEquipSell = () => ({
  /** The equipment's item id. */
  defId: required.int32(1),
  /** How many. */
  num: required.int32(2),
});
export interface HPEquipSell extends ReturnType<typeof HPEquipSell> {}

export const HPEquipSellRet = () => ({
  defId: required.int32(1),
  num: required.int32(2),
});
export interface HPEquipSellRet extends ReturnType<typeof HPEquipSellRet> {}

/** Put on or take off all equipment of a hero. */
export const HPEquipOneKey = () => ({
  /** The card id of the hero. */
  cardId: required.string(1),
  /** 1 put on all, 2 take off all. */
  type: required.int32(2),
});
export interface HPEquipOneKey extends ReturnType<typeof HPEquipOneKey> {}

export const HPDeleteEquipRet = () => ({
  equipId: repeated.int32(1),
});
export interface HPDeleteEquipRet extends ReturnType<typeof HPDeleteEquipRet> {}
