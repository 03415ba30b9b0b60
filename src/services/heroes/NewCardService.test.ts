/*
 * Runs NewCardService against the game's tables and checks the records, events and look-ups that
 * follow from server data. `receive` plays the part of the network layer, and events are
 * dispatched where the service listens for them. The tests share one store, which is emptied
 * before each of them. The resonance cells and `MyData.user` are not reset there, so a test that
 * changes them has to restore them itself.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { cardHold } from "#assets/tables/cardHold.ts";
import { cardLv } from "#assets/tables/cardLv.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { CardInfo } from "#schema/Card_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#tests/standIn.ts";
import { NewCardService } from "./NewCardService.ts";
import { useTables } from "./useTables.ts";

/**
 * Holds just the state that a hero's resonance level is tested with. An empty cell has the id "",
 * which matches no hero.
 */
class ResonatingCrystalServices extends BaseService {
  cellLv = 70;
  cells: Record<number, { cardId: string }> = {};
  cardsInCell: string[] = [];
  checkCardHasInCells = (id: string) => Object.values(this.cells).some(({ cardId }) => cardId === id);
}
// `updateResonatingCrystalCardData` asks for the service by this name; if it found none, it would
// return without updating a hero.
standIn("ResonatingCrystalServices", ResonatingCrystalServices);

let store: NewCardService;
const changed: unknown[] = [];

beforeAll(() => {
  useTables(card, cardHold, cardLv, cardStar, cardSteps, powerCount, skillPassive);
  // Two kinds of fight, of which the lineup test saves a lineup for 101 alone, so that 102 covers
  // a kind without one.
  useTables({ name: "fightType", keys: ["id"], rows: [{ id: 101 }, { id: 102 }] });
  services.setup();
  store = NewCardService.instance;
  // The array is both the list of received events and the owner under which the listener is
  // registered and later removed.
  EventMgr.addEventListener(GameEvent.CARD_UPDATE, ({ params }: Event) => changed.push(params), changed);
  // Vitest runs a function returned from `beforeAll` after the last test.
  return () => EventMgr.removeEvents(changed);
});

beforeEach(() => {
  store.cards.clear();
  store.cardServerDatas.clear();
  // Emptied in place, because the listener keeps adding to this same array.
  changed.length = 0;
});

/** Adds a hero just as the network layer does. */
function receive(Id: string, DefId: number, growth: Partial<CardInfo> = {}): void {
  // An id without a row borrows the star and step of the first row but keeps its own DefId, so the
  // service still meets an unknown hero.
  const { stepsDefId, starBaseDefId } = card.rows.find(({ id }) => id === DefId) ?? card.rows[0]!;
  const first = { LvDefId: 1, StarDefId: starBaseDefId, StepsDefId: stepsDefId };
  // Later parts win: `growth` overrides the first level, star and step, and these override the
  // defaults of the message.
  const info = { ...CardInfo(), Id, DefId, ...first, ...growth };
  // The server record has to be stored first, since `getServerCardInfo` uses just the Id and looks
  // the rest up in this map.
  store.cardServerDatas.set(Id, info);
  store.getServerCardInfo(info);
}

test("A hero's record stays the same object and follows his growth", () => {
  receive("1_1", 10510, { EquipInfo: [{ part: 4, equipId: 40301 }] });
  const record = store.getCardDataById("1_1")!;
  expect(record).toMatchObject({ level: 1, levelMax: 20, star: 5, starMax: 13, step: 0, stepMax: 6 });
  expect(record).toMatchObject({ head: 40301, weapons: 0, camp: 1, type: 1, bloodEquips: [] });
  // The number is saved because the next update changes this same record.
  const before = record.power;
  receive("1_1", 10510, { LvDefId: 21, StepsDefId: 501 });
  expect(store.getCardDataById("1_1")).toBe(record);
  // The second message carries no equipment, so the head slot goes back to 0 instead of keeping
  // 40301. Step 501 lifts the limit from 20 to 40.
  expect(record).toMatchObject({ level: 21, levelMax: 40, head: 0 });
  expect(record.power).toBeGreaterThan(before);
  // After the last step, the star limits the level.
  receive("1_1", 10510, { LvDefId: 100, StepsDefId: 506, StarDefId: 1051006 });
  expect(record).toMatchObject({ levelMax: 145, star: 6 });
  // Each of the three messages reports one update, the first one included.
  expect(changed).toEqual(Array.from({ length: 3 }, () => ({ id: "1_1", defId: 10510 })));
});

test("Spirits are material for all camps but no heroes, and unknown cards are ignored", () => {
  receive("1_1", 10400);
  // The tables have no hero 777, so it gets a server record but none for screens.
  receive("1_2", 777);
  receive("1_3", 10405);
  expect(store.getCardDataById("1_1")).toMatchObject({ star: 4, type: 0, weapons: 0 });
  expect(store.getCardDataById("1_1")!.power).toBeUndefined();
  expect(store.getCardDataById("1_2")).toBeUndefined();
  // The spirit and the hero 10405 have records, but just the hero has a type other than 0.
  expect([store.getCards().length, store.getCardsLength()]).toEqual([2, 1]);
  // Spirits fit all camps.
  expect(store.getComposeCardIdByCampAndStar(2, 4, 5, [])).toEqual(["1_1"]);
  expect(store.getComposeCardIdByCampAndStar(1, 4, 5, ["1_1"])).toEqual(["1_3"]);
  // The hero fits, but a count of 0 asks for none.
  expect(store.getComposeCardIdByDefId(10405, 4, 0, [])).toEqual([]);
  expect(store.getSpecialCards().map(({ id }) => id)).toEqual(["1_1"]);
});

test("Fighting heroes are found by their kind and by their camp", () => {
  receive("1_1", 10405, { IsFight: 1 });
  receive("1_2", 10405);
  receive("1_3", 20403, { IsFight: 1 });
  receive("1_4", 10405, { IsFight: 1 });
  // 1_2 has the right kind and star but does not fight. The ids keep the order in which the heroes
  // came.
  expect(store.getCardServerIdByDefId(10405, 4, 5, [])).toEqual(["1_1", "1_4"]);
  expect(store.getCardServerIdByDefId(10405, 5, 5, [])).toEqual([]);
  // Camp 0 admits all three fighters. Exclusion comes before the limit: without 1_1, two remain
  // and both are returned. Cutting to two first would leave just 1_3.
  expect(store.getCardServerIdByCamp(0, 4, 2, ["1_1"])).toEqual(["1_3", "1_4"]);
  expect(store.getCardServerIdByCamp(1, 4, 1, [])).toEqual(["1_1"]);
  expect(["1_1", "1_2", "1_9"].map((id) => store.checkCardHasSetFightByServerId(id))).toEqual([
    true,
    false,
    false,
  ]);
});

test("A resonance cell raises a hero's level only while he is in it", () => {
  const crystal = services.get(ResonatingCrystalServices);
  receive("1_1", 10510);
  receive("1_2", 10301);
  const strong = store.getCardDataById("1_1")!;
  const weak = store.getCardDataById("1_2")!;
  const alone = strong.attr201!;
  crystal.cells = { 1: { cardId: "1_1" }, 2: { cardId: "1_2" }, 3: { cardId: "" } };
  EventMgr.dispatch(GameEvent.Update_Resonance_Cell);
  // The level itself stays 1 and its limit 20; the resonance level and the step carry the gain,
  // and the attributes follow them.
  expect(strong).toMatchObject({ level: 1, resonancelevel: 70, stepId: 504, levelMax: 20 });
  expect(strong.attr201).toBeGreaterThan(alone * 5);
  // A hero of three stars cannot get beyond level 60.
  expect(weak.resonancelevel).toBe(60);
  // With no cells left, the heroes to update can come just from `cardsInCell`, the list of those
  // that were in one before.
  crystal.cells = {};
  EventMgr.dispatch(GameEvent.Update_Resonance_Cell);
  expect(strong).toMatchObject({ resonancelevel: 0, stepId: 500, attr201: alone });
  // The update empties the list after copying its ids, and heroes outside the cells do not return
  // to it.
  expect(crystal.cardsInCell).toEqual([]);
});

test("Heroes in saved lineups are marked", () => {
  for (const id of ["1_1", "1_2", "1_3"]) receive(id, 10301);
  // The key joins the lineup setting and the fight's id, 101. Whole ids are compared, so the "0"
  // of empty places marks nobody.
  MyData.user = { json: { clientSetting: { "1000_101": "0,1_2,0,0,0,0,1000000" } } } as unknown as UserData;
  EventMgr.dispatch(GameEvent.LOGINED);
  expect(store.getCards().map(({ isFight }) => isFight)).toEqual([0, 1, 0]);
  MyData.user = { json: undefined } as unknown as UserData;
  store.setCardFightState();
  // The marks are cleared before they are set again, so 1_2 loses its mark once no lineup is
  // saved.
  expect(store.getCards().map(({ isFight }) => isFight)).toEqual([0, 0, 0]);
  MyData.user = null!;
});

test("Training raises a hero's attributes, and a reset removes the bonus and returns the cost", () => {
  receive("1_1", 10510);
  const record = store.getCardDataById("1_1")!;
  const before = record.attr201!;
  const training = { cardId: "1_1", holdType: 201, holdId: 10001, holdLv: 3 };
  store.onCardTrainLevelUpRet({ ...training, attr: { id: 201, type: 1, value: 300 } });
  // A bonus of type 1 is a plain value, so it is added in full.
  expect(record.attr201).toBe(before + 300);
  store.onCardTrainResetRet({ cardId: "1_1", holdType: 201, attr: null });
  // The reset replaces the entry of the same hold type, so the old bonus of 300 does not remain
  // beside the new one.
  expect(record.holdDatas[201]).toMatchObject({ holdId: 10000, holdLv: 0 });
  expect(record.attr201).toBe(before);
  // A reply for a hero that is not owned must pass without an error.
  store.onCardTrainResetRet({ cardId: "unknown", holdType: 201, attr: null });

  const cost = (hold: number, progress: number) =>
    store.getCardTrainCost(hold, progress).map(({ itemID, count }) => [itemID, count]);
  expect(cost(10000, 0)).toEqual([]);
  // Five steps at 110 make 550, and with 6720 the refund is 7270 of item 2021.
  expect(cost(10003, 5)).toEqual([[2021, 5 * 110 + 6720]]);
  expect(cost(10008, 2)).toEqual([[2021, 80000]]);
});

test("The last skill of great heroes is shown one star before it is unlocked", () => {
  const last = (star: number) => store.getCardSkillsByStarAndStep(star, 505).at(-1)!;
  // One star below the unlocking one, the skill is listed as closed but special. At 1051006 it
  // opens and is no longer special.
  expect(last(1051005)).toMatchObject({ index: 4, isOpen: false, isSpecial: true });
  expect(last(1051006)).toMatchObject({ index: 4, isOpen: true, isSpecial: false });
  expect(last(1040505)).toMatchObject({ index: 3, isSpecial: false });
});
