/*
 * Lets a player without a guild browse guilds on one tab and found a guild on the other. The list
 * is fetched on loading, on return to its tab and when the filter changes, while the form is
 * redrawn when it is opened or an emblem is chosen. Both applying and founding end the same way:
 * an update of the player's data shows the membership, and the window gives way to the guild's
 * own. A flag records that outcome, so that hiding the window can tell it from leaving without a
 * guild.
 */
import type { GuildCreateView as layout } from "#assets/ui/Guild/GuildCreateView.ts";
import { textRefusal } from "#bridge/start/nameCheck.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { NavigationService } from "#home/navigation/NavigationService.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import type { GuildInfo } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildData } from "../GuildData.ts";
import { faultOfName, longestName } from "../guildNames.ts";
import { guildRule, priceIn } from "../guildRules.ts";
import { GuildService } from "../GuildService.ts";
import { GuildListItemRender } from "./GuildListItemRender.ts";

/** The setting that hides full guilds. */
const setting = "GuildCreateView";
/**
 * A guild with 29 of 30 members passes, one with 30 of 30 does not.
 */
const hasRoom = ({ memberNum, memberMax }: GuildInfo) => memberNum < memberMax;
const isWithinReach = (guild: GuildInfo) => hasRoom(guild) && MyData.user.level >= guild.joinLv;

/** For a player without a guild, who can apply to one here or found a new one. */
export class GuildCreateView extends windowOf<typeof layout>("Guild/GuildCreateView", "DIALOG") {
  /**
   * Read anew on each load, then used for the button, its colour and the check before founding, so
   * that all three agree.
   */
  private price = 0;
  /**
   * Must be set before the window closes, because `onHide` reads it to decide whether to navigate
   * away.
   */
  private hasJoined = false;

  override onInit(): void {
    super.onInit();
    this.guildList.itemRenderer = GuildListItemRender;
    this.ui.getController("tab").on("changed", this.onTab, this);
    this.btnLook.on("changed", this.onFilter, this);
    this.btnSelect.on("touchTap", () => openScreen(WindowType.GuildFlagSelectView), this);
    this.btnCreate.on("touchTap", () => void this.found(), this);
  }

  override onLoad(): void {
    // `onInit` prepares the window once, but it can be loaded again, so the result of an earlier
    // visit is dropped here.
    this.hasJoined = false;
    this.price = priceIn(7);
    this.inputGuildName.maxLength = longestName();
    this.on(GameEvent.guildSelectFlag, this.showForm);
    this.on(GameEvent.playerDataResult, this.checkJoined);
    this.on(code.GUILD_APPLY_C, () => this.guildList.invalidateData());
    // The setting is stored as text, "1" for on. Any other value, or none, leaves the filter off.
    this.btnLook.selected = MyData.getSetting(setting) === "1";
    this.pages.tab = "list";
    this.fetch();
  }

  override onHide(): void {
    // Leaves for target 0 only if the player did not join and `DownView` is on screen.
    if (!this.hasJoined && FairyGUI.isUiShow("DownView")) NavigationService.instance.goto(0);
  }

  private onTab(): void {
    if (this.pages.tab === "list") return this.fetch();
    // Founding needs a VIP level. Below it the player gets a notice with the required level, and
    // the tab is set back to the list.
    const vip = Number(guildRule(8));
    if (MyData.user.vip >= vip) return this.showForm();
    TipsViewSystem.show(lang(4011, vip));
    this.pages.tab = "list";
  }

  // The guilds

  private onFilter(): void {
    MyData.saveSetting(setting, this.btnLook.selected ? "1" : "0");
    this.fetch();
  }

  private fetch(): void {
    // The reply can arrive after the window has left the stage, and is then ignored.
    net.unionList(() => this.stage && this.showGuilds(), this);
  }

  /** Scrolls to the first guild that the player can join. The ones above are too strong. */
  private showGuilds(): void {
    const { guldList } = GuildService.instance;
    const shown = this.btnLook.selected ? guldList.filter(hasRoom) : guldList;
    this.guildList.data = shown;
    // For a player at level 20 and guilds with room that ask for 40, 30 and 20, this scrolls to
    // index 2. If none is within reach, `findIndex` gives -1, which is raised to 0; that also
    // covers an empty list.
    this.guildList.scrollToItem(Math.max(0, shown.findIndex(isWithinReach)), false, true);
    this.imgNullTip.visible = !shown.length;
  }

  /** Called after every event with which the player may have become a member. */
  private checkJoined(): void {
    // The event also comes with updates that have nothing to do with guilds, so nothing happens
    // until the player is a member.
    if (!GuildService.instance.isUnionMember) return;
    this.hasJoined = true;
    openScreen(WindowType.GuildView);
    FairyGUI.close(WindowType.GuildFlagSelectView);
    this.close();
  }

  // Founding a guild

  private showForm(): void {
    this.iconTypeLoader.url = R.getGuildIcon(GuildData.inst.getSelectFlagId());
    this.labelNotice.text = lang(711);
    this.btnCreate.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.btnCreate.title = String(this.price);
    // The price is only coloured when the player has too few diamonds; the button stays usable,
    // and `found` checks the price again.
    this.btnCreate.titleColor = MyData.isEnoughDiamond(this.price) ? Color.white : Color.dark.text_unpass;
  }

  private async found(): Promise<void> {
    if (!GuildService.instance.checkIsApplpUnion()) return;
    const name = this.inputGuildName.text;
    // The name and price are checked first. The second check, which has to be awaited, runs only
    // if the first finds no fault.
    const fault = faultOfName(name, this.price) ?? (await textRefusal(name));
    if (fault) return TipsViewSystem.show(fault);
    // The window may have been closed during the wait, and then no guild is founded.
    if (!this.stage) return;
    const flag = GuildData.inst.getSelectFlagId();
    net.createUnion(name, flag, this.btnAutoAppl.selected ? 1 : 0, this.labelNotice.text);
  }
}

register("GuildCreateView", GuildCreateView);
