/*
 * Shows the phase of the war outside the battle and, during the preparation, keeps asking for the
 * guild's contribution. `showPhase` runs on loading and at each phase change: it sets the clock,
 * the bar and the texts, and starts or stops the timer for `ask`. Each successful answer leads to
 * `showBar`, which may turn the page "preparing" into "qualified". When the battle begins,
 * `onPhase` closes this window and opens the war through `GuildWarServices`.
 */
import type { GuildWarOpenView as layout } from "#assets/ui/GuildWar/GuildWarOpenView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { RankType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { RankServices } from "#rankings/RankServices.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { isForMember } from "../membersOnly.ts";
import { GuildWarData } from "./GuildWarData.ts";
import { GuildWarServices } from "./GuildWarServices.ts";

const warActivity = 601;
/** The ids of two texts in the table `help`. */
const [preparation, rules] = [38, 39];
/**
 * In milliseconds.
 */
const betweenQuestions = 5000;
/**
 * Stays in the clock after the time has run out, with gaps that match its columns.
 */
const over = "00    00   00";

interface PhaseTexts {
  state: "idle" | "preparing" | "truce";
  /** The name of the phase, above the time until it ends. */
  title: string;
  /** What comes next. */
  news: string;
}

/**
 * Used for both the beginning and the end of the first phase, so the window looks the same in
 * either.
 */
const preparing: PhaseTexts = { state: "preparing", title: "备战阶段", news: "" };
/**
 * A phase without an entry here, or a missing one, is shown as `rest`.
 */
const phases: { readonly [phase: number]: PhaseTexts | undefined } = {
  [Phase.CROSS_LEGION_WAR_NOTICE]: {
    state: "idle",
    title: "集结阶段",
    news: "各服军团正在集结。\n备战开始后，捐献即可争取参战资格。",
  },
  [Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN]: preparing,
  [Phase.CROSS_LEGION_WAR_1_PHASE_END]: preparing,
  [Phase.CROSS_LEGION_WAR_2_PHASE_BEGIN]: {
    state: "truce",
    title: "休战阶段",
    news: "号角还没有吹响。\n参战军团请养精蓄锐，周六早上9点开战。",
  },
  [Phase.CROSS_LEGION_WAR_BATTLE_END]: {
    state: "truce",
    title: "结算阶段",
    news: "争夺已经结束，正在清点战功。\n结算完成后，按军团总排名发放奖励。",
  },
};
/** Between two wars. */
const rest: PhaseTexts = {
  state: "idle",
  title: "休整阶段",
  news: "这次军团战已经结束。\n休整过后，各服军团会再次集结。",
};

/**
 * The phases in which the button for the rewards may appear. It also needs data in `gains`.
 */
const isAfterBattle = (phase?: Phase) =>
  phase === Phase.CROSS_LEGION_WAR_BATTLE_END || phase === Phase.CROSS_LEGION_WAR_2_PHASE_END;

/**
 * The window of the guild war between the battles. It shows the time left and the guild's contribution to its
 * qualification.
 */
export class GuildWarOpenView extends windowOf<typeof layout>(
  "GuildWar/GuildWarOpenView",
  "SCREEN_NOTOPBOTTOM",
  { fulllsize: true },
) {
  override destoryType = 1;
  /**
   * Set while a request is out. `ask` does nothing then, so the timer and the guild's event don't
   * send two at once.
   */
  private isAsking = false;
  /**
   * Whether the player has seen why the server refuses. The request is repeated every few seconds, but the message
   * must not be.
   */
  private isRefused = false;

  override onInit(): void {
    super.onInit();
    this.btnDonate.on("touchTap", () => openScreen(WindowType.GuildDonateView), this);
    this.btnLog.on("touchTap", () => openScreen(WindowType.GuildWarDonateLogView), this);
    this.btnHelp.on("touchTap", () => openScreen(WindowType.HelpTipsView, rules), this);
    this.btnRank.on("touchTap", this.openRanking, this);
    this.btnReward.on("touchTap", () => openScreen(WindowType.GuildWarRewardView), this);
  }

  override addRed(): void {
    RedMgr.register("V_GUILD_WAR_REWARD", this.btnReward, this, ModuleId.GUILD_COMMAND);
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    // New data about the guild may mean a new contribution, so this asks without waiting for the
    // timer.
    this.on(GameEvent.unionInfoDataResult, this.ask);
    this.on(GameEvent.ACTIVITY_BEGIN, ({ params }: { params: { id: number } }) => {
      // The event is shared by all activities, so those with other ids are ignored.
      if (params.id === warActivity) this.onPhase();
    });
    this.helpTxt.text = JsonTableMgr.getByKey(ConfigType.help, preparation)?.text ?? "";
    this.showPhase();
  }

  private onPhase(): void {
    if (GuildWarData.conf?.cronjob !== Phase.CROSS_LEGION_WAR_BATTLE_BEGIN) return this.showPhase();
    // When the battle starts, players who wait here are taken to it.
    this.close();
    GuildWarServices.ins.openGuildWar();
  }

  private showPhase(): void {
    this.showClock();
    this.showBar();
    // After the battle, its map can't be opened any more, but the player can still take the rewards.
    this.btnReward.visible = isAfterBattle(GuildWarData.conf?.cronjob) && !!GuildWarData.gains?.data.length;
    const { state, title, news } = phases[GuildWarData.conf?.cronjob ?? 0] ?? rest;
    this.phaseTxt.text = title;
    this.newsTxt.text = news;
    // The server's next answer tells whether the guild has qualified.
    this.pages.states = state;
    // Removed before the phase is checked, so that a phase change can't leave two timers running,
    // and so that the questions stop in phases without contributions.
    TimerManager.ins().remove(this.ask, this);
    if (this.pages.states === "idle" || this.pages.states === "truce") return;
    // The first question goes out at once instead of after the first interval.
    this.ask();
    TimerManager.ins().doTimer(betweenQuestions, 0, this.ask, this);
  }

  private showClock(): void {
    const { clockTxt, timeTxt } = this;
    const { timeLeft } = GuildWarData;
    // Both countdowns use the same number of seconds. At the end this one keeps its zeros, while
    // the other is emptied.
    countDown(clockTxt, { seconds: timeLeft, format: "columns", onEnd: () => (clockTxt.text = over) });
    countDown(timeTxt, {
      seconds: timeLeft,
      text: lang(4152),
      format: "wordsToMinutes",
      onEnd: () => (timeTxt.text = ""),
    });
  }

  // The guild's contribution

  private ask(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    // Taken from the previous answer. The first refusal is sent with false and may show its
    // message; the next requests pass true and stay quiet until one succeeds and sets the flag
    // back.
    const { isRefused } = this;
    const end = (refused: boolean) => {
      this.isAsking = false;
      this.isRefused = refused;
      // After a refusal there is no new value to draw, and after closing there is no window to
      // draw it in.
      if (!refused && this.stage) this.showBar();
    };
    GuildWarServices.ins.getDonateInfo(
      0,
      () => end(false),
      this,
      () => end(true),
      isRefused,
    );
  }

  private showBar(): void {
    // `showPhase` calls this just before `ask`, so a new phase can ask at once even if an earlier
    // answer is still out.
    this.isAsking = false;
    const needed: number = CommonConfig.getData(5604);
    // Capped so that the bar can't overflow: with 1200 given and 1000 needed, it shows 1000, and
    // the guild still counts as qualified.
    const value = Math.min(GuildWarData.donateValue, needed);
    // Only the preparation can turn into "qualified". The pages "idle" and "truce" stay as they
    // are, whatever the value.
    if (this.pages.states === "preparing" && value >= needed) this.pages.states = "qualified";
    this.donateBar.max = needed;
    this.donateBar.value = value;
  }

  private openRanking(): void {
    const { GROUP_RANK_TYPE_LEGION_WAR_DAILY, GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST } = RankType;
    // On the page "idle" the ranking opened is the one over the whole history. On the others it is
    // the daily one.
    const isIdle = this.pages.states === "idle";
    RankServices.openRank(isIdle ? GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST : GROUP_RANK_TYPE_LEGION_WAR_DAILY);
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    // The window object may be opened again, and then it must be able to ask at once and to show a
    // refusal once more.
    this.isAsking = this.isRefused = false;
  }
}
register("GuildWarOpenView", GuildWarOpenView);
