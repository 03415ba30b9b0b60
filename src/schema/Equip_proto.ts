// Older equipment, piece by piece. The client uses none of it.
import { optional, repeated, required } from "./message.ts";
import * as Attribute_proto from "./Attribute_proto.ts";

/**
 * The body runs only when called, so `Attribute_proto.Attr` is not read while the modules are
 * still loading.
 */
export const EquipAttr = () => ({
  AttrGrade: required.int32(1),
  AttrData: required.message(2, Attribute_proto.Attr),
});
/**
 * Derived from the factory's return type, so a field changed there changes this type too.
 */
export interface EquipAttr extends ReturnType<typeof EquipAttr> {}

/**
 * `Pos` is required but `GemItemId` is not, so an entry can give a position without an item id.
 */
export const GemInfo = () => ({
  Pos: required.int32(1),
  GemItemId: optional.int32(2),
});
export interface GemInfo extends ReturnType<typeof GemInfo> {}

/**
 * Each field number is used once, 1 to 16; fields 12 to 14 mirror 4 to 6 but may be absent.
 */
export const EquipInfo = () => ({
  Id: required.int64(1),
  EquipId: required.int32(2),
  Strength: required.int32(3),
  StarLevel: required.int32(4),
  StarExp: required.int32(5),
  GodlyAttrId: required.int32(6),
  GemInfos: repeated.message(7, GemInfo),
  AttrInfos: repeated.message(8, EquipAttr),
  Status: required.int32(9),
  Score: required.int32(10),
  Lock: optional.bool(11),
  StarLevel2: optional.int32(12),
  StarExp2: optional.int32(13),
  GodlyAttrId2: optional.int32(14),
  RelateSuitId: optional.int32(15),
  originalScore: optional.int32(16),
});
export interface EquipInfo extends ReturnType<typeof EquipInfo> {}

export const HPEquipInfoSync = () => ({
  EquipInfos: repeated.message(1, EquipInfo),
  IsReward: optional.bool(2),
});
export interface HPEquipInfoSync extends ReturnType<typeof HPEquipInfoSync> {}
