/*
 * Asks for one battle at a time and plays each answer as a short duel. `setFight` sends the
 * request, `getMessage` stores the answer and starts the duel in the scene, and `onFallen` either
 * goes on to the next battle or ends the run. The scene lives from `onShow` to `onHide` and is
 * stepped by the frame clock. `isBusy` decides whether a tap ends the run at once or after the
 * present duel. A run ends in `showSettlementView`, which closes the window and opens the summary
 * if a battle was answered.
 */
import type { FastFightChapterView as layout } from "#assets/ui/ExplorationView/FastFightChapterView.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { code } from "#schema/HP_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { WindowFading } from "#shell/windows/WindowFading.ts";
import type { Entity } from "../engine/Entity.ts";
import { dropMoney } from "../idle/drops.ts";
import { landOf, levelOf } from "../idle/levels.ts";
import { lineups } from "../idle/heroes.ts";
import { FastFightScene } from "./FastFightScene.ts";
import { RollingNumber } from "./RollingNumber.ts";

const fights = () => serviceNamed("FightService");

/** The position of the chest into which the rewards fly. */
const chest = { x: 105, y: 85 };
const settlementTime = 9;
const backButton = 3;

type Decorations = "topDragon" | "downDragon" | "boxDragon";
/**
 * Fights one main stage after the other without replays. It continues until the player loses, is too weak, or taps
 * beside the window. The rewards are shown at the end.
 */
export class FastFightChapterView extends windowOf<typeof layout, Decorations>(
  "ExplorationView/FastFightChapterView",
  "DIALOG",
  { packages: ["BattleUI"], fadein: WindowFading.quickInOut, frameRate: 60 },
) {
  topDragon = onChild(DBGraphRender);
  downDragon = onChild(DBGraphRender);
  boxDragon = onChild(DBGraphRender);

  /**
   * Null while the window is hidden. A value also marks a run in progress, which `onShow` must not
   * restart.
   */
  private fight: FastFightScene | null = null;
  private counter!: RollingNumber;
  private report: BattleReport | null = null;
  private firstBarrierId = 0;
  private foughtAt = 0;
  /** Whether a fight was requested or is being shown. */
  private isBusy = false;
  private isClose = false;
  private socketClose = false;

  override onLoad(): void {
    this.ui.getController("show").selectedIndex = 0;
    this.onDisplayEvent(this.stageOfGame, "touchTap", this.onStageTap, this, true);
    this.on(code.LOGIN_C, this.onReconnected);
    this.on(GameEvent.SOCKET_CLOSE, this.onSocketClose);
  }

  private get stageOfGame() {
    return MyGame.inst.stage!;
  }

  override onShow(): void {
    const { barrierID } = MyData.user;
    this.ui.getController("show").selectedIndex = 1;
    // If the window is opened again while it is open, the fights continue.
    if (this.fight) return;
    fights().fastFightRewards = {};
    this.report = null;
    this.isBusy = this.isClose = this.socketClose = false;
    this.firstBarrierId = barrierID;
    for (const line of [this.topDragon, this.downDragon]) {
      line.load("ui_kszdxt");
      line.setAction("newAnimation");
    }
    this.boxDragon.load("ui_kszdbx");
    this.boxDragon.setAction("Armature");
    this.counter = new RollingNumber(this.levelText1, this.levelText2);
    this.counter.show(barrierID);
    // The scene must exist before the first request. If the answer came first, `getMessage` would
    // find no fight and start no duel.
    this.enter();
    this.setFight();
  }

  private enter(): void {
    const fight = new FastFightScene();
    fight.onFallen = (isEnemy, fallen) => this.onFallen(isEnemy, fallen);
    fight.layGround(levelOf(landOf(MyData.user.barrierID)));
    const [hero] = lineups.heroes();
    if (hero) fight.addHero(hero);
    this.scene.addChild(fight);
    frames.tick(fight.step, fight);
    this.fight = fight;
  }

  private leave(): void {
    const { fight } = this;
    this.fight = null;
    if (!fight) return;
    // Takes the same function and owner that `enter` gave to `tick`, and comes before `dispose` so
    // that no frame steps a disposed scene.
    frames.untick(fight.step, fight);
    fight.dispose();
  }

  /** Starts the next fight, or ends. */
  private setFight(): void {
    const { barrierID, level } = MyData.user;
    log("FastFightChapterView barrier", barrierID);
    // Runs before the checks, so the counter also moves to the stage at which the run stops. On
    // the first call the value is the one already shown, and nothing rolls.
    this.counter.rollTo(barrierID);
    const stage = JsonTableMgr.getByKey(ConfigType.mainFb, barrierID);
    // A stage that is missing from the table, has no `rapid`, or needs a higher level ends the
    // run. So does a tap made during the last duel.
    if (!stage?.rapid || this.isClose || level < stage.lvLimit) {
      this.showSettlementView(true);
      return;
    }
    log("FastFightChapterView SendFight");
    // Set before the request, because `getMessage` sets it again and may run within the call.
    this.isBusy = true;
    // Kept because `barrierID` may already have moved on when the answer comes. `onFallen`
    // compares the two.
    this.foughtAt = barrierID;
    net.hookBattle(this.getMessage, this, () => (this.isBusy = false));
  }

  private getMessage(report: BattleReport, drop: Drop | null): void {
    log("FastFightChapterView getMessage");
    this.report = report;
    fights().addFastFightReward(drop);
    // False if the window was closed meanwhile or there is no hero. Then no figure will fall, and
    // a tap must end the run at once.
    this.isBusy = this.fight?.duel(report.winTeamID === 1) ?? false;
  }

  private onFallen(isEnemy: boolean, fallen: Entity): void {
    const { fight, ui } = this;
    if (!isEnemy) {
      this.breakOff();
      return;
    }
    dropMoney(fight!.world, ui!, fallen, { most: 5, scale: 1.5, goal: chest, flight: 800 });
    // Nothing follows the last stage, so the fights would never end.
    this.isClose ||= MyData.user.barrierID === this.foughtAt;
    this.setFight();
  }

  /** Ends between two stages. The player keeps the rewards won so far. */
  private breakOff(): void {
    // Example: a run from stage 2 that is lost at stage 3 compares 3 with 2 and counts as passed.
    // Lost at stage 2, it does not.
    this.showSettlementView(MyData.user.barrierID !== this.firstBarrierId);
  }

  private showSettlementView(isPassed: boolean): void {
    const { report } = this;
    this.close();
    if (!report) return;
    const window = isPassed ? "FightSettlementExpCopyView" : "FightSettlementRecommendCopyView";
    FairyGUI.open([
      window,
      {
        window,
        title: "",
        isWin: report.winTeamID === 1,
        report,
        info: null,
        dropMap: fights().fastFightRewards,
        type: FightTypeEnum.HOOK_BATTLE,
        autoCloseTime: settlementTime,
        buttons: [{ title: lang(20121), type: backButton }],
      },
    ]);
  }

  /** A tap beside the window ends the fights after the present one, or at once if there is none. */
  private onStageTap(event: EngineEvent): void {
    if (this.contains(event.target as DisplayObject)) return;
    // Stopped even when the tap is then ignored, so it goes no further while the doors are closed.
    event.stop();
    // Until the doors are open, the player sees nothing that he could want to end.
    if (!this.showed) return;
    this.isClose = true;
    // Without a connection the awaited answer may never come, so the run ends here instead of in
    // `setFight`.
    if (this.socketClose || !this.isBusy) this.breakOff();
  }

  private onSocketClose(): void {
    log("FastFightChapterView socketClose");
    this.socketClose = true;
  }

  private onReconnected(): void {
    log("FastFightChapterView socketReConnect");
    // Only a login after a lost connection asks again. Otherwise a second request could run beside
    // the first.
    if (!this.socketClose) return;
    this.socketClose = false;
    this.setFight();
  }

  override onHide(): void {
    this.leave();
  }
}
register(WindowType.FastFightChapterView, FastFightChapterView);
