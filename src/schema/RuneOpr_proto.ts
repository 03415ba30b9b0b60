// Operations on medals, which the wire calls runes.
import { repeated, required } from "./message.ts";

export const HPRuneEquip = () => ({
  /** The hero: its id as in `Card_proto.CardInfo`. */
  cardId: required.string(1),
  /** The medal: its id as in `Rune_proto.RuneInfo`. */
  runeId: required.string(2),
  /**
   * The hero's medal slot: 1 the slot opened at hero level 100 (or resonance level 100), 2 the slot opened at
   * seven stars.
   */
  part: required.int32(3),
  /** 1 wear, 2 take off. */
  opType: required.int32(4),
});
export interface HPRuneEquip extends ReturnType<typeof HPRuneEquip> {}

export const HPRuneEquipRet = () => ({});
export interface HPRuneEquipRet extends ReturnType<typeof HPRuneEquipRet> {}

export const HPRuneRecast = () => ({
  /** The medal to recast. */
  runeId: required.string(1),
  /** Always sent as 0. */
  isLuck: required.int32(2),
  /** Always sent as 0. */
  chooseSkillId: required.int32(3),
});
export interface HPRuneRecast extends ReturnType<typeof HPRuneRecast> {}

export const HPRuneRecastRet = () => ({});
export interface HPRuneRecastRet extends ReturnType<typeof HPRuneRecastRet> {}

export const HPRuneRecastReplace = () => ({
  /** The recast medal. */
  runeId: required.string(1),
  /** 1 keep the recast result; the only value sent. */
  oprType: required.int32(2),
});
export interface HPRuneRecastReplace extends ReturnType<typeof HPRuneRecastReplace> {}

export const HPRuneCompound = () => ({
  /** The medals to refine together, 2 to 5 of them. */
  runeIds: repeated.string(1),
});
export interface HPRuneCompound extends ReturnType<typeof HPRuneCompound> {}

export const HPRuneCompoundRet = () => ({
  /** 0 means the refining failed. */
  runeId: required.int32(1),
});
export interface HPRuneCompoundRet extends ReturnType<typeof HPRuneCompoundRet> {}

export const HPRuneExchange = () => ({});
export interface HPRuneExchange extends ReturnType<typeof HPRuneExchange> {}

export const HPRuneResolve = () => ({
  runeId: required.string(1),
});
export interface HPRuneResolve extends ReturnType<typeof HPRuneResolve> {}
