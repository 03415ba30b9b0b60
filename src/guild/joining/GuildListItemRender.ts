/*
 * Draws one guild of the list with its size, required level and a button to apply. A tap passes
 * the local checks first and then sends the request, whose callback marks the guild as applied for
 * and redraws the row. The mark is kept on the guild's own record, so it outlasts the row's
 * present drawing.
 */
import type { GuildListItemRender as layout } from "#assets/ui/Guild/guilds.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { GuildInfo } from "#schema/Guild_proto.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { GuildService } from "../GuildService.ts";

/** A guild to which the player can apply. */
export class GuildListItemRender extends cellOf<typeof layout, GuildInfo | null>() {
  protected override createChildren(): void {
    this.btnApply.on("touchTap", this.apply, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { flag, name, level, memberNum, memberMax, joinLv, isApply } = this.data;
    const isFull = memberNum === memberMax;
    this.iconTypeLoader.url = R.getGuildIcon(flag);
    this.guildName.text = lang(20107, name, level);
    this.memberNum.text = `${memberNum}/${memberMax}`;
    this.joinLv.setVar("level", joinLv);
    // Being full outranks having applied: 721 for a full guild, then 722 for an open application,
    // otherwise 720. Only the last case leaves the button enabled.
    this.btnApply.title = lang(isFull ? 721 : isApply ? 722 : 720);
    this.btnApply.enabled = !isFull && !isApply;
  }

  private apply(): void {
    // Held in a constant, so that the callback marks the guild that was tapped even if the row has
    // been given another one meanwhile.
    const guild = this.data!;
    const { instance } = GuildService;
    // The level is only checked if the first check passes, and a failure of either sends nothing.
    if (!instance.checkIsApplpUnion() || !instance.checkApplyLvIsEnough(guild.joinLv)) return;
    net.reqUnion(guild.id, () => {
      guild.isApply = 1;
      // If the guild accepts everyone, the player is already a member, and the list is closed.
      if (this.ui.stage) this.dataChanged();
    });
  }
}
