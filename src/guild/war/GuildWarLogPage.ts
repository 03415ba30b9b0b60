/*
 * Requests the log of captures each time the page is shown and turns each JSON entry into a time
 * and a sentence. `textOf` chooses the sentence by whether the hold had an owner before and
 * whether its new guild is the player's own. `dateOf` also serves the donation log.
 */
import type {
  GuildWarLogItem as itemLayout,
  GuildWarLogPage as layout,
} from "#assets/ui/GuildWar/results.ts";
import { register } from "#declarations/classes.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { valueOf } from "#net/pushes/values.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { strongholdOf } from "./GuildWarData.ts";
import { GuildWarServices } from "./GuildWarServices.ts";

interface Capture {
  time: number;
  /** The id of the hold. */
  id: number;
  /** The ids of the guilds: the present owner and the previous one, or 0. */
  arrLeigonID: [now: number, before: number];
  new: string;
  old: string;
}

export const dateOf = (seconds: number): string => DateUtils.dateFormat("MM-dd h:m", seconds, false, 1);

/** Lists the holds that have changed their owners in this battle. */
export class GuildWarLogPage extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.logList.itemRenderer = GuildWarLogItem;
  }

  override onShow(): void {
    GuildWarServices.ins.requestLog((log) => {
      // The player may have left the page before the answer arrives.
      if (!this.ui.stage) return;
      this.logList.data = log;
      this.empty.visible = !log.length;
    });
  }
}

class GuildWarLogItem extends cellOf<typeof itemLayout, string | null>() {
  protected override dataChanged(): void {
    const capture: Capture | null = valueOf(this.data ?? "");
    this.timeTxt.text = capture ? dateOf(capture.time) : "";
    this.contTxt.text = capture ? textOf(capture) : "";
  }
}

function textOf({ id, arrLeigonID: [now, before], new: winner, old: loser }: Capture): string {
  const level = strongholdOf(id)?.level;
  // Without a table row there is no level to name, so the entry keeps its time but has no text.
  if (!level) return "";
  const [guild, former] = [winner, loser].map(escapeMarkup);
  // A previous id of 0 means that the hold was taken from nobody, so no former owner is named.
  if (!before) return lang(4149, guild, level);
  // Compared as texts, since one id may be a number and the other a text.
  return String(now) === String(MyData.user.unionID)
    ? lang(4150, guild, former, level)
    : lang(4151, former, level, guild);
}

register("GuildWarLogPage", GuildWarLogPage);
