/*
 * Draws a row for one hold, with its name, whose side it is on and a button to go there. While the
 * hold is protected, a countdown takes the place of the button; when it ends, the button returns.
 */
import type { GuildWarTargetItem as layout } from "#assets/ui/GuildWar/map.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { protectionLeft } from "./attacks.ts";
import { GuildWarData, isAlly } from "./GuildWarData.ts";

/** A hold in the list of all holds. */
export class GuildWarTargetItem extends cellOf<typeof layout, TableRow<"legionWarStronghold"> | null>() {
  protected override createChildren(): void {
    this.btnGo.on("touchTap", this.onGo, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { legionWarPoint: id, des } = this.data;
    // Undefined for a hold without an owner. It then gets no suffix, the same button title as an
    // enemy's hold, and no protection.
    const hold = GuildWarData.getTargetData(id);
    const isFriendly = hold !== undefined && isAlly(hold);
    this.pages.stripe = id % 2 ? "no" : "yes";
    this.nameTxt.text = des + (hold ? lang(isFriendly ? 4144 : 4146) : "");
    this.btnGo.title = lang(isFriendly ? 4145 : 4143);
    this.showProtection(hold ? protectionLeft(hold) : 0);
  }

  private showProtection(seconds: number): void {
    const { btnGo, timeTxt } = this;
    const isProtected = seconds > 0;
    btnGo.visible = !isProtected;
    timeTxt.visible = isProtected;
    // The row may still be counting down for earlier data. Without this, the old timer could go on
    // writing to the text.
    TimerUtils.removeTime(timeTxt);
    const onEnd = () => this.showProtection(0);
    if (isProtected) countDown(timeTxt, { seconds, format: "words", onEnd });
  }

  private onGo(): void {
    if (this.data) EventMgr.dispatch(GameEvent.GUILD_WAR_GO_TARGET, this.data.legionWarPoint);
  }
}
