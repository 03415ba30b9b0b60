/*
 * Checks how the game starts, on the web page and in the phone app, both when it goes well and
 * when something fails. The failing cases intercept requests, sockets or the clock before or
 * during loading, and then let them through to see whether the player can go on. Each test opens
 * its own game, which "await using" closes even if the test fails.
 */
import type { Route } from "playwright-core";
import { expect, inject, test } from "vitest";
import { openGame } from "./game.ts";
import { asPhoneApp, operatorHost, roleOf } from "./phoneApp.ts";

// The global setup collects the failures of the build and the server instead of throwing them, so
// they are reported here by their text.
test("The game builds without faults", () => {
  expect(inject("game").faults).toEqual([]);
});

test("On the web page, a player names an account and a role, and finds both again after a reload", async () => {
  await using game = await openGame();
  await game.shows("LoginView");
  await game.screenshot("start");
  // The test types no name. It keeps the one already in the field, to compare it after the reload.
  const account = await game.ask("LoginView", "txtInput.text");
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("CreateRole");
  await game.screenshot("createRole");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");

  await game.page.reload();
  await game.shows("LoginView");
  // The view can be open before its field is filled, hence the poll.
  await expect.poll(() => game.ask("LoginView", "txtInput.text")).toBe(account);
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("HomeView");
  expect(game.errors).toEqual([]);
});

test("In the phone app, a player agrees, chooses a server and names a role, and returns to it later", async () => {
  await using game = await openGame("", (page) => asPhoneApp(page, 7));
  // Used twice, because the notice must be accepted again after the reload.
  const agree = async () => {
    await game.shows("GamePreloadNoticeView");
    await game.tapOn("GamePreloadNoticeView", "btnYes");
    await game.shows("PreloadScreen");
  };
  const start = async () => {
    await game.tapOn("PreloadScreen", "selectBtn");
    await game.tapOn("PreloadScreen", "btnStart");
  };
  await agree();
  await game.shows("GameNoticeView");
  await game.screenshot("notice");
  await game.tapOn("GameNoticeView", "frame/btnClose");
  await game.tapOn("PreloadScreen", "changeServerImg");
  await game.shows("ServerListView");
  await game.screenshot("servers");
  await game.tapOn("ServerListView", "serverList", 1);
  await start();
  await game.shows("CreateRole");
  const name = await game.ask("CreateRole", "comInput.text");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  const role = await roleOf(game.page);
  // Only the name and the server are known in advance. The whole role is compared at the end,
  // after the second start.
  expect(role).toMatchObject({ name, server: "烈焰山谷" });

  await game.page.reload();
  await agree();
  // The second start doesn't open the server list, so the title screen must already show the
  // server chosen before.
  await game.page.waitForFunction(
    `ak.FairyGUI.getOpenUI("PreloadScreen")[0].serverNameTxt.text === "烈焰山谷"`,
  );
  await game.screenshot("title");
  await start();
  await game.shows("HomeView");
  expect(await roleOf(game.page)).toEqual(role);
});

// Several failures are arranged in advance, each for a limited number of times. The player gets
// past them one by one with the game's own buttons, and finally reaches the home view.
test("Errors during the start are shown, and the player can try again", async () => {
  await using game = await openGame("", async (page) => {
    await asPhoneApp(page, 8);
    // Only the first request for the manifest fails, so the retry gets through.
    await page.route("**/manifest*", (route) => route.abort(), { times: 1 });
    await page.route(`${operatorHost}/**getPlayServerList`, (route) => route.abort(), { times: 2 });
    let lost = false;
    // The first socket is closed at once. The flag is set at the end of the handler, so later
    // sockets reach the server.
    await page.routeWebSocket(/./, (socket) => {
      if (lost) socket.connectToServer();
      else void socket.close();
      lost = true;
    });
  });
  const said: string[] = [];
  // With a listener, Playwright leaves dialogs to the test, and one that isn't answered would
  // block the page.
  game.page.on("dialog", (dialog) => {
    said.push(dialog.message());
    void dialog.accept();
  });
  // The player has changed the server in the game. This choice is kept until a server has let him in.
  const mark = "localStorage['zarvogame_GameLocalStorage://changeRole']";
  await game.page.evaluate(`${mark} = "30002"`);
  await game.page.getByText("点击重试").click();
  await game.shows("GamePreloadNoticeView");
  await game.tapOn("GamePreloadNoticeView", "btnYes");
  await game.shows("PreloadScreen");
  // Compares only the beginning of the message, so any details after it don't matter.
  const says = (text: string) =>
    game.page.waitForFunction(`ak.FairyGUI.getOpenUI("PreloadScreen")[0].tipsTxt.text.startsWith("${text}")`);
  await says("登录失败");
  // Comparing the whole list also proves that no second dialog appeared.
  expect(said).toEqual(["错误类型:-1,请刷新游戏或联系客服"]);
  await game.tapOn("PreloadScreen", "btnStart");
  await says("连接服务器失败");
  await game.screenshot("noConnection");
  // The connection failed, so the mark must still be there.
  expect(await game.page.evaluate(mark)).toBe("30002");
  // The player can still choose another server.
  await game.tapOn("PreloadScreen", "changeServerImg");
  await game.tapOn("ServerListView", "serverList", 1);
  await game.closes("ServerListView");
  await game.tapOn("PreloadScreen", "btnStart");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  // A server has now let the player in, which resets the mark.
  expect(await game.page.evaluate(mark)).toBe("0");
});

test("The title screen waits for the features, and offers a retry if they are late or missing", async () => {
  // At first this neither continues nor aborts the route, so the request stays pending. The test
  // later replaces the function, and the handler below calls whichever one is current.
  let answer = (_route: Route): Promise<void> | void => {};
  await using game = await openGame("", async (page) => {
    // The clock must be installed before the game sets its timers, or fastForward wouldn't reach
    // them.
    await page.clock.install();
    await page.route("**/features*", (route) => answer(route));
  });
  const { page } = game;
  // Waits for the exact message and checks that the login hasn't opened behind it.
  const says = async (text: string) => {
    await game.shows("PreloadScreen");
    await page.waitForFunction(`ak.FairyGUI.getOpenUI("PreloadScreen")[0].tipsTxt.text === "${text}"`);
    expect(await page.evaluate(`ak.FairyGUI.isOpenUI("LoginView")`)).toBe(false);
  };
  // Time is skipped only after this group of tables has loaded, so that the wait concerns the
  // features and not the tables.
  await page.waitForFunction(`globalThis.ak?.ResMgr.isGroupLoaded("json_table_merge")`);
  await page.clock.fastForward(20_000);
  await says("网络较慢，请稍候，或点击重试");
  // The new answer is set before the tap, because the tap starts the next attempt. This one fails
  // at once and brings a different message.
  answer = (route) => route.abort();
  await game.tapBeside("PreloadScreen");
  await says("游戏加载失败，请检查网络后点击重试");
  await game.screenshot("noFeatures");
  // From here on, requests pass, and the same tap leads to the login.
  answer = (route) => route.continue();
  await game.tapBeside("PreloadScreen");
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("CreateRole");
});

test("If the game's script takes long to load, the player can try again", async () => {
  await using game = await openGame();
  const { page } = game;
  await page.clock.install();
  let isSlow = true;
  // While isSlow is true, the route gets no answer and the script keeps loading.
  await page.route("**/game.js*", (route) => (isSlow ? undefined : route.continue()));
  // Waiting for the load event would never end while the script is held back, so the reload
  // returns as soon as the navigation is committed.
  await page.reload({ waitUntil: "commit" });
  // The list of scripts has arrived. Without it, the page would give up after 10 seconds.
  await page.locator('script[src*="game.js"]').waitFor({ state: "attached" });
  await page.clock.fastForward(15_000);
  // Must come before the click, or the new attempt would hang as well.
  isSlow = false;
  await page.getByText("网络较慢").click();
  await game.shows("LoginView");
});

test("A browser without WebGL tells the player what it lacks", async () => {
  await using game = await openGame("", async (page) => {
    // An init script runs before the page's own scripts, so the game never gets a context of any
    // kind from a canvas element.
    await page.addInitScript("HTMLCanvasElement.prototype.getContext = () => null");
  });
  await game.page.getByText("WebGL").waitFor();
});
