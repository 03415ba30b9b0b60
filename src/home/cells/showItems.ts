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

/** An entry of a reward, a cost or the bag as item cells take it. */
export interface ShownItem extends Omit<ShowItem, "count"> {
  count?: number;
  /** The light around the cell, where it is not that of the item. */
  effect?: number;
  /** The star of a hero, where it is not the first one. */
  cardStar?: number;
  /** The level of a hero, and the id of the player's own one. */
  level?: number;
  id?: number | string;
  /** The player's own medal. */
  data?: unknown;
  /** A tap explains nothing. */
  hideTips?: boolean | number;
  /** The special item that this is. */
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

/** Which cell shows a kind, and what that is given. Any other kind is an item. */
const ways: Readonly<Record<number, Way>> = {
  [ItemType_1]: [ResourceItemRender, plain],
  [ItemType_2]: [EquipItemRender, plain],
  [ItemType_3]: [CardItemRender2, (item) => heroOf(item, item.cardStar)],
  [ItemType_4]: [MedalItemRender, plain],
  [ItemType_5]: [BloodWeaponItemRender, bloodEquipment],
  [ItemType_6]: [CardItemRender2, (item) => ({ ...heroOf(item, item.count), count: 1 })],
  [ItemType_7]: [EquipItemRender, ({ itemID, uuid }) => ({ itemID, uuid })],
};

/** Some rewards name their kinds by short numbers. */
const shortKinds: Readonly<Record<number, ShowItemType>> = {
  1: ItemType_2,
  2: ItemType_3,
  3: ItemType_1,
  4: ItemType_4,
  6: ItemType_5,
};

export const kindOf = (type: number): ShowItemType => shortKinds[type] ?? type;

/** A hero as the player owns it, or as it stands in a lineup. */
const isWholeHero = (item: object) =>
  ("heroID" in item && "battlePower" in item) || ("defId" in item && "power" in item);

export function wayOf(item: ShownItem): Way {
  if (isWholeHero(item)) return [CardItemRender2, (hero) => hero];
  return ways[kindOf(item.type)] ?? [EquipItemRender, (other) => other];
}
