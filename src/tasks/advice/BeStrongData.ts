/*
 * Derives two red dots from the server's lineups. The column advice in the table decides for which
 * dot a lineup counts, and a single ready hero is enough to light it.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { LightedInfo } from "#schema/StrongLineUp_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/**
 * These numbers are compared with the state that the server sends, so the order matters: ready is
 * 0 and lit is 1.
 */
export enum HeroState {
  ready,
  lit,
}

/** Turns on the red dots of the recommended lineups if a hero in them can be activated. */
export class BeStrongData {
  static checkRed(): void {
    for (const advice of [0, 1]) {
      // A lineup without a row in the table has no advice and counts for neither dot.
      const lineups = MyData.BeStrongLineUpData.filter(
        ({ id }: LightedInfo) => JsonTableMgr.getByKey(ConfigType.strongLineup, id)?.advice === advice,
      );
      const waits = ({ Cards }: LightedInfo) => Cards.some(({ state }) => state === HeroState.ready);
      RedMgr.updateValue(`V_STRONG_${advice}`, lineups.some(waits));
    }
  }
}

register("BeStrongData", BeStrongData);
declare module "#declarations/classes.ts" {
  interface Classes {
    BeStrongData: typeof BeStrongData;
  }
}
