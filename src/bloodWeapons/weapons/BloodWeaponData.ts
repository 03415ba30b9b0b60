import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import type { Bonuses } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { BloodWeaponService } from "./BloodWeaponService.ts";
import { attributeSums } from "./worn.ts";

/** A blood weapon of the older kind. */
interface OlderWeapon {
  id: number;
  /** The id in the table `bloodEquip`. */
  equipmentId: number;
  /** The hero that wears it, or 0. */
  cardId: number;
  level: number;
  strangeLevel: number;
  /** The values by attribute. May also be a JSON text. */
  jsonAttrList: string | Record<string, number>;
  score?: number;
}

type Attributes = { id: number; value: number }[];

const wornBy = (hero: number | string) =>
  [...BloodWeaponService.instance.equips.values()].filter(({ cardId }) => cardId === String(hero));

/**
 * The blood weapons of the older kind, which only an older message contains. Also knows the room in the bag for both
 * kinds.
 */
export class BloodWeaponData {
  static bloodEquipsAll: OlderWeapon[] = [];
  static bloodEquipsAllMap: Record<number, OlderWeapon> = {};
  static bloodEquipsBag: OlderWeapon[] = [];
  private static room = 0;

  // The bag

  static get maxBagCount(): number {
    this.room ||= Number(JsonTableMgr.getByKey(ConfigType.common, Enumcommon.ID_2802)?.common);
    return this.room;
  }

  static checkBagCountIsEnough(count = 0, isTold = false): boolean {
    const stored = this.bloodEquipsBag.length + BloodWeaponService.instance.getEquipByUnDress().length;
    const left = this.maxBagCount - stored;
    const shown = `[color=${Color.dark.text_quality_red}]${Math.max(left, 0)}[/color]`;
    if (count > left && isTold) TipsViewSystem.show(lang(9121) + shown, true);
    return left >= count;
  }

  // The list of weapons

  static getBloodEquip(id: number): OlderWeapon | undefined {
    return this.bloodEquipsAllMap[id];
  }

  static updateBloodEquip(weapon: OlderWeapon): void {
    weapon.score = this.getBloodScore(weapon);
    this.deleteFrom(this.bloodEquipsBag, weapon.id, weapon.cardId ? undefined : weapon);
    this.deleteFrom(this.bloodEquipsAll, weapon.id, weapon);
    this.bloodEquipsAllMap[weapon.id] = weapon;
  }

  static deleteBloodEquip({ id }: Pick<OlderWeapon, "id">): void {
    this.deleteFrom(this.bloodEquipsBag, id);
    this.deleteFrom(this.bloodEquipsAll, id);
    delete this.bloodEquipsAllMap[id];
  }

  /**
   * Removes a weapon from a list. If `other` is given, it gets the same position, or the last one if the weapon was
   * not found.
   */
  private static deleteFrom(list: OlderWeapon[], id: number, other?: OlderWeapon): void {
    const place = list.findIndex((weapon) => weapon.id === id);
    const others = other ? [other] : [];
    if (place < 0) list.push(...others);
    else list.splice(place, 1, ...others);
  }

  // Attributes and power

  static getBloodBaseAttrs(equipmentId: number, level: number): Attributes {
    const row = JsonTableMgr.getByKey(ConfigType.bloodEquip, equipmentId);
    if (!row) return [];
    const growth = JsonTableMgr.getByKey(ConfigType.bloodEquipLevel, level)?.attr?.[row.color];
    const rise = 1 + (row.exAttr?.[AttributeIdType.BLOOD_ATTRS_UP] ?? 0) / 10_000;
    return Object.entries<number>(row.attr).map(([id, value]) => ({
      id: Number(id),
      value: value * (growth?.[Number(id)] ?? 1) * rise,
    }));
  }

  static getBloodTotalBaseAttrs(equipmentId: number, strangeLevel: number, level: number): Attributes {
    const growth = strangeLevel > 0 && JsonTableMgr.getByKey(ConfigType.bloodEquipStrength, strangeLevel);
    const factor: number = growth ? growth.growup : 1;
    return this.getBloodBaseAttrs(equipmentId, level).map(({ id, value }) => ({ id, value: value * factor }));
  }

  static getBloodScore(weapon: OlderWeapon | null | undefined): number {
    if (!weapon) return 0;
    const { equipmentId, strangeLevel, level } = weapon;
    if (typeof weapon.jsonAttrList === "string")
      weapon.jsonAttrList = JSON.parse(weapon.jsonAttrList || "{}");
    const own = Object.entries(weapon.jsonAttrList as Record<string, number>);
    const worth = (id: number | string, value: number) =>
      value * (JsonTableMgr.getByKey(ConfigType.attrType, id)?.coef ?? 0);
    const base = this.getBloodTotalBaseAttrs(equipmentId, strangeLevel, level);
    return Math.floor(
      base.reduce((sum, { id, value }) => sum + worth(id, value), 0) +
        own.reduce((sum, [id, value]) => sum + worth(id, value), 0),
    );
  }

  /** All blood weapons that a hero wears, of both kinds. */
  static getCardAllBloodWeaponScore(hero: number | string): number {
    const older = serviceNamed("CardService").getCardByID(String(hero))?.BLSystem?.equipments ?? [];
    return (
      older.reduce((sum, id) => sum + this.getBloodScore(this.getBloodEquip(id)), 0) +
      wornBy(hero).reduce((sum, { score }) => sum + score, 0)
    );
  }

  /** The total attributes of a hero's blood weapons. Percentages are in thousandths. */
  static getAllAttr(hero: number | string): Bonuses {
    return attributeSums(wornBy(hero));
  }
}
register("BloodWeaponData", BloodWeaponData);
declare module "#declarations/classes.ts" {
  interface Classes {
    BloodWeaponData: typeof BloodWeaponData;
  }
}
