import type { SkillActiveRow } from "#assets/tables/skillActive.ts";
import { buffId } from "#assets/tables/skillBuff.ts";
import type { ReportUnit } from "#declarations/BattleReport.ts";

/** Attack, life, defence and speed are plain values. All others are fractions. */
export interface Strength {
  atk: number;
  hp: number;
  def: number;
  speed: number;
  hit: number;
  dodge: number;
  crit: number;
  critDam: number;
  critRes: number;
  ctrlHit: number;
  ctrlDodge: number;
  dam: number;
  res: number;
  cure: number;
  cured: number;
  /** The additional damage of this kind, and the protection against both kinds. */
  damKind: number;
  resP: number;
  resM: number;
}

/** A hero or monster before a fight. The same object can be used for several fights. */
export interface Combatant {
  unit: Readonly<Omit<ReportUnit, "hp" | "hpMax" | "power" | "atkSkillID" | "skillID">>;
  strength: Readonly<Strength>;
  /** The remaining life from an earlier fight. */
  hp?: number;
  /** The energy that was kept from an earlier fight. */
  power?: number;
  attack: SkillActiveRow;
  skill: SkillActiveRow;
  isMagic: boolean;
  /** An additional change of life with each hit or healing. */
  addedEffect?: number;
}

/** The kinds of buffs, with their numbers in reports. */
export const enum Buff {
  silence = 44,
  paralysis = 45,
  stun = 46,
  freezing = 47,
}
const holding = [Buff.paralysis, Buff.stun, Buff.freezing];
const numbing = [Buff.paralysis, Buff.freezing];

interface RunningBuff {
  id: number;
  rounds: number;
  /** The damage in each round. */
  harm: number;
  /** The fighter who has caused it. */
  source: Fighter;
}

/** The client computes energy with the same values. */
export const fullPower = 100;
export const firstPower = 50;
/** The energy at the start. Super weapons start with 0. */
export const weaponSlot = 6;

/** A hero or monster during a fight. */
export class Fighter {
  hp: number;
  power: number;
  dealt = 0;
  healed = 0;
  readonly pos: number;
  readonly hpMax: number;
  /** The buffs, by their kind. */
  readonly buffs = new Map<number, RunningBuff>();

  constructor(
    readonly side: number,
    readonly combatant: Combatant,
  ) {
    this.pos = combatant.unit.pos;
    this.power = combatant.power ?? (this.pos === weaponSlot ? 0 : firstPower);
    this.hpMax = combatant.strength.hp;
    // If friends have fallen, the bonuses of the camps may be lower than in the last fight, and so may be the full
    // life.
    this.hp = Math.min(combatant.hp ?? this.hpMax, this.hpMax);
  }

  get strength(): Readonly<Strength> {
    return this.combatant.strength;
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  get isHeld(): boolean {
    return holding.some((kind) => this.buffs.has(kind));
  }

  get isSilent(): boolean {
    return this.buffs.has(Buff.silence);
  }

  get gainsPower(): boolean {
    return !numbing.some((kind) => this.buffs.has(kind));
  }

  /** Makes the entry for the start of the report. */
  describe(): ReportUnit {
    const { unit, attack, skill } = this.combatant;
    const { hp, hpMax, power } = this;
    return { ...unit, hp, hpMax, power, atkSkillID: attack.id, skillID: skill.id };
  }

  /**
   * Adds a buff and returns its id. If the fighter already has one of this kind, it only lasts longer, and nothing is
   * returned.
   */
  addBuff(kind: number, rounds: number, harm: number, source: Fighter): number | undefined {
    const running = this.buffs.get(kind);
    if (running) {
      running.rounds = Math.max(running.rounds, rounds);
      if (harm > running.harm) Object.assign(running, { harm, source });
      return undefined;
    }
    const id = buffId(kind, rounds);
    this.buffs.set(kind, { id, rounds, harm, source });
    return id;
  }

  /** Reduces the time of all buffs by one round. Returns the ids of those that end. */
  passRound(): number[] {
    const ended: number[] = [];
    for (const [kind, buff] of this.buffs) {
      if (--buff.rounds > 0) continue;
      this.buffs.delete(kind);
      ended.push(buff.id);
    }
    return ended;
  }
}
