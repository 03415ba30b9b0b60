import { ConfigType } from "#declarations/ConfigType.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** A hero and its chance, as a fraction of 1. */
export interface Odds {
  defId: number;
  rate: number;
}

/** The kind of a draw. With type 0 it is a drop. */
export interface Pool {
  type: number;
  dropId?: number;
}

/** Starts with the highest chance. */
export function oddsOf({ type, dropId = 0 }: Pool): Odds[] {
  const odds = type ? oddsOfDraws(type) : oddsOfDrop(dropId);
  return odds.toSorted((a, b) => b.rate - a.rate);
}

function oddsOfDraws(type: number): Odds[] {
  const rows = (JsonTableMgr.getList(ConfigType.Draw) ?? []).filter((row) => row.type === type);
  return rows.map(({ awards, rate }) => ({
    defId: readDropText(awards)[0]?.itemID ?? 0,
    rate: Number(rate),
  }));
}

function oddsOfDrop(id: number): Odds[] {
  const entries = readDropText(JsonTableMgr.getByKey(ConfigType.drop, id)?.dropAward);
  const sum = entries.reduce((total, { rate = 0 }) => total + rate, 0);
  const weights = new Map(entries.map(({ itemID, rate = 0 }) => [itemID, rate]));
  return [...weights].map(([defId, weight]) => ({ defId, rate: sum ? weight / sum : 0 }));
}
