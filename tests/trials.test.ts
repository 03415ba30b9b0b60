/*
 * Plays two kinds of trial in one session, because both start from the same strengthened player.
 * The daily copy is fought once, then claimed without a fight and extended by a purchase; the
 * tower is climbed by two floors until its reward can be taken.
 */
import { expect, test } from "vitest";
import { enterGame, type Game } from "./game.ts";

/** Starts a fight from the lineup and skips to its result. */
async function fight(game: Game): Promise<void> {
  await game.tapOn("FightReadyView", "choice/btnQuick");
  await game.tapOn("FightReadyView", "btnBattle");
  // Until the scene exists the expression is undefined and the wait goes on. The next line reads
  // the scene without such a guard, so it has to come second.
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("FightView")[0]?.scene?.started`);
  await game.page.evaluate(`ak.FairyGUI.getOpenUI("FightView")[0].scene.timeScale = 20`);
}

test("A player wins and sweeps a daily copy, buys an attempt, and climbs the tower for its reward", async () => {
  await using game = await enterGame("?gm=1");
  await game.obey("s_add_10000_1004_100000");
  await game.obey("s_addCard_10510_6_80_8");
  // Takes the digits before 次, even with a closing colour tag between: "3[/color]次" gives "3". A
  // text without a count gives undefined, and the poll tries again.
  const attempts = () =>
    game.ask("TrialCopyView", ({ countTxt }) => /(\d+)(\[.color])?次/.exec(countTxt.text)?.[1]);

  await game.tapOn("DownView", "btnTrial");
  await game.tapOn("TrialView", "copyList", 0);
  await game.shows("TrialCopyView");
  await expect.poll(attempts).toBe("3");
  await game.tapOn("TrialCopyView", "copyList/0/fightBtn");
  await fight(game);
  await game.tapOn("FightSettlementExpCopyView", "frame/listButton", 0);
  // The same button as before, but after the win it leads straight to the reward, without lineup
  // or fight.
  await game.tapOn("TrialCopyView", "copyList/0/fightBtn");
  await game.tapBeside("GainitemView");
  await game.tapOn("TrialCopyView", "copyList/0/buyBtn");
  await game.tapOn("TrialCopyView", "question/buyBtn");
  await game.tapBeside("GainitemView");
  await expect.poll(attempts).toBe("0");
  await game.tapOn("TrialCopyView", "frame/btnClose");

  await game.open("NewTowerView");
  await game.tapOn("NewTowerView", "towerList/8/battleBtn");
  await fight(game);
  // The next floor begins by itself.
  const result = "FightSettlementExpCopyView_Tower";
  await game.shows(result);
  // The old result has to go first, or the tap on the second result could hit this one. No lineup
  // appears this time, so `fight` cannot be used, and the new scene needs its speed set again.
  await game.closes(result);
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("FightView")[0]?.scene?.started`);
  await game.page.evaluate(`ak.FairyGUI.getOpenUI("FightView")[0].scene.timeScale = 20`);
  await game.tapOn(result, "frame/listButton", 0);
  await expect.poll(() => game.ask("NewTowerView", "arwardBar.lblProgress.text")).toBe("已通关2/2");
  await game.tapOn("NewTowerView", "arwardBar");
  await game.tapBeside("GainitemView");
  // Claiming moves the goal from 2 floors to 5, while the 2 cleared floors stay.
  await expect.poll(() => game.ask("NewTowerView", "arwardBar.lblProgress.text")).toBe("已通关2/5");
  expect(game.errors).toEqual([]);
});
