import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemBagType } from "#declarations/items.ts";
import { BagData } from "#services/items/BagData.ts";
import { getEquipConfig, getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

const getShipinConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.itemShipin, id);

/** Looks up items in the tables, for their tips. */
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

  /** The additional bonus of a core for heroes of its camp. */
  getItemShipinAppendAttrById(id: number): string | undefined {
    return getShipinConfig(id)?.attr2;
  }

  getItemShipinRaceById(id: number): number {
    return getShipinConfig(id)?.race ?? 0;
  }

  // Pieces of heroes

  /**
   * Whether the pieces belong to a certain hero. The camp in the id is followed by the hero's number, or "00" for a
   * random hero.
   */
  isHero(id: number): boolean {
    const isPiece = this.getItemBagTypeById(id) === ItemBagType.CARD_DEBRIS;
    return isPiece && id > 110_000 && id <= 190_000 && String(id).slice(4, 6) !== "00";
  }

  getHeroID(id: number): number {
    return this.isHero(id) ? Number(getItemConfig(id)!.containInfo.split("_")[1] ?? 0) : 0;
  }

  /** Whether this many pieces are enough for two or more heroes. */
  isMoreOnePiecehz(id: number, count: number): boolean {
    return count >= 2 * BagData.inst().GetPieceMaxNum(id);
  }

  // Places to get an item: rows of `Jump`

  getItemWayById(id: number): number[] {
    return (getItemConfig(id)?.way ?? []).filter((way) => way);
  }

  getWayInfoyByWayId(way: number) {
    return JsonTableMgr.getByKey(ConfigType.Jump, way);
  }
}

register("ItemTipsManger", ItemTipsManger);
