import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { amountOf } from "#services/money/accounts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { FillingUp } from "../fillingUp.ts";

/** Ten draws of a chosen hero, when no single way to pay covers them all. */

const waysRow = 1001;

/** The ways to pay one draw, with how many draws the player can pay by each. */
const ways = () =>
  readDropText(JsonTableMgr.getByKey(ConfigType.activity404Base, waysRow)?.value).map((way) => ({
    ...way,
    draws: Math.floor(Number(amountOf(way.itemID)) / way.count),
  }));
type Way = ReturnType<typeof ways>[number];

function filling(first: Way, second: Way): FillingUp {
  const ten = ({ type, itemID, count }: ShowItem) => [type, itemID, 10 * count] as const;
  return { tickets: ten(first), money: ten(second), price: (10 - first.draws) * second.count };
}

/** Two ways that cover ten draws together, where the player has to mix them. */
export function mixOfTen(): FillingUp | undefined {
  const all = ways();
  const enough = all.findIndex(({ draws }) => draws >= 10);
  for (const [index, first] of all.slice(0, enough < 0 ? undefined : enough).entries()) {
    if (!first.draws) continue;
    const others = all.slice(index + 1);
    const end = others.findIndex(({ type, draws }) => type !== ShowItemType.ItemType_2 && draws >= 10);
    const second = others.slice(0, end < 0 ? undefined : end).find(({ draws }) => first.draws + draws >= 10);
    if (second) return filling(first, second);
  }
  return undefined;
}

/** What is missing when ten draws cannot be paid, or nothing when the player has not even begun to save for them. */
export function missingForTen(): FillingUp | undefined {
  const all = ways();
  const first = all.find(({ draws }) => draws > 0);
  const last = all.at(-1);
  return first && last && first !== last ? filling(first, last) : undefined;
}
