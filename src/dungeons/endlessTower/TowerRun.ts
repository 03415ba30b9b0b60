import { driver } from "#battle/fights/challenge.ts";
import type { FightStartInfo } from "#battle/fights/records.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { guarded } from "#engine/errors.ts";
import { dropOf, outcomeOf } from "#net/requests/rewards.ts";
import type { BattleInfoNew } from "#schema/Battle_proto.ts";
import type { HPEndlessTowerFightRet, HPEndlessTowerSkillPush } from "#schema/EndlessTowerOpr_proto.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { onceHome } from "#shell/start/onceHome.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

const { VACANT } = FightTypeEnum;

interface Asked {
  /** Asks the server to offer some buffs. */
  requestGetSkill(): void;
}

/**
 * A run through the endless tower. Its fights arrive in batches and are replayed one after the other, even if the
 * player is not watching. Between two batches a buff is chosen. The player chooses it, or the server once the player
 * has asked for that.
 */
export class TowerRun {
  /**
   * Whether the server chooses the buffs and sends each next batch by itself. After a login the player has to ask for
   * this again.
   */
  isAuto = false;
  /** The last fight received. It shows whether the server has sent the same batch again after a lost connection. */
  private latest = "";
  /** All rewards of the run, for the window at its end. */
  private earned: RewardItem[] = [];

  constructor(private readonly service: Asked) {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, () => (this.isAuto = false), this);
  }

  take(batch: HPEndlessTowerFightRet): void {
    onceHome(() => this.begin(batch));
  }

  offer({ skillIds, CardStateData }: HPEndlessTowerSkillPush): void {
    onceHome(() => FairyGUI.open([WindowType.VacantBuffselect, skillIds, CardStateData]));
  }

  private begin({ battleInfo, isOver }: HPEndlessTowerFightRet): void {
    PreloadSystem.inst.showSmallLoading(false);
    MyData.Endless_isOver = isOver;
    const latest = battleInfo.at(-1)?.infos;
    if (latest === undefined) return;
    // A new batch means that the buff has been chosen.
    FairyGUI.close(WindowType.VacantBuffselect);
    if (latest !== this.latest) {
      MyData.Endless_BattleDataArr.push(...battleInfo);
      this.earned.push(...battleInfo.flatMap(({ RewardInfo }) => RewardInfo?.ShowItems ?? []));
    }
    this.latest = latest;
    if (MyData.Endless_BattleData) return;
    if (!this.replayNext(FairyGUI.isOpenUI(WindowType.VacantView) || isWatched())) this.askOn();
  }

  goOn(last: FightStartInfo): void {
    if (this.replayNext(isWatched())) return;
    if (MyData.Endless_isOver !== 1) return this.askOn();
    const { report, type, info, params } = last;
    const drop = this.earned.length ? dropOf(this.earned) : null;
    this.earned = [];
    driver().showSettlement(report.winTeamID === 1, report, drop, type, info, params);
  }

  /** Starts the next fight whose report can be read. Returns false if there is none. */
  private replayNext(isWatched: boolean): boolean {
    for (;;) {
      const battle = (MyData.Endless_BattleData = MyData.Endless_BattleDataArr.shift());
      if (!battle) return false;
      EventMgr.dispatch(GameEvent.fightRpcComplete);
      let outcome: ReturnType<typeof outcomeOf>;
      guarded("Reading a fight of the endless tower", () => (outcome = outcomeOf(battle)));
      if (!outcome) continue;
      const [report, drop] = outcome;
      driver().startFight({ type: VACANT, report, drop, info: null, background: !isWatched });
      return true;
    }
  }

  private askOn(): void {
    const isChosen = this.isAuto && MyData.endLessBuffSelected;
    if (MyData.Endless_isOver === 0 && !isChosen) this.service.requestGetSkill();
  }
}

const isWatched = () => FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType === VACANT;

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    /** The fights that have not been shown yet, and the one that is shown now. */
    Endless_BattleDataArr: BattleInfoNew[];
    Endless_BattleData: BattleInfoNew | undefined;
  }
}
