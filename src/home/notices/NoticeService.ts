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

/** Texts that come faster than the player can read them are dropped. */
const spacing = 500;
/** How much higher a text moves for each newer one below it. */
const lineHeight = 50;
/** Where texts stand, as a part of the screen's height. What the player has gained is not covered by them. */
const [middle, belowRewards] = [0.5, 0.74];

interface PowerChange {
  now: number;
  before: number;
}

interface Popup {
  windowType: string;
  data: unknown;
  id: number;
}

/** Short words in the middle of the screen, and windows that wait until nothing stands over the present screen. */
export class NoticeService extends BaseService {
  static get instance(): NoticeService {
    return services.get(this);
  }

  lastNoticeTime = 0;
  lastWarnTime = 0;
  /** Whether news has to wait, as it would tell what the player is about to see. */
  holdsNews = () => false;
  private powerChange?: PowerChange;
  popupQueue: Popup[] = [];
  popupid = 0;
  /** Pictures that wait to fly. */
  iconList: string[] = [];
  readonly labelPool: Record<string, FairyRender[]> = {};

  container!: Container;
  /** Holds the texts that are seen together. */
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
    // Where a tap leads to nothing but words, they say why.
    if (MyGame.inst.stage?.touches.isAnswered) signal("refuse");
    this.push(this.textLabel(text, isRich));
  }

  /** As `notice`, but neither holds the other back: what the server refused is always seen. */
  warn(text: string, _extra?: unknown): void {
    if (frames.now - this.lastWarnTime <= spacing) return;
    this.lastWarnTime = frames.now;
    signal("refuse");
    this.push(this.textLabel(text));
  }

  /** A power after a change, with the difference. It is never lost: of several that wait the last one is shown. */
  power(newValue: number, oldValue: number): void {
    const waiting = this.powerChange;
    // Heroes and lineups have a power as well: only what goes on from the same value is one change.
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

  /** Whether the place of the texts shows for a moment what has opened, or what a stage earns. */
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

  /** Shows a label below those that are still seen. It lives as long as its transition "t0". */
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

  // Labels of the package "common" for whoever shows many of them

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

  /** Lets pictures pop up one after the other and fly to where `mode` says. */
  flyImg(keys: readonly string[], mode: Flight = 1): void {
    this.iconList.push(...keys);
    flyNext(this.iconList, this.container, mode);
  }

  // Windows that wait

  /** Opens a window as soon as none stands over the screen, no fight runs and the tutorial is silent. Gives nothing when one of that type waits already. */
  popup(windowType: string, data?: unknown): number | undefined {
    if (this.popupQueue.some((waiting) => waiting.windowType === windowType)) return undefined;
    const id = this.popupid++;
    this.popupQueue.push({ windowType, data, id });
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
    const { windowType, data } = this.popupQueue.shift()!;
    FairyGUI.open([windowType, data]);
  }
}

register("NoticeService", NoticeService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NoticeService: typeof NoticeService;
  }
}
