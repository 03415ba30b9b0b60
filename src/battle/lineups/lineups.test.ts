/*
 * Checks the lineup screens from the player's side. Apart from the table of camp bonuses, which
 * calls `currentEffect` directly, the tests open a window, tap or drag on it, and then compare the
 * ids on the board, the messages shown and the arguments of the callbacks. `beforeAll` loads
 * layouts, tables and services once, while `beforeEach` rebuilds the state that windows and tests
 * share: the user, the eight heroes `h1` to `h8`, and `told`, into which the mocked tips write.
 * Expected lineups follow from the camps, rows and powers in `team`, so a change there alters
 * results in many tests.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { common } from "#assets/tables/common.ts";
import { fightInfo } from "#assets/tables/fightInfo.ts";
import { formation } from "#assets/tables/formation.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { lineup } from "#assets/tables/lineup.ts";
import { position } from "#assets/tables/position.ts";
import * as buttons from "#assets/ui/common/buttons.ts";
import * as cells from "#assets/ui/common/cells.ts";
import * as frameLayouts from "#assets/ui/common/frames.ts";
import * as values from "#assets/ui/common/values.ts";
import * as choiceLayouts from "#assets/ui/FightReady/choice.ts";
import * as dialogs from "#assets/ui/FightReady/dialogs.ts";
import * as previewLayouts from "#assets/ui/FightReady/FightReadyPreviewView.ts";
import * as fightLayouts from "#assets/ui/FightReady/FightReadyView.ts";
import * as slotLayouts from "#assets/ui/FightReady/slots.ts";
import { FightReadyTeamType, FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NewCardData } from "#declarations/NewCardData.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Stage } from "#engine/Stage.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { R } from "#shell/ui/R.ts";
import { setDebug } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime, useLayouts, useStage } from "#tests/useLayouts.ts";
import "#heroes/rules/HeroCultivateData.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FightService } from "../fights/FightService.ts";
import { FightReadyPreviewView } from "./FightReadyPreviewView.ts";
import { FightReadyView } from "./FightReadyView.ts";
import type { LineupScreen } from "./LineupScreen.ts";
import { currentEffect } from "./RaceHelpUtils.ts";
import { type FightReadyParams, ReadyType, type SlotMap } from "./records.ts";
import { SelectWeaponView } from "./SelectWeaponView.ts";

const { HERO } = FightReadyTeamType;
let stage: Stage;
/**
 * What the player was told, in order: message texts, icons of new bonuses, and changes of power as
 * "before → now". Tests often `pop` an entry so that the next check can't pass on an old message.
 */
let told: string[] = [];

/** Heroes by camp and row, with their power. The first three belong in the front row. */
const team: [camp: number, row: number, power: number][] = [
  ...([
    [1, 0, 10],
    [1, 0, 90],
    [2, 0, 50],
  ] as const),
  ...([
    [1, 1, 80],
    [6, 1, 70],
    [3, 1, 60],
    [4, 1, 20],
    [5, 1, 30],
  ] as const),
].map(([camp, row, power]) => [camp, row, power]);

function own(id: string, [camp, row, power]: (typeof team)[number]): NewCardData {
  // The hero is looked up by camp and row, so `h1` and `h2`, which share both, have the same
  // `defId` and differ in id and power. A lineup may hold both.
  const defId = card.rows.findLast((one) => one.camp === camp && one.location === row && one.type)!.id;
  return Object.assign(new NewCardData(), {
    id,
    defId,
    camp,
    power,
    type: 1,
    star: 4,
    level: 1,
    attr202: 100,
  });
}

class TwoWeapons extends BaseService {
  /**
   * With a count of 2, the first two super weapons are unlocked and the third is not. The test of
   * the weapon window relies on this.
   */
  getUnLockGodWeaponsCount = () => 2;
}

beforeAll(() => {
  setDebug(false);
  stage = useStage();
  useLayouts("common", buttons, cells, frameLayouts, values);
  useLayouts("CommonPlus");
  useLayouts("FightReady", choiceLayouts, dialogs, previewLayouts, fightLayouts, slotLayouts);
  useTables(artifactUnLock, card, cardStar, common, fightInfo, formation, languageConfig, lineup, position);
  register("NewGodWeaponService", TwoWeapons);
  services.setup();
});
beforeEach(() => {
  // The mocks below read the variable `told` when they are called, so they write into the new
  // array even though it is replaced here.
  told = [];
  // Skeletons are not loaded, as the tests look at places and positions, not at animations.
  vi.spyOn(DragonBonesLoader.prototype, "load").mockReturnValue();
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void told.push(text));
  // The new power is the first argument, but the text puts the old one first.
  vi.spyOn(TipsViewSystem, "power").mockImplementation((now, before) => void told.push(`${before} → ${now}`));
  vi.spyOn(TipsViewSystem, "flyImg").mockImplementation((icons) => void told.push(...icons));
  MyData.user = Object.assign(new UserData(), { json: { clientSetting: {} }, barrierID: 1 });
  const { cards } = NewCardService.instance;
  // The service is a single instance that outlives a test, so heroes from the previous one must go
  // before the eight are added again.
  cards.clear();
  for (const [index, hero] of team.entries()) cards.set(`h${index + 1}`, own(`h${index + 1}`, hero));
  // The preview window changes this value when a tab is chosen, so it is reset for the next test.
  FightService.instance.fightPreviewType = -1;
});
afterEach(async () => {
  // Windows are closed while the mocks still stand, so anything that closing sets off does not
  // reach the real tips or loader.
  await closeWindows();
  vi.restoreAllMocks();
});

async function open<Window>(type: new () => Window, data: object): Promise<Window> {
  // Windows are opened and found by class name. The first open one of that name is returned, so a
  // test that opens the same window twice closes the earlier one in between.
  FairyGUI.open([type.name, data]);
  await passTime();
  return FairyGUI.getOpenUI(type.name)[0] as unknown as Window;
}
const openFight = (params: FightReadyParams) => open(FightReadyView, params);

/**
 * The slot holds the very card object of the service, not a copy. A window that changed it would
 * affect windows opened later in the test.
 */
const hero = (id: string) => ({ card: NewCardService.instance.cards.get(id)! });
/**
 * A 0 keeps a place free: `sideOf("h1", 0, "h2")` fills slots 0 and 2 and has no entry for slot 1.
 */
const sideOf = (...ids: (string | 0)[]): SlotMap =>
  Object.fromEntries(ids.flatMap((id, slot) => (id ? [[slot, hero(id)]] : [])));
const tap = (...controls: DisplayObject[]) => controls.forEach((control) => FairyGUI.click(control));

/** Taps a hero in the list. */
function choose({ choice }: LineupScreen, id: string): void {
  // The hero must be in the list as it is now filtered, and ids are compared strictly: a hired
  // hero with the number 1 is not found by "1".
  const index = choice.cardList.findIndex((item) => item.card.id === id);
  choice.listCard.scrollToItem(index);
  tap(choice.listCard.cellAt(index)!);
}

/** The player's heroes by place, and the super weapon. */
const standing = ({ board }: LineupScreen) =>
  board.posSlotMap[HERO].map(({ card: entry }) => String(entry?.card.id ?? 0)).join(" ");

test("A tap puts a hero on the first free place of the lineup, and another tap removes it", async () => {
  const onBattle = vi.fn();
  const view = await openFight({ heroMap: { ...sideOf("h1", 0, "h2"), 6: { card: { id: "0" } } }, onBattle });
  expect(told).toEqual([]);
  choose(view, "h3");
  // `h1` already stands in slot 0, so this tap takes it off. `h3` went to slot 1, the first gap,
  // and `h2` does not move up.
  choose(view, "h1");
  expect(standing(view)).toBe("0 h3 h2 0 0 0 0");
  await passTime(40);
  expect(view.choice.listCard.getSelection().map((index) => view.choice.cardList[index]!.card.id)).toEqual(
    expect.arrayContaining(["h2", "h3"]),
  );
  // `h1` returns to slot 0, `h4` to `h6` take slots 3 to 5, and `h7` finds no place and is refused
  // with a message.
  for (const id of ["h1", "h4", "h5", "h6", "h7"]) choose(view, id);
  expect([standing(view), told.at(-1)]).toEqual(["h1 h3 h2 h4 h5 h6 0", "上阵队员已满"]);
  tap(view.btnBattle);
  // One call with one argument: the seven ids by slot, with "0" for the missing super weapon.
  expect(onBattle.mock.calls).toEqual([[["h1", "h3", "h2", "h4", "h5", "h6", "0"]]]);
});

test("A lineup that two modes share only shows the heroes that can fight in the present one", async () => {
  // The id is a number and belongs to none of the player's cards. The hero therefore counts as
  // available only when it is passed in `cards`, and then `h1` is the one that drops out. The one
  // who remains keeps its slot.
  const hired = { id: 1, defId: 10_302, level: 60, star: 5, power: 70 };
  const heroMap = { ...sideOf("h1"), 1: { card: hired } };
  expect(standing(await openFight({ heroMap }))).toBe("h1 0 0 0 0 0 0");
  await closeWindows();
  expect(standing(await openFight({ heroMap, cards: [hired] }))).toBe("0 1 0 0 0 0 0");
});

test("A lineup needs at least one hero, not just a super weapon", async () => {
  const onBattle = vi.fn();
  const view = await openFight({ heroMap: { 6: { card: { id: "1000000" } } }, onBattle });
  tap(view.btnBattle);
  expect([told, onBattle.mock.calls, FairyGUI.isOpenUI("FightReadyView")]).toEqual([
    ["请至少上阵一名英雄"],
    [],
    true,
  ]);
  await closeWindows();
  // For the defence lineup of the arena, an empty lineup is refused with a text of its own.
  tap((await openFight({ heroMap: {}, fightType: FightTypeEnum.JINGJI_DEFENSE })).btnBattle);
  expect(told.at(-1)).toBe("设置竞技场防守阵容");
});

test("A button fills the lineup with the strongest of the listed heroes, front row first", async () => {
  const view = await openFight({ heroMap: { ...sideOf("h1"), 6: { card: { id: "1000002" } } } });
  tap(view.choice.btnQuick);
  // The six highest powers are 90, 80, 70, 60, 50 and 30, which leaves out `h1` and `h7`. `h2` and
  // `h3` belong to the front row and come first, although `h3` is weaker than `h4`. The super
  // weapon is not touched.
  expect(standing(view)).toBe("h2 h3 h4 h5 h6 h8 1000002");
  // The first camp button reduces the list to camp 1, so the next fill can choose from `h1`, `h2`
  // and `h4` only.
  tap(view.choice.listRace.cellAt(0)!, view.choice.btnQuick);
  expect(standing(view)).toBe("h2 h1 h4 0 0 0 1000002");
  // This is longer than the pause of 250 ms in `Strength`. Both fills happen within that pause, so
  // a single gain is told: from 10 for `h1` alone to 90 + 10 + 80 = 180. The total of 380 in
  // between is never shown.
  await passTime(300);
  expect(told).toEqual(["ui_icon_zhenying_001_png", "10 → 180"]);
});

test.each([
  ["onto another hero", 230, 290, "h2 h1 0", [0, 1]],
  ["to a place that is free", 160, 570, "0 h2 h1", [0, 2]],
  ["beside every place", 330, 100, "h1 h2 0", [0, 0]],
])("A hero that is dragged %s ends on the right place", async (_, x, y, places, moved) => {
  const dragged: unknown[] = [];
  const listen = ({ params }: { params: unknown }) => void dragged.push(params);
  // `dragged` is also passed as the listener's context, and the same pair is needed below to
  // remove the listener.
  EventMgr.addEventListener(GameEvent.fightReadyDraged, listen, dragged);
  const enemyMap = { 0: { card: { id: null, defId: 10_302, level: 9, camp: 1 } } };
  const view = await openFight({ heroMap: sideOf("h1", "h2"), enemyMap });
  // No power is given for the enemy and its heroes add up to nothing, so the label keeps the power
  // secret.
  expect(view.strength.labelFight2.text).toBe("???");
  const { pos, render } = view.board.posSlotMap[HERO][0]!;
  const figure = render!.ui;
  // Touches land 40 above the place, on the figure that stands there. The coordinates in the table
  // are those of the places themselves.
  stage.touches.begin(pos!.x, pos!.y - 40);
  stage.touches.move(pos!.x + 20, pos!.y - 40);
  stage.touches.move(x, y - 40);
  stage.touches.end(x, y - 40);
  await passTime();
  EventMgr.removeEventListener(GameEvent.fightReadyDraged, listen, dragged);
  expect(standing(view)).toBe(`${places} 0 0 0 0`);
  // The event carries the old and the new slot. A drop beside every place is reported too, as a
  // move from 0 to 0.
  expect(dragged).toEqual([moved]);
  // The figure was picked up before the drag, so this checks that the same object comes to rest
  // exactly on its new place, or back on its old one.
  const goal = view.board.posSlotMap[HERO][moved[1]!]!.pos!;
  expect([figure.x, figure.y]).toEqual([goal.x, goal.y]);
});

test("With several lineups, each needs a hero, and no hero can be in two of them", async () => {
  const onBattle = vi.fn();
  const lineups = [{ heroMap: sideOf("h1") }, { heroMap: sideOf("h2") }, {}];
  const view = await openFight({ lineup: lineups, onBattle });
  choose(view, "h2");
  // The first lineup is the one on display, and the message names the second, which holds `h2`.
  expect([standing(view), told.pop()]).toEqual(["h1 0 0 0 0 0 0", "英雄已在2队中上阵"]);
  tap(view.btnBattle);
  // The third lineup is still empty, which is enough to hold back all three.
  expect([told.pop(), onBattle.mock.calls]).toEqual(["请至少上阵一名英雄", []]);
  tap(view.listLineup.cellAt(2)!, view.choice.btnQuick);
  // `h1` and `h2` are taken by the other lineups, so the remaining six all get a place, even `h7`
  // with the lowest power.
  expect(standing(view)).toBe("h3 h4 h5 h6 h8 h7 0");
  tap(view.btnBattle);
  const alone = (id: string) => [id, "0", "0", "0", "0", "0", "0"];
  const third = ["h3", "h4", "h5", "h6", "h8", "h7", "0"];
  expect(onBattle.mock.calls).toEqual([[[alone("h1"), alone("h2"), third]]]);
});

test("Fallen heroes cannot join a lineup, and its total number of stars is limited", async () => {
  // An entry that is not a hero has no health.
  const onCardHp = (id: unknown) => (id === "h3" ? 40 : id === "h2" || id === "1000001" ? 0 : -1);
  const onBattle = vi.fn();
  const params = { readyType: ReadyType.stars, maxstar: 8, showHp: true, onCardHp, onBattle };
  const view = await openFight({
    ...params,
    heroMap: { ...sideOf("h1", "h2"), 6: { card: { id: "1000001" } } },
  });
  // `h2` has a health of 0 and is dropped on opening. The super weapon gets 0 as well but stays,
  // because the rule about the fallen must not apply to slot 6.
  expect(standing(view)).toBe("h1 0 0 0 0 0 1000001");
  choose(view, "h2");
  choose(view, "h3");
  choose(view, "h4");
  // Every hero has 4 stars, so `h1` and `h3` use up the limit of 8, and `h4` would make it 12.
  // With a health of 40, `h3` is wounded but may fight.
  expect([standing(view), told]).toEqual([
    "h1 h3 0 0 0 0 1000001",
    ["英雄已阵亡", "上阵英雄的总星数超过了上限"],
  ]);
  tap(view.choice.btnQuick);
  // `h2` would be the strongest but has fallen. Among pairs of the others, `h4` and `h5` have the
  // most power, 80 + 70 = 150.
  expect(standing(view)).toBe("h4 h5 0 0 0 0 1000001");
  view.close();
  await passTime();
  // A given lineup of 12 stars is not cut down on opening. The limit is enforced when the battle
  // button is tapped.
  const tooMany = await openFight({ ...params, heroMap: sideOf("h3", "h4", "h5") });
  tap(tooMany.btnBattle);
  expect([told.pop(), onBattle.mock.calls]).toEqual(["上阵英雄的总星数超过了上限", []]);
});

test("The lineup updates when heroes are hired or dismissed, and the others keep their places", async () => {
  const [first, second, third] = card.rows.filter(({ type }) => type).map(({ id }) => id);
  // The id is just the position in the list of hired heroes, so it can pass to another hero when
  // the list changes.
  const hired = (...heroes: number[]) =>
    heroes.map((heroID, index) => ({ id: index + 1, heroID, level: 1, star: 3, power: 10 }));
  let cards = hired(first!, second!);
  register("SuperBossData", { getHeroList: () => cards } as never);
  const heroMap = { 0: { card: cards[0]! }, 4: { card: cards[1]! } };
  const view = await openFight({ readyType: ReadyType.stars, maxstar: 20, heroMap, cards });
  expect(standing(view)).toBe("1 0 0 0 2 0 0");
  cards = hired(second!, third!);
  EventMgr.dispatch(GameEvent.SUPER_BOSS_HIRE_UPDATE);
  // The second hero now has the id 1 instead of 2 but stays in slot 4, so it must be recognised by
  // its `defId`. Matching by id would have left it in slot 0, the place of the dismissed hero.
  expect(standing(view)).toBe("0 0 0 0 1 0 0");
  expect(view.choice.cardList.map(({ card }) => card.defId)).toContain(third);
});

test("A hero under contract appears in the form of the contract, except in fights against players", async () => {
  const { HOOK_BATTLE, JINGJI } = FightTypeEnum;
  const target = card.rows.find(({ camp, type }) => camp === 5 && type)!.id;
  MyData.user.json.heroContract = {
    contractMap: { 1: { sourceCardID: "h1", targetHeroID: target } },
  } as never;
  vi.spyOn(CardService.instance, "heroConstractByIDMap", "get").mockReturnValue(new Map([["h1", 1]]));
  const camps: unknown[] = [];
  // The first mode comes again at the end to show that the arena's view of `h1` leaves no trace on
  // the card, which the windows share.
  for (const fightType of [HOOK_BATTLE, JINGJI, HOOK_BATTLE]) {
    const view = await openFight({ fightType, heroMap: sideOf("h1") });
    camps.push(view.board.posSlotMap[HERO][0]!.renderDown!.iconRace.url);
    view.close();
    await passTime();
  }
  expect(camps).toEqual([5, 1, 5].map((camp) => R.getCardRaceIconURL(camp)));
});

test("Each fight's lineup can be edited separately, and is reported as saved after the server's answer", async () => {
  const { HOOK_BATTLE, TOWER_BATTLE } = FightTypeEnum;
  // Nothing is stored or sent. The third argument is the callback for the answer, which the test
  // calls itself further down.
  const setting = vi.spyOn(MyData, "saveSetting").mockImplementation(() => {});
  // "gone" is not among the player's heroes, so its slot is shown as empty, while `h2` keeps the
  // second place.
  MyData.user.json.clientSetting = { "1000_101": "h1,0,0,0,0,0,0", "1000_202": "gone,h2,0,0,0,0,1000001" };
  const view = await open(FightReadyPreviewView, { type: 1 });
  const tabs = view.teamList.data as { jump: number }[];
  const turnTo = (type: number) => tap(view.teamList.cellAt(tabs.findIndex(({ jump }) => jump === type))!);
  choose(view, "h3");
  turnTo(TOWER_BATTLE);
  expect([standing(view), FightService.instance.fightPreviewType]).toEqual([
    "0 h2 0 0 0 0 1000001",
    TOWER_BATTLE,
  ]);
  choose(view, "h3");
  tap(view.btnSave);
  expect(setting.mock.calls[0]!.slice(0, 2)).toEqual(["1000_202", "h3,h2,0,0,0,0,1000001"]);
  expect(told).toEqual([]);
  (setting.mock.calls[0]![2] as () => void)();
  expect(told).toEqual(["阵容已保存"]);
  turnTo(HOOK_BATTLE);
  // The hero is again the one from the stored setting. The next tap removes it, so saving is
  // refused and the number of saves stays at 1.
  expect(standing(view)).toBe("h1 0 0 0 0 0 0");
  choose(view, "h1");
  tap(view.btnSave);
  expect([told.pop(), setting.mock.calls.length]).toEqual(["请至少上阵一名英雄", 1]);
});

test.each([
  ["nobody", [], "无"],
  ["six of one camp", [1, 1, 1, 1, 1, 1], "攻击+16%   血量+22%   暴击率+5%"],
  ["one of each camp", [1, 2, 3, 4, 5, 6], "攻击+12%   血量+17%"],
  ["three and three", [1, 1, 1, 2, 2, 2], "攻击+10%   血量+14%"],
  ["four and two", [5, 6, 5, 5, 6, 5], "攻击+14%   血量+19%"],
  ["one of a camp and a super weapon", [3, 0], "无"],
])("Camp bonus of a lineup: %s", (_, camps, effect) => {
  // The same hero is repeated for a camp, so "six of one camp" is six times one id: the bonus
  // counts heroes, not different ones. An entry without a matching row becomes undefined and must
  // add nothing.
  const heroes = camps.map((camp) => card.rows.find((row) => row.camp === camp && row.type)?.id);
  expect(currentEffect(heroes)).toBe(`当前效果：${effect}`);
});

test("Only unlocked super weapons can be chosen for a lineup", async () => {
  const view = await openFight({ heroMap: { 6: { card: { id: "0" } } } });
  tap(view.btnWeapon);
  await passTime();
  const choice = FairyGUI.getOpenUI(SelectWeaponView.name)[0] as SelectWeaponView;
  tap(choice.confirmBtn);
  tap(choice.list.cellAt(1)!, choice.list.cellAt(2)!);
  // Confirming without a choice gives the first message. The cell at index 1 is then selected, and
  // the locked one at index 2 gives the second message without taking over the selection.
  expect([choice.list.selectedIndex, told]).toEqual([1, ["没有选择任何超级武器", "该超级武器还未激活"]]);
  tap(choice.confirmBtn);
  await passTime();
  expect([standing(view), FairyGUI.isOpenUI("SelectWeaponView")]).toEqual(["0 0 0 0 0 0 1000001", false]);
});
