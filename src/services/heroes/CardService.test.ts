/*
 * Tests the older hero list, hero contracts, the composing check and the creation of equipment,
 * using real tables where the numbers matter and small invented ones elsewhere. Each test gets a
 * new `CardService` whose listeners are attached by `onInit`, so events sent through `EventMgr`
 * reach it as in the running game. The event manager, the player's record and the spies are
 * global, and are therefore reset after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { equipment } from "#assets/tables/equipment.ts";
import { hero } from "#assets/tables/hero.ts";
import { heroCompose } from "#assets/tables/heroCompose.ts";
import { heroConfig } from "#assets/tables/heroConfig.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EquipType } from "#declarations/items.ts";
import { frames } from "#engine/frames.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { CardService } from "./CardService.ts";
import { EquipService } from "./EquipService.ts";
import { CardMgr } from "./older/CardMgr.ts";
import { useTables } from "./useTables.ts";

/**
 * This is never reset, so the exact counts expected below hold only while no earlier test lets a
 * check run.
 */
let checks = 0;
standIn(
  "BeStrongData",
  class {
    static checkRed = () => checks++;
  },
);

/**
 * The level-up window is expected to receive this object along with the changed card.
 */
const upHero = { id: "1" };
standIn(
  "HeroCultivateData",
  class {
    static upHero = upHero;
  },
);

let service: CardService;
beforeEach(() => {
  service = new CardService();
  service.onInit();
});
// The service was the receiver of its listeners, so it is also the key for removing them.
// Otherwise the services of earlier tests would go on reacting to events.
afterEach(() => {
  vi.restoreAllMocks();
  EventMgr.removeEvents(service);
  MyData.user = null!;
});

test("Many changes of heroes cause only one check of the recommended lineups", () => {
  // The event needs params, because the service ignores updates without them. The first one starts
  // a timer of 200, and the other nine find it pending. A step of 100 is too short for it; the ten
  // steps of 33 that follow are enough.
  for (let change = 0; change < 10; change++) EventMgr.dispatch(GameEvent.CARD_UPDATE, { id: "1_1" });
  frames.step(100);
  expect(checks).toBe(0);
  for (let frame = 0; frame < 10; frame++) frames.step(33);
  expect(checks).toBe(1);
});

test("Hero contracts follow the player's record, even when it is empty", () => {
  // The event carries no data. The service reads the contracts from the player's record, so the
  // record must be replaced before the event is sent.
  const sign = (contractMap: object) => {
    MyData.user = { json: { heroContract: { contractMap } } } as unknown as UserData;
    EventMgr.dispatch(GameEvent.HERO_CONSTRACT_INFO_UPDATE);
  };
  const first = { sourceCardID: "1_1", targetHeroID: 10510 };
  sign({ 0: first, 1: { sourceCardID: "1_2", targetHeroID: 20509 } });
  expect(service.heroConstractByIDMap).toEqual(
    new Map([
      ["1_1", 1],
      ["1_2", 1],
    ]),
  );
  // The hero number passed here only has to be other than 0. The result is the target from the
  // contract, or 0 for a card without one.
  expect([service.getHeroConstractInfo("1_2", 10101), service.getHeroConstractInfo("1_3", 10101)]).toEqual([
    20509, 0,
  ]);
  // The map is built anew on each update, so the contract of "1_2" disappears with its entry in
  // the record.
  sign({ 0: first });
  expect(service.heroConstractByIDMap).toEqual(new Map([["1_1", 1]]));
  MyData.user = { json: undefined } as unknown as UserData;
  service.updateHeroConstractMap();
  expect(service.heroConstractByIDMap).toEqual(new Map());
});

/**
 * The race is the hero number's ten-thousands digit: 10510 gives 1 and 20405 gives 2.
 */
const held = (id: string, heroID: number, changes = {}) => ({
  id,
  heroID,
  race: Math.floor(heroID / 10_000),
  level: 1,
  starMax: 6,
  battlePower: 9,
  lock: 0,
  battle: 0,
  targetHeroID: 0,
  arm: 0,
  head: 0,
  ring: 0,
  clothes: 0,
  ...changes,
});

test("The older list of heroes can still be filled, changed and counted", () => {
  useTables(hero, heroConfig, equipment);
  // The array both records the events and serves as the receiver of the listeners, so that they
  // can be removed together.
  const told: unknown[] = [];
  for (const event of [GameEvent.CARD_LIST_UPDATE, GameEvent.CARD_REPLACE, GameEvent.CARD_UPDATE])
    EventMgr.addEventListener(event, ({ params }) => told.push([event, params]), told);
  service.updateCards([held("1", 10_510), held("2", 10_510, { lock: 1 }), held("3", 20_405)]);
  // Replacing `open` keeps a real window from being opened and records what it would have shown.
  const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
  service.updateCardItem(held("1", 10_510, { level: 300, arm: 40_110, head: 40_310 }));
  const card = expect.objectContaining({ level: 300 });
  expect(opened.mock.calls).toEqual([[["HeroLvUpView", { upHero, card }]]]);
  service.deleteCardItem("3");
  // An unknown id is ignored silently: the list of events below contains just one update without
  // params, from deleting "3".
  service.deleteCardItem("unknown");
  EventMgr.removeEvents(told);
  // The order matters too: the replacement, with the old and the new card, is announced before the
  // general update.
  expect(told).toEqual([
    [GameEvent.CARD_LIST_UPDATE, undefined],
    [
      GameEvent.CARD_REPLACE,
      [expect.objectContaining({ level: 1 }), expect.objectContaining({ level: 300 })],
    ],
    [GameEvent.CARD_UPDATE, { id: "1", heroID: 10_510 }],
    [GameEvent.CARD_UPDATE, undefined],
  ]);
  expect(service.getCards().map(({ index }) => index)).toEqual(["1", "2"]);
  // The counts are grouped by race and then by star, so race 1 has two heroes with five stars.
  // Race 2 is gone since "3" was deleted.
  expect([service.heroRaceStarCounts, service.maxLvHero]).toEqual([{ 1: { 5: 2 } }, { 1: 1 }]);
  expect([service.getHeroCountByHeroID(10_510), service.getLockCountByRaceStar(1, 5)]).toEqual([2, 1]);
  expect([service.getIsCardByHeroId(20_405), service.getMaxCardLevel()]).toEqual([false, 300]);
  // The arm 40110 and the head 40310 count as two parts of the same suit.
  expect(service.getCardSuitCountByHeroId("1", service.getEquipSuit(40_110))).toBe(2);
});

test("The older check for composing counts no hero twice", () => {
  useTables(hero, heroCompose);
  // Code that asks for the shared instance gets the service that this test fills.
  vi.spyOn(CardService, "instance", "get").mockReturnValue(service);
  const row = heroCompose.rows.find(({ id }) => id === 10_510)!;
  expect(row).toMatchObject({ mainHeroNum: 2, delHeroNum1: 1, delHero2: -5, delHeroNum2: 3 });
  // The recipe takes 2 + 1 + 3 = 6 heroes, and these are five. The two copies of 10510 are used up
  // as main heroes and must not count again as material, so a sixth hero decides: 20505 is of
  // another camp, 10405 has too few stars, and a third 10510 fits.
  const heroes = [10_510, 10_510, row.delHero1, 10_505, 10_505];
  // Ids come from the position in the list, so copies of the same hero remain separate cards.
  const fill = (ids: number[]) => service.updateCards(ids.map((id, index) => held(String(index), id)));
  const canCompose = (...more: number[]) => (fill([...heroes, ...more]), CardMgr.isCardCompose(10_510));
  // The last material has to be of the same camp and have five stars.
  expect([canCompose(), canCompose(20_505), canCompose(10_405), canCompose(10_510)]).toEqual([
    false,
    false,
    false,
    true,
  ]);
  // These calls work on the heroes left by the last check above, which include the third 10510.
  expect([CardMgr.isCardOneCompose(-5, 1, 6), CardMgr.isCardOneCompose(-5, 1, 5, 1, ["0"])]).toEqual([
    true,
    false,
  ]);
});

test("A chip uses the values from its own table if it is listed there", () => {
  useTables({
    name: "item",
    keys: ["id"],
    rows: [1, 2].map((id) => ({ id, name: "chip", img: "a", star: 1 })),
  });
  // Only chip 1 is listed here. Its icon and star replace "a" and 1 from the item table, and it
  // gains a color, while chip 2 keeps the item's values.
  useTables({ name: "stone", keys: ["id"], rows: [{ id: 1, icon: "b", color: 4, star: 3 }] });
  const equips = new EquipService();
  expect(equips.createEquip(EquipType.gem, 1)).toMatchObject({ itemID: 1, icon: "b", star: 3, color: 4 });
  expect(equips.createEquip(EquipType.gem, 2)).toEqual({
    itemID: 2,
    type: 6,
    icon: "a",
    star: 1,
    name: "chip",
  });
  // An id found in neither table still gives an object, just without an icon.
  expect(equips.createEquip(EquipType.head, 9)).toMatchObject({ itemID: 9, icon: undefined });
});
