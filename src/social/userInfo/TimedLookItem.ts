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
  /** As "ff9416". */
  readonly namecolor: string;
  readonly gain: string;
  /** For how many seconds it is given, 0 for ever. */
  readonly usetime: number;
}

export const colorOf = (digits: string) => Number.parseInt(digits, 16);

/** The base of the cells of what a player owns for ever or for a time, and uses one of. It counts the time down. */
export abstract class TimedLookItem<Row extends Look> extends GListItemRender<Row | null> {
  declare nameTxt: TextField;
  declare gain: TextField;
  declare timeTxt: TextField;
  declare selectedBtn: Button;
  /** How `DateUtils` writes the time. */
  protected timeFormat = 1;

  /** 0 for ever, -1 when the player does not have it or no longer. */
  protected abstract remainingTime(id: number): number;
  protected abstract idInUse(): number;
  protected abstract use(id: number): void;
  /** The time of what is in use has run out. */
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
