import { type Entity, EntityComponent } from "../Entity.ts";

type Callback = (unit: Entity) => void;

/** An effect that lasts for some time on a unit. */
export interface Buff {
  /** A unit can only have one effect with the same id. */
  id: number;
  /**
   * In milliseconds of the world's clock, from `startTime` on. Without a value or with −1, it lasts until it is
   * removed.
   */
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

  /** Does nothing if the unit already has an effect with this id. */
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
