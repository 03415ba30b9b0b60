import type { ChatBubbleItemRender, FaceKuangRender } from "#assets/ui/UserInfo/UserFaceView.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Button } from "#kit/Button.ts";
import type { View } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

const [timeText, forEverText] = [20164, 20165];

interface Look {
  readonly id: number;
  readonly name: string;
  /** Hexadecimal digits, like "ff9416". */
  readonly namecolor: string;
  readonly gain: string;
  /** For how many seconds the player gets it. 0 means for ever. */
  readonly usetime: number;
}

export const colorOf = (digits: string) => Number.parseInt(digits, 16);

/**
 * The base class of cells for frames, bubbles and the like, of which the player uses one. It shows the remaining time.
 */
export abstract class TimedLookItem<Row extends Look> extends GListItemRender<Row | null> {
  declare nameTxt: TextField;
  declare gain: TextField;
  declare timeTxt: TextField;
  declare selectedBtn: Button;
  /** The number of the time format in `DateUtils`. */
  protected timeFormat = 1;

  /** 0 means for ever. −1 means that the player doesn't have it, or that its time is over. */
  protected abstract remainingTime(id: number): number;
  protected abstract idInUse(): number;
  protected abstract use(id: number): void;
  /** Called when the time of the one in use is over. */
  protected abstract replaceUsed(): void;

  protected override createChildren(): void {
    this.selectedBtn.on("touchTap", this.onUse, this);
  }

  private onUse(): void {
    if (this.data && !this.isInUse) this.use(this.data.id);
  }

  private get isInUse(): boolean {
    return this.data?.id === this.idInUse();
  }

  protected override dataChanged(): void {
    this.stopCounting();
    if (!this.data) return;
    const { name, namecolor, gain, usetime } = this.data;
    this.nameTxt.text = name;
    this.nameTxt.color = colorOf(namecolor);
    this.gain.text = gain;
    this.showTime(usetime);
    this.showState();
  }

  private showTime(seconds: number): void {
    const time = seconds > 0 ? DateUtils.getFormatBySecond(seconds, this.timeFormat) : lang(forEverText);
    this.timeTxt.text = lang(timeText, time);
  }

  private showState(): void {
    const left = this.remainingTime(this.data!.id);
    const ui = this.ui as View<typeof FaceKuangRender | typeof ChatBubbleItemRender>;
    ui.getController("type").page = left < 0 ? "unowned" : "owned";
    this.selectedBtn.selected = this.isInUse;
    if (left <= 0) return;
    this.showTime(left);
    TimerManager.ins().doTimer(1000, 0, this.count, this);
  }

  private count(): void {
    const left = this.remainingTime(this.data!.id);
    if (left > 0) return this.showTime(left);
    this.stopCounting();
    if (this.selectedBtn.selected) this.replaceUsed();
    else this.showState();
  }

  private stopCounting(): void {
    TimerManager.ins().remove(this.count, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.stopCounting();
  }
}
