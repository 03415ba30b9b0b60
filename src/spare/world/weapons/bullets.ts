import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { type Entity, EntityComponent } from "#world/engine/Entity.ts";
import { Animation } from "#world/engine/units/Animation.ts";
import { CollisionBox2D } from "#world/engine/units/boxes.ts";
import { DBAnimation } from "#world/engine/units/DBAnimation.ts";
import { Transformer } from "#world/engine/units/Transformer.ts";
import { Warer } from "#world/engine/units/Warer.ts";
import { Vector3 } from "#world/engine/Vector3.ts";
import type { World } from "#world/engine/World.ts";
import { Camp } from "#world/skills/HookWorld.ts";
import { ForceObjectComponent } from "../engine/looks/ForceObjectComponent.ts";
import { type Blow, damageOf, hitPointOf, strike } from "./hits.ts";
import type { WeaponConfig } from "./Weapon.ts";

const monsterLayer = 4;
const gravity = 0.98;

const isStandingEnemy = (unit: Entity) => {
  const { camp, hp } = unit.getComponent(Warer)!;
  return camp === Camp.ENEMY && hp > 0;
};

function flying(unit: Entity, ani: string): Entity {
  const entity = unit.world.createEffect();
  entity.addComponent(Transformer);
  const animation = entity.addComponent(DBAnimation, Animation);
  animation.resource = ani;
  animation.play("", 0);
  entity.addComponent(ForceObjectComponent);
  return entity;
}

/** Removes a bullet that has flown far without hitting anyone. */
class Reach extends EntityComponent {
  maxRange = 2000;
  private from?: number;

  protected override onUpdate(): void {
    const { x } = this.node.getComponent(Transformer)!;
    this.from ??= x;
    if (Math.abs(x - this.from) > this.maxRange) this.world.removeEntity(this.node);
  }
}

/** Removes an entity when it touches a monster, and calls `onHit`. */
function endAtHit(bullet: Entity, onHit: (other: Entity) => void): void {
  const box = bullet.addComponent(CollisionBox2D);
  box.hitLayers = monsterLayer;
  box.onCollision = (_, other) => {
    box.onCollision = undefined;
    onHit(other);
    bullet.world.removeEntity(bullet);
  };
}

/** Turns an entity into a bullet that needs no weapon. */
export class BulletMissile extends Reach {
  force = new Vector3();
  /** The number of the unit that has fired it. */
  owner = 0;
  damage = 0;

  protected override onStart(): void {
    endAtHit(this.node, (other) => other.getComponent(Warer)?.hurt(this.owner, this.damage));
  }

  protected override onUpdate(): void {
    super.onUpdate();
    if (!this.node.disposed) this.node.getComponent(Transformer)!.x += this.force.x;
  }
}

/** Fires a bullet that flies until it hits someone. */
export function Bullet(weapon: WeaponConfig, unit: Entity, target: Entity): Entity[] {
  const bullet = flying(unit, weapon.ani);
  bullet.addComponent(Reach);
  endAtHit(bullet, (other) =>
    strike(unit.hashCode, weapon, other, damageOf(weapon), hitPointOf(weapon, target)),
  );
  return [bullet];
}

/** Explodes where it lands. */
class Fuse extends EntityComponent {
  ground = 0;
  owner = 0;
  weapon!: Blow;
  target!: Entity;

  protected override onUpdate(): void {
    const { node, world, ground, owner, weapon, target } = this;
    const { x, y } = node.getComponent(Transformer)!;
    if (node.getComponent(ForceObjectComponent)!.force.y <= 0 || y <= ground) return;
    const area = { x: x - 100, y: y - 20, width: 200, height: 20 };
    for (const unit of world.getUnitsInRect(area, isStandingEnemy)) {
      strike(owner, weapon, unit, weapon.minDamage, hitPointOf(weapon, target));
    }
    world.removeEntity(node);
  }
}

export function Grenade(weapon: WeaponConfig, unit: Entity, target: Entity): Entity[] {
  const grenade = flying(unit, weapon.ani);
  const motion = grenade.getComponent(ForceObjectComponent)!;
  motion.offset = new Vector3(0, gravity);
  motion.angle = weapon.params.angle === 1;
  const ground = target.getComponent(Transformer)!.y;
  Object.assign(grenade.addComponent(Fuse), { ground, owner: unit.hashCode, weapon, target });
  return [grenade];
}

/** The base class for the part of a bullet that causes damage. */
export class BulletComponent extends EntityComponent {
  trigger(): void {
    this.onTrigger();
  }

  protected onTrigger(): void {}
}

/** The start position of a bullet. */
class BulletData extends EntityComponent {
  start = new Vector3();
}

/** The length of the beam's picture. */
const beamLength = 300;

/** A beam. With each pulse it hurts all units in its line. */
class LaserLine extends BulletComponent {
  weapon!: WeaponConfig;
  /** The number of the unit that fires it. */
  owner = 0;
  private readonly beam = new DragonBonesLoader();

  set lineSource(name: string) {
    this.beam.load(name);
    this.beam.play("", null, 0);
  }

  protected override onStart(): void {
    this.node.addChild(this.beam);
  }

  protected override onStop(): void {
    this.beam.dispose();
    this.beam.removeFromParent();
  }

  protected override onTrigger(): void {
    const { node, world, weapon, owner, beam } = this;
    const { start } = node.getComponent(BulletData)!;
    node.getComponent(Transformer)!.copyPosition(start);
    beam.setScale(weapon.range / beamLength, 1);
    const line = { x: start.x, y: start.y, width: weapon.range, height: 1 };
    for (const unit of world.getUnitsInRect(line, isStandingEnemy)) {
      strike(owner, weapon, unit, weapon.minDamage);
    }
  }
}

/** Finds the units that a beam crosses between two points. */
export class LaserBulletSpeciality {
  constructor(
    private readonly world: World,
    public startPoint = new Vector3(),
    public stopPoint = new Vector3(),
  ) {}

  onGetUnits(): Entity[] {
    const { startPoint: from, stopPoint: to, world } = this;
    return world.getUnitsInRay(from.x, from.y, to.x, to.y, (unit) => !!unit.getComponent(Warer));
  }
}

/** Fires a laser. By default it starts above the unit. */
export function Laser(
  weapon: WeaponConfig,
  unit: Entity,
  start = new Vector3(unit.x, unit.y - 50),
): Entity[] {
  const laser = unit.world.createEffect();
  laser.addComponent(BulletData).start = start;
  laser.addComponent(Transformer);
  const line = laser.addComponent(LaserLine, BulletComponent);
  Object.assign(line, { weapon, owner: unit.hashCode, lineSource: weapon.ani });
  return [laser];
}
