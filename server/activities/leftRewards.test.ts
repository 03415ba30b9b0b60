import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { day } from "#declarations/days.ts";
import { code } from "#schema/HP_proto.ts";
import type { Player } from "#server/core/Player.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { moveClock } from "#server/core/time.ts";
import { start } from "#server/main.ts";

let server: Awaited<ReturnType<typeof start>>;
beforeAll(async () => void (server = await start()));
afterAll(() => server.end());

async function pay(client: TestClient, goods: readonly string[]): Promise<void> {
  for (const GoodsId of goods) await client.ask(code.SHOP_ORDER_C, { GoodsId });
  const paid = () => client.pushes.filter(({ id }) => id === Number(code.DATA_NOTIFY_S)).length;
  await vi.waitFor(() => expect(paid()).toBeGreaterThanOrEqual(goods.length), 5000);
}

/** What a player does to earn rewards, with the names under which they come when he does not fetch them. */
const deeds: { brings: string[]; earn(client: TestClient, player: Player): unknown }[] = [
  {
    brings: ["积天返利", "累计充值", "连续充值", "全民福利", "每日首充"],
    earn: (client) => pay(client, ["1", "2", "3"]),
  },
];

const letters = async (client: TestClient) =>
  (await client.ask(code.MAIL_INFO_C, {})).Mails.filter(({ Title }) => Title.endsWith("-未领奖励"));

async function earnEverything(account: string): Promise<TestClient> {
  const client = await TestClient.join(server.port, account);
  for (const { earn } of deeds) await earn(client, playerNamed(account)!);
  return client;
}

test("what was earned and not fetched comes once by mail, to who is there and to who was away for long", async () => {
  const [here, away] = [await earnEverything("anna"), await earnEverything("bert")];
  away.socket.close();
  await away.closed;

  const found = new Set<string>();
  for (let week = 0; week < 6; week++) {
    moveClock(7 * day);
    for (const { Title, Content } of await letters(here)) {
      expect(Content).toMatch(/^\d+_\d+_\d+/);
      found.add(Title);
    }
  }
  const expected = deeds.flatMap(({ brings }) => brings.map((name) => `${name}-未领奖励`)).sort();
  expect([...found]).toEqual(expect.arrayContaining(expected));

  const back = await TestClient.join(server.port, "bert");
  const titles = (await letters(back)).map(({ Title }) => Title);
  expect(titles.filter((title) => expected.includes(title)).sort()).toEqual(expected);
});
