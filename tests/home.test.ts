import { expect, test } from "vitest";
import { openGame } from "./game.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;

test("From the city, a player reaches its windows and pages, and locked ones cause no errors", async () => {
  await using game = await openGame();
  await game.shows("LoginView");
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("CreateRole");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await game.screenshot("home");

  await game.tapOn("TopView", "groupMoney/btnMoney");
  await game.shows("BuyMoneyView");
  await game.screenshot("buyMoney");
  await game.tapOn("BuyMoneyView", "frame/btnClose");
  await game.closes("BuyMoneyView");

  // Opens an activity. Which one comes first depends on the day.
  await game.tapOn("HomeView", "listIcon1", 0);
  await game.page.waitForFunction(() => {
    const { showed, className } = ak.FairyGUI.getTopWindow();
    return showed && !["HomeView", "TopView", "DownView"].includes(className);
  });
  await game.page.evaluate(() => ak.FairyGUI.getTopWindow().close());

  // A closed building, and a page whose module is closed.
  await game.tapOn("HomeView", "map/map/icon5");
  await game.tapOn("DownView", "btnPvp");
  await game.tapOn("DownView", "btnBag");
  await game.shows("NewBagView");
  await game.tapOn("DownView", "btnBase");
  await game.shows("HomeView");
  expect(game.errors).toEqual([]);
});
