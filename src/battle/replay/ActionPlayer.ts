/*
 * Turns one attack or skill from the report into moves on the field, then hands control back to
 * the scene. `begin` copies the hurt list onto the targets and lets the attacker strike; the
 * scene's "use_skill" event then leads to `play`, which runs a `BattleSkill` until `onOver`. There
 * energy and reflected damage are settled and counter-attacks start, each passing through `play`
 * and `onOver` again. The actor, entries and target side set by `begin` stay valid through this
 * whole chain, so the next action must not begin before `scene.next()`.
 */
import { BattleHurtDataType, BattleSkillMovieType } from "#declarations/battle.ts";
import { type BattleEvent, type HurtEntry, reflectedPlace } from "#declarations/BattleReport.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { error } from "#shell/util/log.ts";
import type { BattleScene } from "./BattleScene.ts";
import { BattleSkill } from "./skills/BattleSkill.ts";
import { type BattleSkillEvent, SkillKind } from "./skills/BattleSkillEvent.ts";
import type { Hero } from "./units/Hero.ts";

export type Action = Extract<BattleEvent, [unknown, unknown, unknown, unknown, unknown, HurtEntry[]]>;

/** The columns of `skillActive` that the replay uses. */
export interface SkillConfig {
  name?: string;
  skillpose?: string;
  hitAni?: string;
  /** The look by skin; 0 is for all other skins. */
  movie: Readonly<Record<number, readonly unknown[]>>;
}

const { defPos, hurtPoint, isCrit, hitBackHp, hitBackSkillID } = BattleHurtDataType;
const weaponSlot = 6;
/** Milliseconds that an action is announced before it begins. */
const prelude = 200;
/** An action that takes longer than this is ended, so that the fight can continue. */
const patience = 15_000;
const gain = { attack: 50, hit: 10, critical: 20 };

/** Plays the attacks and skills of a report, each with the counter-attacks that follow. */
export class ActionPlayer {
  private actor: Hero | null = null;
  private entries: HurtEntry[] = [];
  private targetSide = 0;
  /** The place in that list of the last target that has struck back. */
  private struckFrom = 0;
  private skill: BattleSkill | null = null;

  constructor(private readonly scene: BattleScene) {}

  /**
   * An entry in the scene's cache replaces the whole table row; the two are not merged.
   */
  configOf(skillID: number): SkillConfig | undefined {
    return this.scene.skillConfigCache[skillID] ?? JsonTableMgr.getByKey(ConfigType.skillActive, skillID);
  }

  begin([kind, skillID, side, pos, targetSide, hurtList]: Action): void {
    const { scene } = this;
    const actor = scene.getHero(side, pos);
    const config = this.configOf(skillID);
    if (!config) error(lang(603), skillID, lang(604));
    // A dead or absent attacker, or an unknown skill, skips the action. Waiting for the next frame
    // lets an event loop that is still running advance its index before the next step starts.
    if (!actor?.hp || !config) return scene.nextOnNextFrame();
    this.actor = actor;
    this.entries = hurtList ?? [];
    this.targetSide = targetSide;
    actor.updateHeadUI();
    // `aimAt` needs `targetSide`, so that is set first. Entries without a fighter drop out of the
    // targets but stay in `entries`, which is why later steps look the fighter up again.
    const targets = this.entries.flatMap((entry) => this.aimAt(entry, pos === weaponSlot, config) ?? []);
    scene.emit("unit_start_attack", { hero: actor });
    const type = kind === "skill" ? SkillKind.skill : SkillKind.attack;
    scene.after(prelude, () => actor.atk(skillID, targets, type));
  }

  private targetOf(entry: HurtEntry): Hero | undefined {
    return this.scene.getHero(this.targetSide, entry[defPos]!);
  }

  /**
   * If two entries name the same fighter, the later one overwrites these fields, while `reflect`
   * and `strikeBack` still go through both entries.
   */
  private aimAt(entry: HurtEntry, isByWeapon: boolean, config: SkillConfig): Hero | undefined {
    const target = this.targetOf(entry);
    // Hits from the weapon's slot count as critical. The flag is written into the entry itself, so
    // `giveEnergy` later reads it there and grants 20 instead of 10.
    if (isByWeapon) entry[isCrit] = 1;
    if (!target) return undefined;
    target.hurtData = entry;
    target.isCrit = entry[isCrit] ?? 0;
    target.hurtPoint = entry[hurtPoint] ?? 0;
    target.hitBackHp = entry[hitBackHp] ?? 0;
    target.hitBackSkillID = entry[hitBackSkillID] ?? 0;
    target.hitEffect = config.hitAni ?? "";
    return target;
  }

  /** Plays an action that a fighter has begun. */
  play({ skillID, user, targets, skillType }: BattleSkillEvent): void {
    const { scene } = this;
    // A counter-attack gets here without the check in `begin`, so an unknown skill is played with
    // an empty look instead of breaking the chain.
    const config = this.configOf(skillID) ?? { movie: {} };
    const skinID = config.movie[user.skinID] ? user.skinID : 0;
    const skill = (this.skill = new BattleSkill(scene));
    Object.assign(skill, { skillID, skinID, cfg: config, skillType });
    skill.onOver = (event) => this.onOver(event);
    if (Number(config.movie[skinID]?.[BattleSkillMovieType.black])) scene.fadeinBlackMap([user, ...targets]);
    if (skillType === SkillKind.skill) {
      user.power = 0;
      if (user.pos === weaponSlot) EventMgr.dispatch(GameEvent.godWeaponPower, [user.teamID, 0]);
    }
    // The timer holds its own skill and not `this.skill`, which may belong to a later action or a
    // counter-attack when the time is up.
    scene.after(patience, () => skill.giveUp());
    skill.start(user, targets);
  }

  /** Stops the present action without any further effect. */
  stop(): void {
    this.skill?.stop();
  }

  /**
   * After a counter-attack, its user walks back before the next one is looked for. After the main
   * action, the attacker returns at once only if nobody strikes back; otherwise `goOnAfter` sends
   * him back.
   */
  private onOver({ user, targets, skillType }: BattleSkillEvent): void {
    const { scene } = this;
    this.giveEnergy(user, targets, skillType);
    scene.fadeoutBlackMap();
    if (skillType === SkillKind.counter) {
      user.goBack(() => this.goOnAfter(targets));
      return;
    }
    this.reflect();
    if (this.strikeBack(0)) return;
    user.rest();
    user.goBack(() => scene.next());
  }

  /**
   * A normal attack that hits three targets, one of them critically, gives the attacker 50 and the
   * targets 20, 10 and 10. A skill gives its user nothing, and a counter-attack gives nothing to
   * either side.
   */
  private giveEnergy(user: Hero, targets: readonly Hero[], skillType: SkillKind): void {
    if (skillType === SkillKind.counter) return;
    if (skillType === SkillKind.attack) user.addPower(gain.attack);
    for (const target of targets) {
      if (!target.hurtData || !target.canAddPowerByHit) continue;
      target.addPower(target.hurtData[isCrit] === 1 ? gain.critical : gain.hit);
    }
  }

  /** Reflected damage hits the attacker once, after his own action. */
  private reflect(): void {
    for (const entry of this.entries) {
      const target = this.targetOf(entry);
      const damage = entry[reflectedPlace]!;
      if (target && damage > 0) this.actor!.rehurt(damage, entry, target);
    }
  }

  /** The first target in the hurt list, from this place on, that strikes back. */
  private strikeBack(from: number): boolean {
    // With `hitBackHp` values of 0, 30, 0 and 12, the search from 0 finds place 1, the search from
    // 2 finds place 3, and the search from 4 finds none. The index is then -1, which yields no
    // entry and ends the chain.
    const index = this.entries.findIndex(
      (entry, place) => place >= from && entry[hitBackHp]! > 0 && this.targetOf(entry),
    );
    const entry = this.entries[index];
    if (!entry) return false;
    this.struckFrom = index;
    const actor = this.actor!;
    const skillID = entry[hitBackSkillID] ?? 0;
    // The attacker has no hurt entry of his own, so the damage of the counter-attack reaches him
    // through `hurtPoint`.
    actor.hurtData = null;
    actor.hurtPoint = entry[hitBackHp]!;
    actor.hitEffect = this.configOf(skillID)?.hitAni ?? "";
    this.targetOf(entry)!.atk(skillID, [actor], SkillKind.counter);
    return true;
  }

  private goOnAfter(targets: readonly Hero[]): void {
    if (this.strikeBack(this.struckFrom + 1)) return;
    // These are the targets of the counter-attack, so it is the original attacker who walks back.
    // The next step does not wait for him.
    for (const target of targets) target.goBack();
    this.scene.next();
  }
}
