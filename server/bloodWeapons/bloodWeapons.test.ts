/*
 * Runs the game's own client services next to a test server and checks that both arrive at the
 * same power. The client's pushes are fed into those services by follow, after which ownPower can
 * be compared with toldPower. The tests share one client and its services, so later tests find the
 * heroes and weapons of earlier ones. They also cover the refusals and the blood weapon summon.
 */
import { beforeAll, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { BloodWeaponService, Dress } from "#bloodWeapons/weapons/BloodWeaponService.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { services } from "#shell/start/services.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { code } = HP_proto;
/**
 * These three pushes all carry their weapons in equips, so follow can treat them alike.
 */
const weaponPushes: number[] = [
  code.BLOOD_EQUIP_SYNC_S,
  code.BLOOD_EQUIP_ADD_S,
  code.BLOOD_EQUIP_LIST_SYNC_S,
];

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  services.setup();
  client = await TestClient.join(server.port, "smith");
});

const hero = card.rows.find(({ type, initStar }) => type && initStar === 5)!.id;

/** The player's power as last sent by the server. */
let toldPower = 0;

/** Stores the pushes in the same way and order as the game. */
function follow(): void {
  // Emptying the list makes sure that each push is applied once. The order must be kept, because a
  // hero's strength is computed from the weapons stored before it.
  for (const { id, record } of client.pushes.splice(0)) {
    if (weaponPushes.includes(id)) BloodWeaponService.instance.updateBloodEquips(record.equips, 0);
    if (id === code.CARD_INFO_SYNC_S)
      for (const hero of record.CardInfos as CardInfo[]) {
        NewCardService.instance.cardServerDatas.set(hero.Id, hero);
        NewCardService.instance.getServerCardInfo(hero);
      }
    if (id !== code.PUSH_PLAYER_ATTR_CHANGE) continue;
    for (const { attrType, value } of record.attrUpdateInfo)
      if (attrType === Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_DATA) toldPower = JSON.parse(value)[5];
  }
}

/** Computes the power in the same way as the game. */
function ownPower(): number {
  const powers = NewCardService.instance.getCards().map(({ power }) => power);
  // Only the six strongest heroes count. A seventh adds nothing, however strong it is.
  return powers.sort((a, b) => b - a).reduce((sum, power, index) => (index < 6 ? sum + power : sum), 0);
}

const weapons = () => [...BloodWeaponService.instance.equips.values()];
const add = (kind: number, id: number, count: number) => client.say(`s_add_${kind}_${id}_${count}`);

test("Client and server compute the same power for blood weapons, their refinements and suits", async () => {
  // Qualities are random, so 300 weapons for each of the four parts are added to find one of
  // quality 3 for each. Together they make the 1200 weapons that are expected in the bag later.
  for (const part of [1, 2, 3, 4]) await add(40_000, 3_050_000 + part, 300);
  await client.say(`s_addCard_${hero}_2_1_9`);
  follow();
  const [first, second] = NewCardService.instance.getCards().filter(({ star }) => star === 9);
  // The power before any weapon is worn. It must come back once all are taken off.
  const without = ownPower();
  const best = [1, 2, 3, 4].map((part) => weapons().find((one) => one.part === part && one.quality === 3)!);
  const dress = (id: string, cardId: string, type: Dress) =>
    client.ask(code.BLOOD_EQUIP_DRESS_C, { bloodEquipId: id, cardId, type });
  const powers: number[] = [];
  // Pushes must be applied first, or both powers would be those before the last request.
  const check = () => {
    follow();
    expect(ownPower()).toBe(toldPower);
    powers.push(toldPower);
  };
  for (const { id } of best) {
    await dress(id, first!.id, Dress.wear);
    check();
  }
  // Without duplicates and in ascending order, the list is unchanged only if each weapon raised
  // the power.
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));

  const refined = best[0]!.id;
  // Enough goods for twenty refinements, each with the extra price for one locked place.
  await add(10_000, 1002, 100_000_000);
  await add(10_000, 1001, 10_000);
  await add(30_000, 20_044, 9000);
  // Places count from 0, so this is the second attribute, which stays locked in all the
  // refinements.
  const kept = BloodWeaponService.instance.getEquipById(refined)!.refineData!.attrs[1]!;
  for (let time = 0; time < 20; time++)
    await client.ask(code.BLOOD_EQUIP_REFINE_C, { bloodEquipId: refined, lockedPoses: [1] });
  follow();
  // Refined attributes wait in unSaveAttrs and must not change the power until they are saved.
  expect(ownPower()).toBe(powers.at(-1));
  const { refineData } = await client.ask(code.BLOOD_EQUIP_REFINE_SAVE_C, { bloodEquipId: refined });
  check();
  // The locked place keeps its kind, but its value is rolled again, so only defId is compared.
  expect(refineData).toMatchObject({ refineTime: 20, unSaveAttrs: [], attrs: [{}, { defId: kept.defId }] });

  // The other hero takes over a weapon, so a better one is in the bag again.
  await dress(refined, second!.id, Dress.wear);
  check();
  expect(BloodWeaponService.instance.getEquipById(refined)!.cardId).toBe(second!.id);
  // Taking off ignores the hero id, so it can be empty. The first weapon is by now worn by the
  // second hero and comes off in the same way.
  for (const { id } of best) await dress(id, "", Dress.takeOff);
  check();
  expect([powers.at(-1), BloodWeaponService.instance.getEquipByUnDress().length]).toEqual([without, 1200]);

  // When a hero is consumed, its weapons are not lost.
  await dress(refined, second!.id, Dress.wear);
  await client.ask(code.CARD_RESOLVE_C, { cardIds: [second!.id] });
  follow();
  expect(BloodWeaponService.instance.getEquipById(refined)!.cardId).toBe("");
});

test("Blood weapons need a hero with nine stars, and refining them needs materials", async () => {
  await client.say(`s_addCard_${hero}_1_1_8`);
  follow();
  const low = NewCardService.instance.getCards().find(({ star }) => star === 8)!;
  // Comes from the weapons of the test before. It also serves below as a weapon that the other
  // player does not own.
  const [weapon] = weapons().filter(({ refineData }) => refineData);
  const bloodEquipId = weapon!.id;
  await expect(
    client.ask(code.BLOOD_EQUIP_DRESS_C, { bloodEquipId, cardId: low.id, type: Dress.wear }),
  ).rejects.toThrow(new Refusal(ReturnCode.failed));
  const poor = await TestClient.join(server.port, "poor");
  await poor.say("s_add_40000_1050001_300");
  const equips = poor.pushed(code.BLOOD_EQUIP_ADD_S)!.equips;
  // The weapon must have attributes. Without them, refining would be refused before the materials
  // are even looked at.
  const own = equips.find(({ refineData }) => refineData)!.bloodEquipId;
  await expect(poor.ask(code.BLOOD_EQUIP_REFINE_C, { bloodEquipId: own, lockedPoses: [] })).rejects.toThrow(
    "3",
  );
  // Weapons are looked up among the player's own, so an id of someone else is refused like an
  // unknown one.
  await expect(poor.ask(code.BLOOD_EQUIP_REFINE_SAVE_C, { bloodEquipId })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
});

test("The blood weapon summon stores wishes, takes gold bars if tickets run short, and opens each box once", async () => {
  const draw = (drawType: number, isTen: number, cardId = "") =>
    client.ask(code.DRAW_C, { drawType, isTen, cardId, isFree: 0, campId: 0 });
  const state = () => client.pushed(code.DRAW_INFO_SYNC_S)!.DrawInfo!;
  // One ticket too few for ten draws. The draws must then take gold bars only and leave all nine
  // tickets.
  await add(30_000, 20_045, 9);
  await add(10_000, 1001, 10_000);
  // Four places, where 0 leaves a place empty.
  await draw(14, 0, "13003,0,13008,0");
  expect(state().godEquipIds).toEqual([13_003, 0, 13_008, 0]);
  // A wish chosen twice, an id that cannot be wished for, and a list with too few places.
  for (const wrong of ["13003,13003,0,0", "13001,0,0,0", "1"])
    await expect(draw(14, 0, wrong)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Four times ten draws give 40 points, enough for the first box but not for the second.
  for (let time = 0; time < 4; time++) await draw(13, 1);
  const { itemInfos } = await client.ask(code.GET_BAG_C, {});
  expect([state().godEquipIntegral, itemInfos.find(({ itemID }) => itemID === 20_045)?.count]).toEqual([
    40, 9,
  ]);
  await expect(client.ask(code.DRAW_GET_GOD_EQUIP_BOX, { awardId: 270_002 })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await client.ask(code.DRAW_GET_GOD_EQUIP_BOX, { awardId: 270_001 });
  expect(state().godEquipAwards).toEqual([270_001]);
  await expect(client.ask(code.DRAW_GET_GOD_EQUIP_BOX, { awardId: 270_001 })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
});
