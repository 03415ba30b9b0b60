/*
 * Lists the rewards by range of places and shows the player's own reward below its own heading
 * data. The ranges come from a table, with an extra one for the lucky places put in front. The
 * player's place comes from the ranking held by TrialService, and the range that contains it
 * decides the own reward.
 */
import type {
  YinglingFightRewardItemRender as rowLayout,
  YinglingFightRewardView as layout,
} from "#assets/ui/YinglingFight/ranking.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TrialService } from "../trials/TrialService.ts";
import { luckyMedal, medalOf, showOwnPlace } from "./places.ts";

/** A range of places with the same reward. The lucky places have the number 0. */
interface Band {
  /**
   * Both ends belong to the range.
   */
  rankMin: number;
  rankMax: number;
  drop: number;
}

class YinglingFightRewardItemRender extends cellOf<typeof rowLayout, Band>() {
  protected override createChildren(): void {
    this.reardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { rankMin, rankMax, drop } = this.data;
    // A rankMax of 0 marks the lucky places, which have a medal of their own. Other ranges look up
    // their medal by their last place.
    const medal = rankMax ? medalOf(rankMax) : luckyMedal;
    this.pages.isLoader = medal ? "medal" : "number";
    this.pages.isLucky = rankMax ? "no" : "yes";
    this.rankLoader.url = medal;
    // A range from 3 to 3 is written as "3", one from 4 to 10 as "4-10".
    this.rankTxt.text = rankMin === rankMax ? String(rankMax) : `${rankMin}-${rankMax}`;
    this.reardList.data = ItemMgr.getItemDataListByDropID(drop);
  }
}

/** Lists the rewards for the places in the ranking of the day. */
export class YinglingFightRewardView extends windowOf<typeof layout>(
  "YinglingFight/YinglingFightRewardView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = YinglingFightRewardItemRender;
    this.myRewardList.itemRenderer = ShowItemRender;
  }

  protected override commitProperties(): void {
    const place = TrialService.ins.yinglingHurtRank?.SelfRank ?? 0;
    const bands: readonly Band[] = JsonTableMgr.getList(ConfigType.heroicRankingReward) ?? [];
    // The config table must have a row here, while a missing reward table just gives an empty
    // list.
    const { luckyDrop } = JsonTableMgr.getList(ConfigType.heroicConfig)![0]!;
    this.rewardList.data = [{ rankMin: 0, rankMax: 0, drop: luckyDrop }, ...bands];
    // The search leaves out the lucky range. A player without a place has 0, which would otherwise
    // match its 0 to 0.
    const own = bands.find(({ rankMin, rankMax }) => rankMin <= place && place <= rankMax);
    this.myRewardList.data = own ? ItemMgr.getItemDataListByDropID(own.drop) : [];
    // A place outside the ranges is passed on as 0, the same as no place.
    showOwnPlace(this, own ? place : 0);
  }
}
register("YinglingFightRewardView", YinglingFightRewardView);
