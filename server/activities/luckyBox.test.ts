/*
 * Tests the two prize pools through a client, and the weighted choice by calling `drawFrom`
 * directly. The client tests follow points, chests and refreshes through the pushed pool state.
 * The last test draws many times and compares the counts with the weights.
 */
import { expect, test } from "vitest";
import { activity201 } from "#assets/tables/blackMarket.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { moveClock } from "#server/core/time.ts";
import { drawFrom } from "./luckyBox.ts";

const { code } = HP_proto;
const { UpdatePlayerAttrType } = Const_proto;
const day = 86_400;

const server = useServer();

async function enter(account: string): Promise<TestClient> {
  const client = await TestClient.join(server.port, account);
  await client.say("s_add_10000_1004_3000000");
  return client;
}
const rows = new Map(activity201.rows.map((row) => [row.id, row]));

test("Draws give prizes that are on display, and their points open each chest once a round", async () => {
  const client = await enter("trader");
  const info = () => client.ask(code.ACTIVITY_201_INFO_C, { type: 1 });
  const draw = (num: number) => client.ask(code.ACTIVITY_201_DRAW_C, { type: 1, num });
  const open = (place: number) => client.ask(code.ACTIVITY_201_AWARD_C, { type: 1, awardId: 50_000 + place });
  expect(await outcome(draw(1))).toBe(ReturnCode.notEnough);
  // These must pay for ten draws of 10 and one single draw, 101 in all.
  await client.say("s_add_30000_20012_105");
  const { items } = await info();
  expect(items).toHaveLength(8);
  for (let times = 0; times < 10; times++) {
    const { goodsId } = await draw(10);
    expect(goodsId.every((id) => items.includes(id))).toBe(true);
  }
  const { activeValue, itemData } = client.pushed(code.ACTIVITY_201_INFO_C)!;
  // 100 draws at 10 points each make 1000 points, and the numbers won must add up to the same 100.
  expect([activeValue, itemData.reduce((sum, { num }) => sum + num, 0)]).toEqual([1000, 100]);
  // A limit of 0 means no limit. It is replaced by 100, the number of all draws so far, which no
  // prize can exceed.
  for (const { id, num } of itemData) expect(num).toBeLessThanOrEqual(rows.get(id)!.limitNum || 100);
  await draw(1);
  for (const place of [1, 2, 3, 4]) await open(place);
  expect(await outcome(open(2))).toBe(ReturnCode.alreadyTaken);
  await open(5);
  // The extra draw raised the points to 1010. Opening the fifth chest takes off the 1000 that it
  // needs and empties the list, so 10 points remain.
  expect(await info()).toMatchObject({ activeValue: 10, awardIds: [] });
  // The first chest is closed again, so the refusal now comes from the missing points and not from
  // the earlier opening.
  expect(await outcome(open(1))).toBe(ReturnCode.notYet);

  const { Record } = await client.ask(code.ACTIVITY_201_RECORD_INFO, {});
  // The trader never drew from pool 2, so its records come from the people of the town.
  expect(Record.map(({ type, Records }) => [type, Records.length > 8])).toEqual([
    [1, true],
    [2, true],
  ]);
  expect(Record[0]!.Records.map(({ playerName }) => playerName)).toContain("trader");
});

test("New prizes are free once a day and then cost gold bars", async () => {
  const client = await enter("picky");
  const renewed = async () => {
    await client.ask(code.ACTIVITY_201_REFRESH_C, { type: 2 });
    return client.pushed(code.ACTIVITY_201_INFO_C)!.freeRefresh;
  };
  const payments = () =>
    client.pushes
      .flatMap(({ record }) => record.attrUpdateInfo ?? [])
      .filter(({ attrType }) => attrType === UpdatePlayerAttrType.UPDATE_DIAMOND2_UPDATE).length;
  const before = payments();
  // The array is filled from left to right, so the payments are counted after the refresh.
  // Subtracting `before` leaves out older pushes.
  expect([await renewed(), payments() - before]).toEqual([1, 0]);
  expect([await renewed(), payments() - before]).toEqual([1, 1]);
  moveClock(day);
  expect((await client.ask(code.ACTIVITY_201_INFO_C, { type: 2 })).freeRefresh).toBe(0);
});

test.each([1, 2])("The prizes of pool %i come as often as their chances say", (type) => {
  const all = activity201.rows.filter((row) => row.type === type);
  const items = [...all.filter((row) => row.limitNum).slice(0, 2), ...all.slice(-6)];
  const sum = items.reduce((total, { weightValue }) => total + weightValue, 0);
  const counts = new Map<number, number>();
  const draws = 20_000;
  for (let left = draws; left > 0; left--) {
    // Each draw gets an empty `won`, so the limited prizes stay available and the weights don't
    // shift.
    const { id } = drawFrom({ items, won: new Map() });
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  for (const { id, weightValue } of items) {
    const expected = (draws * weightValue) / sum;
    // The tolerance grows with the root of the expected count. A prize with a tenth of the weight
    // is expected 2000 times and may be off by about 224.
    expect(Math.abs(counts.get(id)! - expected)).toBeLessThan(5 * Math.sqrt(expected));
  }
});
