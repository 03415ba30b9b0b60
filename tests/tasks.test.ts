/*
 * Plays two paths through the task windows in a real page. The first follows a daily task from red
 * dot to claim, then a milestone from its announcement to its counter. The second taps one fixed
 * point in a steady rhythm, to show that each tap has exactly one effect.
 */
import { expect, test } from "vitest";
import { enterGame, someFrames } from "./game.ts";

test("A player claims a task, its red dot disappears, and a milestone is announced and claimed", async () => {
  await using game = await enterGame("?gm=1");
  // Tasks are available from level two.
  await game.obey("s_add_10000_1004_200");
  const tasks = "ak.FairyGUI.control('HomeView', 'listIcon5/1')";
  // The expression travels as text because `ak` exists only in the page. Each poll evaluates it
  // anew, so it finds the dot even if the list is rebuilt.
  const isLit = () => game.page.evaluate(`${tasks}.child("imgRed").visible`);
  await expect.poll(isLit).toBe(true);
  await game.tapOn("HomeView", "listIcon5/1");
  await game.tapOn("NewDailyTaskView", "totalList/0/reciveBtn");
  await game.tapBeside("GainitemView");
  await expect.poll(() => game.ask("NewDailyTaskView", "todayTaskNumText.text")).toBe("10");
  await expect.poll(isLit).toBe(false);

  // "Go" opens the screen for the next task.
  await game.tapOn("NewDailyTaskView", "totalList/0/guideBtn");
  await game.shows("ExplorationView");

  await game.obey("s_add_10000_1004_60000");
  await game.shows("AchievementTips");
  await game.open("AchievementView");
  const others = 7;
  await game.tapOn("AchievementView", "typeList", others);
  await game.tapOn("AchievementView", "detailList/0/openBtn");
  await game.tapOn("AchievementView", "detailList/0/taskList/0/reciveBtn");
  await game.tapBeside("GainitemView");
  await expect
    .poll(() => game.ask("AchievementView", ({ detailList }) => detailList.cellAt(0).child("countText").text))
    .toBe("1/3");
  expect(game.errors).toEqual([]);
});

test("A player who calmly taps one place takes a reward with every second tap", async () => {
  await using game = await enterGame("?gm=1");
  const { page } = game;
  await game.obey("s_stage_100");
  const story = 2;
  await game.open("NewDailyTaskView", story);
  // Measured once, before any reward covers the button, so that all ten taps hit the same point.
  const place = await game.middleOf(
    "NewDailyTaskView",
    `ak.FairyGUI.control("NewDailyTaskView", "totalList/0/reciveBtn")`,
  );
  for (let tap = 0; tap < 10; tap++) {
    // The second starts before the tap, so the window's own time counts towards it.
    const second = page.waitForTimeout(1000);
    await game.tap(...place);
    // Each tap counts: the first opens the reward, the next closes it.
    await (tap % 2 ? game.closes("GainitemView") : game.shows("GainitemView"));
    await page.evaluate(someFrames);
    // Both limits hold: a second per tap, and half a second after the window has changed. If the
    // change and its frames take 200 ms, the round lasts 1000 ms; if they take 700 ms, it lasts
    // 1200 ms.
    await Promise.all([second, page.waitForTimeout(500)]);
  }
  expect(game.errors).toEqual([]);
});
