import { BattleHitEffectType } from "#declarations/battle.ts";
import type { HurtEntry } from "#declarations/BattleReport.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import type { Point } from "#engine/geometry.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { BattleEffectDisplay } from "../BattleEffectDisplay.ts";
import type { BattleField } from "../BattleField.ts";
import { BattleSkillEvent, SkillKind } from "../skills/BattleSkillEvent.ts";
import { BattleRoleHeadUI } from "./BattleRoleHeadUI.ts";
import { BattleWeaponHeadBar } from "./BattleWeaponHeadBar.ts";
import { Buffs } from "./Buffs.ts";
import { BuffTips } from "./BuffTips.ts";
import { HeroModel } from "./HeroModel.ts";
import { heroSkeleton } from "./heroSkeleton.ts";
import { ShieldLook } from "./ShieldLook.ts";
import { StateLooks } from "./StateLooks.ts";

/** The types of `skillBuff` that hold a fighter or change how it is hit. */
const [disarmed, silenced, paralysed, stunned, frozen, fierce, shielded] = [43, 44, 45, 46, 47, 50, 97];
const barOrder = 4;
const fullPower = 100;
const fallTime = 1500;
const walkTime = 100;
const random = (reach: number) => (Math.random() * 2 - 1) * reach;

/** A fighter in a replayed fight: its model, health, energy and lasting effects. */
export class Hero extends Container {
  teamID = 1;
  pos = 0;
  level = 0;
  race = 0;
  hpMax = 0;
  /** Whether it has fallen. Then it plays no animation until it is revived. */
  died = false;
  /** The damage that the shield still absorbs. It is negative after the shield has broken. */
  huDunHp = 0;
  /** Rows of `modelEffect` that belong to the model. */
  modelEffect: number[] = [];
  /** The size of a monster, as a multiple of the usual one. */
  monScale = 1;
  /** Moves it back among the fighters when they are drawn. */
  srcZindex = 0;
  /** Its own place. It leaves this place for attacks. */
  xSrc = 0;
  ySrc = 0;

  // For previews of a fight
  isPreView = false;
  isHero = false;
  raceWeakness = 0;
  jobWeakness = 0;

  // For the target of the present action
  isCrit = 0;
  hurtData: HurtEntry | null = null;
  hurtPoint = 0;
  hitBackHp = 0;
  hitBackSkillID = 0;
  hitEffect = "";
  hitEffectType?: BattleHitEffectType;

  /** The animation of its present attack. */
  atkAction = "";

  readonly model: HeroModel;
  private readonly buffs = new Buffs();
  private readonly looks = new StateLooks(this);
  private readonly tips = new BuffTips(this, () => this.model.bone("headtop"));
  private readonly shieldLook = new ShieldLook(this);
  private headKind = 0;
  private headBar: BattleRoleHeadUI | BattleWeaponHeadBar | null = null;
  private _hp = 0;
  private _power = 0;

  constructor(
    readonly heroID: number,
    readonly scene: BattleField,
    readonly skinID = 0,
    readonly starID = 0,
  ) {
    super();
    this.sorted = true;
    this.model = new HeroModel(this, heroSkeleton(heroID, starID, skinID));
    this.model.on("frame", ({ data }) => this.emit("frame", data));
    this.model.on("complete", ({ data }) => this.onActionEnd(data.animation));
    this.model.on("loaded", this.placeHeadBar, this);
    this.timeScale = scene.timeScale;
    this.rest();
    this.on("addedToStage", this.onAdded, this);
  }

  private onAdded(): void {
    this.showHeadBar();
    this.updateLooks();
  }

  // Health and energy

  get hp(): number {
    return this._hp;
  }
  set hp(value: number) {
    this._hp = Math.max(Math.floor(value) || 0, 0);
    if (!this._hp && !this.died) this.fall();
    else if (this._hp && this.died) this.standUp();
    this.updateHeadUI();
  }

  private fall(): void {
    this.died = true;
    stopTweens(this);
    this.model.play("die", 1);
    tween<Hero>(this).to({ alpha: 0 }, fallTime);
  }

  private standUp(): void {
    this.died = false;
    stopTweens(this);
    this.alpha = 1;
    this.setPosition(this.xSrc, this.ySrc);
    this.rest();
  }

  reborn(hp: number): void {
    this.power = 0;
    this.hp = hp;
  }

  get shield(): number {
    return this.huDunHp;
  }
  set shield(value: number) {
    this.huDunHp = value;
    this.updateHeadUI();
  }

  get power(): number {
    return this._power;
  }
  set power(value: number) {
    this._power = value;
    this.headBar?.updatepower();
    if (value >= fullPower && this.teamID === 1) EventMgr.dispatch(GameEvent.guide_myPowerFull);
  }

  setPower(value: number): void {
    this.power = value;
  }

  addPower(value: number): void {
    this.power += value;
  }

  get canAddPowerByHit(): boolean {
    return !this.limit3 && !this.limit5;
  }

  // Lasting effects

  get limit1(): number {
    return this.buffs.ofType(disarmed);
  }
  get limit2(): number {
    return this.buffs.ofType(silenced);
  }
  get limit3(): number {
    return this.buffs.ofType(paralysed);
  }
  get limit4(): number {
    return this.buffs.ofType(stunned);
  }
  get limit5(): number {
    return this.buffs.ofType(frozen);
  }
  get buffType50(): number {
    return this.buffs.ofType(fierce);
  }
  private get isHeld(): boolean {
    return this.limit3 + this.limit4 + this.limit5 > 0;
  }

  get buffMap(): Readonly<Record<number, number>> {
    return this.buffs.layers;
  }
  get buffRoundMap(): Readonly<Record<number, number>> {
    return this.buffs.rounds;
  }
  get buffArr(): [id: number, layers: number][] {
    return this.buffs.listed();
  }

  addBuff(id: number, delta: number, round: number): void {
    this.buffs.change(id, delta, round);
    this.onBuffs();
  }

  cleanAllBuff(): void {
    this.buffs.clear();
    this.onBuffs();
  }

  private onBuffs(): void {
    this.rest();
    this.updateLooks();
    this.updateHeadUI();
  }

  private updateLooks(): void {
    this.looks.update((type) => this.buffs.ofType(type));
    this.shieldLook.showPassing(this.buffs.ofType(shielded) > 0);
  }

  /** Shows the name of an effect above the fighter. */
  addBuffTips(id: number): void {
    const type = JsonTableMgr.getByKey(ConfigType.skillBuff, id)?.type;
    const picture = JsonTableMgr.getByKey(ConfigType.skillBuffType, type)?.texticon;
    if (picture) this.tips.push(picture);
  }

  /** Shows the shield and how much it absorbs. Look 2 is for the shield of an effect. */
  showProtecte(on: boolean, value: number, look = 1): void {
    this.shield = value;
    this.shieldLook.show(on, look);
  }

  // Place and size

  setPos(x: number, y: number): void {
    this.xSrc = x;
    this.ySrc = y;
    this.setPosition(x, y);
  }

  /** Walks back to its place. A fallen fighter stays where it is. */
  goBack(done?: () => void): void {
    if (this.died || (this.x === this.xSrc && this.y === this.ySrc)) {
      done?.();
      return;
    }
    this.walkTo({ x: this.xSrc, y: this.ySrc }, () => {
      this.rest();
      done?.();
    });
  }

  /** The callback depends on the scene's clock, so that it is also called if the fighter falls on the way. */
  walkTo(place: Partial<Point>, done: () => void): void {
    const time = walkTime / this.scene.timeScale;
    this.setAction("walk", 0);
    tween<Hero>(this).to(place, time);
    this.scene.after(time, done);
  }

  scaleSkin(x: number, y: number): void {
    this.model.setScale(x, y);
    this.model.showEffects(this.modelEffect);
  }

  /** The speed of the scene. Fighters move clearly faster than their data say. */
  set timeScale(value: number) {
    this.model.timeScale = 1.66 * value;
  }

  // Bars and speech above the head

  /** Adds the bars: 1 for a fighter, 2 for the energy of a god weapon. They are created when the fight is visible. */
  openHeadUI(kind: 1 | 2): void {
    this.headKind ||= kind;
    this.showHeadBar();
  }

  private showHeadBar(): void {
    if (this.headBar || !this.headKind || !this.stage) return;
    const bar = this.headKind === 1 ? new BattleRoleHeadUI(this) : new BattleWeaponHeadBar(this);
    this.headBar = bar;
    bar.ui.order = barOrder;
    if (this.headKind === 1) bar.ui.setPosition(-86, -150);
    else bar.ui.setPosition(this.teamID === 1 ? -70 : 70, 0);
    this.addChild(bar.ui);
    this.placeHeadBar();
  }

  private placeHeadBar(): void {
    const head = this.headKind === 1 && this.model.bone("headtop");
    if (head) this.headBar?.ui.setPosition(head.x - 75, head.y - 20);
  }

  updateHeadUI(): void {
    this.headBar?.updateView();
  }

  showBubble(text: string): void {
    if (this.headBar instanceof BattleRoleHeadUI) this.headBar.updateBubble(true, text);
  }

  // Actions

  /**
   * Plays an animation; `times` 0 repeats it without end. An attack is never interrupted, and a fallen fighter does
   * not move.
   */
  setAction(name: string, times = 0): void {
    if (this.died || this.isAttacking) return;
    this.model.play(name, times);
  }

  private get isAttacking(): boolean {
    return !!this.atkAction && this.model.action === this.atkAction && this.model.isPlaying;
  }

  /** Stands and waits, or stays motionless if an effect holds it. */
  rest(): void {
    this.setAction("wait", 0);
    if (this.isHeld && !this.isAttacking) this.model.stop();
  }

  stopAction(): void {
    this.model.stop();
  }

  private onActionEnd(animation: string): void {
    if (animation === this.atkAction || animation === "byatk") this.rest();
    this.emit("complete", { animation });
  }

  getActionKeyFramesNum(name: string): number {
    return this.model.keyFrames(name);
  }

  /** The place of a point of its body, in the scene or relative to the fighter. */
  getKeyPoint(name: string, isGlobal = true): Point {
    const { x, y } = this.model.keyPoint(name);
    return isGlobal ? { x: x + this.x, y: y + this.y } : { x, y };
  }

  /** Lets the scene play an action. The damage is already stored in the targets. */
  atk(skillID: number, targets: readonly Hero[], skillType = SkillKind.attack): void {
    stopTweens(this);
    const event = new BattleSkillEvent("use_skill", skillID, this, targets, skillType);
    this.scene.emit("use_skill", event);
  }

  // Hits

  /** Takes damage. The shield absorbs it first. */
  hurt(damage: number, source: Hero | null): void {
    const isHarmless = damage <= 0 && source?.teamID === this.teamID;
    this.hit(isHarmless);
    if (isHarmless) return;
    const left = this.takeWithShield(damage);
    this.hp -= left;
    this.scene.showSubHPAniByHurtData(this, left, this.hurtData, -1, source);
  }

  private takeWithShield(damage: number): number {
    if (this.huDunHp <= 0) return damage;
    this.shield -= damage;
    return Math.max(-this.huDunHp, 0);
  }

  /** Takes damage that a target reflects. */
  rehurt(damage: number, entry: HurtEntry, source: Hero): void {
    this.hp -= damage;
    this.scene.showSubHPAniByHurtData(this, damage, entry, -1, source);
  }

  /** Shows the effect of a hit. It does not flinch if a friend helps it. */
  hit(isHelp = false): void {
    this.showHitEffect();
    if (!isHelp && !this.isHeld) this.setAction("byatk", 1);
  }

  private showHitEffect(): void {
    const { hitEffect, hitEffectType, scene } = this;
    // In a background fight, nobody sees the effects.
    if (!hitEffect || hitEffect === "0" || !scene.stage) return;
    const isOnBody = hitEffectType !== undefined && hitEffectType !== BattleHitEffectType.FOOT;
    const turn = hitEffectType === BattleHitEffectType.BODY_RANDOM_ANGLE ? Math.random() * 360 : 0;
    const { x, y } = isOnBody ? this.getKeyPoint("body") : this;
    const spread = isOnBody ? 20 : 0;
    scene.playEffect(hitEffect, { x: x + random(spread), y: y + random(spread) }, turn);
  }

  /** Plays an effect on the fighter, at its own speed. */
  playEffect(name: string, { x, y }: Point, rotation: number, done?: () => void): void {
    const effect = new BattleEffectDisplay(name, true);
    effect.order = effectOrder;
    effect.timeScale = this.model.timeScale;
    effect.rotation = rotation;
    effect.setPosition(x, y);
    if (done) effect.once("complete", done);
    this.addChild(effect);
  }

  /** Changes into another figure, with a flash of light. */
  changeSkin(skeleton: string): void {
    this.playEffect("ui_xsbs", { x: 0, y: 0 }, 0);
    tween(this)
      .wait(500)
      .call(() => {
        this.model.load(skeleton);
        this.rest();
      });
  }

  override dispose(): void {
    stopTweens(this);
    this.tips.dispose();
    this.model.dispose();
    this.headBar?.dispose();
    this.huDunHp = 0;
    super.dispose();
  }
}

const effectOrder = 6;
