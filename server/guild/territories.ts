import { minefight, type MinefightRow } from "#assets/tables/minefight.ts";
import { mineFightBase } from "#assets/tables/mineFightBase.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { type Guild, guildOf } from "./guilds.ts";

/** The numbers in a rule of the manor. */
export const manorRule = <Numbers extends number[]>(id: number) =>
  mineFightBase.rows[id - 1]!.value.split(/[,|]/).map(Number) as Numbers;

const [occupiers] = manorRule<[number]>(1);

type Return = [seconds: number, count: number, most: number];

/** The player's troops or morale. They recover over time. */
export class Reserve {
  private count: number;
  private since = now();

  constructor(private readonly terms: Return) {
    this.count = terms[2];
  }

  private recover(): void {
    const [seconds, step, most] = this.terms;
    const steps = Math.floor((now() - this.since) / seconds);
    if (this.count < most) this.count = Math.min(most, this.count + steps * step);
    this.since += steps * seconds;
  }

  get left(): number {
    this.recover();
    return this.count;
  }

  /** When the last one was recovered. */
  get returned(): number {
    this.recover();
    return this.since;
  }

  change(by: number): void {
    const [, , most] = this.terms;
    if (this.left === most) this.since = now();
    this.count = Math.min(most, Math.max(0, this.count + by));
  }
}

export class Territory {
  readonly settlers = new Set<Player>();
  /** The guild that owns the territory, and whether it is alone there. */
  holder: Guild | undefined;
  isAlone = false;

  constructor(readonly row: MinefightRow) {}

  get isContested(): boolean {
    return this.row.type === 1;
  }

  get isCrowded(): boolean {
    return this.isContested && this.settlers.size > this.row.debuffsNum;
  }

  /** The earnings of a settler, as a share of the table's value. */
  shareOf(player: Player): number {
    const { belongAdd, monopolizeAdd, deBuffValue } = this.row;
    const holds = this.holder !== undefined && guildOf(player) === this.holder;
    const percent = (holds ? belongAdd : 0) + (holds && this.isAlone ? monopolizeAdd : 0);
    return (100 + percent - (this.isCrowded ? deBuffValue : 0)) / 100;
  }

  /** Finds the guild with the most members in the territory. It must also have a minimum number of them. */
  findHolder(): void {
    const members = new Map<Guild | undefined, number>();
    for (const settler of this.settlers)
      members.set(guildOf(settler), (members.get(guildOf(settler)) ?? 0) + 1);
    const [first, second] = [...members].filter(([guild]) => guild).sort((a, b) => b[1] - a[1]);
    const holds = this.isContested && first && first[1] >= occupiers && first[1] > (second?.[1] ?? 0);
    this.holder = holds ? first[0] : undefined;
    this.isAlone = Boolean(this.holder) && members.size === 1;
  }
}

/** The map has places for eight territories. */
export const territories: readonly Territory[] = minefight.rows.slice(0, 8).map((row) => new Territory(row));
