/*
 * Shows a packet that starts on its closed page and reveals its amount on a tap or after a short
 * wait. All texts are filled in while the packet is still closed, so opening only changes the page
 * and plays a transition. The tap and the timer both lead to `open`, which does its work once per
 * load.
 */
import type { PacketLetter, RPOpenView as layout } from "#assets/ui/RedPackage/RPOpenView.ts";
import { register } from "#declarations/classes.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { signal } from "#shell/sound/signal.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { OpenedPacket } from "./PacketsView.ts";
import { RedPData } from "./RedPData.ts";

/** In milliseconds: how long a packet waits before it opens by itself. */
const suspense = 1200;

/** Opens a red packet with money. */
export class RPOpenView extends windowOf<typeof layout, "head">(
  `${RedPData.packageName}/RPOpenView`,
  "DIALOG",
  {
    sound: "hongbao1",
  },
) {
  head = onChild(FacePanel);

  override onLoad(): void {
    const { val, isForce, isMine, name, serverName, head, picframeID }: OpenedPacket = this.data;
    const letter = this.letter as View<typeof PacketLetter>;
    // `open` does nothing on the opened page, so the page must be set back before a packet can be
    // revealed again.
    this.pages.c1 = "closed";
    this.head.setData({ level: MyData.user.level, head: head || 110_101, picframeID });
    this.nameTxt.text = `${serverName} ${name}`;
    letter.tipsTxt.text = lang(isMine ? 2618 : 2619);
    letter.moneyTxt.text = lang(2604, val);
    letter.imgDouble.visible = isForce === 1;
    // The first tap on the mask opens the packet, the next one closes the window. The close button
    // skips the reveal.
    this.addClickListener(this.imgMask, () => (this.pages.c1 === "closed" ? this.open() : this.close()));
    this.addClickListener(this.btnClose, () => this.close());
    const timers = TimerManager.ins();
    timers.doTimer(suspense, 1, this.open, this);
    // The timer is found by the same method and owner it was started with. Left running, it could
    // call `open` after the window is gone.
    this.whenOver(() => timers.remove(this.open, this));
  }

  private open(): void {
    // The timer still fires after an early tap, and without this check it would play the
    // transition a second time.
    if (this.pages.c1 === "opened") return;
    this.pages.c1 = "opened";
    this.ui!.getTransition("open")?.play();
  }

  override onHide(): void {
    signal("hongbao2");
  }
}
register("RPOpenView", RPOpenView);
