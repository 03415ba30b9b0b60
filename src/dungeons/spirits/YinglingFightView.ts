/*
 * Shows the battlefield screen with a countdown, the attacks left, the top of the damage ranking
 * and a fight that plays behind them. `begin` asks TrialService for the ranking, and the answers
 * come back as events whose handlers take no arguments but read the state held in TrialService and
 * MyData. A timer redraws the times every second and closes the screen when the time is up. The
 * view owns the scene in the background, so it pauses it while the screen is covered and disposes
 * of it when the screen goes.
 */
import type {
  YinglingFightView as layout,
  YinglingMiniRankHurtItemRender as rowLayout,
} from "#assets/ui/YinglingFight/YinglingFightView.ts";
import type { BattleScene } from "#battle/replay/BattleScene.ts";
import { playBehind } from "#battle/replay/backdrop.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TrialService } from "../trials/TrialService.ts";
import { attacksHeld } from "./HeroSpirits.ts";
import { getShowReport } from "./show.ts";

const fights = () => serviceNamed("FightService");

/** The dialogs of this screen. */
const [ranking, rewards] = ["YinglingFightHurtRankView", "YinglingFightRewardView"];
const podium = 3;
const help = 25;
const clock = (seconds: number) => DateUtils.getFormatBySecond(seconds, DateUtils.TIME_FORMAT_18);

/**
 * Fills one row of the short ranking. `Rank` is the number that `showRanking` writes into the row.
 */
const YinglingMiniRankHurtItemRender = plainCell<typeof rowLayout>()(
  ({ Rank, Name, FightValue }: RankItemInfo) => ({
    rankTxt: Rank,
    nameTxt: Name,
    scoreTxt: overLength(FightValue),
  }),
);

/**
 * The battlefield of the hero spirits. In the background, the best players fight the spirit of the day until the
 * player attacks it.
 */
export class YinglingFightView extends windowOf<typeof layout>("YinglingFight/YinglingFightView", "FULL", {
  packages: ["BattleUI"],
}) {
  /**
   * The running scene, or null before the first show event and after the screen is hidden.
   */
  private backdrop: BattleScene | null = null;

  override onInit(): void {
    super.onInit();
    this.hurtRankList.itemRenderer = YinglingMiniRankHurtItemRender;
    this.ground.url = fights().getBattleSceneConfig(FightTypeEnum.YING_LING_ZHAN_CHANG).bg;
  }

  override onLoad(): void {
    this.addClickListener(this.btnChanglle, this.attack);
    this.addClickListener(this.btnRank, () => openScreen(ranking));
    this.addClickListener(this.btnReward, () => openScreen(rewards));
    this.addClickListener(this.btnTips, () => openScreen(WindowType.HelpTipsView, help));
    this.addClickListener(this.btnClose, () => this.close());
    this.on(GameEvent.YINGLING_HURT_RANK, this.showRanking);
    this.on(GameEvent.YINGLING_SHOW_INFO, this.playShow);
    this.on(GameEvent.YINGLING_PERSONAL_INFO, this.showTimes);
    for (const event of [GameEvent.fightCloseUI, GameEvent.CLIENT_NEW_DAY_UPDATE]) this.on(event, this.begin);
    this.begin();
  }

  private begin(): void {
    TimerManager.ins().doTimer(1000, 0, this.showTimes, this);
    // Called directly as well, so that the texts don't stay empty until the first tick a second
    // later.
    this.showTimes();
    TrialService.ins.getYinglingHurtRank();
  }

  // Times

  private showTimes(): void {
    const left = TrialService.ins.endTime - MyData.serverTime;
    // Closing leads to `onHide`, which also stops the timer that calls this method.
    if (left <= 0) return this.close();
    this.timeTxt.setVar("time", clock(left));
    const held = attacksHeld();
    const { maxTimes } = JsonTableMgr.getList(ConfigType.heroicConfig)![0]!;
    // A missing or past recovery time counts as 0, so the clock can't show a negative value. A
    // time 90 seconds ahead gives 90.
    const next = Math.max(0, (MyData.user.json.heroicInfo?.resotretime ?? 0) - MyData.serverTime);
    this.recoveryTxt.text =
      held >= maxTimes ? lang(20058, held, maxTimes) : lang(20059, held, maxTimes, clock(next));
  }

  private attack(): void {
    if (attacksHeld()) fights().yingLingBattle();
    else TipsViewSystem.show(lang(72));
  }

  // The ranking

  private showRanking(): void {
    const { RankInfo, SelfRank, selfScore } = TrialService.ins.yinglingHurtRank!;
    // The rank comes from the position in the list, so index 0 becomes 1. The rows are copied,
    // which leaves those in the service unchanged.
    this.hurtRankList.data = RankInfo.slice(0, podium).map((row, index) => ({ ...row, Rank: index + 1 }));
    this.emptyTxt.visible = !RankInfo.length;
    // A place of 0 means that the player is not ranked, so a text stands in for the number.
    this.myRankTxt.text = SelfRank > 0 ? String(SelfRank) : lang(206);
    this.myscoreTxt.text = overLength(selfScore);
    if (!TrialService.ins.yinglingWatch) return;
    // Cleared before the dialog opens, so that one watched fight brings the ranking back once and
    // not on each later update.
    TrialService.ins.yinglingWatch = false;
    openScreen(ranking);
  }

  // The show

  private playShow(): void {
    // Each show event builds a new scene. Without this, the old one would go on playing behind it.
    this.backdrop?.dispose();
    this.backdrop = playBehind(this.gh_bg, getShowReport(TrialService.ins));
    // The event can arrive while a dialog covers the screen. `onDeactivate` has already run by
    // then, so the new scene has to be paused here.
    if (!this.activated) this.backdrop.pause();
  }

  override onActivate(): void {
    this.backdrop?.resume();
  }

  override onDeactivate(): void {
    this.backdrop?.pause();
  }

  override onHide(): void {
    TimerManager.ins().remove(this.showTimes, this);
    this.backdrop?.dispose();
    this.backdrop = null;
    // The dialogs are windows of their own and would stay open without their screen.
    for (const dialog of [ranking, rewards]) FairyGUI.close(dialog);
    // The ranking only opens again if the player comes back from the fight without leaving this screen.
    TrialService.ins.yinglingWatch = false;
  }
}
register("YinglingFightView", YinglingFightView);
