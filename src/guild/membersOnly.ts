import { Commander } from "#shell/start/Commander.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";
import { GuildService } from "./GuildService.ts";

/** Leads a player without a guild to one, in place of a window that needs one. Says whether he may stay. */
export function isForMember(window: GameWindow): boolean {
  if (GuildService.instance.isUnionMember) return true;
  window.close();
  Commander.execute("openGuild");
  return false;
}
