/*
 * Shows one place for helpers at a hold, either free or taken by a player's team. The page `team`
 * set in `dataChanged` also decides what a tap on the cell does, as the handlers are bound once
 * and stay bound. Adding and withdrawing read the hold from `GuildWarData` at the time of the tap
 * and leave the rest to another window.
 */
import type { GuildWarHelpItem as layout } from "#assets/ui/GuildWar/hold.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Question } from "./attacks.ts";
import { GuildWarData } from "./GuildWarData.ts";
import { showFace } from "./GuildWarMsgItem.ts";
import type { Assistant } from "./records.ts";

/** A place for a team that helps the hold in `curTargetInfo`. */
export class GuildWarHelpItem extends cellOf<
  typeof layout,
  { id: number; player: Assistant | undefined } | null,
  "head"
>() {
  head = onChild(FacePanel);

  protected override createChildren(): void {
    this.ui.on("touchTap", () => this.pages.team === "free" && this.onAdd(), this);
    this.btnBack.on("touchTap", this.onBack, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, player: assistant } = this.data;
    const player = assistant?.player;
    this.title.text = lang(4128, id);
    this.pages.team = player ? "taken" : "free";
    // On a free place this compares NaN with the player's id, which is false, so the button stays
    // hidden.
    this.btnBack.visible = Number(player?.playerID) === Number(MyData.user.id);
    this.nameTxt.text = player?.nickname ?? "";
    if (player) showFace(this.head, player);
    else this.head.setHead("");
  }

  private onAdd(): void {
    // With `true`, `enableHelpTarget` tells the player the reason itself. Without an open hold it
    // refuses silently.
    if (!GuildWarData.enableHelpTarget(GuildWarData.curTargetInfo, true)) return;
    const team = GuildWarData.getEnableHelpId();
    if (team) openScreen(WindowType.GuildWarHelpView, team);
    else TipsViewSystem.show(lang(4113));
  }

  private onBack(): void {
    const { curTargetInfo: hold } = GuildWarData;
    // The result is -1 if none of the player's teams is assigned to this hold.
    if (hold && GuildWarData.getHelpIdByTargetId(hold.id) >= 0)
      openScreen(WindowType.GuildWarBackTips, { type: Question.withdraw, targetId: hold.id });
  }
}
