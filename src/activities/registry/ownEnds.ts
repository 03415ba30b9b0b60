import { MyData } from "#shell/start/MyData.ts";
import { dailyGift, endOfType } from "../offers/limitedGifts.ts";
import { forEver, notNow } from "./timeWindow.ts";

/** An activity whose end is known from something else than its days. */
export interface OwnEnd {
  /** In seconds; 0 or less while it does not run. */
  left(): number;
  end(): number;
}

/** The recharge of the day runs from the beginning of its series on. */
const dailyRecharge: OwnEnd = {
  left: () => {
    const begin = MyData.user.json.recharge?.seriesDailyPayBeginTime;
    return begin && MyData.serverTime >= begin ? forEver : 0;
  },
  end: () => notNow,
};

export const ownEnds: { readonly [id: number]: OwnEnd | undefined } = {
  5: dailyRecharge,
  27: dailyGift,
  28: endOfType(28),
  29: endOfType(29),
  30: endOfType(30),
};
