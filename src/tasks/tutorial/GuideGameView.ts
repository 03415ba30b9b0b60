import type { GuideGameView as layout } from "#assets/ui/Guide/GuideGameView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { StepType } from "#declarations/tutorial.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { tween } from "#engine/Tween.ts";
import type { Loader } from "#kit/Loader.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { ShakeUtils } from "#shell/ui/ShakeUtils.ts";
import { log } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { Comic } from "./Comic.ts";
import { DragHint } from "./DragHint.ts";
import { GuideDates, type Step, stepOf } from "./GuideDates.ts";
import { GuideMgr } from "./GuideMgr.ts";
import { Panorama } from "./Panorama.ts";
import { Pointer } from "./Pointer.ts";
import { placeSkip } from "./skipPlace.ts";
import { moveTips, writeTips } from "./tips.ts";
import { Waiting } from "./Waiting.ts";

/** In milliseconds: a second tap within this time is ignored. */
const tapPause = 500;
const autoTime = 500;
const skipDelay = 5000;
const callbackDelay = 300;
const shakeTime = 1000;
const slideTime = 300;
/** The height of a figure that is shown as a half. */
const figureHeight = 386;
const besideFigure = 300;

/** Whether the step ends by an action in the game and not by a tap anywhere. */
const isForGame = ({ type }: Step) => type === StepType.finger || type === StepType.command;

const isSet = (name: string | undefined): name is string => !!name && name !== "0";

function sound(name: string | undefined): void {
  if (!isSet(name)) return;
  SoundMgr.inst.stopAllSound();
  SoundMgr.inst.playSound(`${name}_mp3`);
}

/** Shows a step of the tutorial above the game, and reports when the player has finished it. */
export class GuideGameView extends windowOf<typeof layout>("Guide/GuideGameView", "GUIDE", {
  fulllsize: true,
  overHit: true,
  isTips: true,
  disClose: true,
  needed: true,
}) {
  override destoryType = 1;
  private _guideInfo: Step | undefined;
  private _talkIdx = 0;
  /** Whether the finger has not appeared yet. */
  private _isInDelay = false;
  /** Whether the step has ended and the next one has not started yet. */
  private _isInClose = false;
  private _openTime = 0;
  private _preTime = 0;
  private pointer!: Pointer;
  private comic!: Comic;
  private panorama!: Panorama;
  private dragHint!: DragHint;
  private waiting!: Waiting;

  override onInit(): void {
    super.onInit();
    const { ui } = this;
    this.pointer = new Pointer(ui);
    this.pointer.onTap = () => this.onTarget();
    this.pointer.onMissing = () => this.onLost();
    this.comic = new Comic(ui);
    this.panorama = new Panorama(this.bgList);
    this.dragHint = new DragHint(this.imgFinger);
    this.dragHint.onLeft = () => void EventMgr.dispatch(GameEvent.guide_skip);
    this.waiting = new Waiting(this.pointer);
    this.waiting.onOverdue = () => this.point();
    this.waiting.onLost = () => this.onLost();
  }

  override onLoad(): void {
    // The step starts two frames later. Until then there is nothing to tap.
    this._guideInfo = undefined;
    this.clear();
    this.addClickListener(this.bgclose, ({ data }) => this.onTap(data.at, false));
    this.addClickListener(this.skipbtn, ({ data }) => this.onTap(data.at, true));
  }

  override onShow(): void {
    this.showStep(this.data);
  }

  override onHide(): void {
    this.clear();
  }

  // Showing

  /** Shows a step instead of the present one. */
  showStep(id: number): void {
    if (GuideDates.isFirst) {
      GuideDates.isFirst = false;
      FairyGUI.closeAll(MyGame.inst.uiLayer2);
    }
    this.clear();
    const step = (this._guideInfo = stepOf(id));
    if (!step) return;
    this._openTime = frames.now;
    this.ui.visible = true;
    sound(step.sound[0]);
    this.bgimg.alpha = isSet(step.bg) ? 1 : 0.5;
    this.bgimg.visible = this.guideBg.visible = isSet(step.bg);
    this.guideBg.url = isSet(step.bg) ? `${step.bg}_jpg` : "";
    this.showKind(step);
    if (step.isSkip === 1) this.offerSkip();
    else if (step.isSkip === 2) TimerManager.ins().doTimer(skipDelay, 1, this.offerSkip, this);
  }

  private showKind(step: Step): void {
    const { extra } = step;
    switch (step.type) {
      case StepType.comic:
        this.cover(1);
        return this.comic.begin(extra || {});
      case StepType.talk:
        return this.talk();
      case StepType.camera:
        this.cover(1);
        return this.panorama.begin((extra && extra.playTime) || []);
      case StepType.tips:
        return this.showTips();
      case StepType.command:
        if (!isSet(step.bg)) this.cover(0);
        GuideMgr.inst.excuteCmd(step, this.cmdCallBack, this);
        if (step.nextCondition && this._guideInfo === step) this.waiting.begin(step);
        if (extra && extra.location1) this.showDrag(step);
        return;
      case StepType.hide:
        return this.hideGuide(true);
      case StepType.wait:
        this.cover(0);
        return TimerManager.ins().doTimer(autoTime, 1, this.onTime, this);
      default:
        this._isInDelay = step.delay > 0;
        if (this._isInDelay) TimerManager.ins().doTimer(step.delay, 1, this.point, this);
        else this.point();
    }
  }

  /** Shows how to drag the heroes below the hint. */
  private showDrag(step: Step): void {
    this.ui.visible = true;
    this.bgimg.visible = this.bgclose.visible = false;
    this.dragHint.begin(step);
    const words = step.content[0]?.[3];
    if (!words) return;
    writeTips(this.ui, words);
    moveTips(this.ui, (MyGame.inst.stageWidth - this.tipsImg.width) / 2, MyGame.inst.stageHeight / 2);
  }

  private onTime(): void {
    this.doNext();
  }

  private offerSkip(): void {
    // In a step with a finger, the button must wait until the finger is shown.
    if (this._guideInfo?.type === StepType.finger) this.pointer.offerSkip();
    else {
      // The player taps the words to continue.
      placeSkip(this.skipbtn, this.talkGroup2.visible ? [this.talkImg] : []);
      this.skipbtn.visible = true;
    }
  }

  /** Covers the game, so that it can't be touched. `alpha` is the darkness. */
  private cover(alpha: number): void {
    this.bgimg.alpha = alpha;
    this.bgimg.visible = this.bgclose.visible = true;
  }

  private point(): void {
    this._isInDelay = false;
    const { ui, nextCondition } = this._guideInfo!;
    const isClosed =
      nextCondition && nextCondition[0] === `${GameEvent.closeUI}${ui}` && !FairyGUI.isOpenUI(ui);
    // The player may already have closed the window that the step asks to close.
    if (isClosed) return EventMgr.dispatch(nextCondition[0]);
    this.ui.visible = true;
    this.bgimg.visible = false;
    this.bgclose.visible = true;
    this.pointer.begin(this._guideInfo!);
  }

  // Talk

  /** Shows the next line, or ends the talk. */
  private talk(): void {
    const line = this._guideInfo!.content[this._talkIdx++];
    if (!line) return this.hideGuide(true);
    const [side, figure, voice, words] = line;
    this.cover(0.5);
    this.bgimg.alpha = isSet(this._guideInfo!.bg) ? 1 : 0.5;
    this.pages.c1 = side === 1 ? "left" : "right";
    if (side === 1) this.slideIn(figure, -400, -60);
    else this.slideIn(figure, 1000, 300);
    this.talktxt.text = words;
    this.talkGroup2.visible = true;
    sound(voice);
  }

  private showTips(): void {
    const [, figure, voice, words] = this._guideInfo!.content[0]!;
    this.cover(0.5);
    sound(voice);
    this.slideIn(figure, -240, -60, () => {
      writeTips(this.ui, words);
      moveTips(this.ui, besideFigure, this.halfImg.y + 40);
    });
  }

  private slideIn(figure: string, from: number, to: number, done = () => {}): void {
    const { halfImg } = this;
    const isThere = halfImg.visible && halfImg.url === `${figure}_png` && halfImg.x === to;
    halfImg.url = `${figure}_png`;
    halfImg.visible = true;
    halfImg.y = MyGame.inst.stageHeight - figureHeight;
    if (isThere) return done();
    halfImg.x = from;
    tween<Loader>(halfImg).to({ x: to }, slideTime).call(done);
  }

  // Taps

  private onTap(at: number, isSkip: boolean): void {
    const isEarly = at - this._openTime < tapPause || at - this._preTime < tapPause;
    if (!this._guideInfo || this._isInDelay || this._isInClose || isEarly) return;
    this._preTime = at;
    if (isSkip) this.onSkip();
    else if (this._guideInfo.type === StepType.comic && this.comic.showNext()) return;
    else if (!isForGame(this._guideInfo)) this.doNext();
  }

  private onTarget(): void {
    const step = this._guideInfo;
    // Stored before the player gets the reward. If the tutorial is interrupted now, the lesson is not repeated.
    if (step?.savePoint) GuideDates.saveDoneId(step.id);
    if (step?.nextCondition) this.hideGuide();
    else this.doNext();
  }

  onSkip(): void {
    EventMgr.dispatch(GameEvent.guide_skip);
    FairyGUI.closeAll(MyGame.inst.uiLayer2);
    FairyGUI.open(WindowType.HomeView);
  }

  /** Called if the control that the player should tap does not exist. */
  private onLost(): void {
    const step = this._guideInfo!;
    log(`引导目标不存在:${step.id} ${step.ui} ${String(step.finger)}`);
    this.pointer.end();
    if (!GuideMgr.inst.beginAgain()) EventMgr.dispatch(GameEvent.guide_skip);
  }

  // The end of a step

  doNext(isDone = true): void {
    if (this._guideInfo?.type === StepType.talk) this.talk();
    else if (isDone) this.hideGuide(true);
    else EventMgr.dispatch(GameEvent.guide_nextGuide);
  }

  hideGuide(isDone = false): void {
    this.pointer.end();
    if (!this._guideInfo?.shock) return this.finishHide(isDone);
    this._isInClose = true;
    ShakeUtils.quake(MyGame.inst.uiLayer2, MyGame.inst.stageWidth);
    TimerManager.ins().doTimer(shakeTime, 1, () => this.finishHide(isDone));
  }

  private finishHide(isDone: boolean): void {
    const step = this._guideInfo;
    if (isDone) return EventMgr.dispatch(GameEvent.guide_nextGuide);
    this.clear();
    if (step?.noclick) this.cover(0.5);
    else this.hideAllUI();
    this.waiting.begin(step!);
  }

  cmdCallBack(): void {
    const step = this._guideInfo;
    if (!step) return;
    if (step.nextCondition) return this.hideGuide();
    this.changeGuide();
    TimerManager.ins().doTimer(callbackDelay, 1, () => {
      if (this._guideInfo === step) EventMgr.dispatch(GameEvent.guide_nextGuide);
    });
  }

  /** Blocks all taps until the next step is shown. */
  changeGuide(): void {
    this.clear();
    this._isInClose = true;
    this.ui.visible = true;
    this.cover(0);
  }

  /** Hides the tutorial, for example during a film. */
  hideAllUI(): void {
    this.ui.visible = false;
  }

  private clear(): void {
    this._isInDelay = this._isInClose = false;
    this._talkIdx = 0;
    for (const part of [this.pointer, this.comic, this.panorama, this.dragHint, this.waiting]) part.end();
    TimerManager.ins().removeAll(this);
    const { bgimg, bgclose, guideBg, halfImg, talkGroup, talkGroup2, skipbtn } = this;
    for (const part of [bgimg, bgclose, guideBg, halfImg, talkGroup, talkGroup2, skipbtn])
      part.visible = false;
    guideBg.touchable = false;
  }
}

register("GuideGameView", GuideGameView);
