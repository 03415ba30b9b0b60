import { ConfigType } from "#declarations/ConfigType.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { isListed, isOfCamp, isOrdered } from "../drawKinds.ts";

const { ItemType_1: currency, ItemType_2: item, ItemType_3: hero } = ShowItemType;

export type Drawn = Pick<RewardItem, "ItemType" | "ItemId" | "ItemCount">;

/** What a card of the results shows. */
export interface DrawnCard {
  type: number;
  count: number;
  star: number;
  race: number;
  heroID?: number;
  /** The hero or item; lists know it as `itemID`. */
  id?: number;
  itemID?: number;
}

export const isHero = ({ ItemType }: Drawn): boolean => ItemType === hero;

export const recordOf = (drawn: Drawn | number): Drawn =>
  typeof drawn === "number" ? { ItemType: hero, ItemId: drawn, ItemCount: 1 } : drawn;

function shuffled<Value>(values: readonly Value[]): Value[] {
  const mixed = [...values];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = Math.floor(Math.random() * (last + 1));
    [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
  }
  return mixed;
}

/** One record for each card: each hero has its own, of anything else there is one card with its count. */
export function recordsOf(drawn: readonly Drawn[], kind: number): Drawn[] {
  const records = drawn.flatMap((record) => {
    if (isHero(record)) return Array.from({ length: record.ItemCount }, () => ({ ...record, ItemCount: 1 }));
    return record.ItemType === item || record.ItemType === currency ? [record] : [];
  });
  return isOrdered(kind) ? records : shuffled(records);
}

export function cardOf(record: Drawn, kind: number): DrawnCard {
  const { ItemId, ItemCount } = record;
  const id = { [isListed(kind) ? "itemID" : "id"]: ItemId };
  if (isHero(record)) {
    const row = getConfigByDefId(ItemId);
    return { type: hero, count: 1, star: row?.initStar ?? 0, race: row?.camp ?? 0, heroID: ItemId, ...id };
  }
  const row = JsonTableMgr.getByKey(ConfigType.item, ItemId);
  return { type: row?.itemtype ?? item, count: ItemCount, star: row?.star ?? 0, race: row?.race ?? 0, ...id };
}

/** One record for each thing, with all that there is of it. */
export function together(records: readonly Drawn[]): Drawn[] {
  const sums = new Map<string, Drawn>();
  for (const record of records) {
    const key = `${record.ItemType}_${record.ItemId}`;
    const known = sums.get(key);
    if (known) known.ItemCount += record.ItemCount;
    else sums.set(key, { ...record });
  }
  return [...sums.values()];
}

/** The row of `drawBase` for a draw of a camp. */
const campRow = 5;

/** What every draw of a camp gives besides. */
function campExtras(): number[] {
  const extras = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, campRow)?.extraAwards);
  return extras.map(({ itemID }) => itemID);
}

/** Divides an answer of the server into the cards to show and what comes with them. */
export function divided(drawn: readonly Drawn[], kind: number): { cards: Drawn[]; extras: Drawn[] } {
  const extras = isOfCamp(kind) ? campExtras() : undefined;
  const isCard = (record: Drawn) => (extras ? !extras.includes(record.ItemId) : isHero(record));
  return {
    cards: drawn.filter(isCard),
    extras: together(drawn.filter((record) => !isCard(record))),
  };
}

/** The cards of a draw that was made again from its results. */
export function cardsOfReply(drawn: readonly Drawn[], kind: number): { cards: Drawn[]; extras: Drawn[] } {
  if (isOfCamp(kind) || [SUMMON_TYPE.HIGH_1, SUMMON_TYPE.HIGH_10].includes(kind)) return divided(drawn, kind);
  return { cards: drawn.filter(({ ItemType }) => ItemType !== currency), extras: [] };
}

/** What rows of a table of draws give. */
export function cardsOfRows(table: "Draw" | "activity404Draw", ids: readonly number[]): Drawn[] {
  return ids.flatMap((id) => {
    const awards = readDropText(JsonTableMgr.getByKey(ConfigType[table], id)?.awards);
    return awards.map(({ type, itemID, count }) => ({ ItemType: type, ItemId: itemID, ItemCount: count }));
  });
}

export const chosenCards = (ids: readonly number[]) => cardsOfRows("activity404Draw", ids);
