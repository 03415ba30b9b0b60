/*
 * Checks the window of the login gifts against a simulated server. The replacement for the
 * client's rpc notes each claimed day, moves the record in info forward and replies within the
 * same call, so the window gets its new state at once. Each test sets that record through open,
 * taps cells by their paths, and compares the claims with the windows that were opened. The
 * record, the claims and the spy are shared, so they are reset between tests.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./SevenDayLoginGiftView.ts";

const window = "SevenDayLoginGiftView";
/** The server's record of the player. */
let info: { gotAwardDays: number; ingDays: number };
const claimed: number[] = [];
const opened = vi.spyOn(FairyGUI, "open");

beforeAll(async () => {
  await useGame("SevenDayLoginGift");
  vi.spyOn(MyClient.inst, "rpc").mockImplementation((id, values, reply) => {
    const { awardId } = values as { awardId: number };
    if (id === code.FRESH_GET_EIGHT_LOGIN_REWARDS_C) {
      claimed.push(awardId);
      info.gotAwardDays = awardId;
    }
    const params = { ...info, canGetReward: info.gotAwardDays < info.ingDays, gotAwardCfgId: awardId };
    (reply as (event: object) => void)({ retCode: 0, params });
    return 0 as never;
  });
});
beforeEach(async () => {
  await closeWindows();
  claimed.length = 0;
  MyData.Activity101info = null;
});

async function open(gotAwardDays: number, ingDays: number): Promise<void> {
  info = { gotAwardDays, ingDays };
  FairyGUI.open([window]);
  await passTime(600);
  // The window's own opening went through the same spy and must not count among those caused by
  // taps.
  opened.mockClear();
}
async function tap(path: string): Promise<void> {
  FairyGUI.click(FairyGUI.control(window, path)!);
  await passTime(60);
}
const stateOf = (path: string) => (FairyGUI.control(window, path) as Component).getController("state")!.page;

test("Only the next login gift can be claimed, and the others show their contents", async () => {
  await open(2, 5);
  // Places count from 0 and the second list starts with day 5. With 2 days claimed of 5 reached,
  // day 2 is taken, day 3 ready, day 5 due and day 6 ahead.
  expect(["list1/1", "list1/2", "list2/0", "list2/1"].map(stateOf)).toEqual([
    "taken",
    "ready",
    "due",
    "ahead",
  ]);
  for (const path of ["list1/1", "list1/3", "list2/1"]) await tap(path);
  expect([claimed, opened.mock.calls.length]).toEqual([[], 3]);
  await tap("list1/2");
  expect([claimed, stateOf("list1/2"), RedMgr.getTips("V_ACTIVE_101")]).toEqual([[3], "taken", true]);
});

test("The eighth day's hero shows his details at first, and can be claimed once after all other gifts", async () => {
  await open(6, 8);
  await tap("heroBtn");
  expect([claimed, opened.mock.lastCall?.[0]]).toEqual([[], expect.arrayContaining(["NewHeroDetailView"])]);
  await tap("list2/2");
  await tap("claimBtn");
  // This second tap must add no claim. With 8 of 8 days claimed, canGetReward is false, which
  // clears the red dot.
  await tap("heroBtn");
  expect([claimed, RedMgr.getTips("V_ACTIVE_101")]).toEqual([[7, 8], false]);
});
