import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { BloodWeaponItemRender } from "./BloodWeaponItemRender.ts";
import { CardItemRender2 } from "./CardItemRender2.ts";
import { EquipItemRender } from "./EquipItemRender.ts";
import { MedalItemRender } from "./MedalItemRender.ts";
import { ResourceItemRender } from "./ResourceItemRender.ts";

const { ItemType_1, ItemType_2, ItemType_3, ItemType_4, ItemType_5, ItemType_6, ItemType_7 } = ShowItemType;

/** An entry of a reward, a cost or the bag, in the form for item cells. */
export interface ShownItem extends Omit<ShowItem, "count"> {
  count?: number;
  /** The light around the cell, if it is not the item's own. */
  effect?: number;
  /** The star of a hero, if it is not the first one. */
  cardStar?: number;
  /** The level of a hero, and the id if the player owns it. */
  level?: number;
  id?: number | string;
  /** The record, if it is the player's own medal. */
  data?: unknown;
  /** Whether a tap shows no tips. */
  hideTips?: boolean | number;
  /** The identity of a special item. */
  uuid?: string;
}

type RenderClass = new (component?: any) => GListItemRender;
type Way = readonly [render: RenderClass, recordOf: (item: ShownItem) => unknown];

function heroOf({ itemID, count }: ShownItem, star?: number) {
  const row = getConfigByDefId(itemID);
  return { defId: itemID, heroID: itemID, star: star || row?.initStar, camp: row?.camp, count };
}

function bloodEquipment({ itemID, count }: ShownItem) {
  const { icon, star } = JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, itemID) ?? {};
  return { equipmentId: itemID, icon, star, count };
}

const plain = ({ itemID, count }: ShownItem) => ({ itemID, star: 0, count });

/** The cell for each kind of entry, and its data. All other kinds are shown as items. */
const ways: Readonly<Record<number, Way>> = {
  [ItemType_1]: [ResourceItemRender, plain],
  [ItemType_2]: [EquipItemRender, plain],
  [ItemType_3]: [CardItemRender2, (item) => heroOf(item, item.cardStar)],
  [ItemType_4]: [MedalItemRender, plain],
  [ItemType_5]: [BloodWeaponItemRender, bloodEquipment],
  [ItemType_6]: [CardItemRender2, (item) => ({ ...heroOf(item, item.count), count: 1 })],
  [ItemType_7]: [EquipItemRender, ({ itemID, uuid }) => ({ itemID, uuid })],
};

/** Some rewards use short numbers for the kinds. */
const shortKinds: Readonly<Record<number, ShowItemType>> = {
  1: ItemType_2,
  2: ItemType_3,
  3: ItemType_1,
  4: ItemType_4,
  6: ItemType_5,
};

export const kindOf = (type: number): ShowItemType => shortKinds[type] ?? type;

/** Whether it is the record of an owned hero, or of a hero in a lineup. */
const isWholeHero = (item: object) =>
  ("heroID" in item && "battlePower" in item) || ("defId" in item && "power" in item);

export function wayOf(item: ShownItem): Way {
  if (isWholeHero(item)) return [CardItemRender2, (hero) => hero];
  return ways[kindOf(item.type)] ?? [EquipItemRender, (other) => other];
}
