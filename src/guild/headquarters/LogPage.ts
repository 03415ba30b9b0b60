/*
 * Shows the guild's records with the last one in the stored list on top. The page passes reversed
 * records to the list, and each cell turns one into a time and a line made by logLine.
 */
import type { GuildLogItemRender as rowLayout, LogPage as layout } from "#assets/ui/Guild/headquarters.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { GuildRecordInfo } from "#schema/Guild_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { logLine } from "./logLine.ts";

const padding = 30;

class GuildLogItemRender extends cellOf<typeof rowLayout, GuildRecordInfo | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.dayTime.text = DateFormats.getFormatBySecond(Number(this.data.createTime), 16, 1);
    this.logContent.text = logLine(this.data);
    // Must follow the text, whose height it reads: a text 40 high makes a cell of 70.
    this.ui.height = this.logContent.textHeight + padding;
  }
}

/** The log of the guild, starting with the latest entry. */
export class LogPage extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.logList.itemRenderer = GuildLogItemRender;
  }

  protected override commitProperties(): void {
    const records: GuildRecordInfo[] = MyData.myUnionLogList ?? [];
    // Makes a reversed copy. Reversing in place would turn the stored list round at every commit.
    this.logList.data = records.toReversed();
    this.imgNullTip.visible = !records.length;
  }
}
