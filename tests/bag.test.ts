/*
 * Plays through the bag in a running game, waiting for windows to close or lists to change between
 * the taps. Each step leaves the bag as the next one expects it, so the order and the list
 * positions belong together.
 */
import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("In the bag, a player opens boxes, claims a daily item and sells equipment", async () => {
  await using game = await enterGame();
  const gone = (window: string) => game.closes(window);
  // The condition is text that the page evaluates, so the count is written into it.
  const holds = (count: number) =>
    game.page.waitForFunction(`ak.FairyGUI.getOpenUI("NewBagView")[0].list2.data.length === ${count}`);
  const act = async (button: string) => {
    await game.tapOn("ItemTipsView", `listContent/ItemTipsButtonRender/${button}`);
    await gone("ItemTipsView");
  };
  const goOn = async () => {
    await game.tapBeside("GainitemView");
    await gone("GainitemView");
  };
  await game.tapOn("DownView", "btnBag");
  await game.tapOn("NewBagView", "frame/tabs/tab1");
  await holds(8);

  // A box from which the player chooses one thing, and a box that gives everything.
  await game.tapOn("NewBagView", "list2", 1);
  await act("but0");
  await game.tapOn("ItemChooseView", "listItems/2/btnSelected");
  await goOn();
  // The same position now holds the second box, which opens without a choice.
  await game.tapOn("NewBagView", "list2", 1);
  await act("but0");
  await goOn();

  // A box that gives something once a day.
  await game.tapOn("NewBagView", "list2", 0);
  await act("but0");
  await game.tapOn("ItemDailyView", "btnGet");
  await goOn();
  // After the claim the window stays open, but its button has to be disabled.
  await game.page.waitForFunction(`!ak.FairyGUI.getOpenUI("ItemDailyView")[0].btnGet.enabled`);
  await game.tapOn("ItemDailyView", "frame/btnClose");

  await game.tapOn("NewBagView", "frame/tabs/tab0");
  await holds(4);
  await game.tapOn("NewBagView", "list2", 0);
  await act("but1");
  await game.tapOn("ItemQuickTipsView", "btn");
  await gone("ItemQuickTipsView");
  // The sale has removed one of the four entries.
  await holds(3);
  expect(game.errors).toEqual([]);
});
