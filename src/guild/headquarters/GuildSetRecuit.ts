/*
 * Lets the player edit a ready-made invitation and sends it to the chat. Confirming filters the
 * text, turns away an empty or refused one with a message, and otherwise sends it and closes the
 * dialog.
 */
import type { GuildSetRecuit as layout } from "#assets/ui/Guild/texts.ts";
import { textRefusal } from "#bridge/start/nameCheck.ts";
import { register } from "#declarations/classes.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { net } from "#net/net.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** The kind of chat messages that invite players to a guild. */
const invitation = 2;

/** Invites all players in the chat to the player's guild. */
export class GuildSetRecuit extends windowOf<typeof layout>("Guild/GuildSetRecuit", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.btnCancel.on("touchTap", () => this.close(), this);
    this.btnConfirm.on("touchTap", () => void this.confirm(), this);
  }

  override onLoad(): void {
    // Each opening restores the standard text with the guild's name, so earlier edits are not
    // kept.
    this.nametxt.text = lang(4013, MyData.myUnionInfo?.name);
  }

  private async confirm(): Promise<void> {
    const text = GameUtils.filterString(this.nametxt.text);
    // A text that is empty after filtering gets its own message and skips the awaited check.
    const fault = text ? await textRefusal(text) : lang(171);
    if (fault) return TipsViewSystem.show(fault);
    // The dialog may have been closed during the wait; then no invitation goes out.
    if (!this.stage) return;
    net.sendRecruitChat(text, invitation);
    this.close();
  }
}

register("GuildSetRecuit", GuildSetRecuit);
