/*
 * Checks the rules of instructors and of visits to them: status, red dots, talent attributes, the
 * dealing of reward cards and the locking of the visit page. Each test starts with a player who
 * has no instructors, writes the records it needs into the shared MyData.user, and then either
 * asks a service directly or dispatches the events that an answer from the server would cause. The
 * tests with windows open ArmyView and move time on with passTime, so the waits between their
 * steps are part of what they check.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { teacherTal } from "#assets/tables/teacherTal.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { passTime } from "#tests/useLayouts.ts";
import { cardsOfVisit } from "./cardsOfVisit.ts";
import { TeacherService } from "./TeacherService.ts";
import { type Instructor, TeacherStatus, TeacherUtils } from "./TeacherUtils.ts";
import type { TeacherVisitPage } from "./TeacherVisitPage.ts";
import { turned } from "./TeacherVisitRewardView.ts";
import "./ArmyView.ts";
import "./TeacherVisitPage.ts";

/**
 * Fields in the given record replace these defaults, so a test names only what matters to it.
 */
const instructor = (record: Partial<Instructor>): Instructor => ({
  level: 1,
  exp: 0,
  talentLevel: 1,
  talentMap: {},
  skillMap: {},
  skillPoint: 0,
  graduateCount: 0,
  satisfaction: 0,
  ...record,
});
/**
 * Gives all talents of one instructor the same level. Ids start at 1 but rows at 0, hence the
 * subtraction.
 */
const taught = (id: number, level: number) =>
  Object.fromEntries(teacherTal.rows[id - 1]!.talentID.map((talent) => [talent, level]));

/**
 * Replaces the whole user, so nothing from an earlier call remains.
 */
function know(instructors: Record<number, Instructor>, visit = 0): void {
  MyData.user = { json: { instructor: { instructors, visit, time: 0 } } } as never;
}

beforeAll(async () => {
  await useGame("Teacher", "ArmySoul");
});
beforeEach(() => know({}));
afterEach(() => void vi.restoreAllMocks());

test("An instructor's status follows the player's progress, and may wait for other instructors", () => {
  // The second record is only added when it is given, so that the other cases run with instructor
  // 1 alone.
  const statusOf = (record: Partial<Instructor>, next?: Instructor) =>
    TeacherUtils.getStatus(1, { 1: instructor(record), ...(next && { 2: next }) });
  // The fifth and sixth cases differ only in the level of instructor 2: at 4 the graduate has to
  // wait, at 5 studying can go on.
  expect([
    TeacherUtils.getStatus(1, {}),
    statusOf({}),
    statusOf({ level: 9, talentMap: taught(1, 1) }),
    statusOf({ level: 9, talentLevel: 2, talentMap: taught(1, 1) }),
    statusOf({ level: 9, talentLevel: 2, graduateCount: 1 }, instructor({ level: 4 })),
    statusOf({ level: 9, talentLevel: 2, graduateCount: 1 }, instructor({ level: 5 })),
    statusOf({ talentLevel: 6 }),
  ]).toEqual([
    TeacherStatus.locked,
    TeacherStatus.canStudy,
    TeacherStatus.learnedOut,
    TeacherStatus.canGraduate,
    TeacherStatus.waiting,
    TeacherStatus.canStudy,
    TeacherStatus.perfect,
  ]);
});

test("Red dots of instructors only appear for what the player can do now", () => {
  const lit = vi.spyOn(RedMgr, "updateValue");
  // As long as nothing can be paid, instructor 1 must stay dark although there is a skill point.
  // Instructor 2 is lit all the same.
  const canPay = vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(false);
  const service = TeacherService.instance;
  const graduate = instructor({ level: 9, talentLevel: 2, talentMap: taught(2, 1), skillPoint: 3 });
  know({ 1: instructor({ skillPoint: 1 }), 2: graduate }, 5);
  service.updateRed();
  expect([1, 2].map((id) => [service.hasLearnRed(id), service.hasMedalRed(id)])).toEqual([
    [false, false],
    [true, true],
  ]);
  // Compared before the second updateRed, which would add further calls to the spy.
  expect(lit.mock.calls).toEqual([
    ["M_TEACHER_OPT", true],
    ["M_TEACHER_VISIT", false],
  ]);
  // Only the ability to pay changes here, so it alone must light instructor 1.
  canPay.mockReturnValue(true);
  service.updateRed();
  expect(service.hasRed(1)).toBe(true);
});

test("Talents strengthen the heroes of one camp or all heroes, depending on their levels", () => {
  // Three talents at levels 2, 1 and 0 cover a raised talent, a talent at its first level and one
  // not learned yet.
  know({ 1: instructor({ talentMap: { 101: 2, 106: 1, 107: 0 } }) });
  const gains = (forAll: boolean) =>
    TeacherService.instance.getTeacherRaceAttrs(1, forAll)!.map(({ id, value }) => [id, value]);
  // The pairs are compared in order, and attributes without any gain are expected with the value 0
  // instead of being left out.
  expect(gains(false)).toEqual([[201, 44], ...[202, 203, 213, 218].map((id) => [id, 0])]);
  expect(gains(true)).toEqual([
    [201, 10],
    [202, 0],
    [217, 0],
  ]);
});

test("An answer without an instructor counts as a failed visit", async () => {
  const heard = vi.fn();
  EventMgr.addEventListener(GameEvent.TEACHER_VISIT, ({ params }) => heard(params), heard);
  const id = Number(NetConst.GW_CLIENT_VISIT_INSTRUCTOR);
  const visit = { m_ninstructorId: 3, m_nDropGroupId: 216_001, jsonDrop: {}, m_nMultiple: 1 };
  // No answer at all and an answer with instructor 0 must both reach the listener as undefined.
  // Only the third one is passed on whole.
  for (const answer of [undefined, { m_ninstructorId: 0 }, visit]) EventMgr.dispatch(id, answer);
  await passTime(1);
  expect(heard.mock.calls).toEqual([[undefined], [undefined], [visit]]);
  // The id comes from the last answer, the only one that names an instructor.
  expect(TeacherService.instance.data.lastId).toBe(3);
});

test("The reward lies under whichever card the player turns over", () => {
  // The inner pair is item id and count, so 2071: 4 must become four pieces of item 2071 on the
  // first card.
  const items = cardsOfVisit({ m_nDropGroupId: 216_001, jsonDrop: { 30_000: { 2071: 4 } } });
  expect(items).toHaveLength(3);
  expect(items[0]).toMatchObject({ itemID: 2071, count: 4 });
  // The reward at index 0 changes places with the card at index 2, while the middle card stays
  // where it is. The multiplier 5 goes with the chosen card only.
  const cards = turned({ items, color: 0, choose: { index: 0, params: 5 } }, 2);
  expect(cards.map(({ item: shown }) => shown)).toEqual([items[2], items[1], items[0]]);
  expect(cards.map(({ param }) => param)).toEqual([undefined, undefined, 5]);
  // A reward is shown even if its drop group doesn't contain it.
  expect(cardsOfVisit({ m_nDropGroupId: 0, jsonDrop: { 10_000: { 1001: 7 } } })).toHaveLength(1);
});

test("A visit locks the page until its reward has been shown, even to a player who has left the page", async () => {
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  vi.spyOn(DBGraphRender.prototype, "load").mockReturnValue();
  MyGame.inst.resourceBarLayer = { showResources() {}, hideResources() {} } as never;
  // The request is replaced by a spy, so no answer comes by itself and the test decides when to
  // dispatch one.
  const request = vi.spyOn(TeacherService.instance, "visit").mockReturnValue();
  know({ 1: instructor({}), 4: instructor({}) });
  // Returns the page inside ArmyView, after waiting for the window to open.
  const open = async () => {
    FairyGUI.open(["ArmyView", 1]);
    await passTime(500);
    return (FairyGUI.getOpenUI("ArmyView")[0] as any).getCurView() as TeacherVisitPage;
  };
  // Dispatches the event of the service directly, so lastId, which the service would set from a
  // real answer, is set by hand.
  const answer = (drop = {}) => {
    TeacherService.instance.data.lastId = 4;
    const visit = { m_ninstructorId: 4, m_nDropGroupId: 216_001, jsonDrop: drop, m_nMultiple: 1 };
    EventMgr.dispatch(GameEvent.TEACHER_VISIT, visit);
  };
  const reward = () => FairyGUI.getOpenUI("TeacherVisitRewardView")[0];
  const page = await open();
  const tap = () => page.btnVisit.emit("touchTap");

  tap();
  expect([request.mock.calls.length, page.touchable]).toEqual([1, false]);
  // An event without a visit stands for a failure. It must unlock the page at once, without a
  // reward.
  EventMgr.dispatch(GameEvent.TEACHER_VISIT);
  expect(page.touchable).toBe(true);

  tap();
  answer({ 30_000: { 2071: 4 } });
  await passTime(1500);
  // The reward is not there 1500 ms after the answer but has appeared by 3500 ms. Instructor 4 is
  // at index 3 of the roll, and the page stays locked while the reward is open.
  expect(reward()).toBeUndefined();
  await passTime(2000);
  expect([Math.floor(page.rollIndex), page.touchable, !!reward()]).toEqual([3, false, true]);
  reward()!.close();
  await passTime(500);
  expect(page.touchable).toBe(true);

  tap();
  answer({ 30_000: { 2071: 4 } });
  await passTime(500);
  // The page is closed 500 ms after the answer, before the reward was due. The reward must still
  // come.
  FairyGUI.close("ArmyView");
  await passTime(500);
  expect(reward()).toBeDefined();
  reward()!.close();

  await open();
  tap();
  // This time the page is closed before the answer arrives, and the reward must be there 500 ms
  // after it.
  FairyGUI.close("ArmyView");
  await passTime(500);
  answer({ 30_000: { 2071: 4 } });
  await passTime(500);
  expect(reward()).toBeDefined();
  reward()!.close();

  // The same page object is used again, so a lock left over from the visit before would show up
  // here.
  expect(await open()).toBe(page);
  tap();
  // There is nothing to show, and the page can be used again.
  answer();
  await passTime(3500);
  expect([page.touchable, reward()]).toEqual([true, undefined]);
});

test("A page stays centred when the height of the screen changes, also after it is opened again", async () => {
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  MyGame.inst.resourceBarLayer = { showResources() {}, hideResources() {} } as never;
  // The second height is tried on a page that has been closed and opened again.
  for (const height of [1300, 1200]) {
    FairyGUI.open(["ArmyView", 1]);
    await passTime(500);
    const { ui } = (FairyGUI.getOpenUI("ArmyView")[0] as any).getCurView() as TeacherVisitPage;
    MyGame.inst.fit(640, height);
    // The layout is 1136 high, so a height of 1300 moves it down by 82 and 1200 by 32.
    expect(ui!.y).toBe((height - 1136) / 2);
    MyGame.inst.fit(640, 1136);
    expect(ui!.y).toBe(0);
    FairyGUI.close("ArmyView");
    await passTime(500);
  }
});

test("A second tap does not pay for another lesson or medal", () => {
  const service = TeacherService.instance;
  // The client has to count as online while the requests are made. The spy is removed before they
  // are counted.
  const online = vi.spyOn(MyClient.inst, "isOnline").mockReturnValue(true);
  const tap = () => {
    service.study(1);
    service.upgradeMedal(1, 111);
  };
  tap();
  tap();
  online.mockRestore();
  const { GW_CLIENT_INSTRUCTOR_TALENT_STUDY: lesson, GW_CLIENT_INSTRUCTOR_SKILL_UP: medal } = NetConst;
  // Each of the two taps asks for both, yet only one request of each kind may be under way.
  expect([lesson, medal].map((id) => MyClient.inst.underWay(id).length)).toEqual([1, 1]);
});
