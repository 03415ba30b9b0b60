import type { ExplorationView as layout } from "#assets/ui/ExplorationView/ExplorationView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { HomeIconListType } from "#declarations/screens.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { HomeIconRender } from "#home/icons/HomeIconRender.ts";
import { IconService } from "#home/icons/IconService.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GainitemData } from "#home/rewards/GainitemData.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { lockUntilOpen } from "#home/widgets/lockUntilOpen.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Flags } from "#kit/renders/FairyRender.ts";
import { net } from "#net/net.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HookWorldScene } from "../idle/HookWorldScene.ts";
import { ExplorationData, incomeAt, pointsRoom, ReachState, shownRow } from "./ExplorationData.ts";
import { experienceCounter } from "./experienceCounter.ts";
import { ExplorationBossAwardBar, ExplorationBossRewardFlag, ExplorationLevelTips } from "./rewardBars.ts";

/** The scene is moved up, so that the heroes walk in the middle of the window. */
const sceneTop = -200;
/** In milliseconds: how long the screen waits before it checks for changes made elsewhere. */
const lookDelay = 500;
/** The shortest time of income that can be collected, in seconds. */
const leastIncome = 60;
/** The animations of the heap of income, each with the time up to which it is shown. */
const heaps: readonly (readonly [seconds: number, name: string])[] = [
  [1800, "start1"],
  [3600, "start2"],
  [Infinity, "start3"],
];

/** The number of the time format with hours and minutes, like "01:25". */
const timeFormat = 17;

/** The groups of parts that are drawn again together. */
enum Part {
  rewards = 2,
  lineup,
}

const perMinute = (stage: number) => incomeAt(stage).map(({ count }) => count);

type Renders = "dbReward" | "arwardBar" | "rewardFlag" | "levelTips";
/**
 * The heroes walk through the land of the present stage and collect income. The player can fight for the next stage
 * from here.
 */
export class ExplorationView extends windowOf<typeof layout, Renders>(
  "ExplorationView/ExplorationView",
  "SCREEN",
  { packages: ["BattleUI"], frameRate: 60, screen_bgm: "hook_mp3" },
) {
  override destoryType = 1;
  dbReward = onChild(DBGraphRender);
  arwardBar = onChild(ExplorationBossAwardBar);
  rewardFlag = onChild(ExplorationBossRewardFlag);
  levelTips = onChild(ExplorationLevelTips);
  private scene: HookWorldScene | null = null;
  /** Whether there is enough income to collect. */
  private isrpcTime = false;
  private topShow = false;
  /** The present animation of the heap of income. */
  private heap = "";
  /** The stage that gives income now, and the last one whose income was shown to the player. */
  private stageNow = 0;
  private stageTold = 0;

  override onLoad(): void {
    this.listIcon.itemRenderer = HomeIconRender;
    lockUntilOpen(this.btnTask, ModuleId.TAVERN);
    this.follow();
    const buttons: [DisplayObject, () => void][] = [
      [this.btnDrop, () => openScreen("SelectHookDropView")],
      [this.btnQuick, () => openScreen(WindowType.SpeedExplorationView)],
      [this.btnBoss, () => serviceNamed("FightService").hookBattle()],
      [this.btnTask, () => this.on_btnTask()],
      [this.boxbtn, () => this.receiveHookTime()],
      [this.superBossBtn, () => this.onOpenSuperBoss()],
      [this.btnWorld, () => this.showWorldTips(true)],
    ];
    for (const [button, tapped] of buttons) this.addClickListener(button, tapped);
    this.pages.cInMini = MyData.isMiniGame ? "mini" : "page";
    this.enterWorld();
    TimerManager.ins().doTimer(DateUtils.MS_PER_SECOND, 0, this.timeDown, this);
    this.timeDown();
    this.updateWorldLevel();
  }

  private follow(): void {
    const refreshing = [
      GameEvent.fightRpcComplete,
      GameEvent.systemOpen_update,
      GameEvent.rightPackageDataResult,
      GameEvent.rechargeDataResult,
      GameEvent.barrierDataResult,
    ];
    for (const event of refreshing) this.on(event, this.updataViewInfo);
    this.on(`${GameEvent.closeUI}${WindowType.ModuleOpenEffect}`, this.checkLevelupTips);
    this.on(`${GameEvent.closeUI}${WindowType.GuideGameView}`, () =>
      TimerManager.ins().doTimer(2 * lookDelay, 1, this.checkLevelupTips, this),
    );
    this.on(GameEvent.playerLevelDataResult, () => {
      this.updataViewInfo();
      this.showSuperBossBtn();
    });
    this.on(NetConst.GW_CLIENT_PUB_BEGIN_TASK, this.updatejifen);
    this.on(GameEvent.resourceResult, this.updatejifen);
    this.on(GameEvent.WORLD_LEVEL_UDPATE, this.updateWorldLevel);
    this.on(GameEvent.GETMAINFBREWARDFLAG, this.checkRewardFlag);
    this.on(GameEvent.GUIDE_RECIVE_OFFLINEREWARD, this.receiveHookTime);
  }

  /** Shows the land that gives income. The next stage may be in another land. */
  private enterWorld(): void {
    if (!this.scene) {
      this.scene = new HookWorldScene(this.ui.width, this.ui.height);
      this.hookScene.addChild(this.scene);
      this.scene.onLoad();
      this.scene.y = sceneTop;
    }
    this.updataViewInfo();
  }

  override onShow(): void {
    this.dbReward.load("ui_guajishouyi");
    this.moneyStackHandle();
    this.invalidateProperties(Part.rewards);
    this.listIcon.data = IconService.instance.getIconListCollection(HomeIconListType.listIcon5);
    this.showSuperBossBtn();
  }

  override addRed(): void {
    RedMgr.register("V_SPEED_CHALLENGE", this.btnQuickRed, this);
    RedMgr.register("M_TAVERN", this.btnTask, this);
    RedMgr.register("V_SUPER_BOSS", this.superBossBtn, this);
  }

  override onActivate(): void {
    super.onActivate();
    this.topShow = true;
    this.scene?.unfreeze();
    this.invalidateProperties(Part.rewards);
    TimerManager.ins().doTimer(lookDelay, 1, this.followLineup, this);
  }

  private followLineup(): void {
    this.invalidateProperties(Part.lineup);
  }

  override onDeactivate(): void {
    super.onDeactivate();
    this.topShow = false;
    this.scene?.freeze();
    TimerManager.ins().remove(this.followLineup, this);
    this.invalidateProperties(Part.rewards);
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    this.levelTips.close();
    this.showWorldTips(false);
  }

  override onWindowUnload(): void {
    super.onWindowUnload();
    this.scene?.dispose();
    this.scene = null;
  }

  // The stage and its income

  private updataViewInfo(): void {
    // Kept until the player has seen the change, because this method also runs while a fight covers the screen.
    this.stageTold ||= this.stageNow;
    this.stageNow = MyData.user.getResBarrierID;
    const { name, needLv } = ExplorationData.inst.GetInfoById(this.stageNow);
    this.names.text = `关卡 ${name}`;
    const income = perMinute(this.stageNow);
    const texts = [this.now0, this.now1, this.now2, this.now3];
    texts.forEach((text, index) => (text.text = `${income[index]}/m`));
    const isReady = MyData.user.level >= needLv;
    this.btnBoss.visible = isReady;
    this.btnLv.visible = !isReady;
    this.btnLv.title = `${needLv}级可挑战`;
    this.pages.cShowRightTips = isReady ? "no" : "yes";
    this.updatejifen();
    this.invalidateProperties(Part.rewards);
  }

  protected override commitProperties(flags: Flags): void {
    if (flags[Part.rewards]) {
      this.arwardBar.update();
      this.checkRewardFlag();
      TimerManager.ins().doTimer(lookDelay, 1, this.checkLevelupTips, this);
    }
    if (flags[Part.lineup]) this.scene?.checkHeroLinesup();
  }

  private checkRewardFlag(): void {
    const reward = shownRow(ExplorationData.inst.GetRewardFlaglistInfo());
    this.rewardFlag.ui.visible = reward !== undefined && reward[2] !== ReachState.claimed;
    this.rewardFlag.update();
  }

  /** Shows once that a new stage gives a higher income. Tutorials and windows about new modules come first. */
  private checkLevelupTips(): void {
    if (!this.topShow || !this.stageTold) return;
    const [before, after] = [perMinute(this.stageTold), perMinute(this.stageNow)];
    if (before.every((count, index) => count === after[index])) return;
    if (isInTutorial() || FairyGUI.isOpenUI(WindowType.ModuleOpenEffect)) return;
    this.levelTips.setData(
      before.map((count, index) => [count, after[index]!]),
      ExplorationData.inst.GetInfoById(this.stageNow).name,
    );
    this.levelTips.open();
    this.stageTold = this.stageNow;
  }

  // Income that waits

  private timeDown(): void {
    const [time, most] = [ExplorationData.inst.GetTime(), ExplorationData.inst.GetMaxTime()];
    if (time >= leastIncome) this.isrpcTime = true;
    this.updateText(Math.min(time, most));
    Object.assign(this.barTime, { max: most, value: Math.min(time, most) });
    this.moneyStackHandle();
  }

  private updateText(seconds: number): void {
    this.nowtime.text = DateUtils.getFormatBySecond(seconds, timeFormat);
  }

  private moneyStackHandle(): void {
    const time = ExplorationData.inst.GetTime();
    this.dbReward.ui.visible = time >= leastIncome;
    const name = heaps.find(([seconds]) => time <= seconds)![1];
    if (name !== this.heap) this.dbReward.setAction((this.heap = name));
  }

  private receiveHookTime(): void {
    if (!this.isrpcTime) return TipsViewSystem.show(lang(238));
    const { jifenPer } = ExplorationData.inst.GetInfoById(MyData.user.barrierID);
    const points = Number(jifenPer) * (MyData.mainFBInfo.onHookAwardTime / 60);
    const collect = () => this.collect();
    const room = pointsRoom();
    // If the player already has the highest number of points, the question was asked before.
    if (!room || points <= room) collect();
    else openScreen(WindowType.ConfirmView, { title: "挂机收益", content: lang(20230), onConfirm: collect });
  }

  private collect(): void {
    GainitemData.instance.setOldData(MyData.user.level, MyData.user.exp);
    const count = experienceCounter();
    net.hookGetRes((drop) => {
      this.isrpcTime = false;
      if (this.stage) {
        this.updateText(0);
        this.moneyStackHandle();
      }
      count(drop);
      openScreen(WindowType.HookGainitemView, drop);
    }, this);
  }

  // Around the world

  /** Shows the bounty points for the tavern. */
  private updatejifen(): void {
    Object.assign(this.btnTask, { max: ExplorationData.inst.getjifenMax(), value: MyData.user.offerScore });
  }

  private on_btnTask(): void {
    if (OpenService.instance.checkOpen(ModuleId.TAVERN, true)) openScreen(WindowType.TavernNewView);
  }

  private showSuperBossBtn(): void {
    const row = JsonTableMgr.getByKey(ConfigType.open, ModuleId.SUPER_BOSS);
    this.superBossBtn.title = row?.text ?? "";
    this.superBossBtn.visible = !!row?.open && MyData.user.level >= row.level;
  }

  private onOpenSuperBoss(): void {
    if (OpenService.instance.checkOpen(ModuleId.SUPER_BOSS, true)) openScreen("Heavenstage");
  }

  private updateWorldLevel(): void {
    this.lblWorldLevel.setVar("value", MyData.worldLevel);
  }

  /** Shows or hides the tip. It disappears with the next touch on the screen. */
  private showWorldTips(isOn: boolean): void {
    this.pages.cShowWorldTips = isOn ? "yes" : "no";
    const { stage } = this.ui;
    if (isOn) stage?.on("touchBegin", this.onWorldTipsTap, this, { capture: true });
    else stage?.off("touchBegin", this.onWorldTipsTap, this);
  }

  private onWorldTipsTap(): void {
    this.showWorldTips(false);
  }
}
register(WindowType.ExplorationView, ExplorationView);
