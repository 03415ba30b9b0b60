import { expect, test, vi } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { start } from "#server/main.ts";
import { tellOfFreeGold } from "./shop.ts";

const { PUSH_RED_INFO_NEW, SHOP_C } = HP_proto.code;
const [goldShop, dot] = [51, 22];

test("who stays in the game is told when the free gold was taken and is there again", async () => {
  const server = await start();
  const client = await TestClient.join(server.port, "keeper");
  const toldNow = async () => {
    tellOfFreeGold();
    await client.ask(HP_proto.sys.HEART_BEAT, {});
    return client.pushes.flatMap(({ id, record }) => (id === PUSH_RED_INFO_NEW ? [record] : []));
  };
  const { ShopItems } = await client.ask(SHOP_C, { Type: 1, ShopId: goldShop });
  const ShopItemId = ShopItems[0]!.Id;
  await client.ask(SHOP_C, { Type: 2, ShopId: goldShop, ShopItemId, ShopItemNum: 1 });
  const taken = { redType: dot, redState: 0 };
  expect([await toldNow(), await toldNow()]).toEqual([[taken], [taken]]);
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + 86_400_000);
  expect(await toldNow()).toEqual([taken, { redType: dot, redState: 1 }]);
  clock.mockRestore();
  await server.end();
});
