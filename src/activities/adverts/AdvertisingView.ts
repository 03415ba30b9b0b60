/*
 * A dialog shows the adverts from its open data as the pages of a list, with a dot for each page.
 * Filling it also lets the service fix the end times of these adverts. A timer or a tap on a dot
 * only starts a scroll; the page number and the selected dot follow when the list comes to rest.
 * The go button leads to the target of the current page and closes the dialog, and the warn button
 * turns the adverts off for the current login day.
 */
import type {
  AdvertisingView as layout,
  AdvertItem as itemLayout,
} from "#assets/ui/AdvertisingView/AdvertisingView.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import type { ItemTap } from "#kit/List.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type Advert, AdvertisingService } from "./AdvertisingService.ts";

/**
 * Seconds between two automatic turns when the common config has no value.
 */
const usualTime = 5;
/** Milliseconds between two taps that count, and how long a page stays after the player has turned it himself. */
const [tapPause, rest] = [500, 2000];

const AdvertItem = plainCell<typeof itemLayout>()(({ bgs, title, text }: Advert) => ({
  "bg.url": bgs,
  titleTxt: title,
  lineTxt: text,
}));

/**
 * A dot has nothing to show; there is one for each advert, and the list's selection marks the
 * current page.
 */
const AdvertDot = plainCell()(() => ({}));

/** Advertises features and offers, each on its own page. */
export class AdvertisingView extends windowOf<typeof layout>("AdvertisingView/AdvertisingView", "DIALOG") {
  private adverts: readonly Advert[] = [];
  private page = 0;
  private direction = 1;
  /**
   * Starts one pause before zero, so that even a tap at time 0 counts: 0 - (-500) is not below
   * 500.
   */
  private lastTap = -tapPause;
  private lastAction = 0;

  override onInit(): void {
    super.onInit();
    this.bgList.itemRenderer = AdvertItem;
    this.pageList.itemRenderer = AdvertDot;
  }

  override onLoad(): void {
    this.onDisplayEvent(this.bgList, "scrollEnd", this.onRest);
    this.onDisplayEvent(this.pageList, "itemTap", ({ data }: EngineEvent<ItemTap>) =>
      this.turnTo(data.index),
    );
    this.addClickListener(this.goBtn, this.follow);
    this.addClickListener(this.warnBtn, this.silence);
    this.fill();
  }

  private fill(): void {
    const { index = 0, cfgs = [] }: { index?: number; cfgs?: readonly Advert[] } = this.data ?? {};
    if (!cfgs.length) return this.close();
    const service = AdvertisingService.instance;
    service.saveAdvertisingsTime(cfgs);
    // Both lists share one array, so the index of a tapped dot is also the page to scroll to.
    this.adverts = this.bgList.data = this.pageList.data = cfgs;
    this.pageList.visible = cfgs.length > 1;
    this.warnBtn.selected = service.checkLoginWarnStatus();
    // Marked at once and not only at the end of a scroll, so that the go button finds the right
    // advert from the start.
    this.mark(index);
    this.bgList.scrollToItem(index, false, true);
    this.lastAction = frames.now;
    if (cfgs.length === 1) return;
    const seconds = Number(CommonConfig.getData(Enumcommon.ID_7001) ?? usualTime);
    TimerManager.ins().doTimer(1000 * seconds, 0, this.turn, this);
  }

  override onHide(): void {
    TimerManager.ins().remove(this.turn, this);
  }

  private follow(): void {
    if (frames.now - this.lastTap < tapPause) return;
    this.lastTap = frames.now;
    const { type, jump_id } = this.adverts[this.page]!;
    if (type === 1) UIUtils.openView(jump_id);
    else UIUtils.openActiveView(jump_id);
    this.close();
  }

  /** This cannot be undone before tomorrow. */
  private silence(): void {
    AdvertisingService.instance.silence();
    this.warnBtn.selected = true;
  }

  // Pages

  private mark(page: number): void {
    this.page = page;
    this.pageList.selectedIndex = page;
  }

  private onRest(): void {
    // Rounding absorbs small deviations of the resting position: at a width of 700, position 1390
    // gives 1.99 and so page 2.
    this.mark(Math.round(this.bgList.scrollPane!.posX / this.bgList.width));
    this.lastAction = frames.now;
  }

  private turnTo(page: number): void {
    this.lastAction = frames.now;
    this.bgList.scrollToItem(page, true, true);
  }

  /** The pages turn by themselves, forwards and backwards, until the player turns them. */
  private turn(): void {
    // After a recent movement this turn is skipped and the time is reset, so the page stays for
    // another full interval. This relies on an interval longer than the rest of two seconds;
    // otherwise each tick would postpone the next one.
    if (frames.now - this.lastAction <= rest) return void (this.lastAction = frames.now);
    // The direction changes only at the ends: three pages turn as 0, 1, 2, 1, 0, 1.
    if (this.page >= this.adverts.length - 1) this.direction = -1;
    else if (this.page <= 0) this.direction = 1;
    this.bgList.scrollToItem(this.page + this.direction, true, true);
  }
}
register("AdvertisingView", AdvertisingView);
