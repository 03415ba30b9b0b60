import type { WebSocketRoute } from "playwright-core";
import { expect, test } from "vitest";
import { openGame, withoutNotices } from "./game.ts";

test("Worship and ranking rewards work with slow answers and lost connections", async () => {
  let line: WebSocketRoute | undefined;
  await using game = await openGame("?gm=1", (page) =>
    page.routeWebSocket(/./, (player) => {
      const server = player.connectToServer();
      player.onMessage((message) => server.send(message));
      server.onMessage((message) => void setTimeout(() => player.send(message), 300));
      line = player;
    }),
  );
  const lose = () => line!.close();
  const { page } = game;
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await page.evaluate(withoutNotices);
  await game.obey("s_add_10000_1004_20000");

  await game.open("NewDIfRankView");
  await game.tapOn("NewDIfRankView", "rankList/0");
  await lose();
  await game.tapOn("NewRankWarshipView", "podium/place1/worshipBtn");
  await lose();
  await game.tapBeside("GainitemView");
  const title = () =>
    page.evaluate(`ak.FairyGUI.control("NewRankWarshipView", "podium/place1/worshipBtn").title`);
  await expect.poll(title).toBe("已膜拜");
  await game.tapOn("NewRankWarshipView", "frame/btnClose");

  await game.tapOn("NewDIfRankView", "rankList/1/rewardBtn");
  await game.tapOn("KingRankRewardView", "rankList/0/getBtn");
  await lose();
  await game.tapBeside("GainitemView");
  const state = () => page.evaluate(`ak.FairyGUI.control("KingRankRewardView", "rankList/0").pages.state`);
  await expect.poll(state).toBe("taken");
  await game.tapOn("KingRankRewardView", "frame/btnClose");

  await game.tapOn("NewDIfRankView", "btn2");
  await game.tapOn("NewDIfRankView", "campList/0");
  await game.tapOn("KingEachRankView", "rankList/0");
  await game.shows("PlayerInfoView");
  expect(game.errors).toEqual([]);
});
