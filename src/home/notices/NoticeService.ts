import type { PowerChangeView, WarnNoticeView } from "#assets/ui/common/notices.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { View } from "#kit/layout/layout.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { isBusy } from "#services/redDots/RedData.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { signal } from "#shell/sound/signal.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { showsRewards } from "../rewards/rewardWindows.ts";
import { type Flight, flyNext } from "./flyingIcons.ts";
import { newsLayer } from "./newsLayer.ts";

/** Milliseconds between two texts. Texts that come faster are dropped, since nobody could read them. */
const spacing = 500;
/** How far a text moves up for each newer one below it. */
const lineHeight = 50;
/** The place of the texts, as a share of the screen's height. They must not cover rewards. */
const [middle, belowRewards] = [0.5, 0.74];

interface PowerChange {
  now: number;
  before: number;
}

interface Popup {
  windowType: string;
  id: number;
  open(): void;
}

/** Short texts in the middle of the screen, and windows that wait until nothing covers the present screen. */
export class NoticeService extends BaseService {
  static get instance(): NoticeService {
    return services.get(this);
  }

  lastNoticeTime = 0;
  lastWarnTime = 0;
  /** Whether texts have to wait, because they would reveal what the player is about to see. */
  holdsNews = () => false;
  private powerChange?: PowerChange;
  popupQueue: Popup[] = [];
  popupid = 0;
  /** Pictures that are waiting to fly. */
  iconList: string[] = [];
  readonly labelPool: Record<string, FairyRender[]> = {};

  container!: Container;
  /** Contains the texts that are visible at the same time. */
  readonly layer = new Container();
  private showCount = 0;
  private showingNums = 0;

  override onInit(): void {
    const { topLayer, stageWidth, stageHeight } = MyGame.inst;
    this.container = topLayer;
    this.layer.setPosition(stageWidth / 2, stageHeight / 2);
    this.layer.touchable = false;
    EventMgr.addEventListener(GameEvent.windowListChanged, this.onWindowListChanged, this);
  }

  // Words

  notice(text: string, isRich = false): void {
    if (!this.mayNotice()) return;
    // If the only reaction to a tap is a text, the text is a refusal.
    if (MyGame.inst.stage?.touches.isAnswered) signal("refuse");
    this.push(this.textLabel(text, isRich));
  }

  /** Like `notice`, but the two do not delay each other, so that refusals of the server are always shown. */
  warn(text: string, _extra?: unknown): void {
    if (frames.now - this.lastWarnTime <= spacing) return;
    this.lastWarnTime = frames.now;
    signal("refuse");
    this.push(this.textLabel(text));
  }

  /**
   * Shows a new power and the difference. If several changes are waiting, only the last power is shown, with the whole
   * difference.
   */
  power(newValue: number, oldValue: number): void {
    const waiting = this.powerChange;
    // Heroes and lineups have a power, too. Two changes belong together only if the second begins with the value at
    // which the first has ended.
    const before = waiting?.now === oldValue ? waiting.before : oldValue;
    const isUndone = waiting !== undefined && before === newValue;
    this.powerChange = isUndone ? undefined : { now: newValue, before };
    this.showPower();
  }

  private showPower(): void {
    if (!this.powerChange) return;
    if (this.holdsNews() || this.isMiddleTaken || !this.mayNotice())
      return TimerManager.ins().doTimer(100, 1, this.showPower, this);
    const { now, before } = this.powerChange;
    this.powerChange = undefined;
    const label = this.getLabelFromPool("PowerChangeView");
    const view = label.ui as View<typeof PowerChangeView>;
    const change = now - before;
    view.title = String(now);
    view.getController("type").selectedIndex = change > 0 ? 0 : 1;
    if (change > 0) view.lblAdd.text = `+${change}`;
    else view.lblSub.text = String(change);
    this.push(label);
  }

  /** Whether the place of the texts is occupied for a moment by a new function or the income of a stage. */
  get isMiddleTaken(): boolean {
    const { ModuleOpenEffect, ExplorationView } = WindowType;
    return (
      FairyGUI.isOpenUI(ModuleOpenEffect) || FairyGUI.control(ExplorationView, "levelTips")?.visible === true
    );
  }

  private mayNotice(): boolean {
    if (frames.now - this.lastNoticeTime <= spacing) return false;
    this.lastNoticeTime = frames.now;
    return true;
  }

  private textLabel(text: string, isRich = false): FairyRender {
    const label = this.getLabelFromPool("WarnNoticeView");
    const view = label.ui as View<typeof WarnNoticeView>;
    (view.child("title") as TextField).rich = isRich;
    view.title = text;
    return label;
  }

  /** Shows a label below the visible ones. It is removed when its transition "t0" ends. */
  private push({ ui }: FairyRender): void {
    const { layer } = this;
    if (!layer.parent) {
      newsLayer().addChild(layer);
      layer.y = this.base;
    }
    this.showingNums++;
    const offset = lineHeight * ++this.showCount;
    stopTweens(layer);
    tween(layer).to({ y: this.base - offset }, 150);
    ui.setPivot(0.5, 0.5, true);
    ui.y += offset;
    layer.addChild(ui);
    ui.getTransition("t0")!.play(() => {
      ui.dispose();
      if (--this.showingNums > 0) return;
      this.showCount = 0;
      stopTweens(layer);
      layer.removeFromParent();
    });
  }

  private get base(): number {
    return MyGame.inst.stageHeight * (showsRewards() ? belowRewards : middle);
  }

  // Labels of the package "common", reused for callers who show many

  getLabelFromPool(name: string): FairyRender {
    const spare = this.labelPool[name]?.pop();
    if (spare) return spare;
    const label = new FairyRender();
    label.skinName = `ui://common/${name}`;
    return label;
  }

  releaseLabel(label: FairyRender, name: string): void {
    (this.labelPool[name] ??= []).push(label);
  }

  // Pictures

  /** Shows pictures one after another and lets them fly to the place that `mode` determines. */
  flyImg(keys: readonly string[], mode: Flight = 1): void {
    this.iconList.push(...keys);
    flyNext(this.iconList, this.container, mode);
  }

  // Windows that wait

  /**
   * Opens a window as soon as no other window covers the screen, no fight is running and the tutorial is not showing a
   * step. Returns undefined if a window of this type is already waiting.
   */
  popup(windowType: string, data?: unknown): number | undefined {
    if (this.popupQueue.some((waiting) => waiting.windowType === windowType)) return undefined;
    return this.popupEach(windowType, data);
  }

  /** Like `popup`, for windows that each show something else: they wait one behind the other. */
  popupEach(windowType: string, data?: unknown): number {
    // A finger that is on its way when the window appears means something else.
    const surprise = () => MyGame.inst.stage?.touches.guard.surprise();
    return this.onceFree(() => FairyGUI.open([windowType, data], [surprise, null]), windowType);
  }

  /** The same for a function that opens the window itself. */
  onceFree(open: () => void, windowType = ""): number {
    const id = this.popupid++;
    this.popupQueue.push({ windowType, id, open });
    this.processPopupQueue();
    return id;
  }

  cancelPopup(id: number): void {
    this.popupQueue = this.popupQueue.filter((waiting) => waiting.id !== id);
  }

  onWindowListChanged(): void {
    if (this.showingNums) {
      stopTweens(this.layer);
      this.layer.y = this.base - lineHeight * this.showCount;
    }
    this.processPopupQueue();
  }

  processPopupQueue(): void {
    if (!this.popupQueue.length || isBusy() || FairyGUI.getOpenUIListAtTopScreen().length) return;
    this.popupQueue.shift()!.open();
  }
}

register("NoticeService", NoticeService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NoticeService: typeof NoticeService;
  }
}
