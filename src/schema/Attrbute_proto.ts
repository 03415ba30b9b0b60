// One attribute with its value. The client uses none of it. The file has the server's spelling.
import { required } from "./message.ts";

export const AttrInfo = () => ({
  attrId: required.int32(1),
  attrValue: required.int32(2),
});
export interface AttrInfo extends ReturnType<typeof AttrInfo> {}
