import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TaskState } from "#declarations/tasks.ts";
import { net } from "#net/net.ts";
import type { ArtifactInfo, HPArtifactInfoSync } from "#schema/Artifact_proto.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { type Bonuses, bonusesIn } from "#services/attributes/bonuses.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

/** The number of super weapons. They can only be raised when all of them are unlocked. */
export const weaponCount = 5;
const beforeFirst = 999_999;
const [attack, life] = [201, 202];

/** A task that unlocks a weapon: the server's data about it, and its row in the table. */
export interface UnlockTask {
  sData: TaskData;
  cData: TableRow<"task">;
}

/** After these events the player may have unlocked a weapon or got materials, so the red dots are checked. */
const causes = [
  GameEvent.barrierDataResult,
  GameEvent.achievementTaskDataResult,
  GameEvent.remoteBattleDataResult,
  GameEvent.godWeaponSysDataResult,
  GameEvent.towerRewardResult,
  GameEvent.resourceResult,
  GameEvent.SORTTASKLIST_ALL,
];

/**
 * The service of the player's super weapons. Each weapon has a number, which starts at 1 and is the start of the keys
 * of its rows. It also has an id, which lineups and the server use. The weapons are unlocked one after the other.
 */
export class NewGodWeaponService extends BaseService {
  static get instance(): NewGodWeaponService {
    return services.get(this);
  }

  private readonly godWeapons: Record<number, ArtifactInfo> = {};

  override onInit(): void {
    for (const cause of causes) EventMgr.addEventListener(cause, this.checekGodWeaponRed, this);
  }

  // Tables

  getunLockConfigById = (weapon: number) => JsonTableMgr.getByKey(ConfigType.artifactUnLock, weapon);
  getLevelConfigById = (key: number) => JsonTableMgr.getByKey(ConfigType.artifactUp, key);
  getSkillConfigById = (key: number) => JsonTableMgr.getByKey(ConfigType.artifactSkillUp, key);
  getRefineConfigById = (key: number) => JsonTableMgr.getByKey(ConfigType.artifactRefineUp, key);

  getGodWeaponList(): readonly TableRow<"artifactUnLock">[] {
    const rows = JsonTableMgr.getList(ConfigType.artifactUnLock) ?? [];
    return this.getUnLockGodWeaponsCount() >= weaponCount ? rows : rows.slice(0, weaponCount);
  }

  /** Converts an id to a number, or a number to an id. */
  convertsId(value: number | string): number | undefined {
    const id = Number(value);
    if (id >= 1 && id <= weaponCount) return beforeFirst + id;
    const number = id - beforeFirst;
    return number >= 1 && number <= weaponCount ? number : undefined;
  }

  getGodWeaponAttrsByLevel(weapon: number, level: number): Bonuses {
    return bonusesIn(this.getLevelConfigById(10_000 * weapon + level)?.extraAttrAdd);
  }

  getGodWeaponAttrByLevel(weapon: number, level: number): { atk: number; hp: number } {
    const attributes = this.getGodWeaponAttrsByLevel(weapon, level);
    const valueOf = (type: number) => attributes.find(({ attrType }) => attrType === type)?.attrValue ?? 0;
    return { atk: valueOf(attack), hp: valueOf(life) };
  }

  /** The levels of a weapon's skill that add attributes to all heroes. */
  getGodWeaponSkillAttrById(weapon: number): TableRow<"artifactSkillUp">[] {
    const rows = JsonTableMgr.getList(ConfigType.artifactSkillUp) ?? [];
    return rows.filter(
      ({ id, extraAttrAdd }) => Math.floor(id / 1000) === weapon && String(extraAttrAdd) !== "0",
    );
  }

  getGodWeaponLevelNeedExp(key: number): number | undefined {
    return this.getLevelConfigById(key)?.exp;
  }

  // The player's weapons

  getGodWeapons(): Readonly<Record<number, ArtifactInfo>> {
    return this.godWeapons;
  }

  getGodWeaponsById(weapon: number): ArtifactInfo | undefined {
    return this.godWeapons[weapon];
  }

  getUnLockGodWeaponsCount(): number {
    return Object.keys(this.godWeapons).length;
  }

  updateGodWeapon({ artifactInfo }: HPArtifactInfoSync): void {
    for (const weapon of artifactInfo) this.godWeapons[weapon.Id] = weapon;
  }

  getUnlockTaskByGodWeaponId(weapon: number): UnlockTask[] {
    const ids = this.getunLockConfigById(weapon)?.unlockTaskIds.split("_").map(Number) ?? [];
    return ids.flatMap((id) => {
      const sData: TaskData | null = MyData.getTaskDataById(id);
      const cData = JsonTableMgr.getByKey(ConfigType.task, id);
      return sData && cData ? { sData, cData } : [];
    });
  }

  // Requests. The changes arrive as pushes

  onGodWeaponUpgrade(weapon: number, type: number): void {
    net.artifactUp(weapon, type);
  }

  onGodWeaponSkillUpgrade(weapon: number): void {
    net.artifactSkillUp(weapon);
  }

  onGodWeaponRefineUpgrade(weapon: number): void {
    net.artifactRefineUp(weapon);
  }

  // Red dots

  checekGodWeaponRed(): void {
    this.checkTaskRed();
    if (this.getUnLockGodWeaponsCount() < weaponCount) return;
    this.checkLevelUpRed();
    this.checkSkillUpRed();
    this.checkRefineUpRed();
  }

  /** Turned on while a task of the next weapon has a reward to claim. */
  checkTaskRed(): void {
    const unlocked = this.getUnLockGodWeaponsCount();
    for (let weapon = 1; weapon <= Math.min(unlocked, weaponCount); weapon++)
      RedMgr.updateValue(`V_GODWEAPON_${weapon}`, false);
    if (unlocked >= weaponCount) return;
    const tasks = this.getUnlockTaskByGodWeaponId(beforeFirst + unlocked + 1);
    const isLit = tasks.some(({ sData }) => sData.state === TaskState.finished);
    RedMgr.updateValue(`V_GODWEAPON_${unlocked + 1}`, isLit);
  }

  // The red dots for levels, skills and refinements only depend on the first weapon.
  private get first(): ArtifactInfo | undefined {
    return this.godWeapons[beforeFirst + 1];
  }

  private checkLevelUpRed(): void {
    if (!this.first) return;
    RedMgr.updateValue("V_GODWEAPON_INFO", canPay(this.getLevelConfigById(this.first.levelId)));
  }

  private checkSkillUpRed(): void {
    if (!this.first) return;
    const row = this.getSkillConfigById(this.first.skillId);
    const level = Number(this.getLevelConfigById(this.first.levelId)?.lv ?? 0);
    RedMgr.updateValue("V_GODWEAPON_SKILL", !!row && level >= row.limitLv && canPay(row));
  }

  private checkRefineUpRed(): void {
    if (!this.first) return;
    RedMgr.updateValue("V_GODWEAPON_REFINE", canPay(this.getRefineConfigById(this.first.refineId)));
  }
}

/** Whether there is a next level, and the player can pay for it. */
function canPay(row: { readonly cost: string } | undefined): boolean {
  const price = readDropText(row?.cost);
  return (
    price.length > 0 && price.every(({ itemID, count }) => BagService.instance.checkEnough(itemID, count))
  );
}

register("NewGodWeaponService", NewGodWeaponService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NewGodWeaponService: typeof NewGodWeaponService;
  }
}
