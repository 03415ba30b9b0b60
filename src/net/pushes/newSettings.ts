import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { MyClient } from "../MyClient.ts";

/** What the player has set is newer than what the server tells, until the server has answered. */
export function keepNewSettings(): void {
  const { json } = MyData.user;
  json.clientSetting ??= {};
  for (const { key, value } of MyClient.inst.underWay(code.SET_SETTING_C))
    json.clientSetting[key!] = String(value);
}
