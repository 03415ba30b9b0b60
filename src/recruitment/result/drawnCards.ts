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

/** A card of the results. */
export interface DrawnCard {
  type: number;
  count: number;
  star: number;
  race: number;
  heroID?: number;
  /** The id of the hero or item. Lists need it as `itemID`. */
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

/** Makes one entry for each card. Heroes get a card each; items of the same entry share one. */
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

/** Adds up the entries of the same thing. */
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

/** The row of `drawBase` for draws from a camp. */
const campRow = 5;

/** The items that each draw from a camp gives in addition. */
function campExtras(): number[] {
  const extras = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, campRow)?.extraAwards);
  return extras.map(({ itemID }) => itemID);
}

/** Separates the cards in an answer of the server from the additional items. */
export function divided(drawn: readonly Drawn[], kind: number): { cards: Drawn[]; extras: Drawn[] } {
  const extras = isOfCamp(kind) ? campExtras() : undefined;
  const isCard = (record: Drawn) => (extras ? !extras.includes(record.ItemId) : isHero(record));
  return {
    cards: drawn.filter(isCard),
    extras: together(drawn.filter((record) => !isCard(record))),
  };
}

/** The cards of a draw that was repeated from its results. */
export function cardsOfReply(drawn: readonly Drawn[], kind: number): { cards: Drawn[]; extras: Drawn[] } {
  if (isOfCamp(kind) || [SUMMON_TYPE.HIGH_1, SUMMON_TYPE.HIGH_10].includes(kind)) return divided(drawn, kind);
  return { cards: drawn.filter(({ ItemType }) => ItemType !== currency), extras: [] };
}

/** The contents of some rows in a table of draws. */
export function cardsOfRows(table: "Draw" | "activity404Draw", ids: readonly number[]): Drawn[] {
  return ids.flatMap((id) => {
    const awards = readDropText(JsonTableMgr.getByKey(ConfigType[table], id)?.awards);
    return awards.map(({ type, itemID, count }) => ({ ItemType: type, ItemId: itemID, ItemCount: count }));
  });
}

export const chosenCards = (ids: readonly number[]) => cardsOfRows("activity404Draw", ids);
