/*
 * Creates a new player in the browser, changes his portrait and frame, and checks that the
 * portrait also reaches the bar at the top.
 */
import { expect, test } from "vitest";
import { openGame } from "./game.ts";

test("A player opens his own page and changes his portrait and frame", async () => {
  await using game = await openGame();
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("CreateRole");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await game.tapOn("TopView", "item");
  await game.shows("UserInfoMainView");
  await game.screenshot("userInfo");
  await game.tapOn("UserInfoMainView", "profile/changeFaceBtn");
  await game.shows("UserFaceView");
  await game.tapOn("UserFaceView", "facePage/faceList", 3);
  await game.tapOn("UserFaceView", "kuangBtn");
  const use = "ak.FairyGUI.getOpenUI('UserFaceView')[0].kuangList.cellAt(1).child('selectedBtn')";
  // Waits for the button and clicks it in the same evaluation. The negation ends the wait once
  // `click` returns nothing; a truthy result would make it click again.
  await game.page.waitForFunction(`${use} && !ak.FairyGUI.click(${use})`);
  // The click alone proves nothing; the choice counts once the button is selected.
  await game.page.waitForFunction(`${use}.selected`);
  await game.screenshot("headFrames");
  await game.tapOn("UserFaceView", "frame/btnClose");
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("TopView")[0].item.face.url === "hero40305_png"`);
  expect(game.errors).toEqual([]);
});
