import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { type FightReadyParams, isManned } from "../lineups/records.ts";
import { askOnce } from "./asking.ts";
import type { EnemySide, FightStartInfo, SlotMap } from "./records.ts";

export const driver = () => serviceNamed("FightService");

/** Called with the result of the reply. `more` is added to the record of the fight. */
type Answered = (report: BattleReport, drop: FightStartInfo["drop"], more?: Partial<FightStartInfo>) => void;

/** A mode of fights: the enemies, and the request to the server. */
export interface Challenge {
  /** The type whose lineup is chosen and whose fight is started. */
  type: FightTypeEnum;
  enemies?: EnemySide;
  /** Settings for the lineup screen besides the two sides. */
  lineup?: Partial<FightReadyParams>;
  /** Whether the request contains the heroes. Then it need not wait until the server has stored the lineup. */
  namesHeroes?: boolean;
  ask(ids: string[], answered: Answered): void;
  /** Whether no event (`fightRpcComplete`) is sent for the answer. */
  isQuiet?: boolean;
  /** Added to the record of the fight. */
  start?: Partial<FightStartInfo>;
}

/** If a fight of this type is running, shows it. */
export function showRunning(type: FightTypeEnum): boolean {
  const isRunning = driver().isInFight(type);
  if (isRunning) driver().showFight(type);
  return isRunning;
}

/**
 * If the player has no lineup for this type yet, it begins with that for the stages, without heroes that are not
 * allowed here.
 */
export function ownOrUsual(type: FightTypeEnum, own = driver().loadFightPos(type)): SlotMap {
  if (isManned(own)) return own;
  return driver().idsToFightPosList(driver().loadFightPosIds(FightTypeEnum.HOOK_BATTLE), type);
}

/**
 * The steps of almost all fights: the player chooses a lineup, it is stored, the server is asked, and the battle
 * begins.
 */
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
  if (!showRunning(mode.type)) askOnce(mode.type, () => request(mode, []), mode.start?.background);
}

function request({ type, ask, isQuiet, start, enemies }: Challenge, ids: string[]): void {
  // The fight shows the same power as the lineup screen.
  const known = { enemyPower: enemies?.enemyPower };
  ask(ids, (report, drop, more) => {
    if (!isQuiet) EventMgr.dispatch(GameEvent.fightRpcComplete);
    driver().startFight({ type, report, drop, info: null, ...known, ...start, ...more });
  });
}
