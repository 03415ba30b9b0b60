/*
 * Drives the server as a game client would and checks four kinds of activity rewards: the monthly
 * sign-in, online time, spoils of the idle world and raising a hero. Each test joins under its own
 * name, so the players share no progress, but they do share one server and one clock. Time passes
 * through moveClock instead of waiting, and chat commands such as s_activity_203_1 start or end an
 * activity. A refusal is read through outcome as a return code, while a gain is read from the
 * reward window that the server pushes.
 */
import { expect, test } from "vitest";
import { activity103 } from "#assets/tables/activity103.ts";
import { activity203 } from "#assets/tables/activity203.ts";
import { activity401 } from "#assets/tables/activity401.ts";
import { activity202 } from "#assets/tables/activity202.ts";
import { day, daysOfMonth, midnight, monthOf, nextMonth } from "#declarations/days.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { amountOf } from "#server/services/goods.ts";

const { code } = HP_proto;
const { notYet, alreadyTaken: taken, activityOver: over, soldOut } = ReturnCode;

const server = useServer();

/** The items in the last window with rewards, in the form of the tables. */
const shown = (client: TestClient) =>
  client
    .pushed(code.SHOW_ITEM_S)!
    .Items!.ShowItems.map(({ ItemType, ItemId, ItemCount }) => [ItemType, ItemId, ItemCount].join("_"))
    .join();
/**
 * Asks for the list anew on each call, because an activity can leave it as soon as its last reward
 * is claimed.
 */
const isListed = async (client: TestClient, id: number) =>
  (await client.ask(code.GET_ACTIVITY_LIST_C, {})).Activity.some(({ ActivityId }) => ActivityId === id);

test("Each day of a month gives its reward once, and a second time after a payment", async () => {
  // Goes to noon on the first day of the next month. Starting on day 1 lets the loop below walk
  // through a whole month, and the steps of one day keep it far from midnight.
  moveClock(nextMonth(now()) + day / 2 - now());
  const client = await TestClient.join(server.port, "daily");
  const sign = () => client.ask(code.ACTIVITY_202_REWARD_C, {});
  // monthOf counts from 0 and the table from 1, so January is 0 here and 1 in the rows.
  const rows = activity202.rows.filter(({ month }) => month === monthOf(now()) + 1);
  // The table may hold more rows than the month has days, so the slice ends at the real length,
  // such as 30 in April.
  for (const { reward } of rows.slice(0, daysOfMonth(now()))) {
    await sign();
    expect(shown(client)).toBe(reward);
    expect(await outcome(sign())).toBe(notYet);
    moveClock(day);
  }
  // The loop moved the clock once per day of the month, so it is now the first day of the
  // following month and the count starts again at 0.
  expect(await client.ask(code.ACTIVITY202_SIGNIN_INFO_C, {})).toMatchObject({
    monthTimes: 0,
    isRecharge: 0,
  });

  // The first claim of the day has to come before the payment, so that the next claim is the
  // second one and leaves monthTimes at 1.
  await sign();
  await client.ask(code.SHOP_ORDER_C, { GoodsId: "30301" });
  await expect
    .poll(() => client.pushed(code.ACTIVITY202_SIGNIN_INFO_C)?.isRecharge, { timeout: 3000 })
    .toBe(1);
  // isRecharge goes from 1, a second reward is open, to 2, it was taken. The second claim repeats
  // the day's reward without counting another day.
  expect(await sign()).toMatchObject({ monthTimes: 1, isRecharge: 2 });
  expect(await outcome(sign())).toBe(taken);
  // At midnight the claims and the payment of the day are forgotten, but the month's count goes on
  // from 1 to 2.
  moveClock(midnight(now()) + day - now());
  expect(await sign()).toMatchObject({ monthTimes: 2, isRecharge: 0 });
});

test("Online rewards count only time in the game, come in their order and then end", async () => {
  // Replaced after the new login below. The claim function reads the variable at each call, so it
  // then uses the new connection.
  let client = await TestClient.join(server.port, "online");
  const claim = () => client.ask(code.ACTIVITY_103_REWARD_C, {});
  moveClock(activity103.rows[0]!.time);
  expect(await claim()).toMatchObject({ gotAwardCfgId: 1 });
  expect(await outcome(claim())).toBe(notYet);
  client.socket.close();
  // The server must have seen the player leave before the clock moves, or the day would count as
  // time in the game.
  await client.closed;
  moveClock(day);
  client = await TestClient.join(server.port, "online");
  expect(await outcome(claim())).toBe(notYet);

  for (const { id, time, reward } of activity103.rows.slice(1)) {
    const { onlineTime } = await client.ask(code.ACTIVITY103_LOGIN_TIME_INFO_C, {});
    // Moves the clock only by what is still lacking. With a row time of 600 and 200 already
    // counted, that is 400.
    moveClock(time - Number(onlineTime));
    expect(await isListed(client, 103)).toBe(true);
    expect(await claim()).toMatchObject({ gotAwardCfgId: id });
    expect(shown(client)).toBe(reward);
  }
  // Once the last row is claimed the activity leaves the list, and a further claim counts as
  // already taken, not as too early.
  expect(await isListed(client, 103)).toBe(false);
  expect(await outcome(claim())).toBe(taken);
});

test("The idle world drops the spoils of a run, the shop accepts them, and the rest becomes diamonds", async () => {
  const client = await TestClient.join(server.port, "finder");
  const finds = async () => {
    // Six hours of idling, so that the idle world has something to hand over.
    moveClock(day / 4);
    const { RewardInfo } = await client.ask(code.MAIN_FB_ON_HOOK_C, {});
    return RewardInfo!.ShowItems.map(({ ItemId }) => ItemId);
  };
  // The spoil depends on the run. The server names the current row by cfgId, and the item is read
  // from that row's award.
  const spoilNow = async () => {
    const { cfgId } = await client.ask(code.ACTIVITY_203_INFO_C, {});
    return readEntry(activity203.rows.find(({ id }) => id === cfgId)!.award).itemID;
  };
  await client.say("s_activity_203_1");
  const spoil = await spoilNow();
  expect(await finds()).toContain(spoil);

  const [own, shop] = [() => amountOf(playerNamed("finder")!, spoil), { ShopId: 61, ShopItemNum: 1 }];
  const before = own();
  const { ShopItems } = await client.ask(code.SHOP_C, { ...shop, Type: 1 });
  // Looks for an offer that is priced in the spoil and that the finds can pay for, since their
  // amount is not fixed.
  const offer = ShopItems.find(
    ({ BuyPrice }) => BuyPrice!.ItemId === spoil && BuyPrice!.ItemCount <= before,
  )!;
  await client.ask(code.SHOP_C, { ...shop, Type: 2, ShopItemId: offer.Id });
  expect(own()).toBe(before - offer.BuyPrice!.ItemCount);

  // Has to be read before the activity ends, because the end takes the rest away.
  const left = own();
  await client.say("s_activity_203_0");
  expect(own()).toBe(0);
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  // Each spoil that is left turns into 1000 diamonds, so 7 of them would give 10000_1002_7000.
  expect(Mails.map(({ Content }) => Content)).toContain(`10000_1002_${left * 1000}`);
  expect(await finds()).not.toContain(spoil);

  await client.say("s_activity_203_1");
  expect(await finds()).toContain(await spoilNow());
  // The next run has another spoil, so leftovers could not have been used in it.
  expect(await spoilNow()).not.toBe(spoil);
});

test("Raising a hero unlocks the reward and the pack for his star, and an unclaimed reward comes by mail", async () => {
  const client = await TestClient.join(server.port, "raiser");
  const [target] = activity401.rows;
  // Index 1 claims the reward of the star, and other values claim the pack.
  const claim = (index: number) => client.ask(code.ACTIVITY_401_GET_AWARD, { getAwardId: target!.id, index });
  const reached = async () => (await client.ask(code.ACTIVITY_401_INFO, {})).info;
  const order = () => client.ask(code.SHOP_ORDER_C, { GoodsId: target!.goodsId });
  /** Raises a hero to the fifth star. */
  async function raise(): Promise<void> {
    const add = async (hero: number, count: number, star: number) => {
      await client.say(`s_addCard_${hero}_${count}_1_${star}`);
      const heroes: CardInfo[] = client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos;
      return heroes.map(({ Id }) => Id);
    };
    // The first of the three equal heroes is raised, and the other two are used up as its cost
    // together with the nine cards below.
    const [OprCardId, ...CardCostIds] = await add(10_401, 3, 4);
    const others = [...(await add(10_405, 5, 4)), ...(await add(10_301, 4, 3))];
    const OtherCardCostSameIds = others;
    await client.ask(code.CARD_STAR_UP_C, {
      OprCardId: OprCardId!,
      CardCostIds,
      OtherCardCostSameIds,
      OtherCardCostUnSameIds: [],
    });
  }
  // The hero raised while the activity is off must not count after it starts, which the empty list
  // below shows.
  await client.say("s_activity_401_0");
  await raise();
  await client.say("s_activity_401_1");
  expect(await reached()).toEqual([]);
  // Without the star there is neither a reward to claim nor a pack to order.
  expect([await outcome(claim(1)), await outcome(order())]).toEqual([notYet, soldOut]);

  await raise();
  await claim(1);
  expect(shown(client)).toBe(target!.drop);
  // The reward is gone, and the pack cannot be opened before it is bought. Index 2 is treated like
  // 0.
  expect([await outcome(claim(1)), await outcome(claim(0)), await outcome(claim(2))]).toEqual([
    taken,
    notYet,
    notYet,
  ]);
  await order();
  // The payment arrives some time after the reply to the order, so the state is polled.
  await expect.poll(async () => (await reached())[0]!.isBuyRmb, { timeout: 3000 }).toBe(1);
  expect(await outcome(order())).toBe(ReturnCode.soldOut);

  moveClock(8 * day);
  // The pack was bought but not opened, so it can no longer be claimed after the end and its
  // contents come by mail.
  expect(await outcome(claim(0))).toBe(over);
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  expect(Mails.map(({ Content }) => Content)).toContain(target!.gift);
});
