import { UpdatePlayerAttrType } from "#schema/Const_proto.ts";
import type { Player } from "#server/core/Player.ts";
import { tell } from "#server/services/money.ts";

/** Changes some of the fields about super weapons and their cores in the player's record. */
export function changeWeaponState(player: Player, part: object): void {
  player.json.godWeaponSys = { ...player.json.godWeaponSys, ...part };
  const text = JSON.stringify(player.json.godWeaponSys);
  tell(player, UpdatePlayerAttrType.UPDATE_GOD_WEAPON_SYS_DATA, text);
}
