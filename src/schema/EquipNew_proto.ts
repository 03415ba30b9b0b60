// Equipment as counted entries. The client uses none of it: equipment comes with the bag.
import { repeated, required } from "./message.ts";

export const EquipInfo = () => ({
  Id: required.int32(1),
  defId: required.int32(2),
  count: required.int32(3),
});
export interface EquipInfo extends ReturnType<typeof EquipInfo> {}

export const HPEquipNewInfoSync = () => ({
  EquipInfos: repeated.message(1, EquipInfo),
});
export interface HPEquipNewInfoSync extends ReturnType<typeof HPEquipNewInfoSync> {}
