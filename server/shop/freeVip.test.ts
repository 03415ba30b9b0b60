/*
 * Leads one player through the free VIP levels: a refusal at first, a single step, a climb with
 * all the stars that can be spent, and a refusal at the top. The parts build on each other, since
 * exp and attributes carry over, while the stars are set directly in the bag.
 */
import { expect, test } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { amountOf, bagOf } from "#server/services/goods.ts";

const { GET_FREE_VIP_UP, PUSH_FREE_VIP_DATA } = HP_proto.code;
const star = 2065;
const [step, all] = [0, 1];
const bonus = (id: number, num: number) => ({ id, type: 1, num });

const server = useServer();

test("Stars raise the free VIP by one step or as many as possible, and improve heroes and privileges", async () => {
  const client = await TestClient.join(server.port, "stars");
  const player = playerNamed("stars")!;
  const rise = (type: number) => client.ask(GET_FREE_VIP_UP, { type });
  expect(client.pushed(PUSH_FREE_VIP_DATA)).toMatchObject({ level: 0, exp: 0, attrDatas: [] });
  // At level 0 this code comes from the closed module, not from the top level.
  await expect(rise(step)).rejects.toThrow(new Refusal(ReturnCode.failed));

  await client.say("s_add_10000_1004_60000");
  bagOf(player).set(star, 3);
  const power = Number(player.info.combat);
  expect(await rise(step)).toMatchObject({ level: 0, exp: 20, attrDatas: [bonus(201, 2), bonus(202, 20)] });
  expect(amountOf(player, star)).toBe(1);
  expect(Number(player.info.combat)).toBeGreaterThan(power);
  await expect(rise(step)).rejects.toThrow(new Refusal(ReturnCode.notEnough));

  bagOf(player).set(star, 18);
  const room = player.json.privilegeData[102];
  // Two steps for 2 stars each lead to the first level, three steps for 4 stars each to the second.
  expect(await rise(all)).toMatchObject({ level: 2, exp: 180, attrDatas: [bonus(201, 18), bonus(202, 180)] });
  // The climb costs 2 · 2 + 3 · 4 = 16 of the 18 stars, so 2 are left.
  expect([amountOf(player, star), player.json.privilegeData[102] - room]).toEqual([2, 10]);

  Object.assign(player.json.poorVIP, { level: 50, exp: 500_000 });
  // Without the check for the top level, nothing would be spent and the answer would be
  // `notEnough`.
  await expect(rise(all)).rejects.toThrow(new Refusal(ReturnCode.failed));
});
