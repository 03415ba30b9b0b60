/*
 * Computes a whole fight at once and writes every step as an event into a report. `play` builds a
 * `Fight`, lets `run` play rounds until one side has no living heroes or the last round is over,
 * and then reads the remaining life and energy. In a round, fighters act in order of speed: heroes
 * first suffer from their buffs and then strike or heal, while super weapons charge until they can
 * act. All changes are made on the `Fighter` objects, not on the given sides. Random numbers come
 * from one seeded `Chance`, so an added, removed or moved draw changes the rest of the fight.
 */
import type { SkillActiveRow } from "#assets/tables/skillActive.ts";
import type {
  BattleEvent,
  BattleReport,
  HurtEntry,
  ReportSouls,
  ReportTeam,
} from "#declarations/BattleReport.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { Chance } from "./Chance.ts";
import { type Combatant, Fighter, fullPower, type Strength, weaponSlot } from "./Fighter.ts";
import { targetsOf } from "./targets.ts";
import { constant } from "#server/services/constants.ts";

export interface Side {
  readonly team: ReportTeam;
  /** Heroes or monsters are in the slots 0 to 5, the super weapon is in slot 6. */
  readonly combatants: readonly Readonly<Combatant>[];
  /** The army souls of the player. Undefined if there are none. */
  readonly souls?: ReportSouls;
}

/** From this round on, damage rises and healing falls, so that every fight ends. */
const fury = { from: 5, perRound: 0.5 };
const lastRound = 20;
/** How much energy a super weapon gains in each round. */
const weaponCharge = 25;
/** The damage of a buff in each round, as a part of the hit that has caused it. */
const harmShare = 0.3;

/** The remaining life of heroes or monsters, by slot. */
export type Wounds = Readonly<Record<number, number>>;

export interface Outcome {
  report: BattleReport;
  /**
   * Fallen heroes are listed with 0, and super weapons are left out.
   */
  left: readonly [own: Wounds, enemies: Wounds];
  /** The energy of the own heroes, by slot. */
  energy: Readonly<Record<number, number>>;
}

/** Computes a fight between two sides from a seed, and writes the report. */
export function play(sides: readonly [Side, Side], seed: number, rules: Rules = {}): Outcome {
  const fight = new Fight(sides, seed, rules);
  // Must come before `lifeOf` and `energyOf`, which read the current state of the fighters.
  const report = fight.run();
  return { report, left: [fight.lifeOf(1), fight.lifeOf(2)], energy: fight.energyOf(1) };
}

export const simulate = (sides: readonly [Side, Side], seed: number): BattleReport =>
  play(sides, seed).report;

export interface Rules {
  /** If set, the player always wins. Used for fights in which only the damage counts. */
  alwaysWon?: boolean;
}

/**
 * Good for one run only, since the events, the round and the fighters are not set back.
 */
class Fight {
  private readonly events: BattleEvent[] = [];
  private readonly chance: Chance;
  private readonly fighters: readonly Fighter[];
  private round = 0;

  constructor(
    private readonly sides: readonly [Side, Side],
    seed: number,
    private readonly rules: Rules,
  ) {
    this.chance = new Chance(seed);
    this.fighters = sides.flatMap(({ combatants }, index) =>
      combatants.map((combatant) => new Fighter(index + 1, combatant)),
    );
  }

  run(): BattleReport {
    // Taken before the first round, because `describe` copies life and energy as they are at that
    // moment.
    const start = this.fighters.map((fighter) => ({ side: fighter.side, unit: fighter.describe() }));
    const unitsOf = (side: number) => start.filter((entry) => entry.side === side).map(({ unit }) => unit);
    // If a side has no living heroes from the start, no round is played and the report has only
    // the "win" event.
    while (!this.isOver && this.round < lastRound) this.playRound();
    // The attacker loses if the fight is not won in time.
    const isWon = this.rules.alwaysWon || (this.isStanding(1) && !this.isStanding(2));
    const winTeamID = isWon ? 1 : 2;
    this.events.push(["win", winTeamID]);
    const [{ team: team1, souls: soul1 }, { team: team2, souls: soul2 }] = this.sides;
    return {
      roleArr1: unitsOf(1),
      roleArr2: unitsOf(2),
      eventArr: this.events,
      winTeamID,
      team1,
      team2,
      soul1,
      soul2,
      endHp: this.heroesOf(1).map(({ pos, hp }) => ({ pos, hp })),
      hurtMap1: this.sums(1, "dealt"),
      hurtMap2: this.sums(2, "dealt"),
      addHpMap1: this.sums(1, "healed"),
      addHpMap2: this.sums(2, "healed"),
      rounds: this.round,
    };
  }

  lifeOf(side: number): Wounds {
    return Object.fromEntries(this.heroesOf(side).map(({ pos, hp }) => [pos, hp]));
  }

  energyOf(side: number): Record<number, number> {
    return Object.fromEntries(this.heroesOf(side).map(({ pos, power }) => [pos, power]));
  }

  /**
   * Includes the super weapon, unlike `heroesOf`, so its damage appears in the sums.
   */
  private sums(side: number, what: "dealt" | "healed"): Record<string, number> {
    const own = this.fighters.filter((fighter) => fighter.side === side);
    return Object.fromEntries(own.map((fighter) => [fighter.pos, fighter[what]]));
  }

  /**
   * Without the super weapon, because a weapon alone must not keep its side standing.
   */
  private heroesOf(side: number): Fighter[] {
    return this.fighters.filter((fighter) => fighter.side === side && fighter.pos !== weaponSlot);
  }

  private isStanding(side: number): boolean {
    return this.heroesOf(side).some(({ isAlive }) => isAlive);
  }

  private get isOver(): boolean {
    return !this.isStanding(1) || !this.isStanding(2);
  }

  private playRound(): void {
    this.events.push(["round", ++this.round]);
    // The draw below 1 decides between equal speeds. With whole numbers, 120 always comes before
    // 119. Fallen fighters draw too, so each round begins with the same number of draws.
    const order = this.fighters
      .map((fighter) => ({ fighter, speed: fighter.strength.speed + this.chance.next() }))
      .sort((a, b) => b.speed - a.speed);
    for (const { fighter } of order) {
      if (this.isOver) return;
      // The order was fixed at the start of the round, so a fighter may have fallen before its
      // turn comes.
      if (!fighter.isAlive) continue;
      if (fighter.pos === weaponSlot) this.chargeWeapon(fighter);
      else this.takeTurn(fighter);
      this.events.push(["line"]);
    }
  }

  private chargeWeapon(weapon: Fighter): void {
    // From 0, a weapon reaches 100 in the fourth round and acts at once. `countPower` then sets it
    // back to 0. If there is no target, the energy stays and the weapon tries again in the next
    // round.
    weapon.power += weaponCharge;
    this.events.push(["godWeaponPower", weapon.side, weapon.pos, weapon.power]);
    if (weapon.power >= fullPower) this.act(weapon, weapon.combatant.skill, true);
  }

  private takeTurn(fighter: Fighter): void {
    const { attack, skill } = fighter.combatant;
    this.suffer(fighter);
    if (!fighter.isAlive) return;
    if (!fighter.isHeld) {
      // A silenced hero with full energy makes a plain attack and keeps gaining energy, so the
      // skill waits until the silence ends.
      const isReady = fighter.power >= fullPower && !fighter.isSilent;
      this.act(fighter, isReady ? skill : attack, isReady);
    }
    // Comes after the action, and also for held fighters. Otherwise, a stun of one round would end
    // before it had cost a turn.
    for (const id of fighter.passRound()) this.events.push(["removeBuff", fighter.side, fighter.pos, id]);
  }

  /** Applies the damage of buffs like burning. */
  private suffer(fighter: Fighter): void {
    for (const [kind, { harm, source }] of fighter.buffs) {
      if (!harm || !fighter.isAlive) continue;
      const loss = Math.min(harm, fighter.hp);
      fighter.hp -= loss;
      source.dealt += loss;
      this.events.push(["buffSubHP", fighter.side, fighter.pos, loss, kind, loss]);
    }
  }

  private act(actor: Fighter, skill: SkillActiveRow, isSkill: boolean): void {
    const targets = targetsOf(skill, actor, this.fighters, this.chance);
    if (!targets.length) return;
    const helps = skill.cure > 0;
    // Strikes take life right here, before the event is written, because the event holds their
    // results. Healing has zeros here and reports its amounts in later events.
    const strokes = targets.map((target) => (helps ? [target.pos, 0, 0] : this.strike(actor, target, skill)));
    const kind = isSkill ? "skill" : "atk";
    this.events.push([kind, skill.id, actor.side, actor.pos, targets[0]!.side, strokes]);
    // Must come before `encourage`. A skill sets the actor's energy to 0, which would also wipe
    // out the energy that the actor receives from its own skill.
    this.countPower(actor, targets, strokes, isSkill);
    if (skill.energy) this.encourage(actor, skill.energy);
    for (const target of targets) {
      if (helps) this.heal(actor, target, skill);
      else if (target.isAlive) this.leaveBuff(actor, target, skill);
    }
  }

  private strike(actor: Fighter, target: Fighter, { hurt }: SkillActiveRow): HurtEntry {
    const { chance } = this;
    const [mine, theirs] = [actor.strength, target.strength];
    // A weapon always hits critically and makes no draw for it. Only hits that are not critical
    // can be grazed, so the number of draws depends on the result.
    const isCrit = actor.pos === weaponSlot || chance.happens(mine.crit - theirs.critRes);
    const isGrazed = !isCrit && chance.happens(theirs.dodge + 1 - mine.hit);
    // With an attack of 1000, a `hurt` of 1500, a guard of 0.3 and a bonus factor of 1.2, this is
    // 1000 * 1.5 * 0.7 * 1.2 = 1260, give or take 5 percent, before fury.
    const full =
      ((mine.atk * hurt) / 1000) *
      (1 - guard(target)) *
      bonusAgainst(mine, theirs, actor.combatant.isMagic) *
      (0.95 + 0.1 * chance.next()) *
      this.fury;
    const damage = full * (isCrit ? mine.critDam : 1) * (isGrazed ? 0.5 : 1);
    const loss = Math.max(1, Math.floor(damage + (actor.combatant.addedEffect ?? 0)));
    // The report shows the full loss, but only the life really taken counts as dealt. A hit of 300
    // on a hero with 120 left adds 120.
    const taken = Math.min(loss, target.hp);
    target.hp -= taken;
    actor.dealt += taken;
    return [target.pos, loss, isCrit ? 1 : 0, 0, 0, 0, isGrazed ? loss : 0];
  }

  private encourage({ side }: Fighter, energy: number): void {
    for (const friend of this.heroesOf(side)) {
      if (!friend.isAlive || !friend.gainsPower) continue;
      friend.power += energy;
      this.events.push(["addPower", side, friend.pos, energy]);
    }
  }

  /**
   * This is 1 up to round 4, 1.5 in round 5, 2 in round 6 and 9 in round 20.
   */
  private get fury(): number {
    return 1 + Math.max(0, this.round - fury.from + 1) * fury.perRound;
  }

  private heal(actor: Fighter, target: Fighter, { cure }: SkillActiveRow): void {
    const { atk, cure: skill } = actor.strength;
    const full =
      ((atk * cure) / 1000 + (actor.combatant.addedEffect ?? 0)) * (1 + skill + target.strength.cured);
    // Fury divides healing as it multiplies damage: 900 becomes 450 in round 6. What exceeds the
    // full life is lost, and a target with full life gets no event.
    const amount = Math.floor(full / this.fury);
    const gain = Math.min(amount, target.hpMax - target.hp);
    if (!gain) return;
    target.hp += gain;
    actor.healed += gain;
    this.events.push(["buffAddHP", target.side, target.pos, gain, gain]);
  }

  private leaveBuff(actor: Fighter, target: Fighter, { buff, hurt }: SkillActiveRow): void {
    if (!buff) return;
    const [kind, rounds, thousandths] = buff;
    // For example, 300 thousandths with 0.1 `ctrlHit` against 0.2 `ctrlDodge` give 0.2. Zero or
    // less never succeeds.
    const probability = thousandths / 1000 + actor.strength.ctrlHit - target.strength.ctrlDodge;
    if (!this.chance.happens(probability)) return;
    const harm = harmful.has(kind)
      ? Math.max(1, Math.floor(((actor.strength.atk * hurt) / 1000) * harmShare))
      : 0;
    // There is no id if a buff of this kind is already running. It is then extended without an
    // event.
    const id = target.addBuff(kind, rounds, harm, actor);
    if (id) this.events.push(["addBuff", target.side, target.pos, id]);
  }

  /** The client computes the energy in the same way. */
  private countPower(
    actor: Fighter,
    targets: readonly Fighter[],
    strokes: readonly HurtEntry[],
    isSkill: boolean,
  ): void {
    actor.power = isSkill ? 0 : actor.power + 50;
    // The third value of a stroke marks a critical hit, which gives the target 20 instead of 10.
    // Healed targets get 10, as their strokes have 0 there.
    targets.forEach((target, index) => {
      if (target.gainsPower) target.power += strokes[index]![2] ? 20 : 10;
    });
  }
}

/** The buffs that cause damage in each round. */
const harmful = new Set([40, 41, 68]);

/**
 * Caps the guard below, which weakens with the defender's level: a defence of 50 prevents 50 / 200
 * = 0.25 at level 1, but 50 / 400 = 0.125 at level 11.
 */
const mostGuard = constant(Enumcommon.ID_2001);

/** The part of the damage that a fighter's defence prevents. */
const guard = ({ strength, combatant }: Fighter) =>
  Math.min(mostGuard, strength.def / (200 + 20 * (combatant.unit.level - 1)));

function bonusAgainst(mine: Strength, theirs: Strength, isMagic: boolean): number {
  // Bonuses and protections are added up before they change the damage: 0.1 + 0.2 - 0.15 - 0.25
  // gives a factor of 0.9. At least a fifth of the damage remains, however high the protection.
  const bonus = mine.dam + mine.damKind - theirs.res - (isMagic ? theirs.resM : theirs.resP);
  return Math.max(0.2, 1 + bonus);
}
