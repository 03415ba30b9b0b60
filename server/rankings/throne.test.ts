/*
 * Plays fights for the thrones against a test server with a movable clock. The first test follows
 * three players through conquest, protection, defeat and the end of the week. The second measures
 * how hard the guards are for the people of the town. The third simulates a week of challenges and
 * checks that the seats and the players' own records agree. The players come from one helper,
 * which makes them stronger by giving them more heroes.
 */
import { expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { guardOfThrone } from "#assets/tables/monsters/thrones.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { code } from "#schema/HP_proto.ts";
import { lineupFor } from "#server/arena/lineups.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfMonsters, sideOfPlayer } from "#server/battle/sides.ts";
import { Refusal } from "#server/core/answers.ts";
import { accountOf, act, playerNamed } from "#server/core/players.ts";
import { isWait, outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { amountOf } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";

const server = useServer();

const hero = card.rows.find(({ isPaticle }) => isPaticle === 2)!;

/** Makes a player who can fight for thrones. The number of great heroes decides about the strength. */
async function contender(name: string, heroes: number): Promise<TestClient> {
  const client = await TestClient.join(server.port, name);
  await client.say("s_add_10000_1004_100000000");
  if (heroes) {
    await client.say(`s_addCard_${hero.id}_${heroes}_300_${hero.maxStar}`);
    // The ids of the new heroes are only known to the server, so they are read from the account
    // and not from an answer.
    const great = [...heroesOf(accountOf(name)!).byId.values()].filter(({ DefId }) => DefId === hero.id);
    expect(great).toHaveLength(heroes);
    // The ids are joined with commas and end with a 0. Two heroes with the ids 7 and 8 would give
    // "7,8,0".
    const value = [...great.map(({ Id }) => Id), 0].join();
    await client.ask(code.SET_SETTING_C, { key: "1000_1003", value });
  }
  return client;
}

test("A throne has one holder at a time, protects him for a while, and is vacated each week", async () => {
  const [anna, berta, weak] = [
    await contender("anna", 4),
    await contender("berta", 6),
    await contender("weak", 0),
  ];
  // Resolves to whether the attacker has won, who is team 1 in the report. A refused challenge
  // rejects instead, so a defeat and a refusal can be told apart.
  const attack = async (client: TestClient, sealKingId: number) => {
    const { battleInfo } = await client.ask(code.SEAL_KING_CHALLENGE, { sealKingId });
    return JSON.parse(battleInfo!.infos!).winTeamID === 1;
  };
  const record = (client: TestClient) => client.ask(code.PUSH_SEALKINGINFO, {} as never);
  // Gives ten entries in the order of the thrones, with undefined for a free one, because its list
  // of players is empty.
  const holders = async () => (await record(weak)).info.map(({ player }) => player[0]?.name);
  const seatOf = (name: string) => playerNamed(name)!.info.sealkingId;
  const powerOf = (name: string) => Number(playerNamed(name)!.info.combat);

  const before = powerOf("anna");
  expect(await attack(anna, 3)).toBe(true);
  expect([await holders(), seatOf("anna")]).toEqual([[...Array(2), "anna", ...Array(7)], 3]);
  // Holding a throne raises the attributes of all heroes, which must show in the power. The old
  // value is kept to check later that the bonus disappears again.
  expect(powerOf("anna")).toBeGreaterThan(1.05 * before);
  expect(await outcome(attack(berta, 3))).toSatisfy(isWait);

  // Two players attack at the same time. The second one meets the new holder, who is protected.
  moveClock(3600);
  // Both requests are sent before either is answered. Once berta's is handled, throne 3 has a new
  // period of protection, so the other one is refused without a fight.
  const both = await Promise.allSettled([attack(berta, 3), attack(weak, 3)]);
  expect(both).toMatchObject([{ value: true }, { status: "rejected" }]);
  expect([seatOf("anna"), seatOf("berta"), powerOf("anna")]).toEqual([0, 3, before]);
  // The holder's record is written from the holder's side: berta's victory is a defeat for anna,
  // hence 0.
  expect((await record(anna)).selfDefendInfo).toMatchObject([{ name: "berta", winOrFail: 0 }]);

  // After taking another throne, the player loses the first one. After a defeat, the player must wait and gets
  // stronger.
  expect(await attack(berta, 4)).toBe(true);
  expect(await holders()).toEqual([...Array(3), "berta", ...Array(6)]);
  moveClock(3600);
  expect(await attack(weak, 4)).toBe(false);
  expect((await record(weak)).failBuffId).toHaveLength(1);
  // Throne 5 is free and unprotected, so the refusal can only come from the rest after the defeat.
  expect(await outcome(attack(weak, 5))).toSatisfy(isWait);

  // Seven days contain the end of a week wherever they start, so the season surely ends.
  moveClock(7 * day);
  expect([await holders(), seatOf("berta")]).toEqual([Array(10).fill(undefined), 0]);
});

test("The higher a throne, the fewer people of the town can beat its guards", async () => {
  const type = FightTypeEnum.SEALKING_BATTLE;
  const challengers = inhabitants().filter((one) => isOpen(one, ModuleId.ARMY_SOUL));
  // Throne 10 has the weakest guards and throne 1 the strongest. In this order, the shares of
  // winners must not rise.
  const shares = [10, 7, 4, 1].map((throne) => {
    const group = guardOfThrone(throne);
    const winners = challengers.filter((one) => {
      const own = sideOfPlayer(one, lineupFor(one, type));
      // The fights are run directly and not as requests, so no throne changes hands and all
      // challengers meet the same guards.
      return fight(one, type, sideOfMonsters(group), undefined, { own }).isWon;
    });
    return winners.length / challengers.length;
  });
  expect(shares).toEqual([...shares].sort((a, b) => b - a));
  expect(shares[0]).toBeGreaterThan(0.8);
  expect(shares[3]).toBeGreaterThan(0);
  expect(shares[3]).toBeLessThan(0.2);
});

test("In a week of fights, nobody holds two thrones, and each throne rewards a player at most once", async () => {
  await contender("climber", 6);
  const climber = accountOf("climber")!;
  const bars = () => amountOf(climber, MoneyType.DIADOM);
  const before = bars();
  const taken = new Set<number>();
  const challenge = (player: typeof climber, sealKingId: number) => {
    try {
      act(player, code.SEAL_KING_CHALLENGE, { sealKingId });
    } catch (reason) {
      // Refusals are normal here, as many challengers meet protected thrones or must rest. Other
      // errors must still fail the test.
      if (!(reason instanceof Refusal)) throw reason;
    }
    if (player === climber && climber.info.sealkingId) taken.add(climber.info.sealkingId);
  };
  for (let today = 0; today < 7; today++) {
    // The climber alternates between thrones 9 and 10, because a holder can't challenge the own
    // throne.
    for (let round = 0; round < 6; round++) challenge(climber, 9 + (round % 2));
    // Each day, the targets move on by one. The first of these people attacks throne 1 on the
    // first day and throne 2 on the next.
    for (const [index, one] of inhabitants().slice(-200).entries())
      challenge(one, 1 + ((index + today) % 10));
    const { info } = act(climber, code.PUSH_SEALKINGINFO, {} as never);
    const held = info!.flatMap(({ sealKingId, player }) =>
      player!.map(({ PlayerId }) => [PlayerId, sealKingId]),
    );
    expect(new Set(held.map(([player]) => player)).size).toBe(held.length);
    const crowned = [climber, ...inhabitants()].filter(({ info }) => info.sealkingId);
    // The seats and the players store the same fact separately, so both directions are compared.
    // Both lists are sorted in the same way, which makes their order irrelevant.
    expect(crowned.map(({ info }) => [info.PlayerId, info.sealkingId]).sort()).toEqual(held.sort());
    moveClock(day);
  }
  expect(taken.size).toBeGreaterThan(1);
  // Seven days can touch two calendar weeks, and the rewards already paid are counted per week. So
  // a throne can pay twice, but not for every time it is taken.
  expect(bars() - before).toBeLessThanOrEqual(2 * 30 * taken.size);
});
