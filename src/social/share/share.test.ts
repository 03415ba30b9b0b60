/*
 * Tests the page for sharing and inviting, with the network requests and the platform's share call
 * replaced by mocks. Before each test the player data is built anew; the test then opens the page
 * inside a loader, taps its controls and compares what is shown with the requests that were sent.
 * News from the server is imitated by changing the player's JSON and dispatching the matching
 * event. The stage is shared by the tests, so the page's container is disposed after each one.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { SdkUtils } from "#bridge/SdkUtils.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import type { Stage } from "#engine/Stage.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import type { Component } from "#kit/Component.ts";
import { Loader } from "#kit/Loader.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { MyClient } from "#net/MyClient.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import { ShareActivityPage } from "./ShareActivityPage.ts";
import { ShareActivityService } from "./ShareActivityService.ts";

let stage: Stage;
const share = vi.spyOn(SdkUtils, "share");
/** All requests succeed at once. */
const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * Keeps only the values of each request, in the order of their fields, without the id and the
 * callback. A result of [[1, 0]] means one request with the values 1 and 0.
 */
const asked = () => request.mock.calls.map(([, values]) => Object.values(values));

const guest = (index: number) => ({ head: 10302, level: 20 + index, nickname: `客人${index}` });
/**
 * Gives an object with the indices as keys, not an array: guests(2) has the keys 0 and 1, with
 * levels 20 and 21.
 */
const guests = (count: number) => Object.fromEntries(Array.from({ length: count }, (_, i) => [i, guest(i)]));

beforeAll(async () => void (stage = await useGame("ActivityWonderfulView")));
beforeEach(() => {
  // The reset empties the recorded calls, so counts start at zero in each test. The return value
  // set after it keeps the real share call from running.
  share.mockReset().mockReturnValue();
  // The reply runs before rpc returns, so the code under test has handled the success by the time
  // its own call is finished.
  request.mockReset().mockImplementation((_id, _values, reply) => {
    (reply as (event: object) => void)({ retCode: 0, params: {} });
    return 0 as never;
  });
  MyData.loginServerTime = 1000;
  MyData.loginClientTime = frames.now;
  // Seven guests have the levels 20 to 26, which is why maxLevel is 26. The empty rewardMap means
  // that no goal is claimed yet.
  const invite = { mapPlayer: guests(7), totalCharge: 0, maxLevel: 26, rewardMap: [] };
  MyData.user = Object.assign(new UserData(), {
    json: { share: { dailyShareTimes: 3, dailyShareReward: [1] }, invite },
  });
});

/** The page inside the container that a window of activities gives it. */
let place: Loader;
/**
 * Must be awaited before the page is read, because the page is given 100 ms after the switch to
 * build itself. It also sets the container that is disposed after the test.
 */
async function openPage(): Promise<ShareActivityPage> {
  place = stage.addChild(new Loader());
  place.setSize(640, 900);
  const pages = new GPageList();
  pages.skinName = place as never;
  pages.itemRenderers = [ShareActivityPage as never];
  pages.itemURLs = ["ui://ActivityWonderfulView/ShareActivityPage"];
  pages.switchPage(0);
  await passTime(100);
  return pages.page as ShareActivityPage;
}
afterEach(() => place.dispose());

async function tap(target: object): Promise<void> {
  FairyGUI.click(target as never);
  await passTime(100);
}

test("The game can be shared once a minute, and the button counts down", async () => {
  const told = vi.spyOn(NoticeService.instance, "notice").mockReturnValue();
  const page = await openPage();
  await tap(page.btnShare);
  expect([share.mock.calls.length, asked(), page.btnShare.enabled]).toEqual([1, [[1, 0]], false]);
  // The button is disabled now, so the service is called directly. It has to refuse by itself: the
  // count of shares stays 1 and a notice appears.
  ShareActivityService.instance.share();
  expect([share.mock.calls.length, told.mock.calls]).toEqual([1, [["分享冷却中"]]]);
  await passTime(30_000);
  expect(page.btnShare.title).toMatch(/^(30|31)秒$/);
  // With the earlier waits this makes 61.6 seconds since the tap, which is past the minute.
  await passTime(31_500);
  expect([page.btnShare.enabled, page.btnShare.title, page.pages.cShare]).toEqual([true, "分享", "ready"]);
  await tap(page.btnShare);
  expect(share).toHaveBeenCalledTimes(2);
  // After the game was loaded again, the waiting time comes from the server.
  await passTime(60_000);
  // The wait before this line outlasts the minute started by the second tap, so the countdown of
  // about 20 seconds can only come from nextShareTime.
  MyData.user.json.share!.nextShareTime = MyData.serverTime + 20;
  EventMgr.dispatch(GameEvent.JSON_INFO_SHARE);
  await passTime(100);
  expect([page.btnShare.enabled, page.btnShare.title]).toEqual([false, expect.stringMatching(/^(19|20)秒$/)]);
});

test("The next reward for sharing is shown, or the last one if all are claimed", async () => {
  const page = await openPage();
  const shown = () => [page.pgbShare.value, page.pgbShare.max, page.comReward.data?.count];
  // Reward 1 is claimed, so the next one is shown. It needs 3 shares, and 3 are done.
  expect(shown()).toEqual([3, 3, 50]);
  await tap(page.comReward.ui);
  expect(asked()).toEqual([[2, 2]]);
  MyData.user.json.share = { dailyShareTimes: 9, dailyShareReward: [1, 2, 3] };
  EventMgr.dispatch(GameEvent.JSON_INFO_SHARE);
  await passTime(300);
  // The value isn't capped at the maximum: 9 shares are shown against the 5 that the last reward
  // needs.
  expect([shown(), RedMgr.getTips("SHARE_REWARD")]).toEqual([[9, 5, 1], false]);
});

test("Invitation goals that are reached come first, and claimed ones last", async () => {
  const page = await openPage();
  const order = () => (page.listTask.data as { row: { id: number } }[]).map(({ row }) => row.id);
  expect([order().slice(0, 3), page.listPlayer.numItems]).toEqual([[1, 2, 3], 7]);
  ShareActivityService.instance.updateRedot();
  expect(RedMgr.getTips("INVITE_REWARD")).toBe(true);
  await tap(page.listTask.cellAt(0)!.child("btnOpt")!);
  // The reply carries no data, so the client itself has to mark goal 1 as claimed. It moves from
  // the first place to the last, and goal 2 moves up.
  expect([asked(), order()[0], order().at(-1)]).toEqual([[[3, 1]], 2, 1]);
  await passTime(300);
  // The dot goes out after one claim, so goal 1 was the only one with a reward waiting.
  expect(RedMgr.getTips("INVITE_REWARD")).toBe(false);
  await tap(page.listTask.cellAt(0)!.child("btnInvite")!);
  MyData.user.json.invite!.mapPlayer = guests(2);
  EventMgr.dispatch(GameEvent.JSON_INFO_INVITE);
  await passTime(100);
  const heads = [0, 1, 2, 3, 4].map((index) => page.listPlayer.cellAt(index)!.child("headItem") as Component);
  const places = heads.map((head) => head.getController("isHold")!.page);
  // With two guests the list still has at least five cells, and those without a guest are shown as
  // empty.
  expect(places).toEqual(["player", "player", "empty", "empty", "empty"]);
});
