/*
 * Holds the pages of the battle and shows the one that belongs to the selected tab. Loading
 * subscribes to phase changes and requests all holds; the answer, or its failure, leads to
 * `onPageSelected`. When the war moves on to another phase, `onPhase` opens the daily ranking and
 * closes the window. Hiding it also closes its dialogs and resets the announcements kept in
 * `GuildWarData`.
 */
import type { GuildWarMainView as layout } from "#assets/ui/GuildWar/GuildWarMainView.ts";
import { findClass, register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { GuildWarType } from "#declarations/sharedWorlds.ts";
import { RankType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { RankServices } from "#rankings/RankServices.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { isForMember } from "../membersOnly.ts";
import { GuildWarData } from "./GuildWarData.ts";
import { GuildWarServices } from "./GuildWarServices.ts";

const warActivity = 601;
/**
 * The order is that of the tabs. Each name serves twice, as the registered name of a class and as
 * the name of its component in the package.
 */
const pages = ["GuildWarCityPage", "GuildWarRankPage", "GuildWarLogPage"];
/** The dialogs that are opened from the map. They close together with it. */
const dialogs = [
  WindowType.GuildWarTipsView,
  WindowType.GuildWarBackTips,
  WindowType.GuildWarHelpView,
  WindowType.GuildWarCityView,
  WindowType.GuildWarTeamView,
];

/** The window of the battle, with its map, the ranking and the log. */
export class GuildWarMainView extends pageWindowOf<typeof layout, "viewStack">(
  "GuildWar/GuildWarMainView",
  "FULL",
  { packages: ["RankView", "ChatView", "Home"] },
) {
  override destoryType = 1;
  viewStack = onChild(GPageList);
  private hasExplained = false;

  override onInit(): void {
    super.onInit();
    // The classes are found by name, so the modules of the pages must have registered them before
    // this window is initialised.
    this.viewStack.itemRenderers = pages.map((name) => findClass(name) as new () => FairyRender);
    this.viewStack.itemURLs = pages.map((name) => `ui://GuildWar/${name}`);
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    this.on(GameEvent.ACTIVITY_BEGIN, this.onPhase);
    // After a reconnection, changes of holds may have been missed.
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, () => GuildWarServices.ins.requestTargetInfo([]));
    this.setTabData(0, { redot: "V_GUILD_WAR_REWARD" });
    // The window stays in memory, but must always start with the map.
    if (this.pageIndex) this.selectTab(0);
    // The answer may come after the window was closed, and then nothing is drawn.
    const show = () => void (this.stage && this.onPageSelected());
    // If the request fails, the map shows the last known data.
    GuildWarServices.ins.requestTargetInfo([], show, this, show);
  }

  override onShow(): void {
    // The flag lives as long as the window object, so reopening a window kept in memory does not
    // bring the explanation back.
    if (!this.hasExplained) openScreen(WindowType.GuildWarTipsView);
    this.hasExplained = true;
  }

  override onPageSelected(): void {
    // Does nothing for the page that is already shown, as selecting a tab and the answer to the
    // request can both lead here.
    if (this.viewStack.selectedIndex !== this.pageIndex) this.showPage();
  }

  private showPage(): void {
    this.viewStack.switchPage(this.pageIndex, {});
  }

  private onPhase({ params }: { params: { id: number } }): void {
    if (params.id !== warActivity) return;
    // The start of the battle leaves the window open. Any other phase ends it, as does a missing
    // `conf`.
    if (GuildWarData.conf?.cronjob === GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN) return;
    RankServices.openRank(RankType.GROUP_RANK_TYPE_LEGION_WAR_DAILY);
    this.close();
  }

  override onHide(): void {
    for (const dialog of dialogs) FairyGUI.close(dialog);
    this.viewStack.clear();
    // Both are static and outlive the window, so without this the next opening would begin with
    // old announcements and with places still marked as in use.
    GuildWarData.msgList = [];
    GuildWarData.playInfo = {};
  }
}
register("GuildWarMainView", GuildWarMainView);
