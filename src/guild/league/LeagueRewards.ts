/*
 * Builds the two pages of season rewards from one award table, whose rows are told apart by their
 * type. The page of the grades is filled once on creation, and each row looks up its grade's name
 * and least score in a second table. The page of the places first gathers the groups of grades
 * that occur in the table, then shows the places of one group at a time. A group is chosen by a
 * tap or by the league's window.
 */
import type {
  GradeRewards as gradesLayout,
  LeagueRankRender as gradeLayout,
  PlaceRewards as placesLayout,
} from "#assets/ui/Guild/leagueRewards.ts";
import type { GuildGradingAwardRow } from "#assets/tables/guildGradingAward.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { LeagueAward } from "#declarations/guildLeague.ts";
import { PlaceReward, type RewardedPlaces } from "#home/cells/PlaceReward.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { gradePicture } from "./LeagueHome.ts";

/**
 * Gives an empty list if the table has no rows of the type, so callers can map and filter at once.
 */
const awards = (type: LeagueAward): readonly GuildGradingAwardRow[] =>
  JsonTableMgr.getTypeList(ConfigType.guildGradingAward, "type", type) ?? [];

class LeagueRankRender extends cellOf<typeof gradeLayout, GuildGradingAwardRow>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { grading, award } = this.data;
    // The award row holds only the key of its grade. If the grade is not found, the name is empty
    // and the score 0.
    const grade = JsonTableMgr.getByKey(ConfigType.guildGradingIntegral, grading);
    this.gradePic.url = gradePicture(grading);
    this.nameTxt.text = grade?.name ?? "";
    this.scoreTxt.setVar("value", grade?.minIntegral ?? 0);
    this.rewardList.data = readDropText(award);
  }
}

/** Lists the rewards of the grades at the end of the season. */
export class GradeRewards extends renderOf<typeof gradesLayout>() {
  protected override createChildren(): void {
    this.gradeList.itemRenderer = LeagueRankRender;
    // Set once, as the rows come from a table and not from the state of the guild.
    this.gradeList.data = awards(LeagueAward.grade);
  }
}

/** Reads the places of a table row, like "3" or "4_10". */
function placesOf({ params, award }: GuildGradingAwardRow): RewardedPlaces {
  // "4_10" gives 4 and 10. "3" has no second part, so the default makes it the range from 3 to 3.
  const [rankMin, rankMax = rankMin] = params.split("_").map(Number);
  return { rankMin: rankMin!, rankMax: rankMax!, drop: readDropText(award) };
}

/** Lists the rewards for the places within a guild. They depend on the guild's grade. */
export class PlaceRewards extends renderOf<typeof placesLayout>() {
  /**
   * The position in this array is the index that `show` takes, so the order must stay that of the
   * list of groups.
   */
  private groups: readonly { title: string; group: number }[] = [];

  protected override createChildren(): void {
    // Several rows share a grading, one for each range of places. The map keeps one entry for
    // each, in the order of first appearance and with the name from its last row.
    const names = new Map(awards(LeagueAward.place).map(({ grading, name }) => [grading, name]));
    this.groups = [...names].map(([group, title]) => ({ group, title }));
    this.groupList.itemRenderer = GListLabelRender;
    this.groupList.data = this.groups;
    this.groupList.on("itemTap", ({ data }) => this.show(data.index), this);
    this.placeList.itemRenderer = PlaceReward;
    // Comes last, because it needs the groups and both lists ready.
    this.show(0);
  }

  /** Shows a group of grades. Index 0 is the highest group. */
  show(index: number): void {
    // Set here as well as by a tap, since a call from outside must move the selection too.
    this.groupList.selectedIndex = index;
    const group = this.groups[index]?.group;
    // An index without a group leaves `group` undefined, and the list is then empty.
    this.placeList.data = awards(LeagueAward.place)
      .filter(({ grading }) => grading === group)
      .map(placesOf);
    this.placeList.scrollToItem(0);
  }
}
