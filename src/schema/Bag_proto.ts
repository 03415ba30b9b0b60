// Size of the older equipment bag. The client uses none of it.
import { required } from "./message.ts";

export const BagInfo = () => ({
  currentEquipBagSize: required.int32(1),
  leftEquipBagExtendTimes: required.int32(2),
});
export interface BagInfo extends ReturnType<typeof BagInfo> {}
