/*
 * Sets up the shared packet window for money packets and gives it its own look: packets lie at
 * fixed points and float up and down. The fields hand the store, service, slot class and dialog
 * names to PacketsView. The slots write their remaining time in different ways as it runs out, and
 * `settle` places a slot and starts its movement.
 */
import type { RedPackageView as layout } from "#assets/ui/RedPackage/RedPackageView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { tween } from "#engine/Tween.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { AnimUtils } from "#shell/ui/AnimUtils.ts";
import { windowArguments } from "#shell/windows/fromLayout.ts";
import { PacketSlot } from "./PacketSlot.ts";
import { PacketsView } from "./PacketsView.ts";
import { RedPackageService } from "./RedPackageService.ts";
import { RedPData } from "./RedPData.ts";

/** In the last seconds the time is shown without its unit. From a minute on, it needs none. */
const [lastSeconds, minute] = [5, 60];

class RedPackageItem extends PacketSlot {
  protected readonly store = RedPData;

  protected pictureOf(quality: number): string {
    return `RedPackage/packet${quality}`;
  }

  /**
   * There are three ranges. From 60 seconds on, the base class picks the format and `passMinute`
   * watches for the change. From 59 down to 6 the number has its unit, and from 5 on it stands
   * alone: 40 goes through `lang(2609, 40)`, while 5 becomes "5".
   */
  protected override countDown(seconds: number): void {
    if (seconds >= minute) return super.countDown(seconds, undefined, () => this.passMinute());
    const hasUnit = seconds > lastSeconds;
    super.countDown(seconds, hasUnit ? lang(2609) : undefined);
    // Set after the base call, so that this text replaces whatever that call has put there.
    this.timeTxt.text = hasUnit ? lang(2609, seconds) : String(seconds);
  }

  /** During the last minute, the time is shown with its unit. */
  private passMinute(): void {
    // At 60 or more the base format still applies, and at 0 there is nothing left to count.
    // Between them, `countDown` is started anew and takes its branch for the last minute.
    const { secondsLeft } = this;
    if (secondsLeft > 0 && secondsLeft < minute) this.countDown(secondsLeft);
  }
}

/** The middle points of the packets: first those of others, then the player's own. */
const places = [
  [
    [220, 315],
    [400, 310],
    [104, 413],
    [317, 443],
    [522, 407],
    [199, 549],
    [443, 551],
    [111, 675],
    [315, 667],
    [533, 674],
  ],
  [
    [126, 299],
    [387, 289],
    [259, 415],
    [526, 399],
    [114, 503],
    [397, 511],
    [251, 625],
    [533, 621],
    [315, 667],
    [533, 674],
  ],
] as const;

/** The packets float. Each starts a little later than the one before. */
const float = { rise: 15, time: 2000, delay: 300 };

/** The window of the red packets with money. */
export class RedPackageView extends fromLayout<typeof layout, PacketsView>(PacketsView, () =>
  windowArguments(`${RedPData.packageName}/RedPackageView`, "DIALOG"),
) {
  override destoryType = 1;
  protected readonly store = RedPData;
  protected readonly service = RedPackageService.ins;
  protected readonly Slot = RedPackageItem;
  /**
   * The names must match those under which the dialogs are registered. The help number is the same
   * as in RPMoneyView.
   */
  protected readonly screens = {
    targets: "RPTargetView",
    own: "RPTaskView",
    money: "RPMoneyView",
    records: "RPLogView",
    opened: "RPOpenView",
    help: 24,
  };
  protected readonly pace = { stay: 3000, fade: 500, rise: 45, pause: 500 };
  protected readonly askEvery = 5000;
  protected readonly news = GameEvent.RED_PACKAGE_INFO_UP;
  protected readonly renewal = 2000;
  protected readonly dots = ["V_RED_0", "V_RED_1", "V_RED_MONEY"] as const;

  protected invite(): void {
    openScreen("RPInventView");
  }

  protected tellShortage(): void {
    TipsViewSystem.show(lang(2606));
  }

  /**
   * Places one slot on the current page and lets it float if it is visible.
   */
  protected override settle({ ui }: PacketSlot, index: number): void {
    // The old movement has to end first, or it would go on moving the slot away from its new
    // position.
    AnimUtils.removeEffect(ui);
    // Both pages have ten points, so the index must be from 0 to 9. A slot beyond that would have
    // no point to read.
    const [x, y] = places[this.pageIndex]![index]!;
    // The points are middles, but positions are corners: a packet 100 wide at point 220 starts at
    // 170.
    ui.setPosition(x - ui.width / 2, y - ui.height / 2);
    // Hidden slots get their position too, but no movement.
    if (!ui.visible) return;
    const begin = () => AnimUtils.IconMoveEffect(ui, float.rise, float.time);
    // The first slot waits 0, the fourth 3 × 300 = 900.
    tween(ui)
      .wait(float.delay * index)
      .call(begin);
  }
}
register("RedPackageView", RedPackageView);
