import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemBagType } from "#declarations/items.ts";
import { BagData } from "#services/items/BagData.ts";
import { getEquipConfig, getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

const getShipinConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.itemShipin, id);

/** What the tables say of an item, for its tips. */
export class ItemTipsManger {
  private static readonly instance = new ItemTipsManger();

  static inst(): ItemTipsManger {
    return this.instance;
  }

  getBagItemConfinById = getItemConfig;

  getItemBagTypeById(id: number): number {
    return getItemConfig(id)?.bagtype ?? -1;
  }

  getUsetypeById(id: number): number {
    return Number(getItemConfig(id)?.usetype);
  }

  getItemOpenTypeById(id: number): number {
    return Number(getItemConfig(id)?.openType);
  }

  getUseWayById(id: number): number | undefined {
    return getItemConfig(id)?.useway;
  }

  getNameById(id: number): string {
    return getItemConfig(id)?.name ?? "";
  }

  getTextById(id: number): string | undefined {
    return getItemConfig(id)?.text;
  }

  // Equipment and cores

  getItemEquipAttrById(id: number) {
    const row = getEquipConfig(id);
    return row && MyData.getAttrArr2(row.attrAdd);
  }

  isSuit(id: number): boolean {
    return this.getItemBagTypeById(id) === ItemBagType.EQUIP && Boolean(getEquipConfig(id)?.set);
  }

  getItemShipinAttrById(id: number): Record<number, number> | undefined {
    return getShipinConfig(id)?.attr1;
  }

  /** What a core gives heroes of its camp besides. */
  getItemShipinAppendAttrById(id: number): string | undefined {
    return getShipinConfig(id)?.attr2;
  }

  getItemShipinRaceById(id: number): number {
    return getShipinConfig(id)?.race ?? 0;
  }

  // Pieces of heroes

  /** Whether the pieces are those of one hero; behind the camp stands the hero's number, "00" for a random one. */
  isHero(id: number): boolean {
    const isPiece = this.getItemBagTypeById(id) === ItemBagType.CARD_DEBRIS;
    return isPiece && id > 110_000 && id <= 190_000 && String(id).slice(4, 6) !== "00";
  }

  getHeroID(id: number): number {
    return this.isHero(id) ? Number(getItemConfig(id)!.containInfo.split("_")[1] ?? 0) : 0;
  }

  /** Whether so many pieces make two heroes or more. */
  isMoreOnePiecehz(id: number, count: number): boolean {
    return count >= 2 * BagData.inst().GetPieceMaxNum(id);
  }

  // Ways: rows of `Jump`

  getItemWayById(id: number): number[] {
    return (getItemConfig(id)?.way ?? []).filter((way) => way);
  }

  getWayInfoyByWayId(way: number) {
    return JsonTableMgr.getByKey(ConfigType.Jump, way);
  }
}

register("ItemTipsManger", ItemTipsManger);
