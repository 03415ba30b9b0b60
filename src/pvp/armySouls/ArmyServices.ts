import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { net } from "#net/net.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { ArmyData } from "./ArmyData.ts";
import { ownSouls } from "./souls.ts";
import { takeSupply, tellSupplies } from "./supplies.ts";

type Callback = () => void;

/** The requests about army souls. */
export class ArmyServices extends BaseService {
  static get instance(): ArmyServices {
    return services.get(this);
  }
  static get ins(): ArmyServices {
    return this.instance;
  }

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.ARMY_SOUL_OCCUPY_UP, this.followSeat, this);
    EventMgr.addEventListener(GameEvent.CLIENT_NEW_DAY_UPDATE, this.renewSupplies, this);
  }

  private renewSupplies(): void {
    net.getWorldBossDailyGet(tellSupplies);
  }

  /** Requests the data of the player's old and new seats after a change. */
  private followSeat(): void {
    const { soul } = ownSouls();
    if (soul) this.requestSoulData(ArmyData.preSoulId, soul);
  }

  requestSoulData(previous: number, current: number, callback?: Callback, owner?: unknown): void {
    const vecSoulID = [previous, current];
    this.question(NetConst.GW_CLIENT_QUERY_SOUL_PK_INFO, { vecSoulID }, null, ({ params }) => {
      ArmyData.parseArmyPlayerData(params.m_vecSoulPkInfo, true, previous, current);
      callback?.call(owner);
    });
  }

  /** Requests the holders of all seats. */
  getSoulInfo(callback?: Callback, owner?: unknown): void {
    this.question(NetConst.GW_CLIENT_QUERY_SOUL_PK_INFO, { vecSoulID: [] }, null, ({ params }) => {
      ArmyData.parseArmyPlayerData(params.m_vecSoulPkInfo);
      callback?.call(owner);
    });
  }

  soulLvUp(nSoulID: number, callback?: Callback, owner?: unknown): void {
    this.oneAtATime(NetConst.GW_CLIENT_SOUL_PK_UPLELVL, { nSoulID }, null, () => callback?.call(owner));
  }

  soulChange(mainItem: number, count: number, callback?: Callback, owner?: unknown): void {
    const values = { mainItem, count };
    this.oneAtATime(NetConst.GW_CLIENT_ARMYSOUL_ITEM_EXCHANGE, values, null, () => callback?.call(owner));
  }

  getSoulReward(nSoulID: number, callback?: Callback, owner?: unknown): void {
    this.oneAtATime(NetConst.GW_CLIENT_SOUL_REWARD, { nSoulID }, null, () => callback?.call(owner));
  }

  /** The first method takes a supply during its hours, the second one after them. */
  getArmyDailyReward(supplyId: number): void {
    this.oneAtATime(code.WORLD_BOSS_SUPPLY_DRAW_C, { supplyId }, null, () => takeSupply(supplyId));
  }

  getArmyDailyReward2(supplyId: number): void {
    this.oneAtATime(code.WORLD_BOSS_SUPPLY_REDRAW_C, { supplyId }, null, () => takeSupply(supplyId));
  }
}
register("ArmyServices", ArmyServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    ArmyServices: typeof ArmyServices;
  }
}
