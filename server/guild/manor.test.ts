/*
 * Plays the manor through a client on a running server, and checks the rules for holding a
 * territory directly. The first three tests share one player and one clock, so they depend on
 * their order: the level set in the first one opens the manor for the others, and time is moved on
 * to refill what a test has used up. The last test fills its own territories and leaves those of
 * the server alone.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { minefight } from "#assets/tables/minefight.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { amountOf } from "#server/services/goods.ts";
import { everyGuild } from "./guilds.ts";
import { mayEnter } from "./manor.ts";
import { territories, Territory } from "./territories.ts";
import { provoke } from "./townManor.ts";

const { code } = HP_proto;
const { failed, notEnough, nothingEarned } = ReturnCode;
const [peace, war, plague] = [1, 2, 4];
const bars = 1001;
const diamonds = 1002;

const server = useServer();
let client: TestClient;
let player: Player;

beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
  player = accountOf("anna")!;
});

const standing = () => client.pushed(code.MINE_FIGHT_PLAYER_DATA_C)!;
const settle = (mineId: number) => outcome(client.ask(code.MINE_FIGHT_FIGHT_C, { mineId, playerId: 0 }));

test("A settler in the manor earns each minute, up to a day's worth, and can collect it", async () => {
  // The manor is still closed to this player, so mayEnter fails. At level 60 the first attempt
  // works, and the second is refused because the player is already there.
  expect(await settle(plague)).toBe(failed);
  player.info.level = 60;
  expect([await settle(plague), await settle(plague)]).toEqual([0, failed]);
  expect(standing()).toMatchObject({ ingMineId: plague, energy: 80, troops: 100, awardNum: 0 });
  const take = () => outcome(client.ask(code.MINE_FIGHT_GET_AWARD_C, {}));
  expect(await take()).toBe(nothingEarned);
  // Ten periods of 60 seconds pass. Collecting empties the store, so the second attempt finds
  // nothing.
  moveClock(600);
  const before = amountOf(player, diamonds);
  expect([await take(), await take()]).toEqual([0, nothingEarned]);
  expect(amountOf(player, diamonds) - before).toBe(10 * 1736);
  // Three days are 4,320 periods, but the store stops at 1,440. Leaving counts the earnings and
  // keeps them for later.
  moveClock(3 * 86_400);
  await client.ask(code.MINE_FIGHT_EXIT_C, {});
  expect(standing()).toMatchObject({ ingMineId: 0, awardNum: 1440, energy: 100 });
  expect(standing().awardInfo).toMatchObject([{ itemId: diamonds, itemCount: 1440 * 1736 }]);
});

test("Settling in a territory costs morale, which gets more expensive to buy each time", async () => {
  const buy = () => outcome(client.ask(code.MINE_FIGHT_BUY_ENERGY_C, {}));
  const prices: number[] = [];
  for (let round = 0; round < 2; round++) {
    // Settling again in the same territory is refused, so the player moves back and forth between
    // two, paying 20 morale each time.
    while (standing().energy >= 20) await settle(standing().ingMineId === plague ? 6 : plague);
    expect(await settle(war)).toBe(notEnough);
    // A precision of -1 allows a difference of less than 5 seconds.
    expect(standing()).toMatchObject({ energy: 0, lastRecoverEnergtTime: expect.closeTo(now(), -1) });
    const before = amountOf(player, bars);
    // One purchase fills the morale up to the amount sold, so a second one is refused until some
    // is spent.
    expect([await buy(), await buy()]).toEqual([0, failed]);
    prices.push(before - amountOf(player, bars));
  }
  expect(prices).toEqual([30, 50]);
  moveClock(100 * 300);
});

test("Settlers fight each other in their territory, and must leave it when they have no troops left", async () => {
  const territory = territories.find(({ row }) => row.id === war)!;
  // The people of the town move at random, so one of the strongest is put there.
  const rival = inhabitants().findLast(mayEnter)!;
  if (!territory.settlers.has(rival)) act(rival, code.MINE_FIGHT_FIGHT_C, { mineId: war, playerId: 0 });
  const attack = () => client.ask(code.MINE_FIGHT_FIGHT_C, { mineId: war, playerId: rival.info.PlayerId });
  // Only settlers of the same territory can fight each other, so the attack fails until the player
  // has settled there too.
  expect(await outcome(attack())).toBe(failed);
  expect(await settle(war)).toBe(0);
  expect(territory.settlers).toContain(player);
  for (let raid = 0; raid < 9; raid++) provoke(player);
  await vi.waitFor(() => expect(standing()).toMatchObject({ troops: 10, ingMineId: war }));
  // This is long enough for the troops to climb from 10 back to 100, which the first defeat below
  // turns into 70.
  moveClock(100 * 300);
  const troops: number[] = [];
  for (let round = 0; round < 4; round++) troops.push((await attack()).myTroops);
  // Each defeat takes 30 troops, and the last one stops at zero instead of -20. That ends the stay
  // in the territory.
  expect(troops).toEqual([70, 40, 10, 0]);
  expect(standing()).toMatchObject({ ingMineId: 0, troops: 0 });
  expect(territory.settlers).not.toContain(player);
  const { records } = await client.ask(code.MINE_FIGHT_RECORD_C, {});
  expect(records[0]).toMatchObject({ type: 1, isWin: 0, objName: rival.info.name, troops: 0 });

  const before = amountOf(player, bars);
  await client.ask(code.MINE_FIGHT_BUY_TROOPS_C, {});
  // The purchase fills up to 40 troops. All 40 are missing here, so the full price of 200 is due.
  expect([standing().troops, before - amountOf(player, bars)]).toEqual([40, 200]);
  expect(await settle(war)).toBe(notEnough);
});

test("The guild with the most settlers, at least five, occupies a territory, and earns more if alone there", () => {
  const [first, second] = everyGuild().map(({ members }) => [...members]) as [Player[], Player[]];
  // Adds the settlers directly, without costs or checks, and returns the holder's name, whether it
  // is alone, and the share of the first guild's first member.
  const holder = (id: number, ...settlers: Player[]) => {
    const territory = new Territory(minefight.rows[id - 1]!);
    for (const settler of settlers) territory.settlers.add(settler);
    territory.findHolder();
    return [territory.holder?.name, territory.isAlone, territory.shareOf(first[0]!)];
  };
  const name = first[0]!.info.guildName;
  const [four, five] = [first.slice(0, 4), first.slice(0, 5)];
  expect(holder(peace, ...four)).toEqual([undefined, false, 1]);
  expect(holder(peace, ...five)).toEqual([name, true, 1.5]);
  // One outsider is enough to lower the share from 1.5 to 1.2.
  expect(holder(peace, ...five, player)).toEqual([name, false, 1.2]);
  // Five against five is a tie, so nobody holds the territory.
  expect(holder(peace, ...five, ...second.slice(0, 5))).toEqual([undefined, false, 1]);
  // With eleven settlers the guild still holds the territory alone, but the extra share is gone.
  expect(holder(peace, ...first.slice(0, 11))).toEqual([name, true, 1]);
  expect(holder(plague, ...five)).toEqual([undefined, false, 1]);
});
