import { FightTypeEnum } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { underway } from "../fights/asking.ts";
import type { FightStartInfo } from "../fights/records.ts";
import { BattleScene } from "./BattleScene.ts";
import { appendSoulBuff, appendSoulsBuff, appendWeaponBuff } from "./standingBuffs.ts";

/** A running fight, with the data with which it was started. */
interface RunningBattle {
  scene: BattleScene;
  info: FightStartInfo;
  /** Whether both sides are in their places. */
  hasWalkedIn: boolean;
}

/**
 * The running fights, at most one of each type. They do not belong to a screen: a fight continues when its screen
 * closes, and a screen that opens later shows its present state.
 */
export class BattleService extends BaseService {
  readonly battleMap = new Map<number, RunningBattle>();

  /** Returns the running fight of this type, or creates a new one. */
  create(info: FightStartInfo, _sceneConfig?: unknown): RunningBattle {
    const running = this.battleMap.get(info.type);
    if (running) return running;
    const battle = { scene: new BattleScene(info.type), info, hasWalkedIn: false };
    this.battleMap.set(info.type, battle);
    battle.scene.onInit();
    return battle;
  }

  getBattle(type: number): RunningBattle | undefined {
    return this.battleMap.get(type);
  }

  /** Whether a fight is requested or running whose result will be shown. The endless tower shows no results. */
  get isResultDue(): boolean {
    return [...underway, ...this.battleMap.keys()].some((type) => type !== FightTypeEnum.VACANT);
  }

  /**
   * Lets both sides walk in and then calls back. The callback's screen starts the replay with `startLoop`. Without a
   * callback, the replay starts by itself. If the fight was started before, only the callback is called, as soon as
   * both sides are in place.
   */
  start(type: number, callback?: (() => void) | null, owner?: unknown): void {
    const battle = this.battleMap.get(type);
    if (!battle) return;
    const { scene } = battle;
    const begin = () => {
      battle.hasWalkedIn = true;
      if (callback) callback.call(owner);
      else scene.startLoop();
    };
    if (!scene.started) this.walkIn(battle, begin);
    else if (battle.hasWalkedIn) begin();
    else scene.after(walkTime, begin);
  }

  private walkIn({ scene, info }: RunningBattle, done: () => void): void {
    const { type, report } = info;
    scene.once(GameEvent.fightComplete, () => this.fightCompleteHanlde(type, scene));
    this.appendWeaponBuff(report);
    this.appendSoulsBuff(report);
    this.appendSoulBuff(report);
    scene.start(report, type);
    EventMgr.dispatch(GameEvent.fightBegining, type);
    scene.runin(done);
    // The screen that should start the replay may be closed before that.
    const goOnUnseen = () => scene.after(patience, () => scene.stage || scene.startLoop());
    scene.on("removedFromStage", goOnUnseen);
    goOnUnseen();
  }

  startLoop(type: number): void {
    this.battleMap.get(type)?.scene.startLoop();
  }

  /** Ends a fight without a result. */
  stop(type: number): void {
    const battle = this.battleMap.get(type);
    if (!battle) return;
    this.battleMap.delete(type);
    battle.scene.end();
  }

  appendWeaponBuff(report: BattleReport): void {
    appendWeaponBuff(report);
  }

  appendSoulsBuff(report: BattleReport): void {
    appendSoulsBuff(report);
  }

  appendSoulBuff(report: BattleReport): void {
    appendSoulBuff(report);
  }

  // Results

  fightCompleteHanlde(type: number, scene: BattleScene): void {
    const battle = this.battleMap.get(type);
    // A fight that was stopped has no result.
    if (battle?.scene !== scene) return;
    this.battleMap.delete(type);
    // In the endless tower, the next fight begins.
    if (type === FightTypeEnum.VACANT) return serviceNamed("VacantService").goOn(battle.info);
    const { report, drop, info, params } = battle.info;
    serviceNamed("FightService").showSettlement(report.winTeamID === 1, report, drop, type, info, params);
  }
}

/** The same time as `runin` takes. */
const walkTime = 800;
/** How many milliseconds a closed screen has to come back before the fight starts without it. */
const patience = 2000;

register("BattleService", BattleService);
declare module "#declarations/classes.ts" {
  interface Classes {
    BattleService: typeof BattleService;
  }
}
