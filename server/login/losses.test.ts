/*
 * Sends random purchases and reward requests through one client while its connection is lost again
 * and again, and compares three records at the end. The client side notes what each request heard,
 * the wrapped handlers note what the server carried out, and the payment listener notes the
 * prices. Line takes the place of the WebSocket and the timers are fake, so the test decides at
 * which moment a loss happens.
 */
import { afterEach, expect, test, vi } from "vitest";
import { resources } from "#assets/tables/netProtoConfig.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyClient } from "#net/MyClient.ts";
import { afterLoginOrCreateRole } from "#net/requests/entry.ts";
import { HP_proto } from "#schema/schema.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, answerAnyone, handlerOf } from "#server/core/answers.ts";
import { Line } from "#tests/Line.ts";
import { accountOf } from "#server/core/players.ts";
import "#server/main.ts";
import { onPayment } from "#server/shop/payments.ts";

const { code } = HP_proto;
const { LOGIN_C, ROLE_CREATE_C, SHOP_BUY_ITEMS, SHOP_ORDER_C } = code;
const day = 86_400_000;

/**
 * Things that are sold for money, with their prices in yuan: gold bars, a daily pack, monthly cards and a privilege.
 */
const prices: Record<string, number> = { 1: 6, 2: 30, 3: 68, 30301: 6, 101: 30, 102: 68, 3001: 68 };

/** Requests that only succeed from time to time: payments, their rewards, and the rewards of each day. */
const deals: (readonly [id: number, values: object])[] = [
  ...Object.keys(prices).map((GoodsId) => [SHOP_ORDER_C, { GoodsId }] as const),
  ...[1, 4, 5].map((awardId) => [code.ACTIVITY_314_GET_AWARD, { awardId }] as const),
  ...[1, 2, 3].map((awardId) => [code.ACTIVITY_RECHARGE_VALUE_AWARD_C, { awardId }] as const),
  ...[1, 2].map((vipId) => [code.BUY_VIP_AWARD_C, { vipId }] as const),
  [code.ACTIVITY_RECHARGE_DAY_AWARD_C, { awardId: 1 }],
  [code.ACTIVITY_315_GET_AWARD, { awardId: 1 }],
  [code.ACTIVITY_212_AWARD, { awardId: 1 }],
  [code.SUPER_GIFTS_WEEK_REWARD_C, { id: 1 }],
  [code.MONTHCARD_AWARD_LOW_C, {}],
  [code.MONTHCARD_AWARD_HIGH_C, {}],
  [code.BUY_RECHARGE_RIGHT, { id: 3 }],
  [Number(NetConst.GW_CLIENT_DAILY_RECHARGE_REWARD), { m_nRewardType: 1 }],
];

// This also runs after a failed test, so the fake clock and the replaced WebSocket don't reach a
// later one.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("Despite 1,000 lost connections, every purchase, answer and login happens exactly once", async () => {
  // From here on, time only passes when the test advances it. A loss can thus hit any step of 5
  // ms, and waiting takes no real time.
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", Line);
  for (const kind of ["log", "info"] as const) vi.spyOn(logger, kind).mockReturnValue();
  vi.spyOn(FairyGUI, "open").mockReturnValue();
  const user = Object.assign(new UserData(), { json: {} });
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1, user });
  const client = MyClient.inst;
  client.addProtocol(resources.netProtoConfig_json);
  let entered = 0;
  const late: number[] = [];
  // Each answer to a login closes the count of entries since the previous one. No entry is fine,
  // because the connection may be lost before it, but two entries after one login put a 2 into
  // "late".
  client.login = (done) =>
    client.rpc(LOGIN_C, { Puid: "hans" }, () => {
      if (entered > 1) late.push(entered);
      entered = 0;
      done(true);
      afterLoginOrCreateRole();
    });
  EventMgr.addEventListener(GameEvent.ENTER_GAME, () => entered++, client);
  const made: string[] = [];
  const nameOf = (id: number, values: object) => `${id} ${JSON.stringify(values)}`;
  // Every purchase of this kind is granted. This has to come before the loop, which wraps the
  // handler that it finds.
  answer(SHOP_BUY_ITEMS, () => {});
  // SHOP_ORDER_C occurs once per price in the deals. Without the set, its handler would be wrapped
  // several times, and one order would be recorded as several.
  for (const id of new Set([SHOP_BUY_ITEMS, ...deals.map(([deal]) => deal)])) {
    const handle = handlerOf(id)!;
    answerAnyone(id, (session, values) => {
      const reply = handle(session, values);
      // Only reached if the handler returns. A refusal leaves it by throwing, so refused requests
      // are not recorded as made.
      made.push(nameOf(id, values));
      return reply as any;
    });
  }
  const paid: number[] = [];
  onPayment((player, price) => player === accountOf("hans") && paid.push(price));
  const answers: { name: string; heard: string[] }[] = [];
  const ask = (id: number, values: object) => {
    // If a second tap sends the same request, both get the first answer.
    if (client.underWay(id).some((others) => nameOf(id, others) === nameOf(id, values))) return;
    // The list is stored before the request is sent. A request that is never answered therefore
    // keeps an empty list, and one that is answered twice has two entries. Both fail the check at
    // the end.
    const heard: string[] = [];
    answers.push({ name: nameOf(id, values), heard });
    client.rpc(
      id,
      values,
      () => heard.push("granted"),
      () => heard.push("refused"),
    );
  };
  const buy = () => {
    // The number of requests so far makes each of these purchases unique, so one that is carried
    // out twice shows up as a repeated name. The deals do repeat.
    if (Math.random() < 0.5) ask(SHOP_BUY_ITEMS, { id: answers.length, count: 1 });
    else ask(...deals[Math.floor(Math.random() * deals.length)]!);
  };

  // Starts over after each failure, until the client is in.
  const enter = () => client.enter((failure) => failure && enter());
  enter();
  await vi.advanceTimersByTimeAsync(1000);
  // The role has to exist before the first loss, since this request doesn't go through "ask" and
  // nothing checks its answer.
  client.rpc(ROLE_CREATE_C, { RoleName: "hans" });
  await vi.advanceTimersByTimeAsync(1000);
  const losses = 1000;
  for (let loss = 0; loss < losses; loss++) {
    // The connection is lost at a different moment of the login or the purchases each time.
    const end = Math.floor(Math.random() * 8 * Line.latency);
    // Purchases are made without asking whether the client is online, so some of them fall into
    // the middle of a login.
    for (let time = 0; time < end; time += 5) {
      if (Math.random() < 0.3) buy();
      await vi.advanceTimersByTimeAsync(5);
    }
    const lost = Line.latest;
    // Four of five losses cut the line. In the others it is only marked as dead, and the client
    // has to find out by itself while time passes.
    if (Math.random() < 0.8) lost.cut();
    else lost.dead = true;
    if (loss % 10 === 0) buy();
    // Being online is not enough, because the client may still believe in a dead line. A new line
    // must have replaced the lost one.
    while (lost === Line.latest || !client.isOnline()) await vi.advanceTimersByTimeAsync(10);
    // A new day lets daily rewards be granted again. Setting the time moves the date without
    // firing the timers in between.
    if (loss % 10 === 0) vi.setSystemTime(Date.now() + day);
  }
  // Gives the last requests time to be answered.
  await vi.advanceTimersByTimeAsync(3000);
  expect(answers.length).toBeGreaterThan(losses);
  expect(answers.filter(({ heard }) => heard.length !== 1)).toEqual([]);
  const granted = answers.filter(({ heard }) => heard[0] === "granted").map(({ name }) => name);
  // Sorting keeps duplicates, so a request that was carried out twice but granted once makes the
  // lists differ.
  expect(made.toSorted()).toEqual(granted.toSorted());
  // Every deal must have succeeded at least once, or the test would say nothing about it.
  expect(deals.filter(([id, values]) => !granted.includes(nameOf(id, values)))).toEqual([]);
  // Two granted orders of goods 2 give 30 and 30. Both lists are sorted as text, which puts 30
  // before 6, but in the same way on both sides.
  const orders = Object.entries(prices).flatMap(([GoodsId, price]) =>
    granted.filter((name) => name === nameOf(SHOP_ORDER_C, { GoodsId })).map(() => price),
  );
  expect(paid.toSorted()).toEqual(orders.toSorted());
  // The last login must have led to exactly one entry, which no later login has reset.
  expect([late, entered]).toEqual([[], 1]);

  client.autoCnnSign = client.enableError = false;
  client.close();
  EventMgr.removeEvents(client);
  // The server has to compute 250 days.
}, 600_000);
