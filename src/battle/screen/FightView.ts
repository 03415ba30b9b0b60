/*
 * Shows one fight in a full screen and lets the player speed it up, skip it or open details.
 * setWinData stores the fight, onLoad sets up the controls, and onShow gets the scene from the
 * battle service and hosts it. A fresh fight then waits for two signals, the walk-in and the
 * opening animation, before its loop starts; with a new buff for the super boss, closing the buff
 * window starts it instead. After that the scene drives the screen by events for rounds, damage,
 * weapon energy and the end. Leaving only detaches the scene, which the service keeps.
 */
import type { FightView as layout } from "#assets/ui/FightView/FightView.ts";
import type { ReportUnit } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { Rect } from "#engine/geometry.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { HomeChatView } from "#home/city/HomeChatView.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { fightPackages } from "../fights/loadAhead.ts";
import type { FightStartInfo, SceneConfig } from "../fights/records.ts";
import type { BattleScene } from "../replay/BattleScene.ts";
import type { Hero } from "../replay/units/Hero.ts";
import { BossPanel } from "./BossPanel.ts";
import { Comments } from "./Comments.ts";
import { FightData, hasSkipButton } from "./FightData.ts";
import { HurtCounter } from "./HurtCounter.ts";
import { playIntro } from "./intros.ts";
import { showSides } from "./sides.ts";
import { checkCanSpeed, chosenSpeed, keepSpeed } from "./speed.ts";
import { TowerPanel } from "./TowerPanel.ts";
import { showTreasure } from "./treasure.ts";
import { WeaponPanel } from "./WeaponPanel.ts";

/** What is below the controls: the bar of the home screen with its protruding tab, or a small gap. */
const [barHeight, edge] = [136, 20];
/** How much higher the fighters stand, so that the bar does not cover their feet. */
const raise = 70;
const buffDelay = 1000;
/** The height for both players, the bar of a boss, and the names of skills. */
const headHeight = 242;

/**
 * fromHero is null for damage without an attacker; such damage is not counted.
 */
interface Hurt {
  hero: Hero;
  value: number;
  fromHero: Hero | null;
}

/** Windows above a fight that close together with it. */
const details = [WindowType.FightDetailView, WindowType.FightBufDetailView, WindowType.FightPlusDetailView];
const tips = [
  WindowType.BufferTipsView,
  WindowType.AllSkillTipsView,
  WindowType.SuperBossBuffView,
  WindowType.ThemeBossPreviewView,
];

/**
 * The screen for a fight. The fight itself belongs to the battle service: it continues when this screen closes, and a
 * new screen shows its present state.
 */
export class FightView extends windowOf<typeof layout, "face1" | "face2" | "homeChat">(
  "FightView/FightView",
  "SCREEN_FIGHT",
  { packages: fightPackages, screen_index: 1, frameRate: 60 },
) {
  face1 = onChild(FacePanel);
  face2 = onChild(FacePanel);
  homeChat = onChild(HomeChatView);
  private info!: FightStartInfo;
  /**
   * Set once onShow has asked the service for the fight. Until then, onUnload may have to start it
   * in the background.
   */
  private hasBegun = false;
  /** Whether the fight was already running when the screen was opened. It may be over before the screen has loaded. */
  private isJoining = false;
  /** Undefined before the window is shown. */
  private scene: BattleScene = null!;
  private isSkipped = false;
  /** Whether the player still has to look at a buff for the super boss. */
  private isSuperBuff = false;
  private amountHurt = 0;
  /** What has to happen before the replay begins: both sides are in place, and the opening animation is over. */
  private gate = 0;
  private counter: HurtCounter | null = null;
  private boss: BossPanel | null = null;
  private weapon: WeaponPanel | null = null;
  private comments: Comments | null = null;

  /**
   * Opening the screen again without data keeps the present fight. Fights are told apart by the
   * identity of the object, so even an equal copy counts as a new one.
   */
  override setWinData(info: FightStartInfo = this.info): void {
    if (info !== this.info) this.hasBegun = false;
    this.info = info;
    this.isJoining = this.isRunning;
    MyData.curFightType = info.type;
  }

  /**
   * Another fight of the same type may have replaced this one, so the info must be the same
   * object; an equal type is not enough.
   */
  private get isRunning(): boolean {
    return serviceNamed("BattleService").getBattle(this.info.type)?.info === this.info;
  }

  private get row() {
    return JsonTableMgr.getByKey(ConfigType.fightInfo, this.info.type);
  }

  private get sceneConfig(): SceneConfig {
    return this.info.sceenConfig ?? serviceNamed("FightService").getBattleSceneConfig(this.info.type);
  }

  /**
   * Sets a controller to page 1 for any truthy value, so objects and counts can be passed as they
   * are; undefined and 0 give page 0.
   */
  private turn(controller: string, isOn: unknown): void {
    this.ui.getController(controller)!.selectedIndex = isOn ? 1 : 0;
  }

  // Opening

  override onLoad(): void {
    // A fight that ended while the screen was loading must not go on to onShow, where create would
    // be asked for it again.
    if (this.isJoining && !this.isRunning) return this.close();
    const { option, info } = this;
    option.showBottom = Boolean(this.row?.battleSwitch);
    if (option.showBottom) option.navigation = -1;
    const hasBuff = Boolean(info.buff?.length);
    // The buff is presented only before the fight runs. A screen that joins later shows the button
    // for it at once.
    this.isSuperBuff = hasBuff && !serviceNamed("BattleService").getBattle(info.type)?.scene.running;
    this.turn("isSuperBuff", this.isSuperBuff);
    this.turn("isDownView", option.showBottom);
    this.turn("kingBonus", info.isKingBonus);
    this.turn("type", info.curCount && info.allCount);
    this.turn("isTreasure", info.type === FightTypeEnum.THEME_BOSS);
    this.turn("xukong", info.type === FightTypeEnum.VACANT);
    this.turn("isBarrage", this.row?.barrage);
    this.turn("hasBoss", info.bossInfo);
    this.btnSuperBossBuff.visible = hasBuff && !this.isSuperBuff;
    this.fastTips.visible = this.fastTipsTxt.visible = false;
    this.btnChatBarrage.visible = Boolean(this.row?.barrage);
    this.btnPlusDetail.visible = info.type !== FightTypeEnum.SUPER_BOSS;
    this.btn_jumpOver.visible = hasSkipButton(info.type);
    this.btn_jumpOver.grayed = !this.skipping.canJumpBattle;
    this.curCount.text = String(info.curCount ?? "");
    this.allCount.setVar("count", info.allCount ?? "");
    // Visible before the fight is loaded and after it has ended.
    this.ground.url = this.sceneConfig.bg;
    showSides(this, info);
  }

  override onResize(): void {
    super.onResize();
    const { ui, floor, sceneLoader } = this;
    // A resize can come before the layout exists; then there is nothing to place yet.
    if (!ui || !floor) return;
    const hasBar = this.option.showBottom;
    floor.y = ui.height - (hasBar ? barHeight : edge);
    // In a window 1280 high, a loader of 1000 stands at 140, or at 70 with the bar, while the
    // floor is at 1260 or 1144.
    sceneLoader.y = (ui.height - sceneLoader.height) / 2 - (hasBar ? raise : 0);
  }

  override onShow(): void {
    const { info, option, row } = this;
    const { music } = this.sceneConfig;
    option.screen_bgm = music;
    if (music) SoundMgr.inst.fadeMusic(music);
    const { scene } = serviceNamed("BattleService").create(info, info.sceenConfig);
    this.hasBegun = true;
    // If the screen is opened again with the fight that it already shows, the fight just continues.
    const isOther = scene !== this.scene;
    // The listeners below use this.scene and this.weapon, so the fight must be hosted first.
    if (isOther) this.host(scene);
    this.listenToFight();
    this.listenToButtons();
    this.restoreSpeed();
    this.homeChat.onNewChatList();
    // Kept when the same fight is shown again. leaveFight clears the field, so another fight gets
    // comments of its own.
    if (row?.barrage) this.comments ??= new Comments(this.barrageView, info.type, info.pointId);
    if (info.type === FightTypeEnum.VACANT) this.showTower();
    // A second call for the same scene could count the same signal at the gate twice.
    if (isOther) this.startBefore();
  }

  /** Takes over a fight, no matter whether it is just beginning. */
  private host(scene: BattleScene): void {
    const { info, sceneLoader } = this;
    // Must run while this.scene is still the previous fight, since it detaches that scene and
    // cancels its buff timer.
    this.leaveFight();
    this.scene = scene;
    this.isSkipped = false;
    this.amountHurt = this.gate = 0;
    scene.isEndMove = Boolean(info.isEndMove);
    scene.setSize(sceneLoader.width, sceneLoader.height);
    scene.hasBossBar = Boolean(info.bossInfo);
    scene.covered = this.covered;
    sceneLoader.addChild(scene);
    this.counter = new HurtCounter(this.groupSumHurt, this.labelSumHurt);
    this.weapon = new WeaponPanel(this.weaponBar, scene);
  }

  /** Places the elements above and between the fighters, in the coordinates of the fight. */
  private get covered(): Rect[] {
    // The scene counts from the top of its loader. With the loader at y 70, the top of the screen
    // is -70 for the scene, and a label at 300 is at 230.
    const { sceneLoader, sumHurtName, labelSumHurt } = this;
    const { x, width } = sumHurtName;
    const [top, bottom] = [sumHurtName.y, labelSumHurt.y + labelSumHurt.height];
    return [
      { x: 0, y: -sceneLoader.y, width: sceneLoader.width, height: headHeight },
      { x, y: top - sceneLoader.y, width, height: bottom - top },
    ];
  }

  /**
   * Detaches the scene without disposing of it, since the service may still be running it. The
   * timer goes too, or the buff of this fight could open over the next one.
   */
  private leaveFight(): void {
    this.scene?.removeFromParent();
    this.comments?.end();
    this.boss?.end();
    this.counter?.reset();
    this.comments = this.boss = null;
    TimerManager.ins().remove(this.showNewBuff, this);
  }

  private listenToFight(): void {
    const { scene } = this;
    const update = () => this.weapon?.update();
    this.onDisplayEvent(scene, "hurt", ({ data }: EngineEvent<Hurt>) => this.onHurt(data));
    this.onDisplayEvent(scene, GameEvent.fightRoundupdate, this.showRound);
    this.onDisplayEvent(scene, GameEvent.fightComplete, this.onComplete);
    this.onDisplayEvent(scene, GameEvent.godWeaponPower, update);
    this.on(GameEvent.godWeaponPower, update, this.weapon!);
    // A fight that is joined in round 3 has already sent its event for that round, so the present
    // state is drawn at once.
    this.showRound();
    this.showTreasure();
  }

  /** The replay begins when both sides are in place and the opening animation is over. */
  private startBefore(): void {
    const { info, scene, row } = this;
    const isNew = !scene.started || !scene.running;
    // The screen may be showing another fight by now.
    const isShown = () => this.stage && this.scene === scene;
    serviceNamed("BattleService").start(info.type, () => isShown() && this.onWalkedIn(), this);
    this.weapon?.update();
    // A running fight gets no opening animation. The gate then gets one signal at most and does
    // not start the loop a second time.
    if (!isNew || scene.numRound) return;
    playIntro(this.ui, row?.battleType, info.report, () => isShown() && this.openGate());
  }

  /**
   * With a new buff, the gate stays shut and onBuffSeen starts the loop instead; the bar of a boss
   * appears in either case.
   */
  private onWalkedIn(): void {
    const { info, scene } = this;
    if (this.isSuperBuff) TimerManager.ins().doTimer(buffDelay, 1, this.showNewBuff, this);
    else this.openGate();
    if (!info.bossInfo) return;
    this.boss = new BossPanel(this.bossStatusGraph, scene, info.bossInfo);
    this.boss.begin();
  }

  /**
   * The two signals may come in either order. Only the second starts the loop, and the equality
   * keeps a further one from starting it again.
   */
  private openGate(): void {
    if (++this.gate === 2) serviceNamed("BattleService").startLoop(this.info.type);
  }

  // During the fight

  private showRound(): void {
    this.txt_round.text = lang(616, this.scene.numRound);
  }

  private onHurt({ value, fromHero }: Hurt): void {
    if (!fromHero) return;
    this.counter?.add(fromHero, value);
    if (fromHero.teamID !== 1) return;
    this.amountHurt += value;
    this.showTreasure();
  }

  private showTreasure(): void {
    const { type, lastHurt = 0 } = this.info;
    // lastHurt from the start info counts too: 300 there and 200 dealt now give 500.
    if (type === FightTypeEnum.THEME_BOSS) showTreasure(this.tierTreasure, this.amountHurt + lastHurt);
  }

  private showTower(): void {
    const tower = new TowerPanel(this);
    tower.show();
    this.addClickListener(this.clickLoader, () => tower.onTap());
    this.on(GameEvent.INITENDLESSTOWER, () => tower.update());
  }

  // Speed

  private restoreSpeed(): void {
    // A saved "1" restores double speed and "0" changes nothing. With no choice yet, a hint
    // appears if double speed is available.
    const chosen = chosenSpeed();
    if (chosen === "1") this.switchScale2(true);
    else if (chosen !== "0") this.fastTips.visible = this.fastTipsTxt.visible = checkCanSpeed(false);
  }

  private toggleSpeed(): void {
    this.switchScale2(this.scene.timeScale === 1);
    ignoreSecondTap(this.com_switch);
  }

  private switchScale2(wanted: boolean): void {
    const isDouble = wanted && checkCanSpeed(true);
    const timeScale = isDouble ? 2 : 1;
    if (isDouble) this.fastTips.visible = this.fastTipsTxt.visible = false;
    this.com_switch.getController("cSpeed").selectedIndex = isDouble ? 1 : 0;
    // Nothing has changed, so nothing is saved. A refused tap at normal speed ends here, as does
    // restoring 2 on a scene that already runs at 2.
    if (timeScale === this.scene.timeScale) return;
    this.scene.timeScale = timeScale;
    keepSpeed(isDouble);
  }

  // Skipping

  private get skipping() {
    const { vip, level } = MyData.user;
    return FightData.inst().jumpBattleData(this.info.type, vip, level);
  }

  private skip(): void {
    const { canJumpBattle, str } = this.skipping;
    if (!canJumpBattle) return TipsViewSystem.show(str);
    // While the buff is waiting, the loop has not started, so the skip is ignored. A second tap
    // must not finish the fight twice.
    if (this.isSkipped || this.isSuperBuff) return;
    this.isSkipped = true;
    this.scene.finallyStatus();
  }

  // Buttons

  private listenToButtons(): void {
    const { report } = this.info;
    const open = (window: string, ...data: unknown[]) => FairyGUI.open([window, ...data]);
    const idsOf = (units: readonly ReportUnit[]) => units.map(({ heroID }) => heroID);
    const taps: [DisplayObject, () => void][] = [
      [this.com_switch, () => this.toggleSpeed()],
      [this.btn_jumpOver, () => this.skip()],
      [this.btnBuffDetail, () => open(WindowType.FightDetailView, { scene: this.scene, report })],
      [this.btnPlusDetail, () => open(WindowType.FightPlusDetailView, { scene: this.scene, report })],
      [this.listRace1, () => open(WindowType.RaceHelpView, idsOf(report.roleArr1))],
      [this.listRace2, () => open(WindowType.RaceHelpView, idsOf(report.roleArr2))],
      [this.btnKingBonus, () => open(WindowType.KingBattleBonusTips)],
      [this.tierTreasure, () => open(WindowType.ThemeBossPreviewView)],
      [this.btnChatBarrage, () => open(WindowType.ChatView, 0)],
      [this.btnSuperBossBuff, () => open(WindowType.SuperBossBuffView, this.info.buff, false)],
    ];
    for (const [button, onTap] of taps) this.addClickListener(button, onTap);
    this.on(GameEvent.fightCloseUI, () => this.close());
    this.on(GameEvent.SUPER_BOSS_BUFF_CLOSE, this.onBuffSeen);
  }

  /** The new buff flies to the button where the player can read it again. */
  private showNewBuff(): void {
    // Otherwise nothing would start the fight.
    if (!classIfLoaded("SuperBossBuffView")) return this.onBuffSeen();
    // The target is the middle of the button: a button at 500, 900 that is 80 by 60 gives 540,
    // 930.
    const { x, y, width, height } = this.btnSuperBossBuff.rectToStage();
    const target = { x: x + width / 2, y: y + height / 2 };
    FairyGUI.open([WindowType.SuperBossBuffView, this.info.buff, true, target]);
  }

  private onBuffSeen(): void {
    // The same event can also come when the player closes the buff window opened from the button;
    // the loop must not be started again then.
    if (!this.isSuperBuff) return;
    this.isSuperBuff = false;
    this.btnSuperBossBuff.visible = true;
    serviceNamed("BattleService").startLoop(this.info.type);
  }

  // The end

  private onComplete(): void {
    this.comments?.stop();
    for (const window of details) FairyGUI.close(window);
  }

  override onHide(): void {
    for (const window of [...details, ...tips]) FairyGUI.close(window);
    this.leaveFight();
    EventMgr.dispatch("REFRESHSTARBATTLE");
  }

  /** The fight continues without this screen, even if the screen was closed before it could start the replay. */
  override onUnload(): void {
    const { info, scene, hasBegun, isJoining } = this;
    scene?.removeFromParent();
    // hasBegun is false if the window was closed before onShow. The fight is then started in the
    // background, but only if fightList still holds this very object, so a replaced fight is not
    // revived. A joined fight needs no start.
    if (!hasBegun && !isJoining && serviceNamed("FightService").fightList[info.type] === info)
      serviceNamed("FightService").startFight({ ...info, background: true });
  }
}

register("FightView", FightView);
