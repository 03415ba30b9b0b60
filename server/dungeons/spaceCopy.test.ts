/*
 * Checks the rules of the space copy in two ways. The first test sends one client's requests
 * through a real connection and reaches into the server's records to set up cases that chance
 * would rarely give. Its steps build on each other: the kills on floor 1 pay for the reward claim,
 * and what is left at the end has to arrive by mail after the reset. The second test calls the
 * handlers directly for many inhabitants and makes random requests, of which many may be refused,
 * to check limits that must hold in any order of play.
 */
import { expect, test } from "vitest";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { Chance } from "#server/battle/Chance.ts";
import { Refusal } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { isStanding, recordOf, runOf } from "./spaceCopyRuns.ts";

const { code } = HP_proto;

const server = useServer();

/**
 * At this level the space copy is open. Before the level is set, the first request below has to be
 * refused.
 */
const needed = 40;
/**
 * The numbers of the supplies. The ids in `braidEvent` are one higher, so poison is event 4.
 */
const potion = { life: 1, rage: 2, poison: 3, merchant: 4 };
const [hero, enemy] = [1, 2];

test("A run leads from monster to monster, gives each reward once, and starts again after two days", async () => {
  const client = await TestClient.join(server.port, "diver");
  const player = accountOf("diver")!;
  const look = () => client.ask(code.BRAID_DATA_C, {});
  const choose = (...cardIds: string[]) => client.ask(code.BRAID_FORMATION_C, { cardIds });
  await expect(look()).rejects.toThrow();
  player.info.level = needed;
  expect(await look()).toMatchObject({ soldiers: [], copyId: 1, monsterId: 30_001, fetchType: 2 });

  const [first, second] = [...heroesOf(player).byId.keys()] as [string, string];
  // No hero, a hero the player does not own, and seven ids. None of these may leave heroes in the
  // run, because the valid choice that follows must still be accepted.
  for (const wrong of [[], ["1_999"], Array.from({ length: 7 }, (_, index) => `1_${index}`)])
    await expect(choose(...wrong)).rejects.toThrow();
  const { soldiers } = await choose(first, second);
  expect(soldiers.map(({ seqId, hp, maxHp }) => [seqId, hp === maxHp])).toEqual([
    [1, true],
    [2, true],
  ]);
  await expect(choose(first)).rejects.toThrow();

  // Beginners can't win without poison here.
  recordOf(player).supplies = new Map([[potion.poison, 9]]);
  const kill = (seqId: number) =>
    client.ask(code.BRAID_USE_SUPPLY_C, { supplyId: potion.poison, targetType: enemy, seqId });
  const next = () => client.ask(code.BRAID_NEXT_MONSTER_C, {});
  // The first monster still stands, so the request returns it again instead of moving on.
  expect((await next()).monsterId).toBe(30_001);
  // Four ordinary monsters come before the boss. The first request after a kill moves on, and the
  // second finds a living monster and stays there, so place 1 ends at 30_002 and place 4 at the
  // boss, 30_005.
  for (let place = 1; place <= 4; place++) {
    const { poisonEffect } = await kill(1);
    expect(poisonEffect!.data).toMatchObject({ killMonsterAmount: place, monsters: [{ hp: 0 }] });
    await next();
    expect((await next()).monsterId).toBe(30_001 + place);
  }
  // The beaten boss is listed after the living guard.
  expect((await kill(1)).poisonEffect!.data.monsters.map(({ seqId, hp }) => [seqId, hp > 0])).toEqual([
    [2, true],
    [1, false],
  ]);
  // One unit of the boss's group still lives, so the floor is not won yet.
  expect(recordOf(player).maxFloor).toBe(0);
  await kill(2);
  // Rewards that were not taken on the floor are not lost.
  const run = runOf(player);
  // Fights leave questions and boxes at random, so both maps are replaced with known content
  // before the floor is left.
  run.quizzes = new Map([[30_001, 1]]);
  run.boxes = new Map([[30_002, 10_053_001]]);
  // The array is evaluated from left to right: the record already counts floor 1 before the
  // request leads to floor 2.
  expect([recordOf(player).maxFloor, (await next()).copyId]).toEqual([1, 2]);
  expect(client.pushed(code.SHOW_ITEM_S)!.Items.ShowItems).toContainEqual(
    expect.objectContaining({ ItemId: MoneyType.GOLD }),
  );
  // `moveOn` changes the run in place, so the object fetched before the request shows its effect.
  expect([run.quizzes.size, run.boxes.size]).toEqual([0, 0]);

  const claim = (rewardId: number) => client.ask(code.BRAID_DRAW_ACHIEVE_REWARD_C, { rewardId });
  expect((await claim(1)).rewardInfo.ShowItems).toHaveLength(2);
  // Four monsters and the boss make five kills. That is enough for reward 1, which is now taken,
  // but not for reward 2.
  for (const refused of [1, 2]) await expect(claim(refused)).rejects.toThrow();

  const buy = (m_nCount: number) =>
    client.ask(NetConst.GW_CLIENT_MIRAGE_BUY_INNER_ITEM, { m_nItemIndex: potion.life, m_nCount });
  await buy(5);
  // A purchase pushes the new state only after its own answer, so one more request is made before
  // the push is read.
  await look();
  expect(client.pushed(code.BRAID_DATA_C)).toMatchObject({ fetchType: 1, copyId: 2 });
  await expect(buy(1)).rejects.toThrow();

  // A merchant leaves some items behind. Each can be bought once.
  recordOf(player).supplies.set(potion.merchant, 1);
  await client.ask(code.BRAID_USE_SUPPLY_C, { supplyId: potion.merchant });
  const [[m_nGoodsId]] = [...runOf(player).offers] as [[number, object]];
  const order = () => client.ask(NetConst.GW_CLIENT_MIRAGE_BUY_DISCOUNT_ITEM, { m_nGoodsId, m_nCount: 1 });
  await client.say("s_add_10000_1001_9999");
  await client.say("s_add_10000_1002_9999999");
  await order();
  await expect(order()).rejects.toThrow();

  // Some may have been found in fights.
  const count = recordOf(player).supplies.get(potion.life)!;
  expect(count).toBeGreaterThanOrEqual(5);
  // This box is still closed when the clock moves past the end of the run, so its content has to
  // come by mail.
  runOf(player).boxes.set(30_006, 10_053_001);
  moveClock(2 * day);
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  // Everything left over from a run comes in a single mail.
  expect(Mails.filter(({ Title }) => Title === "时空幻境-未领奖励")).toHaveLength(1);
  const fresh = await look();
  expect(fresh).toMatchObject({ soldiers: [], copyId: 1, killMonsterAmount: 0, achieveRewardInfos: [] });
  // Supplies belong to the player's record and not to the run, so their count survives the reset.
  expect(fresh.supplyStoreData).toContainEqual({ supplyId: potion.life, count });
  client.socket.close();
});

/** Returns whether the server accepts a request. */
function does(...request: Parameters<typeof act>): boolean {
  try {
    act(...request);
    return true;
  } catch (reason) {
    // Only a refusal means "no". Any other error is rethrown and fails the test.
    if (reason instanceof Refusal) return false;
    throw reason;
  }
}

test("In 300 random runs, every run ends and nothing is given twice", () => {
  // The seed fixes the choices made here, but not the events and questions, which the server draws
  // with `Math.random`.
  const chance = new Chance(7);
  const below = (count: number) => Math.floor(chance.next() * count);
  const given = { quiz: 0, box: 0, reward: 0 };

  /** Takes what is left on the floor. It is then gone. */
  function take(player: Player, kind: keyof typeof given, ...request: [id: number, values: object]): void {
    // The first request may be refused, for instance if a reward is not due yet. The second must
    // be refused in either case.
    given[kind] += Number(does(player, ...(request as [never, never])));
    expect(does(player, ...(request as [never, never]))).toBe(false);
  }

  function play(player: Player): void {
    player.info.level = Math.max(needed, player.info.level);
    // Skips up to two heroes and then takes one to six of the rest.
    const cardIds = [...heroesOf(player).byId.keys()].slice(below(3)).slice(0, 1 + below(6));
    // Some players may already have started.
    does(player, code.BRAID_FORMATION_C, { cardIds });
    const run = runOf(player);
    // The run is over when no hero lives. The limit on turns makes a run without end fail instead
    // of hanging.
    for (let turn = 0; run.heroes.some(({ hp }) => hp > 0); turn++) {
      expect(turn).toBeLessThan(3000);
      // The hero may be dead and the supply may be missing. `does` turns such refusals into
      // `false`, and play goes on.
      const [seqId, supplyId] = [1 + below(run.heroes.length), 1 + below(4)];
      const targetType = supplyId === potion.poison ? enemy : hero;
      if (!below(4)) does(player, code.BRAID_USE_SUPPLY_C, { supplyId, targetType, seqId });
      // The handler deletes the entry during this loop, which a `Map` allows while its keys are
      // being iterated.
      for (const monsterId of run.quizzes.keys())
        take(player, "quiz", code.BRAID_ANSWER_C, { monsterId, answerId: 1 + below(4) });
      for (const monsterId of run.boxes.keys())
        take(player, "box", code.BRAID_DRAW_TREASURE_BOX_C, { monsterId });
      does(player, code.BRAID_CHALLENGE_C, { seqId });
      // Uses `act` instead of `does`, so a refusal to move on after a beaten monster fails the
      // test.
      if (!isStanding(run)) act(player, code.BRAID_NEXT_MONSTER_C, {});
    }
    for (let rewardId = 1; rewardId <= 5; rewardId++)
      take(player, "reward", code.BRAID_DRAW_ACHIEVE_REWARD_C, { rewardId });
    // With 17 kills, for example, the limits 5, 10 and 15 are reached, so exactly three rewards
    // must be claimed.
    expect(run.claimed.size).toBe([5, 10, 15, 20, 30].filter((kills) => kills <= run.kills).length);
  }

  const people = inhabitants().slice(0, 300);
  for (const player of people) play(player);
  // `slice` returns fewer people without complaint if there are not enough, so the number is
  // checked.
  expect(people).toHaveLength(300);
  // Each kind must have been given often enough, or the checks against giving twice would prove
  // little.
  for (const count of Object.values(given)) expect(count).toBeGreaterThan(100);
});
