/*
 * Checks hero attributes and fight power against numbers worked out by hand. Small tables and
 * three feature services with settable bonuses replace the game's data, so that each expected
 * value can be traced to a few rows. An example first changes the player's state and returns
 * changes to the hero. Then show() puts that one hero into the shared NewCardService, and the test
 * reads the results from there. The tables are filled once, while the player's state and the
 * settable bonuses are reset before each test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { CardInfo } from "#schema/Card_proto.ts";
import { RuneInfo } from "#schema/Rune_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import type { Bonus } from "../attributes/bonuses.ts";
import { NewCardService } from "./NewCardService.ts";
import { useTables } from "./useTables.ts";

/**
 * Kind 1 is a plain value and kind 2 a rate in thousandths, so bonus(201, 2, 50) raises attack by
 * 5 %.
 */
const bonus = (attrType: number, attrAbs: number, attrValue: number): Bonus => ({
  attrType,
  attrAbs,
  attrValue,
});

/**
 * Returns the same bonds for whatever hero and star it is asked, so a test sets them directly.
 */
class HeroYokeService extends BaseService {
  bonds: Bonus[] = [];
  getYokeActiveAttrsByDefId = () => this.bonds;
}
class FreeVipDevelopService extends BaseService {
  freeVipAttrs: Bonus[] = [];
}
/** Each piece gives 10 attack and, when refined, 1 % defence. All belong to one suit. */
class BloodWeaponService extends BaseService {
  /**
   * wornBloodWeapons() drops the null for "0". Any other id gives the same piece, whose refined
   * value of 10 thousandths is the 1 %.
   */
  getEquipById = (id: string) =>
    id === "0"
      ? null
      : {
          equipmentId: 1,
          attrType: 201,
          attrValue: 10,
          refineData: { attrs: [{ attrId: 203, valueType: 2, val: 10 }] },
        };
}
// heroBonuses.ts looks these services up by name, so the names must match the ones it passes to
// serviceIfLoaded().
standIn("HeroYokeService", HeroYokeService);
standIn("FreeVipDevelopService", FreeVipDevelopService);
standIn("BloodWeaponService", BloodWeaponService);

const setTable = (name: string, rows: object[]) => useTables({ name, keys: ["id"], rows });

/**
 * Growth factors are in thousandths: 1200 for the star and 1500 for the step are the 1.2 and 1.5
 * in the sums below.
 */
const all = (value: number) => ({ atkAdd: value, hpAdd: value, defAdd: value, speedAdd: value });

beforeAll(() => {
  // The type must not be 0, because describeHero() then returns before it measures attributes. It
  // is also the occupation that selects guild research. Growth per level is in thousandths too:
  // 20,000 is 20 attack.
  setTable("card", [
    {
      id: 10501,
      type: 1,
      camp: 1,
      maxStar: 6,
      starBaseDefId: 1,
      stepsDefId: 1,
      atk: 100,
      hp: 1000,
      def: 50,
      speed: 100,
      atkAdd: 20_000,
      hpAdd: 150_000,
      defAdd: 5000,
      speedAdd: 1000,
      hit: 1000,
      dodge: 50,
      crit: 100,
      critDam: 1500,
      ctrlHit: 0,
      ctrlDodge: 0,
      dam: 0,
      res: 0,
      cure: 0,
      cured: 0,
      damP: 0,
      damM: 0,
      resP: 0,
      resM: 0,
      critRes: 0,
    },
  ]);
  setTable("cardLv", [{ id: 10, lv: 10 }]);
  // The numbers in attrAdd are for life, attack, defence and speed, in this order. Skills 31 and
  // 32 stand in the third and fourth place, so how many are open depends on the step.
  setTable("cardStar", [
    { id: 1, cardId: 10501, star: 5, maxLv: 100, skill: "1,2,31,32,0", attrAdd: "30,20,10,5", ...all(1200) },
  ]);
  // The first step opens three skills, so 31 counts and 32 does not. The second opens four, which
  // is why the preview of the next step gains the 15 attack of skill 32.
  setTable("cardSteps", [
    { id: 1, steps: 0, nextId: 2, needStarNum: 5, maxLv: 20, skillNum: 3, attrAdd: "0", ...all(1500) },
    {
      id: 2,
      steps: 1,
      nextId: 0,
      needStarNum: 5,
      maxLv: 40,
      skillNum: 4,
      attrAdd: "100,50,0,0",
      ...all(2000),
    },
  ]);
  setTable("skillPassive", [
    { id: 31, attr: "201_2_100,202_1_40,213_2_50" },
    { id: 32, attr: "201_1_15" },
    { id: 33, attr: "201_2_20,203_1_6" },
  ]);
  // In the sum of the power test, 1000 counts a base attribute once, but 100 is enough for the
  // others: 3770 life gives 377, and 15 critical rate gives 30.
  const rates = { 201: 1000, 202: 100, 203: 500, 204: 2000, 211: 100, 212: 300, 213: 200, 214: 100 };
  setTable(
    "powerCount",
    Object.entries(rates).map(([id, rate]) => ({ id, rate })),
  );

  // Only this piece has a row. The other pieces used below add nothing by themselves and count
  // just for suits.
  setTable("equipment", [{ id: 40107, attrAdd: "201_1_50,201_2_100" }]);
  // The id is 4000 plus the level. The entries are for two, three and four pieces and have no
  // kind, since suitBonuses() makes them all rates.
  setTable("equipSuit", [
    { id: 4012, attr: "202_100,201_50,203_30" },
    { id: 4008, attr: "202_80,201_40,203_20" },
  ]);
  setTable("runeSkill", [{ id: 5, skillId: 33 }]);
  setTable("bloodBaseEquip", [{ id: 1, suitId: 1 }]);
  // The first bonus is marked as plain, yet it must act as a rate: life 3770 × 1.05 = 3958.5,
  // shown as 3958.
  setTable("bloodSuit", [{ id: 1, attr: "202_1_50,204_2_100" }]);
  setTable("guildMemberActive", [{ id: 4, attr: "201_1_30" }]);
  // Research up to 10012 reads the first three rows. The 50 for life replaces the earlier 10
  // instead of adding to it, and the 900 of row 10021 would show if the walk went too far.
  setTable("guildSkill", [
    { id: 10001, attr: "202_2_10", nextId: 10011 },
    { id: 10011, attr: "202_2_50", nextId: 10012 },
    { id: 10012, attr: "204_1_7", nextId: 10021 },
    { id: 10021, attr: "202_2_900", nextId: 0 },
  ]);
  // Only the first bonus of a guardian counts, so the second must not change life in the guild
  // example.
  setTable("GuildGuardskills", [{ id: 1, attr: "201_2_20,202_2_20" }]);
  setTable("ThroneRank", [{ id: 3, SkillId: "203_2_100,204_1_3" }]);
  services.setup();
});

// This state outlives a test. Without the reset, the guild or bonds of one example would also
// raise the next hero.
beforeEach(() => {
  MyData.PlayerInfo = MyData.NewGuildPlayerInfo = MyData.myUnionInfo = undefined as never;
  services.get(HeroYokeService).bonds = [];
  services.get(FreeVipDevelopService).freeVipAttrs = [];
});

/**
 * Parts are counted from 1, as in the slots of heroRecord.ts, where place 0 has no field.
 */
const equipment = (...ids: number[]) => ids.map((equipId, index) => ({ part: index + 1, equipId }));
const blood = (count: number) => Array.from({ length: count }, (_, part) => ({ part: part + 1, id: "7" }));

/** Makes a hero of level 10 without equipment. */
function show(changes: Partial<CardInfo> = {}): NewCardService {
  const store = NewCardService.instance;
  store.cards.clear();
  store.updatePlayerInfo();
  const growth = { LvDefId: 10, StarDefId: 1, StepsDefId: 1 };
  // The changes come last so that an example can replace any default field.
  store.cardServerDatas.set("1_1", {
    ...CardInfo(),
    Id: "1_1",
    DefId: 10501,
    ...growth,
    ...changes,
  });
  store.updateCardById("1_1");
  return store;
}

/*
 * Worked out by hand. Without any bonus:
 *   attack  (100 + 20 × 10 × 1.5 × 1.2) × 1.1 + 20       = 460 × 1.1 + 20  = 526
 *   life     1000 + 150 × 10 × 1.5 × 1.2 + 40 + 30       = 3700 + 70       = 3770
 *   defence    50 + 5 × 10 × 1.5 × 1.2 + 10              = 140 + 10        = 150
 *   speed     100 + 1 × 10 × 1.5 × 1.2 + 5               = 118 + 5         = 123
 */
const examples: [what: string, change: () => Partial<CardInfo> | void, expected: Record<number, number>][] = [
  [
    "nothing but its growth",
    () => {},
    { 201: 526, 202: 3770, 203: 150, 204: 123, 211: 100, 213: 15, 214: 150 },
  ],
  // (506 + 50 + 20) × 1.1 = 633.6
  ["one piece of equipment", () => ({ EquipInfo: equipment(40107) }), { 201: 633, 202: 3770 }],
  // Two pieces of level 12: life 10 %. Three and four of level 8 or above: attack 4 %, defence 2 %.
  [
    "suits of two levels",
    () => ({ EquipInfo: equipment(40112, 40112, 40208, 40308) }),
    { 201: 547, 202: 4147, 203: 153 },
  ],
  // Attribute: (506 + 20 + 60), and 213 plain, which counts as a fraction. Skill: × 1.02, defence + 6.
  [
    "a medal and its skill",
    () => ({
      RuneInfo: [{ ...RuneInfo(), AttributeData: [{ id: 201, type: 1, value: 60 }], skillIds: [5] }],
    }),
    { 201: 597, 203: 156 },
  ],
  [
    "a training, always plain",
    () => ({
      cardHold: [{ holdId: 10001, holdType: 201, holdLv: 3, attr: { id: 201, type: 2, value: 64 } }],
    }),
    { 201: 590 },
  ],
  // Three pieces: attack + 30, defence × 1.03, and the first bonus of the suit: life × 1.05.
  ["three blood weapons", () => ({ bloodEquipInfos: blood(3) }), { 201: 556, 202: 3958, 203: 154, 204: 123 }],
  // Four pieces: also the second one, speed × 1.1.
  ["four blood weapons", () => ({ bloodEquipInfos: blood(4) }), { 201: 566, 202: 3958, 203: 156, 204: 135 }],
  // Activity: attack + 30. Research: life × 1.05, speed + 7. Guardians: attack × 1.02.
  [
    "a guild",
    () => {
      // Activity level 3 reads row 4. Research 20001 belongs to occupation 2 and is passed over
      // for this hero of type 1. Attack is (526 + 30) × 1.02 = 567.12.
      MyData.NewGuildPlayerInfo = partly({ guildId: 9, activeId: 3, guildSkillIds: [20001, 10012] });
      MyData.myUnionInfo = partly({ guildAttrUpInfo: [{ id: 1 }] });
    },
    { 201: 567, 202: 3958, 204: 130 },
  ],
  [
    "a guild that was left",
    () => void (MyData.NewGuildPlayerInfo = partly({ guildId: 0, activeId: 3, guildSkillIds: [10012] })),
    { 201: 526, 202: 3770, 204: 123 },
  ],
  // Defence × 1.1, speed + 3
  [
    "the third seat of the throne",
    () => void (MyData.PlayerInfo = partly({ sealkingId: 3 })),
    { 203: 165, 204: 126 },
  ],
  // (526 + 24) × (1 + 0.05 + 0.05); critical rate 15 + 3; hitting 100 + 200: a plain bonus on it counts as a fraction
  [
    "bonds and free privileges",
    () => {
      // Rates of different features are added, not multiplied: 550 × 1.1 = 605, whereas 1.05 ×
      // 1.05 would lead to 606.
      services.get(HeroYokeService).bonds = [bonus(201, 1, 24), bonus(201, 2, 50), bonus(213, 2, 30)];
      services.get(FreeVipDevelopService).freeVipAttrs = [bonus(201, 2, 50), bonus(211, 1, 2)];
    },
    { 201: 605, 211: 300, 213: 18 },
  ],
];

test.each(examples)("A hero's attributes are correct with %s", (_, change, expected) => {
  // The argument is evaluated first, so the player's state is already changed when show() builds
  // the hero.
  const card = show(change() ?? {}).getCardDataById("1_1")!;
  // Rounding to six decimals removes floating-point noise, which toEqual would not tolerate. Only
  // the attributes named in the example are compared.
  const found = Object.keys(expected).map((id) => [id, Math.round(card[`attr${Number(id)}`]! * 1e6) / 1e6]);
  expect(Object.fromEntries(found)).toEqual(expected);
});

test("Fight power is the weighted sum of the attributes, with each part rounded down", () => {
  // 526 + 377 + 75 + 246, hitting 100, dodging 5 × 3, critical rate 15 × 2, critical damage 150 − 150
  expect(show().getCardPowerCount("1_1")).toBe(1369);
  expect(show().getCardPowerCountToView(10501, 1, 1, 10)).toBe(1369);
});

test("Previews show attributes at the next step, with one more bonus, and of heroes nobody owns", () => {
  const store = show();
  // (100 + 20 × 10 × 2 × 1.2) × 1.1 + 15 of the skill that the step opens + 50 + 20
  expect(store.getCardBaseAttr("1_1", 201, true)).toBe(723);
  // 526 × 1.1 = 578.6, rounded down. The same extra bonus must leave life alone in the next line.
  expect(store.getCardBaseAttr("1_1", 201, false, bonus(201, 2, 100))).toBe(578);
  expect(store.getCardBaseAttr("1_1", 202, false, bonus(201, 2, 100))).toBe(3770);
  expect(store.getCardSpecialAttr("1_1", 213, bonus(213, 2, 50))).toBeCloseTo(20);
  // A hero that nobody owns gets none of the player's bonuses, so attack stays at 526 despite
  // these 1000.
  services.get(FreeVipDevelopService).freeVipAttrs = [bonus(201, 1, 1000)];
  expect(store.getCardBaseAttrToView(10501, 1, 1, 10, 201)).toBe(526);
  // The second number of life
  expect(store.getCardBaseAttr("1_1", 228)).toBe(3770);
});

test("Each source returns its own bonus, and the total is their sum", () => {
  services.get(HeroYokeService).bonds = [bonus(201, 1, 24), bonus(201, 2, 50)];
  services.get(FreeVipDevelopService).freeVipAttrs = [bonus(201, 2, 30)];
  MyData.PlayerInfo = partly({ sealkingId: 3 });
  MyData.NewGuildPlayerInfo = partly({ guildId: 9, activeId: 3, guildSkillIds: [10012] });
  MyData.myUnionInfo = partly({ guildAttrUpInfo: [{ id: 1 }] });
  // The levels are 7, 12, 12 and 8. Three pieces reach level 8, which gives the 4 % attack. All
  // four reach only level 7, for which the table has no suit.
  const store = show({
    EquipInfo: equipment(40107, 40112, 40212, 40308),
    RuneInfo: [{ ...RuneInfo(), AttributeData: [{ id: 201, type: 1, value: 60 }], skillIds: [5] }],
    cardHold: [{ holdId: 10001, holdType: 201, holdLv: 3, attr: { id: 201, type: 1, value: 64 } }],
    bloodEquipInfos: blood(3),
  });
  const hero = store.getCardServerDataById("1_1")!;
  // Kind 1 asks for plain values and kind 2 for rates. Suits give only rates and trainings only
  // plain values, so they answer 0 for the other kind.
  const sources: Record<string, (attribute: number, kind: number) => number> = {
    equipment: (attribute, kind) => store.getCardEquipAttrValueByAttrId(hero, attribute, kind),
    suits: (attribute, kind) => (kind === 2 ? store.getCardSuitRateByAttrType(hero, attribute) : 0),
    bonds: (attribute, kind) => store.getCardYokeAttr(hero, attribute, kind),
    freeVip: (attribute, kind) => store.getFreeVipAttr(attribute, kind),
    blood: (attribute, kind) => store.getBloodEquipAttr(hero, attribute, kind),
    training: (attribute, kind) => (kind === 1 ? store.getCardTrainAttr("1_1", attribute) : 0),
    medalSkills: (attribute, kind) => store.getCardRuneSkillAttrId(hero, attribute, kind),
    guardians: (attribute, kind) => store.getGuildGuardsAttrById(attribute, kind),
    throne: (attribute, kind) => store.getSealkingAttr(attribute, kind),
  };
  // Sources that give 0 are left out, so an exact comparison also proves that the unnamed ones add
  // nothing.
  const told = (attribute: number, kind: number) =>
    Object.fromEntries(
      Object.entries(sources)
        .map(([name, ask]) => [name, ask(attribute, kind)] as const)
        .filter(([, value]) => value),
    );
  const [plain, rates] = [told(201, 1), told(201, 2)];
  // Equipment includes the medal's attribute: 50 + 60 = 110. Blood is 3 × 10.
  expect(plain).toEqual({ equipment: 110, bonds: 24, blood: 30, training: 64 });
  // Three pieces of level 8 or higher give 4 %.
  expect(rates).toEqual({
    equipment: 0.1,
    suits: 0.04,
    bonds: 0.05,
    freeVip: 0.03,
    medalSkills: 0.02,
    guardians: 0.02,
  });
  expect(told(203, 2)).toMatchObject({ throne: 0.1, blood: 0.03 });
  const sum = (values: object) => Object.values(values).reduce((all, value) => all + value, 0);
  // The plain total is 228 and the rates come to 0.26. Fractions are compared loosely because
  // their sum may be inexact.
  expect(store.getAttrAddValue(hero, 201)).toBe(sum(plain));
  expect(store.getAttrAddRate(hero, 201)).toBeCloseTo(sum(rates));
  expect(store.getCardSkillAttrAdd(10501, 1, 1, 202, 1)).toBe(40);
  // HeroBonuses keeps activity and research out of its sums, so they are checked separately.
  expect([store.getGuildActiveAttr(201), store.getGuildSkillAttr(hero, 202)]).toEqual([30, 0.05]);
});
