/*
 * Shows the match of the player's guild and counts down to its end. A caller starts with ask,
 * which picks the page state and requests the match and then the players. The answer to the first
 * comes in through show, which keeps the match, fills both sides and starts the countdown. The
 * players are read from MyData by showMembers, which needs the kept match to know the guild ids.
 * The countdown refreshes the time text and, at zero, the result and the member cells.
 */
import type { LeagueSide, MatchPage as layout } from "#assets/ui/Guild/leagueMatch.ts";
import { driver } from "#battle/fights/challenge.ts";
import { leadOf, secondsOfMatch } from "#declarations/guildLeague.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { View } from "#kit/layout/layout.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type {
  GuildFightPlayerInfo,
  HPGetGuildFightFightDataRet,
  HPGetGuildFightFightDataRet_GuildFightInfo as GuildInMatch,
} from "#schema/Guild_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { guildRule } from "../guildRules.ts";
import { GuildService } from "../GuildService.ts";
import { PlayerFightInfoRender } from "./PlayerFightInfoRender.ts";

/** The page with the match of the player's guild. It lists the members of one of the two guilds. */
export class MatchPage extends renderOf<typeof layout>() {
  private match: HPGetGuildFightFightDataRet | undefined;
  /**
   * False lists the rival guild, which is also what ask returns to unless the caller keeps the
   * side.
   */
  private isOwnListed = false;
  private timer = 0;

  protected override createChildren(): void {
    this.memberList.itemRenderer = PlayerFightInfoRender;
    this.ownSide.on("touchTap", () => this.list(true), this);
    this.rivalSide.on("touchTap", () => this.list(false), this);
    this.btnTZJU.on("touchTap", () => openScreen("GuildLeagueRecord"), this);
    this.btnFSZR.on("touchTap", () => driver().gonghuizhanDefense(), this);
    // The rule is a comma-separated text: the first part is the required level and the third the
    // number of active members. The second is skipped.
    const [level, , active] = guildRule(31).split(",");
    this.noMatchTxt.text = `每周一、三、五中午12点开战，晚上8点结束\n军团达到${level}级，并有${active}名活跃成员即可参加\n参赛军团是单数时，各军团轮流休息一场`;
  }

  private get isFought(): boolean {
    return Boolean(MyData.NewGuildGraInfo?.state);
  }

  /** Whether the page shows a match that is over, or none although one has started. */
  get isOutdated(): boolean {
    // Both sides being equal means a mismatch: a started match with page "none" gives true ===
    // true, and no started match with page "awaited" gives false === false.
    return this.isFought === (this.pages.match === "none");
  }

  /**
   * Without guild data nothing happens, and without a started match the page just turns to "none".
   * A page that already shows a match stays visible during the request, since "awaited" replaces
   * "none" alone.
   */
  ask(keepsSide: boolean): void {
    if (!MyData.NewGuildGraInfo) return;
    if (!this.isFought) {
      this.pages.match = "none";
      return;
    }
    if (this.pages.match === "none") this.pages.match = "awaited";
    if (!keepsSide) this.isOwnListed = false;
    GuildService.instance.sendGetGuildFightData();
    // Emptied before the new request, so that show, if it runs before the players arrive, leaves
    // the list as it is instead of filtering old players by the new guild ids.
    MyData.NewGuildGraPlayerInfo = [];
    GuildService.instance.sendGetGuildFightPlayerInfo();
  }

  show(match: HPGetGuildFightFightDataRet): void {
    this.match = match;
    this.pages.match = this.isFought ? "fought" : "none";
    showSide(this.ownSide, match.oneselfInfo);
    showSide(this.rivalSide, match.objInfo);
    this.pointsTxt.text = pointsIn(match);
    this.timesTxt.text = `剩余挑战次数:${match.fightNum}`;
    this.countDown();
    this.showMembers();
  }

  private countDown(): void {
    // A new answer may come while a countdown runs. Without this stop, two countdowns would write
    // to the same text.
    this.stop();
    const left = secondsOfMatch(MyData.serverTime);
    if (left <= 0) this.showTime(0);
    else this.timer = TimerManager.ins().setCountdown(left, this.onSecond, this);
  }

  private onSecond(left: number): void {
    this.showTime(left);
    // Nobody can be attacked any more.
    if (left <= 0) this.showMembers();
  }

  private showTime(left: number): void {
    this.timeTxt.text = left > 0 ? `联赛剩余时间:${DateUtils.getFormatBySecond(left, 12)}` : "联赛已结束";
    // The match is set here, because show stores it before it starts the countdown.
    this.pages.result = left > 0 ? "open" : resultOf(this.match!);
  }

  stop(): void {
    TimerManager.ins().clearCountdown(this.timer);
  }

  private list(isOwn: boolean): void {
    // A tap on the side that is already listed keeps the scroll position.
    if (isOwn === this.isOwnListed) return;
    this.isOwnListed = isOwn;
    this.showMembers();
    this.memberList.scrollToItem(0);
  }

  /**
   * The chosen side is marked even before the data is there. The list needs both the match and the
   * players, so whichever comes last fills it.
   */
  showMembers(): void {
    const members: readonly GuildFightPlayerInfo[] = MyData.NewGuildGraPlayerInfo;
    this.ownSide.pages.chosen = this.isOwnListed ? "yes" : "no";
    this.rivalSide.pages.chosen = this.isOwnListed ? "no" : "yes";
    if (!this.match || !members.length) return;
    const { guildId } = this.isOwnListed ? this.match.oneselfInfo! : this.match.objInfo!;
    // The filter makes a new array, so the sort by position leaves the order in MyData untouched.
    this.memberList.data = members
      .filter((member) => member.guildId === guildId)
      .sort((a, b) => a.pos - b.pos);
  }
}

/**
 * Stays "open" if a guild is missing. Otherwise the sign of the lead decides, with stars and
 * points handed over in that order: 5 stars and 10 points against 5 and 11 is "lost".
 */
function resultOf({ oneselfInfo: own, objInfo: rival }: HPGetGuildFightFightDataRet) {
  if (!own || !rival) return "open";
  const lead = leadOf([own.star, own.integral], [rival.star, rival.integral]);
  return lead > 0 ? "won" : lead < 0 ? "lost" : "drawn";
}

/** The points of both guilds, if they decide. */
function pointsIn({ oneselfInfo: own, objInfo: rival }: HPGetGuildFightFightDataRet): string {
  // With 5 stars each and 10 against 11 points the text ends in 10:11. With 5 against 4 stars it
  // is empty.
  return own?.star === rival?.star ? `积分\n${own?.integral}:${rival?.integral}` : "";
}

function showSide(view: View<typeof LeagueSide>, guild: GuildInMatch | null): void {
  view.title = guild?.name ?? "";
  view.starTxt.text = String(guild?.star ?? 0);
}
