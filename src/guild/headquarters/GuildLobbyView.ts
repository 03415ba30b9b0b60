/*
 * Hosts five pages behind tabs and redraws only the one in view. Opening a page requests its data
 * and draws what MyData already holds; the events registered in onLoad redraw it when news
 * arrives. Rank decides whether the management tab exists for the player, and it is checked on
 * load and again with each update of the guild.
 */
import type { GuildLobbyView as layout } from "#assets/ui/Guild/GuildLobbyView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { net } from "#net/net.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { GuildData } from "../GuildData.ts";
import { GuildService } from "../GuildService.ts";
import { isForMember } from "../membersOnly.ts";
import { ActivityPage } from "./ActivityPage.ts";
import { GuildsPage } from "./GuildsPage.ts";
import { HomePage } from "./HomePage.ts";
import { LogPage } from "./LogPage.ts";
import { ManagePage } from "./ManagePage.ts";

/**
 * The values are tab indexes. Their order must match the tabs of the layout and the array in
 * shownPage.
 */
enum Page {
  activity,
  home,
  log,
  guilds,
  manage,
}

type Pages = "activityPage" | "homePage" | "logPage" | "guildsPage" | "managePage";

/** The headquarters of the player's guild, with pages for activity, members, the log, other guilds and management. */
export class GuildLobbyView extends pageWindowOf<typeof layout, Pages>("Guild/GuildLobbyView", "FULL") {
  activityPage = onChild(ActivityPage);
  homePage = onChild(HomePage);
  logPage = onChild(LogPage);
  guildsPage = onChild(GuildsPage);
  managePage = onChild(ManagePage);

  override onLoad(): void {
    // A player who fails this check gets no listeners and no first page.
    if (!isForMember(this)) return;
    const { unionInfoDataResult, guildSelectFlag } = GameEvent;
    this.on(unionInfoDataResult, this.onNews);
    // Only fetches the list; the redraw follows with GUILD_MEMBER_LIST_C below.
    this.on(code.GUILD_MEMBER_OPR_C, () => net.getUnionMemberList());
    for (const event of [
      guildSelectFlag,
      code.GUILD_MEMBER_LIST_C,
      code.GUILD_RECORD_LIST_C,
      code.GUILD_GET_LIST_C,
      code.TASK_INFO_SYNC_S,
    ])
      this.on(event, this.updateView);
    // Sets the management tab before the first page is chosen.
    this.onChangeJob();
    this.selectTab(Page.activity);
    this.onPageSelected();
  }

  override onShow(): void {
    showResources(WindowType.GuildLobbyView, [MoneyType.GUILD_HB, MoneyType.DIADOM]);
  }

  /**
   * V_GUILD_APPLY is registered twice, so the tab and the button inside the page show the same
   * mark and lead the player to the applications.
   */
  override addRed(): void {
    RedMgr.register("V_GUILD_HuoYueGongZi", this.getTabObj(Page.activity)!, this);
    RedMgr.register("V_GUILD_HuoYue", this.activityPage.activity.btnLQ, this);
    RedMgr.register("V_GUILD_GongZi", this.activityPage.btnGetGZ, this);
    RedMgr.register("V_GUILD_APPLY", this.getTabObj(Page.manage)!, this);
    RedMgr.register("V_GUILD_APPLY", this.managePage.btnApplyList, this);
  }

  /** The level of the player's activity may have changed, and with it the bonus of the heroes. */
  override onHide(): void {
    EventMgr.dispatch(GameEvent.Update_All_Card_Data);
  }

  /** Requests the data of a page when the player opens it. */
  override onPageSelected(): void {
    // The activity page has no entry because it draws from data already in MyData. Home and
    // management share the member list. The functions are handed over unbound, so they must work
    // without net as their this.
    const questions: Readonly<Partial<Record<Page, () => void>>> = {
      [Page.home]: net.getUnionMemberList,
      [Page.log]: net.getUnionRiZhi,
      [Page.guilds]: net.unionList,
      [Page.manage]: net.getUnionMemberList,
    };
    questions[this.pageIndex as Page]?.();
    // Draws the page with the data at hand instead of waiting for the answer.
    this.updateView();
  }

  private get shownPage() {
    // Same order as the Page enum; a page added to one must be added to the other.
    const { activityPage, homePage, logPage, guildsPage, managePage } = this;
    return [activityPage, homePage, logPage, guildsPage, managePage][this.pageIndex]!;
  }

  private updateView(): void {
    this.shownPage.invalidateProperties();
  }

  /** Requests the members again if their number has changed. */
  private onNews(): void {
    // The update may also come when the player is no longer in a guild.
    if (!GuildService.instance.isUnionMember) return;
    // Must precede updateView, since it may switch to another page, which is then the one to
    // redraw.
    this.onChangeJob();
    this.updateView();
    // A list not yet loaded has no length and so differs from any number, which also leads to a
    // request. One member replaced by another leaves the number equal and goes unnoticed here.
    if (MyData.myUnionInfo?.memberNum !== MyData.myUnionMemberList?.length) net.getUnionMemberList();
  }

  /** Only officers can manage the guild. */
  private onChangeJob(): void {
    const isOfficer = GuildData.inst.getGuildJob() > 0;
    this.frame.setTableVisible(Page.manage, isOfficer);
    // A player who loses the rank while managing is moved to the activity page; on other pages
    // they stay where they are.
    if (!isOfficer && this.pageIndex === Page.manage) this.selectTab(Page.activity);
  }
}

register("GuildLobbyView", GuildLobbyView);
