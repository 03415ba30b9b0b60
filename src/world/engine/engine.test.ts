/*
 * Tests component nodes, actions, units in a world, their looks and their behaviour. Time moves by
 * hand: worldWith builds a world and waits until its units are loaded, and play then runs frames
 * and world ticks in pairs. A test thus decides how many ticks go by before it looks at the
 * result. The pool of removed components and the numbers of classes are shared by all nodes, so
 * they outlive a single test.
 */
import { beforeAll, describe, expect, test, vi } from "vitest";
import { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { progressComponent, text } from "#kit/layout/layout.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { logger } from "#shell/util/log.ts";
import { useLayouts } from "#tests/useLayouts.ts";
import { useStandIns } from "#tests/useWorld.ts";
import { Action } from "./Action.ts";
import { Behavior } from "./behaviors/Behavior.ts";
import type { Answer, BehaviorAction } from "./behaviors/BehaviorList.ts";
import { GetUnitsInAlert } from "./behaviors/steps.ts";
import type { Entity } from "./Entity.ts";
import { HPBar } from "./looks/HPBar.ts";
import { ImageComponent } from "./looks/ImageComponent.ts";
import { TitleGroup } from "./looks/TitleGroup.ts";
import { Component } from "./nodes/Component.ts";
import { DisplayNode } from "./nodes/DisplayNode.ts";
import { Node } from "./nodes/Node.ts";
import { CollisionBox2D, SizeBox } from "./units/boxes.ts";
import { Buffer } from "./units/Buffer.ts";
import { Mover } from "./units/Mover.ts";
import { Transformer } from "./units/Transformer.ts";
import { Warer } from "./units/Warer.ts";
import { World } from "./World.ts";
import { RectangleWorldMap, WorldMap } from "./WorldMap.ts";

beforeAll(() => {
  vi.spyOn(logger, "log").mockImplementation(() => {});
  useStandIns("soldier");
});

describe("Components", () => {
  const heard: string[] = [];
  class Role extends Component {}
  class Singer extends Role {
    protected override onLoad(): void {
      heard.push("loaded");
    }
    protected override onUpdate(): void {
      heard.push("sings");
    }
    protected override onStop(): void {
      heard.push("stops");
    }
    /**
     * Does nothing, but its presence matters: Node keeps a removed component for reuse only if it
     * has this method.
     */
    override onRelease(): void {}
  }

  test("are found by their role, run while their node is active, and are reused", () => {
    const node = new DisplayNode();
    const singer = node.addComponent(Singer, Role);
    expect(node.addComponent(Role)).toBe(singer);
    // The key alone counts: the singer is stored under Role, so asking for its own class finds
    // nothing.
    expect(node.getComponent(Singer)).toBeUndefined();
    node.$onUpdate();
    node.activated = false;
    node.$onUpdate();
    node.delComponent(Role);
    node.delComponent(Role);
    // "stops" comes twice because deactivating and removing both call onStop. The update while
    // inactive and the second removal, which finds no entry, add nothing.
    expect(heard).toEqual(["loaded", "sings", "stops", "stops"]);
    expect(new DisplayNode().addComponent(Singer, Role)).toBe(singer);
    Node.clearPool();
    expect(new DisplayNode().addComponent(Singer, Role)).not.toBe(singer);
  });

  test("with pictures start fresh when they are reused", () => {
    const [coin, chest] = [new DisplayNode(), new DisplayNode()];
    const picture = coin.addComponent(ImageComponent);
    picture.size = 34;
    expect(coin.children[0].width).toBe(34);
    // Removal takes the picture off the coin, and onRelease swaps it for a new one. The component
    // stays the same, but the size of 34 is gone.
    coin.delComponent(ImageComponent);
    expect(chest.addComponent(ImageComponent)).toBe(picture);
    expect(chest.children[0].width).toBe(0);
  });

  test("can be removed while others are running", () => {
    const node = new DisplayNode();
    const late = vi.fn();
    class Late extends Component {
      protected override onUpdate = late;
    }
    class Early extends Component {
      protected override onUpdate(): void {
        node.delComponent(Late);
      }
    }
    // Early must be added first: it then gets the lower class number and runs before Late. The
    // removal makes a new list of entries, and the running loop skips Late because that list lacks
    // it.
    node.addComponent(Early);
    node.addComponent(Late);
    node.$onUpdate();
    expect(late).not.toHaveBeenCalled();
  });
});

test("Callbacks of an action run in reverse order, and are dropped when a new action replaces it", () => {
  const heard: string[] = [];
  const waiter = (name: string) => (next: () => void) => {
    heard.push(name);
    next();
  };
  const work = new Action();
  work.start().then(waiter("forgotten"));
  const handle = work.start();
  handle.then(waiter("first"), () => heard.push("event"));
  handle.then((next) => {
    heard.push("second");
    // A new action that starts now has callbacks of its own.
    work.start().then(waiter("third"));
    next();
  });
  work.event("hit");
  // One result runs "second" and, through its next, "first". "third" belongs to the action started
  // meanwhile and comes after both. Three calls must not run a callback twice.
  work.result();
  work.result();
  work.result();
  expect(heard).toEqual(["event", "second", "first", "third"]);
});

/** Makes a world and waits until its units are loaded. */
async function worldWith(...places: [x: number, y: number][]): Promise<{ world: World; units: Entity[] }> {
  const world = new World();
  const units = places.map(([x, y]) => world.createUnit({ resource: "soldier" }, { x, y }));
  // Each turn lets waiting callbacks of the event loop run and then moves the frame clock, so that
  // loading steps that depend on either can follow one another.
  for (let turn = 0; turn < 4; turn++) {
    await new Promise(setImmediate);
    frames.step(10);
  }
  world.tick();
  return { world, units };
}

/**
 * A frame comes before each tick, and 60 rounds make one second of frame time.
 */
function play(world: World, ticks: number): void {
  for (; ticks > 0; ticks--) {
    frames.step(1000 / 60);
    world.tick();
  }
}

describe("Units", () => {
  test("walk to a point, but not outside the map", async () => {
    const { world, units } = await worldWith([0, 0]);
    const [unit] = units as [Entity];
    const mover = unit.getComponent(Mover)!;
    const [first, second, refused] = [vi.fn(), vi.fn(), vi.fn()];
    mover.moveTo(500, 0).then(first);
    mover.moveTo(100, 0).then(second);
    play(world, 60);
    // The second walk replaced the first, whose callback is therefore never called. The walk
    // counts as finished at 82, a little short of 100.
    expect([unit.x, first.mock.calls.length, second.mock.calls.length]).toEqual([82, 0, 1]);

    world.addComponent(RectangleWorldMap, WorldMap).setup({ x: 0, y: 0, width: 200, height: 100 });
    // 300 lies beyond the map's width of 200. The unit stays at 82, yet the action ends within one
    // tick, so its callback is not left waiting.
    mover.moveTo(300, 0).then(refused);
    play(world, 1);
    expect([unit.x, refused.mock.calls.length]).toEqual([82, 1]);
  });

  test("fall when almost no health is left, and are then removed", async () => {
    const { world, units } = await worldWith([0, 0], [50, 0]);
    const [killer, victim] = units as [Entity, Entity];
    const heard: string[] = [];
    for (const type of ["warer.hurt", "warer.dead", "warer.deaded"] as const)
      world.on(type, () => heard.push(type));
    victim.getComponent(Mover)!.moveTo(1000, 0);
    victim.getComponent(Warer)!.hurt(killer.hashCode, 0.95);
    // The two blows may give only one "warer.hurt" and one "warer.dead" between them, and the walk
    // to 1000 must not move the victim from 50.
    victim.getComponent(Warer)!.hurt(killer.hashCode, 1);
    play(world, 20);
    expect([heard, victim.x]).toEqual([["warer.hurt", "warer.dead"], 50]);
    // The removal comes later than the death: "warer.deaded" is missing after 20 ticks and is the
    // last event after 100.
    play(world, 80);
    expect([heard.at(-1), world.getUnits()]).toEqual(["warer.deaded", [killer]]);
    world.removeEntity(victim);
    world.dispose();
    expect(world.getEntities()).toEqual([]);
  });

  test("are found by their boxes", async () => {
    const { world, units } = await worldWith([300, 700]);
    Object.assign(units[0]!.addComponent(SizeBox), { width: 20, height: 100, offsetY: -50 });
    // Rays and rectangles are tested differently: the ray at y = 790 finds the unit, the rectangle
    // from 760 to 790 doesn't, and one that starts at 750 does, although its right edge only
    // reaches the unit's x of 300.
    expect(world.getUnitsInRay(0, 790, 640, 790)).toEqual(units);
    expect(world.getUnitsInRect({ x: 0, y: 760, width: 640, height: 30 })).toEqual([]);
    expect(world.getUnitsInRect({ x: 0, y: 750, width: 300, height: 30 })).toEqual(units);
    expect(world.getUnitsInRect()).toEqual(units);
  });

  test("report collisions with units of the right layer", async () => {
    const { world, units } = await worldWith([0, 0], [100, 0]);
    const [a, b] = units.map((unit) => unit.addComponent(CollisionBox2D)) as [CollisionBox2D, CollisionBox2D];
    for (const box of [a, b]) Object.assign(box.size, { width: 50, height: 50 });
    b.layer = 4;
    a.hitLayers = 4;
    b.hitLayers = 0;
    a.onCollision = vi.fn();
    world.tick();
    expect(a.onCollision).not.toHaveBeenCalled();
    // Two boxes 50 wide whose units are 50 apart only share an edge, and that already counts. At
    // 100 apart there was a gap.
    units[0]!.getComponent(Transformer)!.x = 50;
    world.tick();
    expect(a.onCollision).toHaveBeenCalledWith(units[0], units[1]);
  });
});

test("A unit's health bar shows its health, and its titles are stacked in their order", async () => {
  const { world, units } = await worldWith([0, 0]);
  const [unit] = units as [Entity];
  const bar = progressComponent({ size: [100, 20], children: { title2: text([0, 0, 100, 20]) } });
  useLayouts("Bars", { HealthBar: bar });
  unit.addComponent(HPBar).skinName = { package: "Bars", resource: "HealthBar" };
  Object.assign(unit.getComponent(Warer)!, { hp: 0.5, maxhp: 3 });
  // This one tick creates the bar, places it and fills it in: setting skinName only marks a
  // change, which is committed just before the update.
  world.tick();
  const shown = unit.children.at(-1) as ProgressBar;
  // 0.5 / 3 is 0.1666…, which is cut down to 16.6 and not rounded to 16.7. Half the bar's width of
  // 100 gives the x of −50.
  expect([(shown.child("title2") as TextField).text, shown.x, shown.y]).toEqual(["16.6%", -50, -270]);

  const lines = [3, 1, 2].map((zIndex) => ({ zIndex, display: new DisplayObject() }));
  // addComponent returns the same group each time. Sorted by zIndex, lines of height 20 lie at 0,
  // −20 and −40, so the ones added as 3, 1, 2 get −40, 0, −20.
  for (const line of lines) {
    line.display.setSize(80, 20);
    unit.addComponent(TitleGroup).append(line);
  }
  expect(lines.map(({ display }) => display.y)).toEqual([-40, 0, -20]);
});

test("Buffs end after their duration, and those without one stay", async () => {
  const { world, units } = await worldWith([0, 0]);
  const buffer = units[0]!.addComponent(Buffer);
  // Neither a missing duration nor −1 lets a buff end. The one of 100 is still there after 1 tick
  // but gone after 11, so durations are not counted in ticks.
  const durations = [undefined, -1, 100];
  for (const [id, duration] of durations.entries())
    buffer.addBuff({ id, duration, startTime: world.currentTick });
  play(world, 1);
  expect(buffer.buffs.map(({ id }) => id)).toEqual([0, 1, 2]);
  play(world, 10);
  expect(buffer.buffs.map(({ id }) => id)).toEqual([0, 1]);
});

describe("Behaviour", () => {
  const step = (name: string, log: string[], answer: (input: Answer) => Answer): BehaviorAction => ({
    execute(_unit, input, done) {
      log.push(name);
      done(answer(input));
    },
  });

  test("runs the first possible action every 30 ticks, and never two at once", async () => {
    const { world, units } = await worldWith([0, 0]);
    const behavior = units[0]!.getComponent(Behavior)!;
    const log: string[] = [];
    let finish = () => {};
    const slow: BehaviorAction = { execute: (_unit, _input, done) => void (finish = () => done(0)) };
    behavior.setBehavior([
      [
        step("looks", log, () => [1]),
        step("finds nobody", log, () => null),
        step("attacks", log, () => true),
      ],
      slow,
      step("walks", log, () => true),
    ]);
    // The null ends the first group before "attacks", so slow gets its turn. It doesn't answer
    // until finish is called, so no new round begins, although 100 ticks have room for several.
    play(world, 100);
    expect(log).toEqual(["looks", "finds nobody"]);
    // 0 counts as a result.
    finish();
    play(world, 30);
    expect(log).toEqual(["looks", "finds nobody", "looks", "finds nobody"]);
  });

  test("sees the enemies within reach, the nearest first", async () => {
    const { units } = await worldWith([0, 0], [90, 0], [60, 0], [100, 0], [10, 0]);
    for (const [index, unit] of units.entries()) {
      // Units 0 and 4 share a camp, so the one at 10 is left out although it is nearest. The one
      // at exactly 100 is out too, as the distance must be below alerDistance. That leaves 60
      // before 90.
      Object.assign(unit.getComponent(Warer)!, {
        camp: index === 0 || index === 4 ? 0 : 1,
        alerDistance: 100,
      });
    }
    const done = vi.fn();
    new GetUnitsInAlert().execute(units[0]!, null, done);
    expect(done).toHaveBeenCalledWith([units[2]!.hashCode, units[1]!.hashCode]);
  });
});
