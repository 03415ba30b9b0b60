/*
 * Tests wearing, recasting and refining medals through a connected client, and compares the power
 * computed by the game's own services with the server's. The tests share one client and one
 * account, so medals and pushes pile up from test to test. For this reason they compare with
 * counts or values taken shortly before, not with fixed totals. What the client knows about medals
 * is rebuilt from the pushes it received.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { card } from "#assets/tables/card.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import type { RuneInfo } from "#schema/Rune_proto.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { heroesOf } from "#server/heroes/heroes.ts";

const { code } = HP_proto;
const wear = 1;
const takeOff = 2;

const server = useServer();
let client: TestClient;
// The game's services and a user with empty data have to exist before a hero's power can be
// computed on the client's side.
beforeAll(async () => {
  client = await TestClient.join(server.port, "collector");
  services.setup();
  MyData.user = Object.assign(new UserData(), { json: {} });
});

/** The medals by their ids, as known from the pushes. */
function medals(): RuneInfo[] {
  // Replays the pushes in order. A map keeps an updated entry at its old position, so new medals
  // are always at the end, which newMedals and the last test rely on.
  const known = new Map<string, RuneInfo>();
  for (const { id, record } of client.pushes) {
    if (id !== code.RUNE_SYNC_S) continue;
    for (const medal of record.RuneInfo as RuneInfo[]) {
      if (record.isDel) known.delete(medal.id);
      else known.set(medal.id, medal);
    }
  }
  return [...known.values()];
}
/**
 * Gives 0 for a medal in the bag and undefined for one that is gone.
 */
const partOf = (id: string) => medals().find((medal) => medal.id === id)?.part;

async function newMedals(defId: number, count: number): Promise<string[]> {
  // Counted before the command, so that the slice holds just the medals it added.
  const before = medals().length;
  await client.say(`s_add_70000_${defId}_${count}`);
  return medals()
    .slice(before)
    .map(({ id }) => id);
}

async function newHero(star: number): Promise<string> {
  // Takes the first card that can have this many stars. The hero starts at level 1, too low for
  // the first place.
  const { id } = card.rows.find(({ type, maxStar }) => type && maxStar >= star)!;
  await client.say(`s_addCard_${id}_1_1_${star}`);
  return (client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos as CardInfo[])[0]!.Id;
}

/** The power of a hero, computed like in the game. */
function shownPower(id: string): number {
  // The last push of heroes must contain this one, so call it after a change to the hero.
  const info = (client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos as CardInfo[]).find((hero) => hero.Id === id);
  NewCardService.instance.cardServerDatas.set(id, info!);
  NewCardService.instance.getServerCardInfo(info!);
  return NewCardService.instance.getCardDataById(id)!.power;
}

/** The power of all heroes, computed by the server. */
function playerPower(): number {
  const changes = client.pushes
    .filter(({ id }) => id === code.PUSH_PLAYER_ATTR_CHANGE)
    .map(({ record }) => record.attrUpdateInfo[0])
    .filter(({ attrType }) => attrType === Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_DATA);
  // The value is a list in JSON, with the power at index 5. The last push counts.
  return JSON.parse(changes.at(-1)!.value)[5];
}

test("Heroes wear medals only in unlocked places, and client and server compute the same power", async () => {
  const cardId = await newHero(7);
  const [first, second, rainbow] = [...(await newMedals(5, 2)), ...(await newMedals(6, 1))] as [
    string,
    string,
    string,
  ];
  const bare = [shownPower(cardId), playerPower()] as const;
  const change = (runeId: string, part: number, opType = wear) =>
    client.ask(code.RUNE_EQUIP_C, { cardId, runeId, part, opType });
  // Compares gains instead of totals, because the server's number includes the other heroes.
  const expectSameGain = () => expect(playerPower() - bare[1]).toBe(shownPower(cardId) - bare[0]);

  // The first place needs level 100, while the second is open to a hero with seven stars.
  await expect(change(first, 1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await change(first, 2);
  expectSameGain();
  expect(shownPower(cardId)).toBeGreaterThan(bare[0]);
  // The place is taken, so the medal worn there goes back to the bag and its part becomes 0.
  await change(rainbow, 2);
  expectSameGain();
  expect([partOf(first), partOf(rainbow)]).toEqual([0, 2]);
  // A medal that is worn already can't be put on again, even in the same place.
  await expect(change(rainbow, 2)).rejects.toThrow(new Refusal(ReturnCode.failed));

  await client.say("s_add_30000_2024_100");
  await client.ask(code.RUNE_RECAST_C, { runeId: rainbow, isLuck: 0, chooseSkillId: 0 });
  // Recasting only stores a proposal in the temporary fields. It is kept here to compare it with
  // the medal after the replacement.
  const rolled = medals().find(({ id }) => id === rainbow)!;
  await client.ask(code.RUNE_RECAST_REPLACE_C, { runeId: rainbow, oprType: 1 });
  expect(medals().find(({ id }) => id === rainbow)).toMatchObject({
    AttributeData: rolled.TempAttributeData,
    skillIds: rolled.tempSkillIds,
    TempAttributeData: [],
  });
  expectSameGain();

  await change(rainbow, 2, takeOff);
  expect([shownPower(cardId), playerPower()]).toEqual(bare);
  await change(second, 2);
  // The hero is consumed while wearing the medal, which must survive and return to the bag.
  await client.ask(code.CARD_RESOLVE_C, { cardIds: [cardId] });
  expect(partOf(second)).toBe(0);
});

test("A medal returns to the bag when the hero's place for it closes", async () => {
  const cardId = await newHero(5);
  const hero = heroesOf(everybody()[0]!).byId.get(cardId)!;
  const [runeId] = await newMedals(5, 1);
  // Changes the server's hero directly to open the first place. Rebirth lowers the level again,
  // and with it the place closes. Five stars are too few for the second place.
  hero.LvDefId = 100;
  await client.ask(code.RUNE_EQUIP_C, { cardId, runeId: runeId!, part: 1, opType: wear });
  expect(partOf(runeId!)).toBe(1);
  await client.ask(code.CARD_REBIRTH_C, { OprCardId: cardId });
  expect([partOf(runeId!), hero.RuneInfo]).toEqual([0, []]);
});

test("Refining medals gives a better one or loses one of them, and many refinements earn a gift", async () => {
  const five = await newMedals(3, 5);
  const refine = (runeIds: string[]) => client.ask(code.RUNE_COMPOUND_C, { runeIds });
  await expect(refine(five)).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await client.say("s_add_30000_20031_1000");
  // The same medal named twice does not count as two.
  await expect(refine([five[0]!, five[0]!])).rejects.toThrow(new Refusal(ReturnCode.failed));
  await expect(refine([five[0]!, (await newMedals(2, 1))[0]!])).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );

  // A throw of 99 out of 100 makes refining fail, and 0 makes it succeed.
  const luck = vi.spyOn(Math, "random").mockReturnValue(0.99);
  expect(await refine(five.slice(0, 2))).toEqual({ runeId: 0 });
  // Of the two medals, the last one is lost.
  expect(five.map(partOf)).toEqual([0, undefined, 0, 0, 0]);
  luck.mockReturnValue(0);
  const before = medals().length;
  expect(await refine([five[0]!, ...five.slice(2)])).toEqual({ runeId: 4 });
  // Four medals are used up and one is gained.
  expect(medals()).toHaveLength(before - 3);
  luck.mockRestore();

  // The value so far is 20 × 3 × 1 for the failure and 20 × 3 × 4 for the success, 300 in total,
  // and a gift costs 1000.
  await expect(client.ask(code.RUNE_EXCHANGE_C, {})).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  // Each success with five medals of quality 5 adds 20 × 5 × 5 = 500, so two of them lift the
  // value from 300 to 1300.
  for (let times = 0; times < 2; times++) await refine(await newMedals(5, 5));
  const { runeId } = await client.ask(code.RUNE_EXCHANGE_C, {});
  expect(medals().at(-1)!.defId).toBe(runeId);
});
