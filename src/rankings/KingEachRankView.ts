/*
 * Shows one ranking of heroes, with the best hero on top, the places below and the player's own
 * row. The opener passes the type and the list as the window's data. A redraw derives the camp
 * from the type, and from the camp the title, badge, colour and style of the rows. Changed rewards
 * only refresh the reward box and leave the rows alone.
 */
import type { KingEachRankView as layout } from "#assets/ui/KingRank/KingEachRankView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { heroOf, KingEachRankItem, notRanked } from "./KingEachRankItem.ts";
import { campOf, KingRankData, openRewards } from "./KingRankData.ts";
import { RankServices } from "./RankServices.ts";
import { showRewardBox } from "./rewardBox.ts";
import { vacant } from "./showRanking.ts";

/** The number of places that are always shown. */
const places = 20;
/**
 * The camp that campOf gives for type 18. Its rows show the owners instead of the heroes.
 */
const allCamps = 7;
/** The ids of the texts with the camps' names start after this one. */
const campNames = 660;
/** The id of the text for the ranking of all heroes. */
const beyond = 4303;

/**
 * What the opener passes as data. The list has to be in order of rank, because its first entry is
 * shown as the best.
 */
interface Ranking {
  type: number;
  list: readonly RankItemInfo[];
}

type Wrapped = "heroGraph" | "badge" | "chest" | "myRank";

/** The ranking of the heroes of a camp. The owner of the best one is the camp's king. */
export class KingEachRankView extends windowOf<typeof layout, Wrapped>(
  "KingRank/KingEachRankView",
  "DIALOG",
  {
    packages: ["RankView"],
  },
) {
  heroGraph = onChild(HeroGraphRender);
  badge = onChild(UserTitleItem);
  chest = onChild(DBGraphRender);
  myRank = onChild(KingEachRankItem);

  private get ranking(): Ranking {
    // The defaults come first, so a window opened without data shows an empty ranking of type 0
    // instead of failing.
    return { type: 0, list: [], ...this.data };
  }

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = KingEachRankItem;
    // The type is read at the tap and not here, so the button follows the ranking that is shown at
    // that time.
    this.rewardBtn.on("touchTap", () => openRewards(this.ranking.type), this);
  }

  override onLoad(): void {
    for (const change of [GameEvent.KING_RANK_REWARD_UP, GameEvent.REFRESH_RANKREWARD])
      this.on(change, this.showBox);
  }

  protected override commitProperties(): void {
    const { type, list } = this.ranking;
    const camp = campOf(type);
    // The flag is shared by all rows and read when they get their data, so it has to be set before
    // the lists are filled below.
    KingEachRankItem.isOfAll = camp === allCamps;
    // Type 12 is camp 1 and gets text 661, type 19 is camp 6 and gets text 666. A camp of 0 or
    // less has no name and gets the title for all heroes.
    this.frame.title.text = lang(camp > 0 ? campNames + camp : beyond) + lang(4304);
    this.badge.id = JsonTableMgr.getByKey(ConfigType.kingTitle, camp)?.titleid;
    this.tipTxt.color = KingRankData.getChatColor(camp);
    this.showFirst(list[0]);
    // A list of 3 is filled up with 17 nulls, which the rows show as free places. A list of more
    // than 20 is shown in full; without the lower bound of 0 its negative length would throw an
    // error.
    this.rankList.data = [...list, ...Array(Math.max(0, places - list.length)).fill(null)];
    // The player is looked up by nickname, and only in the list that was passed. If he is not in
    // it, he counts as not ranked.
    this.myRank.data = list.find(({ Name }) => Name === MyData.user.nickname) ?? notRanked;
    this.showBox();
  }

  private showFirst(first: RankItemInfo | undefined): void {
    const hero = first && heroOf(first);
    this.wenhao.visible = !hero;
    this.nameTxt.text = first?.Name ?? vacant();
    // A first player can come without a hero if his row's text holds none. His name is still
    // shown, but the figure from an earlier ranking has to go.
    if (!hero) return this.heroGraph.unload();
    this.heroGraph.loadByData2(hero);
    this.heroGraph.setScale(0.7);
    this.heroGraph.setAction("wait");
  }

  private showBox(): void {
    const { type } = this.ranking;
    const isWaiting = RankServices.isWaiting(type) || RedMgr.getTips(`V_KING_RANK_${type}`);
    showRewardBox(this.rewardBtn, this.chest, isWaiting);
  }
}
register("KingEachRankView", KingEachRankView);
