import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import type { Rect } from "#engine/geometry.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { Camera } from "./Camera.ts";
import { Entity } from "./Entity.ts";
import { DisplayNode } from "./nodes/DisplayNode.ts";
import { ColliderSystem } from "./systems/ColliderSystem.ts";
import { PositionSystem, ZIndexSystem } from "./systems/placing.ts";
import type { WorldSystem } from "./systems/WorldSystem.ts";
import { Actor } from "./units/Actor.ts";
import { isOverlap, SizeBox } from "./units/boxes.ts";
import { composeUnit } from "./units/composeUnit.ts";
import { Transformer } from "./units/Transformer.ts";
import type { Position } from "./Vector3.ts";

type SystemClass<System extends WorldSystem> = new () => System;
type Filter = (unit: Entity) => boolean;

/**
 * A world of entities. Some of them are units that walk and fight. The scene that owns the world calls `tick` once per
 * frame.
 *
 * Events about its units: "warer.hurt" with `value`, `x` and `y`; "warer.dead" with the numbers `killer` and `dead`;
 * and "warer.deaded" when the dead unit has fallen down, which also has the `node`.
 */
export class World extends DisplayNode {
  /** The time of the last tick, in milliseconds since the engine was started. */
  currentTick = 0;
  ticks = 0;
  readonly entityContainer = this.addChild(new Container());
  readonly camera = this.addComponent(Camera);

  private readonly systems = new Map<SystemClass<WorldSystem>, WorldSystem>();
  private readonly entities: Entity[] = [];
  private readonly unities: Entity[] = [];

  constructor() {
    super();
    this.sorted = true;
    this.entityContainer.sorted = true;
    this.addSystem(PositionSystem);
    this.addSystem(ColliderSystem);
    this.addSystem(ZIndexSystem);
  }

  tick(): void {
    this.ticks++;
    this.currentTick = frames.now;
    this.$onUpdate();
    // By index, so that entities created during the loop are also updated.
    for (let index = 0; index < this.entities.length; index++) this.entities[index]!.$onUpdate();
    for (const system of this.systems.values()) system.onTick(this.currentTick);
  }

  /** Removes all entities. */
  override dispose(): void {
    for (const entity of Array.from(this.entities)) this.removeEntity(entity);
    for (const system of this.systems.values()) system.onStop();
    super.dispose();
  }

  // Systems

  addSystem<System extends WorldSystem>(type: SystemClass<System>): System {
    const system = new type();
    system.world = this;
    this.systems.set(type, system);
    system.onStart();
    return system;
  }

  getSystem<System extends WorldSystem>(type: SystemClass<System>): System | undefined {
    return this.systems.get(type) as System | undefined;
  }

  // Entities

  createEntity(): Entity {
    const entity = new Entity(this);
    this.entities.push(entity);
    return this.entityContainer.addChild(entity);
  }

  /** Creates an entity that is drawn above the units beside it. */
  createEffect(): Entity {
    const entity = this.createEntity();
    entity.srcZindex = -100;
    return entity;
  }

  /** Creates a unit with the given skeleton. Its display gets its position with the next tick. */
  createUnit({ resource }: { resource: string }, position: Position = {}): Entity {
    const unit = this.createEntity();
    composeUnit(unit);
    const actor = unit.getComponent(Actor)!;
    actor.resource = resource;
    actor.status = "wait";
    unit.getComponent(Transformer)!.copyPosition(position);
    this.unities.push(unit);
    return unit;
  }

  removeEntity(entity: Entity): void {
    const index = this.entities.indexOf(entity);
    if (index < 0) return;
    entity.$onUnload();
    this.entities.splice(index, 1);
    for (let last = entity.components.length - 1; last >= 0; last--) entity.delComponentAt(last);
    const unit = this.unities.indexOf(entity);
    if (unit >= 0) this.unities.splice(unit, 1);
    entity.dispose();
  }

  getEntities(): readonly Entity[] {
    return this.entities;
  }

  getEntity(id: number): Entity | null {
    return this.entities.find(({ hashCode }) => hashCode === id) ?? null;
  }

  getEntityTransform(id: number): Transformer {
    return this.getEntity(id)!.getComponent(Transformer)!;
  }

  // Units

  getUnits(): readonly Entity[] {
    return this.unities;
  }

  getUnit(id: number): Entity | undefined {
    return this.unities.find(({ hashCode }) => hashCode === id);
  }

  /** The units whose boxes touch a rectangle, including its edges. */
  getUnitsInRect(rect?: Rect, filter?: Filter): Entity[] {
    return this.unities.filter(
      (unit) => (!rect || isOverlap(rect, boxOf(unit))) && (!filter || filter(unit)),
    );
  }

  /** The units that a line crosses. */
  getUnitsInRay(x1: number, y1: number, x2: number, y2: number, filter?: Filter): Entity[] {
    return this.unities.filter((unit) => {
      const { x, y, width, height } = boxOf(unit);
      const [right, bottom] = [unit.x + width, unit.y + height];
      const isMet = Mathf.isLineIntersectRectangle(x1, y1, x2, y2, x, y, right, bottom);
      return isMet && (!filter || filter(unit));
    });
  }
}

function boxOf(unit: Entity): Rect {
  const { x, y } = unit;
  const { width, height, offsetX, offsetY } = unit.getComponent(SizeBox) ?? { ...sizeOf(unit), ...noOffset };
  return { x: x + offsetX, y: y + offsetY, width, height };
}

const noOffset = { offsetX: 0, offsetY: 0 };
const sizeOf = ({ width, height }: Entity) => ({ width, height });
