import { afterEach, beforeEach, expect, test } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EquipType } from "#declarations/items.ts";
import { frames } from "#engine/frames.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#shell/util/standIn.ts";
import { CardService } from "./CardService.ts";
import { EquipService } from "./EquipService.ts";
import { useTables } from "./useTables.ts";

let checks = 0;
standIn(
  "BeStrongData",
  class {
    static checkRed = () => checks++;
  },
);

let service: CardService;
beforeEach(() => {
  service = new CardService();
  service.onInit();
});
afterEach(() => {
  EventMgr.removeEvents(service);
  MyData.user = null!;
});

test("many changes of heroes lead to one look at the advised lineups", () => {
  for (let change = 0; change < 10; change++) EventMgr.dispatch(GameEvent.CARD_UPDATE, { id: "1_1" });
  frames.step(100);
  expect(checks).toBe(0);
  for (let frame = 0; frame < 10; frame++) frames.step(33);
  expect(checks).toBe(1);
});

test("contracts follow the player's record, also an empty one", () => {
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
  expect([service.getHeroConstractInfo("1_2", 10101), service.getHeroConstractInfo("1_3", 10101)]).toEqual([
    20509, 0,
  ]);
  sign({ 0: first });
  expect(service.heroConstractByIDMap).toEqual(new Map([["1_1", 1]]));
  MyData.user = { json: undefined } as unknown as UserData;
  service.updateHeroConstractMap();
  expect(service.heroConstractByIDMap).toEqual(new Map());
});

test("a chip shows what its own table says, if it stands there", () => {
  useTables({
    name: "item",
    keys: ["id"],
    rows: [1, 2].map((id) => ({ id, name: "chip", img: "a", star: 1 })),
  });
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
  expect(equips.createEquip(EquipType.head, 9)).toMatchObject({ itemID: 9, icon: undefined });
});
