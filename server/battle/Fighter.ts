import type { SkillActiveRow } from "#assets/tables/skillActive.ts";
import { buffId } from "#assets/tables/skillBuff.ts";
import type { ReportUnit } from "#declarations/BattleReport.ts";

/** Attack, life, defence and speed as they stand, all others as fractions. */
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
  /** Of the kind with which it strikes, and against both kinds. */
  damKind: number;
  resP: number;
  resM: number;
}

/** Whoever takes part in a fight, before it begins. He may be the same one in the next. */
export interface Combatant {
  unit: Readonly<Omit<ReportUnit, "hp" | "hpMax" | "power" | "atkSkillID" | "skillID">>;
  strength: Readonly<Strength>;
  /** The life that is left from an earlier fight. */
  hp?: number;
  /** The energy that it has kept from one. */
  power?: number;
  attack: SkillActiveRow;
  skill: SkillActiveRow;
  isMagic: boolean;
  /** The life that each stroke or healing changes in addition. */
  addedEffect?: number;
}

/** The kinds of buffs, as reports know them. */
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
  /** The life that it costs each round. */
  harm: number;
  /** Who has done that. */
  source: Fighter;
}

/** Energy as the client counts it as well. */
export const fullPower = 100;
export const firstPower = 50;
/** Of a side. A super weapon begins empty. */
export const weaponSlot = 6;

/** One side's hero or monster in a fight that goes on. */
export class Fighter {
  hp: number;
  power: number;
  dealt = 0;
  healed = 0;
  readonly pos: number;
  readonly hpMax: number;
  /** By kind. */
  readonly buffs = new Map<number, RunningBuff>();

  constructor(
    readonly side: number,
    readonly combatant: Combatant,
  ) {
    this.pos = combatant.unit.pos;
    this.power = combatant.power ?? (this.pos === weaponSlot ? 0 : firstPower);
    this.hpMax = combatant.strength.hp;
    // Without fallen friends the camps may give less than in the fight before.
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

  /** As the report tells of it at the start. */
  describe(): ReportUnit {
    const { unit, attack, skill } = this.combatant;
    const { hp, hpMax, power } = this;
    return { ...unit, hp, hpMax, power, atkSkillID: attack.id, skillID: skill.id };
  }

  /** Gives the buff's id when it is new; one that is there lasts longer. */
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

  /** One round less for all buffs. Gives the ids of those that end. */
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
