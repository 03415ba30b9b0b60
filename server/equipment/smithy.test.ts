/*
 * Plays a player's smithy requests against a running server and checks the goods, levels and fight
 * values that result. All tests share one client that joins once, and they run in order, so goods
 * and levels carry over from one to the next. Goods are added by chat commands, results are read
 * back through the bag request, through pushes or from a fight report.
 */
import { beforeAll, expect, test } from "vitest";
import { itemEquipEnchant } from "#assets/tables/itemEquipEnchant.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { code } = HP_proto;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "smith");
});

async function countOf(id: number): Promise<number> {
  const { itemInfos } = await client.ask(code.GET_BAG_C, {});
  // An item that is missing from the answer counts as zero, so that a used-up item and one never
  // owned compare alike.
  return itemInfos.find(({ itemID }) => itemID === id)?.count ?? 0;
}

test("Three pieces of equipment and gold make a better one, singly or for a whole part at once", async () => {
  // A new player has four of the first weapon.
  await client.say("s_add_30000_40101_6");
  // CompoundType 1 makes a stated number of one item, here the second weapon out of the first.
  const compose = (compoundNum: number) =>
    client.ask(code.EQUIP_NEW_COMPOUND_C, { CompoundType: 1, EquipId: 40_102, compoundNum });
  // With the six added the player has ten pieces, but four new weapons would take twelve.
  await expect(compose(4)).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(compose(-1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await compose(1);
  // One weapon used three of the ten pieces, which leaves seven.
  expect([await countOf(40_101), await countOf(40_102)]).toEqual([7, 1]);
  await client.ask(code.EQUIP_NEW_COMPOUND_C, { CompoundType: 2, part: 1 });
  // The request for the whole part works upwards in a chain. Seven first weapons give two second
  // ones and leave one. Those two and the one made before are three, which become a single third
  // weapon.
  expect([await countOf(40_101), await countOf(40_102), await countOf(40_103)]).toEqual([1, 0, 1]);
  // Now one first and one third weapon are left. No level has three pieces, so nothing can be
  // made.
  await expect(client.ask(code.EQUIP_NEW_COMPOUND_C, { CompoundType: 2, part: 1 })).rejects.toThrow(
    new Refusal(ReturnCode.notEnough),
  );
});

test("Remodelling raises the track with the lowest level, or the first of several equal ones", async () => {
  const remodel = () => client.ask(NetConst.GW_CLIENT_ITEM_EQUIPENCHANT, { m_nData: 0 });
  await expect(remodel()).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await client.say("s_add_30000_2026_1000");
  for (let times = 0; times < 5; times++) await remodel();
  const { attrUpdateInfo } = client.pushed(code.PUSH_PLAYER_ATTR_CHANGE)!;
  // The first four calls bring each track to level 1. The fifth finds them all equal and raises
  // track 3, so the first track in the server's order is not track 1.
  expect(JSON.parse(attrUpdateInfo[0]!.value)).toEqual({ 1: 1, 2: 1, 3: 2, 4: 1 });
  // The fifth step starts from level 1 and is paid by the second row, so the sum below holds only
  // while the first two rows cost the same.
  const price = itemEquipEnchant.rows[0]!.cost[0]![2];
  expect(await countOf(2026)).toBe(1000 - 5 * price);
});

test("Remodelled equipment strengthens every hero in fights", async () => {
  const lifeIn = async () => {
    const { battleInfo } = await client.ask(code.MAIN_FB_FIGHT_C, {});
    const { roleArr1 } = JSON.parse(battleInfo!.infos) as BattleReport;
    return roleArr1.map(({ hpMax }) => hpMax);
  };
  const before = await lifeIn();
  // The levels of the test before are 1, 1, 2 and 1. Three calls lift the lower tracks to 2 and
  // the fourth lifts track 3 to 3, so each track ends one level higher than in the first fight.
  for (let times = 0; times < 4; times++)
    await client.ask(NetConst.GW_CLIENT_ITEM_EQUIPENCHANT, { m_nData: 0 });
  const after = await lifeIn();
  expect(after.every((life, index) => life > before[index]!)).toBe(true);
});
