/*
 * Checks what players are told about activities, offers and the level fund, against a running
 * server. A `TestClient` speaks for the player, while the tests also call server functions
 * directly to change or read the state behind it. Most checks look at the messages that the server
 * pushed to the client. Each test joins under its own name, so the players don't share progress.
 */
import { expect, test, vi } from "vitest";
import { day } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { beginDay } from "#server/core/days.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { runActivity } from "./activities.ts";
import { activityRun } from "./calendar.ts";
import { endPack } from "./conditionGifts.ts";
import { buyLevelFund } from "./levelFund.ts";

const { GET_ACTIVITY_LIST_C, GROWN_FUND_INFO_C, GROWN_FUND_REWARD_C, PUSH_CONDITION_GIFT_DATA } =
  HP_proto.code;
const { UpdatePlayerAttrType } = Const_proto;

const server = useServer();

test("The server announces activities that begin or end, and the new day after everything that it renews", async () => {
  const client = await TestClient.join(server.port, "wanda");
  // Looks the list up anew at each call, so that `waitFor` can poll it. It relies on the list that
  // the server sends when a player enters.
  const isListed = () =>
    client.pushed(GET_ACTIVITY_LIST_C)!.Activity.some(({ ActivityId }) => ActivityId === 999);
  expect(isListed()).toBe(false);
  // The end is a point in time in seconds, not a duration. The activity counts as running while
  // this is later than `now()`, so it appears and vanishes within the waits below, without any
  // call that announces it.
  const end = now() + 2;
  runActivity(999, () => end);
  await vi.waitFor(() => expect(isListed()).toBe(true), 3000);
  await vi.waitFor(() => expect(isListed()).toBe(false), 4000);

  client.pushes.length = 0;
  beginDay();
  // The answer to this request shows that the server has got past `beginDay`, so the pushes can be
  // checked without a timed wait. Clearing them first keeps the list from the login out of the
  // check.
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(client.pushes.map(({ id }) => id)).toContain(GET_ACTIVITY_LIST_C);
  expect(client.pushes.at(-1)!.id).toBe(Number(NetConst.CL_NEW_DAY));
});

test("An activity of the calendar runs for its days, ends once, and starts players from zero in the next run", async () => {
  const client = await TestClient.join(server.port, "vera");
  const vera = playerNamed("vera")!;
  let ends = 0;
  const run = activityRun(998, { onEnd: () => ends++ });
  const stateOf = run.perRun(() => ({ draws: 0 }));
  const listed = () =>
    client.pushed(GET_ACTIVITY_LIST_C)!.Activity.find(({ ActivityId }) => ActivityId === 998)?.LeftTime;
  expect(run.isOn()).toBe(false);
  await client.say("s_activity_998_1");
  // A value other than the starting 0, so that a reset can be seen.
  stateOf(vera).draws = 5;
  // Six days later the run is still on. The field `LeftTime` holds the time of the end, which is
  // why it equals `run.end()`.
  moveClock(6 * day);
  await vi.waitFor(() => expect(listed()).toBe(run.end()), 3000);
  expect([run.isOn(), stateOf(vera).draws, ends]).toEqual([true, 5, 0]);
  // The seventh day ends the run and calls `onEnd` once. The player's state still has its 5 draws
  // here: it starts from zero only in the next run.
  moveClock(day);
  await vi.waitFor(() => expect(listed()).toBeUndefined(), 3000);
  expect([run.isOn(), stateOf(vera).draws, ends]).toEqual([false, 5, 1]);
  expect(() => run.mustBeOn()).toThrow(new Refusal(ReturnCode.activityOver));
  await client.say("s_activity_998_1");
  expect([run.round(), stateOf(vera).draws]).toEqual([1, 0]);
  // Ending the run by command calls `onEnd` too, which makes the second end.
  await client.say("s_activity_998_0");
  expect(ends).toBe(2);
});

test("Reaching a level offers its pack once, and later logins only bring the time left", async () => {
  const client = await TestClient.join(server.port, "paul");
  // Gives the pushed value and the ids of the packs. The value is 1 when a pack is newly offered
  // and 0 when the message only repeats what is open.
  const offered = (one: TestClient) => {
    const { conditionData, value } = one.pushed(PUSH_CONDITION_GIFT_DATA)!;
    return [value, conditionData.map(({ conditionGiftId }) => conditionGiftId)];
  };
  expect(offered(client)).toEqual([0, []]);
  await client.say("s_add_10000_1004_100000");
  expect(offered(client)).toEqual([1, [10]]);
  client.pushes.length = 0;
  await client.say("nothing new");
  expect(client.pushed(PUSH_CONDITION_GIFT_DATA)).toBeUndefined();
  client.socket.close();
  // Waits until the connection is closed, so that the next join is a new login.
  await client.closed;
  const later = await TestClient.join(server.port, "paul");
  expect(offered(later)).toEqual([0, [10]]);
  endPack(playerNamed("paul")!, "1010");
  await later.ask(HP_proto.sys.HEART_BEAT, {});
  expect(offered(later)).toEqual([0, []]);
  // The heroes that the player has from the start don't trigger an offer. The next one with as many stars does.
  await later.say("s_addCard_10510_1_20_5");
  expect(offered(later)).toEqual([1, [1]]);
});

test("The server remembers how often an offer has opened by itself", async () => {
  const client = await TestClient.join(server.port, "olga");
  // Window type 1 with number 2 comes back as JSON text, which parses to `{ 1: 2 }`.
  await client.ask(HP_proto.code.SET_WINDOWS_DATA, { windowsType: 1, windowsNum: 2 });
  const [{ attrType, value }] = client.pushed(HP_proto.code.PUSH_PLAYER_ATTR_CHANGE)!.attrUpdateInfo as [any];
  expect([attrType, JSON.parse(value)]).toEqual([UpdatePlayerAttrType.UPDATE_WINDOWS_DATA, { 1: 2 }]);
});

test("The level fund pays once for each reached level after it was bought", async () => {
  const client = await TestClient.join(server.port, "otto");
  const claim = (id: number) => client.ask(GROWN_FUND_REWARD_C, { id });
  await client.say("s_add_10000_1004_300000");
  // The level alone is not enough: the claim fails until the fund is bought.
  await expect(claim(1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  buyLevelFund(playerNamed("otto")!);
  await claim(1);
  for (const id of [1, 14, 15]) await expect(claim(id)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The refused claims leave no trace: only reward 1 is noted as taken.
  expect(await client.ask(GROWN_FUND_INFO_C, {})).toMatchObject({ isBuyId: true, isGotRewardId: [1] });
});
