import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { MyClient } from "../MyClient.ts";

/**
 * Settings that the player has changed are kept until the server has confirmed them, even if the server still sends
 * older ones.
 */
export function keepNewSettings(): void {
  const { json } = MyData.user;
  json.clientSetting ??= {};
  for (const { key, value } of MyClient.inst.underWay(code.SET_SETTING_C))
    json.clientSetting[key!] = String(value);
}
