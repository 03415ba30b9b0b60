import { type Entity, EntityComponent } from "../Entity.ts";

type Callback = (unit: Entity) => void;

/** Something that holds for a unit for a while. */
export interface Buff {
  /** A unit has one of each kind. */
  id: number;
  /** Milliseconds of the world's clock, from `startTime` on. Without it, or with -1, it lasts until it is taken off. */
  duration?: number;
  startTime?: number;
  onAdded?: Callback;
  onRemoved?: Callback;
  onUpdate?: Callback;
}

const untilTakenOff = -1;

export class Buffer extends EntityComponent {
  readonly buffs: Buff[] = [];

  hasBuff(id: number): boolean {
    return this.buffs.some((buff) => buff.id === id);
  }

  /** One of a kind that the unit has already changes nothing. */
  addBuff(buff: Buff): void {
    if (this.hasBuff(buff.id)) return;
    this.buffs.push(buff);
    buff.onAdded?.(this.node);
  }

  delBuff(id: number): void {
    const index = this.buffs.findIndex((buff) => buff.id === id);
    if (index < 0) return;
    const [buff] = this.buffs.splice(index, 1);
    buff!.onRemoved?.(this.node);
  }

  protected override onUpdate(): void {
    if (!this.buffs.length) return;
    const { currentTick } = this.world;
    for (const buff of Array.from(this.buffs)) {
      const { duration = untilTakenOff, startTime = 0 } = buff;
      const isOver = duration !== untilTakenOff && currentTick - startTime >= duration;
      if (isOver) this.delBuff(buff.id);
      else buff.onUpdate?.(this.node);
    }
  }
}
