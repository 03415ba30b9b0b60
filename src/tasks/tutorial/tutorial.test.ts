/*
 * Tests the tutorial from the stored progress up to real taps on its overlay. `lead` loads a small
 * table of lessons, resets the shared state in `GuideDates` and `GuideMgr`, and hands back the
 * manager that a test then drives. Time passes through `passTime`, and the tests read the outcome
 * from `currGuideId`, `doneId`, the overlay and the recorded settings. The order of calls matters:
 * `lead` has to come before anything that reads progress, and a test that replaces the list of
 * open windows announces the change itself with `windowListChanged`.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { newguide, type NewguideRow } from "#assets/tables/newguide.ts";
import {
  chain,
  command,
  type Lesson,
  say,
  saved,
  tap,
  tapToOpen,
  tapToUnfold,
  tapUntilClosed,
} from "#assets/tables/tutorial/words.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { frames } from "#engine/frames.ts";
import { TextField } from "#engine/text/TextField.ts";
import { component, list, type View } from "#kit/layout/layout.ts";
import type { Cell } from "#kit/List.ts";
import { packages } from "#kit/packages.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import * as services from "#shell/start/services.ts";
import { logger } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime, useLayouts } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import "#home/dialogs/AlertView.ts";
import "#home/dialogs/ConfirmView.ts";
import { GuideDates } from "./GuideDates.ts";
import type { GuideGameView } from "./GuideGameView.ts";
import { GuideMgr } from "./GuideMgr.ts";
import { targetOf } from "./target.ts";
import "./GuideGameView.ts";

/**
 * Filled by the replaced `saveSetting` in place of a real save, in the order of the calls. A test
 * can therefore also check that nothing was stored.
 */
const savedSettings: [key: string | number, value: string][] = [];

/**
 * Prepares a player and a table for one test. `setting` is the stored progress in its raw form,
 * such as "301|100,301", and an empty one means that nothing was stored. The player has level 1
 * and stage 1 unless `user` says otherwise, so lessons with a higher `lv` stay closed by default.
 */
function lead(lessons: readonly Lesson[], setting = "", user: Partial<UserData> = {}): GuideMgr {
  useTables({ name: "newguide", keys: ["id"], rows: chain(1, lessons) } as never);
  MyData.user = Object.assign(new UserData(), { level: 1, barrierID: 1, ...user });
  MyData.user.json = { clientSetting: setting ? { [ClientSettingType.GUIDE_IDS]: setting } : {} };
  // `GuideDates` is shared by all tests, so its fields are reset before `getDoneIdGuide` works out
  // the progress from the new user. In the reverse order, the reset would wipe the progress just
  // read.
  Object.assign(GuideDates, { doneId: 0, compIds: [], known: [], isFirst: false });
  GuideDates.getDoneIdGuide();
  // Removes the lessons of another test.
  EventMgr.removeEvents(GuideMgr.inst);
  TimerManager.ins().removeAll(GuideMgr.inst);
  // Comes after the two removals, because they need the old instance, which `inst` could no longer
  // reach afterwards. The brackets give access to a member that is not public.
  GuideMgr["shared"] = undefined;
  return GuideMgr.inst;
}

beforeAll(async () => {
  await useGame("Guide");
  // Keeps the log quiet, as several tests provoke missing windows and targets on purpose.
  for (const kind of ["log", "error"] as const) vi.spyOn(logger, kind).mockReturnValue();
  // The home screen and its bars don't exist here.
  vi.spyOn(console, "warn").mockReturnValue();
});
beforeEach(() => {
  savedSettings.length = 0;
  MyConfig.openGuide = true;
  // `void` discards the number that `push` returns.
  vi.spyOn(MyData, "saveSetting").mockImplementation((key, value) => void savedSettings.push([key, value]));
});
afterEach(async () => {
  // The windows close while `saveSetting` is still replaced, so that a save caused by closing them
  // does not reach the real method.
  await closeWindows();
  vi.mocked(MyData.saveSetting).mockRestore();
});

const line = say(10_405, "…");
/**
 * Step ids count up from `first`: lesson b has the steps 300, 301 and 302, and its save is in the
 * middle, at 301. That makes it possible to tell "saved" from "finished". Lesson c has no saved
 * step, and d needs level 5.
 */
const lessons: Lesson[] = [
  { name: "a", first: 100, steps: [saved(line)] },
  { name: "b", first: 300, steps: [line, saved(line), line] },
  { name: "c", first: 400, steps: [line, line] },
  { name: "d", first: 500, condition: { lv: 5 }, steps: [line] },
];

// A stored value has the last saved step before the bar and the list of saved steps after it. For
// "301|100,301", the save at 301 completes lesson b, so step 302 counts as done as well and 400
// follows. The result 0 means that no lesson is left.
test.each([
  ["", 0, 100],
  ["100|100", 100, 300],
  // A lesson whose reward was given counts as done.
  ["301|100,301", 302, 400],
  // The list of stored steps has priority over the first number. Parts that are not numbers are ignored.
  ["100|301,x,100", 302, 400],
  ["500|100,301,401,500", 500, 0],
  ["nonsense", 0, 100],
  // A stored step that no longer exists is between two lessons.
  ["350|100,350", 350, 400],
])("With the saved progress %j, step %i is done and step %i comes next", (setting, done, next) => {
  // `lead` has already evaluated the setting, so `doneId` can be read at once.
  lead(lessons, setting);
  expect([GuideDates.doneId, GuideDates.getNextGuide()]).toEqual([done, next]);
});

test("A player who has played on without the tutorial sees only lessons for later features", () => {
  const more: Lesson[] = [
    ...lessons,
    { name: "e", first: 9100, condition: { lv: 7 }, steps: [line, line] },
    { name: "f", first: 9200, condition: { lv: 9 }, steps: [line] },
  ];
  lead(more, "", { level: 8 });
  // Level 8 is past the condition of lesson e (7) but not of f (9). Progress therefore jumps to
  // 9101, the last step of e, and is stored without a list of steps.
  expect([GuideDates.getNextGuide(), savedSettings]).toEqual([9200, [[ClientSettingType.GUIDE_IDS, "9101"]]]);
  // Having reached the second stage is enough to drop the early lessons, even at level 1. Lesson d
  // with its condition of level 5 is dropped too, and the next one is 9100.
  lead(more, "", { barrierID: 2 });
  expect(GuideDates.getNextGuide()).toBe(9100);
  lead(more, "", { level: 30 });
  expect(GuideDates.getNextGuide()).toBe(0);
});

test("A circular chain of steps ends, and only progress beyond the last saved step is stored", () => {
  lead(lessons, "301|100,301");
  // Step 300 lies before 302, which is already done, so neither the progress nor the stored value
  // may go back.
  GuideDates.saveDoneId(300);
  expect([GuideDates.doneId, savedSettings]).toEqual([302, []]);
  GuideDates.saveDoneId(401);
  expect(savedSettings).toEqual([[ClientSettingType.GUIDE_IDS, "401|100,301,401"]]);
  // The two groups lead to each other. With both of them done, a search that just follows
  // `nextguide` would run forever; it has to end with 0.
  const back: Partial<NewguideRow>[] = [
    { id: 100, group: 1, nextguide: 200, savePoint: 1 },
    { id: 200, group: 2, nextguide: 100, savePoint: 1 },
  ];
  useTables({ name: "newguide", keys: ["id"], rows: back } as never);
  Object.assign(GuideDates, { doneId: 200, compIds: [100, 200] });
  expect(GuideDates.getNextGuide()).toBe(0);
});

// Checks the real table, not one made by `lead`, so a change to the texts or the order of lessons
// can break it.
test("Tutorial steps have rising ids, two short lines at most, and an early save in each lesson", () => {
  const { rows } = newguide;
  for (const [index, { id, nextguide }] of rows.entries()) {
    const follower = rows[index + 1]?.id;
    // A step may lead only to the row directly after it. A row without `nextguide` ends its chain
    // and is exempt.
    if (nextguide) expect([id < nextguide, nextguide]).toEqual([true, follower]);
  }
  const lines = rows.flatMap(({ content }) => content.map(([, , , text]) => text.split("\n")));
  expect(lines.filter((text) => text.length > 2 || text.some((part) => part.length > 18))).toEqual([]);
  const early = rows.filter(({ id }) => id < 9000);
  const lessonsOf = new Set(early.map(({ group }) => group));
  // An index of 4 still passes, so the first save may come at the fifth step at the latest.
  // Lessons from id 9000 on are left out above.
  const late = [...lessonsOf].filter(
    (lesson) => early.filter(({ group }) => group === lesson).findIndex(({ savePoint }) => savePoint) > 4,
  );
  expect(late).toEqual([]);
});

/**
 * A function, because the overlay opens and closes during a test. It returns undefined while the
 * overlay is closed.
 */
const overlay = () => FairyGUI.getOpenUI("GuideGameView")[0] as GuideGameView | undefined;

test("Taps continue a talk, a quick second tap does nothing, and then only one control can be tapped", async () => {
  const onConfirm = vi.fn();
  const guide = lead([
    {
      name: "a",
      first: 100,
      steps: [say(10_405, "一", "二"), tapUntilClosed("ConfirmView", "ConfirmView", "btnConfirm")],
    },
    { name: "b", first: 200, condition: { lv: 2 }, steps: [line] },
  ]);
  guide.checkGuide();
  await passTime(700);
  FairyGUI.open(["ConfirmView", { content: "?", onConfirm }]);
  await passTime();
  expect([guide.isInGuide, overlay()!.talktxt.text]).toEqual([true, "一"]);
  // Both clicks come without any time between them. If the second one counted, the talk would
  // already be over instead of showing its second sentence.
  for (let taps = 0; taps < 2; taps++) FairyGUI.click(overlay()!.bgclose);
  await passTime(600);
  const { stage } = overlay()!;
  // The page was busy and hears only now of a third quick tap.
  stage!.touches.begin(320, 560, frames.now - 300);
  // The touch began 300 ms before the present moment, although it arrives 600 ms after the last
  // tap. Taps are judged by the time at which they were made, so the text stays.
  stage!.touches.end(320, 560);
  expect(overlay()!.talktxt.text).toBe("二");
  FairyGUI.click(overlay()!.bgclose);
  await passTime(60);
  // A quick second tap must not reach the windows below.
  expect(overlay()!.contains(stage!.hitTest(320, 560)!)).toBe(true);
  await passTime(1000);

  const [button, cancel] = ["btnConfirm", "btnCancel"].map((name) => FairyGUI.control("ConfirmView", name)!);
  // `reach` gives the point at which a tap would arrive at a control, or undefined if something is
  // in the way. The confirm button is free, while its neighbour in the same window is blocked.
  expect([FairyGUI.reach(button!), FairyGUI.reach(cancel!)]).toEqual([expect.anything(), undefined]);
  const { x, y } = FairyGUI.reach(button!)!;
  expect(overlay()!.fnger.toStage()).toEqual({ x, y });
  // The player can use a window that covers the control until it is closed.
  FairyGUI.open(["AlertView", { content: "!" }]);
  await passTime();
  expect(overlay()!.fnger.visible).toBe(false);
  expect(FairyGUI.reach(FairyGUI.control("AlertView", "btnClose"))).toBeDefined();
  FairyGUI.close("AlertView");
  await passTime(700);
  const { touches } = stage!;
  touches.begin(x, y);
  touches.end(x, y);
  await passTime(200);
  // Nothing covers the game any more, but a quick second tap does not count.
  touches.begin(x, y);
  expect([overlay(), touches.active]).toEqual([undefined, false]);
  await passTime(1000);
  // Two touches began on the button's place, but the callback ran once. Lesson b needs level 2, so
  // the tutorial rests after step 101.
  expect(onConfirm).toHaveBeenCalledOnce();
  // The next lesson starts at a higher level.
  expect([guide.isInGuide, GuideDates.doneId, overlay()]).toEqual([false, 101, undefined]);
});

test("The finger stays on its target, and the next tap counts, if the last words were tapped at the same place", async () => {
  const onConfirm = vi.fn();
  const guide = lead([{ name: "a", first: 100, steps: [line, tap("ConfirmView", "btnConfirm"), line] }]);
  guide.checkGuide();
  await passTime(700);
  FairyGUI.open(["ConfirmView", { content: "?", onConfirm }]);
  await passTime();
  const { stage, fnger } = overlay()!;
  // The middle of the button is also a place on the overlay, so the first touch there ends the
  // talk and the second one presses the button.
  const { x, y, width, height } = FairyGUI.control("ConfirmView", "btnConfirm")!.rectToStage();
  const touch = () => {
    stage!.touches.begin(x + width / 2, y + height / 2);
    stage!.touches.end(x + width / 2, y + height / 2);
  };
  touch();
  await passTime(300);
  // An unchanged `cameAt` shows that the finger was not hidden and shown again between the two
  // readings, which `visible` alone could not tell.
  const { visible, cameAt } = fnger;
  await passTime(500);
  // It did not vanish meanwhile.
  expect([visible, fnger.visible, fnger.cameAt]).toEqual([true, true, cameAt]);
  touch();
  expect(onConfirm).toHaveBeenCalledOnce();
});

test("A step that closes a window is skipped if the player has already closed it", async () => {
  const guide = lead([
    { name: "a", first: 100, steps: [tapUntilClosed("ConfirmView", "ConfirmView", "btnConfirm"), line] },
  ]);
  // `ConfirmView` is not opened in this test, so step 100 has nothing to close and the tutorial
  // goes on to the words of step 101.
  guide.checkGuide();
  await passTime(1000);
  expect([guide.currGuideId, overlay()!.talkGroup2.visible]).toEqual([101, true]);
});

test("A lesson that starts during play does not close open windows", async () => {
  const guide = lead([
    { name: "a", first: 100, condition: { lv: 5 }, steps: [line] },
    { name: "b", first: 200, steps: [tap("ConfirmView", "btnConfirm")] },
  ]);
  guide.checkGuide();
  await passTime(1000);
  FairyGUI.open(["ConfirmView", { content: "?" }]);
  // Starts lesson b directly while the window with its target is open. If the start closed that
  // window, the step would lose its button.
  guide.enterGuide(200);
  await passTime(1000);
  expect([guide.currGuideId, FairyGUI.isOpenUI("ConfirmView")]).toEqual([200, true]);
});

test("The skip button covers neither the title of a page nor the spoken text", async () => {
  const guide = lead([{ name: "a", first: 100, steps: [line] }]);
  guide.checkGuide();
  await passTime(1000);
  const { skipbtn, talkImg, stage } = overlay()!;
  const title = stage!.addChild(new TextField());
  // The title reaches from y 60 to 140, so the two preferred places of the button at y 68 would
  // lie on it.
  Object.assign(title, { text: "…", y: 60, width: 640, height: 80 });
  const page = Object.assign(title.parent!, { option: {} });
  const open = vi.spyOn(FairyGUI, "getOpenUIList").mockReturnValue([page as never]);
  // The object that serves as a page really contains the overlay, and `coveredBelow` leaves out
  // windows that contain the button. Without this line the title would not be measured.
  vi.spyOn(page, "contains").mockReturnValue(false);
  overlay()!.showStep(100);
  open.mockRestore();
  title.removeFromParent();
  expect(skipbtn.y).toBeGreaterThan(140);
  expect(skipbtn.y + skipbtn.height).toBeLessThan(talkImg.y);
});

test.each([
  [
    "its control cannot be used",
    tap("ConfirmView", "btnConfirm", "", { extra: { able: 1 } }),
    { enabled: false },
  ],
  ["the player has already unfolded its menu", tapToUnfold("ConfirmView", "btnConfirm"), { selected: true }],
])("A step is skipped if %s", async (_case, step, state) => {
  // The same step occurs twice, as 101 and 102. The first `doNext` stops at 101 while the control
  // is in its normal state; after the change, the second one passes over 102 and arrives at 103.
  const guide = lead([{ name: "a", first: 100, steps: [line, step, step, line] }]);
  guide.checkGuide();
  await passTime(1000);
  FairyGUI.open(["ConfirmView", { content: "?" }]);
  await passTime();
  guide.doNext();
  expect(guide.currGuideId).toBe(101);
  Object.assign(FairyGUI.control("ConfirmView", "btnConfirm")!, state);
  guide.doNext();
  expect(guide.currGuideId).toBe(103);
});

test("The tutorial finds an item anywhere in its list, and points at nothing if a link is missing", () => {
  const shelf = component({
    size: [200, 300],
    children: { items: list([0, 0, 200, 300], { item: "common/ItemCell" }) },
  });
  useLayouts("Shelf", { shelf });
  const { items } = MyGame.inst.stage!.addChild(packages.create("Shelf/shelf")) as View<typeof shelf>;
  items.itemRenderer = () => {};
  items.data = Array.from({ length: 60 }, (_, id) => ({ id, click: `view:Room${id}` }));
  // Each path leads to the list here, so the window and the parents named in the first row of the
  // table have no influence.
  const control = vi.spyOn(FairyGUI, "control").mockReturnValue(items);
  const at = (part: string | number) =>
    targetOf({ ...newguide.rows[0]!, finger: ["items", 0, part] })?.control;
  const idOf = (part: string | number) => (at(part) as Cell | undefined)?.data.id;
  // Id 50 and "view:Room40" are found by their data, even far down the list. Id 99 is not found,
  // and the index -1 becomes 0, the first item. "view:Room99" is not found either, but a link has
  // no substitute, so there is no target.
  expect([50, "view:Room40", 99, "view:Room99"].map(idOf)).toEqual([50, 40, 0, undefined]);
  control.mockRestore();
  items.removeFromParent();
});

test("A step for dragging is skipped if the player closes its window", async () => {
  const places = { ui: "ConfirmView", extra: { location1: 1, location2: 2 } };
  const drag = { ...command({ switchHero: 1 }), ...places, nextCondition: [GameEvent.guide_open] as const };
  const steps = [command({ open: ["ConfirmView", { content: "" }] }), drag, line];
  const guide = lead([{ name: "a", first: 100, steps }]);
  guide.checkGuide();
  await passTime(1500);
  expect([guide.isInGuide, guide.currGuideId]).toEqual([true, 101]);
  FairyGUI.close("ConfirmView");
  await passTime(1000);
  // The progress is 102, the last step, although nobody tapped on the closing words: closing the
  // window ends the rest of the lesson too.
  expect([guide.isInGuide, GuideDates.doneId, overlay()]).toEqual([false, 102, undefined]);
});

test("The tutorial does not speak while the player looks at rewards", async () => {
  const open = vi
    .spyOn(FairyGUI, "getOpenUIList")
    .mockReturnValue([{ className: "GainitemView", option: {} } as never]);
  const guide = lead([{ name: "a", first: 100, steps: [line] }]);
  guide.checkGuide();
  await passTime(1000);
  // Nothing else may appear in between.
  expect([guide.isInGuide, overlay()]).toEqual([true, undefined]);
  open.mockRestore();
  // Restoring the list of windows announces nothing by itself. The event makes the waiting
  // tutorial look again.
  EventMgr.dispatch(GameEvent.windowListChanged);
  await passTime();
  expect(overlay()!.talkGroup2.visible).toBe(true);
});

test("A step that brings a reward is saved at the tap, so that an interruption cannot repeat it", async () => {
  const draw = saved(tapUntilClosed("AlertView", "ConfirmView", "btnConfirm"));
  const guide = lead([{ name: "a", first: 100, steps: [draw, line] }]);
  FairyGUI.open(["ConfirmView", { content: "?" }]);
  await passTime();
  guide.checkGuide();
  await passTime(700);
  FairyGUI.open(["ConfirmView", { content: "?" }]);
  await passTime(1000);
  const { x, y } = FairyGUI.reach(FairyGUI.control("ConfirmView", "btnConfirm"))!;
  overlay()!.stage!.hitTest(x, y)!.dispatch("touchTap", { x, y });
  // The step is still 100 because its end has not come, yet the progress is already stored. A save
  // at the end of the step would leave the list empty here.
  expect([guide.currGuideId, savedSettings]).toEqual([100, [[ClientSettingType.GUIDE_IDS, "100|100"]]]);
});

test("A lesson waits for the result of a fight that the player has left", async () => {
  const fights = { isResultDue: true };
  const found = vi
    .spyOn(services, "serviceIfLoaded")
    .mockImplementation((name) => (name === "BattleService" ? (fights as never) : undefined));
  const guide = lead([{ name: "a", first: 100, steps: [line] }]);
  guide.checkGuide();
  await passTime(1000);
  expect(overlay()).toBeUndefined();
  // The object is shared with the replaced lookup, so the change is visible there at once, but the
  // lesson continues only after the event below.
  fights.isResultDue = false;
  EventMgr.dispatch(GameEvent.windowListChanged);
  await passTime();
  expect(overlay()!.talkGroup2.visible).toBe(true);
  found.mockRestore();
});

test("Later lessons come once per stage, and never for places where the player has already been", async () => {
  const condition = { lv: 1 };
  const guide = lead(
    [
      { name: "a", first: 9000, steps: [saved(line)] },
      { name: "b", first: 9100, condition, steps: [line, tapToOpen("ConfirmView", "AlertView", "btnClose")] },
      { name: "c", first: 9200, condition, steps: [line] },
      { name: "d", first: 9300, condition, steps: [line] },
    ],
    "9000|9000",
  );
  // Taken before the method is replaced. Calling `FairyGUI.isOpenUI` inside the replacement would
  // call the replacement again without end.
  const { isOpenUI } = FairyGUI;
  const city = vi
    .spyOn(FairyGUI, "isOpenUI")
    .mockImplementation((name) => name === "HomeView" || isOpenUI.call(FairyGUI, name));
  FairyGUI.open(["ConfirmView", { content: "?" }]);
  guide.startGuide();
  await passTime(1000);
  // It also waits until the player has closed the present window.
  expect([guide.isInGuide, savedSettings[0]![1]]).toEqual([false, "9000|9000|9100"]);
  FairyGUI.close("ConfirmView");
  await passTime(1000);
  expect([guide.isInGuide, guide.currGuideId]).toEqual([true, 9200]);
  FairyGUI.click(overlay()!.bgclose);
  await passTime(1000);
  guide.checkEnableGuide();
  await passTime(1000);
  expect([guide.isInGuide, GuideDates.doneId]).toEqual([false, 9200]);
  // At the same stage, the check before this line started nothing after lesson c. The next stage
  // allows one more lesson, 9300.
  MyData.user.barrierID++;
  guide.checkEnableGuide();
  await passTime(1000);
  expect(guide.currGuideId).toBe(9300);
  FairyGUI.click(overlay()!.bgclose);
  await passTime(1000);
  expect(guide.isInGuide).toBe(false);
  city.mockRestore();
});

test("Lessons for things that the player has already done are skipped, even while they are waiting", async () => {
  const open = vi
    .spyOn(FairyGUI, "getOpenUIList")
    .mockReturnValue([{ className: "GainitemView", option: {} } as never]);
  const guide = lead([
    { name: "a", first: 100, known: ["stage", 1], steps: [line, line] },
    { name: "b", first: 200, known: ["draws", 1], steps: [line] },
    { name: "c", first: 300, known: ["stage", 2], steps: [line] },
  ]);
  // Lesson a needs one "stage" and is skipped at once. Lesson b is current but held back by the
  // reward window; when "draws" appears in the same object, it is skipped as well. Lesson c needs
  // two stages and is therefore spoken.
  const counts: Record<string, number> = { stage: 1 };
  MyData.user.json.achievementTask = counts;
  guide.checkGuide();
  await passTime(1000);
  expect([guide.currGuideId, overlay()]).toEqual([200, undefined]);
  counts.draws = 10;
  open.mockRestore();
  EventMgr.dispatch(GameEvent.windowListChanged);
  await passTime(1000);
  expect([guide.currGuideId, overlay()!.talkGroup2.visible]).toEqual([300, true]);
  FairyGUI.click(overlay()!.bgclose);
  await passTime(1000);
  expect(GuideDates.doneId).toBe(300);
});

test("A lesson whose target is missing starts again once, and is then skipped", async () => {
  const guide = lead(
    [
      { name: "a", first: 100, steps: [line] },
      { name: "b", first: 200, steps: [tap("ConfirmView", "btnConfirm"), line] },
      { name: "c", first: 300, steps: [line] },
    ],
    "100|100",
  );
  const begun: number[] = [];
  const { showGuide } = guide;
  // Records the id of each start and then runs the original method with the right `this`.
  guide.showGuide = (id) => {
    begun.push(id);
    showGuide.call(guide, id);
  };
  guide.checkGuide();
  // Long enough for both attempts at lesson b to give up. Its last step 201 is then stored as
  // done, so the lesson does not come back, and 300 begins.
  await passTime(8000);
  expect([begun, savedSettings.at(-1)]).toEqual([
    [200, 200, 300],
    [ClientSettingType.GUIDE_IDS, "201|100,201"],
  ]);
});
