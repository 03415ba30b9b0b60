/*
 * Edits the guild's notice, starting from the present text. On confirm the text is filtered,
 * checked by textRefusal and sent, and the dialog closes in the callback of the request.
 */
import type { GuildSetNotice as layout } from "#assets/ui/Guild/texts.ts";
import { textRefusal } from "#bridge/start/nameCheck.ts";
import { register } from "#declarations/classes.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { net } from "#net/net.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const longest = 36;

/** Changes the notice for the members of the guild. */
export class GuildSetNotice extends windowOf<typeof layout>("Guild/GuildSetNotice", "DIALOG") {
  override onInit(): void {
    super.onInit();
    // Limits what can be typed, before filterString has changed anything.
    this.nametxt.maxLength = longest;
    this.btnCancel.on("touchTap", () => this.close(), this);
    this.btnConfirm.on("touchTap", () => void this.confirm(), this);
  }

  override onLoad(): void {
    this.nametxt.text = MyData.myUnionInfo?.notice ?? "";
  }

  private async confirm(): Promise<void> {
    // Filtering comes first, so the text that is checked is also the text that is sent.
    const notice = GameUtils.filterString(this.nametxt.text);
    // A refused notice leaves the dialog open for another try. If the dialog was closed during the
    // wait, nothing is sent.
    const fault = await textRefusal(notice);
    if (fault) TipsViewSystem.show(fault);
    else if (this.stage) net.setUnionPublicMsg(notice, () => this.close());
  }
}

register("GuildSetNotice", GuildSetNotice);
