/*
 * Plays through the smithy and then a hero's medals in one session. Commands first grant the
 * materials, a hero with seven stars and a medal. The second half compares the hero's power
 * before, during and after wearing the medal.
 */
import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("Equipment is composed in the smithy, and a hero's medals change his power", async () => {
  await using game = await enterGame("?gm=1");
  await game.obey("s_add_10000_1004_100000");
  await game.obey("s_addCard_10405_1_1_7");
  await game.obey("s_add_70000_5_2");

  await game.open("SmithyListView");
  await game.tapOn("SmithyListView", "listItem", 0);
  const count = () => game.ask("NewSmithyView", "countText.text");
  // The count is read as text, so it is compared with strings.
  await expect.poll(count).toBe("1");
  await game.tapOn("NewSmithyView", "levelUpBtn");
  await expect.poll(count).toBe("0");
  await game.tapOn("NewSmithyView", "frame/btnClose");
  await game.tapOn("SmithyListView", "frame/btnClose");

  await game.tapOn("DownView", "btnHero");
  await game.shows("NewHeroBagView");
  // Finds the added hero by his seven stars, since his place in the list isn't fixed.
  const place = await game.ask("NewHeroBagView", ({ heroList }) =>
    heroList.data.findIndex((hero: any) => hero.star === 7),
  );
  await game.tapOn("NewHeroBagView", "heroList", place);
  // Gives 0 until a hero is shown, so the poll below waits for a real value.
  const power = () => game.ask("NewHeroDetailView", "shown?.power ?? 0");
  await game.shows("NewHeroDetailView");
  await expect.poll(power).toBeGreaterThan(0);
  const bare = await power();
  await game.tapOn("NewHeroDetailView", "rune2");
  await game.tapOn("MedalSelectView", "list", 0);
  await game.tapOn("MedalDetailView", "btnConfirm");
  await expect.poll(power).toBeGreaterThan(bare);
  // The same slot opened MedalSelectView while it was empty. Now that it holds a medal, it opens
  // MedalDetailView.
  await game.tapOn("NewHeroDetailView", "rune2");
  await game.tapOn("MedalDetailView", "btnUnload");
  // Taking the medal off must restore exactly the former power.
  await expect.poll(power).toBe(bare);
  expect(game.errors).toEqual([]);
});
