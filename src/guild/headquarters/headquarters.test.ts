/*
 * Tests the guild windows through their real layouts, with the network and the notices replaced by
 * spies. Each test changes MyData, opens a window and then compares what it shows or which
 * requests it made. The last table calls logLine directly and needs no window.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { joinGuild, member, open, own, useGuild } from "#tests/useGuild.ts";
import type { GuildDonateView } from "../donation/GuildDonateView.ts";
import "../donation/GuildDonateView.ts";
import type { GuildLobbyView } from "./GuildLobbyView.ts";
import "./GuildLobbyView.ts";
import { logLine } from "./logLine.ts";

const told = vi.spyOn(TipsViewSystem, "show");
/**
 * Requests end here with a plain return value, so a test that needs an answer must call the
 * callbacks itself.
 */
const request = vi.spyOn(MyClient.inst, "rpc");

beforeAll(() => useGuild());
// Resetting after joinGuild gives each test an empty list of calls and removes the refusal that
// one test installs.
beforeEach(() => {
  joinGuild();
  told.mockReset().mockReturnValue();
  request.mockReset().mockReturnValue(0 as never);
});
afterEach(() => closeWindows());

// The rows cover one point below the target, the target itself and the last level. The first two
// use the same wage row, with key 1000, yet rank 3 gets 24 instead of 20.
test.each([
  [{ activeId: 0, allActiveValue: 29 }, 1, "29/30", "活跃等级1级可领", "none", 20],
  [{ activeId: 0, allActiveValue: 30, pos: 3 }, 1, "30/30", "活跃等级1级可领", "due", 24],
  [{ activeId: 50, allActiveValue: 9, pos: 2 }, 20, "满级", "您的升级奖励已全部领取", "none", 588],
])(
  "The activity page shows progress, reward and wage for %o in a guild of level %i",
  async (record, level, bar, caption, claim, wage) => {
    // The page reads these values when it commits, so they are set before the window opens.
    Object.assign(MyData.NewGuildPlayerInfo, record);
    MyData.myUnionInfo!.level = level;
    const { activityPage } = await open<GuildLobbyView>("GuildLobbyView");
    const { activity, costM } = activityPage;
    const { hyProgressBar, lqDescTxt, pages } = activity;
    expect([hyProgressBar.title, lqDescTxt.text, pages.claim, costM.value]).toEqual([
      bar,
      caption,
      claim,
      wage,
    ]);
  },
);

test("Officers can manage the members below them, and leave the page when they lose their rank", async () => {
  // The player is a deputy among a leader, another deputy and a plain member. Only the plain
  // member ranks lower, so only that cell is "managed".
  const members = [member(1, { pos: 3 }), member(own, { pos: 2 }), member(2, { pos: 2 }), member(3, {})];
  MyData.myUnionMemberList = partly(members);
  // Equal numbers keep onNews from requesting the members again.
  MyData.myUnionInfo!.memberNum = members.length;
  MyData.NewGuildPlayerInfo.pos = 2;
  const lobby = await open<GuildLobbyView>("GuildLobbyView");
  // Index 4 is the management page.
  lobby.selectTab(4);
  await passTime();
  const cells = members.map((_, index) => lobby.managePage.guild_memberList_mge.cellAt(index));
  expect(cells.map((cell) => cell!.getController("state")!.page)).toEqual([
    "plain",
    "plain",
    "plain",
    "managed",
  ]);
  // If the server refuses a setting, the button goes back to its old state.
  request.mockImplementation((id, _values, _callback, refused) => {
    // The fourth argument of rpc is the callback for a refusal. Calling it at once makes the
    // refusal arrive within the click.
    if (id === code.GUILD_CHANGE_SET_C) (refused as (reply: object) => void)({ retCode: 25 });
    return 0 as never;
  });
  const { btnAutoJoin } = lobby.managePage;
  FairyGUI.click(btnAutoJoin as never);
  // The request asked for 1, and the refusal has already set the button back to false.
  expect([request.mock.lastCall?.[1], btnAutoJoin.selected]).toEqual([{ autoJoin: 1 }, false]);

  MyData.NewGuildPlayerInfo.pos = 0;
  // The event leads through onNews to onChangeJob, which hides the tab and selects page 0.
  EventMgr.dispatch(GameEvent.unionInfoDataResult);
  expect(lobby.pageIndex).toBe(0);
});

test("No request is sent for a donation that cannot be paid, or for a second one on the same day", async () => {
  const { donateList } = await open<GuildDonateView>("GuildDonateView");
  // Returns the number of donation requests in the whole test so far, not those of this click. A
  // result that stays at 1 therefore means that no new one was sent.
  const donate = async (index: number) => {
    FairyGUI.click(donateList.cellAt(index)!.child("btnBuy") as never);
    await passTime(40);
    return request.mock.calls.filter(([id]) => id === code.GUILD_DONATE_C).length;
  };
  expect(await donate(0)).toBe(0);
  MyData.user.money = 20_000 as never;
  expect(await donate(0)).toBe(1);
  // Marks today's donation as made; the next click must show the notice and leave the count at 1.
  MyData.NewGuildPlayerInfo.donateState = 1;
  expect([await donate(1), told.mock.lastCall]).toEqual([1, ["今天已捐献"]]);
});

// For type 3 the first value tells lowering ("0") from raising, and the second is the rank. For
// type 4, "1" is paid in diamonds and "2" in gold bars, while "77" finds no price and the amount
// is left out. Brackets in a notice are escaped so that they are not read as markup.
test.each([
  [3, ["0", "2"], "降为了营长"],
  [3, ["1", "3"], "升为了团长"],
  [4, ["1"], "捐献了20000钻石"],
  [4, ["2"], "捐献了100金条"],
  [4, ["77"], "捐献了"],
  [5, ["[b]"], "修改了公告:&#91;b&#93;"],
])("The guild log has a text for a record of type %i with %j", (type, params, deed) => {
  const line = logLine({ type, playerName: "安娜", params });
  expect(line).toBe(`[color=#009900]安娜[/color]${deed}`);
});
