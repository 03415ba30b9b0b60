/*
 * Prepares tests of guild windows without a server: `useGuild` sets up the game, `joinGuild` fills
 * the shared `MyData` with a player and his guild, and `open` then shows a window that reads them.
 */
import { vi } from "vitest";
import { frames } from "#engine/frames.ts";
import { Guild_proto } from "#schema/schema.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { passTime } from "./useLayouts.ts";
import { useGame } from "./useGame.ts";

/** For tests of the guild's windows: the player's id. */
export const own = 7;

/**
 * `more` is spread last, so it overrides every default, even the id.
 */
export const member = (id: number, more: Partial<Guild_proto.GuildMemberInfo>) => ({
  ...Guild_proto.GuildMemberInfo(),
  id,
  guildId: 3,
  guildSkillIds: [],
  guildArrtUpNums: [],
  name: `m${id}`,
  ...more,
});

export async function useGuild(...packages: string[]): Promise<void> {
  // Replaced before the setup, so that no request for a resource made from here on loads a file.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  await useGame("Guild", ...packages);
  MyGame.inst.resourceBarLayer = { showResources() {} } as never;
}

/** The player is an ordinary member of a new guild. */
export function joinGuild(): void {
  // The pair ties a fixed server time to the current frame.
  MyData.loginServerTime = 1_000_000;
  MyData.loginClientTime = frames.now;
  MyData.user = Object.assign(new UserData(), { id: own, level: 30, unionID: 3, json: {}, money: 19_999 });
  MyData.NewGuildPlayerInfo = member(own, {});
  // The id 3 has to match `unionID` above and `guildId` in `member`.
  MyData.myUnionInfo = { ...Guild_proto.GuildInfo(), id: 3, level: 1, flag: 1, guildAttrUpInfo: [] };
}

/**
 * Runs 20 frames of 20 ms before it looks for the window. If none is open by then, the result is
 * undefined despite its type.
 */
export async function open<Window>(name: string, ...args: unknown[]): Promise<Window> {
  FairyGUI.open([name, ...args]);
  await passTime();
  return FairyGUI.getOpenUI(name)[0] as unknown as Window;
}
