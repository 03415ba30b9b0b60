/*
 * Tests cores, chips and locks through requests of a single client to a running server. The tests
 * share the bag that is filled at the start, so the expected counts depend on their order and on
 * what earlier tests have used. Each test makes its own hero, and compares the additions last
 * pushed and the bag with what the request should have changed.
 */
import { beforeAll, expect, test } from "vitest";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { code } = HP_proto;
const stones = 2005;
const [firstCore, secondCore] = [101_001, 101_002];
const wear = 1;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "collector");
  await client.say(`s_add_30000_${firstCore}_20`);
  await client.say(`s_add_30000_${stones}_100`);
  await client.say("s_add_10000_1002_9000000");
  await client.say("s_add_10000_1014_900000");
});

async function countOf(id: number): Promise<number> {
  const { itemInfos } = await client.ask(code.GET_BAG_C, {});
  // The bag doesn't list items that the player lacks, so these count as 0.
  return itemInfos.find(({ itemID }) => itemID === id)?.count ?? 0;
}

async function newHero(): Promise<string> {
  await client.say("s_addCard_10302_1_1_4");
  // The newest push is taken to be the new hero, so nothing else may push heroes in between.
  const last = client.pushes.findLast(({ id }) => id === code.CARD_INFO_SYNC_S)!;
  return last.record.CardInfos[0].Id;
}

/** The core, the chip and the lock of a hero, as last pushed. */
const told = () =>
  client.pushes.findLast(({ id }) => id === Number(NetConst.CL_CARD_UPDATE))?.record.m_vecCards[0];

test("A core rises by consuming other cores, and surplus ones are returned", async () => {
  const CardId = await newHero();
  const feed = (...fed: [id: number, count: number][]) =>
    client.ask(NetConst.GW_CLIENT_CARD_LOOKING_UP, {
      m_nCardIndex: CardId,
      m_vecLookingIndexArr: fed.map(([id]) => id),
      m_vecLookingCountArr: fed.map(([, count]) => count),
    });
  await client.ask(code.EQUIP_NEW_OPR_C, { EquipId: firstCore, CardId, Type: wear });
  expect([told(), await countOf(firstCore)]).toMatchObject([{ id: CardId, looking: firstCore }, 19]);
  // The three refusals differ: 3 cores give too little experience, 20 are more than the 19 in the
  // bag, and a stone is no core at all.
  await expect(feed([firstCore, 3])).rejects.toThrow(new Refusal(ReturnCode.failed));
  await expect(feed([firstCore, 20])).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(feed([firstCore, 4], [stones, 1])).rejects.toThrow(new Refusal(ReturnCode.failed));
  // A count of 0 is dropped, so it doesn't matter that the bag has no second core. Of 19 cores 6
  // are consumed and 2 come back as surplus, which makes 15.
  await feed([firstCore, 6], [secondCore, 0]);
  expect([told().looking, await countOf(firstCore)]).toEqual([secondCore, 15]);
  // If another core takes its place, the first one returns to the bag.
  await client.ask(code.EQUIP_NEW_OPR_C, { EquipId: firstCore, CardId, Type: wear });
  expect([await countOf(firstCore), await countOf(secondCore)]).toEqual([14, 1]);
});

test("A grown hero has a chip that can be raised, changed and reset", async () => {
  const id = await newHero();
  const m_nCardIndex = id;
  const open = () => client.ask(NetConst.GW_CLIENT_CARD_DEGM_START, { m_nCardIndex });
  const raise = () => client.ask(NetConst.GW_CLIENT_CARD_DEGM_UP, { m_nCardIndex, m_nIsLock: 1 });
  const keep = () => client.ask(NetConst.GW_CLIENT_CARD_DEGM_CLEAR_YES, { m_nCardIndex });
  await expect(open()).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Eight requests for 5 levels each, with the step up before the fifth, when the hero has reached
  // level 21.
  for (let level = 1; level < 40; level += 5) {
    if (level === 21) await client.ask(code.CARD_STEPS_UP_C, { OprCardId: id });
    await client.ask(code.CARD_LV_UP_C, { OprCardId: id, num: 5 });
  }
  await open();
  // The first type is random, so it is read here and not expected as a fixed number.
  const { gemType } = told();
  await raise();
  await raise();
  // Opening gives level 1, and two raises lead to level 3 for 15 of the 100 stones. The type stays
  // because the raises lock it.
  expect([told(), await countOf(stones)]).toMatchObject([{ gemLevel: 3, gemType }, 85]);

  // Without an offer there is nothing to accept. The conversion then makes one, but the chip keeps
  // its type until the second call.
  await expect(keep()).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.ask(NetConst.GW_CLIENT_CARD_DEGM_CLEAR, { m_nCardIndex });
  expect(told().gemType).toBe(gemType);
  await keep();
  // This can't fail by chance, because the present type is left out of the draw.
  expect(told().gemType).not.toBe(gemType);

  await client.ask(NetConst.GW_CLIENT_CARD_DEGM_RESET, { m_nCardID: id });
  // The conversion cost 6 stones, so 79 were left, and the reset returns the 15 from the raises.
  expect([told().gemLevel, await countOf(stones)]).toEqual([1, 94]);
});

test("A locked hero cannot be dismissed, and a dismissed hero's core returns to the bag", async () => {
  const id = await newHero();
  await client.ask(code.EQUIP_NEW_OPR_C, { EquipId: firstCore, CardId: id, Type: wear });
  // Counted after the core was put on, so the one more at the end is the core that came back.
  const before = await countOf(firstCore);
  const lock = (m_nIsLock: number) =>
    client.ask(NetConst.GW_CLIENT_BAG_CARDLOCK, { m_nCardIndex: id, m_nIsLock });
  const dismiss = () => client.ask(code.CARD_RESOLVE_C, { cardIds: [id] });
  await lock(1);
  await expect(dismiss()).rejects.toThrow(new Refusal(ReturnCode.failed));
  await lock(0);
  await dismiss();
  expect(await countOf(firstCore)).toBe(before + 1);
});
