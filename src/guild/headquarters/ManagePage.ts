/*
 * Gives officers the controls of the guild: flag, name, notice, applicants, joining terms and
 * dissolution. Each action checks the rank it needs when used, and a failed check ends in a
 * message. The joining terms are edited directly on the page, so showTerms also serves to put back
 * the stored values after a refusal or an invalid entry.
 */
import type { ManagePage as layout } from "#assets/ui/Guild/headquarters.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { GuildData } from "../GuildData.ts";
import { GuildService } from "../GuildService.ts";
import { GuildMemberItemRender, showMembers } from "./members.ts";

const [deputy, leader] = [2, 3];

/**
 * True for ranks 2 and 3. Unlike isPresident it shows no message, so callers add their own.
 */
const isOfficer = () => GuildData.inst.getGuildJob() >= deputy;

/** Whether the player leads the guild. If not, a message says that only the leader can do this. */
function isPresident(): boolean {
  const isLeader = GuildData.inst.getGuildJob() === leader;
  if (!isLeader) TipsViewSystem.show(lang(181));
  return isLeader;
}

const refuseMember = () => TipsViewSystem.show("军团团长或副团长才能操作！");

/** The page where officers manage the guild: applications, the name and notice, and the ranks of members. */
export class ManagePage extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.guild_memberList_mge.itemRenderer = GuildMemberItemRender;
    // The window opens only if isPresident returns true; otherwise its message is all that
    // happens.
    this.btnflag.on(
      "touchTap",
      () => isPresident() && openScreen(WindowType.GuildFlagSelectView, true),
      this,
    );
    this.btnSetName.on("touchTap", () => isPresident() && openScreen(WindowType.GuildSetName), this);
    this.btnSetNotice.on("touchTap", () => openScreen(WindowType.GuildSetNotice), this);
    this.btnApplyList.on("touchTap", this.showApplicants, this);
    this.btnDissolve.on("touchTap", this.dissolve, this);
    this.btnAutoJoin.on("changed", this.switchAutoJoin, this);
    // The level is sent when the player leaves the field, not with each character.
    this.guild_level.on("focusOut", this.setLevel, this);
  }

  protected override commitProperties(): void {
    if (!MyData.myUnionInfo) return;
    const { flag, name, notice } = MyData.myUnionInfo;
    this.iconTypeLoader_mge.url = R.getGuildIcon(flag);
    this.guild_name_mge.text = name;
    this.guild_text_mge.text = notice;
    // Others cannot enter the field, and setLevel still checks the rank again before sending.
    this.guild_level.touchable = isOfficer();
    this.showTerms();
    showMembers(this.guild_memberList_mge, true);
  }

  /** Shows the conditions for joining the guild. */
  private showTerms(): void {
    const { isAutoJoin, joinLv } = MyData.myUnionInfo ?? {};
    this.btnAutoJoin.selected = isAutoJoin === 1;
    // A redraw while the player is typing would overwrite the entry, so a focused field is left
    // alone.
    if (!this.guild_level.focused) this.guild_level.text = String(joinLv ?? "");
  }

  private showApplicants(): void {
    if (MyData.NewGuildPlayerInfo.pos >= deputy) openScreen(WindowType.GuildApplyListView);
    else TipsViewSystem.show("会长或副会长才能查看申请列表");
  }

  private dissolve(): void {
    if (!isPresident()) return;
    openScreen("ConfirmView", {
      title: lang(4009),
      content: lang(4010),
      onConfirm: () => net.dismissUnion(),
    });
  }

  private switchAutoJoin(): void {
    if (isOfficer()) {
      // The button has already switched when "changed" arrives, so it holds the wanted state.
      const wanted = this.btnAutoJoin.selected ? 1 : 0;
      const refresh = () => GuildService.instance.sendGetMyUnion();
      // Success fetches the guild anew. A refusal runs showTerms, which returns the button to the
      // stored isAutoJoin.
      return net.autoJoin(wanted, refresh, this, () => this.showTerms());
    }
    refuseMember();
    // The button switched although nothing was sent, so it is set back.
    this.showTerms();
  }

  private setLevel(): void {
    const { text } = this.guild_level;
    // Reads leading digits: "12a" gives 12, and an empty text gives NaN, which equals no stored
    // level.
    const level = Number.parseInt(text);
    // Leaving the field without a change sends nothing and needs no rank.
    if (level === MyData.myUnionInfo?.joinLv) return;
    if (!isOfficer()) refuseMember();
    else if (!level) TipsViewSystem.show(lang(731));
    else net.setUnionJoinLevel(level);
    // Zero and NaN are not levels, so the stored value returns to the field.
    if (!level) this.showTerms();
  }
}
