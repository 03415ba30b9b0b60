// Medals, which the wire calls runes.
import { repeated, required } from "./message.ts";

/** One attribute of a rune. */
export const AttributeData = () => ({
  /** The attribute. */
  id: required.int32(1),
  /**
   * The kind of value; a hero's total of an attribute adds up the `value` of the entries with the same `id`
   * and `type`.
   */
  type: required.int32(2),
  value: required.int32(3),
});
export interface AttributeData extends ReturnType<typeof AttributeData> {}

/** One rune. */
export const RuneInfo = () => ({
  /** The rune's id; the rune store is keyed by it. */
  id: required.string(1),
  /** Its row in the rune table. */
  defId: required.int32(2),
  /** Read by no client code. */
  recastNum: required.int32(3),
  /** Its attributes. */
  AttributeData: repeated.message(4, AttributeData),
  /** The attributes of a recast not yet decided on. */
  TempAttributeData: repeated.message(5, AttributeData),
  /** Its skills; a first entry of 0 means none. */
  skillIds: repeated.int32(6),
  /** The skills of a recast not yet decided on; a first entry of 0 means none. */
  tempSkillIds: repeated.int32(7),
  /** 0: not worn; 1 or 2: the rune slot of the wearing hero. There is no field 8. */
  part: required.int32(9),
});
export interface RuneInfo extends ReturnType<typeof RuneInfo> {}

/** The rune push. */
export const HPRuneInfoSync = () => ({
  RuneInfo: repeated.message(1, RuneInfo),
  /** 0: add or replace by `id`; any other value: remove. */
  isDel: required.int32(2),
});
export interface HPRuneInfoSync extends ReturnType<typeof HPRuneInfoSync> {}
