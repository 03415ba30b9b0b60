import { beforeAll, expect, test, vi } from "vitest";
import { BulleText } from "#assets/ui/BattleUI/numbers.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { common } from "#assets/tables/common.ts";
import { hookLevel } from "#assets/tables/hookLevel.ts";
import { mainFb } from "#assets/tables/mainFb.ts";
import { monster } from "#assets/tables/monster.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { skillActive } from "#assets/tables/skillActive.ts";
import { skillEffects } from "#assets/tables/heroes/movies.ts";
import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import { Stage } from "#engine/Stage.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { useLayouts } from "#tests/useLayouts.ts";
import { placeOf } from "../engine/behaviors/steps.ts";
import { HeroData } from "./HeroData.ts";
import { lineups } from "./heroes.ts";
import { useStandIns } from "#tests/useWorld.ts";
import { HookWorldScene } from "./HookWorldScene.ts";
import { creatures } from "./waves.ts";

beforeAll(() => {
  useTables(card, cardStar, common, hookLevel, mainFb, monster, monsterGroup, skillActive);
  useLayouts("BattleUI", { BulleText });
  // There are no pictures in this test, and each missing one would be logged.
  vi.spyOn(logger, "log").mockImplementation(() => {});
  // Many rows can share a skeleton, so the set removes repeated names.
  useStandIns(...skillEffects, ...new Set(cardStar.rows.map(({ dragonBones }) => dragonBones)));
  for (const camp of [1, 2, 3, 4, 5, 6]) useStandIns(...creatures.map((kind) => `monster_${kind}_${camp}`));
});

const sceneAt = (stage: number) => {
  // The user is set before the scene is made, so that the scene finds the stage from its first
  // moment on.
  MyData.user = Object.assign(new UserData(), { barrierID: stage, getResBarrierID: stage, battlePower: 0 });
  const scene = new Stage().addChild(new HookWorldScene(640, 1136));
  scene.onLoad();
  return scene;
};

async function run(seconds: number) {
  for (let left = seconds * 60; left > 0; left--) {
    frames.step(1000 / 60);
    // Promises and other pending work need a turn of the event loop. Every sixth frame gives them
    // one: `run(2)` makes 120 steps with 20 pauses.
    if (left % 6 === 0) await new Promise(setImmediate);
  }
}

/**
 * Counts an object and everything below it. A container with two simple children gives 3.
 */
const sizeOf = (object: DisplayObject): number =>
  1 + (object instanceof Container ? object.children.reduce((sum, child) => sum + sizeOf(child), 0) : 0);

test("Heroes of the idle world fight wave after wave, and nothing piles up over minutes", async () => {
  const scene = sceneAt(10);
  const { world } = scene;
  const fallen = vi.fn();
  world.on("warer.deaded", fallen);
  /** Adds up the entities and displays over some seconds, because a single moment may be crowded by chance. */
  const measure = async (seconds: number) => {
    let [entities, displays] = [0, 0];
    for (let second = 0; second < seconds; second++) {
      await run(1);
      entities += world.getEntities().length;
      displays += sizeOf(scene);
    }
    return { entities, displays };
  };
  const early = await measure(50);
  // Shows that there was real fighting. In an idle world the comparisons below would prove little.
  expect(fallen.mock.calls.length).toBeGreaterThan(30);
  await run(60);
  const late = await measure(50);
  // Some variation is normal, so growth below 40% passes: after an early sum of 1000, a late one
  // of 1399 is accepted. A leak would go on growing during the minute between the measurements.
  expect(late.entities).toBeLessThan(early.entities * 1.4);
  expect(late.displays).toBeLessThan(early.displays * 1.4);
  // A single NaN or infinite coordinate makes the sum not finite, so one check covers both.
  expect(Number.isFinite(world.camera.state.x + world.camera.state.y)).toBe(true);

  // A frozen world stands still and continues later.
  scene.freeze();
  const [x, ticks] = [world.camera.state.x, world.ticks];
  await run(2);
  expect([world.camera.state.x, world.ticks]).toEqual([x, ticks]);
  scene.unfreeze();
  await run(1);
  // One second has 60 ticks, and the camera moves 2 pixels in each. A jump to make up for the
  // frozen time would give more.
  expect(world.camera.state.x).toBe(x + 120);

  scene.dispose();
  expect(world.getEntities()).toEqual([]);
  await run(3);
  // The 60 ticks are those of the second after `unfreeze`. The three seconds after disposal add
  // none.
  expect(world.ticks).toBe(ticks + 60);
});

test("Monsters that nobody has killed are replaced by new ones", async () => {
  const scene = sceneAt(10);
  const { world } = scene;
  // Without heroes nobody fights the monsters, so they can only disappear by being replaced.
  for (const hero of world.getUnits().filter((unit) => unit.getComponent(HeroData))) world.removeEntity(hero);
  // A copy, so that later changes to the world's own list can't affect the comparison.
  const first = [...world.getUnits()];
  await run(25);
  expect(world.getUnits().length).toBeGreaterThan(8);
  expect(world.getUnits().some((unit) => first.includes(unit))).toBe(false);
  scene.dispose();
});

test("A new lineup replaces the heroes of the idle world once its heroes are visible", async () => {
  // Two heroes here and four below: the world shows three in both cases.
  const lineup = vi.spyOn(lineups, "heroes").mockReturnValue([10510, 20509]);
  const scene = sceneAt(10);
  const heroes = () => scene.world.getUnits().filter((unit) => unit.getComponent(HeroData));
  await run(3);
  const first = heroes();
  expect(first).toHaveLength(3);
  scene.checkHeroLinesup();
  // With the same lineup and stage, the check leaves the heroes as they are.
  expect(heroes()).toEqual(first);

  lineup.mockReturnValue([10510, 20509, 30509, 40509]);
  MyData.user.barrierID = 11;
  scene.checkHeroLinesup();
  // Three old and three new heroes exist side by side for a moment, so the view is never without
  // heroes.
  expect(heroes()).toHaveLength(6);
  // The old heroes are removed when the new ones become visible.
  await run(2);
  expect(heroes()).toHaveLength(3);
  expect(heroes().some((hero) => first.includes(hero))).toBe(false);
  const { x } = scene.world.camera.state;
  // The camera's `x` is the left edge of the view, so the new heroes must stand well inside it and
  // not at the edge.
  for (const hero of heroes()) expect(placeOf(hero).x - x).toBeGreaterThan(100);
  scene.dispose();
});
