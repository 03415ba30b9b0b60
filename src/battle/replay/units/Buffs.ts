import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const rowOf = (id: number | string) => JsonTableMgr.getByKey(ConfigType.skillBuff, id);

/** The lasting effects on a fighter. Everything is calculated from the number of layers of each effect. */
export class Buffs {
  /** The number of layers of each effect, by its id in `skillBuff`. */
  readonly layers: Record<number, number> = {};
  /** The round of the last change for each effect. */
  readonly rounds: Record<number, number> = {};
  private byType = new Map<number, number>();

  /** Adds layers, or takes one away. */
  change(id: number, delta: number, round: number): void {
    const count = (this.layers[id] ?? 0) + (delta > 0 ? delta : -1);
    if (count > 0) this.layers[id] = count;
    else delete this.layers[id];
    this.rounds[id] = round;
    this.count();
  }

  clear(): void {
    for (const id in this.layers) delete this.layers[id];
    this.count();
  }

  private count(): void {
    this.byType = new Map();
    for (const id in this.layers) {
      const type = rowOf(id)?.type;
      if (type) this.byType.set(type, this.ofType(type) + this.layers[id]!);
    }
  }

  /** The number of layers of all effects with one type. */
  ofType(type: number): number {
    return this.byType.get(type) ?? 0;
  }

  /** The effects with an icon, and their layers. */
  listed(): [id: number, layers: number][] {
    return Object.entries(this.layers).flatMap(([id, count]): [number, number][] => {
      const icon = JsonTableMgr.getByKey(ConfigType.skillBuffType, rowOf(id)?.type)?.icon;
      return icon && icon !== "0" ? [[Number(id), count]] : [];
    });
  }
}
