/*
 * Sets up the shared packet window for gold bars: PacketsView gets the store, service, slot class,
 * dialog names and timings from the fields here. The methods supply what differs from the money
 * packets, namely the texts, the shortage check and the reasons why a packet can't be opened. The
 * slots take their pictures from RedOPData.
 */
import type { RedOverseaPackageView as layout } from "#assets/ui/RedOverseaPackage/RedOverseaPackageView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { windowArguments } from "#shell/windows/fromLayout.ts";
import { PacketSlot } from "./PacketSlot.ts";
import { PacketsView } from "./PacketsView.ts";
import { type Packet, Whose } from "./PacketStore.ts";
import { RedOPData } from "./RedOPData.ts";
import { RedOverseaPackageService } from "./RedOverseaPackageService.ts";

class RedOverseaPackageItem extends PacketSlot {
  protected readonly store = RedOPData;

  protected pictureOf(quality: number): string {
    // The size is left out, so this is the picture without `_big`. ROPOpenView asks for the big
    // one.
    return RedOPData.getTypeImg(quality);
  }
}

/** The window of the red packets with gold bars. */
export class RedOverseaPackageView extends fromLayout<typeof layout, PacketsView>(PacketsView, () =>
  windowArguments("RedOverseaPackage/RedOverseaPackageView", "FULL", { packages: ["RedPackage"] }),
) {
  protected readonly store = RedOPData;
  protected readonly service = RedOverseaPackageService.ins;
  protected readonly Slot = RedOverseaPackageItem;
  /**
   * The names must match those under which the dialogs are registered, or they can't be found. The
   * help number is the same as in ROPMoneyView.
   */
  protected readonly screens = {
    targets: "ROPTargetView",
    own: "ROPTaskView",
    money: "ROPMoneyView",
    records: "ROPLogView",
    opened: "ROPOpenView",
    help: 41,
  };
  protected readonly pace = { stay: 2000, fade: 600, rise: 40, pause: 500 };
  protected readonly askEvery = 15_000;
  /**
   * RedOPData sends this event when the player gets new packets. The service listens to it as
   * well, to refresh the red dots.
   */
  protected readonly news = GameEvent.RED_OVERSEA_PACKAGE_INFO_UP;
  protected readonly renewal = 1000;
  /**
   * The first and the last of these are set by `checkRedCount` and `checkMoneyGet` in RedOPData,
   * so the keys must stay the same in both places.
   */
  protected readonly dots = ["V_RED_OVERSEA_0", "V_RED_OVERSEA_1", "V_RED_OVERSEA_MONEY"] as const;

  protected invite(): void {
    TipsViewSystem.show(lang(20185));
  }

  protected tellShortage(): void {
    UIUtils.checkItemOrMoneyCount(MoneyType.forceRobot, Shortage.offer);
  }

  /**
   * Returns the text that explains a refusal, or undefined if nothing stands in the way. Packets
   * of others depend on the remaining count, the player's own on their time: with 1 second left
   * the text is returned, with 0 it is not.
   */
  protected override refusalOf(packet: Packet): string | undefined {
    if (this.whose === Whose.others) return RedOPData.getRedCount() > 0 ? undefined : lang(20302);
    return RedOPData.secondsLeft(packet) > 0 ? lang(20303) : undefined;
  }
}
register("RedOverseaPackageView", RedOverseaPackageView);
