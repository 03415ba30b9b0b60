/*
 * Plays the fog tower's windows as a player would, with taps, drags and passing time, and checks
 * what they show and send. The game is loaded once, while each test gets a new maze and user.
 * Requests end in a mock of `net.mazeOpt`, so the server's later pushes have to be dispatched by
 * the tests themselves. Tests change `maze` directly, because the user's data holds the same
 * object.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import {
  FogTowerEventType as Event,
  FogTowerLogType,
  FogTowerType as Operation,
} from "#declarations/boards.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RightConst } from "#declarations/shops.ts";
import { frames } from "#engine/frames.ts";
import type { Stage } from "#engine/Stage.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { FogTowerResetView } from "./book/FogTowerResetView.ts";
import type { FogTowerAnswerView } from "./events/FogTowerAnswerView.ts";
import type { FogTowerPuzzleView } from "./events/FogTowerPuzzleView.ts";
import { FogTowerData } from "./FogTowerData.ts";
import type { FogTowerMainView } from "./FogTowerMainView.ts";
import type { Maze } from "./records.ts";
import type { FogTowerRewardPage } from "./mines/FogTowerRewardPage.ts";
import type { FogTowerSeasonRewardPage } from "./season/FogTowerSeasonRewardPage.ts";
import { mazeWith } from "#tests/useFogTower.ts";
import "./book/FogTowerResetView.ts";
import "./events/FogTowerAnswerView.ts";
import "./events/FogTowerPuzzleView.ts";
import "./FogTowerMainView.ts";
import "./mines/FogTowerRewardPage.ts";
import "./season/FogTowerSeasonRewardPage.ts";
import "#home/dialogs/AlertTipsView.ts";

/**
 * In seconds, like the times of mines and rights that are compared with it. `passTime` takes
 * milliseconds.
 */
const now = 1_800_000_000;
const told = vi.spyOn(TipsViewSystem, "show");
const does = vi.spyOn(net, "mazeOpt");

let stage: Stage;
let maze: Maze;
beforeAll(async () => void (stage = await useGame("FogTower", "WarBreakView")));
beforeEach(() => {
  vi.clearAllMocks();
  // Tips are only recorded here and do not appear on the stage.
  told.mockReturnValue();
  // The server accepts everything.
  does.mockImplementation((_operation, _position, _value, done, owner) => done?.call(owner));
  // Ties `now` to the present frame, so that the server's clock starts there in every test and
  // moves on with `passTime`.
  Object.assign(MyData, { loginServerTime: now, loginClientTime: frames.now });
  maze = mazeWith({ stage: 2 });
  MyData.user = Object.assign(new UserData(), { level: 80, json: { maze }, jsonExt: {} });
});
afterEach(closeWindows);

/**
 * Time must pass after opening, because the window is looked up and used right afterwards.
 */
async function open<View>(name: string, data?: unknown): Promise<View> {
  FairyGUI.open([name, data]);
  await passTime();
  return FairyGUI.getOpenUI(name)[0] as unknown as View;
}

async function tap(target: unknown): Promise<void> {
  FairyGUI.click(target as never);
  await passTime();
}

/** Opens a page of the fog tower's window. */
async function page<Page>(tab: number): Promise<Page> {
  const window = await open<FogTowerMainView>("FogTowerMainView");
  window.selectTab(tab);
  await passTime();
  return (window as unknown as { views: { shown: Page } }).views.shown;
}

/**
 * Operation, position and value of each request. The callback and its owner are cut off, so that
 * the rest can be compared with plain values.
 */
const sent = () => does.mock.calls.map((call) => call.slice(0, 3));

test("A question requires an answer, shows its result, and cannot be answered again", async () => {
  maze.posAnswer["3,3"] = { "1 + 1？": ["3", "2"] };
  const view = await open<FogTowerAnswerView>("FogTowerAnswerView", "3,3");
  await tap(view.yesBtn);
  // Nothing is selected yet, so the tap leads to a tip and no request.
  expect([told.mock.calls, sent()]).toEqual([[["请先选择你的答案"]], []]);
  // The second answer, "2". It is sent as 2 below, because the request counts answers from 1 and
  // the list from 0.
  view.answerList.selectedIndex = 1;
  await tap(view.yesBtn);
  // Stands for the server's verdict. `dropType` lies beside the rewards in the same object, yet
  // the list must show one item only.
  EventMgr.dispatch(GameEvent.MAZE_ANSWER_RESULT, { dropType: 4, 30000: { 2072: 1 } });
  await passTime();
  expect([view.pages.isReward, view.rightImg.visible, view.rewardList.data.length]).toEqual([
    "result",
    true,
    1,
  ]);
  // The same button now closes the window. The single request in the next check is the one from
  // the first answer.
  await tap(view.yesBtn);
  expect(sent()).toEqual([[Operation.ANSWER, "3,3", 2]]);
  expect(FairyGUI.getOpenUI("FogTowerAnswerView")).toEqual([]);
});

test("The reward for an answer is shown even if the player has closed the question", async () => {
  const opened = vi.spyOn(FairyGUI, "open");
  maze.posAnswer["3,3"] = { "1 + 1？": ["3", "2"] };
  const view = await open<FogTowerAnswerView>("FogTowerAnswerView", "3,3");
  view.answerList.selectedIndex = 1;
  await tap(view.yesBtn);
  // Closed after the answer was sent but before its result arrives, so the window can no longer
  // show the reward.
  FairyGUI.close("FogTowerAnswerView");
  await passTime();
  EventMgr.dispatch(GameEvent.MAZE_ANSWER_RESULT, { dropType: 4, 30000: { 2072: 1 } });
  // The reward goes to a window of its own, without `dropType`, which is not an item.
  expect(opened).toHaveBeenLastCalledWith(["GainitemView", { 30000: { 2072: 1 } }]);
});

test("A puzzle piece returns from a wrong place, and six correct ones solve the puzzle once", async () => {
  FogTowerData.puzzleInfos["4,4"] = 8;
  const view = await open<FogTowerPuzzleView>("FogTowerPuzzleView", "4,4");
  const pieces = [view.drag0, view.drag1, view.drag2, view.drag3, view.drag4, view.drag5];
  const places = [view.img1, view.img2, view.img3, view.img4, view.img5, view.img6];
  // A piece belongs to the place with the same picture. Matching by `url` keeps the test
  // independent of the order in which the pieces are laid out.
  const placeOf = (piece: (typeof pieces)[0]) => places.find(({ url }) => url === piece.url)!;
  // Touches need coordinates of the stage, while `x` and `y` of a piece are relative to its
  // parent.
  const middle = (box: (typeof pieces)[0]) => box.toStage(box.width / 2, box.height / 2);
  async function drag(piece: (typeof pieces)[0], place: (typeof pieces)[0]): Promise<void> {
    const [from, to] = [middle(piece), middle(place)];
    stage.touches.begin(from.x, from.y);
    stage.touches.move(to.x, to.y);
    stage.touches.end(to.x, to.y);
    // The outcome of a drop is checked only after this time, when a misplaced piece must be back
    // where it started.
    await passTime(700);
  }
  const [first] = pieces as [(typeof pieces)[0]];
  // Noted before the first drag, since dragging changes the position.
  const home = [first.x, first.y];
  // Any place with another picture will do as the wrong one.
  await drag(
    first,
    places.find((place) => place !== placeOf(first))!,
  );
  expect([first.visible, first.x, first.y]).toEqual([true, ...home]);
  for (const piece of pieces) await drag(piece, placeOf(piece));
  // One request for six pieces: neither the misplaced piece nor the first five correct ones may
  // send anything.
  expect(sent()).toEqual([[Operation.PUZZLE, "4,4", 0]]);
  expect(FairyGUI.getOpenUI("FogTowerPuzzleView")).toEqual([]);
});

test("A red dot appears when a mine is finished, even while the player is elsewhere", async () => {
  // The mine is on floor 1 although the player is on floor 2. The red dot covers the mines of all
  // floors.
  maze.posMountInfo = { "1|2,2": { rewarded: 0, dropMap: {}, event: Event.MONEY, time: now + 2 } };
  FogTowerData.checkRewardRed();
  expect(RedMgr.getTips("V_FOGTOWER_REWARD")).toBe(false);
  // The mine has 2 seconds left, so the check repeats itself after 2000 ms, within the time that
  // passes here.
  await passTime(3000);
  expect(RedMgr.getTips("V_FOGTOWER_REWARD")).toBe(true);
});

test("A mine shows its remaining time, and its yield can be collected once when it is finished", async () => {
  const mine = { rewarded: 0 as const, dropMap: { 10000: { 1001: 12 } }, event: Event.MONEY };
  // Each record is a copy of `mine`, so marking the first as rewarded leaves the second untouched.
  maze.posMountInfo = { "1|2,2": { ...mine, time: now + 2 }, "1|5,5": { ...mine, time: now + 900 } };
  maze.dropMap = { 30000: { 20314: 2 } };
  const view = await page<FogTowerRewardPage>(1);
  // Looked up again at each use, because the list is sorted anew and its first cell may change.
  // The mine with 2 seconds left comes before the one with 900.
  const row = () => view.rewardList.cellAt(0)! as any;
  const look = () => [
    row().child("stateTxt").text,
    row().child("timeTxt").text,
    row().child("getBtn").visible,
  ];
  expect(look()).toEqual(["采集中", expect.stringContaining("秒"), false]);
  await passTime(3000);
  expect(look()).toEqual(["", "已完成", true]);
  await tap(row().child("getBtn"));
  // The mine is marked as emptied on the client as well, without waiting for a push.
  expect([sent(), maze.posMountInfo["1|2,2"]!.rewarded]).toEqual([[[Operation.REWARD_MOUNT, "1|2,2", 0]], 1]);
  // The two boxes come from `maze.dropMap`, the items gathered so far, and not from the yield of
  // the mine.
  expect(view.resourceList.data[FogTowerLogType.BLOOD_2 - 1].count).toBe(2);
});

test("Season levels show their claimable rewards with and without the pass, and one tap claims all", async () => {
  Object.assign(maze, { score: 100, scoreReward: ["1,1"] });
  const view = await page<FogTowerSeasonRewardPage>(2);
  const states = () => [0, 1, 2].map((index) => (view.rewardList.cellAt(index) as any).pages.state);
  // A score of 100 reaches levels 1 and 2. The normal reward of level 1 is already claimed and its
  // advanced one needs the pass, level 2 still has its normal one, and level 3 is out of reach.
  expect(states()).toEqual(["locked", "normal", "locked"]);
  MyData.user.json.rightMap = { [RightConst.SHA_DIAO]: { endTime: now + 1000 } };
  // Changing the rights alone tells the page nothing; this event makes it show the new states.
  EventMgr.dispatch(GameEvent.rechargeDataResult);
  await passTime();
  expect(states()).toEqual(["advanced", "normal", "ahead"]);
  await tap((view.rewardList.cellAt(0) as any).child("getBtn"));
  // Level 1 adds only "1,2", since "1,1" was claimed, and level 2 adds both kinds. The tap on the
  // first row also claims the rewards of the second.
  expect(sent()).toEqual([[Operation.REWARD_SCORE, "1,2|2,1|2,2", 0]]);
});

test("The player can return to a lower floor, after a confirmation and within the season's limit", async () => {
  const view = await open<FogTowerResetView>("FogTowerResetView");
  // The user has no `mazeMaxStage` yet, which leads to the first of the two tips below.
  await tap(view.goBtn);
  MyData.user.jsonExt.mazeMaxStage = 4;
  // `resetCount` counts the resets already used: 3 is refused here, while 1 is accepted further
  // down.
  maze.resetCount = 3;
  await tap(view.goBtn);
  expect(told.mock.calls).toEqual([["需要通关后才可以哦"], ["重置次数不足"]]);
  maze.resetCount = 1;
  view.list.selectedIndex = 1;
  await tap(view.goBtn);
  // The tap has only opened the confirmation. The request follows when that is accepted.
  expect(sent()).toEqual([]);
  // Mocked so that the test records the setting instead of saving it.
  const save = vi.spyOn(MyData, "saveSetting").mockReturnValue();
  await tap((FairyGUI.getOpenUI("AlertTipsView")[0] as any).btn_yes);
  expect([sent(), save.mock.calls]).toEqual([[[Operation.RESET_STAGE, "4", 0]], [[5, "1,0,0"]]]);
});
