import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { type QualityType, ShowItemType } from "#declarations/items.ts";
import { kindOf, type ShownItem } from "#home/cells/showItems.ts";
import { getHeroConfig, getItemConfig } from "#services/items/itemTables.ts";
import type { RewardMap } from "#services/items/rewards.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";

/** What was gained: a list, or counts by kind and id. The bonus of a month card is a second map next to the first. */
export type Rewards = readonly Gain[] | RewardMap | MonthCardRewards;

interface Gain {
  type: number;
  id: number;
  num: number;
}

interface MonthCardRewards {
  dropType: 3;
  1: RewardMap;
  2: RewardMap;
}

export interface RewardCell extends ShownItem {
  /** Whether this is the bonus of a month card. */
  isMonth?: boolean;
}

/** Short numbers for kinds, which older rewards use. */
enum Kind {
  medal = 4,
  bloodEquipment = 6,
}

const isMonthCard = (rewards: object): rewards is MonthCardRewards =>
  "dropType" in rewards && rewards.dropType === 3;

/** The cells for a reward. Lists keep their order; counts are sorted by value, the most precious first. */
export function cellsOf(rewards: Rewards | null | undefined): RewardCell[] {
  if (!rewards) return [];
  if (Array.isArray(rewards))
    return (rewards as readonly Gain[]).flatMap(({ type, id, num }) => cellsFor(type, id, num));
  const cells = isMonthCard(rewards)
    ? [...cellsIn(rewards[1]), ...cellsIn(rewards[2]).map((cell) => ({ ...cell, isMonth: true }))]
    : cellsIn(rewards as RewardMap);
  return cells.sort(byWorth);
}

function cellsIn(rewards: RewardMap | null | undefined): RewardCell[] {
  return Object.entries(rewards ?? {}).flatMap(([type, counts]) =>
    Number(type)
      ? Object.entries(counts).flatMap(([id, count]) => cellsFor(Number(type), Number(id), Number(count)))
      : [],
  );
}

const repeated = (count: number, cell: RewardCell) => Array.from({ length: count }, () => ({ ...cell }));

function cellsFor(type: number, id: number, count: number): RewardCell[] {
  if (kindOf(type) === ShowItemType.ItemType_3 && count > 1)
    return repeated(count, { type, itemID: id, count: 1 });
  if (type === Kind.medal) return medals(id, count);
  if (type === Kind.bloodEquipment) {
    const data = bloodEquipment().getBloodEquip(id);
    return data ? [{ type, itemID: data.equipmentId, data }] : [];
  }
  return [{ type, itemID: id, count }];
}

function medals(uniqueid: number, count: number): RewardCell[] {
  const medal = serviceNamed("MedalService").getMedal(uniqueid);
  if (!medal) return [];
  const { id } = medal.data;
  const cell = (level: number): RewardCell => ({
    type: Kind.medal,
    itemID: id,
    data: { id, level, uniqueid },
  });
  return count > 1 ? repeated(count, cell(1)) : [cell(count)];
}

const bloodEquipment = () => classNamed("BloodWeaponData");

/** The column `color` for a gained thing; 0 if it is in no table. */
function colorOf({ type, itemID }: RewardCell): number {
  switch (kindOf(type)) {
    case ShowItemType.ItemType_3:
    case ShowItemType.ItemType_6:
      return (getHeroConfig(itemID)?.color ?? -1) + 1;
    case ShowItemType.ItemType_4:
      return JsonTableMgr.getByKey(ConfigType.medal, itemID)?.color ?? 0;
  }
  return getItemConfig(itemID)?.color ?? 0;
}

/** The quality for the frame of a cell. Except for medals, the tables count it from 1. */
export function qualityOf(cell: RewardCell): QualityType {
  return colorOf(cell) - (kindOf(cell.type) === ShowItemType.ItemType_4 ? 0 : 1);
}

function byWorth(a: RewardCell, b: RewardCell): number {
  const [first, second] = [colorOf(a), colorOf(b)];
  return first && second ? second - first || b.itemID - a.itemID : 0;
}
