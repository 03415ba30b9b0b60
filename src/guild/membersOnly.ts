import { GameEvent } from "#declarations/GameEvent.ts";
import { Commander } from "#shell/start/Commander.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";
import { GuildService } from "./GuildService.ts";

/**
 * For windows that need a guild. If the player has none, closes the window and opens the choice of a guild. Also
 * closes it when the player stops being a member. Returns whether the window can stay open.
 */
export function isForMember(window: GameWindow): boolean {
  const { instance: guild } = GuildService;
  if (guild.isUnionMember) {
    // The listener has an owner of its own, because the window may listen to the same event.
    window.on(GameEvent.playerDataResult, () => guild.isUnionMember || window.close(), {});
    return true;
  }
  window.close();
  Commander.execute("openGuild");
  return false;
}
