/*
 * Tests payments from the order to the delivery, with a real client connection and direct looks at
 * the player on the server. An order is answered at once, while the goods follow about a second
 * later, so the tests wait for a push or for a changed amount before they check anything. Besides
 * gold bars they cover a failed payment, a player who is gone when the payment arrives, and gifts
 * and privileges that can be bought once.
 */
import { expect, test, vi } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { amountOf } from "#server/services/goods.ts";

const { BUY_RECHARGE_RIGHT, BUY_VIP_AWARD_C, DATA_NOTIFY_S, FETCH_SHOP_LIST_C, PUSH_RECHARGE_RIGHT } =
  HP_proto.code;
const { SHOP_ORDER_C, SHOW_ITEM_S } = HP_proto.code;
const bars = 1001;

const server = useServer();

const order = (client: TestClient, GoodsId: string) => client.ask(SHOP_ORDER_C, { GoodsId });
const delivered = (client: TestClient) =>
  vi.waitFor(() => expect(client.pushed(DATA_NOTIFY_S)).toBeDefined(), 3000);

test("A payment is delivered once, raises the VIP level, and gives double gold bars only the first time", async () => {
  const client = await TestClient.join(server.port, "payer");
  const player = playerNamed("payer")!;
  const before = amountOf(player, bars);
  const ratios = async () => (await client.ask(FETCH_SHOP_LIST_C, {})).ShopItems.map(({ Ratio }) => Ratio);
  expect(await ratios()).toEqual([2, 2, 2, 2, 2, 2]);
  await order(client, "2");
  // The first payment still takes a second, so its goods id is under way and a second order for it
  // is refused.
  await expect(order(client, "2")).rejects.toThrow(new Refusal(ReturnCode.paymentUnderWay));
  await delivered(client);
  expect(client.pushed(DATA_NOTIFY_S)).toMatchObject({ Type: 1, Value: 2 });
  // Goods 2 cost 30 yuan, which buy 300 bars at ten for each yuan, doubled to 600 the first time.
  expect(amountOf(player, bars) - before).toBe(600);
  expect(player.info).toMatchObject({ Recharge: 3000, vipExp: 300, VipLevel: 2 });
  // The second product has lost its factor of 2, since the shop list shows 0 once an amount has
  // been bought.
  expect((await ratios())[1]).toBe(0);
});

test("A failed payment is reported and costs nothing", async () => {
  const client = await TestClient.join(server.port, "unlu");
  const player = playerNamed("unlu")!;
  const before = amountOf(player, bars);
  await client.say("s_pay_0");
  // With a planned time of zero the order is refused before a payment starts, so nothing is left
  // under way.
  await expect(order(client, "1")).rejects.toThrow(new Refusal(ReturnCode.paymentFailed));
  expect(amountOf(player, bars)).toBe(before);
});

test.each([
  ["has left", "gone", (client: TestClient) => client.socket.close()],
  ["has a dead connection", "cutoff", (client: TestClient) => client.socket.pause()],
])(
  "A payment reaches a player who %s, and he sees its gains once when he is back",
  async (_how, name, lose) => {
    const gains = (client: TestClient) =>
      client.pushes.flatMap(({ id, record }) => (id === SHOW_ITEM_S ? record.Items.ShowItems : []));
    const client = await TestClient.join(server.port, name);
    const player = playerNamed(name)!;
    const before = amountOf(player, bars);
    await order(client, "1");
    lose(client);
    // Goods 1 cost 6 yuan: 60 bars, doubled to 120. The amount is read on the server, because the
    // client can no longer receive anything.
    await vi.waitFor(() => expect(amountOf(player, bars)).toBe(before + 120), 3000);
    const paid = [{ ItemId: bars, ItemCount: 120 }];
    expect(gains(await TestClient.join(server.port, name))).toMatchObject(paid);
    // The first return has used up the stored gains, so a second one must show none.
    expect(gains(await TestClient.join(server.port, name))).toEqual([]);
  },
);

test("Gifts of VIP levels and privileges can each be bought once", async () => {
  const client = await TestClient.join(server.port, "honor");
  await client.say("s_add_10000_1001_9000");
  await client.say("s_vip_2");
  const gift = (vipId: number) => client.ask(BUY_VIP_AWARD_C, { vipId });
  await gift(2);
  await expect(gift(2)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  await expect(gift(3)).rejects.toThrow(new Refusal(ReturnCode.notYet));
  await expect(gift(0)).rejects.toThrow(new Refusal(ReturnCode.failed));
  expect(playerNamed("honor")!.info.getVipAwardIds).toEqual([2]);

  await client.ask(BUY_RECHARGE_RIGHT, { id: 3 });
  expect(client.pushed(PUSH_RECHARGE_RIGHT)!.rechargeRightData.map(({ id }) => id)).toEqual([3]);
  await expect(client.ask(BUY_RECHARGE_RIGHT, { id: 3 })).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  // This request finds only privileges without a `pay` id. Those sold for money are refused here,
  // even if the player has enough bars.
  await expect(client.ask(BUY_RECHARGE_RIGHT, { id: 1 })).rejects.toThrow(new Refusal(ReturnCode.failed));
  client.pushes.length = 0;
  const free = () => playerNamed("honor")!.json.privilegeData[109];
  const explorations = free();
  await order(client, "3002");
  await delivered(client);
  expect(free()).toBe(explorations + 2);
  // The player now holds the privilege, so nothing is left to sell. The order is refused before a
  // payment begins.
  await expect(order(client, "3002")).rejects.toThrow(new Refusal(ReturnCode.soldOut));
});
