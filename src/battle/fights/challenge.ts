import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { type FightReadyParams, isManned } from "../lineups/records.ts";
import type { EnemySide, FightStartInfo, SlotMap } from "./records.ts";

export const driver = () => serviceNamed("FightService");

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
  ask(ids: string[], answered: Answered): void;
  /** No screen hears of the answer (`fightRpcComplete`). */
  isQuiet?: boolean;
  /** Goes into the record of the fight. */
  start?: Partial<FightStartInfo>;
}

/** Shows the fight of a type if one runs. */
export function showRunning(type: FightTypeEnum): boolean {
  const isRunning = driver().isInFight(type);
  if (isRunning) driver().showFight(type);
  return isRunning;
}

/** Who has no lineup for a kind of fight yet begins with that of the stages, as far as those heroes may go along. */
export function ownOrUsual(type: FightTypeEnum, own = driver().loadFightPos(type)): SlotMap {
  if (isManned(own)) return own;
  return driver().idsToFightPosList(driver().loadFightPosIds(FightTypeEnum.HOOK_BATTLE), type);
}

/** The road of nearly every fight: the lineup is chosen and stored, the server is asked, the battle begins. */
export function challenge(mode: Challenge): void {
  const { type, enemies, lineup, namesHeroes } = mode;
  if (showRunning(type)) return;
  driver().showFightReady({
    heroMap: ownOrUsual(type),
    ...enemies,
    fightType: type,
    ...lineup,
    onBattle: (ids: string[]) =>
      askOnce(type, () => {
        const ask = () => request(mode, ids);
        driver().saveFightPos(type, ids, namesHeroes ? null : ask);
        if (namesHeroes) ask();
      }),
  });
}

/** For fights without a choice of heroes. */
export function fightAtOnce(mode: Challenge): void {
  if (!showRunning(mode.type)) askOnce(mode.type, () => request(mode, []));
}

function request({ type, ask, isQuiet, start, enemies }: Challenge, ids: string[]): void {
  // The fight shows the power that the player has seen at his choice.
  const known = { enemyPower: enemies?.enemyPower };
  ask(ids, (report, drop, more) => {
    if (!isQuiet) EventMgr.dispatch(GameEvent.fightRpcComplete);
    driver().startFight({ type, report, drop, info: null, ...known, ...start, ...more });
  });
}

const underway = new Set<FightTypeEnum>();

/** Asks the server for a fight of a type, unless it still has to answer: a second tap would cost a try that nobody sees. */
export function askOnce(type: FightTypeEnum, ask: () => void): void {
  if (underway.has(type)) return;
  underway.add(type);
  PreloadSystem.inst.showSmallLoading(true, MyData.loadingDelay);
  MyClient.inst.untilAnswered(ask, () => {
    underway.delete(type);
    PreloadSystem.inst.showSmallLoading(false);
  });
}
