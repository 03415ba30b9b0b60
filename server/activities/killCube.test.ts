/*
 * Follows one player through a whole run of the activity: spending, shooting, the daily reward,
 * the change of round, and the mail at the end. The clock is moved by 1, 1 and 5 days, which makes
 * up the 7 days of a run. The checks read both the answers to the client and the progress stored
 * in the player's `json`.
 */
import { expect, test } from "vitest";
import { MoneyType } from "#declarations/MoneyType.ts";
import { day } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { isWait, outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { give, goodsIn, take, together } from "#server/services/goods.ts";

const server = useServer();

/** The possible rewards of a round, from the announcement of the activity. */
function prizeOf({ pushes }: TestClient, round: number, slot: string): string {
  const records = pushes.filter(({ id }) => id === Number(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST));
  // The announcement after the end holds an empty text, so this finds the last one with a
  // configuration. It needs parsing twice, because `conf` is a JSON text within a JSON text.
  const announced = records.findLast(({ record }) => record.jsonActivity[212])!.record.jsonActivity[212];
  return JSON.parse(JSON.parse(announced).conf).gift[round - 1][Number(slot) - 1].prize[0].join("_");
}

test("Spent gold bars give shots, and each shot destroys a cube and wins one reward of the round", async () => {
  const client = await TestClient.join(server.port, "anna");
  const anna = accountOf("anna")!;
  const spend = (count: number) => take(anna, `10000_${MoneyType.DIADOM}_${count}`);
  const shoot = (m_nPos: number) => client.ask(NetConst.GW_CLIENT_KILL_CUBE_SHOOT, { m_nPos });
  const claim = () => outcome(client.ask(NetConst.GW_CLIENT_KILL_CUBE_GET_DAILY_AWARD, {}));
  give(anna, `10000_${MoneyType.DIADOM}_10000`);
  await client.say("s_activity_212_1");
  spend(159);
  expect(anna.json.killCube).toMatchObject({ count: 1, dailyRewardCount: 0, accumulateCostGold: 159 });
  spend(841);
  expect(anna.json.killCube).toMatchObject({ count: 10, dailyRewardCount: 1, dailyCostGold: 1000 });
  // On the day of the start, both requests are answered with a wait, although a shot and a reward
  // are there.
  expect([await outcome(shoot(1)), await claim()]).toEqual(Array(2).fill(expect.toSatisfy(isWait)));

  moveClock(day);
  spend(200);
  // The reward of the first day is still there, and the second day brings another. The third claim
  // finds nothing.
  expect([await claim(), await claim(), await claim()]).toEqual([0, 0, ReturnCode.nothingEarned]);
  const won = new Set<number>();
  for (let cube = 1; cube <= 8; cube++) won.add((await shoot(cube)).m_nAwardID);
  // Cube 8 is already destroyed, and 10 lies outside the nine cubes. Both must be refused before
  // the ninth shot, which starts a new round.
  expect([await outcome(shoot(8)), await outcome(shoot(10))]).toEqual(Array(2).fill(ReturnCode.alreadyTaken));
  won.add((await shoot(9)).m_nAwardID);
  expect(won.size).toBe(9);
  expect(anna.json.killCube).toMatchObject({ round: 2, killedCubes: {}, gotAwards: {} });
  await shoot(1);
  spend(1000);

  moveClock(day);
  spend(200);
  // Copied, because the settlement at the end changes the progress. The difference shows which
  // rewards it added.
  const { gotAwards, count } = structuredClone(anna.json.killCube!);
  moveClock(5 * day);
  expect([await outcome(shoot(2)), await claim()]).toEqual(Array(2).fill(ReturnCode.activityOver));
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  // The remaining shots were also used.
  const prizes = Object.keys(anna.json.killCube!.gotAwards).filter((slot) => !(slot in gotAwards));
  // One new reward for each shot that was left.
  expect([anna.json.killCube!.count, prizes.length]).toEqual([0, count]);
  const left = [goodsIn(212_001), ...prizes.map((slot) => prizeOf(client, 2, slot))].join();
  const { Content } = Mails.find(({ Title }) => Title.startsWith("消灭魔方"))!;
  // The mail may hold more than the expected goods, and their order doesn't matter.
  expect(together(Content)).toEqual(expect.arrayContaining(together(left)));
  await client.say("s_activity_212_1");
  expect(anna.json.killCube).toMatchObject({ round: 1, count: 0, accumulateCostGold: 0 });
});
