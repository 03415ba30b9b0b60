/*
 * Turns rows of the weapon table into weapons that can fire. `makeWeapon` picks a subclass by the
 * row's type and hands it a config made from the row. The subclasses differ in how a shot does
 * damage: through a bullet's collision, a grenade's landing, the pulses of a beam, or a direct
 * strike without a bullet.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { frames } from "#engine/frames.ts";
import { tween } from "#engine/Tween.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { Entity } from "#world/engine/Entity.ts";
import { Animation } from "#world/engine/units/Animation.ts";
import { DBAnimation } from "#world/engine/units/DBAnimation.ts";
import { Bullet, BulletComponent, Grenade, Laser } from "./bullets.ts";
import { damageOf, hitPointOf, strike } from "./hits.ts";
import { muzzleOf, Shoot, Throw } from "./jets.ts";
import { Weapon, type WeaponConfig } from "./Weapon.ts";

/**
 * `Bullet` equips the entity with its collision, `Shoot` gives it a place and a force. The damage
 * follows at the collision and goes to the unit that was touched, which need not be `target`.
 */
class WeaponShoot extends Weapon {
  protected override onCreateBullet(unit: Entity, target: Entity): Entity[] {
    return Bullet(this.config, unit, target);
  }
  protected override onJetBullet(unit: Entity, target: Entity, bullets: readonly Entity[]): void {
    Shoot(this, unit, target, bullets);
  }
}

/** Shows an explosion at the tip of the weapon and hits at once. */
class WeaponStand extends Weapon {
  protected override onJetBullet(unit: Entity, target: Entity): void {
    const { world } = unit;
    const blast = world.createEffect();
    blast.setPosition(unit.x + 50, unit.y - 20);
    const animation = blast.addComponent(DBAnimation, Animation);
    animation.scaleX = -1;
    animation.resource = this.config.ani;
    // The removal waits for the end of the animation, the strike below doesn't.
    animation.play("", 1)?.then(() => world.removeEntity(blast));
    strike(unit.hashCode, this.config, target);
  }
}

/**
 * The damage needs no collision: the `Fuse` that `Grenade` adds strikes the standing enemies
 * around the place of landing.
 */
class WeaponTrow extends Weapon {
  protected override onCreateBullet(unit: Entity, target: Entity): Entity[] {
    return Grenade(this.config, unit, target);
  }
  protected override onJetBullet(unit: Entity, target: Entity, bullets: readonly Entity[]): void {
    Throw(this, unit, target, bullets);
  }
}

/** A beam that stays while the weapon fires. It hurts in short pulses. */
class WeaponLaser extends Weapon {
  private lastTriggerTime = 0;
  private bullets: Entity[] = [];

  override trigger(unit: Entity, target: Entity): void {
    super.trigger(unit, target);
    // In milliseconds: the default of 0.1 gives 100. A call exactly 100 ms after the last pulse is
    // still skipped.
    const pause = 1000 * (this.config.params.precision ?? 0.1);
    if (frames.now - this.lastTriggerTime <= pause) return;
    this.lastTriggerTime = frames.now;
    // Made at the first pulse and then reused, so the beam keeps the start position of that moment
    // until it is removed.
    if (!this.bullets.length) this.bullets = Laser(this.config, unit, muzzleOf(unit));
    for (const bullet of this.bullets) bullet.getComponent(BulletComponent)!.trigger();
  }

  protected override onTriggerOff(): void {
    // A beam has neither a `Reach` nor a collision to end it, so it is removed here. The empty
    // list makes the next pulse create a new one.
    for (const bullet of this.bullets) bullet.world.removeEntity(bullet);
    this.bullets = [];
  }
}

class WeaponFight extends Weapon {
  protected override onJetBullet(unit: Entity, target: Entity): void {
    // The point is taken when the blow starts, the damage only after the wait. `strike` checks the
    // hp again, so a target that has died meanwhile isn't hit.
    const point = hitPointOf(this.config, target);
    tween(target)
      .wait(100)
      .call(() => strike(unit.hashCode, this.config, target, damageOf(this.config), point));
  }
}

const kinds: Record<number, new (config: WeaponConfig) => Weapon> = {
  1: WeaponShoot,
  2: WeaponStand,
  3: WeaponTrow,
  4: WeaponLaser,
  5: WeaponFight,
};

/** Makes the weapon of a row in `hookWeapon`. Undefined if the row doesn't exist. */
export function makeWeapon(id: number): Weapon | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.hookWeapon, id);
  // Undefined for a missing row as well as for a type that `kinds` doesn't list.
  const kind = row && kinds[row.type];
  if (!kind) return undefined;
  const { minDamage, maxDamage, actionSpeed, ani, hitAni, hitPoint, range, params } = row;
  // The table's `interval` is multiplied by 1000, so 0.5 becomes 500.
  return new kind({
    minDamage,
    maxDamage,
    actionSpeed,
    ani,
    hitAni,
    hitPoint,
    range,
    params,
    actions: [[0, row.actions]],
    interval: row.interval * 1000,
  });
}
