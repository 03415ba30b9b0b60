import type { GuideGameView as layout } from "#assets/ui/Guide/GuideGameView.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Rect } from "#engine/geometry.ts";
import type { View } from "#kit/layout/layout.ts";
import type { List } from "#kit/List.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { coveredBelow } from "./covered.ts";
import type { Step } from "./GuideDates.ts";
import { placeSkip } from "./skipPlace.ts";
import { moveTips, writeTips } from "./tips.ts";
import { type Target, targetOf } from "./target.ts";
import { isOnPage } from "./whereabouts.ts";

/** In milliseconds: how often the position of the target is checked. It may move, disappear or be covered. */
const pace = 100;
/** How many checks in a row may fail before the target counts as missing. Windows need time to open. */
const patience = 30;
/** The smallest size of the hole that can be tapped, even for a small control. */
const leastHole = 60;
const beyond = 150;
const edge = 10;
const margin = 18;
/** The room that the hand needs: above the middle of the target, and below it and to its right. */
const [roomAbove, roomBelow] = [24, 90];

/**
 * The additional distances at which a hint can be placed. For each pixel of distance, it must cover this much less
 * text.
 */
const distances = [0, 30, 60];
const worthOfNearness = 10;

const shade = 0.55;
/** In milliseconds: taps within this time after the start belong to the last step. */
const lateTaps = 400;

/** Whether the step asks the player to close the window itself. Then the window is not darkened. */
const isToBeSeen = ({ ui, nextCondition }: Step) =>
  nextCondition !== 0 && nextCondition[0] === `${GameEvent.closeUI}${ui}`;

/**
 * Lets the player tap one control of the game and nothing else. Until the control is found, everything is covered,
 * unless the player has a window to close first.
 */
export class Pointer {
  /** Called when the player has tapped the target. */
  onTap = () => {};
  /** Called if there is nothing to tap. */
  onMissing = () => {};

  private step: Step | null = null;
  private target: Target | null = null;
  /** The position of the target at the last check, and the position of the hole. */
  private seenAt = "";
  private holeAt = "";
  private missing = 0;
  private begunAt = 0;
  private hasSkip = false;
  private heldList: List | null = null;
  private readonly finger = new DragonBonesLoader();

  constructor(private readonly ui: View<typeof layout>) {
    this.finger.touchable = false;
    this.finger.on("complete", this.rest, this);
    ui.fnger.addChild(this.finger);
    this.close();
  }

  begin(step: Step): void {
    this.end();
    this.step = step;
    this.missing = 0;
    this.begunAt = frames.now;
    this.hasSkip = false;
    TimerManager.ins().doTimer(pace, 0, this.look, this);
    this.look();
  }

  end(): void {
    TimerManager.ins().remove(this.look, this);
    this.step = null;
    this.forget();
    this.close();
  }

  /** Allows the player to skip the lesson from now on. The button is only visible while there is something to tap. */
  offerSkip(): void {
    this.hasSkip = true;
    this.ui.skipbtn.visible = this.ui.fnger.visible;
  }

  /** Whether the player could tap the step's target now. */
  canTap(step: Step): boolean {
    return this.beneath(() => FairyGUI.reach(targetOf(step)?.control)) !== undefined;
  }

  /** Runs a function as if the tutorial was not above the game. */
  private beneath<Seen>(look: () => Seen): Seen {
    const { ui } = this;
    ui.touchable = false;
    try {
      return look();
    } finally {
      ui.touchable = true;
    }
  }

  private look(): void {
    const target = targetOf(this.step!);
    if (target?.control !== this.target?.control) this.take(target);
    const isLate = frames.now - this.begunAt < lateTaps;
    // The player sees what to tap, even if the last words were at the same place.
    if (!isLate) MyGame.inst.stage?.touches.guard.forget();
    if (target && this.beneath(() => FairyGUI.reach(target.control))) return this.pointAt(target.control);
    this.close();
    // While a window above the page is open, the finger waits.
    const isFree = !isOnPage();
    this.ui.bgclose.visible = !isFree || isLate;
    if (isFree) this.missing = 0;
    else if (++this.missing > patience) this.onMissing();
  }

  private take(target: Target | undefined): void {
    this.forget();
    this.target = target ?? null;
    target?.control.on("touchTap", this.onTargetTap, this);
    const pane = target?.list?.scrollPane;
    if (!pane?.touchable) return;
    pane.touchable = false;
    this.heldList = target!.list!;
  }

  private forget(): void {
    this.target?.control.off("touchTap", this.onTargetTap, this);
    this.target = null;
    if (this.heldList?.scrollPane) this.heldList.scrollPane.touchable = true;
    this.heldList = null;
  }

  private onTargetTap(): void {
    this.end();
    this.onTap();
  }

  // Display

  /** Waits until the control has stopped moving. */
  private pointAt(control: DisplayObject): void {
    this.missing = 0;
    const { x, y, width, height } = control.rectToStage();
    const place = [x, y, width, height].map(Math.round).join();
    const isStill = place === this.seenAt;
    this.seenAt = place;
    if (!isStill || place === this.holeAt) return;
    this.holeAt = place;
    const [offsetX = 0, offsetY = 0] = this.step!.guideoffset;
    const middle = this.ui.fromStage(x + width / 2, y + height / 2);
    const [wide, high] = [Math.max(leastHole, width), Math.max(leastHole, height)];
    const [left, top] = [middle.x + offsetX - wide / 2, middle.y + offsetY - high / 2];
    this.cut({ x: left, y: top, width: wide, height: high });
  }

  private cut({ x, y, width, height }: Rect): void {
    const { ui } = this;
    const [right, bottom] = [x + width, y + height];
    const [maxX, maxY] = [MyGame.inst.stageWidth + beyond, MyGame.inst.stageHeight + beyond];
    const sides: [DisplayObject, Rect][] = [
      [ui.maskShape0, { x: -beyond, y: -beyond, width: right + beyond, height: y + beyond }],
      [ui.maskShape1, { x: right, y: -beyond, width: maxX - right, height: bottom + beyond }],
      [ui.maskShape2, { x, y: bottom, width: maxX - x, height: maxY - bottom }],
      [ui.maskShape3, { x: -beyond, y, width: x + beyond, height: maxY - y }],
    ];
    for (const [side, rect] of sides) {
      side.setPosition(rect.x, rect.y);
      side.setSize(Math.max(0, rect.width), Math.max(0, rect.height));
      side.alpha = isToBeSeen(this.step!) ? 0 : shade;
      side.visible = true;
    }
    ui.bgclose.visible = false;
    ui.holeImg.setPosition(x - edge, y - edge);
    ui.holeImg.setSize(width + 2 * edge, height + 2 * edge);
    ui.fnger.setPosition(x + width / 2, y + height / 2);
    // Near the right edge the hand has no room, so it comes from the left.
    ui.fnger.scaleX = x + width / 2 + roomBelow > MyGame.inst.stageWidth ? -1 : 1;
    ui.holeImg.visible = ui.fnger.visible = true;
    this.finger.load("ui_xinshouyindao");
    // If the last step ended with a tap, the hand may still be pressing.
    this.rest();
    this.showWords({ x, y, width, height });
    const hand = { x: x + width / 2 - roomBelow, y: y + height / 2, width: 2 * roomBelow, height: roomBelow };
    placeSkip(ui.skipbtn, [{ x, y, width, height }, hand, ...(ui.talkGroup.visible ? [ui.tipsImg] : [])]);
    ui.skipbtn.visible = this.hasSkip;
    MyGame.inst.stage?.on("touchTap", this.onAnyTap, this, { capture: true });
  }

  /**
   * Places the hint above or below the hole, where there is more room. It is placed further away if it covers less
   * text there.
   */
  private showWords({ x, y, width, height }: Rect): void {
    const words = this.step!.content[0]?.[3];
    if (!words) return;
    const { tipsImg } = this.ui;
    writeTips(this.ui, words);
    const { stageWidth, stageHeight } = MyGame.inst;
    const middle = x + (width - tipsImg.width) / 2;
    const left = Math.max(margin, Math.min(middle, stageWidth - tipsImg.width - margin));
    const isLow = y > stageHeight / 2;
    const covers = coveredBelow(tipsImg);
    const [best] = distances
      .map((distance) => {
        const top = isLow ? y - tipsImg.height - roomAbove - distance : y + height + roomBelow + distance;
        const place = { x: left, y: top, width: tipsImg.width, height: tipsImg.height };
        return { top, cost: covers(place) + distance * worthOfNearness };
      })
      .sort((one, other) => one.cost - other.cost);
    moveTips(this.ui, left, best!.top);
  }

  private close(): void {
    const { ui } = this;
    this.seenAt = this.holeAt = "";
    for (const part of [
      ui.maskShape0,
      ui.maskShape1,
      ui.maskShape2,
      ui.maskShape3,
      ui.holeImg,
      ui.fnger,
      ui.skipbtn,
    ])
      part.visible = false;
    ui.talkGroup.visible = false;
    MyGame.inst.stage?.off("touchTap", this.onAnyTap, this, true);
  }

  /** Any tap plays the animation of the finger, to draw attention to it. */
  private onAnyTap(): void {
    this.finger.armature = "ui_guide";
    this.finger.play("start", null, 1);
  }

  private rest(): void {
    this.finger.armature = "ui_xinshouyindao";
    this.finger.play("wait", null, 0);
  }
}
