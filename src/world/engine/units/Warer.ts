import { frames } from "#engine/frames.ts";
import { type Entity, EntityComponent } from "../Entity.ts";
import { Actor } from "./Actor.ts";
import { Mover } from "./Mover.ts";

/** Less health than this counts as 0. */
const leastHp = 0.1;

/** The health of a unit. Handles hits and death. */
export class Warer extends EntityComponent {
  hp = 1;
  maxhp = 1;
  /** Units of other camps are enemies. */
  camp = 0;
  /** How far the unit sees enemies, and how near it walks to a point. */
  alerDistance = 1000;
  /** Whether hits are shown and reported. */
  isPlayHurt = true;
  die = false;

  isDead(): boolean {
    return this.hp <= 0;
  }

  /** Applies a hit. `killer` is the number of the attacking unit. */
  hurt(killer: number, damage: number): void {
    const { node, world } = this;
    this.hp -= damage;
    if (this.hp > 0) this.die = false;
    if (this.die) return;
    if (this.isPlayHurt) world.emit("warer.hurt", { value: damage, x: node.x, y: node.y });
    if (this.hp <= leastHp) this.fall(killer);
    else if (this.isPlayHurt) node.getComponent(Actor)!.action("byatk", 1, 1);
  }

  private fall(killer: number): void {
    const { node, world } = this;
    const event = { killer, dead: node.hashCode };
    const actor = node.getComponent(Actor)!;
    this.hp = 0;
    this.die = true;
    node.getComponent(Mover)!.stopMove();
    actor.action("byatk", 1, 1).then((next) =>
      frames.beforeDraw(() => {
        actor.action("die", 1, 1).then(() => {
          world.emit("warer.deaded", { ...event, node });
          world.removeEntity(node);
          next();
        });
      }),
    );
    world.emit("warer.dead", event);
  }
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    /** Emitted when a unit was hit, when it has died, and when it has fallen down. */
    "warer.hurt": { value: number; x: number; y: number };
    "warer.dead": { killer: number; dead: number };
    "warer.deaded": { killer: number; dead: number; node: Entity };
  }
}
