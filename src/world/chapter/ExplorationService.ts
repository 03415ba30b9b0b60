/*
 * Keeps two red dots up to date and, on entering the home screen, may open the reminder about
 * collected income. onStart subscribes to the events, and each of them leads through
 * onBarrierDataResult to both checks. The checks read the present player data instead of an
 * event's content, so it doesn't matter which event caused them.
 */
import { register } from "#declarations/classes.ts";
import { quickExploration } from "#declarations/dailyDeeds.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { callInvalidate200 } from "#shell/util/deferredCalls.ts";
import { cleared, ExplorationData, ReachState } from "./ExplorationData.ts";

/** The player is reminded when this share of the longest time has passed. */
const nearlyFull = 0.9;

/** Reminds the player of the collected income. */
export class ExplorationService extends BaseService {
  static get instance(): ExplorationService {
    return services.get(this);
  }

  override onStart(): void {
    EventMgr.once(GameEvent.ENTER_HOME, this.onEnterHome, this);
    for (const event of [GameEvent.barrierDataResult, GameEvent.PLAYER_UPDATE_NUMDATA, GameEvent.UPDATERIGHT])
      EventMgr.addEventListener(event, this.onBarrierDataResult, this);
  }

  /** Called once, when the player first enters the home screen. */
  onEnterHome(): void {
    const { inst } = ExplorationData;
    // With a limit of 36000 seconds, the reminder opens from 32400 on.
    if (MyData.user && inst.GetTime() / inst.GetMaxTime() >= nearlyFull)
      NoticeService.instance.popup("ReciveExplorationRewardView");
    // Sets the dots on entry too, without waiting for the next data event.
    this.onBarrierDataResult();
  }

  onBarrierDataResult(): void {
    callInvalidate200(this.checkSpeedRedot, this);
    callInvalidate200(this.checkBossAwardRedot, this);
  }

  checkSpeedRedot(): void {
    if (MyData.user) RedMgr.updateValue("V_SPEED_CHALLENGE", this.getFreeSpeedByNums() > 0);
  }

  checkBossAwardRedot(): void {
    // Without the player's data the dot keeps its last value.
    if (!MyData.user || !MyData.mainFBInfo) return;
    const isReady = ExplorationData.inst
      .GetAwardlistInfo()
      .some(([reached, , state]) => reached <= cleared() && state !== ReachState.claimed);
    RedMgr.updateValue("V_BOSS_REWARD", isReady);
  }

  /** How many free quick explorations are left. */
  getFreeSpeedByNums(): number {
    return attemptsOf(quickExploration).freeLeft;
  }
}
register("ExplorationService", ExplorationService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ExplorationService: typeof ExplorationService;
  }
}
