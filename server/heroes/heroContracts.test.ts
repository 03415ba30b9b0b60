/*
 * Tests hero contracts through a real client: signing, fighting in another form, returning, expiry
 * and the longer terms of the super monthly card. The tests share one player and one hero, so
 * contracts and free signings carry over from one to the next, and later tests move the clock to
 * reach a new week.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { FightTypeEnum } from "#declarations/battle.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";

const server = useServer();
let client: TestClient;
let own: string;
beforeAll(async () => {
  client = await TestClient.join(server.port, "patron");
  await client.say("s_addCard_10505_1_1_5");
  own = client.pushed(HP_proto.code.CARD_INFO_SYNC_S)!.CardInfos.at(-1)!.Id;
});
afterEach(() => void vi.restoreAllMocks());

/**
 * Reads the newest contract push, whose value is the whole contract state as JSON.
 */
const contracts = () => {
  const { attrUpdateInfo } = client.pushes.findLast(({ record }) =>
    record.attrUpdateInfo?.some(
      ({ attrType }: any) => attrType === Const_proto.UpdatePlayerAttrType.UPDATE_HERO_CONSTRACT,
    ),
  )!.record;
  return JSON.parse(attrUpdateInfo[0].value);
};
const offer = async () => (await client.ask(NetConst.GW_LIST_WEEK_HERO_CONSTRACT, {})).vecHeroID[0]!;
const sign = (nTargeHeroID: number, nDays = 1) =>
  client.ask(NetConst.GW_HERO_CONSTRACT, { nType: 1, nCardID: own, nTargeHeroID, nDays });
const formInFight = async () => {
  const { battleInfo } = await client.ask(HP_proto.code.MAIN_FB_FIGHT_C, {});
  return JSON.parse(battleInfo!.infos).roleArr1[0].heroID;
};

test("A contract lets a hero fight in the form of the week's hero until it is returned", async () => {
  const key = `1000_${FightTypeEnum.HOOK_BATTLE}`;
  // Puts the hero first in the lineup, which is the place that formInFight reads.
  await client.ask(HP_proto.code.SET_SETTING_C, { key, value: `${own},0,0,0,0,0,0` });
  const target = await offer();
  // Without the card, one day is the longest term.
  await expect(sign(target, 2)).rejects.toThrow();
  await expect(sign(10_101)).rejects.toThrow();
  expect(await formInFight()).toBe(10_505);
  await sign(target);
  expect(contracts()).toMatchObject({
    contractMap: { 0: { sourceCardID: own, targetHeroID: target } },
    freeTimes: 1,
  });
  expect(await formInFight()).toBe(target);
  const leave = client.ask(HP_proto.code.CARD_RESOLVE_C, { cardIds: [own] });
  await expect(leave).rejects.toThrow(new Refusal(ReturnCode.hasContract));
  await client.ask(NetConst.GW_HERO_CONSTRACT_RETUEN, { nIndex: 0 });
  expect(contracts().contractMap).toEqual({});
  // Returning a contract does not give the free signing of the week back.
  await expect(sign(target)).rejects.toThrow();
});

test("Each week offers another hero for contracts, and a contract ends after its last day", async () => {
  const before = await offer();
  // The argument still reads the real clock, because a new spy calls through. The clock then
  // stands still a week ahead.
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 7 * 86_400_000);
  const next = await offer();
  expect(next).not.toBe(before);
  await sign(next);
  // Adds a day to the mocked time, so it is now eight days ahead. Any request is enough to end the
  // contract, as contracts are settled after each one.
  vi.mocked(Date.now).mockReturnValue(Date.now() + 86_400_000);
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(contracts().contractMap).toEqual({});
});

test("With the super monthly card, a contract can last for the rest of the week", async () => {
  // On a Monday all seven days of the week are left, so seven days are accepted and eight are not.
  const aMonday = Date.parse("2030-01-07T12:00+08:00");
  vi.spyOn(Date, "now").mockReturnValue(aMonday);
  // Drops earlier pushes, so that the wait below can only be ended by a notification that follows
  // the order.
  client.pushes.length = 0;
  await client.ask(HP_proto.code.SHOP_ORDER_C, { GoodsId: "102" });
  await vi.waitFor(() => expect(client.pushed(HP_proto.code.DATA_NOTIFY_S)).toBeDefined(), 3000);
  const target = await offer();
  await expect(sign(target, 8)).rejects.toThrow();
  await sign(target, 7);
  expect(contracts()).toMatchObject({ contractMap: { 0: { endTime: aMonday / 1000 + 7 * 86_400 } } });
});
