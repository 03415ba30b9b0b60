/*
 * Draws the league's home page: the guild's grade, its record and what the next grade brings. All
 * of it is read afresh from MyData at each call of `show`, which the league's window makes when
 * the page is selected or new data arrive. The score determines both the present grade and the
 * next one, and the next one determines the bar and the rewards. The two helpers for pictures and
 * rates do not depend on the page.
 */
import type { LeagueHome as layout } from "#assets/ui/Guild/leagueHome.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { LeagueAward } from "#declarations/guildLeague.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { HPGetGuildFightDataRet } from "#schema/Guild_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { fill } from "../GuildCard.ts";
import { GuildService } from "../GuildService.ts";

/**
 * A state that is not listed here leaves the first line of the description empty.
 */
const stages: Readonly<Record<number, string>> = {
  0: "当前赛程:常规赛未开启",
  1: "当前赛程:常规赛进行中",
};

/**
 * Grade 3 gives "dan_level_3_png". The list of rewards uses the same pictures.
 */
export const gradePicture = (grade: number) => `dan_level_${grade}_png`;

/**
 * Two wins in three matches give "66.7%". Without a match the division would yield NaN, so "0%" is
 * returned.
 */
export const winRate = (won: number, played: number): string =>
  played > 0 ? `${((100 * won) / played).toFixed(1)}%` : "0%";

/** The page with the place of the player's guild in this season. */
export class LeagueHome extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    this.btnRank.on("touchTap", () => openScreen("GuildLeagueRank"), this);
    this.btnBox.on("touchTap", () => openScreen("GuildLeaguegift"), this);
  }

  show(): void {
    const league: HPGetGuildFightDataRet | undefined = MyData.NewGuildGraInfo;
    // The page stays hidden until the league's data have been received.
    this.ui.visible = Boolean(league);
    if (!league) return;
    const { integralValue: score, joinNum, winNum, winingStreak, state } = league;
    // The score may match no grade, and the name and picture are then left empty.
    const grade = GuildService.instance.getGuildIntergralDataByJiFen(score);
    this.gradeTxt.text = grade?.name ?? "";
    this.gradePic.url = grade ? gradePicture(grade.id) : "";
    this.descTxt.text = [
      stages[state] ?? "",
      "开启时间:每周一,三,五中午12点开启，晚8点结束",
      "结算奖励:赛季结束时将通过邮件发放奖励",
    ].join("\n");
    // Falls back on the name in the player's own data while the guild's data are missing.
    this.guildTxt.text = MyData.myUnionInfo?.name ?? MyData.user.unionName ?? "";
    this.rateTxt.text = `常规赛胜率:${winRate(winNum, joinNum)}`;
    this.scoreTxt.text = `当前积分:${score}`;
    this.streakTxt.text = `最大连胜:${winingStreak}`;
    this.showNext(score);
  }

  private showNext(score: number): void {
    const next = GuildService.instance.getNextIntergralDataByJiFen(score);
    this.rewardTxt.text = next ? "赛季首达获以下奖励" : "赛季已结束";
    // The bar runs up to the least score of the next grade: with 1200 points and a grade from
    // 1500, it stands at 1200 of 1500.
    if (next) Object.assign(this.scoreBar, { max: next.minIntegral, value: score });
    else fill(this.scoreBar, "");
    const awards = JsonTableMgr.getList(ConfigType.guildGradingAward) ?? [];
    // Only the reward for reaching the next grade for the first time is shown. Both conditions are
    // needed, since the table holds other types of award for the grades too.
    const award = awards.find(({ type, grading }) => type === LeagueAward.firstReach && grading === next?.id);
    this.rewardList.data = readDropText(award?.award);
  }
}
