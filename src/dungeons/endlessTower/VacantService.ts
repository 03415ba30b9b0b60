/*
 * Connects the endless tower with the server: it sends the requests, passes fights and offered
 * buffs on to its TowerRun, and works out which floor rewards are due. The run calls back through
 * requestGetSkill when it needs new buffs, and goOn tells it that a replay has ended. Rewards are
 * derived from tables and from the tower state in MyData, which this class reads but doesn't
 * change. The red dot is computed anew from the same state each time that state is announced.
 */
import type { EndlessTowerReachRewardRow } from "#assets/tables/endlessTowerReachReward.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { driver } from "#battle/fights/challenge.ts";
import type { FightStartInfo } from "#battle/fights/records.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TowerRun } from "./TowerRun.ts";

/** A player whose recorded fight can be watched. */
export interface TowerRecord {
  id: number;
  nickname: string;
  header: number;
  level: number;
  picframeID: number;
}

/** The states in `MyData.endlessState`, for the rewards of floors. */
enum Reached {
  waiting,
  taken,
  notToday,
}

const redDot = "V_COPY_7";
const parts = [1, 2, 3];

/** The requests of the endless tower, and the rewards for reached floors. */
export class VacantService extends BaseService {
  static get ins(): VacantService {
    return services.get(this);
  }

  private readonly run = new TowerRun(this);

  override onInit(): void {
    const { run } = this;
    const client = MyClient.inst;
    client.addListen(code.ENDLESS_TOWER_FIGHT_C, ({ params }) => run.take(params), this);
    client.addListen(code.ENDLESS_TOWER_SKILL_PUSH_S, ({ params }) => run.offer(params), this);
    EventMgr.addEventListener(GameEvent.INITENDLESSTOWER, this.checkVacaRed, this);
    EventMgr.addEventListener(GameEvent.VACANT_INFO, this.tellParts, this);
  }

  /**
   * One VACANT_INFO becomes six events: parts 1 to 3 for the bosses, then parts 1 to 3 for the
   * rewards.
   */
  private tellParts(): void {
    for (const event of [GameEvent.VACANT_BOSSINFO, GameEvent.VACANT_REWARDINFO])
      for (const part of parts) EventMgr.dispatch(event, part);
  }

  // The run

  /** Called when a fight of the run has ended. */
  goOn(last: FightStartInfo): void {
    this.run.goOn(last);
  }

  requestFight(): void {
    // Starting by hand ends the automatic choice, so the run asks for buffs again after the next
    // batch.
    this.run.isAuto = false;
    this.rpc(code.ENDLESS_TOWER_FIGHT_C, {});
  }

  /** Asks the server to offer some buffs. */
  requestGetSkill(): void {
    this.rpc(code.ENDLESS_TOWER_GET_RAND_SKILL_C, {});
  }

  requestChooseSkill(skillId: number, isAuto: boolean): void {
    // Set before the request, so that the run already knows who chooses when the next batch has
    // been played.
    this.run.isAuto = isAuto;
    // TowerRun takes this loading sign away when the next batch begins.
    PreloadSystem.inst.showSmallLoading(true, MyData.loadingDelay);
    this.rpc(code.ENDLESS_TOWER_CHOOSE_SKILL_C, { skillId, isAutoChooseSkill: Number(isAuto) });
  }

  // Reached floors

  private get rewards(): readonly EndlessTowerReachRewardRow[] {
    return JsonTableMgr.getList(ConfigType.endlessTowerReachReward) ?? [];
  }

  /** The first reward above the floor whose reward was claimed last. */
  getNextReachReward(claimed: number): EndlessTowerReachRewardRow | undefined {
    // Takes the first match, so the table must be sorted by floor. With rewards at 5, 10 and 15
    // and floor 5 claimed, the result is 10; after 15 it is undefined.
    return this.rewards.find(({ floor }) => floor > claimed);
  }

  /**
   * With kind 1, the rewards that can be claimed. With kind 2, those of floors that the player has not reached today.
   */
  getTowerReachReward(kind: 1 | 2 = 1): EndlessTowerReachRewardRow[] {
    const state = kind === 1 ? Reached.waiting : Reached.notToday;
    // A reward without an entry in endlessState matches neither kind and is left out.
    return this.rewards.filter(({ id }) => MyData.endlessState[id] === state);
  }

  /** The floor whose reward can be claimed now, if any. */
  get claimable(): number | undefined {
    // Looks at the next reward alone, so rewards come due in order of floors. With rewards at 5,
    // 10 and 15, floor 5 claimed and 12 as the highest floor, 10 can be claimed; with 8 as the
    // highest, nothing can. Without tower data both numbers count as 0.
    const { ingAwardId = 0, highTowerId = 0 } = MyData.endLessTowerInfo ?? {};
    const next = this.getNextReachReward(ingAwardId);
    return next && next.floor <= highTowerId ? next.floor : undefined;
  }

  requestGetReward(floor: number): void {
    // The server gets the floor as `awardId`, not the id of the table row.
    this.rpc(code.ENDLESS_TOWER_REACH_AWARD_C, { awardId: floor });
  }

  checkVacaRed(): void {
    const isOpen = OpenService.instance.checkOpen(ModuleId.COPY_ENDLESS, false);
    // A false value matters as much as a true one, as it clears the dot after the last claim.
    RedMgr.updateValue(redDot, isOpen && this.claimable !== undefined);
  }

  // Recorded fights

  reqeustRecordList(
    route: number,
    stage: number,
    callback: (records: TowerRecord[]) => void,
    owner?: unknown,
  ): void {
    // `owner` becomes `this` in the callback, so a view can pass a plain method.
    this.question(NetConst.GW_CLIENT_QUERY_VACANT_TOP_REPORT, { route, stage }, null, ({ params }) =>
      callback.call(owner, params.jsonInfo),
    );
  }

  showRecord(id: number): void {
    const { VACANT, VACANT_RECORD: type } = FightTypeEnum;
    // A recorded fight has its own type but uses the scene of a normal tower fight. It brings no
    // drop, so watching it shows no rewards.
    const sceenConfig = driver().getBattleSceneConfig(VACANT);
    this.question(NetConst.GW_CLIENT_QUERY_VACANT_REPORT, { id }, null, ({ params }) =>
      driver().startFight({ type, report: params.jsonInfo, drop: null, sceenConfig }),
    );
  }
}
register("VacantService", VacantService);
declare module "#declarations/classes.ts" {
  interface Classes {
    VacantService: typeof VacantService;
  }
}
