/*
 * Tests how heroes grow and are consumed, by sending requests as one client and comparing pushed
 * heroes, bag counts and refusals. All tests share that player, so heroes and materials pile up
 * from test to test. For this reason the tests create their own heroes where they need certain
 * ones, and compare counts with a value read beforehand.
 */
import { beforeAll, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";

const { code } = HP_proto;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "tilda");
});

/** The heroes by their ids, as known from the pushes. */
function heroes(): Map<string, CardInfo> {
  const known = new Map<string, CardInfo>();
  for (const { id, record } of client.pushes) {
    if (id !== code.CARD_INFO_SYNC_S) continue;
    for (const hero of record.CardInfos as CardInfo[]) {
      if (record.isDel) known.delete(hero.Id);
      else known.set(hero.Id, hero);
    }
  }
  return known;
}

const say = (command: string) => client.say(command);
async function add(kind: number, id: number, count: number): Promise<void> {
  await say(`s_add_${kind}_${id}_${count}`);
}

async function countOf(id: number): Promise<number> {
  const { itemInfos } = await client.ask(code.GET_BAG_C, {});
  return itemInfos.find(({ itemID }) => itemID === id)?.count ?? 0;
}

/**
 * The command does not give the new ids back, so they are found by comparing the heroes before and
 * after it.
 */
async function newHeroes(hero: number, count: number, star: number): Promise<string[]> {
  const before = heroes();
  await say(`s_addCard_${hero}_${count}_1_${star}`);
  return [...heroes().keys()].filter((id) => !before.has(id));
}

/**
 * The hero that most tests raise or dismiss, with four stars from the start. The star upgrade test
 * picks its other heroes from the same camp.
 */
const hero = card.rows.find(({ type, initStar, camp }) => type && initStar === 4 && camp === 1)!;

test("A hero's step limits the level, and a rebirth resets both and returns the materials", async () => {
  await add(10_000, 1014, 100_000);
  await add(10_000, 1002, 1_000_000);
  const [id] = await newHeroes(hero.id, 1, 4);
  const OprCardId = id!;
  const levelUp = () => client.ask(code.CARD_LV_UP_C, { OprCardId, num: 5 });
  // Goes from level 1 to 6, 11 and 16. The last request asks for 21 but is cut to 20, the limit of
  // the first step.
  for (let level = 1; level < 20; level += 5) await levelUp();
  expect(heroes().get(OprCardId)).toMatchObject({ LvDefId: 20 });
  await expect(levelUp()).rejects.toThrow(new Refusal(ReturnCode.failed));
  const badges = await countOf(2004);
  await client.ask(code.CARD_STEPS_UP_C, { OprCardId });
  expect([heroes().get(OprCardId)!.StepsDefId, await countOf(2004)]).toEqual([
    hero.stepsDefId + 1,
    badges - 20,
  ]);
  // The new step has a higher limit, and the hero at level 20 has not reached it yet.
  await expect(client.ask(code.CARD_STEPS_UP_C, { OprCardId })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await client.ask(code.CARD_REBIRTH_C, { OprCardId });
  expect(heroes().get(OprCardId)).toMatchObject({ LvDefId: 1, StepsDefId: hero.stepsDefId });
  // The 20 badges that the step cost are back.
  expect(await countOf(2004)).toBe(badges);
});

test("A star upgrade accepts exactly the heroes that it requires, and none from a lineup", async () => {
  const ofCamp = (star: number) =>
    card.rows.findLast(({ type, initStar, camp }) => type && initStar === star && camp === 1)!;
  // Of the four equal heroes, one is raised, two are the right material and one is left over for
  // the wrong attempts.
  const [raised, ...copies] = await newHeroes(hero.id, 4, 4);
  const [copy, ...spare] = copies;
  // The order matters: the five heroes with four stars have to come before the four with three
  // stars.
  const same = [...(await newHeroes(ofCamp(4).id, 5, 4)), ...(await newHeroes(ofCamp(3).id, 4, 3))];
  const ask = (CardCostIds: string[], OtherCardCostSameIds: string[]) =>
    client.ask(code.CARD_STAR_UP_C, {
      OprCardId: raised!,
      CardCostIds,
      OtherCardCostSameIds,
      OtherCardCostUnSameIds: [],
    });
  // In turn: one hero too few, the raised hero as its own material, one hero given twice, a copy
  // too many, another hero in place of a copy, and the right heroes in the wrong order.
  const wrong = [
    [spare, same.slice(1)],
    [[raised!, copy!], same],
    [spare, [...same.slice(0, -1), same.at(-2)!]],
    [copies, same],
    [[copy!, same[0]!], same.slice(1)],
    [spare, same.toReversed()],
  ] as const;
  for (const [own, others] of wrong)
    await expect(ask([...own], [...others])).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Places the leftover copy in a stored lineup, which makes it unavailable although it would fit.
  await client.ask(code.SET_SETTING_C, { key: "1000_101", value: `0,${copy},0,0,0,0,0` });
  await expect(ask([copy!, spare[0]!], same)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await ask(spare, same);
  expect(heroes().get(raised!)!.StarDefId).toBe(hero.starBaseDefId + 1);
  // The whole material is gone from the player's heroes.
  expect([...spare, ...same].filter((id) => heroes().has(id))).toEqual([]);
});

test("Equipment can be worn and exchanged, and returns to the bag when its hero is dismissed", async () => {
  const [id] = await newHeroes(hero.id, 1, 4);
  const CardId = id!;
  await add(30_000, 40_102, 1);
  const worn = () =>
    heroes()
      .get(CardId)!
      .EquipInfo.map(({ equipId }) => equipId);
  await client.ask(code.EQUIP_NEW_OPR_C, { EquipId: 40_101, CardId, Type: 1 });
  expect(worn()).toEqual([40_101]);
  await client.ask(code.EQUIP_NEW_ONE_KEY_C, { cardId: CardId, type: 1 });
  // The better piece has replaced 40101, and the three empty parts were filled from the bag.
  expect(worn().sort()).toEqual([40_102, 40_201, 40_301, 40_401]);
  const before = await countOf(40_102);
  await client.ask(code.CARD_RESOLVE_C, { cardIds: [CardId] });
  // The worn piece came back in addition to those already in the bag.
  expect([heroes().has(CardId), await countOf(40_102)]).toEqual([false, before + 1]);
});

test("Training raises a hero's power, and a reset returns all materials", async () => {
  const [cardId] = await newHeroes(hero.id, 1, 4);
  await add(30_000, 2021, 2000);
  const before = await countOf(2021);
  // A nums of 0 trains once, and any other value up to ten times.
  const train = (nums: number) => client.ask(code.CHIP_INTENSIFY, { cardId: cardId!, holdType: 201, nums });
  const power = () => Number(everybody()[0]!.info.combat);
  const untrained = power();
  await train(0);
  for (let tens = 0; tens < 3; tens++) await train(1);
  // This is training 32 (1 + 3 × 10 + 1). It completes the node, so the progress returns to 0, and
  // each of the 32 trainings has added 8.
  expect(await train(0)).toMatchObject({ holdId: 10_001, holdLv: 0, attr: { value: 32 * 8 } });
  expect(power()).toBeGreaterThan(untrained);
  // After the first node, the training depends on the hero's level.
  await expect(train(0)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.ask(code.CHIP_RESET, { cardId: cardId!, holdType: 201 });
  // The count was read before the first training, so equality shows that nothing spent was lost.
  expect([await countOf(2021), power()]).toEqual([before, untrained]);
  // There is nothing to reset.
  await expect(client.ask(code.CHIP_RESET, { cardId: cardId!, holdType: 201 })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
});

test("Ten trainings at once stop at a node if the hero's level does not unlock the next one", async () => {
  const [cardId] = await newHeroes(hero.id, 1, 4);
  await add(10_000, 1014, 1_000_000);
  await add(10_000, 1002, 1_000_000);
  await add(30_000, 2021, 5000);
  for (let level = 1; level < 20; level += 5)
    await client.ask(code.CARD_LV_UP_C, { OprCardId: cardId!, num: 5 });
  const train = (nums: number) => client.ask(code.CHIP_INTENSIFY, { cardId: cardId!, holdType: 201, nums });
  // Thirty trainings leave two until the node at 32.
  for (let tens = 0; tens < 3; tens++) await train(1);
  const before = await countOf(2021);
  expect(await train(1)).toMatchObject({ holdId: 10_001, holdLv: 0 });
  // Ten were asked for, but only two were done and paid for, at 50 each.
  expect(await countOf(2021)).toBe(before - 2 * 50);
});

test("A handbook reward can be claimed once, and room for more heroes can be bought", async () => {
  const { cardIds } = client.pushed(code.CARD_AWARAD_S)!;
  await client.ask(code.CARD_AWARD_GET_C, { cardId: cardIds[0]! });
  expect(client.pushed(code.CARD_AWARAD_S)!.getAwardIds).toEqual([cardIds[0]]);
  // The same reward again is refused.
  await expect(client.ask(code.CARD_AWARD_GET_C, { cardId: cardIds[0]! })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await client.ask(code.CARD_GRID_BUY_C, {});
  const changes = client.pushed(code.PUSH_PLAYER_ATTR_CHANGE)!.attrUpdateInfo;
  // The matcher ignores the order and further entries of the pushed list.
  expect(JSON.parse(changes.at(-1)!.value)).toEqual(expect.arrayContaining(["tilda", 65, 1]));
});

test("Only heroes below the strongest ones can use resonance cells, and they cannot be dismissed there", async () => {
  const cells = () => client.pushed(code.RESONANCE_CELL)!;
  const best = cells().cardIds!.cardIds;
  // Any hero outside the list of the strongest will do, and the earlier tests left enough of them.
  const rester = [...heroes().keys()].find((id) => !best.includes(id))!;
  const add = (CellId: number, cardId: string) =>
    client.ask(code.ADD_HERO_RESONANCE_CELL, { CellId, cardId });
  await expect(add(1, best[0]!)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await add(1, rester);
  expect(cells().notEmptyCell).toEqual([{ CellId: 1, cardId: rester }]);
  // A resting hero counts as busy, so it can't be dismissed.
  await expect(client.ask(code.CARD_RESOLVE_C, { cardIds: [rester] })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await client.ask(code.OUT_RESONANCE_CELL, { CellId: 1, cardId: rester });
  // A cell that was just emptied takes no hero, not even the same one, until it is refreshed.
  await expect(add(1, rester)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.ask(code.REFRESH_RESONANCE_CELL, { CellId: 1 });
  await add(1, rester);
});
