import { UpdatePlayerAttrType } from "#schema/Const_proto.ts";
import type { Player } from "#server/core/Player.ts";
import { tell } from "#server/services/money.ts";

/** Changes a part of what the player's record tells of super weapons and their cores. */
export function changeWeaponState(player: Player, part: object): void {
  player.json.godWeaponSys = { ...player.json.godWeaponSys, ...part };
  const text = JSON.stringify(player.json.godWeaponSys);
  tell(player, UpdatePlayerAttrType.UPDATE_GOD_WEAPON_SYS_DATA, text);
}
