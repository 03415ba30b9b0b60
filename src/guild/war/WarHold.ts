/*
 * Places a hold on the map and shows its picture, earnings, owner and the time it has been held.
 * New data sets the fixed parts and then calls `draw`, which can also run alone when the owner
 * changes. `draw` ends with `count`, so the time is right at once and not only after the next
 * second.
 */
import type { WarHold as layout } from "#assets/ui/GuildWar/map.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { secondsHeld } from "./attacks.ts";
import { GuildWarData, isAlly, isOwn } from "./GuildWarData.ts";

type Row = TableRow<"legionWarStronghold">;

/**
 * Picture 3 gives "ui_1_jtz_building003_png".
 */
export const pictureOf = ({ picture }: Row): string => `ui_1_jtz_building00${picture}_png`;

/** A hold on the map, with its owner. */
export class WarHold extends cellOf<typeof layout, Row>() {
  get holdId(): number {
    return this.data.legionWarPoint;
  }

  protected override dataChanged(): void {
    const { pointCoordinate, mainEarnings } = this.data;
    this.ui.setPosition(...pointCoordinate);
    this.picture.url = pictureOf(this.data);
    this.targetTxt.text = lang(20203, mainEarnings[2]);
    this.draw();
  }

  draw(): void {
    const hold = GuildWarData.getTargetData(this.holdId);
    this.pages.held = hold ? "held" : "free";
    this.pages.owner = hold ? (isAlly(hold) ? "ally" : "enemy") : "free";
    this.pages.mine = hold && isOwn(hold) ? "yes" : "no";
    if (!hold) return void (this.nameTxt.text = lang(20204));
    const { level, nickname, legionName } = hold.owner.player;
    this.nameTxt.text = `Lv.${level} ${nickname}`;
    this.guildTxt.text = `[${legionName}]`;
    this.count();
  }

  /**
   * Called every second. Shows how long the hold has been held. After `fatiguePeriod`, the owner earns nothing more
   * there.
   */
  count(): void {
    const hold = GuildWarData.getTargetData(this.holdId);
    if (!hold) return;
    const { fatiguePeriod } = this.data;
    // Kept between 0 and `fatiguePeriod`: with a period of 3600, 5000 seconds count as 3600, and a
    // `createTime` slightly ahead of the server time counts as 0.
    const seconds = Math.min(fatiguePeriod, Math.max(0, secondsHeld(hold)));
    const bar = isAlly(hold) ? this.timeBar2 : this.timeBar;
    bar.max = fatiguePeriod;
    bar.value = seconds;
    this.timeTxt.text = DateUtils.getFormatBySecond(seconds);
  }
}
