import { hasPassGift } from "#activities/offers/seasonPass.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

/** The numbers of the three gifts of a level in requests. */
export enum Track {
  all,
  basic,
  gold,
  money,
}

/** The requests of the season pass. The server pushes the new state before it answers. */
export class WarBreakService extends BaseService {
  static get instance(): WarBreakService {
    return services.get(this);
  }

  /** The last level that the player has seen. */
  oldLv = 0;

  /** 2 means the pass for a whole season. 1 was a pass for fourteen days. */
  getWarBreakType(): number {
    return 2;
  }

  buyExp(num: number): void {
    this.rpc(code.PASS_LV_UP, { num }, null, () => EventMgr.dispatch(GameEvent.WAR_BREAK_BUY_EXP));
  }

  /** Takes a gift. `Track.all` takes all that can be taken. */
  receiveReward(isGetAll: number, getAwardLv: number, index: Track): void {
    this.rpc(code.GET_PASS_AWARD, { isGetAll, getAwardLv, index }, null, () =>
      EventMgr.dispatch(GameEvent.WAR_BREAK_RECEIVE_REWARD),
    );
  }

  /** Unlocks the advanced track for gold bars. */
  unLockByJB(): void {
    this.rpc(code.BUY_WAR_BREAK, {});
  }

  updateWarBreakRed(): void {
    if (MyData.hornerData) RedMgr.updateValue("V_WAR_BREAK_1", hasPassGift());
  }
}
register("WarBreakService", WarBreakService);
declare module "#declarations/classes.ts" {
  interface Classes {
    WarBreakService: typeof WarBreakService;
  }
}
