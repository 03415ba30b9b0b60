import { FightTypeEnum } from "#declarations/battle.ts";
import type { BattleEvent, BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { MyClient } from "#net/MyClient.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { type Action, ActionPlayer, type SkillConfig } from "./ActionPlayer.ts";
import { backgroundOf } from "./background.ts";
import { BattleField } from "./BattleField.ts";
import { applyEvent, Flow } from "./events.ts";
import type { BattleSkillEvent } from "./skills/BattleSkillEvent.ts";
import { loadEffects } from "./skills/loadEffects.ts";
import { Hero } from "./units/Hero.ts";

const weaponSlot = 6;
const bossEffect = 101;
const walkTime = 800;
const walkWay = 320;
const runPace = 2;
const endDelay = 1000;
const endMoveTime = 1500;
/** In milliseconds: how often a fight that nobody can see looks whether it may go on. */
const lookTime = 200;

/**
 * Replays the report of a fight, one event after another. It sends "hurt", "unit_start_attack", "hero_add_buff",
 * "hero_del_buff", "hero_tap" and the `GameEvent`s `fightRoundupdate`, `godWeaponPower` and, at the end of every
 * fight, `fightComplete`.
 */
export class BattleScene extends BattleField {
  report: BattleReport | null = null;
  /** The index of the next event. */
  eventIndex = 0;
  curEvent: BattleEvent | null = null;
  numRound = 0;
  pauseSign = false;
  running = false;
  started = false;
  isEnd = false;
  /** Whether side 1 walks on to the right at the end, instead of just ending. */
  isEndMove = false;
  /** Milliseconds before the next step. */
  _waitTime = 0;
  /** Whether a step is running or planned that will be followed by the next one. */
  private isStepping = false;
  /** Looks of skills that replace those of the table. */
  readonly skillConfigCache: Record<number, SkillConfig> = {};
  private readonly actions = new ActionPlayer(this);

  constructor(public fightType = 0) {
    super();
    this.on("use_skill", ({ data }) => this.actions.play(data));
  }

  // The beginning

  start(report: BattleReport, fightType = 0): void {
    this.onInit();
    this.fightType = fightType;
    this.started = true;
    this.report = report;
    this.backgroundPicture = backgroundOf(fightType, report.winTeamID === 1);
    this.placeAnew();
    for (const unit of report.roleArr1) this.addUnit(1, unit);
    for (const unit of report.roleArr2) this.addUnit(2, unit);
    this.sortRoles();
    loadEffects(report);
  }

  private addUnit(side: number, unit: ReportUnit): void {
    const { heroID, skinID = 0, starID = 0, pos } = unit;
    const hero = new Hero(heroID, this, skinID, starID);
    const look = unit.look ? JsonTableMgr.getByKey(ConfigType.monsterLook, unit.look) : undefined;
    hero.teamID = side;
    hero.pos = pos;
    hero.level = unit.resonancelevel || unit.level;
    hero.race = unit.race;
    hero.hpMax = unit.hpMax;
    hero.hp = unit.hp;
    hero.power = unit.power;
    hero.monScale = look?.large || 1;
    if (look?.isBoss) hero.modelEffect = [bossEffect];
    this.previewOf(hero);

    const { x, y } = this.getPointByPos(side, pos);
    const size = 0.9 * (y / 11_360 + 0.55) * hero.monScale;
    hero.setPos(x, y);
    hero.scaleSkin(side === 1 ? size : -size, size);
    hero.openHeadUI(pos === weaponSlot ? 2 : 1);
    hero.on("touchTap", () => this.emit("hero_tap", hero));
    this.sideOf(side)[pos] = hero;
    this.roleLayer.addChild(hero);
  }

  private previewOf(hero: Hero): void {
    const preView = this.report!.preView;
    const isOwn = hero.teamID === 1;
    if (!preView || (isOwn && preView.type !== FightTypeEnum.YING_LING_ZHAN_CHANG)) return;
    hero.isPreView = true;
    hero.isHero = isOwn;
    if (isOwn) hero.name = (preView.nameArr as Record<number, string> | undefined)?.[hero.pos] ?? "";
    else {
      hero.raceWeakness = preView.weaknesRace ?? 0;
      hero.jobWeakness = preView.careerWeakness ?? 0;
    }
  }

  /** Lets both sides walk in from the edges. This always takes the same time. */
  runin(done: () => void): void {
    for (const hero of this.heroes()) {
      hero.x = hero.xSrc + (hero.teamID === 1 ? -walkWay : walkWay);
      hero.setAction("walk", 0);
      // The speed of their steps matches the distance.
      hero.timeScale = runPace;
      tween<Hero>(hero)
        .to({ x: hero.xSrc }, walkTime)
        .call(() => {
          hero.timeScale = this.timeScale;
          hero.rest();
        });
    }
    this.after(walkTime, done);
  }

  // The steps of the fight

  startLoop(): void {
    if (this.running) return;
    this.running = true;
    this.next();
  }

  pause(): void {
    this.pauseSign = true;
  }

  /** Continues the fight after a pause. If an action was running, it starts the next step itself. */
  resume(): void {
    this.pauseSign = false;
    if (!this.isStepping) this.next();
  }

  /** Starts the next step after the time that the last one has set. */
  next(): void {
    this.isStepping = true;
    if (this._waitTime > 0) this.after(this._waitTime, () => this.doNext());
    else this.doNext();
  }

  nextOnNextFrame(): void {
    frames.nextFrame(this.next, this);
  }

  private doNext(): void {
    // The player would miss the fight.
    if (MyClient.inst.coversGame) return this.after(lookTime, () => this.doNext());
    const events = this.report?.eventArr ?? [];
    this.isStepping = false;
    if (this.pauseSign || !this.running || this.disposed) return;
    this._waitTime = 0;
    let flow = Flow.chain;
    while (flow === Flow.chain && this.eventIndex < events.length) {
      this.curEvent = events[this.eventIndex]!;
      flow = applyEvent(this, this.curEvent);
      this.eventIndex++;
    }
    if (this.eventIndex >= events.length) this.after(endDelay, () => this.end());
    else if (flow === Flow.wait) this.next();
    this.sortRoles();
  }

  /** Starts an attack or a skill. */
  act(action: Action): void {
    this.isStepping = true;
    this.actions.begin(action);
  }

  // The end

  end(): void {
    this.leaveReplay();
    if (this.isEnd) return;
    this.isEnd = true;
    if (this.isEndMove) this.moveOn();
    else this.complete();
  }

  /** Side 1 walks on, and side 2 falls. */
  private moveOn(): void {
    const walkers = this.roleLayer.addChild(new Container());
    walkers.sorted = true;
    for (const hero of this.heroArr1) {
      hero?.setAction("walk", 0);
      if (hero && !hero.died) walkers.addChild(hero);
    }
    this.fell(this.heroArr2);
    if (classIfLoaded("DoorView")) FairyGUI.open("DoorView");
    tween<Container>(walkers)
      .to({ x: this.x + this.width }, endMoveTime / this.timeScale, ease.quadOut)
      .call(this.complete, this);
  }

  private fell(heroes: readonly (Hero | undefined)[]): void {
    for (const hero of heroes) if (hero) hero.hp = 0;
  }

  private complete(): void {
    EventMgr.dispatch(GameEvent.fightComplete);
    this.emit(GameEvent.fightComplete);
    // If somebody is watching, the fighters stay visible until the result covers them and the screen is closed.
    if (this.stage) this.once("removedFromStage", () => frames.nextFrame(this.dispose, this));
    else this.dispose();
  }

  private leaveReplay(): void {
    this.pauseSign = true;
    this.eventIndex = this.report?.eventArr.length ?? 0;
  }

  /** Jumps to the end of the fight. Running actions have no further effect. */
  finallyStatus(): void {
    this.leaveReplay();
    stopTweens(this);
    this.actions.stop();
    this.fadeoutBlackMap();
    const endHp = this.report?.endHp;
    if (!this.isEndMove || !endHp) return this.end();
    for (const { pos, hp } of endHp) {
      const hero = this.getHero(1, pos);
      if (hero) hero.hp = hp;
    }
    this.fell(this.heroArr2);
    this.after(endDelay / this.timeScale, () => this.end());
  }
}

register("BattleScene", BattleScene);

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    unit_start_attack: { hero: Hero };
    use_skill: BattleSkillEvent;
    hero_tap: Hero;
    hero_add_buff: undefined;
    hero_del_buff: undefined;
    /** The number of the round. */
    [GameEvent.fightRoundupdate]: number;
    /** A side, and the power of its weapon. */
    [GameEvent.godWeaponPower]: [side: number, power: number];
    [GameEvent.fightComplete]: undefined;
  }
}
