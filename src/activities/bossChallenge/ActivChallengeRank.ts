/*
 * A dialog asks the server for the ranking of the boss challenge and lists the first places with
 * their points and rewards. The player's own row is filled separately and stays hidden until the
 * answer arrives. The rewards depend on the stage of the current challenge, so without a challenge
 * the dialog reports that the activity is closed and closes itself.
 */
import type { ActivChallengeRank as layout } from "#assets/ui/ActivityGroup/bossChallenge.ts";
import { ChallengeAward } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { type Prized, PrizedPlace } from "#home/cells/PrizedPlace.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPProfRankingListRet } from "#schema/ProfRank_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ofStage, presentChallenge } from "./stage.ts";

/** The id of the ranking, and the number of visible places. */
const [ranking, places] = [52, 20];

/** The ranking by points in the boss challenge, and the rewards for the places. */
export class ActivChallengeRank extends windowOf<typeof layout, "myRankItem">(
  "ActivityGroup/ActivChallengeRank",
  "DIALOG",
) {
  myRankItem = onChild(PrizedPlace);

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = PrizedPlace;
  }

  override onLoad(): void {
    this.myRankItem.ui.visible = false;
    if (!presentChallenge()) {
      TipsViewSystem.show("活动已关闭");
      return this.close();
    }
    // An answer that arrives when the dialog is no longer on the stage is dropped.
    net.getRank(ranking, ({ params }) => this.stage && this.updateRank(params), this);
  }

  private getRewardByRank(rank: number): Prized["prize"] {
    const bands = ofStage("activity402Award", presentChallenge()!.stageId);
    // A band reaches up to its params, and the first that fits wins, so the bands must be in
    // ascending order: with limits 1, 3 and 10, rank 2 gets the second band.
    const isOf = ({ type, params }: (typeof bands)[0]) => type === ChallengeAward.rank && rank <= params;
    // Rank 0 means no place; without this test it would fall into the first band.
    return rank > 0 ? readDropText(bands.find(isOf)?.award) : [];
  }

  /**
   * A missing rank or score counts as 0, so an unplaced player still gets a row, but without a
   * prize.
   */
  private updateRank({ RankInfo, SelfRank = 0, selfScore = 0 }: HPProfRankingListRet): void {
    const rows = RankInfo.slice(0, places);
    this.pages.isEmpty = rows.length ? "no" : "yes";
    this.list.data = rows.map((player): Prized => ({
      player,
      value: `积分：${player.FightValue}`,
      prize: this.getRewardByRank(player.Rank),
    }));
    const { id, nickname, level, head, picframeID } = MyData.user;
    this.myRankItem.ui.visible = true;
    // The player may be outside the listed places, so his row is put together from his own data
    // and the rank and score of the answer.
    this.myRankItem.data = {
      player: { Rank: SelfRank!, Name: nickname, PlayerId: id, Level: level, head, picframe: picframeID },
      value: `积分：${selfScore}`,
      prize: this.getRewardByRank(SelfRank!),
      isOwn: true,
    };
  }
}
register("ActivChallengeRank", ActivChallengeRank);
