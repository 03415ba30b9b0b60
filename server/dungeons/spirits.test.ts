import { beforeAll, expect, test, vi } from "vitest";
import { heroicRules } from "#assets/tables/heroicConfig.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { sideOfIds, storedLineup } from "#server/battle/sides.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";

const { code } = HP_proto;
const hour = 3600;

// The server was opened at five in the morning. So its battlefield is open from three in the afternoon until five in
// the morning.
vi.mock("#server/services/player.ts", async (original) => {
  const real = await original<typeof import("#server/services/player.ts")>();
  return { ...real, opened: real.opened + 5 * 3600 };
});

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "ghost");
  await client.ask(code.SET_SETTING_C, {
    key: `1000_${FightTypeEnum.YING_LING_ZHAN_CHANG}`,
    value: "1_1,1_2,1_3,0,0,0,0",
  });
});

/** Moves the clock to the next time with this hour. */
function waitUntil(hours: number): void {
  const today = midnight(now()) + hours * hour;
  moveClock((today > now() ? today : today + 24 * hour) - now());
}

const attack = () => client.ask(code.HEROIC_BOSS_CHALLENGE_C, {});
const ranking = () => client.ask(code.PROF_RANK_LIST_C, { ProfType: 51 });
const refusal = (reason: ReturnCode) => expect.objectContaining({ code: reason });
const attacksTold = () =>
  client.pushes
    .filter(({ id }) => id === code.PUSH_PLAYER_ATTR_CHANGE)
    .flatMap(({ record }) => record.attrUpdateInfo)
    .filter(({ attrType }) => attrType === Const_proto.UpdatePlayerAttrType.UPDATE_HEROIC_DATA)
    .map(({ value }) => JSON.parse(value).times);

test("On the spirit battlefield, attacks recover with time, damage is ranked, and places are paid by mail", async () => {
  expect(await client.ask(code.HEROIC_BOSS_DATA_C, {})).toMatchObject({ playerInfo: null });
  accountOf("ghost")!.info.level = heroicRules.needLv;
  waitUntil(14.99);
  await expect(attack()).rejects.toEqual(refusal(ReturnCode.notYet));
  expect(await ranking()).toMatchObject({ RankInfo: [], SelfRank: 0 });

  waitUntil(15);
  const early = (await ranking()).RankInfo;
  expect(early.length).toBeGreaterThan(10);
  const { playerInfo } = await client.ask(code.HEROIC_BOSS_DATA_C, {});
  // The player has got some attacks back since the login.
  const held = playerInfo!.remainTimes;
  expect(held).toBeGreaterThanOrEqual(heroicRules.beginTimes);

  let damage = 0;
  for (let left = held - 1; left >= 0; left--) {
    const reply = await attack();
    expect(reply.playerInfo.remainTimes).toBe(left);
    expect(reply.rewardInfo.ShowItems).not.toEqual([]);
    damage += Number(reply.bossInfo.damage);
  }
  await expect(attack()).rejects.toEqual(refusal(ReturnCode.noMoreToday));
  expect(await ranking()).toMatchObject({ selfScore: damage });
  const [first] = early;
  const { jsonInfo } = await client.ask(NetConst.GW_CLIENT_HEROIC_REPORT, {
    m_nReqPlayerId: first!.PlayerId,
  });
  expect((jsonInfo as BattleReport).team1!.nickname).toBe(first!.Name);

  moveClock(heroicRules.recoveryCd);
  expect((await attack()).playerInfo.remainTimes).toBe(0);
  expect(attacksTold().slice(-2)).toEqual([1, 0]);

  const { SelfRank } = await ranking();
  waitUntil(5);
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  expect(Mails.filter(({ MailId }) => MailId === 100)).toMatchObject([{ Params: [String(SelfRank)] }]);
  expect(await ranking()).toMatchObject({ RankInfo: [], SelfRank: 0, selfScore: 0 });
});

test("Heroes deal extra damage if the spirit fears their camp, their job or both", () => {
  const { HOOK_BATTLE, YING_LING_ZHAN_CHANG } = FightTypeEnum;
  const gains = inhabitants().flatMap((one) => {
    const [usual, feared] = [HOOK_BATTLE, YING_LING_ZHAN_CHANG].map(
      (type) => sideOfIds(one, storedLineup(one, HOOK_BATTLE), type).combatants,
    );
    return feared!.map(({ strength }, index) => (strength.dam - usual![index]!.strength.dam).toFixed(2));
  });
  expect([...new Set(gains)].sort()).toEqual(["0.00", "0.30", "0.60"]);
});
