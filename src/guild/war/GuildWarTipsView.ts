/*
 * A window without logic of its own, which shows its layout as a dialog and is registered under
 * its class name.
 */
import type { GuildWarTipsView as layout } from "#assets/ui/GuildWar/GuildWarOpenView.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Explains the rules of the guild war. */
export class GuildWarTipsView extends windowOf<typeof layout>("GuildWar/GuildWarTipsView", "DIALOG") {
  override destoryType = 1;
}
register("GuildWarTipsView", GuildWarTipsView);
