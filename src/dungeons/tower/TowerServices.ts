/*
 * Sends the claim for a floor's reward and keeps the red dot for free sweeps current. The two jobs
 * are independent: a claim runs on request and finishes in the reply's callback, while the dot is
 * worked out again on each PLAYER_UPDATE_NUMDATA event.
 */
import { classNamed, register } from "#declarations/classes.ts";
import { towerSweep } from "#declarations/dailyDeeds.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";

/** Claims the rewards for floors of the secret base. */
export class TowerServices extends BaseService {
  static get ins(): TowerServices {
    return services.get(this);
  }

  override onStart(): void {
    // The player gets new free sweeps every day.
    const update = () => RedData.hasStart && this.checkFreeCountRed();
    // Updates that come before RedData has started are skipped, because the handler tests hasStart
    // first.
    EventMgr.addEventListener(GameEvent.PLAYER_UPDATE_NUMDATA, update, this);
  }

  getReward(floor: number): void {
    net.towerGetReward(floor, (_code, drop) => {
      openScreen(WindowType.GainitemView, drop);
      // The class is looked up by its registered name, so this module needs no import of it. The
      // string has to match that registration.
      classNamed("TowerData").checkRed();
    });
  }

  checkFreeCountRed(): void {
    RedMgr.updateValue("V_TOWER_FREECOUNT", attemptsOf(towerSweep).isFree);
  }
}
register("TowerServices", TowerServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    TowerServices: typeof TowerServices;
  }
}
