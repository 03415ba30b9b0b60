/*
 * Plays through sharing as a client sees it: shares with a moving clock, then the claims for
 * shares and for invited guests. What the server stored is read from the attribute changes it
 * pushed, and the real clock returns after each test.
 */
import { afterEach, expect, test, vi } from "vitest";
import { EnumPlatformOpt } from "#declarations/activities.ts";
import { day, midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { PLATFORM_OPT_SHARE, PLATFORM_OPT_SHARE_REWARD, PLATFORM_OPT_INVITE_REWARD } = EnumPlatformOpt;
const { UpdatePlayerAttrType: Change } = Const_proto;

const server = useServer();
afterEach(() => void vi.useRealTimers());

test("A share counts once a minute and invites a guest, and each reward for it can be claimed once", async () => {
  const anna = await TestClient.join(server.port, "anna");
  const ask = (m_nOpt: EnumPlatformOpt, m_nID = 0) =>
    anna.ask(NetConst.GW_CLIENT_PLATFORM_OPT, { m_nOpt, m_nID });
  // Each push can hold several changes. They are flattened in order, so the last match is the
  // present state.
  const told = (change: Const_proto.UpdatePlayerAttrType) =>
    anna.pushes
      .filter(({ id }) => id === HP_proto.code.PUSH_PLAYER_ATTR_CHANGE)
      .flatMap(({ record }) => record.attrUpdateInfo)
      .filter(({ attrType }) => attrType === change)
      .map(({ value }) => JSON.parse(value))
      .at(-1);
  const refused = (request: Promise<unknown>, code: number) =>
    expect(request).rejects.toThrow(new Refusal(code));

  await refused(ask(PLATFORM_OPT_SHARE_REWARD, 1), ReturnCode.notYet);
  // Noon is far from midnight, so the five minutes of the loop stay within one day and the daily
  // count isn't reset.
  const noon = midnight(Date.now() / 1000) + 1.5 * day;
  // Only the date is faked. Real timers must go on, since the requests travel over a connection.
  vi.useFakeTimers({ now: 1000 * noon, toFake: ["Date"] });
  // The second share of each pass comes at the same faked time and is ignored, so ten requests
  // count as five.
  for (let share = 0; share < 5; share++) {
    await ask(PLATFORM_OPT_SHARE);
    await ask(PLATFORM_OPT_SHARE);
    vi.setSystemTime(Date.now() + 60_000);
  }
  // The clock has moved 60 seconds since the last share, which is just when the next one counts.
  expect(told(Change.UPDATE_SHARE_DATA)).toEqual({
    dailyShareTimes: 5,
    dailyShareReward: [],
    nextShareTime: Date.now() / 1000,
  });
  expect(Object.keys(told(Change.UPDATE_INVITE_DATA).mapPlayer)).toHaveLength(5);
  for (const claim of [PLATFORM_OPT_SHARE_REWARD, PLATFORM_OPT_INVITE_REWARD]) {
    await ask(claim, 1);
    await refused(ask(claim, 1), ReturnCode.alreadyTaken);
  }
  expect(told(Change.UPDATE_INVITE_DATA).rewardMap).toEqual([1]);
  // Reward 2 exists but isn't reached yet, while 99 has no row in the table, hence the different
  // codes.
  await refused(ask(PLATFORM_OPT_INVITE_REWARD, 2), ReturnCode.notYet);
  await refused(ask(PLATFORM_OPT_INVITE_REWARD, 99), ReturnCode.failed);
  expect(anna.pushes.filter(({ id }) => id === HP_proto.code.SHOW_ITEM_S)).toHaveLength(2);
});
