/*
 * Checks the item requests from the client's side: replies, pushed messages and the bag as the
 * server reports it. All tests share one player and use up the items a new player starts with, so
 * they depend on those amounts and on what earlier tests consumed.
 */
import { beforeAll, expect, test } from "vitest";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { isWait, outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { GET_BAG_C, ITEM_USE_C, ITEM_SELL_C, USE_SPECIAL_ITEM } = HP_proto.code;
const { PUSH_ITEM_UPDATE, PUSH_PLAYER_ATTR_CHANGE, CARD_INFO_SYNC_S, SYNC_SPECIAL_ITEM_INFO, SHOW_ITEM_S } =
  HP_proto.code;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "collector");
});

/**
 * An item that is used up has no entry in the bag, so a missing one counts as 0. Money is not
 * listed there.
 */
async function countOf(id: number): Promise<number> {
  const { itemInfos } = await client.ask(GET_BAG_C, {});
  return itemInfos.find(({ itemID }) => itemID === id)?.count ?? 0;
}

test("Opening a box gives its contents and uses it up, and is refused without a box", async () => {
  const before = await countOf(20_004);
  const { RewardInfo } = await client.ask(ITEM_USE_C, { ItemId: 20_110, ItemCount: 1 });
  expect(RewardInfo.ShowItems.map(({ ItemId }) => ItemId)).toEqual([20_004, 2004, 1002, 1014]);
  expect([await countOf(20_110), await countOf(20_004)]).toEqual([0, before + 5]);
  expect(client.pushed(SHOW_ITEM_S)!.Items.ShowItems).toHaveLength(4);
  // The pushed value is the new total of the field, not the amount gained.
  expect(client.pushed(PUSH_PLAYER_ATTR_CHANGE)!.attrUpdateInfo).toMatchObject([
    { attrType: 4, value: "40000" },
  ]);
  await expect(client.ask(ITEM_USE_C, { ItemId: 20_110, ItemCount: 1 })).rejects.toThrow(
    new Refusal(ReturnCode.notEnough),
  );
});

test("A box with a choice gives the chosen item", async () => {
  const before = await countOf(2004);
  // The index is past the end of the contents. The refusal comes before the box is taken, so the
  // player's only box is still there for the valid choice below.
  await expect(client.ask(ITEM_USE_C, { ItemId: 20_111, ItemCount: 1, ChooseIndex: 9 })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await client.ask(ITEM_USE_C, { ItemId: 20_111, ItemCount: 1, ChooseIndex: 2 });
  expect(await countOf(2004)).toBe(before + 300);
});

test("Using hero pieces gives the hero and consumes them", async () => {
  await client.ask(ITEM_USE_C, { ItemId: 110_405, ItemCount: 1 });
  expect(client.pushed(CARD_INFO_SYNC_S)!.CardInfos.map(({ DefId }) => DefId)).toEqual([10_405]);
  // The player starts with 30 pieces, and one hero uses them all. The push still names the item,
  // with count 0, so that the client can remove it.
  expect(client.pushed(PUSH_ITEM_UPDATE)!.itemInfo).toEqual([{ itemID: 110_405, count: 0 }]);
});

test("Items can only be sold if the player has them and they have a price", async () => {
  const sale = (ItemId: number, Count: number) => client.ask(ITEM_SELL_C, { ItemId, Count });
  // The player owns four. A larger count must fail as a whole, without selling those four.
  await expect(sale(40_101, 5)).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(sale(40_101, 2_000_000_000)).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(sale(40_101, -1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The player owns this item, but it has no price, which is checked before anything is taken.
  await expect(sale(20_004, 1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await sale(40_101, 4);
  expect(await countOf(40_101)).toBe(0);
  // The choice itself is valid, so the request gets as far as taking the item, which the player
  // does not have.
  await expect(
    client.ask(NetConst.GW_CLIENT_ITEM_SELECT, { m_nUseItem: 22_228, m_nSelectItem: 10_511, m_nCount: 1 }),
  ).rejects.toThrow(new Refusal(ReturnCode.notEnough));
});

test("A special item can be used once a day", async () => {
  // The client never asks for special items. It learns the `uuid` from the message pushed when the
  // player enters.
  const [{ uuid }] = client.pushed(SYNC_SPECIAL_ITEM_INFO)!.itemInfo;
  await client.ask(USE_SPECIAL_ITEM, { uuid, useType: 1 });
  expect(client.pushed(SYNC_SPECIAL_ITEM_INFO)!.itemInfo[0]!.useNum).toBe(1);
  expect(await outcome(client.ask(USE_SPECIAL_ITEM, { uuid, useType: 1 }))).toSatisfy(isWait);
});
