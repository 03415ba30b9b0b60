/*
 * Follows one player from summoning through a purchase to a stronger hero. Commands first supply
 * what the later steps use up. Most steps then wait for a condition in the page before the next
 * tap, since the windows fill and change with a delay.
 */
import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("A player summons in the blood dungeon, buys in its shop, and gives a hero a blood weapon", async () => {
  await using game = await enterGame("?gm=1");
  const window = "Heavenstage";
  const until = (condition: string) => game.page.waitForFunction(condition);
  await game.obey("s_add_10000_1004_99999999");
  await game.obey("s_add_30000_20045_10");
  await game.obey("s_add_30000_20043_100");
  await game.obey("s_add_40000_3050001_1");
  await game.obey("s_addCard_10505_1_1_9");

  await game.tapOn("DownView", "btnBattle");
  await game.tapOn("ExplorationView", "superBossBtn");
  await game.shows(window);
  await until(`ak.FairyGUI.getOpenUI("${window}")[0].curGroupTxt.text === "第1关"`);
  await game.tapOn(window, "frame/tabs/tab1");
  // Waits until the tab has filled in the cost, so that the tap does not come too early.
  await until(`ak.FairyGUI.getOpenUI("${window}")[0].qyBtn2.cost.text === "10"`);
  await game.tapOn(window, "qyBtn2");
  await game.tapBeside("GainitemView");
  await until(`ak.FairyGUI.getOpenUI("${window}")[0].bxProgress2.value === 10`);
  await game.tapOn(window, "frame/tabs/tab4");
  await game.tapOn(window, "guildShopList/0/item1/buyBtn");
  await game.tapOn("ShopBuyTipView", "buyBtn");
  await until(`ak.FairyGUI.getOpenUI("${window}")[0].ShopData.ShopItems[0].LeftTimes === 4`);
  await game.tapOn(window, "frame/btnClose");

  await game.tapOn("DownView", "btnHero");
  await game.shows("NewHeroBagView");
  // The list has to be filled before it is searched, or the hero's position could be missed.
  await until(`ak.FairyGUI.getOpenUI("NewHeroBagView")[0].heroList.data.length > 6`);
  // Finds the hero by its star instead of assuming a fixed position; findIndex would give -1 if
  // there were none.
  const place = await game.page.evaluate(
    `ak.FairyGUI.getOpenUI("NewHeroBagView")[0].heroList.data.findIndex(({ star }) => star === 9)`,
  );
  await game.tapOn("NewHeroBagView", "heroList", place as number);
  await game.shows("NewHeroDetailView");
  // The number is the basis for the comparison at the end. Read before it is filled in, it would
  // prove nothing about the weapon.
  await until(`Number(ak.FairyGUI.getOpenUI("NewHeroDetailView")[0].labelFight.text) > 0`);
  const before = await game.ask("NewHeroDetailView", "labelFight.text");
  await game.tapOn("NewHeroDetailView", "frame/tabs/tab2");
  // The page is not a window of its own. Its list is below its tabs.
  await until(`ak.FairyGUI.getOpenUI("NewHeroDetailView")[0].bloodWeapon.page?.itemList?.data.length > 0`);
  // This tap goes to a fixed point of the screen, so a changed layout needs other coordinates.
  await game.tap(80, 820);
  await game.shows("BloodEquipTipsView");
  // If the weapon can be refined, a button for that comes before the others.
  const button = (await game.ask("BloodEquipTipsView", "data.refineData")) ? "but2" : "but0";
  await game.tapOn("BloodEquipTipsView", `listContent/ItemTipsButtonRender/${button}`);
  // The earlier number is written into the condition: if it was 1200, the page waits for more than
  // 1200.
  await until(`Number(ak.FairyGUI.getOpenUI("NewHeroDetailView")[0].labelFight.text) > ${before}`);
  // Messages about something that took longer than expected are left out, so that a slow run does
  // not fail.
  expect(game.errors.filter((error) => !error.includes("took longer than"))).toEqual([]);
});
