/*
 * Lists the rewards for bands of places and shows separately what the player's own place earns.
 * Both parts use the same table and the same cell; the own place is simply a band of one. The
 * place comes from the ranking that the service already holds, so that has to be requested before
 * the window opens. A player whose place is in no band sees a text instead of a reward.
 */
import type { ActivityNonRechargeRewardView as layout } from "#assets/ui/ActivityNonRechargeView/contest.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { PlaceReward, type RewardedPlaces } from "#home/cells/PlaceReward.ts";
import { onChild } from "#kit/renders/binding.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ActivityNonRechargeService } from "./ActivityNonRechargeService.ts";

/** The rewards for the places in a weekly contest. */
export class ActivityNonRechargeRewardView extends windowOf<typeof layout, "myRewardItem">(
  "ActivityNonRechargeView/ActivityNonRechargeRewardView",
  "DIALOG",
) {
  myRewardItem = onChild(PlaceReward);

  override onInit(): void {
    super.onInit();
    this.rankRewardList.itemRenderer = PlaceReward;
    this.myRewardItem.pages.own = "yes";
    this.hintTxt.text = lang(1191);
    this.ownTxt.text = lang(1192);
    this.keepTxt.text = lang(1190);
  }

  override onLoad(): void {
    const ranking = ActivityNonRechargeService.instance.nonRechargeRankData;
    // The table is read only when there is a ranking; otherwise the list stays empty.
    const rows = (ranking && JsonTableMgr.getList(ConfigType.activityLoopTrialRank)) ?? [];
    this.rankRewardList.data = rows.map(({ rankMin, rankMax, drop }) => placesOf(rankMin, rankMax, drop));
    this.rankRewardList.scrollToItem(0);
    // Without a ranking the place counts as 0, the same as for a player without a place.
    this.showOwn(ranking?.m_nMyRank ?? 0);
  }

  /** The reward for the player's present place. */
  getMyNormalRewardData(rank: number): RewardedPlaces | null {
    const rows = JsonTableMgr.getList(ConfigType.activityLoopTrialRank) ?? [];
    // Both ends belong to the band: a row from 4 to 10 matches 4 and 10, but not 11.
    const row = rows.find(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax);
    // The band is narrowed to the player's place, so place 150 reads "150" and not the range of
    // its row, while the drop is still that of the row.
    return row ? placesOf(rank, rank, row.drop) : null;
  }

  private showOwn(rank: number): void {
    const own = this.getMyNormalRewardData(rank);
    this.myRewardItem.data = own;
    // The own reward and its hint appear together, and `noRankTxt` exactly when they do not.
    this.myRewardItem.ui.visible = own !== null;
    this.noRankTxt.visible = own === null;
    this.keepTxt.visible = own !== null;
  }
}

/**
 * Turns the drop id of a row into the items that `PlaceReward` shows. It may stand below the class
 * because it is called only when a window loads.
 */
const placesOf = (rankMin: number, rankMax: number, drop: number): RewardedPlaces => {
  return { rankMin, rankMax, drop: ItemMgr.getItemDataListByDrop(drop) };
};
register("ActivityNonRechargeRewardView", ActivityNonRechargeRewardView);
