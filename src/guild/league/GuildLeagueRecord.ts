/*
 * Lists the attacks of a match on two pages, one for all and one for the player's own. The records
 * are requested once per load and kept, so changing the page only filters them again. The rows
 * word their text differently on each page and learn the present one from a static field, which is
 * therefore set before the list gets its data.
 */
import type {
  GuildFightRecordItem as itemLayout,
  GuildLeagueRecord as layout,
} from "#assets/ui/Guild/GuildLeagueRecord.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { HPGetGuildFightRecordRet } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { Attacker, type MatchRecord, recordLine } from "./recordLine.ts";

enum Page {
  all,
  own,
}
/** The space above and below the text of a record. */
const padding = 54;

class GuildFightRecordItem extends cellOf<typeof itemLayout, MatchRecord | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, time, isWin } = this.data;
    this.pages.side = type === Attacker.own ? "own" : "rival";
    this.pages.result = isWin === 1 ? "won" : "lost";
    // The time is in milliseconds and the formatter gets whole seconds: 90500 becomes 90.
    this.timeTxt.text = DateFormats.getFormatBySecond(Math.floor(Number(time) / 1000), 16, 1);
    this.contentTxt.text = recordLine(this.data, GuildLeagueRecord.selectIndex === Page.own);
    // Rows differ in height, as the text may wrap. A text 40 high gives a row of 94, and this must
    // follow the setting of the text that is measured.
    this.ui.height = this.contentTxt.textHeight + padding;
  }
}

/** Lists the attacks of the latest match: all of them, or the player's own. */
export class GuildLeagueRecord extends pageWindowOf<typeof layout>("Guild/GuildLeagueRecord", "DIALOG", {
  keepsFoot: true,
}) {
  /**
   * Static because the rows have no reference to their window.
   */
  static selectIndex = Page.all;
  private records: readonly MatchRecord[] = [];

  override onInit(): void {
    super.onInit();
    this.recordList.itemRenderer = GuildFightRecordItem;
  }

  override onLoad(): void {
    // Replaces the records and redraws the present page, without moving the list to its top as a
    // change of page does.
    this.on(code.GUILD_FIGHT_RECORD_C, ({ params }: Event<HPGetGuildFightRecordRet>) => {
      this.records = params.guildFightRecordInfo;
      this.list();
    });
    this.selectTab(Page.all);
    GuildService.instance.sendGetGuildFightRecord();
  }

  override onPageSelected(): void {
    this.list();
    this.recordList.scrollToItem(0);
  }

  private list(): void {
    // Must come before the data are assigned below, or rows could be worded for the page that was
    // shown before.
    GuildLeagueRecord.selectIndex = this.pageIndex;
    // The id alone is not enough: the attack must also come from the player's side, not the
    // rival's.
    const isOwn = ({ type, attackId }: MatchRecord) =>
      type === Attacker.own && attackId === Number(MyData.user.id);
    const shown = this.pageIndex === Page.own ? this.records.filter(isOwn) : this.records;
    this.recordList.data = shown;
    this.pages.empty = shown.length ? "no" : "yes";
  }
}
register("GuildLeagueRecord", GuildLeagueRecord);
