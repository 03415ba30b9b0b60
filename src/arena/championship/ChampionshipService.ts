import { redNewType } from "#declarations/activities.ts";
import { askOnce } from "#battle/fights/asking.ts";
import { driver } from "#battle/fights/challenge.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { done, fight, question, record } from "#net/requests/forms.ts";
import type { AFRECORDUnit } from "#schema/Champion_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

const watch = question(done(code.ChampionFight_CanGetData_C, ["PlayerId", "type"]));
const askForData = question(done(code.ChampionFight_INFO_C, ["PlayerId"]));
const guess = done(code.ChampionFight_INFO_GUESS_C, ["LeftId", "RightId", "Type", "Score"]);
const askForGuesses = question(record(code.ChampionFight_GUESS_List_C, ["PlayerId"]));
const claim = record(code.Championfight_Get_Guess_Reward_C, ["guessId"]);
const askForReport = question(fight(code.ChampionFight_Report_C, ["reportID"]));

/** The championship's part of the arena's service. The data itself is in `MyData`. */
export abstract class ChampionshipService extends BaseService {
  /**
   * The rewards to choose from after battles of a training, each as JSON. The player chooses one in `SelectGiftView`.
   */
  championDroptList: readonly string[] = [];

  sendReciveReward(awardId: number): void {
    this.rpc(NetConst.GW_CLIENT_CHAMPION_TRAIN_GET_AWARD, { awardId });
  }

  /** Turns the server's pushes about all changes on (1) or off (0). */
  sendChampionCanGetData(playerId: number, type: 0 | 1): void {
    watch(playerId, type);
  }

  sendGetChampionFightList(playerId: number): void {
    askForData(playerId, () => EventMgr.dispatch(GameEvent.CHAMPIONDATA));
  }

  /**
   * Sends a guess. When the answer arrives, the data already contains it. `answered` is also called after a refusal.
   */
  sendChampionGuess(
    leftId: number,
    rightId: number,
    type: number,
    score: number,
    answered?: () => void,
  ): void {
    guess(leftId, rightId, type, score, answered, null, answered);
  }

  sendChampionGuessReportList(playerId: number): void {
    askForGuesses(playerId, ({ recordData }) => {
      MyData.championJCData = recordData;
      EventMgr.dispatch(GameEvent.CHAMPIONJCDATA);
    });
  }

  sendChampionGuessGetReward(guessId: number, callback: () => void, thisObj?: unknown): void {
    claim(guessId, callback, thisObj);
  }

  sendChampionFightReport(reportID: string): void {
    const type = FightTypeEnum.CHAMPIONFIGHT;
    askOnce(type, () =>
      askForReport(reportID, (report) => driver().startFight({ type, report, drop: null })),
    );
  }

  saveChampionPos(): void {
    driver().championLineup();
  }

  getChampionDianZanRed(): void {
    const isLit = Boolean(MyData.redInfoNew[redNewType.championFightDianZan]);
    RedMgr.updateValue("V_CHAMPIONFIGHT_DIANZAN", isLit);
  }
}

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    championJCData: AFRECORDUnit[];
  }
}
