import { GameEvent } from "#declarations/GameEvent.ts";
import { Commander } from "#shell/start/Commander.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";
import { GuildService } from "./GuildService.ts";

/**
 * For a window that needs a guild. A player without one is led to one in its place, and whoever is no member any more
 * sees it close. Says whether he may stay.
 */
export function isForMember(window: GameWindow): boolean {
  const { instance: guild } = GuildService;
  if (guild.isUnionMember) {
    // With an owner of its own: the window may listen to the same event.
    window.on(GameEvent.playerDataResult, () => guild.isUnionMember || window.close(), {});
    return true;
  }
  window.close();
  Commander.execute("openGuild");
  return false;
}
