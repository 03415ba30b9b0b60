/*
 * Plays three journeys through the real page and checks that what a player gains is shown and
 * lasts. Each test enters with a game of its own, taps controls by window and path, and reads
 * displayed values back with `ask`. The second and third reload the page and log in again, so the
 * values compared afterwards cannot come from the old page's memory. Each ends by expecting an
 * empty error list.
 */
import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("Raising a hero increases the power shown above the city", async () => {
  // `await using` disposes of the game when the test ends, even if an expectation fails halfway.
  await using game = await enterGame();
  // The label holds text, and `toBeGreaterThan` needs a number.
  const power = async () => Number(await game.ask("TopView", "labelFight.text"));
  const before = await power();
  await game.tapOn("DownView", "btnHero");
  await game.tapOn("NewHeroBagView", "heroList", 0);
  await game.shows("NewHeroDetailView");
  await game.tapOn("NewHeroDetailView", "viewStack/btnUpLevel");
  // Waiting for level 6 before closing the window makes sure that the upgrade has taken effect
  // before the power is compared.
  await expect.poll(() => game.ask("NewHeroDetailView", "viewStack.page.hero.level")).toBe(6);
  await game.tapOn("NewHeroDetailView", "frame/btnClose");
  await game.tapOn("DownView", "btnBase");
  await expect.poll(power).toBeGreaterThan(before);
  expect(game.errors).toEqual([]);
});

test("Collected idle income is kept after the page is reloaded", async () => {
  await using game = await enterGame();
  const gold = () => game.ask("TopView", "groupMoney.title");
  const before = await gold();
  await game.tapOn("DownView", "btnBattle");
  await game.tapOn("ExplorationView", "boxbtn");
  await game.tapBeside("HookGainitemView");
  await game.tapOn("ExplorationView", "btnQuick");
  await game.tapOn("SpeedExplorationView", "btnQuick");
  await game.tapBeside("HookGainitemView");
  await game.tapOn("SpeedExplorationView", "frame/btnClose");
  // The number counts up to its new value.
  let after: string;
  // Two readings two seconds apart must agree. If 100 is followed by 180, the loop goes round
  // again; 180 followed by 180 ends it, and `after` is 180.
  do {
    after = await gold();
    await game.page.waitForTimeout(2000);
  } while ((await gold()) !== after);
  expect(after).not.toBe(before);

  await game.page.reload();
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("HomeView");
  await expect.poll(gold).toBe(after);
  await game.tapOn("DownView", "btnBattle");
  await game.tapOn("ExplorationView", "btnQuick");
  await game.shows("SpeedExplorationView");
  // One quick exploration was taken before the reload, so the price shown now depends on that
  // having been remembered.
  await expect.poll(() => game.ask("SpeedExplorationView", "labelCost.value")).toBe(50);
  expect(game.errors).toEqual([]);
});

test("A hero's core and lock are kept after the page is reloaded", async () => {
  await using game = await enterGame("?gm=1");
  await game.obey("s_add_30000_101001_1");
  const openHero = async () => {
    await game.tapOn("DownView", "btnHero");
    await game.tapOn("NewHeroBagView", "heroList", 0);
    await game.tapOn("NewHeroDetailView", "btnMore");
    await game.shows("HeroDetailView");
  };
  // The lock comes first and the chosen item second: `[1, 101_001]` is a locked hero with the item
  // that the command above added.
  const additions = () => game.ask("HeroDetailView", "own").then(({ lock, looking }) => [lock, looking]);
  await openHero();
  await expect.poll(() => game.ask("HeroDetailView", "viewStack.page.coreName?.text")).toBe("核芯");
  // The place itself, and the words beside it, open the choice.
  await game.tapOn("HeroDetailView", "viewStack/equip3");
  // Closed without a choice, so that the next tap has to open the window again by the other
  // control.
  await game.tapOn("HeroEquipSelectView", "frame/btnClose");
  await game.tapOn("HeroDetailView", "viewStack/corePlate");
  await game.tapOn("HeroEquipSelectView", "list", 0);
  await game.tapOn("HeroDetailView", "btnLock");
  await expect.poll(additions).toEqual([1, 101_001]);

  await game.page.reload();
  await game.tapOn("LoginView", "btnLogin");
  await game.shows("HomeView");
  await openHero();
  await expect.poll(additions).toEqual([1, 101_001]);
  expect(game.errors).toEqual([]);
});
