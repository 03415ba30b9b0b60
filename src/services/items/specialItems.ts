import type { SpecialItemInfo } from "#schema/Item_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { getSpecialItemConfig } from "./itemTables.ts";

/** When the uses of a special item come up: the column `timeType`. */
enum Schedule {
  /** One on each day. */
  daily = 1,
  /** One some minutes after the other was taken. */
  afterUse,
  /** One after the other from the beginning on, some minutes apart. */
  spaced,
  /** One with each midnight after the item came. */
  midnights,
}

const day = (milliseconds: number) => new Date(milliseconds).toDateString();

/**
 * From when on a use, counted from 0, can be taken: seconds of the server's time, 0 for now, −1 when it was taken. Nothing
 * for a use that waits for the ones before it.
 */
export function useTime(item: SpecialItemInfo, use: number): number | undefined {
  const row = getSpecialItemConfig(item.defId);
  if (!row) return undefined;
  const { useNum } = item;
  if (use < useNum || (use === useNum && useNum === row.useNum)) return -1;

  const created = Number(item.createTime);
  if (row.timeType === Schedule.spaced) return Math.max(0, created / 1000 + 60 * row.timeValue * (use + 1));
  if (row.timeType === Schedule.midnights)
    return DateUtils.getTodayZeroSecond(new Date(created)) + DateUtils.SECOND_PER_DAY * (use + 1);
  if (use !== useNum) return undefined;

  const last = Number(item.lastGetAwardTime);
  const isFirst = !useNum || !last;
  if (row.timeType === Schedule.afterUse) return isFirst ? 0 : last / 1000 + 60 * row.timeValue;
  if (row.timeType !== Schedule.daily) return undefined;
  return isFirst || day(last) !== day(DateUtils.now()) ? 0 : DateUtils.getWeeHours12Time();
}

/** Whether the next use can be taken. An item that is used up counts as ready, too. */
export function isReady(item: SpecialItemInfo): boolean {
  const time = useTime(item, item.useNum);
  return time !== undefined && Math.ceil(time - MyData.serverTime) <= 0;
}
