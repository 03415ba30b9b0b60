/*
 * Checks the blood dungeon in two ways: the star rules on hand-made battle reports, and the
 * stages, boxes and ranking through a client that talks to a running test server. The second test
 * is one long story, so its order matters. The dungeon is still locked at first, then opened, then
 * refused for want of a lineup, and only after armOne are stages won.
 */
import { beforeAll, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { starsOf } from "./bloodDungeon.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";

const { code } = HP_proto;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "diver");
});

test("In the blood dungeon, stars depend on the lineup, the rounds and the survivors", () => {
  // factsOf skips roles whose heroID is not in the card table, so the report needs real ids. With
  // type 2 for each, the three heroes also share one job.
  const ofCamp = (camp: number) => card.rows.find((row) => row.type === 2 && row.camp === camp)!.id;
  // The lives belong to positions 0, 1 and 2. With hpMax 200, a life of 102 is a share of 51
  // percent.
  const fight = (rounds: number, ...lives: number[]) =>
    ({
      roleArr1: [ofCamp(1), ofCamp(1), ofCamp(3)].map((heroID, pos) => ({ heroID, pos, hpMax: 200 })),
      endHp: lives.map((hp, pos) => ({ pos, hp })),
      rounds,
    }) as unknown as BattleReport;
  // Eight rounds, nobody dead, a lowest share of 51 percent, two heroes of camp 1 and one of camp
  // 3.
  const good = fight(8, 200, 102, 160);
  expect(starsOf("1_1001,2_2011,3_3001", good)).toEqual([1, 2, 3]);
  expect(starsOf("1_1001,2_2021,3_3004", good)).toEqual([1]);
  expect(starsOf("1_2111,2_2123,3_2112", good)).toEqual([3]);
  expect(starsOf("1_2222,2_2312,3_2391", good)).toEqual([1, 3]);
  expect(starsOf("1_3101,2_3201,3_3202", good)).toEqual([1, 2]);
  expect(starsOf("1_3101,2_3204", fight(3, 0, 200, 200))).toEqual([2]);
});

test("Blood dungeon stages are won in order, ten a day, and their stars unlock boxes", async () => {
  const challenge = (dupCid: number) => client.ask(code.BLOOD_DUNGEON_CHALLENGE_C, { dupCid });
  const data = () => client.ask(code.BLOOD_DUNGEON_DATA_C, {});
  const claim = (star: number) => client.ask(code.BLOOD_DUNGEON_DRAW_GROUP_C, { dupGroupCid: 1, star });
  expect(await data()).toMatchObject({ status: 2 });
  await expect(challenge(10_001)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.say("s_add_10000_1004_99999999");
  await client.ask(code.SET_SETTING_C, { key: "1000_604", value: "0,0,0,0,0,0,0" });
  await expect(challenge(10_001)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The refused challenge has not used up an attempt, because attempts are counted after the
  // fight.
  expect(await data()).toMatchObject({ status: 1, playerInfo: { remainTimes: 10, nodes: [], groups: [] } });
  await expect(challenge(10_002)).rejects.toThrow(new Refusal(ReturnCode.failed));

  await armOne();
  const rewards = [];
  for (let stage = 10_001; stage <= 10_010; stage++) {
    const { nodeItem, rewardInfo } = await challenge(stage);
    // The other stars depend on how the fight went, so just star 1 is required.
    expect(nodeItem).toMatchObject({ dupCid: stage, stars: expect.arrayContaining([1]) });
    rewards.push(rewardInfo!.ShowItems.length);
  }
  expect(rewards).toEqual(Array.from({ length: 10 }, () => 2));
  // Stage 10_011 is next in order, but the ten attempts are spent. Repeating a won stage still
  // works, without a reward.
  await expect(challenge(10_011)).rejects.toThrow(new Refusal(ReturnCode.failed));
  const again = await challenge(10_001);
  expect([again.remainTimes, again.rewardInfo]).toEqual([0, null]);

  await expect(claim(30)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Ten stages with at least one star each reach the 10 stars for this box, however the fights
  // went.
  const { dupGroupItem, rewardInfo } = await claim(10);
  expect(dupGroupItem).toEqual({ dupGroupCid: 1, boxes: [10] });
  expect(rewardInfo!.ShowItems.map(({ ItemId, ItemCount }) => [ItemId, ItemCount])).toEqual([
    [20_044, 5],
    [20_043, 25],
  ]);
  await expect(claim(10)).rejects.toThrow(new Refusal(ReturnCode.failed));
  const { playerInfo } = await data();
  const stars = playerInfo!.nodes.reduce((sum, node) => sum + node.stars.length, 0);
  expect(await client.ask(code.PROF_RANK_LIST_C, { ProfType: 21 })).toMatchObject({
    SelfRank: 1,
    selfScore: stars,
    RankInfo: [{ Name: "diver", Rank: 1, FightValue: stars }],
  });
});

/** Makes a strong lineup. Its first hero wears the best blood weapons. */
async function armOne(): Promise<void> {
  const hero = card.rows.find(({ isPaticle }) => isPaticle === 2)!;
  await client.say(`s_addCard_${hero.id}_5_1_${hero.maxStar}`);
  const heroes = client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
  const cardId = heroes[0]!;
  for (const part of [1, 2, 3, 4]) {
    await client.say(`s_add_40000_${8_100_000 + part}_1`);
    const { bloodEquipId } = client.pushed(code.BLOOD_EQUIP_ADD_S)!.equips[0]!;
    await client.ask(code.BLOOD_EQUIP_DRESS_C, { bloodEquipId, cardId, type: 1 });
  }
  // Two zeros after the five hero ids fill the seven entries of the setting.
  await client.ask(code.SET_SETTING_C, { key: "1000_604", value: `${heroes.join()},0,0` });
}
