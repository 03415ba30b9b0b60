import { afterAll, beforeAll, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { code } from "#schema/HP_proto.ts";
import { Refusal } from "#server/core/answers.ts";
import { accountOf, act, playerNamed } from "#server/core/players.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { start } from "#server/main.ts";
import { amountOf } from "#server/services/goods.ts";

let server: Awaited<ReturnType<typeof start>>;
beforeAll(async () => void (server = await start()));
afterAll(() => server.end());

const hero = card.rows.find(({ isPaticle }) => isPaticle === 2)!;

/** Somebody who has reached the thrones, with as many great heroes as he is strong. */
async function contender(name: string, heroes: number): Promise<TestClient> {
  const client = await TestClient.join(server.port, name);
  await client.say("s_add_10000_1004_100000000");
  if (heroes) {
    await client.say(`s_addCard_${hero.id}_${heroes}_300_${hero.maxStar}`);
    const great = [...heroesOf(accountOf(name)!).byId.values()].filter(({ DefId }) => DefId === hero.id);
    expect(great).toHaveLength(heroes);
    const value = [...great.map(({ Id }) => Id), 0].join();
    await client.ask(code.SET_SETTING_C, { key: "1000_1003", value });
  }
  return client;
}

test("a throne has one holder, who is left in peace for a while, and is free again with each week", async () => {
  const [anna, berta, weak] = [
    await contender("anna", 4),
    await contender("berta", 6),
    await contender("weak", 0),
  ];
  const attack = async (client: TestClient, sealKingId: number) => {
    const { battleInfo } = await client.ask(code.SEAL_KING_CHALLENGE, { sealKingId });
    return JSON.parse(battleInfo!.infos!).winTeamID === 1;
  };
  const record = (client: TestClient) => client.ask(code.PUSH_SEALKINGINFO, {} as never);
  const holders = async () => (await record(weak)).info.map(({ player }) => player[0]?.name);
  const seatOf = (name: string) => playerNamed(name)!.info.sealkingId;
  const powerOf = (name: string) => Number(playerNamed(name)!.info.combat);

  const before = powerOf("anna");
  expect(await attack(anna, 1)).toBe(true);
  expect([await holders(), seatOf("anna")]).toEqual([["anna", ...Array(9)], 1]);
  expect(powerOf("anna")).toBeGreaterThan(1.05 * before);
  await expect(attack(berta, 1)).rejects.toThrow("6");

  // Two at the same moment: the second one meets the new holder, who is in peace.
  moveClock(3600);
  const both = await Promise.allSettled([attack(berta, 1), attack(weak, 1)]);
  expect(both).toMatchObject([{ value: true }, { status: "rejected" }]);
  expect([seatOf("anna"), seatOf("berta"), powerOf("anna")]).toEqual([0, 1, before]);
  expect((await record(anna)).selfDefendInfo).toMatchObject([{ name: "berta", winOrFail: 0 }]);

  // Whoever moves on leaves his throne. Whoever loses has to rest, and is stronger then.
  expect(await attack(berta, 2)).toBe(true);
  expect(await holders()).toEqual([undefined, "berta", ...Array(8)]);
  moveClock(3600);
  expect(await attack(weak, 2)).toBe(false);
  expect((await record(weak)).failBuffId).toHaveLength(1);
  await expect(attack(weak, 3)).rejects.toThrow("6");

  moveClock(7 * day);
  expect([await holders(), seatOf("berta")]).toEqual([Array(10).fill(undefined), 0]);
});

test("in a week of fights nobody holds two thrones, and each one pays a player once", async () => {
  await contender("climber", 6);
  const climber = accountOf("climber")!;
  const bars = () => amountOf(climber, MoneyType.DIADOM);
  const before = bars();
  const taken = new Set<number>();
  const challenge = (player: typeof climber, sealKingId: number) => {
    try {
      act(player, code.SEAL_KING_CHALLENGE, { sealKingId });
    } catch (reason) {
      if (!(reason instanceof Refusal)) throw reason;
    }
    if (player === climber && climber.info.sealkingId) taken.add(climber.info.sealkingId);
  };
  for (let today = 0; today < 7; today++) {
    for (let round = 0; round < 6; round++) challenge(climber, 9 + (round % 2));
    for (const [index, one] of inhabitants().slice(-200).entries())
      challenge(one, 1 + ((index + today) % 10));
    const { info } = act(climber, code.PUSH_SEALKINGINFO, {} as never);
    const held = info!.flatMap(({ sealKingId, player }) =>
      player!.map(({ PlayerId }) => [PlayerId, sealKingId]),
    );
    expect(new Set(held.map(([player]) => player)).size).toBe(held.length);
    const crowned = [climber, ...inhabitants()].filter(({ info }) => info.sealkingId);
    expect(crowned.map(({ info }) => [info.PlayerId, info.sealkingId]).sort()).toEqual(held.sort());
    moveClock(day);
  }
  expect(taken.size).toBeGreaterThan(1);
  expect(bars() - before).toBeLessThanOrEqual(2 * 30 * taken.size);
});
