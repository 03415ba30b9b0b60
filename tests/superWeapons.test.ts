/*
 * Drives one claim through the running game: a finished task pays its reward, the progress rises
 * to 1, and another task's guide button leads on.
 */
import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("A player finds the super weapons, claims a task and is led to the next one", async () => {
  await using game = await enterGame("?gm=1");
  const window = "NewGodWeaponView";
  await game.obey("s_add_10000_1004_200000");
  await game.tapOn("DownView", "btnBattle");
  await game.tapOn("ExplorationView", "listIcon", 1);
  await game.tapOn(window, "taskList/2/reciveBtn");
  await game.tapBeside("GainitemView");
  await expect.poll(() => game.ask(window, "taskProgress.value")).toBe(1);
  // This button has two effects, the new screen and the end of the old window, so both are
  // awaited.
  await game.tapOn(window, "taskList/3/guideBtn");
  await game.shows("SpeedExplorationView");
  await game.closes(window);
  // On a busy machine, pictures may load late.
  expect(game.errors.filter((error) => !error.includes("took longer than"))).toEqual([]);
});
