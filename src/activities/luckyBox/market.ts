import { ConfigType } from "#declarations/ConfigType.ts";
import type { HPGetActivity201InfoRet } from "#schema/Activity_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { WishingwellData } from "./WishingwellData.ts";

/** A prize of a pool. */
export interface Prize extends ShowItem {
  /** Whether it can still be won. */
  enable: boolean;
  rate: number;
}

const rowOf = (id: number) => JsonTableMgr.getByKey(ConfigType.activity201, id);

export function prizesOf({ items, itemData }: HPGetActivity201InfoRet): Prize[] {
  const sum = items.reduce((total, id) => total + (rowOf(id)?.weightValue ?? 0), 0);
  return items.flatMap((id) => {
    const row = rowOf(id);
    const [shown] = readDropText(row?.items);
    if (!row || !shown) return [];
    const isGone = row.limitNum > 0 && WishingwellData.inst().checkItemHasGot(itemData, id);
    return { ...shown, enable: !isGone, rate: row.weightValue / sum };
  });
}

/** Whether there is a prize among them that can be won only once. */
export const isRare = (drawn: readonly number[]): boolean => drawn.some((id) => rowOf(id)?.limitNum);

/** The gains of some draws, with one entry for each item. */
export function gainsOf(drawn: readonly number[]): { id: number; type: number; num: number }[] {
  const gains = new Map<number, { id: number; type: number; num: number }>();
  for (const { type, itemID: id, count } of drawn.flatMap((row) => readDropText(rowOf(row)?.items))) {
    const gain = gains.get(id);
    if (gain) gain.num += count;
    else gains.set(id, { id, type, num: count });
  }
  return [...gains.values()].sort((a, b) => a.id - b.id);
}

/** A box, and the player's progress towards it. */
export interface Chest {
  /** The type of its pool. */
  type: number;
  state: ChestState;
  /** Its place, counted from 1. */
  index: number;
  proMax: number;
  points: number;
  rewardId: number;
  rewards: string;
}

export enum ChestState {
  locked,
  taken,
  ready,
}

export function chestsOf({ type, activeValue, awardIds }: HPGetActivity201InfoRet): Chest[] {
  return WishingwellData.inst()
    .getBlackMarketRewardInfo(type)
    .map(({ id, params, awards }, place) => {
      const proMax = Number(params);
      const isTaken = awardIds.includes(id);
      const state = activeValue < proMax ? ChestState.locked : isTaken ? ChestState.taken : ChestState.ready;
      return {
        type,
        state,
        index: place + 1,
        proMax,
        points: activeValue,
        rewardId: id,
        rewards: awards,
      };
    });
}
