/*
 * Checks how the windows of a guild react to events, taps and a second opening. Each test starts
 * as a member of a guild, with an `rpc` that records requests but never replies. What a server
 * would send is therefore written to `MyData` by the test and announced through `EventMgr`.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import type { AdventureRanking } from "./bosses/AdventureRanking.ts";
import "./bosses/AdventureRanking.ts";
import "./bosses/GuildAdventureView.ts";
import "./donation/GuildDonateView.ts";
import "./guardian/GuildGuardView.ts";
import { GuildView } from "./GuildView.ts";
import "./headquarters/GuildLobbyView.ts";
import "./redPackets/GuildRedpacket.ts";
import type { GuildSkillView } from "./research/GuildSkillView.ts";
import "./research/GuildSkillView.ts";
import { joinGuild, open, own, useGuild } from "#tests/useGuild.ts";

const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * Counts the requests with this message id since the test began.
 */
const requests = (id: number) => request.mock.calls.filter(([one]) => one === id).length;

beforeAll(() => useGuild("Home"));
beforeEach(() => {
  // Needed before each test, since some of them leave the guild by setting `unionID` to 0.
  joinGuild();
  request.mockReset().mockReturnValue(0 as never);
});
afterEach(() => closeWindows());

test.each([
  "GuildAdventureView",
  "GuildDonateView",
  "GuildGuardView",
  "GuildLobbyView",
  "GuildRedpacket",
  "GuildSkillView",
  "GuildView",
])("%s closes when the player leaves his guild, and only opens for members", async (name) => {
  const isOpen = () => FairyGUI.isOpenUI(name);
  await open(name);
  expect(isOpen()).toBe(true);
  MyData.user.unionID = 0;
  EventMgr.dispatch(GameEvent.playerDataResult);
  await passTime();
  expect(isOpen()).toBe(false);
  // Opening must have no effect now, as the player is no longer a member.
  await open(name);
  expect(isOpen()).toBe(false);
});

test("A guild window with its own listener for player data also closes when the player leaves the guild", async () => {
  const window = await open<GuildSkillView>("GuildSkillView");
  // This listener is for the same event as the one that closes the window, and must not take its
  // place.
  window.on(GameEvent.playerDataResult, () => {});
  MyData.user.unionID = 0;
  EventMgr.dispatch(GameEvent.playerDataResult);
  await passTime();
  expect(FairyGUI.isOpenUI("GuildSkillView")).toBe(false);
});

test("The fortress opens in its middle, or at the building to which the player is led", async () => {
  // The second visit sets `posX` to 100. The third doesn't set it and begins at 540 again, so
  // neither the old target nor the 300 scrolled to before closing is kept.
  const begins: number[] = [];
  for (const posX of [0, 100, 0]) {
    if (posX) GuildView.posX = posX;
    const { map } = await open<GuildView>("GuildView");
    begins.push(map.scrollPane!.posX);
    map.scrollPane!.posX = 300;
    await closeWindows();
  }
  expect(begins).toEqual([540, 100, 540]);
});

test("The window of a guild boss shows its health after each sweep, and whether it is beaten", async () => {
  const hit = { guildMemberInfo: MyData.NewGuildPlayerInfo, rankId: 1, hurt: 400_000 };
  // Puts the guild at a boss with this much health and then sends the event that makes an open
  // window read it.
  const standsAt = (fbId: number, hp: number) => {
    MyData.myUnionFBInfo = partly({ fbId, hp, guildFbRankData: [hit] });
    EventMgr.dispatch(code.GUILD_GET_FB_INFO_C);
  };
  // The window needs this data when it opens. Full health is 1,000,000, so 600,000 is later shown
  // as 60.00%, and the damage of 400,000 as 40 times 10,000.
  standsAt(1, 1_000_000);
  const { hpBar, myHurtTxt, pages } = await open<AdventureRanking>("AdventureRanking", 1, 10_101, 0);
  standsAt(1, 600_000);
  expect([hpBar.title, myHurtTxt.text, pages.view]).toEqual(["60.00%", "40万", "present"]);
  // The guild has moved on to boss 2, so boss 1 is beaten. `myUnionFBInfo` no longer describes
  // boss 1, and the window requests its ranking separately.
  standsAt(2, 2_500_000);
  expect([pages.view, request.mock.lastCall?.slice(0, 2)]).toEqual([
    "beaten",
    [code.GUILD_FB_RANK_DATA, { fbId: 1 }],
  ]);
});

test("A second tap on the research button that comes too soon is ignored", async () => {
  Object.assign(MyData.NewGuildPlayerInfo, { id: own, guildSkillIds: [10_001], guildContribute: 1000 });
  const { btnUp } = await open<GuildSkillView>("GuildSkillView");
  // Each row has the pause after a tap and the requests sent so far. The taps come at 0, 140 and
  // 380 milliseconds, and the second is ignored. No reply ever arrives, so it is time that lets
  // the third one through.
  for (const [pause, sent] of [
    [140, 1],
    [240, 1],
    [0, 2],
  ] as const) {
    FairyGUI.click(btnUp as never);
    expect(requests(code.GUILD_SKILL_UP)).toBe(sent);
    await passTime(pause);
  }
});
