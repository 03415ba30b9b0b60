import { ConfigType } from "#declarations/ConfigType.ts";
import type { HPGetPassInfo } from "#schema/WarBreakLv2_proto.ts";
import { readDropText, readEntry, type ShowItem, sumOf } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

export type Level = TableRow<"warBreakLv2">;

/** Undefined until the server has sent it. */
export const passOf = (): HPGetPassInfo | undefined => MyData.hornerData;

/** The index is the level. Level 0 is included. */
export const levels = (): readonly Level[] => JsonTableMgr.getList(ConfigType.warBreakLv2) ?? [];
export const lastLevel = () => levels().length - 1;
/** This row contains the prices of the tracks. */
export const terms = () => levels()[1]!;

export const giftsOf = (drops: readonly string[]): ShowItem[] => sumOf(drops.flatMap(readDropText));

/** The gifts of the levels after the present one up to `goal`, and the price of these levels in gold bars. */
export function levelsUpTo(goal: number, present: number) {
  const bought = levels().slice(present + 1, goal + 1);
  return {
    basic: giftsOf(bought.map(({ drop1 }) => drop1)),
    paid: giftsOf(bought.flatMap(({ drop2, drop3 }) => [drop2, drop3])),
    price: levels()
      .slice(present, goal)
      .reduce((sum, { buyLv }) => sum + readEntry(buyLv).count, 0),
  };
}
