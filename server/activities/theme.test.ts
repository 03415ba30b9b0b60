/*
 * Checks the theme activities as one story of the player anna: draws, shops, daily gifts and gifts
 * for points. The tests build on each other, because the last one needs the points that the
 * earlier ones earned, so their order matters. Requests go through the client, while balances and
 * stored records are read from the server's player object. Steps to midnight separate daily limits
 * from those that last longer, and the end switches activities off to see the requests refused.
 */
import { beforeAll, expect, test } from "vitest";
import { day, midnight } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { amountOf, give } from "#server/services/goods.ts";
import { planPayment } from "#server/shop/payments.ts";
import { turnActivity } from "./calendar.ts";
import { exchangeRun } from "./theme.ts";

const {
  GW_CLIENT_THEME_DRAW: DRAW,
  GW_CLIENT_THEME_DRAW_SHOP: CRYSTAL_SHOP,
  GW_CLIENT_THEME_DAILY_SHOP: DAILY_SHOP,
  GW_CLIENT_DAILY_GIFT_OPT: DAILY_GIFT,
  GW_CLIENT_DROP_EXCHANGE: EXCHANGE,
  GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT: CLAIM,
  GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST: ACTIVITIES,
} = NetConst;
const { failed, notEnough, notYet, soldOut, alreadyTaken, noMoreToday, activityOver } = ReturnCode;
const { THEME_HERO_MONEY: coin, shuijin: crystal, DROP_EXCHANGE_1: silver } = MoneyType;

const server = useServer();
let client: TestClient;
/**
 * The server's own object for anna, so amounts can be compared without asking through the client.
 */
let player: Player;

beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
  player = accountOf("anna")!;
  // Switched on once for the whole file, so points and purchases last from one test to the next.
  for (const id of [312, 313, 314, 315, 317, 318]) turnActivity(id, true);
});

const draw = (m_nDrawCount: number) => client.ask(DRAW, { m_nDrawCount });
/**
 * Read anew at each call, because a new run may replace the record.
 */
const record = (id: number) => player.json.dynamicActivity[id];
/**
 * Moves to the next midnight exactly, where daily limits start again.
 */
const toMidnight = () => moveClock(midnight(now()) + day - now());

test("One draw a day is free, gains match the reply, and 150 draws include the great prize", async () => {
  // The second draw finds no coins, and 3 is not an allowed number of draws.
  expect([await outcome(draw(1)), await outcome(draw(1)), await outcome(draw(3))]).toEqual([
    0,
    notEnough,
    failed,
  ]);
  // 200 coins are enough for the 15 rounds of ten draws.
  give(player, `30000_${coin}_200`);
  const prizes: number[] = [];
  for (let round = 0; round < 15; round++) {
    const before = amountOf(player, crystal);
    const { m_vecDrawHole, m_jsonDrop } = await draw(10);
    // The crystals that were really added must equal those in the reply, which lists gains by kind
    // and then by id.
    expect(amountOf(player, crystal) - before).toBe((m_jsonDrop as Drop)[30_000]![crystal]);
    prizes.push(...m_vecDrawHole);
  }
  expect(prizes).toHaveLength(150);
  // Hole 12 is the great prize. Draws are random, so 150 of them must be enough for it to come up.
  expect(prizes).toContain(12);
  expect(player.jsonExt.bless).toBeLessThanOrEqual(100);
  // The free draw counts as the one daily draw, and the 15 rounds count apart from it.
  expect(record(313).data.themeDraw).toMatchObject({ dailyDrawCount: 1, tenDrawCount: 15 });
  toMidnight();
  const coins = amountOf(player, coin);
  // The draw is free again after midnight. The coins are compared with >=, so a gain passes but a
  // payment does not.
  expect([await outcome(draw(1)), amountOf(player, coin) >= coins]).toEqual([0, true]);
});

test("The theme's shops check price, level and limits, and only daily limits reset at midnight", async () => {
  const daily = (m_nShopId: number, m_nNum = 1) => outcome(client.ask(DAILY_SHOP, { m_nShopId, m_nNum }));
  const exchange = (m_nGiftId: number, m_nNum = 1) => outcome(client.ask(EXCHANGE, { m_nGiftId, m_nNum }));
  const crystals = (m_nShopID: number, m_nCount: number) =>
    outcome(client.ask(CRYSTAL_SHOP, { m_nShopID, m_nCount }));
  // Offer 1 can be bought once a day, offer 10 needs more than the player has reached, and offer
  // 99 does not exist.
  expect([await daily(1), await daily(1), await daily(10), await daily(99)]).toEqual([
    0,
    soldOut,
    notYet,
    failed,
  ]);
  // The limit of offer 2 is 3 a day. Asking for 4 at once is refused as a whole and uses up
  // nothing, so 3 still succeed.
  expect([await daily(2, 0), await daily(2, 4), await daily(2, 3), await daily(2)]).toEqual([
    failed,
    soldOut,
    0,
    soldOut,
  ]);
  toMidnight();
  expect([await daily(1), await daily(2, 3)]).toEqual([0, 0]);

  // The exchange takes another coin in each of four successive runs, two ids apart. In round 5, 5
  // % 4 is 1, so the coin is silver + 2.
  const coins = silver + 2 * (exchangeRun.round() % 4);
  give(player, `30000_${coins}_1000,30000_${crystal}_100000`);
  // Six exceed the limit of 5, five use it up, and nine pieces of the first offer cost more than
  // the 1000 coins.
  expect([await exchange(5, 6), await exchange(5, 5), await exchange(5), await exchange(1, 9)]).toEqual([
    soldOut,
    0,
    soldOut,
    notEnough,
  ]);
  expect([await crystals(2, 4), await crystals(2, 3), await crystals(2, 1), await crystals(6, 9)]).toEqual([
    soldOut,
    0,
    soldOut,
    0,
  ]);
  toMidnight();
  // Still sold out after midnight, unlike the daily shop: these limits do not belong to the day.
  expect([await exchange(5), await crystals(2, 1)]).toEqual([soldOut, soldOut]);
});

test("One daily gift is free, and a paid one can be bought again after a reset", async () => {
  const ask = (m_nType: number) => outcome(client.ask(DAILY_GIFT, { m_nType }));
  // A new day, so that the free gift is there whatever the tests before have done.
  toMidnight();
  expect([await ask(1), await ask(1), await ask(7)]).toEqual([0, alreadyTaken, failed]);
  const order = () => outcome(client.ask(HP_proto.code.SHOP_ORDER_C, { GoodsId: "31202" } as never));
  const pay = async () => {
    // Planned before the order, with a delay short enough that the payment arrives within the 60
    // ms waited below.
    planPayment(player, 0.01);
    const result = await order();
    await new Promise((resolve) => setTimeout(resolve, 60));
    return result;
  };
  const before = amountOf(player, coin);
  // A paid gift is sold out until type 2 resets it. The reset works once a day, so the second one
  // is refused.
  expect([await pay(), await pay(), await ask(2), await pay(), await ask(2)]).toEqual([
    0,
    soldOut,
    0,
    0,
    noMoreToday,
  ]);
  // The two purchases that succeeded bring 8 coins together. The free gift came before the first
  // reading and does not count.
  expect(amountOf(player, coin) - before).toBe(8);
  // The reset applies to the paid gift only, and the free one stays taken.
  expect(await ask(1)).toBe(alreadyTaken);
});

test("Points unlock each gift once, a new run resets them, and after the end every request is refused", async () => {
  const claim = (giftID: number) => outcome(client.ask(CLAIM, { activityName: "317", giftID }));
  // The server sends each activity as a JSON text under its id. An empty text is read as an empty
  // record.
  const announced = () => JSON.parse(client.pushed(ACTIVITIES)!.jsonActivity[317] || "{}");
  // The points come from the draws and purchases of the earlier tests, so this test cannot run
  // alone.
  expect(record(317).score).toBeGreaterThan(1500);
  expect([await claim(4), await claim(4), await claim(6), await claim(0)]).toEqual([
    0,
    alreadyTaken,
    notYet,
    notYet,
  ]);
  // Starts a new run, which first settles the old one: gifts that were earned but not claimed come
  // in a single mail.
  await client.say("s_activity_317_1");
  const { Mails } = await client.ask(HP_proto.code.MAIL_INFO_C, { Version: 0 });
  expect(Mails!.filter(({ Title }) => Title?.startsWith("积分豪礼"))).toHaveLength(1);
  // Neither points nor claimed gifts remain, and the announcement offers the full six gifts with
  // no limits used.
  expect([record(317), JSON.parse(announced().conf).gift.length, announced().rankData.data.limit]).toEqual([
    { score: 0, gift: [] },
    6,
    {},
  ]);
  moveClock(8 * day);
  for (const id of [312, 313, 315, 317, 318]) turnActivity(id, false);
  // All six requests start together, and each must be refused because its activity is over, not
  // for its price or limit.
  const after = [
    draw(1),
    client.ask(DAILY_GIFT, { m_nType: 1 }),
    client.ask(DAILY_SHOP, { m_nShopId: 1, m_nNum: 1 }),
    client.ask(EXCHANGE, { m_nGiftId: 1, m_nNum: 1 }),
    client.ask(CRYSTAL_SHOP, { m_nShopID: 6, m_nCount: 1 }),
    client.ask(CLAIM, { activityName: "317", giftID: 1 }),
  ];
  for (const answer of after) expect(await outcome(answer)).toBe(activityOver);
});
