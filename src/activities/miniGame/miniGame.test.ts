/*
 * Checks the platform gifts from the action to the claim, with a stub for the platform's bridge
 * and a runtime set to qqgame. Server messages are fed to the service either through the decode
 * hooks or by direct calls, and the tests read the dialog's page, the notices and the red dots.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { register } from "#declarations/classes.ts";
import { pretend } from "#engine/device.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { decodeHooks } from "#net/codec/decodeHooks.ts";
import { handOverDecoded } from "#net/pushes/handedOver.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { closeWindows, openWindow, tap } from "#tests/useLayouts.ts";
import { ActivityQQService } from "./ActivityQQService.ts";
import "./tasks.ts";

/**
 * Window, button, bridge method and failure text. The rows stand in the order of the gift numbers,
 * because the test derives the number from the position.
 */
const tasks = [
  ["ActivityQQSubView", "btnSub", "subscribeMsg", "订阅失败"],
  ["ActivityQQCollectView", "btnCollect", "saveDesktop", "添加桌面失败"],
  ["ActivityQQSignView", "btnSign", "addRecentColorSign", "添加彩签失败"],
] as const;

const platform = { alert: vi.fn() } as Record<string, unknown>;
const service = () => ActivityQQService.instance;

beforeAll(async () => {
  await useGame("ActivityQQ");
  // The dialogs look the bridge up by this name when a button is tapped, so methods added to the
  // object later are found.
  register("platform", platform as never);
});
beforeEach(async () => {
  await closeWindows();
  // With another runtime the dialogs would simulate the action and not call the bridge.
  pretend({ runtime: "qqgame", system: "Android" });
  MyData.user = new UserData();
  // The service keeps its gifts between tests, so they are set back to unclaimed here.
  service().onGetGiftsData({ ActivityQQ: [1, 2, 3].map((id) => ({ id, state: 0 })) });
});

// The two messages have separate tables: 5004 means something different in each, and the unlisted
// 7 is shown as a number.
test("The player is told the result of a cash withdrawal", () => {
  const told = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  handOverDecoded();
  decodeHooks.run(code.GET_QQ_RED_PACKET, { status: 5004 });
  for (const status of [5004, 7]) decodeHooks.run(code.GET_QQ_GIFT_HB, { status });
  expect(told.mock.calls.flat()).toEqual(["提现次数耗尽", "返现已成功", "未知消息：7"]);
});

test.each(tasks)(
  "%s: success on the platform unlocks the gift, and a failure is reported",
  async (name, button, deed, failure) => {
    const gift = 1 + tasks.findIndex(([one]) => one === name);
    const claim = vi.spyOn(service(), "rpc").mockReturnValue();
    const { ui } = await openWindow<{ ui: Component }>(name);
    platform[deed] = () => Promise.reject(new Error("refused"));
    await tap(ui.child(button));
    expect(platform.alert).toHaveBeenLastCalledWith(failure);
    expect(ui.pages.type).toBe("ahead");
    platform[deed] = () => Promise.resolve();
    await tap(ui.child(button));
    expect(ui.pages.type).toBe("done");
    await tap(ui.child("btnGet"));
    expect(claim).toHaveBeenLastCalledWith(code.GET_QQ_REWARD, { id: gift });
    // Sending the claim is not enough to clear the dot; it goes out when the server reports state
    // 1.
    expect(RedMgr.getTips(`M_ACTIVE_QQ_${gift}`)).toBe(true);
    service().onGetGiftData({ id: gift, state: 1 });
    EventMgr.dispatch(code.GET_QQ_REWARD);
    expect(RedMgr.getTips(`M_ACTIVE_QQ_${gift}`)).toBe(false);
  },
);
