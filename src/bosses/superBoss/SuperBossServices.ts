import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Reply, Values } from "#net/messages.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import type { Drop } from "#net/requests/rewards.ts";
import type { HPProfRankingListRet } from "#schema/ProfRank_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { SuperBossData } from "./SuperBossData.ts";

type Callback<Reply = object> = ((reply: Reply) => void) | null;

/** The things that the player can buy. */
export enum Purchase {
  power = 1,
  reset,
}

/** The requests of the super boss. The changes arrive as pushes, which `SuperBossData` stores. */
export class SuperBossServices extends BaseService {
  static ins(): SuperBossServices {
    return services.get(this);
  }

  /** Sends a request and passes the data of its answer to a callback. */
  private ask<Id extends NetConst>(
    id: Id,
    values: Values<Id>,
    callback?: Callback<Reply<Id>>,
    owner?: unknown,
  ): void {
    this.rpc(id, values, null, ({ params }) => callback?.call(owner, params));
  }

  refreshHero(): void {
    ignoreSecondTap();
    this.ask(NetConst.GW_CLIENT_SUPERBOSS_HIRE_REFRESH, {});
  }

  /** Positions start at 1. For a hire it is a position in the offer, otherwise one in the camp. */
  chooseHero(
    nOpt: SuperBossOptType,
    nHeroIndex: number,
    nBlSkillIndex: number,
    callback?: Callback,
    owner?: unknown,
  ): void {
    const values = { nOpt, nHeroIndex, nBlSkillIndex };
    this.ask(NetConst.GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT, values, callback, owner);
  }

  getReward(m_nStar: number, callback?: Callback, owner?: unknown): void {
    this.ask(NetConst.GW_CLIENT_SUPERBOSS_TOTAL_STAR_REWARD, { m_nStar }, callback, owner);
  }

  /** Difficulties start at 1. The answer has the rewards, and after them a blood suit if the sweep has found one. */
  sweepCopy(
    m_nCount: number,
    m_nMapId: number,
    m_nStageId: number,
    m_nDifficulty: number,
    callback?: Callback<{ jsonDrop: Drop | null }>,
    owner?: unknown,
  ): void {
    const values = { m_nCount, m_nMapId, m_nStageId, m_nDifficulty };
    const swept = (reply: { jsonDrop: Drop | null }) => {
      callback?.call(owner, reply);
      if (reply.jsonDrop) FairyGUI.open([WindowType.GainitemView, reply.jsonDrop]);
      if (SuperBossData.superBlood)
        EventMgr.addEventListener(GameEvent.CLOSE_GAIN_VIEW, this.offerSuit, this);
    };
    this.ask(NetConst.GW_CLIENT_SUPERBOSS_STAGE_SWEEP, values, swept);
  }

  private offerSuit(): void {
    EventMgr.removeEventListener(GameEvent.CLOSE_GAIN_VIEW, this.offerSuit, this);
    FairyGUI.open([WindowType.SuperBossBloodView, SuperBossData.superBlood]);
  }

  /** Requests the ranking of a stage. */
  getRank(ProfType: number, callback?: Callback<HPProfRankingListRet>, owner?: unknown): void {
    this.question(code.PROF_RANK_LIST_C, { ProfType }, null, ({ params }) => callback?.call(owner, params));
  }

  /** For a reset, the map and the stage must be given. */
  sendBuyPowerOrReset(
    m_nType: Purchase,
    m_nMapId = 0,
    m_nStageId = 0,
    callback?: Callback,
    owner?: unknown,
  ): void {
    ignoreSecondTap();
    this.ask(NetConst.GW_CLIENT_SUPERBOSS_BUY, { m_nType, m_nMapId, m_nStageId }, callback, owner);
  }
}
register("SuperBossServices", SuperBossServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    SuperBossServices: typeof SuperBossServices;
  }
}
