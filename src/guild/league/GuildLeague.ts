/*
 * Holds the league's four pages and passes the server's messages on to them. Loading registers the
 * listeners, opens the home page and asks for the league's data; the replies then redraw whichever
 * pages they concern. Pages are also refreshed when selected, and the match page alone can keep
 * the guild that was chosen on it. The latest match data are kept statically, where the window for
 * an attack reads the number of attacks left.
 */
import type { GuildLeague as layout } from "#assets/ui/Guild/GuildLeague.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { HPGetGuildFightFightDataRet, HPGetGuildFightPlayerInfoRet } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { isForMember } from "../membersOnly.ts";
import { GradeRewards, PlaceRewards } from "./LeagueRewards.ts";
import { LeagueHome } from "./LeagueHome.ts";
import { MatchPage } from "./MatchPage.ts";

/**
 * The values are compared with `pageIndex` and given to `selectTab`, so their order must be that
 * of the tabs.
 */
enum Page {
  home,
  match,
  grades,
  places,
}

/** The league of the guilds. */
export class GuildLeague extends pageWindowOf<typeof layout, "home" | "match" | "grades" | "places">(
  "Guild/GuildLeague",
  "FULL",
) {
  /** The data of the match, as last received. */
  static fightData: HPGetGuildFightFightDataRet | undefined;

  home = onChild(LeagueHome);
  match = onChild(MatchPage);
  grades = onChild(GradeRewards);
  places = onChild(PlaceRewards);

  override onLoad(): void {
    // For a player who fails this check no listener is added and nothing is requested.
    if (!isForMember(this)) return;
    this.addClickListener(this.btnStart, () => this.selectTab(Page.match));
    // All listeners are in place before the request at the end of this method.
    this.on(code.GUILD_FIGHT_DATA_C, this.onLeague);
    this.on(code.GUILD_FIGHT_FIGHT_DATA_C, this.onMatch);
    this.on(code.GUILD_FIGHT_PLAYER_INFO_C, this.onMembers);
    this.on(GameEvent.GUILDFIGHTPLAYERINFORET, () => this.refresh(true));
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, () => GuildService.instance.sendGetGuildFight());
    // Closes the window as soon as an update shows that the player is no longer a member.
    this.on(GameEvent.unionInfoDataResult, () => GuildService.instance.isUnionMember || this.close());
    this.whenOver(() => this.match.stop());
    this.selectTab(Page.home);
    GuildService.instance.sendGetGuildFight();
  }

  override onPageSelected(): void {
    this.refresh(false);
  }

  /**
   * Shows the present page again. On the page of the match, `keepsSide` keeps the list of the chosen guild; otherwise
   * the other guild is shown.
   */
  private refresh(keepsSide: boolean): void {
    // The page of the grades has no branch here, because it fills its list once when it is
    // created.
    if (this.pageIndex === Page.home) this.home.show();
    if (this.pageIndex === Page.match) this.match.ask(keepsSide);
    // With `keepsSide` the places are left alone, so that the group which the player chose is not
    // set back to the first.
    if (this.pageIndex === Page.places && !keepsSide) this.places.show(0);
  }

  private onLeague(): void {
    this.home.show();
    // The match may have started, ended or been deleted while its page is open.
    if (this.pageIndex === Page.match) this.match.ask(!this.match.isOutdated);
  }

  private onMatch({ params }: Event<HPGetGuildFightFightDataRet>): void {
    // Stored before drawing, so that whatever reads the static field gets the same data as the
    // page.
    GuildLeague.fightData = params;
    this.match.show(params);
  }

  private onMembers({ params }: Event<HPGetGuildFightPlayerInfoRet>): void {
    // Replies with any other value leave the list of members as it is.
    if (params.value === 1) this.match.showMembers();
  }
}
register("GuildLeague", GuildLeague);
