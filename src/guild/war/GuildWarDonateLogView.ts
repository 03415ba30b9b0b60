/*
 * Requests the guild's donation log when the window loads and shows a time and a sentence for each
 * entry. The callback reads `GuildWarData.donateLogs`, so the list is filled only once the request
 * has been answered. Until then the note for an empty log stays hidden.
 */
import type {
  GuildWarDonateItem as itemLayout,
  GuildWarDonateLogView as layout,
} from "#assets/ui/GuildWar/GuildWarOpenView.ts";
import { register } from "#declarations/classes.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { valueOf } from "#net/pushes/values.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildWarData } from "./GuildWarData.ts";
import { dateOf } from "./GuildWarLogPage.ts";
import { GuildWarServices } from "./GuildWarServices.ts";

/** Lists the members' contributions to the guild's qualification for the war. */
export class GuildWarDonateLogView extends windowOf<typeof layout>(
  "GuildWar/GuildWarDonateLogView",
  "DIALOG",
) {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.logList.itemRenderer = GuildWarDonateItem;
  }

  override onLoad(): void {
    this.empty.visible = false;
    GuildWarServices.ins.getDonateInfo(1, () => {
      this.logList.data = GuildWarData.donateLogs;
      this.empty.visible = !GuildWarData.donateLogs.length;
    });
  }
}

/** A contribution as JSON. It may be "null". */
class GuildWarDonateItem extends cellOf<typeof itemLayout, string | null>() {
  protected override dataChanged(): void {
    // Both texts are set in either case, so a cell without a donation keeps nothing from its
    // earlier data.
    const donation = valueOf(this.data ?? "");
    this.timeTxt.text = donation ? dateOf(donation.time) : "";
    // The nickname is escaped first, since markup characters in it could otherwise change how the
    // line is drawn.
    this.contTxt.text = donation ? lang(4147, escapeMarkup(donation.nickname), donation.exp) : "";
  }
}

register("GuildWarDonateLogView", GuildWarDonateLogView);
