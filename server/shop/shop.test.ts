/*
 * Tests the shops through the same requests that a client sends: offers, prices, limits,
 * refreshes, refusals, and gold that is free or costs gold bars. `customer` prepares a player and
 * returns short ways to visit, buy and count, and most tests compare amounts before and after a
 * purchase. The goods come from the tables or from the shop's own answer, so few ids are written
 * out here. Some tests replace the clock to reach another day. This affects the server too, as it
 * runs in the same process, so the real clock is put back at the end.
 */
import { expect, test, vi } from "vitest";
import { exchange } from "#assets/tables/exchange.ts";
import { shopVirtual } from "#assets/tables/shopVirtual.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import type { OPShopInfoRet, ShopItemInfo } from "#schema/Shop_proto.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { isWait, outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { amountOf } from "#server/services/goods.ts";
import { tellOfFreeGold } from "./shop.ts";

const { PUSH_RED_INFO_NEW, SHOP_BUY_ITEMS, SHOP_C } = HP_proto.code;
const [goldShop, dot] = [51, 22];
const shops = { army: 1, supplies: 4, blackMarket: 16, blood: 52, drops: 61 };

const server = useServer();

/** Makes a player for whom all shops are unlocked. */
async function customer(name: string) {
  const client = await TestClient.join(server.port, name);
  await client.say("s_add_10000_1004_99999999");
  await client.say("s_activity_110_1");
  // The type chooses the deed within one request: 1 shows the shop, 2 buys and 4 refreshes the
  // offers.
  const visit = (ShopId: number, Type = 1): Promise<OPShopInfoRet> => client.ask(SHOP_C, { Type, ShopId });
  const buy = (ShopId: number, { Id }: ShopItemInfo, ShopItemNum = 1): Promise<OPShopInfoRet> =>
    client.ask(SHOP_C, { Type: 2, ShopId, ShopItemId: Id, ShopItemNum });
  return { client, visit, buy, has: (id: number) => amountOf(playerNamed(name)!, id) };
}

test("Every shop delivers the right goods for the right price, up to the limit", async () => {
  const { client, visit, buy, has } = await customer("rich");
  await client.say("s_vip_12");
  for (const shop of new Set(exchange.rows.map(({ type }) => type))) {
    const { ShopItems } = await visit(shop);
    // Free goods have neither price and could not be used for the check of the costs below.
    const goods = ShopItems.find(
      ({ LeftTimes, BuyPrice, BuyDiscount }) => LeftTimes > 0 && (BuyPrice ?? BuyDiscount),
    )!;
    const [{ ItemId, ItemCount }, price] = [goods.ItemInfo!, (goods.BuyDiscount ?? goods.BuyPrice)!];
    const [times, before] = [goods.LeftTimes, has(ItemId)];
    // Aims at one unit less than the full price, to see the purchase fail just below it. For five
    // items at 10 each and 20 in hand, 29 are added, which makes 49.
    const missing = price.ItemCount * times - 1 - has(price.ItemId);
    if (missing > 0) {
      // At most 9999 are added at a time: 25,000 are given as 9999, 9999 and 5002.
      for (let left = missing; left > 0; left -= 9999)
        await client.say(
          `s_add_${price.ItemId < 2000 && missing > 9999 ? 10000 : 30000}_${price.ItemId}_${Math.min(left, 9999)}`,
        );
      await expect(buy(shop, goods, times), `shop ${shop}`).rejects.toMatchObject({
        code: ReturnCode.notEnough,
      });
      // The one missing unit makes the price exactly affordable.
      await client.say(`s_add_30000_${price.ItemId}_1`);
    }
    const money = has(price.ItemId);
    // A player who was topped up above cannot pay for one more either, so this answer shows that
    // the limit is checked before the money.
    await expect(buy(shop, goods, times + 1)).rejects.toMatchObject({ code: ReturnCode.soldOut });
    const after = await buy(shop, goods, times);
    expect(after.ShopItems.find(({ Id }) => Id === goods.Id)!.LeftTimes).toBe(0);
    expect([has(ItemId) - before, money - has(price.ItemId)], `shop ${shop}`).toEqual([
      ItemCount * times,
      price.ItemCount * times,
    ]);
  }
});

test("Daily, weekly and monthly limits reset at the start of a new day, week or month", async () => {
  const { client, visit, buy } = await customer("patient");
  await client.say("s_add_10000_1001_100000");
  // Goods that need a VIP level are left out, because this player has none.
  const ofLimit = (limit: "limitDay" | "limitWeek" | "limitMonth") =>
    exchange.rows.find((row) => row.type === shops.army && row[limit] && !row.limitVip)!.id;
  const ids = [ofLimit("limitDay"), ofLimit("limitWeek"), ofLimit("limitMonth")];
  const left = async () => {
    const { ShopItems } = await visit(shops.army);
    return ids.map((id) => ShopItems.find(({ Id }) => Id === id)!.LeftTimes);
  };
  const clock = vi.spyOn(Date, "now");
  // Noon in the time zone +08:00 is far from midnight, so each date falls clearly within its day.
  const at = (date: string) => void clock.mockReturnValue(Date.parse(`${date}T12:00+08:00`));
  at("2030-01-08"); // a Tuesday
  const full = await left();
  for (const Id of ids) await buy(shops.army, { Id } as ShopItemInfo);
  // One of each was bought, so each limit is down by one.
  const [day, week, month] = full.map((times) => times - 1);
  expect(await left()).toEqual([day, week, month]);
  at("2030-01-09");
  expect(await left()).toEqual([full[0], week, month]);
  // This is a Monday, so the weekly limit is full again, while the month is still the same.
  at("2030-01-14");
  expect(await left()).toEqual([full[0], full[1], month]);
  at("2030-02-01");
  expect(await left()).toEqual(full);
  clock.mockRestore();
});

test("A shop refresh brings other goods, at first for free and then for its price", async () => {
  const { visit, buy, has } = await customer("moody");
  const [always, changing] = [6, 12];
  const idsOf = ({ ShopItems }: OPShopInfoRet) => ShopItems.map(({ Id }) => Id).join();
  const first = await visit(shops.supplies);
  // The offer has 18 different items, 6 fixed and 12 that change, with no item twice.
  expect(new Set(first.ShopItems.map(({ ItemInfo }) => ItemInfo!.ItemId)).size).toBe(always + changing);
  expect(idsOf(await visit(shops.supplies))).toBe(idsOf(first));
  const bars = has(1001);
  const answers: OPShopInfoRet[] = [];
  for (let time = 0; time < 3; time++) answers.push(await visit(shops.supplies, 4));
  expect(answers.map(({ RefreshCount }) => RefreshCount)).toEqual([1, 2, 3]);
  // The first offer and the three after it must all differ. The ids are joined in order, so each
  // offer is compared as one text.
  expect(new Set([first, ...answers].map(idsOf)).size).toBe(4);
  // Three refreshes cost 20 bars together. As 20 cannot be divided by three, they did not all have
  // the same price.
  expect(bars - has(1001)).toBe(20);
  // Goods from the first offer that the last one lacks. Their id is still in the table, but they
  // can no longer be bought.
  const gone = first.ShopItems.find(({ Id }) => !answers[2]!.ShopItems.some((item) => item.Id === Id))!;
  await expect(buy(shops.supplies, gone)).rejects.toMatchObject({ code: ReturnCode.soldOut });
  await expect(visit(shops.army, 4)).rejects.toMatchObject({ code: ReturnCode.failed });
});

test("The gold shop gives players at later stages more for the same price", async () => {
  const offerTo = async (name: string, stage: number) => {
    const { client, visit } = await customer(name);
    await client.say(`s_stage_${stage}`);
    const { ShopItems } = await visit(goldShop);
    return ShopItems.map(({ ItemInfo, BuyPrice }) => [ItemInfo!.ItemCount, BuyPrice?.ItemCount]);
  };
  const [young, grown] = [await offerTo("young", 1), await offerTo("grown", 301)];
  expect(young).toHaveLength(4);
  // At stage 301 each offer holds nine times as much as at stage 1, for an unchanged price. A free
  // offer has no price, and its undefined is compared as well.
  expect(grown).toEqual(young.map(([count, price]) => [9 * count!, price]));
});

test("Shops refuse wrong counts, locked goods, and purchases without room", async () => {
  // This player joins without the preparations in `customer`, so the shop is still locked.
  const newcomer = await TestClient.join(server.port, "newcomer");
  await expect(newcomer.ask(SHOP_C, { Type: 1, ShopId: shops.army })).rejects.toMatchObject({
    code: ReturnCode.notYet,
  });
  const { client, visit, buy, has } = await customer("sly");
  const { ShopItems } = await visit(shops.army);
  const honoured = exchange.rows.find(({ type, limitVip }) => type === shops.army && limitVip)!.id;
  const before = has(1001);
  // Zero, a negative count that would turn the price into a gain, and a count far beyond any
  // limit.
  for (const count of [0, -3, 1_000_000_000])
    await expect(buy(shops.army, ShopItems[0]!, count)).rejects.toThrow();
  await expect(buy(shops.army, { Id: honoured } as ShopItemInfo)).rejects.toThrow();
  // The goods belong to the army shop, so another shop must not sell them.
  await expect(buy(shops.drops, ShopItems[0]!)).rejects.toThrow();
  expect(has(1001)).toBe(before);
  // There is no room for more blood weapons
  await client.say("s_add_30000_20043_9999");
  const weapon = exchange.rows.find(({ itemId }) => itemId.startsWith("40000"))!;
  // Ten gifts of 50 fill the room for weapons before the purchase is tried.
  for (let bought = 0; bought < 10; bought++)
    await client.say(`s_add_${weapon.itemId.replace(/_1$/, "_50")}`);
  await expect(buy(shops.blood, { Id: weapon.id } as ShopItemInfo)).rejects.toMatchObject({
    code: ReturnCode.noRoomForWeapons,
  });
  // The refused purchase must not have cost anything.
  expect(has(20_043)).toBe(9999);
});

test("Quick purchases of single items have a daily limit", async () => {
  const { client } = await customer("hasty");
  const { id, limit } = shopVirtual.rows.find((row) => row.limit)!;
  await client.say("s_add_10000_1001_100000");
  // The whole limit is used up in one purchase, so a single item more is already too many.
  await client.ask(SHOP_BUY_ITEMS, { id, count: limit });
  expect(playerNamed("hasty")!.json.quickBuyItemData).toEqual({ [id]: limit });
  await expect(client.ask(SHOP_BUY_ITEMS, { id, count: 1 })).rejects.toMatchObject({
    code: ReturnCode.noMoreToday,
  });
});

test("A player who stays online is told when the free gold is taken and when it is available again", async () => {
  const client = await TestClient.join(server.port, "keeper");
  const toldNow = async () => {
    tellOfFreeGold();
    // The round trip gives the push time to arrive before the pushes are collected.
    await client.ask(HP_proto.sys.HEART_BEAT, {});
    return client.pushes.flatMap(({ id, record }) =>
      id === PUSH_RED_INFO_NEW && record.redType === dot ? [record] : [],
    );
  };
  const { ShopItems } = await client.ask(SHOP_C, { Type: 1, ShopId: goldShop });
  const ShopItemId = ShopItems[0]!.Id;
  await client.ask(SHOP_C, { Type: 2, ShopId: goldShop, ShopItemId, ShopItemNum: 1 });
  const taken = { redType: dot, redState: 0 };
  // The list holds all pushes so far. It stays at one entry the second time, so an unchanged state
  // is not told again.
  expect([await toldNow(), await toldNow()]).toEqual([[taken], [taken]]);
  // One day later in milliseconds. The inner `Date.now()` still gives the real time, because the
  // fixed value is set only after it has been read.
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + 86_400_000);
  expect(await toldNow()).toEqual([taken, { redType: dot, redState: 1 }]);
  clock.mockRestore();
});

test("Gold can be bought with gold bars, or collected for free after a waiting time", async () => {
  const client = await TestClient.join(server.port, "digger");
  const player = playerNamed("digger")!;
  await client.say("s_add_10000_1001_20");
  const [gold, bars] = [MoneyType.GOLD, MoneyType.DIADOM].map((id) => amountOf(player, id));
  const get = (m_nGetGoldId: number) => client.ask(NetConst.GW_CLIENT_GET_GOLD, { m_nGetGoldId });
  expect(await get(2)).toMatchObject({ m_nGold: 10_000, m_nVipGold: 0 });
  expect(await get(1)).toMatchObject({ m_nGold: 2000 });
  // The free gold was just collected, so the second try must be answered with a waiting time.
  expect(await outcome(get(1))).toSatisfy(isWait);
  // The 10,000 for gold bars and the 2000 for free make 12,000. Only the first cost the 20 bars,
  // and the refused try changed nothing.
  expect([amountOf(player, MoneyType.GOLD) - gold!, bars! - amountOf(player, MoneyType.DIADOM)]).toEqual([
    12_000, 20,
  ]);
});
