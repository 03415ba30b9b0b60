/*
 * Plays the online rewards through the real window, with a small fake server behind `rpc`.
 * `record` is the server's side and `MyData.Activity103info` the client's; a change to `record`
 * reaches the window only through an answer or through `open`. Each test therefore sets `record`
 * first, then opens the window, and reads captions and messages after letting time pass.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import type { Component } from "#kit/Component.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./OnlineRewardView.ts";

const window = "OnlineRewardView";
const start = 1_700_000_000;
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
/** The server's record. */
let record: { gotAwardId: number; onlineTime: number; canGetReward: boolean };

beforeAll(async () => void (await useGame("OnlineReward")));
beforeEach(async () => {
  await closeWindows();
  // `mockReset` also removes an implementation that a test has put in place, as the second one
  // does.
  told.mockReset().mockReturnValue(undefined as never);
  request.mockReset().mockImplementation((id, _, reply) => {
    // The fake server takes any claim and moves on by one; refusing a wrong tap is left to the
    // client.
    if (id === code.ACTIVITY_103_REWARD_C) record.gotAwardId++;
    // The copy keeps the client from sharing the object, so that later changes to `record` stay
    // unseen until the next answer.
    const params =
      id === code.ACTIVITY_103_REWARD_C ? { gotAwardCfgId: record.gotAwardId } : structuredClone(record);
    (reply as (event: object) => void)?.({ retCode: 0, params });
    return 0 as never;
  });
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now });
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: start, json: {} });
});

const textOf = (path: string) => (FairyGUI.control(window, path) as unknown as { text: string }).text;
/**
 * Rewards count from 1, the list's children from 0.
 */
const captions = (...rewards: number[]) => rewards.map((id) => textOf(`itemList/${id - 1}/timeTxt`));
const tap = (id: number) => FairyGUI.click(FairyGUI.control(window, `itemList/${id - 1}`) as Component);
const open = async () => {
  // Set before the window opens, which then has no need to request the record itself.
  MyData.Activity103info = partly(structuredClone(record));
  FairyGUI.open([window]);
  await passTime(600);
};

test("A reward becomes available while the window is open", async () => {
  record = { gotAwardId: 0, onlineTime: 0, canGetReward: false };
  await open();
  expect(textOf("labelTime1")).toMatch(/^00:00:(10|09)$/);
  // Only the server knows this yet. The countdown runs out after 10 seconds and fetches it; the
  // next reward, at six minutes, then leaves a little under 00:05:50.
  record = { gotAwardId: 0, onlineTime: 10, canGetReward: true };
  await passTime(11_000);
  expect([textOf("labelTime1").slice(0, 5), ...captions(1, 2)]).toEqual(["00:05", "可领取", "6分钟"]);

  record = { ...record, onlineTime: 20_000 };
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  await passTime(2000);
  // All rewards are reached but none is taken, so 1 can be claimed while 12 has to wait for its
  // turn.
  expect([textOf("labelTime1"), ...captions(1, 12)]).toEqual(["全部达成", "可领取", "已达成"]);
});

test("A second tap does not take the next reward, even before the server has sent its state", async () => {
  record = { gotAwardId: 0, onlineTime: 20_000, canGetReward: true };
  await open();
  const answer = request.getMockImplementation()!;
  // Leaves the request for the online time unanswered, so that the client has only what it stored
  // after the claim.
  request.mockImplementation((id, ...more) =>
    id === code.ACTIVITY103_LOGIN_TIME_INFO_C ? (0 as never) : answer(id, ...more),
  );
  tap(1);
  tap(1);
  await passTime(60);
  tap(1);
  expect(request.mock.calls.filter(([id]) => id === code.ACTIVITY_103_REWARD_C)).toHaveLength(1);
});

test("Rewards must be taken in order, and the window closes after the last one", async () => {
  record = { gotAwardId: 8, onlineTime: 20_000, canGetReward: true };
  await open();
  // Reward 10 is reached but 9 comes first, and 8 is already taken; neither tap may send a claim.
  for (const id of [10, 8]) tap(id);
  expect(told.mock.calls).toEqual([["请依次领取奖励"], ["您已领取了该奖励"]]);
  for (const id of [9, 10, 11]) {
    tap(id);
    await passTime(60);
    expect(captions(id, id + 1)).toEqual(["已领取", "可领取"]);
  }
  // Reward 12 is marked in the player's data by hand instead of being claimed; the event then
  // makes the window check whether anything is left.
  MyData.user.json.onlineReward = { idMap: { 12: 1 } };
  EventMgr.dispatch(GameEvent.onlineRewardDataResult);
  await passTime(600);
  expect(FairyGUI.isOpenUI(window)).toBe(false);
});
