/*
 * Sends the requests of a run and writes the answers into the state inherited from SpaceCopyRun,
 * which the windows read again when an event tells them to redraw. Complete run data passes
 * through updateData, while fights and poison join the same path at takeState, so a beaten monster
 * leads to the request for the next one whichever way it fell. Supplies, questions and treasures
 * are kept in maps that are patched entry by entry rather than replaced. The flag isKillByFight is
 * set before takeState and read in onGetEventRes, where it decides whether a dropped supply is
 * announced at once.
 */
import type { BattleReport } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { type Drop, dropOf } from "#net/requests/rewards.ts";
import {
  type BraidAnswerRes,
  type BraidChallengeMonsterRes,
  type BraidData,
  type BraidNextMonsterRes,
  type BraidSetFormationRes,
  BraidTargetType,
  type BraidTriggerEventRes,
} from "#schema/Braid_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { RewardInfo } from "#schema/Reward_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { error } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { RewardState, SpaceCopyRun } from "./SpaceCopyRun.ts";

/** The `fetchType` of data that was requested to open the space copy. */
const opens = 2;
/**
 * In seconds. Within one run, the computed end differs by a few seconds at most; the end of the next run is days
 * later.
 */
const sameEnd = 3600;

/** The requests of the space copy and the handling of their answers. */
export class SpaceCopyServices extends SpaceCopyRun {
  static get instance(): SpaceCopyServices {
    return services.get(this);
  }

  // The run

  /** Opens the run for the latest request. */
  private open = (window: string): void => FairyGUI.open(window);

  /** Requests the run in order to open it. */
  onSendData(): void {
    // Made at the moment of the request and used by onGetData when the answer arrives, so each new
    // request replaces the opener of the one before.
    this.open = ifStillHere((window) => FairyGUI.open(window));
    // The old run has to go before the answer arrives, because updateData adds to the maps without
    // removing entries.
    if (this.isOver) this.resetData();
    this.question(code.BRAID_DATA_C, {});
  }

  /**
   * Stores the data before choosing a window, because the choice depends on the soldiers just
   * received: without any, the player still has to choose heroes. Data with another fetchType only
   * updates the state, and a window that is already open isn't opened again.
   */
  onGetData(data: BraidData): void {
    this.updateData(data);
    const window = this.soldiers.size ? WindowType.SpaceCopyView : WindowType.SpaceCopyChooseView;
    if (data.fetchType === opens && !FairyGUI.isOpenUI(window)) this.open(window);
  }

  updateData(data: BraidData): void {
    // Turns the remaining time into an absolute end, so that two answers can be compared. At
    // server time 1000 with 5000 left the end is 6000; at 1010 with 4988 left it is 5998, well
    // within sameEnd, so the run is still the same.
    const end = MyData.serverTime + data.remainResetTime;
    // Without a stored end there is nothing to compare. The reset has to happen before the new
    // values are written, or it would affect them too.
    if (this.timeStamp && end - this.timeStamp > sameEnd) this.resetData();
    const { copyId, monsterId, remainResetTime } = data;
    Object.assign(this, { copyId, monsterId, remainResetTime, timeStamp: end });
    // The maps are only added to or overwritten here: an id that is absent from the data keeps its
    // former value.
    for (const { supplyId, count } of data.supplyUseData) this.supplyUseData.set(supplyId, count);
    for (const { supplyId, count } of data.supplyStoreData) this.supplyStoreData.set(supplyId, count);
    for (const { monsterId, questionId } of data.questionItems) this.answerEvent.set(monsterId, questionId);
    for (const { monsterId, treasureId } of data.treasureItems) this.treasureEvent.set(monsterId, treasureId);
    // Comes after copyId and monsterId are stored, because takeState uses them to recognise a
    // boss.
    this.takeState(data);
    this.checkRed();
    EventMgr.dispatch(GameEvent.SPACE_COPY_DATA_UP);
  }

  /**
   * Stores the part of the data that also changes with fights and poison. After a beaten monster the next one is
   * requested, except after a boss.
   */
  private takeState(state: Omit<BraidChallengeMonsterRes, "rewardInfo">): void {
    this.setSoldiers(state.soldiers);
    this.monsters = state.monsters;
    for (const { rewardId, status } of state.achieveRewardInfos)
      this.achieveRewardInfos.set(rewardId, status);
    this.killMonsterAmount = state.killMonsterAmount;
    // Only the first monster counts. If the list is empty, the comparison is with undefined and no
    // next monster is requested.
    const isBeaten = this.monsters[0]?.hp === 0;
    if (isBeaten && !this.checkHasBossByCopyId(this.copyId, this.monsterId)) this.onSendNextData();
  }

  onSendFormation(cardIds: string[]): void {
    this.rpc(code.BRAID_FORMATION_C, { cardIds });
  }

  onGetFormation({ soldiers }: BraidSetFormationRes): void {
    this.setSoldiers(soldiers);
    FairyGUI.open(WindowType.SpaceCopyView);
  }

  /**
   * Called by takeState after an ordinary monster and by the floor window after a boss. The events
   * are reset only when a boss's floor is left, so they stay while the other monsters of a floor
   * fall one by one.
   */
  onSendNextData(): void {
    const { copyId, monsterId } = this;
    if (this.checkHasPassAllLevel(copyId, monsterId)) return TipsViewSystem.show("您已打通所有关卡");
    if (this.checkHasBossByCopyId(copyId, monsterId)) this.resetEvent();
    this.rpc(code.BRAID_NEXT_MONSTER_C, {});
  }

  onGetNextData({ copyId, monsterId, monsters }: BraidNextMonsterRes): void {
    // Only the position and the enemies change; heroes, supplies and the end of the run stay as
    // they are.
    Object.assign(this, { copyId, monsterId, monsters });
    EventMgr.dispatch(GameEvent.SPACE_COPY_DATA_UP);
  }

  onSendChallenge(
    seqId: number,
    callback: (report: BattleReport, drop: Drop | null) => void,
    owner?: unknown,
  ): void {
    this.rpc(code.BRAID_CHALLENGE_C, { seqId }, this, ({ params }) => {
      const { battleInfo, challengeRes } = params;
      // Read by onGetEventRes, which then leaves the dropped supply in itemEvent instead of
      // announcing it.
      this.isKillByFight = true;
      // Missing or empty infos are parsed as null, since JSON.parse would throw on an empty
      // string. Without a report neither the run's state nor the views are touched, and the
      // callback isn't called.
      const report: BattleReport | null = JSON.parse(battleInfo.infos || "null");
      if (!report) return;
      const { rewardInfo } = challengeRes;
      this.takeState(challengeRes);
      EventMgr.dispatch(GameEvent.SPACE_COPY_DATA_UP);
      // Runs last, so the caller finds the state after the fight already stored. The drop is null
      // if the answer has no rewardInfo.
      callback.call(owner, report, rewardInfo && dropOf(rewardInfo.ShowItems));
    });
  }

  // Supplies

  onSendUseSupply(
    supplyId: number,
    targetType = 0,
    seqId = 0,
    callback?: (() => void) | null,
    owner?: unknown,
  ): void {
    // A targetType of 0 means that there is no target, as for the merchant; the supply id is then
    // sent alone.
    const request = targetType ? { supplyId, targetType, seqId } : { supplyId };
    this.rpc(code.BRAID_USE_SUPPLY_C, request, this, ({ params }) => {
      const { supplyId, count, supplyEffect, poisonEffect } = params;
      // The answer gives the uses as a total, but the stock has to be counted down here. With 3 in
      // stock and a count of 2 in the answer, 2 uses and a stock of 2 are stored.
      this.supplyUseData.set(supplyId, count);
      this.supplyStoreData.set(supplyId, this.stockOf(supplyId) - 1);
      if (supplyEffect?.targetType === BraidTargetType.TEAMMATE)
        this.soldiers.set(supplyEffect.target.seqId, supplyEffect.target);
      else if (supplyEffect) error("数据错误 补给目标不正确");
      if (poisonEffect?.targetType === BraidTargetType.ENEMY) {
        // No fight is shown for poison, so a supply left by this monster can be announced as soon
        // as onGetEventRes gets it. The flag has to be cleared before takeState goes on to the
        // next monster.
        this.isKillByFight = false;
        this.takeState(poisonEffect.data);
      } else if (poisonEffect) error("数据错误 毒药目标不正确");
      EventMgr.dispatch(GameEvent.SPACE_COPY_DATA_UP);
      callback?.call(owner);
    });
  }

  // What beaten monsters leave

  onGetEventRes({ answerEvent, braidObtainSupply, treasureEvent }: BraidTriggerEventRes): void {
    // Drops a supply that was left waiting, so that only the one from this answer can be shown.
    this.itemEvent = null;
    if (answerEvent) {
      this.answerEvent.set(answerEvent.monsterId, answerEvent.questionId);
      EventMgr.dispatch(GameEvent.SPACE_COPY_EVENT_UP);
    }
    if (braidObtainSupply) {
      const { supplyId, count } = braidObtainSupply;
      // The stock before the gain is kept in itemEvent, because the view starts from it. With 2 in
      // stock and 1 gained, total is 2 and the map then holds 3.
      const total = this.stockOf(supplyId);
      this.itemEvent = { monsterId: this.monsterId, supplyId, count, total };
      this.supplyStoreData.set(supplyId, total + count);
      // After a fight, this is shown when the player comes back to the floor.
      if (!this.isKillByFight) EventMgr.dispatch(GameEvent.SPACE_COPY_SUPPLY_UP);
    }
    if (treasureEvent) {
      this.treasureEvent.set(treasureEvent.monsterId, treasureEvent.treasureId);
      EventMgr.dispatch(GameEvent.SPACE_COPY_EVENT_UP);
    }
  }

  onSendAnswer(
    monsterId: number,
    answerId: number,
    callback: (reply: BraidAnswerRes) => void,
    owner?: unknown,
  ): void {
    this.rpc(code.BRAID_ANSWER_C, { monsterId, answerId }, this, ({ params }) => {
      // The question is gone after any answer from the server, whatever the reply says, and the
      // markers are redrawn before the callback runs.
      this.answerEvent.delete(monsterId);
      EventMgr.dispatch(GameEvent.SPACE_COPY_ITEM_EVENT_UP, monsterId);
      callback.call(owner, params);
    });
  }

  onSendGetBox(monsterId: number, callback?: (() => void) | null, owner?: unknown): void {
    this.rpc(code.BRAID_DRAW_TREASURE_BOX_C, { monsterId }, this, ({ params }) => {
      showGain(params.rewardInfo);
      this.treasureEvent.delete(monsterId);
      EventMgr.dispatch(GameEvent.SPACE_COPY_ITEM_EVENT_UP, monsterId);
      callback?.call(owner);
    });
  }

  onSendPassReward(rewardId: number): void {
    this.rpc(code.BRAID_DRAW_ACHIEVE_REWARD_C, { rewardId }, this, ({ params }) => {
      // Stored before the event goes out, so that windows rebuilding their lists find the new
      // state.
      this.achieveRewardInfos.set(params.rewardId, RewardState.claimed);
      showGain(params.rewardInfo);
      EventMgr.dispatch(GameEvent.SPACE_COPY_REWARD_UP);
    });
  }
}

const showGain = ({ ShowItems }: RewardInfo) => FairyGUI.open([WindowType.GainitemView, dropOf(ShowItems)]);

register("SpaceCopyServices", SpaceCopyServices);
/**
 * Ties the registered name to its class for the type checker; this has no effect at run time.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    SpaceCopyServices: typeof SpaceCopyServices;
  }
}
