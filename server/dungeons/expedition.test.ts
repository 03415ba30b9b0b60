/*
 * Plays the expedition through a client's requests and compares refusals, goods and pushed data
 * with its rules. traveller prepares a player whose main stage sets the strength of the enemies
 * and whose six heroes are strong or weak against them. Each test then chooses a difficulty,
 * scouts and fights, and moves the clock to reach the next day or week.
 */
import { expect, test } from "vitest";
import { boxPasses, passCount } from "#assets/tables/expeditionStage.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf } from "#server/services/goods.ts";
import { chaptersOf } from "#server/world/world.ts";

const { code } = HP_proto;

const server = useServer();

async function traveller(name: string, stage: number, level: number, star: number) {
  const client = await TestClient.join(server.port, name);
  await client.say("s_add_10000_1004_3000000");
  await client.say(`s_addCard_10405_6_${level}_${star}`);
  const player = accountOf(name)!;
  chaptersOf(player).ingFbId = stage;
  const heroes = client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
  return {
    player,
    choose: (m_nDifficulty: number) =>
      client.ask(NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY, { m_nDifficulty }),
    scout: () => client.ask(NetConst.GW_CLIENT_REMOTE_FIND_ENEMY, {}),
    fight: () => client.ask(NetConst.GW_CLIENT_REMOTE_BATTLE, { upCardIndexArr: [...heroes, "0"] }),
    open: (battleIndex: number) => client.ask(NetConst.GW_CLIENT_REMOTE_GET_PASS_REWARD, { battleIndex }),
    /** Lets time pass, so that pushes arrive. */
    async sleep(days: number) {
      moveClock(days * day);
      await client.ask(HP_proto.sys.HEART_BEAT, {});
    },
    /** The client's data about the expedition. */
    told: () =>
      JSON.parse(
        client.pushes.findLast(({ record }) => record.attrUpdateInfo?.[0]?.attrType === 85)!.record
          .attrUpdateInfo[0].value,
      ),
  };
}

test("The expedition's fifteen passes are won in order, their boxes open once, and both reset each week", async () => {
  const { player, choose, scout, fight, open, sleep, told } = await traveller("guide", 1, 200, 6);
  // The first refusal concerns the level for difficulty 3. The next two show that a fight needs a
  // chosen difficulty and then a scouted enemy.
  await expect(choose(3)).rejects.toThrow(new Refusal(ReturnCode.notYet));
  await expect(fight()).rejects.toThrow(new Refusal(ReturnCode.failed));
  await choose(1);
  await expect(fight()).rejects.toThrow(new Refusal(ReturnCode.failed));
  const before = amountOf(player, MoneyType.StarCoin);
  for (let pass = 1; pass <= passCount; pass++) {
    // Opening comes too early here, as battleIndex is still pass - 1.
    if (boxPasses.includes(pass)) await expect(open(pass)).rejects.toThrow(new Refusal(ReturnCode.notYet));
    await scout();
    // Scouting fills one more entry per pass: after two wins, it adds the third.
    expect(told().enemyArr).toHaveLength(pass);
    expect(await fight()).toMatchObject({ jsonReport: { winTeamID: 1 }, jsonDrop: { 10000: {} } });
    expect(told().battleIndex).toBe(pass);
    if (!boxPasses.includes(pass)) continue;
    await open(pass);
    await expect(open(pass)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  }
  expect(amountOf(player, MoneyType.StarCoin) - before).toBe(100);
  // After the fifteenth win there is no pass left to scout.
  await expect(scout()).rejects.toThrow(new Refusal(ReturnCode.failed));

  await choose(2);
  expect(told()).toMatchObject({ difficulty: 2, battleIndex: 0 });
  // Each difficulty keeps its own progress, so the first one is still complete.
  await choose(1);
  expect(told()).toMatchObject({ battleIndex: passCount });
  // Seven days contain the end of a week, whatever day the test runs on.
  await sleep(7);
  expect(told()).toMatchObject({ difficulty: 1, battleIndex: 0, passRewardMap: {} });
});

test("Heroes who fall in the expedition recover overnight, and heroes below level 40 cannot join it", async () => {
  const { choose, scout, fight, sleep, told } = await traveller("weak", 300, 40, 4);
  await choose(1);
  await scout();
  expect(await fight()).toMatchObject({ jsonReport: { winTeamID: 2 } });
  // The map holds the health left. All six have fallen, so the same lineup can't fight again.
  expect(Object.values(told().battleCardMap)).toEqual([0, 0, 0, 0, 0, 0]);
  await expect(fight()).rejects.toThrow(new Refusal(ReturnCode.failed));
  await sleep(1);
  expect(told().battleCardMap).toEqual({});
  // The night clears the wounds but not the scouted enemy, so no new scouting is needed.
  await fight();

  // 39 is just below the limit, while the heroes above had exactly 40.
  const young = await traveller("young", 1, 39, 4);
  await young.choose(1);
  await young.scout();
  await expect(young.fight()).rejects.toThrow(new Refusal(ReturnCode.failed));
});
