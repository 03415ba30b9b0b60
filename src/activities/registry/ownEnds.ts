import { ActivityType } from "#declarations/activities.ts";
import { MyData } from "#shell/start/MyData.ts";
import { dailyGift, endOfType } from "../offers/limitedGifts.ts";
import { forEver, notNow } from "./timeWindow.ts";

/** An activity whose end does not follow from its dates in the table. */
export interface OwnEnd {
  /** In seconds; 0 or less if it is not running. */
  left(): number;
  end(): number;
}

/** The daily recharge runs from the beginning of its series. */
const dailyRecharge: OwnEnd = {
  left: () => {
    const begin = MyData.user.json.recharge?.seriesDailyPayBeginTime;
    return begin && MyData.serverTime >= begin ? forEver : 0;
  },
  end: () => notNow,
};

export const ownEnds: { readonly [id: number]: OwnEnd | undefined } = {
  [ActivityType.DAILY_FIRSTRECHARGE]: dailyRecharge,
  [ActivityType.LIMITGIFT_JHS]: dailyGift,
  [ActivityType.LIMITGIFT_1]: endOfType(ActivityType.LIMITGIFT_1),
  [ActivityType.LIMITGIFT_2]: endOfType(ActivityType.LIMITGIFT_2),
  [ActivityType.LIMITGIFT_3]: endOfType(ActivityType.LIMITGIFT_3),
};
