/*
 * Plays whole runs of the quick fights with a mocked battle request. `begin` sets the player's
 * stage, makes the request answer at once and opens the window. The tests then let time pass, tap
 * the stage, and check how many battles were asked for and which result windows were recorded in
 * `opened`.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { skillEffects } from "#assets/tables/heroes/movies.ts";
import { winnableStages } from "#assets/tables/mainFb.ts";
import { skeletonOf } from "#assets/tables/heroes/rowIds.ts";
import "#battle/fights/FightService.ts";
import type { Stage } from "#engine/Stage.ts";
import { net } from "#net/net.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime, useLayouts } from "#tests/useLayouts.ts";
import { lineups } from "../idle/heroes.ts";
import { useStandIns } from "#tests/useWorld.ts";
import "./FastFightChapterView.ts";

let stage: Stage;
/** The windows that were opened after the fights, with their data. */
const opened: [string, Record<string, unknown>][] = [];

beforeAll(async () => {
  vi.spyOn(logger, "log").mockImplementation(() => {});
  stage = await useGame("ExplorationView");
  for (const name of ["common", "CommonPlus", "BattleUI"]) useLayouts(name);
  useStandIns("hero_ldl", "ui_kszdxt", "ui_kszdbx", skeletonOf(10510), ...skillEffects);
  // Bound before the spy replaces it, so that ordinary windows still open. A call through
  // `FairyGUI.open` inside the mock would call itself.
  const open = FairyGUI.open.bind(FairyGUI);
  vi.spyOn(FairyGUI, "open").mockImplementation((window: any) => {
    if (Array.isArray(window)) opened.push(window as (typeof opened)[number]);
    else open(window);
  });
});

beforeEach(() => {
  opened.length = 0;
  vi.spyOn(lineups, "heroes").mockReturnValue([10510]);
});

/** Starts at a stage. The player wins the first `wins` fights. */
async function begin(barrierID: number, wins: number) {
  MyData.user = Object.assign(new UserData(), { barrierID, getResBarrierID: barrierID, level: 150 });
  let fought = 0;
  const asked = vi.spyOn(net, "hookBattle").mockImplementation((callback: any, owner: any) => {
    const won = ++fought <= wins;
    // Moves the player on before the answer, so the window finds the new stage. Beyond the
    // winnable stages the player stays, as on the last stage.
    if (won && MyData.user.barrierID <= winnableStages) MyData.user.barrierID++;
    callback.call(owner, { winTeamID: won ? 1 : 2 }, won ? { 10000: { 1002: 50 } } : null);
  });
  // Drops calls counted in an earlier `begin`. It must come before the window opens, because
  // opening sends the first request.
  asked.mockClear();
  FairyGUI.open("FastFightChapterView");
  return asked;
}

const isOpen = () => FairyGUI.isOpenUI("FastFightChapterView");

test("Quick fights continue up to a stage that must be watched, and then show all rewards", async () => {
  const asked = await begin(7, Infinity);
  await passTime(1000);
  // Opening the window again must not reset the run. The rewards still add up to three times 50.
  FairyGUI.open("FastFightChapterView");
  await passTime(14_000);
  // Stages 7, 8 and 9 are fought, and the run stops at 10.
  expect(asked).toHaveBeenCalledTimes(3);
  expect(opened).toMatchObject([
    ["FightSettlementExpCopyView", { isWin: true, dropMap: { 10000: { 1002: 150 } } }],
  ]);
  expect(isOpen()).toBe(false);
});

test.each([
  [0, "FightSettlementRecommendCopyView"],
  [1, "FightSettlementExpCopyView"],
])("A defeat after %i victories ends the quick fights", async (wins, window) => {
  await begin(2, wins);
  await passTime(12_000);
  expect(opened).toMatchObject([[window, { isWin: false }]]);
});

test("The last stage is fought only once, because nothing follows it", async () => {
  const asked = await begin(winnableStages + 1, Infinity);
  await passTime(12_000);
  expect(asked).toHaveBeenCalledOnce();
  expect(opened).toMatchObject([["FightSettlementExpCopyView", { isWin: true }]]);
});

test("A tap beside the window ends quick fights after the current one, but not before the doors are open", async () => {
  const asked = await begin(2, Infinity);
  await passTime(600);
  // This tap is ignored, since more than one battle is asked for afterwards.
  stage.dispatch("touchTap");
  await passTime(6000);
  expect(asked.mock.calls.length).toBeGreaterThan(1);
  const count = asked.mock.calls.length;
  stage.dispatch("touchTap");
  expect(isOpen()).toBe(true);
  await passTime(8000);
  expect(asked).toHaveBeenCalledTimes(count);
  expect(opened).toMatchObject([["FightSettlementExpCopyView", { isWin: true }]]);

  // An empty lineup is not a defeat either.
  vi.spyOn(lineups, "heroes").mockReturnValue([]);
  // With no hero the first battle is won but no duel starts, so the window waits until the tap and
  // then closes at once.
  await begin(2, Infinity);
  await passTime(6000);
  expect(isOpen()).toBe(true);
  stage.dispatch("touchTap");
  await passTime(200);
  expect(isOpen()).toBe(false);
  expect(opened.map(([window]) => window)).toEqual(Array(2).fill("FightSettlementExpCopyView"));
});
