import { ClientSettingType } from "#declarations/player.ts";
import { Const_proto } from "#schema/schema.ts";
import type { Player } from "#server/core/Player.ts";
import { tell } from "#server/services/money.ts";

/** Marks the tutorial as done up to a step. The client continues from there at once. */
export function leadTo(player: Player, step: number): void {
  const settings = (player.json.clientSetting ??= {});
  settings[ClientSettingType.GUIDE_IDS] = `${step}|${step}`;
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SETTING_VALUE, JSON.stringify(settings));
}
