/*
 * Works out whether a box on the expedition map is shut, ready or taken, and lights a red dot
 * while one is ready.
 */
import { boxPasses } from "#assets/tables/expeditionStage.ts";
import { register } from "#declarations/classes.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { expedition } from "./records.ts";

/**
 * ExpeditionMapView uses these numbers as pages of a box's "state" controller, so their order
 * matters.
 */
export enum BoxState {
  shut,
  ready,
  taken,
}

/** The boxes along the old road. Each belongs to one of its passes. */
export class ExpeditionBoxes {
  static stateOf(pass: number): BoxState {
    const { battleIndex = 0, passRewardMap = {} } = expedition() ?? {};
    if (passRewardMap[pass]) return BoxState.taken;
    // Passes count from 1 here and battleIndex is the number won, so the box of pass 6 is ready
    // from battleIndex 6 on.
    return battleIndex >= pass ? BoxState.ready : BoxState.shut;
  }

  static checkRed(): void {
    const isWaiting = boxPasses.some((pass) => this.stateOf(pass) === BoxState.ready);
    RedMgr.updateValue("M_ACTIVE_214", isWaiting);
  }
}
register("ExpeditionBoxes", ExpeditionBoxes);
declare module "#declarations/classes.ts" {
  interface Classes {
    ExpeditionBoxes: typeof ExpeditionBoxes;
  }
}
