/*
 * Checks the rules for choosing, composing, ordering and marking heroes against the real game
 * tables and services. Tables and services are set up once, while the player's heroes, items and
 * contracts are emptied before each test. Where a test needs heroes, it puts them into the shared
 * store with `own`, and the functions under test then read that store and MyData by themselves.
 * Lists of offered heroes are expected in the order in which they were added.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { cardHold } from "#assets/tables/cardHold.ts";
import { cardLv } from "#assets/tables/cardLv.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { item } from "#assets/tables/item.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardInfo } from "#schema/Card_proto.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import "#services/money/MoneyService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { HeroBagService } from "../bag/HeroBagService.ts";
import { fillSlot, getCompose, progressOf } from "../management/composition.ts";
import { heroesToDismiss } from "../management/returnDialogs.ts";
import { HeroManagementService } from "../management/HeroManagementService.ts";
import { HeroCultivateData } from "./HeroCultivateData.ts";
import { type ComposeGroup } from "./materialTexts.ts";
import { candidatesOf, onAutoSetTargetCard } from "./starMaterials.ts";

let store: NewCardService;

beforeAll(() => {
  useTables(card, cardHold, cardLv, cardStar, cardSteps, item, powerCount, skillPassive);
  services.setup();
  store = NewCardService.instance;
});

// The contract map is rebuilt only after the new user with its empty json is in place; in the
// other order, contracts of the last test would remain.
beforeEach(() => {
  store.cards.clear();
  store.cardServerDatas.clear();
  MyData.user = Object.assign(new UserData(), { level: 1, money: 0, cardExp: 0, json: {} });
  BagService.instance.items = [];
  CardService.instance.updateHeroConstractMap();
  MyData.DrawInfo = null!;
});

/**
 * Rows are picked by their properties, so no ids are written down. Both heroes are of camp 1 and
 * start with four stars, so `other` fits a camp group but not a group that names `kane`.
 */
const [kane, other] = card.rows.filter(({ type, initStar, camp }) => type && initStar === 4 && camp === 1);
const stranger = card.rows.find(({ type, camp }) => type && camp === 2)!;
const spirit = card.rows.find(({ type }) => !type)!;

/**
 * Adds a hero, or replaces the one with the same Id. The server's record comes first, and
 * getServerCardInfo makes the card from it. `state` is written last, onto the finished card, and
 * has no counterpart in the record. A star that the table lacks for this hero throws.
 */
function own(Id: string, DefId: number, star: number, state: Partial<NewCardData> = {}, level = 1): void {
  const { stepsDefId } = card.rows.find(({ id }) => id === DefId)!;
  const StarDefId = store.getCardStarCfgByStar(DefId, star)!.id;
  const info = { ...CardInfo(), Id, DefId, LvDefId: level, StarDefId, StepsDefId: stepsDefId };
  store.cardServerDatas.set(Id, info);
  store.getServerCardInfo(info);
  Object.assign(store.cards.get(Id)!, state);
}

const group = (composeData: string, selected: string[] = []): ComposeGroup => {
  return { type: 1, needCount: Number(composeData.split("_")[2]), composeData, selected };
};

test("Only suitable heroes are offered as material, and only spare copies are chosen automatically", () => {
  own("raised", kane!.id, 4);
  own("copy", kane!.id, 4);
  own("locked", kane!.id, 4, { lock: 1 });
  own("fights", kane!.id, 4, { isFight: 1 });
  own("rests", kane!.id, 4, { resonancelevel: 60 });
  own("star5", kane!.id, 5);
  own("friend", other!.id, 4);
  own("stranger", stranger.id, stranger.initStar);
  own("spirit", spirit.id, spirit.initStar);
  // In the first case, `raised` is the hero itself, `locked` is locked and `star5` has the wrong
  // star, so three are offered. Of these, `fights` is in a lineup and `rests` has a resonance
  // level, so one of the two places stays empty. The last case names a camp, for which
  // onAutoSetTargetCard chooses nobody.
  const cases: [text: string, offered: string, chosen: string][] = [
    [`${kane!.id}_4_2`, "copy,fights,rests", "copy"],
    [`${kane!.id}_5_1`, "star5", "star5"],
    [`1_4_2`, `copy,fights,rests,friend${spirit.initStar === 4 ? ",spirit" : ""}`, ""],
  ];
  for (const [text, offered, chosen] of cases) {
    const groups = [group(text)];
    expect(candidatesOf(groups, "raised", 0).join(), text).toBe(offered);
    onAutoSetTargetCard(groups, "raised", 0);
    expect(groups[0]!.selected.join(), text).toBe(chosen);
  }
  const everyStar = candidatesOf([group("0_4_1")], "raised", 0);
  expect(everyStar).toEqual(
    store
      .getCards()
      .filter(({ id, star, lock }) => star === 4 && !lock && id !== "raised")
      .map(({ id }) => id),
  );
  // A hero chosen for one group is not offered for the next one.
  expect(candidatesOf([group("1_4_1", ["copy"]), group(`${kane!.id}_4_1`)], "raised", 1)).toEqual([
    "fights",
    "rests",
  ]);
});

test("The automatic choice skips heroes under contract, and uses the least raised copies for the best one", () => {
  for (const [id, level] of Object.entries({ signed: 1, awaits: 1, best: 60, low: 20, lower: 1, middle: 30 }))
    own(id, kane!.id, 4, {}, level);
  MyData.user.json.heroContract = {
    contractMap: { 0: { sourceCardID: "signed", targetHeroID: other!.id, endTime: 0 } },
  };
  // The contracts were last read in beforeEach, before this one existed, so the map has to be
  // built again.
  CardService.instance.updateHeroConstractMap();
  MyData.DrawInfo = { convertBaseId: "awaits" } as never;
  const groups = getCompose(kane!.id);
  // Slot 0 is the hero to raise and takes the highest level, 60. Slot 1 takes two from the lowest
  // up, 1 and 20, so `middle` with 30 is left. `signed` and `awaits` have level 1 and would come
  // before `low` if they were not held back.
  expect([0, 1].map((slot) => (fillSlot(groups, slot), groups[slot]!.selected))).toEqual([
    ["best"],
    ["lower", "low"],
  ]);
  // Heroes with a higher level than the raised one are left to the player.
  const copies = [group(`${kane!.id}_4_3`)];
  // The other spare copies have levels 60, 30 and 1. Only the last is not above the 20 of `low`,
  // so two of three places stay empty.
  onAutoSetTargetCard(copies, "low", 0);
  expect(copies[0]!.selected).toEqual(["lower"]);
  // The stars are changed on copies, so the store keeps its heroes as they are. The result follows
  // the order of the store, not the level.
  const free = heroesToDismiss(store.getCards().map((hero) => ({ ...hero, star: 2 })));
  expect(free).toEqual(["best", "low", "lower", "middle"]);
});

test("When composing, spare copies are chosen, and a locked hero can be raised but not consumed", () => {
  const filler = card.rows.find(({ type, camp, initStar }) => type && camp === 1 && initStar === 3)!;
  own("fights", kane!.id, 4, { isFight: 1 }, 30);
  own("locked", kane!.id, 4, { lock: 1 }, 50);
  own("rests", kane!.id, 4, { resonancelevel: 60 });
  for (const id of ["f1", "f2"]) own(id, filler.id, 3);
  own("grown", filler.id, 4);
  /** Returns the heroes offered for each slot, and then those chosen automatically. */
  const slots = () => {
    const groups = getCompose(kane!.id);
    // fillSlot has to run before `selected` is read, which holds because an array is evaluated
    // from left to right. The slots share `groups`, so each one sees what the earlier ones took.
    return groups.map((slot, index) => [fillSlot(groups, index).join(), slot.selected.join()]);
  };
  // `locked` is chosen to be raised because its level 50 beats the 30 of `fights`, while `rests`
  // is held back by its resonance level. The last two slots name a camp, so nobody is chosen for
  // them.
  expect(slots()).toEqual([
    ["fights,locked,rests", "locked"],
    ["fights,rests", ""],
    ["fights,rests,grown", ""],
    ["f1,f2", ""],
  ]);
  own("copy1", kane!.id, 4);
  own("copy2", kane!.id, 4);
  expect(slots()).toEqual([
    ["fights,locked,rests,copy1,copy2", "locked"],
    ["fights,rests,copy1,copy2", "copy1,copy2"],
    ["fights,rests,grown", ""],
    ["f1,f2", ""],
  ]);
  // The three copies, the other two and the grown one for the camp, and two of the four with one star less.
  expect(progressOf(getCompose(kane!.id))).toEqual({ cur: 8, max: 12 });
});

test("Composing a five-star hero takes two copies of it, another named hero and three of its camp", () => {
  const five = card.rows.filter(({ type, initStar, camp }) => type && initStar === 5 && camp === 1);
  for (const { id } of five) {
    const [target, copy, companion, camp, ...more] = getCompose(id).map(({ composeData }) => composeData);
    expect([target, copy, camp, more]).toEqual([`${id}_5_1`, `${id}_5_1`, "1_5_3", []]);
    const named = five.find((hero) => companion === `${hero.id}_5_1`);
    expect(named && named.id !== id && !named.isPaticle, `${id} asks for ${companion}`).toBe(true);
  }
});

test("Heroes of the main lineup are listed first, and the others by level, star, camp and number", () => {
  MyData.user.json.clientSetting = { "1000_101": "0,main,0,0,0,0,0" };
  const [low, high] = [kane!.id, other!.id].sort((a, b) => a - b);
  const foreigner = card.rows.find(({ type, initStar, camp }) => type && initStar === 4 && camp === 2)!;
  own("low", low!, 4, {}, 20);
  own("high", high!, 4, {}, 20);
  own("otherCamp", foreigner.id, 4, {}, 20);
  own("star5", low!, 5, {}, 20);
  own("rests", low!, 4, { resonancelevel: 40 }, 1);
  own("level30", low!, 4, {}, 30);
  own("main", low!, 4);
  const order = (camp: number) => HeroBagService.inst.GetHeroGroupInfoByIndex(camp, 0).map(({ id }) => id);
  // `main` leads with level 1 because it is in the lineup. `rests` counts with its resonance level
  // 40, ahead of 30. At level 20, five stars win, then camp 1 comes before camp 2, and of two
  // otherwise equal heroes the higher number is first.
  expect(order(0)).toEqual(["main", "rests", "level30", "star5", "high", "low", "otherCamp"]);
  expect(order(2)).toEqual(["otherCamp"]);
  expect(order(7)).toEqual([]);
  // A changed lineup has an effect at once.
  MyData.user.json.clientSetting = { "1000_101": "0,low,0,0,0,0,0" };
  expect(order(1)[0]).toBe("low");
});

test("A hero has a red dot for its next star only if other heroes can fill all required groups", () => {
  const filler = card.rows.find(({ type, camp, initStar }) => type && camp === 1 && initStar === 3)!;
  for (const id of ["1", "2"]) own(id, kane!.id, 4);
  for (let i = 0; i < 5; i++) own(`o${i}`, other!.id, 4);
  for (let i = 0; i < 4; i++) own(`f${i}`, filler.id, 3);
  HeroManagementService.upCompseRed();
  // A raised hero is not its own material: `2` is the one copy left for hero `1`, and two are
  // needed. Adding `3` below closes just that gap.
  expect([HeroCultivateData.heroStarUpRed("1"), RedMgr.getTips("V_UP_GRADE")]).toEqual([false, false]);
  own("3", kane!.id, 4);
  // The result is the same the second time.
  for (let look = 0; look < 2; look++) {
    HeroManagementService.upCompseRed();
    expect([HeroCultivateData.heroStarUpRed("1"), RedMgr.getTips("V_UP_GRADE")]).toEqual([true, true]);
  }
  store.cards.get("f0")!.lock = 1;
  // Four heroes of `filler` were just enough, so locking one leaves a group short. No upCompseRed
  // comes in between, so heroStarUpRed must notice the lock by itself.
  expect(HeroCultivateData.heroStarUpRed("1")).toBe(false);
});

test("Newly drawn heroes with more stars are always stronger than those with fewer", () => {
  const powers = [3, 4, 5].map((star) =>
    card.rows
      .filter(({ type, initStar }) => type && initStar === star)
      .map((hero) => HeroCultivateData.calcPowerToView(hero.id, hero.stepsDefId, hero.starBaseDefId, 1)),
  );
  const [three, four, five] = powers as [number[], number[], number[]];
  expect(Math.min(...four)).toBeGreaterThan(Math.max(...three));
  expect(Math.min(...five)).toBeGreaterThan(Math.max(...four));
});

test("A hero's red dot shows that its next level can be paid, or its next step at the highest level", () => {
  // Replaces hero `1` and sets money, cardExp and badges anew at each call, so no result depends
  // on the call before.
  const canRaise = (level: number, money: number, badges = 0) => {
    own("1", kane!.id, 4, {}, level);
    MyData.user.money = MyData.user.cardExp = money as never;
    BagService.instance.updateItems({ itemInfos: [{ itemID: 2004, count: badges }] } as never);
    return HeroCultivateData.heroCultivateRed("1");
  };
  const cap = store.getStepsConfigByStepId(kane!.stepsDefId)!.maxLv;
  expect([canRaise(1, 0), canRaise(1, 1e6)]).toEqual([false, true]);
  // At the highest level, the price of the step decides.
  expect([canRaise(cap, 1e6), canRaise(cap, 1e6, 20)]).toEqual([false, true]);
});

test("All lineups that contain a hero are found, including that of the main story", () => {
  useTables({ name: "fightType", keys: ["id"], rows: [{ id: 101 }, { id: 102 }, { id: 103 }] });
  expect(HeroCultivateData.hasInMainStory("1_1")).toBe(false);
  const settings = {
    "1000_101": "1_1,0,0,0,0,0,7",
    "1000_102": "0,0,0,0,0,0,1_1",
    "1000_103": "0,1_1,0,0,0,0,0",
  };
  MyData.user.json.clientSetting = settings;
  expect([HeroCultivateData.hasInMainStory("1_1"), HeroCultivateData.hasInMainStory("")]).toEqual([
    true,
    false,
  ]);
  // `1_1` holds the first place in 101 and the second in 103. In 102 it is only the seventh entry,
  // which does not count as a hero's place.
  expect(HeroManagementService.instance.getHeroBattleCampInfo("1_1")).toEqual([101, 103]);
});
