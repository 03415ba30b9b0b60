// Heroes, which the wire calls cards.
import { optional, repeated, required } from "./message.ts";
import * as Rune_proto from "./Rune_proto.ts";

/** One piece of equipment worn by a hero. */
export const CardEquipInfo = () => ({
  /** The slot: 1 weapon, 2 shoes, 3 clothes, 4 head. */
  part: required.int32(1),
  /** The equipment worn in that slot. */
  equipId: required.int32(2),
});
export interface CardEquipInfo extends ReturnType<typeof CardEquipInfo> {}

/** One hero. */
export const CardInfo = () => ({
  /** The hero's id; the hero store is keyed by it. */
  Id: required.string(1),
  /** The hero's row in the hero table. */
  DefId: required.int32(2),
  /** Its row in the level table, from which the level is read. */
  LvDefId: required.int32(3),
  /** Its row in the star table. */
  StarDefId: required.int32(4),
  /** Its row in the steps table. */
  StepsDefId: required.int32(5),
  /** Non-zero while the hero stands in a battle lineup; such heroes are left out of the dismissal preview. */
  IsFight: required.int32(6),
  /** The equipment worn. */
  EquipInfo: repeated.message(7, CardEquipInfo),
  /** The runes worn; `part` 1 and 2 are the two rune slots. */
  RuneInfo: repeated.message(8, Rune_proto.RuneInfo),
  /** Non-zero while the hero is away on a voyage task; such a hero cannot be picked for another. */
  isVoyage: required.int32(9),
  pos: optional.int32(10),
  /** The blood equipment worn. */
  bloodEquipInfos: repeated.message(11, CardInfo_BloodEquipInfo),
  /** The hero's special-training entries, kept by `holdType`. */
  cardHold: repeated.message(12, HPCardHoldInfo),
  /** The hero's power. */
  combat: optional.int64(13),
});
export interface CardInfo extends ReturnType<typeof CardInfo> {}

/** One blood-equipment slot of the hero. */
export const CardInfo_BloodEquipInfo = () => ({
  /** The slot. */
  part: required.int32(1),
  /** The worn piece's `bloodEquipId`; "0" for an empty slot. */
  id: required.string(2),
});
export interface CardInfo_BloodEquipInfo extends ReturnType<typeof CardInfo_BloodEquipInfo> {}

/** The hero push. */
export const HPCardInfoSync = () => ({
  CardInfos: repeated.message(1, CardInfo),
  /**
   * 0: each listed hero is added or replaces the stored one with the same `Id`; any other value: each listed
   * hero is removed.
   */
  isDel: required.int32(2),
});
export interface HPCardInfoSync extends ReturnType<typeof HPCardInfoSync> {}

/** One special-training entry. */
export const HPCardHoldInfo = () => ({
  /** Its row in the hero-training table. */
  holdId: optional.int32(1),
  /**
   * The training kind: 201 the attack limit, 202 the hit-point limit; the client keeps one entry per kind, a
   * later entry of the same kind replacing an earlier one.
   */
  holdType: optional.int32(2),
  /** Its level. */
  holdLv: optional.int32(3),
  /** The attribute it grants; absent or with `id` 0 the training grants nothing yet. */
  attr: optional.message(4, AttributeData),
});
export interface HPCardHoldInfo extends ReturnType<typeof HPCardHoldInfo> {}

/** One attribute bonus. */
export const AttributeData = () => ({
  /** The attribute: 201 the attack limit, 202 the hit-point limit. */
  id: optional.int32(1),
  /** 1: `value` is a plain amount; any other value: `value` is in tenths of a percent. */
  type: optional.int32(2),
  value: optional.int32(3),
});
export interface AttributeData extends ReturnType<typeof AttributeData> {}
