import type { BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { frames } from "#engine/frames.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import type { FightReadyParams } from "../lineups/records.ts";
import type { FightService } from "./FightService.ts";
import type { EnemySide, FightStartInfo } from "./records.ts";

export const driver = () => serviceNamed<FightService>("FightService");

/** What a reply gives. Anything beyond the drop goes into the record of the fight. */
type Answered = (report: BattleReport, drop: FightStartInfo["drop"], more?: Partial<FightStartInfo>) => void;

/** A mode's way to a fight: whom the player meets, and how the server is asked. */
export interface Challenge {
  /** Whose lineup is chosen and whose fight begins. */
  type: FightTypeEnum;
  enemies?: EnemySide;
  /** What the lineup screen needs beyond the two sides. */
  lineup?: Partial<FightReadyParams>;
  /** The request names the heroes, so it need not wait until the server knows the lineup. */
  namesHeroes?: boolean;
  ask(ids: string[], answered: Answered, refused: () => void): void;
  /** Goes into the record of the fight. */
  start?: Partial<FightStartInfo>;
}

/** Shows the fight of a type if one runs. */
export function showRunning(type: FightTypeEnum): boolean {
  const isRunning = driver().isInFight(type);
  if (isRunning) driver().showFight(type);
  return isRunning;
}

/** The road of nearly every fight: the lineup is chosen and stored, the server is asked, the battle begins. */
export function challenge(mode: Challenge): void {
  const { type, enemies, lineup, namesHeroes } = mode;
  if (showRunning(type)) return;
  driver().showFightReady({
    heroMap: driver().loadFightPos(type),
    ...enemies,
    fightType: type,
    ...lineup,
    onBattle(ids: string[]): void {
      if (!begin(type)) return;
      const ask = () => request(mode, ids);
      driver().saveFightPos(type, ids, namesHeroes ? null : ask, null, () => end(type));
      if (namesHeroes) ask();
    },
  });
}

/** For fights without a choice of heroes. */
export function fightAtOnce(mode: Challenge): void {
  if (!showRunning(mode.type) && begin(mode.type)) request(mode, []);
}

function request({ type, ask, start }: Challenge, ids: string[]): void {
  const answered: Answered = (report, drop, more) => {
    EventMgr.dispatch(GameEvent.fightRpcComplete);
    driver().startFight({ type, report, drop, info: null, ...start, ...more });
    end(type);
  };
  ask(ids, answered, () => end(type));
}

// One request for each type is on its way at most, or a second tap would cost a try that nobody sees.

const underway = new Map<FightTypeEnum, number>();
/** Milliseconds. A reply that was lost with the connection keeps nobody longer. */
const patience = 5000;

export function begin(type: FightTypeEnum): boolean {
  if (frames.now < (underway.get(type) ?? 0)) return false;
  underway.set(type, frames.now + patience);
  PreloadSystem.inst.showSmallLoading(true, MyData.loadingDelay);
  return true;
}

/** After a lost connection nobody hears the answers any more: who asks again is not to wait. */
export const forgetAsked = () => underway.clear();

export function end(type: FightTypeEnum): void {
  underway.delete(type);
  PreloadSystem.inst.showSmallLoading(false);
}
