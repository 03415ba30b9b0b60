import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { NewGodWeaponService, weaponCount } from "./NewGodWeaponService.ts";

/** The server's data in the player's record. */
interface WeaponState {
  activeCount: number;
  weaponCore?: {
    /** The levels of the cores, by their types. */
    alpha: { second: Record<number, number> };
    beta: { level: number };
  };
  [weapon: `weapon${number}`]: { skillLevel?: number } | undefined;
}

export type CoreRow = TableRow<"godWeaponCore">;

const requests = [NetConst.GW_CLIENT_GODWEAPON_CORE_UP, NetConst.Gw_CLIENT_GODWEAPON_CORE_BREAK] as const;
/** Whether a request is running. A second tap could pay the next price, or be refused at the end of a stage. */
const isUnderWay = () => requests.some((id) => MyClient.inst.underWay(id).length);

export const coreTypes = [1, 2, 3];
const [joint, beta] = [1, 2];

/**
 * The service of the cores above the super weapons. Each of the three cores has its own level, but they can only enter
 * the next stage together.
 */
export class GodWeaponService extends BaseService {
  static ins(): GodWeaponService {
    return services.get(this);
  }

  override onInit(): void {
    for (const cause of [GameEvent.godWeaponSysDataResult, GameEvent.resourceResult])
      EventMgr.addEventListener(cause, this.checkReds, this);
  }

  private get state(): WeaponState | undefined {
    return MyData.user?.json?.godWeaponSys;
  }

  // Tasks

  sendReciveTaskReward(taskType: number, taskId: number): void {
    if (!(taskId > 0)) return;
    net.TaskGetAward(taskType, taskId, () => {
      this.checkGodweaponTaskRed();
      EventMgr.dispatch(GameEvent.GODWEAPON_TASKRECIVE);
    });
  }

  checkGodweaponTaskRed(): void {
    NewGodWeaponService.instance.checkTaskRed();
  }

  getGodWeaponServerInfoById(weapon: number): { skillLevel?: number } | undefined {
    return this.state?.[`weapon${weapon}`];
  }

  getGodWeaponMaxSkillLevel(): number {
    const levels = Array.from(
      { length: weaponCount },
      (_, index) => this.getGodWeaponServerInfoById(index + 1)?.skillLevel ?? 0,
    );
    return Math.max(0, ...levels);
  }

  // Cores

  getCoreConfigBylevel(level: number): CoreRow | undefined {
    return JsonTableMgr.getByKey(ConfigType.godWeaponCore, level);
  }

  coreLevel(type: number): number {
    return this.state?.weaponCore?.alpha?.second?.[type] ?? 0;
  }

  get betaLevel(): number {
    return this.state?.weaponCore?.beta?.level ?? 0;
  }

  getCoreAttrByLevel(type: number, level: number): string {
    const attributes = this.getCoreConfigBylevel(level)?.attr1[type];
    return attributes ? Attribute.to(attributes).toString(":   ", true, true) : "";
  }

  getBetaAttrListByLevel(level: number): Attribute[] {
    return Attribute.list(this.getCoreConfigBylevel(level)?.attr2);
  }

  /** The last row of a stage. */
  getBetaConfigByLevel(stage: number): CoreRow | undefined {
    return JsonTableMgr.getList(ConfigType.godWeaponCore)?.find(
      ({ order, breakSign }) => order === stage && breakSign,
    );
  }

  /** Whether all cores are at the end of their stage and can enter the next one. */
  get isBreakDue(): boolean {
    return coreTypes.every((type) => this.getCoreConfigBylevel(this.coreLevel(type))?.breakSign);
  }

  /** Whether all cores have passed a stage of the beta core. Then it can follow them. */
  areCoresBeyond(stage: number): boolean {
    return coreTypes.every((type) => (this.getCoreConfigBylevel(this.coreLevel(type))?.order ?? 0) > stage);
  }

  sendLevelUpCore(type: number): void {
    if (!isUnderWay()) net.godWeaponCoreUp(type, this.onCores, this);
  }

  /** Kind 1 moves the three cores to the next stage, kind 2 raises the beta core. */
  sendBreakUpCore(kind: number): void {
    if (!isUnderWay()) net.godWeaponCoreBreak(kind, this.onCores, this);
  }

  breakCores = () => this.sendBreakUpCore(joint);
  raiseBeta = () => this.sendBreakUpCore(beta);

  private onCores(): void {
    EventMgr.dispatch(GameEvent.GODWEAPON_CORE_UPDATE);
    this.checkReds();
  }

  // Red dots

  private checkReds(): void {
    this.checkCoreRed();
    this.checkBetaRed();
  }

  checkCoreRed(): void {
    if (!this.state?.weaponCore || this.state.activeCount < weaponCount) return;
    for (const type of coreTypes) RedMgr.updateValue(`V_CORE_${type}`, this.canRaise(type));
  }

  private canRaise(type: number): boolean {
    const level = this.coreLevel(type);
    const row = this.getCoreConfigBylevel(level);
    if (!row || !this.getCoreConfigBylevel(row.level + 1)) return false;
    const isHeldBack = row.breakSign && coreTypes.some((other) => this.coreLevel(other) < level);
    return !isHeldBack && RedData.checkCostEnough(row.cost1);
  }

  checkBetaRed(): void {
    if (!this.state?.weaponCore) return;
    const price = this.getBetaConfigByLevel(this.betaLevel)?.cost2 ?? [];
    const isLit =
      this.areCoresBeyond(this.betaLevel) && price.length > 0 && RedData.checkCostEnough([price[0]!]);
    RedMgr.updateValue("V_BETA", isLit);
  }
}

register("GodWeaponService", GodWeaponService);
declare module "#declarations/classes.ts" {
  interface Classes {
    GodWeaponService: typeof GodWeaponService;
  }
}
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    godWeaponSys?: WeaponState;
  }
}
