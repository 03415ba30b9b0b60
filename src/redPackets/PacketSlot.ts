import type { packetSlot } from "#assets/ui/RedPackage/packets.ts";
import { headStart } from "#declarations/redPackets.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import type { Packet, PacketStore } from "./PacketStore.ts";

export interface ShownPacket extends Packet {
  isMine: boolean;
}

/** A place for a packet, with its content and the time until it can be opened. It may be empty. */
export abstract class PacketSlot extends cellOf<ReturnType<typeof packetSlot>, ShownPacket | null>() {
  protected abstract readonly store: PacketStore;
  protected abstract pictureOf(quality: number): string;

  protected override dataChanged(): void {
    TimerUtils.removeTime(this.timeTxt);
    this.ui.visible = this.data !== null;
    const task = this.data && this.store.taskOf(this.data);
    if (!task) return;
    this.typeImg.url = this.pictureOf(task.quality);
    this.moneyTxt.text = this.store.worth(task.reward_number);
    const left = this.secondsLeft;
    if (left > 0) this.countDown(left);
    else this.showRipe();
  }

  /** The owner can open a packet a little earlier than others. */
  protected get secondsLeft(): number {
    const { data } = this;
    return data ? this.store.secondsLeft(data) + (data.isMine ? 0 : headStart) : 0;
  }

  /** `onSecond` is called every second. */
  protected countDown(seconds: number, text = "${0}", onSecond?: () => void): void {
    this.pages.state = "waiting";
    countDown(this.timeTxt, { seconds, text, format: "shortClock", onSecond, onEnd: () => this.showRipe() });
  }

  private showRipe(): void {
    this.pages.state = "ripe";
    this.timeTxt.text = lang(this.data?.isMine ? 2608 : 2607);
  }
}
