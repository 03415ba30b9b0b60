import { open } from "#assets/tables/open.ts";
import type { Player } from "#server/core/Player.ts";

const modules = new Map(open.rows.map((row) => [row.id, row]));

/** Whether a module of the game is open for a player. 0 means no module and is always open. */
export function isOpen(player: Player, id: number): boolean {
  if (!id) return true;
  const row = modules.get(id);
  if (!row?.open || player.info.level < row.level || player.info.VipLevel < row.vip) return false;
  return !row.containerId || row.containerId.split("|").some((part) => isOpen(player, Number(part)));
}
