import type { BloodSummonRow } from "#assets/tables/bloodSummon.ts";
import type { OwnedBloodEquip, ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import type {
  BloodEquipData,
  HPBloodEquipDressRet,
  HPBloodEquipRefineRet,
} from "#schema/BloodEquip_proto.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { services } from "#shell/start/services.ts";
import { sortPos, sortQuality, sortStar, sortSuit } from "./orders.ts";
import { ownedRecord, shownRecord } from "./records.ts";

/** The event after a change of the refined attributes. */
export const refineChanged = "BloodEquipRefineDataChanged";

/** The two operations of the request to wear a blood weapon. */
export enum Dress {
  wear = 1,
  takeOff,
}

/** The service of the player's blood weapons. It sends the requests to wear, refine and summon them. */
export class BloodWeaponService extends BaseService {
  static get instance(): BloodWeaponService {
    return services.get(this);
  }

  static sortSuit = sortSuit;
  static sortPos = sortPos;
  static sortStar = sortStar;
  static sortQuality = sortQuality;
  static sortSelectedPosition = sortSuit;

  readonly equips = new Map<string, OwnedBloodEquip>();
  /** The hero whose weapons are being changed. The hero's window sets it. */
  selectedCard: NewCardData | null = null;

  // The weapons

  /** Stores data of weapons from the server. Weapons that it doesn't contain stay. */
  updateBloodEquips(equips: readonly BloodEquipData[], isNew: 0 | 1): void {
    for (const equip of equips) {
      const record = ownedRecord(equip, isNew);
      if (record) this.equips.set(record.id, record);
    }
  }

  getEquipById(id: string): OwnedBloodEquip | undefined {
    return this.equips.get(id);
  }

  /** The weapons that no hero wears, for a part or for all parts with 0. */
  getEquipByUnDress(part = 0): OwnedBloodEquip[] {
    return [...this.equips.values()].filter((equip) => !equip.cardId && (part === 0 || equip.part === part));
  }

  setEquipsNewById(id: string): void {
    const equip = this.getEquipById(id);
    if (equip) equip.isNew = 0;
  }

  getBloodDataToView(id: number, viewType?: number): ShownBloodEquip | undefined {
    return shownRecord(id, viewType);
  }

  // The rules

  getBloodConfig() {
    return JsonTableMgr.getList(ConfigType.bloodConfig)![0]!;
  }

  getBloodQualityName(quality: number): string {
    return this.getBloodConfig().qualityName.split(",")[quality - 1] ?? "";
  }

  getLockAttrCost(count: number): number {
    return Number(this.getBloodConfig().lockPrice.split(",")[count - 1]);
  }

  getUnLockPlayerLevel(): number {
    return Number(this.getBloodConfig().unlockLv);
  }

  getUnLoackCardStarLevel(): number {
    return Number(this.getBloodConfig().cardStarLimit);
  }

  // Requests. Their results are stored before the events about them

  onBloodEquipDress(bloodEquipId: string, cardId: string, type: Dress): void {
    this.rpc(code.BLOOD_EQUIP_DRESS_C, { bloodEquipId, cardId, type });
  }

  onBloodEquipDressRet({ onBloodEquipId, cardId, type }: HPBloodEquipDressRet): void {
    const equip = this.getEquipById(onBloodEquipId);
    if (equip) equip.cardId = type === Dress.wear ? cardId : "";
  }

  /** Refines a weapon. The attributes at the positions in `lockedPoses` are kept. */
  onBloodEquipRefine(bloodEquipId: string, lockedPoses: readonly number[]): void {
    ignoreSecondTap();
    this.oneAtATime(code.BLOOD_EQUIP_REFINE_C, { bloodEquipId, lockedPoses });
  }

  onBloodEquipRefineSave(bloodEquipId: string): void {
    this.oneAtATime(code.BLOOD_EQUIP_REFINE_SAVE_C, { bloodEquipId });
  }

  onBloodEquipRefineRet({ bloodEquipId, refineData }: HPBloodEquipRefineRet): void {
    const equip = this.getEquipById(bloodEquipId);
    if (!equip) return;
    equip.refineData = refineData;
    EventMgr.dispatch(refineChanged);
  }

  // The summon

  /**
   * Summons blood weapons, or sends the player's wishes. `wishes` contains a row of `draw` for each place, like
   * "13003,0,0,0".
   */
  onBloodWeaponDraw(drawType: number, count: number, wishes = ""): void {
    const isWish = drawType === DrawType.GOD_EQUIP_CHOOSE;
    if (!isWish && drawType !== DrawType.GOD_EQUIP) return;
    if (isWish && !wishes) return;
    const cardId = isWish ? wishes : "";
    ignoreSecondTap();
    this.rpc(code.DRAW_C, { drawType, isFree: 0, isTen: count >= 10 ? 1 : 0, campId: 0, cardId });
  }

  getBloodSummonCfgByDrawId(drawId: number): BloodSummonRow | undefined {
    return JsonTableMgr.getList(ConfigType.bloodSummon)?.find((row) => row.drawId === drawId);
  }
}
register("BloodWeaponService", BloodWeaponService);
declare module "#declarations/classes.ts" {
  interface Classes {
    BloodWeaponService: typeof BloodWeaponService;
  }
}
