/*
 * Shows a window with two pages, the ranking and the rewards by place, each with a separate row
 * for the player. Loading the window requests the ranking; the reply fills the list and the
 * player's row and leaves the player's place in ownRank. The rewards page then works from the
 * table awardBase and that stored place, without a request of its own. Both row renderers accept
 * two shapes of data and recognise the player's row by an extra key, `isOwn` or `place`.
 */
import type { AwardBaseRow } from "#assets/tables/awardBase.ts";
import type { VacantBandItem, VacantRankItem, VacantRankView as layout } from "#assets/ui/Vacant/ranking.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { RankType } from "#declarations/social.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPProfRankingListRet, RankItemInfo } from "#schema/ProfRank_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/**
 * Rows of awardBase with type 28 are the bands of this ranking. A reply of 21 rows loses its last
 * one, while one of 20 or fewer is kept whole.
 */
const [bandType, shown] = [28, 20];

/** The data of the player's own row. All other rows get a full record. */
interface OwnPlace {
  Rank: number;
  FightValue: number;
  isOwn: true;
}

/**
 * Ordered by place, so place 1 is at index 0. Place 4 runs past the end and gets "other".
 */
const pages = ["first", "second", "third"] as const;
/** The page for a place in the ranking: a medal, a number, or "none" for a player who is not ranked. */
const pageOf = (place: number) => (place <= 0 ? "none" : (pages[place - 1] ?? "other"));

/** One row of the ranking. */
export class VacantRankListRender extends cellOf<typeof VacantRankItem, RankItemInfo | OwnPlace, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const isOwn = "isOwn" in data;
    const { nickname, id, head, level, picframeID } = MyData.user;
    // The player's own row carries just place and score, so name and face come from MyData and are
    // renamed to the fields of a full record.
    const player = isOwn ? { Name: nickname, PlayerId: id, head, Level: level, picframe: picframeID } : data;
    this.pages.color = isOwn ? "own" : "other";
    this.pages.rank = pageOf(data.Rank);
    this.rankText.text = String(data.Rank);
    this.nameText.text = player.Name;
    this.scoreText.text = String(data.FightValue);
    this.face.setData({ head: player.head ?? 0, level: player.Level, picframeID: player.picframe });
    this.face.setHead(player.head ?? 0, true, player.PlayerId, player.Name);
  }
}

const bands = (): AwardBaseRow[] =>
  (JsonTableMgr.getList(ConfigType.awardBase) ?? []).filter(({ type }) => type === bandType);

/** The reward for a range of places. The player's own row gets the place instead. */
export class VacantRewardListRender extends cellOf<
  typeof VacantBandItem,
  AwardBaseRow | { place: number }
>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const isOwn = "place" in data;
    // `params` holds the last place of a band, and the first match wins, so the bands must be
    // sorted by it. With bands ending at 3 and 10, place 5 gets the second. An unranked player, or
    // one beyond the last band, gets no band: `last` becomes 0 and the reward list stays empty.
    const band = isOwn ? data.place > 0 && bands().find(({ params }) => data.place <= Number(params)) : data;
    const last = band ? Number(band.params) : 0;
    this.pages.color = isOwn ? "own" : "other";
    this.pages.rank = pageOf(last);
    if (last <= pages.length) this.rankText.text = String(last);
    else this.rankText.text = isOwn ? String(data.place) : `${this.firstOf(data)}-${last}`;
    this.rewardList.data = band ? readDropText(band.awards) : [];
  }

  /**
   * A band stores just its end, so its start is one more than the end of the row with the previous
   * id: after a band ending at 10 comes 11. This needs consecutive ids in the order of places.
   * Without a previous row the band starts at 1.
   */
  private firstOf({ id }: AwardBaseRow): number {
    return Number(JsonTableMgr.getByKey(ConfigType.awardBase, id - 1)?.params ?? 0) + 1;
  }
}

/** The ranking of the endless tower and its rewards. */
export class VacantRankView extends windowOf<typeof layout, "myRankItem" | "myRewardItem">(
  "Vacant/VacantRankView",
  "DIALOG",
) {
  myRankItem = onChild(VacantRankListRender);
  myRewardItem = onChild(VacantRewardListRender);
  /**
   * Stays 0 until the ranking arrives, so the rewards page shows the player as unranked before
   * that.
   */
  private ownRank = 0;

  override onLoad(): void {
    this.rankList.itemRenderer = VacantRankListRender;
    this.rewardList.itemRenderer = VacantRewardListRender;
    this.addClickListener(this.btnRank, this.loadRanking);
    this.addClickListener(this.btnReward, this.showRewards);
    this.pages.page = "ranking";
    this.loadRanking();
  }

  private loadRanking(): void {
    net.getRank(RankType.RANK_TYPE_VACANT_1, this.showRanking, this);
  }

  private showRanking({ params }: { params: HPProfRankingListRet }): void {
    // The reply can arrive after the window has been closed.
    if (!this.stage) return;
    const { RankInfo, SelfRank, selfScore } = params;
    // The server appends the player's own row to the ranking.
    this.rankList.data = RankInfo.length > shown ? RankInfo.slice(0, -1) : RankInfo;
    this.imgNull.visible = !RankInfo.length;
    this.ownRank = SelfRank;
    this.myRankItem.data = { Rank: SelfRank, FightValue: selfScore, isOwn: true };
  }

  private showRewards(): void {
    // The picture for an empty list belongs to the ranking, whose next reply sets it again.
    this.imgNull.visible = false;
    this.rewardList.data = bands();
    this.myRewardItem.data = { place: this.ownRank };
  }
}
register("VacantRankView", VacantRankView);
