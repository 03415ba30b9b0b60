import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { StepType } from "#declarations/tutorial.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { showBars } from "#home/bars/showBars.ts";
import { isBeforeStep } from "#home/navigation/tutorial.ts";
import type { Button } from "#kit/Button.ts";
import { net } from "#net/net.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { type Event, EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded, serviceNamed } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { runCommands } from "./commands.ts";
import type { GuideGameView } from "./GuideGameView.ts";
import { followerOf, freeFrom, GuideDates, isAside, type Step, stepOf } from "./GuideDates.ts";
import { goals, isFirst, isThere } from "./lessons.ts";
import { targetOf } from "./target.ts";
import { city, isInCity, isOnPage } from "./whereabouts.ts";

/** In milliseconds: the pause before the first step and between two steps. */
const pause = 200;
/** In milliseconds: if the first step is shown within this time after the start, the screen is cleared for it. */
const beginning = 500;
/** The last step of a side chain. The main chain continues after it. */
const lastOfFlag = 30_208;
/** In this step, the next one follows a tap at once. */
const quickStep = 1305;

const title = "PreloadScreen";
const view = () => FairyGUI.getOpenUI(WindowType.GuideGameView)[0] as GuideGameView | undefined;

const isReady = (window: string) => (window === WindowType.HomeView ? isInCity() : FairyGUI.isOpenUI(window));

/** Windows with rewards. The player must be able to look at them before the tutorial continues. */
const gains = /^(FightSettlement|GainitemView|HookGainitemView|SummonIngView)/;

const showsGains = () => FairyGUI.getOpenUIList().some(({ className }) => gains.test(className));

/** Whether the result of a fight is still expected. It is shown on any screen. */
const awaitsResult = () => serviceIfLoaded("BattleService")?.isResultDue ?? false;

/** A lesson can't start while a window is open above the page, or while the result of a fight is expected. */
const mayTalk = (step: Step) => (isFirst(step) ? isOnPage() && !awaitsResult() : !showsGains());

const mayShow = (step: Step) =>
  (!step.extra || !step.extra.begin || isReady(step.extra.begin)) &&
  (step.type !== StepType.talk || mayTalk(step));

/** Leads new players through the steps of the table `newguide`. Each is shown when its conditions are met. */
export class GuideMgr {
  private static shared?: GuideMgr;
  static get inst(): GuideMgr {
    return (this.shared ??= new GuideMgr());
  }

  /** Whether a step is shown. */
  isInGuide = false;
  /** The id of the step that was started last. */
  currGuideId = 0;
  /** The row of the step that was shown last. */
  guideInfo: Step | null = null;
  private _hasStart = false;
  private _startTime = 0;
  /** The event that ends the present step, or opens the window that the next step needs. */
  private _preEvent: EventName = GameEvent.guide_nextGuide;
  /** The last lesson that had to be started again. */
  private lostGroup?: number;
  /** The player's stage at the end of the last lesson that had a start condition. */
  private taughtAt = 0;

  /** Called before each login. */
  start(): void {
    EventMgr.addEventListener(GameEvent.guide_open, this.startGuide, this);
    EventMgr.addEventListener(GameEvent.playerLevelDataResult, this.checkEnableGuide, this);
    EventMgr.addEventListener(GameEvent.barrierDataResult, this.checkEnableGuide, this);
    EventMgr.addEventListener(GameEvent.UPDATELINEINFO, this.followServer, this);
  }

  startGuide(): void {
    if (this._hasStart) return;
    this._hasStart = true;
    GuideDates.getDoneIdGuide();
    EventMgr.addEventListener(GameEvent.windowListChanged, noteGoals, GuideDates);
    if (GuideDates.doneId >= CommonConfig.getData(Enumcommon.ID_150004)) showCity();
    TimerManager.ins().doTimer(pause, 1, this.begin, this);
  }

  /** If the player already has a role, waits until the loading screen is closed. */
  private begin(): void {
    if (MyData.user && FairyGUI.isOpenUI(title))
      return EventMgr.once(`${GameEvent.closeUI}${title}`, this.begin, this);
    this._startTime = frames.now;
    this.checkGuide();
  }

  /** A game master can change the player's progress on the server. */
  private followServer(): void {
    const [done] = (MyData.getSetting(ClientSettingType.GUIDE_IDS) ?? "").split("|");
    if (!MyConfig.openGuide || Number(done) <= GuideDates.doneId) return;
    this.forgetEvents();
    GuideDates.getDoneIdGuide();
    if (GuideDates.doneId >= CommonConfig.getData(Enumcommon.ID_150004)) showCity();
    this.doNext(false);
  }

  checkGuide(): void {
    if (!MyConfig.openGuide || this.isInGuide) return;
    GuideDates.isFirst = true;
    this.doNext(false);
  }

  /** Called when the player has reached a new level or stage. A step may have been waiting for that. */
  checkEnableGuide(): void {
    this.startGuide();
    if (!MyConfig.openGuide || this.isInGuide) return;
    const condition = stepOf(followerOf(GuideDates.doneId))?.beginCondition;
    if (condition && GuideDates.checkCondition(condition)) this.doNext(false);
  }

  // From step to step

  /** Ends the present step and starts the next. By default the step counts as done. */
  doNext(isDone = true): void {
    this.isInGuide = false;
    home()?.changeScroll(true);
    setVolumes();
    const step = stepOf(this.currGuideId);
    if (isDone) {
      GuideDates.saveDoneId(this.currGuideId);
      this.playSound(this.guideInfo?.sound);
      if (step && step.id >= freeFrom && step.id === step.skipnum) this.taughtAt = MyData.user.barrierID;
    }
    if (this.currGuideId === freeFrom) this.checkGuideHasDo(step);
    if (step && isAside(step) && isDone) this.goOnAside(step);
    else this.enterNext(GuideDates.getNextGuide());
  }

  private goOnAside({ id, nextguide }: Step): void {
    if (nextguide) return this.enterGuide(nextguide);
    this.rest();
    if (id !== lastOfFlag) return;
    this.currGuideId = 0;
    GuideDates.getDoneIdGuide();
    this.checkGuide();
  }

  private enterNext(id: number): void {
    if (id >= CommonConfig.getData(Enumcommon.ID_150004)) showCity();
    const step = stepOf(id);
    if (!step || !GuideDates.checkCondition(step.beginCondition)) return this.rest();
    // After a lesson, the player has to play a stage before the next one starts.
    if (step.beginCondition && MyData.user?.barrierID === this.taughtAt) return this.rest();
    if (isThere(step) && !GuideDates.isKnown(step)) return this.enterGuide(id);
    GuideDates.saveDoneId(step.skipnum);
    this.enterNext(GuideDates.getNextGuide());
  }

  /** Ends the tutorial until the next lesson can start. */
  private rest(): void {
    this.isInGuide = false;
    // Only a lesson that starts with the tutorial clears the screen. A later one could close a reward.
    GuideDates.isFirst = false;
    FairyGUI.close(WindowType.GuideGameView);
    // Modules that were unlocked during the lessons are announced now.
    RedData.showOpenSoon();
  }

  /** Starts a step. It is shown when the windows that it needs are open. */
  enterGuide(id: number): void {
    const step = stepOf(id);
    if (!step) return this.rest();
    this.currGuideId = id;
    if (id === freeFrom) this.checkGuideHasDo(step);
    const { extra, judge, jump, begin, able, unfolds } = step.extra || {};
    const dialogs = FairyGUI.getOpenUIList().filter(({ option }) => !option.isTips);
    const isNeedless =
      (extra && dialogs.length > city.length) ||
      (jump && FairyGUI.isOpenUI(jump)) ||
      (unfolds && (targetOf(step)?.control as Button | undefined)?.selected) ||
      (able && !targetOf(step)?.control.touchable);
    if (isNeedless) return this.doNext();
    if (judge && serviceNamed("GuildService").isUnionMember) {
      this.rest();
      return this.skipGuide();
    }
    if (mayShow(step)) return this.showGuide(id);
    this.rest();
    if (begin) this.await(`${GameEvent.openUI}${begin}`, this.enterShowGuide);
    // In the middle of a lesson, nothing else may appear between the steps.
    else this.isInGuide = true;
    // The step may be waiting until a window above the city is closed.
    EventMgr.addEventListener(GameEvent.windowListChanged, this.enterShowGuide, this);
  }

  enterShowGuide(): void {
    const step = stepOf(this.currGuideId);
    if (step && !mayShow(step)) return;
    this.forgetEvents();
    // The player may have done it alone in the meantime.
    if (step && GuideDates.isKnown(step)) return this.enterNext(step.id);
    this.showGuide(this.currGuideId);
  }

  /** Shows a step at once. Fights call this for the steps that belong to them. */
  showGuide(id: number): void {
    this.currGuideId = id;
    if (frames.now - this._startTime < beginning) {
      this._startTime = 0;
      clearScreen();
    }
    const step = stepOf(id);
    if (!step) {
      log(`引导id错误:${id}---关闭引导`);
      return this.rest();
    }
    this.isInGuide = true;
    this.guideInfo = step;
    this.forgetEvents();
    EventMgr.addEventListener(GameEvent.guide_skip, this.skipGuide, this);
    const [event] = step.nextCondition || [];
    if (event) this.await(event, this.nextHanle2);
    else EventMgr.addEventListener(GameEvent.guide_nextGuide, this.nextHandler1, this);
    const shown = view();
    if (shown?.showed) shown.showStep(id);
    else FairyGUI.open([WindowType.GuideGameView, id]);
  }

  private await(event: EventName, handler: (event: Event) => void): void {
    this._preEvent = event;
    EventMgr.addEventListener(event, handler, this);
  }

  private forgetEvents(): void {
    const { guide_skip, guide_nextGuide, windowListChanged } = GameEvent;
    for (const event of [guide_skip, guide_nextGuide, windowListChanged, this._preEvent])
      EventMgr.removeEventListener(event, null, this);
    this._preEvent = guide_nextGuide;
  }

  // The end of a step

  /** Blocks all taps until the next step is shown. */
  nextHandler1(): void {
    this.forgetEvents();
    view()?.changeGuide();
    TimerManager.ins().doTimer(pause, 1, this.complete, this);
  }

  nextHanle2(event: Event): void {
    const step = this.guideInfo;
    if (!step?.nextCondition || event.name !== step.nextCondition[0]) return;
    const isDragged = step.type === StepType.command && step.extra && step.extra.location1;
    if (step.id !== quickStep && !isDragged) return this.nextHandler1();
    this.forgetEvents();
    this.doNext();
  }

  private complete(): void {
    this.doNext();
  }

  skipGuide(): void {
    const step = stepOf(this.currGuideId);
    if (step) {
      GuideDates.noticeGuide(step.id, step.skipnum);
      GuideDates.saveDoneId(step.skipnum);
      this.currGuideId = step.skipnum;
    }
    this.nextHandler1();
  }

  /**
   * Starts the lesson again if it can't continue, for example after a lost connection. If its reward was already
   * given, the next lesson follows. Returns false if this was already tried.
   */
  beginAgain(): boolean {
    const group = stepOf(this.currGuideId)?.group;
    if (group === this.lostGroup) return false;
    this.lostGroup = group;
    this.forgetEvents();
    GuideDates.getDoneIdGuide();
    this.doNext(false);
    return true;
  }

  playSound([, end = "0"]: readonly string[] = []): void {
    if (end === "0") return;
    SoundMgr.inst.stopAllSound();
    SoundMgr.inst.playSound(`${end}_mp3`);
  }

  /** Requests the reward for the end of the early part. */
  checkGuideHasDo(step: Step | undefined): void {
    const { check = [] } = step?.extra || {};
    const { jsonExt } = MyData.user ?? {};
    if (!jsonExt || jsonExt.newPlayerReward === 1) return;
    if (check.some((entry) => entry.split(",")[0] === "vip"))
      net.extraClientSend(3, 0, () => (jsonExt.newPlayerReward = 1));
  }

  excuteCmd({ ui, cmd }: Step, callback: () => void, owner: unknown): void {
    runCommands(ui, cmd || {}, () => callback.call(owner));
  }
}

/** Lessons about windows that the player has already opened are not needed. */
function noteGoals(): void {
  for (const [first, window] of goals()) if (FairyGUI.isOpenUI(window)) GuideDates.addKnown(first);
}

const home = () =>
  FairyGUI.getOpenUI(WindowType.HomeView)[0] as unknown as { changeScroll(isOn: boolean): void } | undefined;

function showCity(): void {
  for (const name of city) for (const window of FairyGUI.getOpenUI(name)) window.visible = true;
  showBars();
}

function clearScreen(): void {
  FairyGUI.closeAll(MyGame.inst.uiLayer2);
  FairyGUI.open(WindowType.HomeView);
}

/**
 * Makes the music quieter during the early steps, so that the voices can be heard. The player's own settings have
 * priority.
 */
function setVolumes(): void {
  const isEarly = isBeforeStep(Enumcommon.ID_150003);
  const [music, sound] = CommonConfig.getData(isEarly ? Enumcommon.ID_150002 : Enumcommon.ID_150001);
  SoundMgr.inst.musicVolume = music / 100;
  SoundMgr.inst.soundVolume = sound / 100;
  serviceIfLoaded("UserInfoService")?.loadSoundSetting();
}

register("GuideMgr", GuideMgr);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuideMgr: typeof GuideMgr;
  }
}
