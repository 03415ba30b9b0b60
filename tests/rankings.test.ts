/*
 * Puts a relay between the browser and the game server, so that ranking rewards are claimed over a
 * slow line that is cut in the middle. The page's `WebSocket` is redirected to the relay, which
 * keeps the newest connection in `line`. The test taps, destroys that connection, and then expects
 * the reward window and the final state of the button to appear nevertheless.
 */
import { connect, createServer, type Socket } from "node:net";
import { expect, inject, test } from "vitest";
import { listen } from "#tools/listen.ts";
import { openGame, withoutNotices } from "./game.ts";

/** The page's latest connection to the game server. */
let line: Socket;

/**
 * A line on which everything from the server arrives 300 ms late. What is still on its way when the line is cut never
 * reaches the browser.
 */
const slowLine = createServer((player) => {
  const server = connect(Number(new URL(inject("game").address).port));
  player.pipe(server);
  // Only this direction is delayed. The delay is the same for all chunks, so they keep their
  // order.
  server.on("data", (data) => setTimeout(() => player.write(data), 300));
  // In Node an `error` event without a listener is thrown, so a cut connection would otherwise end
  // the test run.
  for (const end of [player, server]) end.on("error", () => {});
  player.on("close", () => server.destroy());
  line = player;
});

/**
 * Runs inside the page, so it can use only its argument and the page's globals. `extends
 * WebSocket` is evaluated before the assignment, so the new class builds on the browser's own.
 */
function useLine(address: string): void {
  const { host } = new URL(address);
  self.WebSocket = class extends WebSocket {
    constructor(url: string | URL) {
      super(String(url).replace(location.host, host));
    }
  };
}

test("Worship and ranking rewards work with slow answers and lost connections", async () => {
  // With port 0 the system picks a free port.
  const address = await listen(slowLine, 0);
  await using game = await openGame("?gm=1", (page) => page.addInitScript(useLine, address));
  // `line` is read at the time of the call, so after a reconnection this cuts the new connection.
  const lose = () => line.destroy();
  const { page } = game;
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await page.evaluate(withoutNotices);
  await game.obey("s_add_10000_1004_20000");

  await game.open("NewDIfRankView");
  await game.tapOn("NewDIfRankView", "rankList/0");
  // The cut follows the tap at once, so an answer still within its 300 ms is lost.
  lose();
  await game.tapOn("NewRankWarshipView", "podium/place1/worshipBtn");
  lose();
  await game.tapBeside("GainitemView");
  const title = () =>
    page.evaluate(`ak.FairyGUI.control("NewRankWarshipView", "podium/place1/worshipBtn").title`);
  await expect.poll(title).toBe("已膜拜");
  await game.tapOn("NewRankWarshipView", "frame/btnClose");

  await game.tapOn("NewDIfRankView", "rankList/1/rewardBtn");
  await game.tapOn("KingRankRewardView", "rankList/0/getBtn");
  lose();
  await game.tapBeside("GainitemView");
  const state = () => page.evaluate(`ak.FairyGUI.control("KingRankRewardView", "rankList/0").pages.state`);
  await expect.poll(state).toBe("taken");
  await game.tapOn("KingRankRewardView", "frame/btnClose");

  await game.tapOn("NewDIfRankView", "btn2");
  await game.tapOn("NewDIfRankView", "campList/0");
  await game.tapOn("KingEachRankView", "rankList/0");
  await game.shows("PlayerInfoView");
  expect(game.errors).toEqual([]);
  // This only stops new connections. The page's own one lasts until the game is disposed of.
  slowLine.close();
});
