/*
 * Draws the rows of the window with all rankings: one kind for the main rankings, one for the
 * camps. Both show the first player and mark a reward that can be taken, and both open the full
 * ranking on a tap. The main rows go through `RankServices` or open the friends' window, while the
 * camp rows fetch the list themselves and pass it to their window.
 */
import type {
  NewRankDifItem as recordLayout,
  RankDifRankItem as campLayout,
} from "#assets/ui/RankView/NewDIfRankView.ts";
import { RankType } from "#declarations/social.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { R } from "#shell/ui/R.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { campOf, openRewards } from "./KingRankData.ts";
import { friendRanking, RankServices } from "./RankServices.ts";
import { showRewardBox } from "./rewardBox.ts";
import { showFirst } from "./showFirst.ts";

/** A ranking with its first player. */
export interface HubRow {
  type: number;
  /**
   * Absent when there is no first player to show; `showFirst` is then called with undefined.
   */
  first?: RankItemInfo;
}

/**
 * The number of background pictures, which are numbered from 1.
 */
const grounds = 5;

/** One of the main rankings, with the box for the rewards of its targets. */
export class NewRankDifItem extends cellOf<typeof recordLayout, HubRow | null, "face" | "chest">() {
  face = onChild(FacePanel);
  chest = onChild(DBGraphRender);

  protected override createChildren(): void {
    this.rewardBtn.on("touchTap", this.openRewards, this);
    this.ui.on("touchTap", this.open, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, first } = this.data;
    // The backgrounds repeat down the list: index 4 gives 5, index 5 gives 1 again, index 7 gives
    // 3.
    const ground = (this.index % grounds) + 1;
    this.back.url = `ui://RankView/rankitemback_${ground}`;
    this.titleBack.url = `ui://RankView/rankItemtitlebg_${ground}`;
    this.title.text = RankServices.rowOf(type)?.name ?? "";
    this.pages.friend = type === friendRanking ? "yes" : "no";
    this.pages.type = type === RankType.RANK_TYPE_BATTLEPOWER ? "power" : "other";
    const { face, wenhao, nameText: name, powerText: score } = this;
    showFirst({ face, wenhao, name, score }, first);
    showRewardBox(this.rewardBtn, this.chest, RankServices.isWaiting(type));
    // The dot of the ranking by power follows the worships left, a value that
    // `RankServices.checkRankRed` sets. Rewards are shown by the box instead.
    RedMgr.register(type === RankType.RANK_TYPE_BATTLEPOWER ? "V_RANKWORSHIP" : "", this.ui, this);
  }

  private openRewards(event: EngineEvent): void {
    // The button lies in the row, which listens for taps too. If the tap went on, it would also
    // open the ranking.
    event.stop();
    openRewards(this.data!.type);
  }

  private open(): void {
    const { type } = this.data!;
    // The list of friends does not come from the game's server, so no ranking is requested before
    // the window opens.
    if (type === friendRanking) openScreen("OpenDataRankView");
    else
      RankServices.openIn(
        type === RankType.RANK_TYPE_BATTLEPOWER ? "NewRankWarshipView" : "NewRankView",
        type,
      );
  }
}

/** The ranking of a camp's heroes. */
export class RankDifRankItem extends cellOf<typeof campLayout, HubRow | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, first } = this.data;
    this.campIcon.url = R.getCardRaceBigIconURL(campOf(type)) ?? "";
    const { face, wenhao, nameText: name, powerText: score } = this;
    showFirst({ face, wenhao, name, score }, first);
    // Rankings 17 and 19 are claimed under one number, so a reward of either lights both rows.
    this.imgRed.visible = RankServices.isWaiting(type);
  }

  private open(): void {
    const { type } = this.data!;
    // The window gets its whole list as it opens, so it opens only once the answer is here, and
    // `ifStillHere` guards against a late one. The fields are renamed to what `KingEachRankView`
    // takes.
    net.getRank(
      type,
      ifStillHere(({ params: { RankInfo: list, SelfRank: myRank, selfScore: myScore } }) =>
        openScreen("KingEachRankView", { type, list, myRank, myScore }),
      ),
    );
  }
}
