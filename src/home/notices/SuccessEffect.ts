/*
 * Plays an animated stamp with a short text and a sound, one at a time. A call sets the running
 * flag, puts a reused panel on the news layer and hangs a fresh skeleton into it. Once that is
 * ready, the words go into its slots and the timer for the visible time starts. The end of the
 * animation removes the picture, but only a timer releases the flag.
 */
import type { UI_SuccessEffect } from "#assets/ui/Home/changes.ts";
import type { Signal } from "#declarations/signals.ts";
import type { Skeleton } from "#engine/skeleton/Skeleton.ts";
import type { Label } from "#kit/Label.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { signal } from "#shell/sound/signal.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { newsLayer } from "./newsLayer.ts";

/** The text of each stamp, and its sound. */
const successes: Readonly<Record<number, readonly [words: string, sound: Signal]>> = {
  1: ["军魂升级", "level_up"],
  2: ["突破成功", "star_up"],
  3: ["技能升级", "level_up"],
  4: ["觉醒成功", "star_up"],
  5: ["升级成功", "level_up"],
  7: ["形象更换", "put_on"],
  8: ["恭喜中奖", "gongxihuode"],
  9: ["升星成功", "star_up"],
  10: ["进阶成功", "star_up"],
};
/**
 * Used for kinds without an entry: kind 6, for example, gets the text and sound of 5.
 */
const usual = successes[5]!;

/** How many milliseconds the stamp stays visible, and how long it may take to load. */
const [seenFor, longestLoad] = [2000, 8000];

/** A stamp that appears on the screen. Further ones are skipped while it is visible. */
export class SuccessEffect {
  private ui: View<typeof UI_SuccessEffect> | null = null;
  private skeleton: Dragonbones | null = null;
  private isRunning = false;

  show(kind: number): void {
    if (this.isRunning) return;
    this.isRunning = true;
    const [words, sound] = successes[kind] ?? usual;
    signal(sound);
    const { stageWidth, stageHeight } = MyGame.inst;
    const ui = (this.ui ??= packages.create("Home/UI_SuccessEffect") as View<typeof UI_SuccessEffect>);
    ui.touchable = false;
    ui.setPosition(stageWidth / 2 + 84, stageHeight / 2 - 110);
    newsLayer().addChild(ui);
    const [file, atlas, sheet] = filesOf("ui_fankui");
    const skeleton = (this.skeleton = new Dragonbones(file, atlas, sheet));
    // The words need the display that arrives here, and the visible time counts from now, not from
    // the call.
    skeleton.ready((display) => {
      stamp(display, words);
      TimerManager.ins().doTimer(seenFor, 1, this.end, this);
    }, this);
    skeleton.setActionPlayCompleteCallback(this.takeDown, this);
    skeleton.setAction("ui_fankui", 1);
    ui.stamp.addChild(skeleton);
    // Releases isRunning even if the skeleton never becomes ready; otherwise all later stamps
    // would be skipped.
    TimerManager.ins().doTimer(longestLoad, 1, this.end, this);
  }

  private end(): void {
    this.takeDown();
    this.isRunning = false;
  }

  /**
   * Can run twice for one stamp, after the animation and from a timer, so it has to tolerate a
   * missing skeleton. The panel is only detached because the next stamp uses it again.
   */
  private takeDown(): void {
    this.skeleton?.removeFromParent();
    this.skeleton?.dispose();
    this.skeleton = null;
    this.ui?.removeFromParent();
  }
}

function stamp(display: Skeleton, words: string): void {
  for (const [slot, kind] of [
    ["wenzi", "words"],
    ["wenzifaguang", "light"],
  ]) {
    const label = packages.create<Label>("Home/SuccessWords");
    label.getController("kind")!.page = kind;
    label.title = words;
    label.setPivot(0.5, 0.5, true);
    display.slot(slot)!.content = label;
  }
}
