/*
 * Runs the weapons of the real table in a simulated world, where time passes only through the
 * steps in the loops. The first test is repeated for each row: a controller must finish off its
 * target, end its action once and leave no effects behind. The second covers the parts that work
 * without a weapon, namely `BulletMissile` and the ray of `LaserBulletSpeciality`.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { hookWeapon } from "#assets/tables/hookWeapon.ts";
import { frames } from "#engine/frames.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { logger } from "#shell/util/log.ts";
import { CollisionBox2D, SizeBox } from "#world/engine/units/boxes.ts";
import { Transformer } from "#world/engine/units/Transformer.ts";
import { Warer } from "#world/engine/units/Warer.ts";
import { Vector3 } from "#world/engine/Vector3.ts";
import { Camp, HookWorld } from "#world/skills/HookWorld.ts";
import { useStandIns } from "#tests/useWorld.ts";
import { BulletMissile, LaserBulletSpeciality } from "./bullets.ts";
import { makeWeapon } from "./kinds.ts";
import { WeaponControler } from "./WeaponControler.ts";

beforeAll(() => {
  vi.spyOn(logger, "log").mockImplementation(() => {});
  useTables(hookWeapon);
  // Takes the animation names from the table, so a new row needs no change here.
  useStandIns("soldier", ...hookWeapon.rows.flatMap(({ ani, hitAni }) => [ani, hitAni]));
});

test.each(hookWeapon.rows.map(({ id, name }) => [id, name]))(
  "Weapon %i (%s) fires until its target falls, and leaves nothing behind",
  async (id) => {
    const world = new HookWorld();
    const shooter = world.createUnit({ resource: "soldier" }, { x: 100, y: 500 });
    const target = world.createUnit({ resource: "soldier" }, { x: 200, y: 500 });
    // The camp matters: grenades and lasers strike only units of `Camp.ENEMY` with hp left.
    Object.assign(target.getComponent(Warer)!, { camp: Camp.ENEMY, hp: 3 });
    Object.assign(target.addComponent(SizeBox), { width: 20, height: 200, offsetY: -150 });
    const box = target.addComponent(CollisionBox2D);
    // Layer 4 is the one that bullets look for in their `hitLayers`.
    Object.assign(box, { layer: 4, hitLayers: 0, offset: { x: 0, y: -150 } });
    Object.assign(box.size, { width: 50, height: 200 });

    const control = shooter.addComponent(WeaponControler);
    control.weapon = makeWeapon(id);
    const done = vi.fn();
    control.kill(target).then(done);
    // The target is 100 away, less than the shortest distance of 150, so the shooter has moved to
    // 200 - 150.
    expect(shooter.getComponent(Transformer)!.x).toBe(50);
    // At 60 ticks a second this is 50 seconds of game time.
    for (let tick = 0; tick < 3000; tick++) {
      frames.step(1000 / 60);
      world.step();
      // Lets waiting promise callbacks run, such as the removal of a blast after its animation.
      if (tick % 5 === 0) await new Promise(setImmediate);
    }
    expect(done).toHaveBeenCalledOnce();
    // The dead target must be gone too, not only the bullets and effects.
    expect(world.getEntities()).toEqual([shooter]);
  },
);

test("A shot without a weapon flies until it hits a monster or reaches its range", () => {
  const world = new HookWorld();
  const target = world.createUnit({ resource: "soldier" }, { x: 300, y: 500 });
  target.getComponent(Warer)!.hp = 10;
  target.addComponent(SizeBox);
  const box = target.addComponent(CollisionBox2D);
  box.layer = 4;
  Object.assign(box.size, { width: 50, height: 50 });
  // One shot at the target's height and one far above it, which never hits.
  const shots = [500, 100].map((y) => {
    const shot = world.createEffect();
    shot.addComponent(Transformer).copyPosition({ y });
    return Object.assign(shot.addComponent(BulletMissile), { force: new Vector3(20), damage: 4 });
  });
  const beam = new LaserBulletSpeciality(world, new Vector3(0, 500), new Vector3(900, 500));
  for (let tick = 0; tick < 30; tick++) world.step();
  expect(beam.onGetUnits()).toEqual([target]);
  // The first shot has hit, 10 - 4 = 6, and is gone. The second has flown at most 30 * 20 = 600
  // and is still there.
  expect([target.getComponent(Warer)!.hp, ...shots.map(({ node }) => node?.disposed ?? true)]).toEqual([
    6,
    true,
    false,
  ]);
  // Makes 110 ticks in all. At 20 a tick the second shot passes its range of 2000 and is removed.
  for (let tick = 0; tick < 80; tick++) world.step();
  expect(world.getEntities()).toEqual([target]);
});
