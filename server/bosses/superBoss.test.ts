/*
 * Plays one player's way through the super boss against a running server: hiring, three fights,
 * sweeps, purchases, star rewards and the change of day. It is a single long test, because each
 * step builds on the attempts, points and stars that the earlier ones left. The helpers send the
 * requests, while camp, progress and record read the server's own data.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { superBossLevel } from "#assets/tables/superBossLevel.ts";
import type { HireInfo, MapInfo } from "#bosses/superBoss/records.ts";
import { day } from "#declarations/days.ts";
import { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { chaptersOf } from "#server/world/world.ts";

const { OPT_HIRE, OPT_FIRE, OPT_BLSKILL_PUTON } = SuperBossOptType;
const { notYet, noMoreToday, noRoom, failed, alreadyTaken } = ReturnCode;
const [stage] = superBossLevel.rows;
const place = { m_nMapId: 1, m_nStageId: 1001 };

const server = useServer();
let client: TestClient;
let player: Player;

beforeAll(async () => {
  // Joining comes first, because the account is looked up right after it.
  client = await TestClient.join(server.port, "anna");
  player = accountOf("anna")!;
});

/**
 * Reads the data anew on each call, so an expectation sees the state after the latest request.
 */
const camp = (): HireInfo => player.json.superBossHireInfo;
const progress = (): MapInfo => player.json.superBossMapInfo;
const record = () => progress().mapInfo[1]![1001]!;
const change = (nOpt: SuperBossOptType, nHeroIndex: number) =>
  outcome(client.ask(NetConst.GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT, { nOpt, nHeroIndex, nBlSkillIndex: 1 }));
/**
 * By default six hired heroes fight, and the seventh place stays empty.
 */
const fight = (m_nDifficulty: number, m_nUpHeroId = ["1", "2", "3", "4", "5", "6", "0"]) =>
  client.ask(NetConst.GW_CLIENT_SUPERBOSS_STAGE_BATTLE, { ...place, m_nDifficulty, m_nUpHeroId });
const sweep = (m_nCount: number, m_nDifficulty: number) =>
  client.ask(NetConst.GW_CLIENT_SUPERBOSS_STAGE_SWEEP, { ...place, m_nCount, m_nDifficulty });
const buy = (m_nType: number) => outcome(client.ask(NetConst.GW_CLIENT_SUPERBOSS_BUY, { ...place, m_nType }));
const claim = (m_nStar: number) =>
  outcome(client.ask(NetConst.GW_CLIENT_SUPERBOSS_TOTAL_STAR_REWARD, { m_nStar }));

test("A super boss stage is won with hired heroes, swept and reset, and its stars are rewarded once", async () => {
  expect(await change(OPT_HIRE, 1)).toBe(notYet);
  player.info.level = 90;
  // A stage opens only if this is greater than the stage's barrierLimit.
  chaptersOf(player).ingFbId = 300;
  await client.say("s_addCard_10510_6_250_10");
  await client.say("s_add_10000_1001_5000");

  // Ten heroes can be hired. If one is dismissed, the next one moves up, also in the stored lineup
  while (camp().arrHero.length < 10) {
    // Each hire takes the first hero on offer. When the offer is empty, a refresh brings new ones,
    // until ten are hired.
    if (!camp().refreshHero.length) await client.ask(NetConst.GW_CLIENT_SUPERBOSS_HIRE_REFRESH, {});
    expect(await change(OPT_HIRE, 1)).toBe(0);
  }
  expect([await change(OPT_HIRE, 1), await change(OPT_FIRE, 11)]).toEqual([noRoom, failed]);
  await client.ask(HP_proto.code.SET_SETTING_C, { key: "1000_604", value: "1,2,3,4,5,6,1000001" });
  const [, , third] = camp().arrHero;
  expect(await change(OPT_FIRE, 2)).toBe(0);
  expect(camp().arrHero[1]).toEqual(third);
  // The dismissed hero 2 leaves a 0 in its place, and heroes 3 to 6 are now called 2 to 5.
  expect(player.json.clientSetting["1000_604"]).toBe("1,0,2,3,4,5,1000001");

  // Each condition that was met gives a star, and each new star gives a reward
  expect(await outcome(sweep(1, 1))).toBe(notYet);
  // Each difficulty meets one more condition than the one before, so every win adds exactly one
  // star.
  for (const difficulty of [1, 2, 3]) {
    const { jsonReport, jsonDrop, taskFinish } = await fight(difficulty);
    expect(jsonReport.map(({ winTeamID }: { winTeamID: number }) => winTeamID)).toEqual([1, 1, 1]);
    expect(taskFinish).toHaveLength(difficulty);
    expect(Object.keys(jsonDrop).length).toBeGreaterThan(0);
    expect(record().star).toBe(difficulty);
  }
  expect(record().challengeCount).toBe(3);
  // A lineup without heroes is refused before an attempt is spent, so the count stays at 3.
  expect(await outcome(fight(1, ["0", "0", "0", "0", "0", "0", "0"]))).toBe(failed);
  // With three attempts used, three more are too many, but the two below still fit.
  expect(await outcome(sweep(3, 3))).toBe(noMoreToday);
  // A sweep may also find a blood suit for a hired hero.
  const luck = vi.spyOn(Math, "random").mockReturnValue(0);
  // A random value of 0 passes the chance for the suit and picks the first suit of the map.
  expect((await sweep(2, 3)).jsonDrop[10_000]).toBeDefined();
  luck.mockRestore();
  expect([await change(OPT_BLSKILL_PUTON, 1), await change(OPT_BLSKILL_PUTON, 2)]).toEqual([0, failed]);
  expect(camp().arrHero[0]!.BlSkill).toBeGreaterThan(0);
  // Three fights and two sweeps have each cost the stage's expense once.
  expect(progress().actionPower).toBe(120 - 5 * stage!.expense);

  // The VIP level limits how many points and attempts can be bought
  expect([await buy(1), await buy(2)]).toEqual([noMoreToday, noMoreToday]);
  await client.say("s_vip_6");
  // The second reset fails because the first has already set the attempts to 0, and there is
  // nothing left to reset.
  expect([await buy(1), await buy(2), await buy(2)]).toEqual([0, 0, failed]);
  expect(progress()).toMatchObject({ actionPower: 140, buyPower: 1 });
  expect(record()).toEqual({ star: 3, challengeCount: 0, resetCount: 1 });

  // Three stars are too few for the reward at 9, and the one at 3 can be taken once.
  expect([await claim(9), await claim(3), await claim(3)]).toEqual([notYet, 0, alreadyTaken]);

  const { RankInfo } = await client.ask(HP_proto.code.PROF_RANK_LIST_C, { ProfType: 1001 });
  expect(RankInfo.length).toBeGreaterThan(4);
  // The stored lineup has six entries, as many as the heroes sent into the fight.
  expect(JSON.parse(RankInfo[0]!.param!)).toHaveLength(6);

  // The heartbeat gives the server one request on the new day before the data is read.
  moveClock(day);
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(camp()).toMatchObject({ arrHero: [], refreshTimes: 10 });
  // The bought points are counted from 0 again, while stars and taken rewards outlast the day.
  expect(progress()).toMatchObject({ actionPower: 140, buyPower: 0, totalStar: 3, rewardMap: { 3: 1 } });
});
