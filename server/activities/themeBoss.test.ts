/*
 * Takes one player through a day of boss challenges with a test client, then moves the clock on by
 * a day. The steps build on each other: the challenges use up the number allowed per day, the
 * claims need the damage of earlier challenges, and the ranking mail needs the end of the day.
 */
import { beforeAll, expect, test } from "vitest";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { storedLineup } from "#server/battle/sides.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { addHeroes, heroesOf } from "#server/heroes/heroes.ts";

const server = useServer();
let client: TestClient;

beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
});

const claim = (giftID: number) =>
  outcome(client.ask(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT, { activityName: "311", giftID }));

test("The theme boss can be challenged three times a day, and the best result is ranked and rewarded", async () => {
  const player = accountOf("anna")!;
  // Remembers the ids from before, so that the six strong heroes can be picked out afterwards.
  const before = new Set(heroesOf(player).byId.keys());
  addHeroes(player, 10_511, 6, { star: 10, level: 150 });
  const team = [...heroesOf(player).byId.keys()].filter((id) => !before.has(id));
  const challenge = (ids: readonly string[]) =>
    client.ask(NetConst.GW_CLIENT_TOPIC_BOSS_BATTLE, { upCardIndexArr: [...ids, "0"] });
  // A lineup without heroes is refused before it is counted, so all three challenges are still
  // left.
  expect(await outcome(challenge([]))).toBe(ReturnCode.failed);
  expect(await claim(1)).toBe(ReturnCode.notYet);
  const weak = await challenge(storedLineup(player, FightTypeEnum.HOOK_BATTLE).slice(0, 6));
  const strong = await challenge(team);
  const sum = ({ harmArr }: { harmArr: number[] }) => harmArr.reduce((total, hurt) => total + hurt, 0);
  expect(strong.jsonReport).toHaveLength(3);
  expect(sum(strong)).toBeGreaterThan(sum(weak));
  // The first claim empties the gift. The second claim and the unknown gift 99 then get the same
  // code.
  expect([await claim(1), await claim(1), await claim(99)]).toEqual([
    0,
    ReturnCode.notYet,
    ReturnCode.notYet,
  ]);
  await challenge(team);
  expect(await outcome(challenge(team))).toBe(ReturnCode.noMoreToday);
  const { SelfRank, selfScore } = await client.ask(HP_proto.code.PROF_RANK_LIST_C, { ProfType: 27 });
  // The third challenge may have done more damage than the strong one, so the score can be higher
  // than this sum.
  expect(selfScore).toBeGreaterThanOrEqual(sum(strong));
  moveClock(day);
  const { Mails } = await client.ask(HP_proto.code.MAIL_INFO_C, { Version: 0 });
  expect(Mails!.filter(({ Title }) => Title?.startsWith("主题首领"))).toHaveLength(SelfRank <= 50 ? 1 : 0);
  expect(await outcome(challenge(team))).toBe(0);
});
