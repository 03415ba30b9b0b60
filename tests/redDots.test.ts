import { expect, test } from "vitest";
import { enterGame, type Game } from "./game.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;

/** The names of visible red dots whose control is locked or covered by another one. */
function misleading(): string[] {
  const { stage } = ak.FairyGUI.getTopScreen();
  const above = (child: any): any[] => (child ? [child, ...above(child.parent)] : []);
  const isClipped = (dot: any, x: number, y: number) =>
    above(dot).some((one) => {
      const { x: px, y: py } = one.fromStage(x, y);
      const { x: left, y: top, width, height } = one.clipRect ?? {};
      return one.clip && one.clipRect && (px < left || py < top || px > left + width || py > top + height);
    });
  const dots = (parent: any): any[] =>
    parent.visible
      ? parent.children.flatMap((child: any) =>
          child.children?.length
            ? dots(child)
            : /^imgRed$|Red$|^redot/.test(child.name) && child.visible && child.alpha
              ? [child]
              : [],
        )
      : [];
  return dots(stage).flatMap((dot) => {
    const { x, y, width, height } = dot.rectToStage();
    // Dots are at the upper right corner of their controls.
    const [inX, inY] = [x - 4, y + height + 4];
    if (isClipped(dot, x + width / 2, y + height / 2) || !stage.hitTest(inX, inY)) return [];
    const met = above(stage.hitTest(inX, inY));
    const isLocked = met.some((one) => one.grayed || one.getController?.("lock")?.page === "locked");
    const isItsOwn = met.includes(dot.parent);
    return isLocked || !isItsOwn
      ? [
          above(dot)
            .map(({ className, name }) => className ?? name)
            .filter(Boolean)
            .slice(0, -2)
            .reverse()
            .join("/"),
        ]
      : [];
  });
}

const pages = [
  ["btnHero", "NewHeroBagView"],
  ["btnBag", "NewBagView"],
  ["btnBattle", "ExplorationView"],
  ["btnBase", "HomeView"],
] as const;

async function lookAround(game: Game): Promise<void> {
  for (const [button, screen] of pages) {
    await game.tapOn("DownView", button);
    await game.shows(screen);
    // Until a screen is fully open, it covers the bars.
    await expect.poll(() => game.page.evaluate(misleading), { message: screen }).toEqual([]);
  }
}

test("Every visible red dot leads to an unlocked control, for new and for advanced players", async () => {
  await using game = await enterGame("?gm=1");
  await lookAround(game);
  // Material to forge something as soon as the smithy opens.
  await game.obey("s_add_30000_110101_9");
  for (const experience of [5000, 300_000]) {
    await game.obey(`s_add_10000_1004_${experience}`);
    await lookAround(game);
  }
  expect(game.errors).toEqual([]);
});
