/*
 * Runs the screen on which the player fights the present boss among the others. Reports about the
 * world, the player and single events arrive in the onCopyInfo, onPlayerInfo and onCopyEvent
 * methods, which pass them on to the scene, the buttons and the gift effects. Several moments,
 * such as the start of a battle or the end of a rest, call fightOn, which decides whether a fight
 * follows by itself. The scene and its helpers are made in onLoad and given up in clear.
 */
import type { SkyWarWorldView as layout } from "#assets/ui/SkyWar/world.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { COPY_EVENT, COPY_FSM, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { BarrageMainView } from "#social/comments/BarrageMainView.ts";
import { BarrageService } from "#social/comments/BarrageService.ts";
import { MovieQueueManager } from "#social/comments/MovieQueueManager.ts";
import { copyBattleViewOf } from "../sharedCopy/CopyBattleView.ts";
import { clearCoolDown } from "./requests.ts";
import { SkyWarWorldScene } from "./SkyWarWorldScene.ts";
import { Gift, SlidePopupBar } from "./SlidePopupBar.ts";

const { SKY_WAR } = FightTypeEnum;
const { PRE_BATTLE, BATTLE, ROLL, END } = COPY_FSM;
/** The page on which the player chooses a figure. */
const appearancePage = 3;
/**
 * A cheer has no movie here, so showGift must return before this lookup.
 */
const movies = { [Gift.cup]: "ui_tqzjb", [Gift.rocket]: "ui_tqzhj" } as const;

/** The full health of a boss, and the hero that it looks like. */
function bossNumbered(index: number) {
  // Follows the tables from the boss to its group and on to the first monster whose id is not 0: a
  // list like [0, 0, 512] gives 512. If nothing is found, the defaults are a full health of 1 and
  // the hero 0.
  const row = JsonTableMgr.getByKey(ConfigType.skyWar, index);
  const group = JsonTableMgr.getByKey(ConfigType.monsterGroup, row?.monsterGroup ?? 0);
  const monster = JsonTableMgr.getByKey(ConfigType.monster, group?.monsterId.find(Boolean) ?? 0);
  return { hp: row?.hp ?? 1, hero: monster?.heroID ?? 0 };
}

/** The screen with the world of the sky war, in which all players fight the present boss. */
export class SkyWarWorldView extends copyBattleViewOf<typeof layout, "barrage">(
  COPY_TYPE.SKY_WAR,
  "SkyWar/SkyWarWorldView",
  "SCREEN_NOTOP",
  { fulllsize: true, packages: ["BossStatus", "FightView", "Home"] },
) {
  barrage = onChild(BarrageMainView);
  private scene: SkyWarWorldScene | undefined;
  private movieManager: MovieQueueManager | undefined;
  private slideBar: SlidePopupBar | undefined;
  /**
   * 0 until the first boss is reported. While it is 0, no fight starts and the reward button does
   * nothing.
   */
  private bossIndex = 0;
  private rollRank: readonly object[] | undefined;
  /** How many more fights follow automatically. They are separate from the setting for automatic fights. */
  private countAutoFight = 0;
  private countdown = 0;

  override onInit(): void {
    super.onInit();
    this.btnBuyFight.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.frame.btnClose.on("touchTap", () => openScreen(WindowType.SkyWarView), this);
    this.btnFight.on("touchTap", () => this.fight(false), this);
    this.btnBuyFight.on("touchTap", this.buyFight, this);
    const ways = [
      [this.btnRankReward, WindowType.SkyWarRankView],
      [this.btnStar, WindowType.SkyWarStarView],
      [this.btnHook, WindowType.SkyWarHookView],
    ] as const;
    for (const [button, window] of ways) button.on("touchTap", () => openScreen(window), this);
    this.btnLook.on("touchTap", () => openScreen(WindowType.UserFaceView, appearancePage), this);
    const showRewards = () =>
      this.bossIndex && FairyGUI.open([WindowType.SkyWarBossRewardView, { bossID: this.bossIndex }]);
    this.btnBossReward.on("touchTap", showRewards, this);
    this.stateController.list([
      { name: ROLL, onEnter: () => this.beginRoll(), onExit: () => this.endRoll() },
      { name: BATTLE, onEnter: () => this.fightOn() },
      { name: PRE_BATTLE, onEnter: () => FairyGUI.open([WindowType.SkyWarSettlementView, this.copyInfo]) },
      { name: END, onEnter: () => this.showEnd() },
    ]);
  }

  override onLoad(): void {
    this.playerInfos = [];
    // Must be 0 for the new scene: with the old index, onCopyInfo would drain a boss that this
    // scene has never created.
    this.bossIndex = 0;
    this.stateController.currentState = undefined;
    this.pages.isEnd = "no";
    this.scene = this.world.addChild(new SkyWarWorldScene());
    this.movieManager = new MovieQueueManager(this, this.ui.width, this.ui.height);
    this.slideBar = new SlidePopupBar(this.giftBar);
    this.whenOver(() => this.clear());
    this.on(GameEvent.SERVER_CONNECT_CLOSE, () => this.close());
    this.on(GameEvent.END_FIGHT_AND_SEND_CLOSE_WINDOW, this.watchComments);
  }

  override onResize(): void {
    super.onResize();
    this.scene?.fit(this.ui.height);
  }

  override onShow(): void {
    this.watchComments();
  }

  private watchComments(): void {
    BarrageService.instance.sendOpenWinByName(WindowType.SkyWarWorldView);
    this.barrage.setWinData(SKY_WAR, 0);
  }

  override onHide(): void {
    BarrageService.instance.sendCloseWinByName(WindowType.SkyWarWorldView);
  }

  private clear(): void {
    TimerManager.ins().clearCountdown(this.countdown);
    this.slideBar?.clear();
    this.movieManager?.dispose();
    this.scene?.dispose();
    // Reports that still arrive after this find no scene and are skipped.
    this.scene = undefined;
  }

  override onActivate(): void {
    // Tries again, because canFight refuses while the fight window is open. Without copyInfo the
    // comparison is false and nothing starts.
    if (this.copyInfo?.fsm >= BATTLE) this.fightOn();
  }

  // Phases

  private beginRoll(): void {
    // Only a ranking that arrives after this point may be shown by endRoll, so an older one is
    // dropped.
    this.rollRank = undefined;
    openScreen(WindowType.SkyWarRollView);
  }

  private endRoll(): void {
    FairyGUI.close(WindowType.SkyWarRollView);
    FairyGUI.close(WindowType.SkyWarPlayerInfoView);
    if (this.rollRank) FairyGUI.open([WindowType.SkyWarRollSettementView, this.rollRank]);
  }

  private showEnd(): void {
    this.pages.isEnd = "yes";
    this.scene?.clearBoss();
  }

  // The boss

  override onCopyInfo({ index, hp, fsm }: { index: number; hp: number; fsm: COPY_FSM }): void {
    // END is left out so that a late report cannot bring back the boss that showEnd has removed.
    if (fsm === END || !index) return;
    // A report about the known boss only lowers its health; a new index builds the next boss. With
    // bossIndex 2, a report of 2 drains and one of 3 creates.
    if (index === this.bossIndex) return this.scene?.drainTo(hp);
    this.bossIndex = index;
    const boss = bossNumbered(index);
    this.scene?.createBoss(boss.hero, hp, boss.hp);
  }

  // The player

  override onPlayerInfo(): void {
    if (this.scene) this.scene.copyPlayerInfo = this.playerInfo;
    // Drops the fraction: 29.6 seconds give 29, and 0.6 gives 0, which already counts as ready. A
    // missing nextAttackTime gives a negative number and so is ready as well.
    const left = Math.trunc((this.playerInfo.nextAttackTime ?? 0) - MyData.serverTime);
    this.pages.cCountdown = left > 0 ? "resting" : "ready";
    TimerManager.ins().clearCountdown(this.countdown);
    if (left <= 0) return this.fightOn();
    this.btnBuyFight.title = String(this.price);
    this.countdown = TimerManager.ins().setCountdown(left, this.count, this);
  }

  /**
   * At 0 the time is worked out anew from the server's clock, which either starts another
   * countdown or makes the player ready and tries the next fight.
   */
  private count(left: number): void {
    this.lblCountdown.setVar("time", `${left}秒`);
    if (left <= 0) this.onPlayerInfo();
  }

  private get price(): number {
    const prices: number[] = CommonConfig.getData(Enumcommon.ID_190112);
    // With prices of 10, 20 and 50, a clearCount of 1 gives 20 and one of 7 gives 50, because past
    // the end the last price stays.
    return prices[this.playerInfo.clearCount ?? 0] || prices.at(-1)!;
  }

  private buyFight(): void {
    const { price } = this;
    if (!MoneyService.instance.isEnough(MoneyType.DIADOM, price)) return TipsViewSystem.show(lang(103));
    const onConfirm = () =>
      clearCoolDown(() => {
        if (!this.stage) return;
        // If the new player data has not come yet, the page is still "resting" and fightOn does
        // nothing. The count then stays at 1, and onPlayerInfo can use it up once the rest is
        // over.
        this.countAutoFight = 1;
        this.fightOn();
      });
    FairyGUI.open([WindowType.ConfirmView, { content: lang(27001, price), onConfirm, thisObj: this }]);
  }

  // Fights

  private get canFight(): boolean {
    const isReady = this.pages.cCountdown === "ready" && this.bossIndex > 0;
    return isReady && this.copyInfo.fsm >= BATTLE && !FairyGUI.isOpenUI(WindowType.FightView);
  }

  private fight(isAutomatic: boolean): void {
    if (this.canFight) serviceNamed("FightService").skyWar(this.bossIndex, isAutomatic);
  }

  /** Starts the next fight if the player has chosen automatic fights. */
  private fightOn(): void {
    // Lets only the phases from BATTLE to ROLL through: canFight sets the lower limit, this line
    // the upper one.
    if (!this.canFight || this.copyInfo.fsm > ROLL) return;
    if (MyData.getSetting(ClientSettingType.SKY_WAR_AUTO) === "1") return this.fight(true);
    if (!this.countAutoFight) return;
    // Counted down before the fight, so the next call does not start another one for the same
    // purchase.
    this.countAutoFight--;
    this.fight(false);
  }

  // Other events

  override onCopyEvent(event: COPY_EVENT, info: any): void {
    const { scene } = this;
    // The same player may be reported twice; a figure that is already there is kept. The scene
    // takes no more than 51.
    if (event === COPY_EVENT.EVENT_AOI_ADD)
      for (const player of info)
        if (!scene?.getPlayerByID(player.m_nPlayerID))
          scene?.createPlayer(player, player.m_nPlayerID !== MyData.user.id);
    // Here info is the bare player id, while updates carry an object and additions a list.
    if (event === COPY_EVENT.EVENT_AOI_REMOVE) scene?.removePlayer(info);
    if (event === COPY_EVENT.EVENT_AOI_UPDATE) scene?.updatePlayerModel(info.m_nPlayerID, info.m_nAppearance);
    if (event === COPY_EVENT.EVENT_ROLL_RANK) this.rollRank = info;
    if (event === COPY_EVENT.EVENT_GIFT) this.showGift(info);
    if (event === COPY_EVENT.EVENT_KICKOUT) this.leave();
  }

  private showGift({ from, to, gift }: { from: number; to: number; gift: Gift }): void {
    const [giver, receiver] = [this.getPlayerInfo(from), this.getPlayerInfo(to)];
    if (gift === Gift.cheer || !giver || !receiver) return;
    // Players who have hidden the comments of others still see the effects of their own gifts.
    if (from !== MyData.user.id && !BarrageService.instance.getBarrageState(SKY_WAR)) return;
    this.movieManager?.showMovie(movies[gift], gift === Gift.rocket);
    this.slideBar?.pushSkyWarGift(gift, giver, receiver);
  }

  /**
   * Ends the running fight of a player who has been kicked out, and leads back to the map.
   */
  private leave(): void {
    this.close();
    serviceNamed("BattleService").stop(SKY_WAR);
    openScreen(WindowType.SkyWarView);
  }
}
register("SkyWarWorldView", SkyWarWorldView);
