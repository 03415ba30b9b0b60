import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { createProxy } from "#shell/util/records.ts";
import type { OwnEnd } from "../registry/ownEnds.ts";

/** An offer to the player, by the id of the gift. */
interface Offer {
  /** The time of the offer, in seconds. */
  bt: number;
  buyCount: number;
  canBuyCount: number;
}
type Offers = Record<number, Offer>;

type LimitedGift = TableRow & Offer & { endTime: number };

const offers = (map: "buyMap" | "buyMap2"): Offers => MyData.user.json.limitPackage?.[map] ?? {};
const isLeft = ({ buyCount, canBuyCount }: Offer) => buyCount < canBuyCount;

export function endOfGift(id: number): number | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.activityLimitGift, id);
  return row && (offers("buyMap")[id]?.bt ?? 0) + row.time;
}

/** The gifts of a kind that the player can still buy. */
export function giftsOfType(type: number): LimitedGift[] {
  return Object.entries(offers("buyMap")).flatMap(([id, offer]) => {
    const row = JsonTableMgr.getByKey(ConfigType.activityLimitGift, id);
    const endTime = endOfGift(Number(id)) ?? 0;
    if (row?.type !== type || endTime <= MyData.serverTime || !isLeft(offer)) return [];
    return Object.assign(createProxy(row), offer, { endTime }) as LimitedGift;
  });
}

/** All gifts of a kind end together with the first one. The next gift starts a new period. */
export const endOfType = (type: number): OwnEnd => {
  const end = () => Math.min(...giftsOfType(type).map(({ endTime }) => endTime));
  return {
    end: () => (Number.isFinite(end()) ? end() : 0),
    left: () => (Number.isFinite(end()) ? end() - MyData.serverTime : 0),
  };
};

// One gift a day

const rowOfDay = (day: number) => JsonTableMgr.getByKey(ConfigType.activityLimitGift2, day);
export const hasGiftOfDay = (day: number): boolean => rowOfDay(day) !== undefined;

/** The login day of the present gift. It can be an earlier day if that gift can still be bought. */
export function dayOfGift(): number {
  const { loginDays } = MyData.user;
  const time = rowOfDay(loginDays)?.time;
  if (time === undefined) return loginDays;
  const open = Object.entries(offers("buyMap2")).find(
    ([day, offer]) => Number(day) <= loginDays && isLeft(offer) && offer.bt + time > MyData.serverTime,
  );
  return open ? Number(open[0]) : loginDays;
}

/** Whether the server has not yet offered today's gift. */
export function isGiftOfDayDue(): boolean {
  const day = dayOfGift();
  return hasGiftOfDay(day) && !offers("buyMap2")[day];
}

function endOfDailyGift(): number {
  const day = dayOfGift();
  const offer = offers("buyMap2")[day];
  return offer && isLeft(offer) ? offer.bt + (rowOfDay(day)?.time ?? 0) : -1;
}

export const dailyGift: OwnEnd = {
  end: endOfDailyGift,
  left: () => (endOfDailyGift() < 0 ? -1 : endOfDailyGift() - MyData.serverTime),
};

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    limitPackage?: { buyMap?: Offers; buyMap2?: Offers };
  }
}
