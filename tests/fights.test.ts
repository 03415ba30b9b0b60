import { expect, test } from "vitest";
import { enterGame, type Game } from "./game.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;

/** Drags a hero of the lineup to another place. */
async function drag(game: Game, from: string, to: string): Promise<void> {
  const centerOf = (place: string) =>
    game.page.evaluate((name): [number, number] => {
      const { x, y, width, height } = ak.FairyGUI.control("FightReadyView", `board/${name}`).rectToStage();
      return [x + width / 2, y + height / 2 - 60];
    }, place);
  const { mouse } = game.page;
  await mouse.move(...(await centerOf(from)));
  await mouse.down();
  await mouse.move(...(await centerOf(to)), { steps: 8 });
  await mouse.up();
}

const result = "FightSettlementExpCopyView_Hook";

test("A player sets the lineup, fights stage after stage, and sees the results even in the city", async () => {
  await using game = await enterGame("?gm=1");
  const heroes = () =>
    game.ask("FightReadyView", ({ board }) => board.posSlotMap[1].map((slot: any) => slot.card?.card.id));
  const stage = () => game.ask("ExplorationView", "names.text");
  // Double speed and skipping need a higher level.
  await game.obey("s_add_10000_1004_100000");

  await game.tapOn("DownView", "btnBattle");
  await game.tapOn("ExplorationView", "btnBoss");
  await game.shows("FightReadyView");
  const [first, second, ...others] = await heroes();
  await drag(game, "pos11", "pos12");
  await expect.poll(heroes).toEqual([second, first, ...others]);
  await game.tapOn("FightReadyView", "btnBattle");

  // The fight continues while the player is in the city.
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("FightView")[0]?.scene?.started`);
  await game.tapOn("FightView", "com_switch");
  await expect.poll(() => game.ask("FightView", "scene.timeScale")).toBe(2);
  await game.tapOn("DownView", "btnBase");
  await game.shows(result);
  await game.tapOn(result, "frame/btnDetail");
  await game.tapBeside("FightSettlementDetailView");
  await game.tapOn(result, "frame/listButton", 0);

  // The next stage, with the same heroes.
  await game.tapOn("DownView", "btnBattle");
  await game.shows("ExplorationView");
  await expect.poll(stage).toContain("1-2");
  await game.tapOn("ExplorationView", "btnBoss");
  await game.shows("FightReadyView");
  await expect.poll(heroes).toEqual([second, first, ...others]);
  await game.tapOn("FightReadyView", "btnBattle");
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("FightView")[0]?.scene?.started`);
  await game.tapOn("FightView", "btn_jumpOver");
  await game.tapOn(result, "frame/listButton", 0);
  await expect.poll(stage).toContain("1-3");
  // The next stage earns more.
  await expect.poll(() => game.ask("ExplorationView", "levelTips.ui.visible")).toBe(true);
  expect(game.errors).toEqual([]);
});
