/*
 * Shows the guild card, the notice and the members, and offers recruiting, help and leaving. A
 * commit redraws all three from MyData. Leaving goes through a rank check and a confirmation
 * before any request is sent.
 */
import type { HomePage as layout } from "#assets/ui/Guild/headquarters.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GuildCard } from "../GuildCard.ts";
import { GuildMemberItemRender, showMembers } from "./members.ts";

const help = 10;
const leader = 3;

/** The page that all members see first, with the guild and its members. */
export class HomePage extends renderOf<typeof layout, "guild">() {
  guild = onChild(GuildCard);

  protected override createChildren(): void {
    this.guild_memberList.itemRenderer = GuildMemberItemRender;
    this.btnRecruit.on("touchTap", () => openScreen(WindowType.GuildSetRecuit), this);
    this.btnOutGuild.on("touchTap", this.leave, this);
    this.btnHelp.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
  }

  protected override commitProperties(): void {
    this.guild.invalidateProperties();
    // The notice is empty while no guild data is loaded.
    this.guild_text.text = MyData.myUnionInfo?.notice ?? "";
    // ManagePage uses the same helper with true.
    showMembers(this.guild_memberList, false);
  }

  private leave(): void {
    // A leader has to hand over the post first, so neither the confirmation nor a request follows.
    if (MyData.NewGuildPlayerInfo.pos === leader) return TipsViewSystem.show("请先转让会长");
    // quitUnion runs only from onConfirm; dismissing the window changes nothing.
    openScreen("ConfirmView", { title: lang(4008), content: lang(180), onConfirm: () => net.quitUnion() });
  }
}
