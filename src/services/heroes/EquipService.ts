/*
 * Turns an item id and a kind of slot into a record that a screen can show, with values read from
 * the static tables. `getEquip` keeps the record it has built for a type and id, while
 * `createEquip` builds a fresh one and does not store it. The other look-ups hand out table data
 * directly.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { EquipType } from "#declarations/items.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";

/** The content of an equipment slot, as it is shown. */
export interface Equip {
  itemID: number;
  /** The kind of slot. */
  type: EquipType;
  star?: number;
  icon?: string;
  name?: string;
  /** Only for chips. */
  color?: number;
}

export class EquipService extends BaseService {
  static get instance(): EquipService {
    return services.get(this);
  }

  private readonly equipCache = new Map<string, Equip>();

  get equipmentJsonData() {
    return ak.JsonTableMgr.get(ConfigType.equipment);
  }

  get equipSuitJsonData() {
    return ak.JsonTableMgr.get(ConfigType.equipSuit);
  }

  getEquipConfig(id: number) {
    return ak.JsonTableMgr.getByKey(ConfigType.equipment, id);
  }

  /** Each call with the same arguments returns the same record. */
  getEquip(type: EquipType, itemID: number): Equip {
    // The type belongs in the key because the same id gives a different record as a chip.
    const key = `${type}_${itemID}`;
    let equip = this.equipCache.get(key);
    if (!equip) this.equipCache.set(key, (equip = this.createEquip(type, itemID)));
    return equip;
  }

  createEquip(type: EquipType, itemID: number): Equip {
    const item = ak.JsonTableMgr.getByKey(ConfigType.item, itemID);
    // An id without an item row still gives a record, with star, icon and name undefined.
    const equip: Equip = { itemID, type, star: item?.star, icon: item?.img, name: item?.name };
    const chip = type === EquipType.gem ? ak.JsonTableMgr.getByKey(ConfigType.stone, itemID) : undefined;
    // The stone row replaces the item's icon and star; the name still comes from the item.
    if (chip) Object.assign(equip, { icon: chip.icon, color: chip.color, star: chip.star });
    return equip;
  }
}

register("EquipService", EquipService);
declare module "#declarations/classes.ts" {
  interface Classes {
    EquipService: typeof EquipService;
  }
}
