import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemBagType, ItemUseType, ShowItemType } from "#declarations/items.ts";
import type { ItemInfo } from "#schema/Item_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { BagService } from "./BagService.ts";
import { getEquipConfig, getHeroConfig, getItemConfig, getPieceConfig } from "./itemTables.ts";

/** An item and its index in the list. */
type HeldItem = [index: number, item: ItemInfo];

/** The content of the bag by tabs, and look-ups of items in the tables. */
export class BagData {
  private static readonly instance = new BagData();

  /** The kinds of items in the bag, and the former names of its tabs. */
  static readonly BAGTYPE = [
    ItemBagType.EQUIP,
    ItemBagType.ITEM,
    ItemBagType.CARD_DEBRIS,
    ItemBagType.CARRIER,
  ];
  static get BAGNAME(): string[] {
    return [261, 262, 263, 264].map((id) => lang(id));
  }

  static inst(): BagData {
    return this.instance;
  }

  GetItemByType(bagType: number): HeldItem[] {
    const items = BagService.instance.getItems().map((item, index): HeldItem => [index, item]);
    return items.filter(([, { itemID }]) => getItemConfig(itemID)?.bagtype === bagType);
  }

  /** The sorted items of a tab. With color tab 0 all colours, otherwise only one. */
  GetItemGroupInfoByIndex(colorTab: number, bagIndex: number): HeldItem[] {
    return this.GetItemByType(bagIndex + 1)
      .filter(([, { itemID }]) => !colorTab || getItemConfig(itemID)!.color === colorTab - 1)
      .sort(this.GroupSort);
  }

  GroupSort([, a]: HeldItem, [, b]: HeldItem): number {
    const [first, second] = [getItemConfig(a.itemID)!, getItemConfig(b.itemID)!];
    return second.color - first.color || second.star - first.star || a.itemID - b.itemID;
  }

  /** Better books come first. */
  bookSort(a: { itemID: number }, b: { itemID: number }): number {
    return getItemConfig(b.itemID)!.color - getItemConfig(a.itemID)!.color || a.itemID - b.itemID;
  }

  /** How many pieces are needed for a hero. */
  GetPieceMaxNum(piece: number): number {
    return parseInt(getItemConfig(piece)?.containInfo ?? "0");
  }

  GetBagtypeById(id: number): number | undefined {
    return getItemConfig(id)?.bagtype;
  }

  getBagTypeById = this.GetBagtypeById;

  GetitemMoneyById(id: number): number | undefined {
    return getItemConfig(id)?.sales;
  }

  GetColorById(id: number): number | undefined {
    return getItemConfig(id)?.color;
  }

  GetNameById(id: number): string | undefined {
    return getItemConfig(id)?.name;
  }

  GetIconById(id: number): string | undefined {
    return getItemConfig(id)?.img;
  }

  /** The star of a piece of equipment, of a core, or of the hero that is made from pieces. */
  GetStarById(id: number): number | undefined {
    const row = getItemConfig(id);
    if (row?.bagtype === ItemBagType.EQUIP) return getEquipConfig(id)?.star;
    const isCore = row?.bagtype === ItemBagType.CARRIER && row.usetype !== ItemUseType.CARRIER_COMPOUND;
    return isCore ? JsonTableMgr.getByKey(ConfigType.itemShipin, id)?.star : getPieceConfig(id)?.star;
  }

  /** The camp of the hero that is made from pieces. */
  isOnlyRacePiece(id: number): number | undefined {
    return getPieceConfig(id)?.race;
  }

  GetNameByTYPEandID(type: number, id: number): string {
    const names: Record<number, () => string | undefined> = {
      [ShowItemType.ItemType_1]: () => this.GetNameById(id),
      [ShowItemType.ItemType_2]: () => this.GetNameById(id),
      [ShowItemType.ItemType_8]: () => this.GetNameById(id),
      [ShowItemType.ItemType_3]: () => getHeroConfig(id)?.name,
      [ShowItemType.ItemType_4]: () => JsonTableMgr.getByKey(ConfigType.rune, id)?.name,
    };
    return names[type]?.() ?? "";
  }

  /** The suit of a piece of equipment, 0 for none. */
  GetTaozhuangIdById(id: number): number | undefined {
    return getEquipConfig(id)?.set;
  }

  GetSuitInfoByTzID(suit: number) {
    const row = JsonTableMgr.getByKey(ConfigType.equipSuit, suit);
    return row && { name: row.name, attrList: MyData.getAttrArr(row.attr) };
  }

  // Currencies

  GetResourceIcon(id: number): string | undefined {
    return getResourceConfig(id)?.icon;
  }

  GetResourceColor(id: number): number | undefined {
    return getResourceConfig(id)?.color;
  }

  GetResourceText(id: number): string | undefined {
    return getResourceConfig(id)?.text;
  }

  GetResourceName(id: number): string | undefined {
    return getResourceConfig(id)?.name;
  }
}

const getResourceConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.Resource, id);

register("BagData", BagData);
declare module "#declarations/classes.ts" {
  interface Classes {
    BagData: typeof BagData;
  }
}
