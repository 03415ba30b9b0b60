/*
 * Shows the arena's ranking with a podium for the first three places and a line for the player.
 * `refresh` only sends the request, and `show` fills the list when the reply arrives. It then asks
 * for the state of the worship, after which the podium and the buttons are drawn. Giving worship
 * requests the ranking again, so the same path brings the new counts to the screen.
 */
import type { ArenaRankItem as itemLayout, RankingPage as layout } from "#assets/ui/ArenaView/ranking.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { redNewType } from "#declarations/activities.ts";
import type { ArenaChallengeData } from "#declarations/ArenaChallengeData.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { Podium } from "#home/worship/Podium.ts";
import { Worship, WorshipRanking } from "#home/worship/Worship.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { HPArenaRankingListRet } from "#schema/Arena_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ArenaService } from "./ArenaService.ts";
import { challengeData } from "./challengeData.ts";

/** Kept when the page closes, so that the buttons are right at once when it opens again. */
const worship = new Worship(WorshipRanking.arena);

/**
 * Used by the rows and the podium alike. The new ranking is requested in the callback, so that it
 * can include the worship just given.
 */
const worshipPlayer = (player: number) => worship.give(player, () => ArenaService.ins.sendGetArenaRank());

/** A row of the ranking. */
class ArenaRankItem extends cellOf<typeof itemLayout, ArenaChallengeData, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.worshipBtn.on("touchTap", () => worshipPlayer(this.data!.m_nPlayerID), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, m_nPlayerID, m_strNickname, m_nHead, m_nPicframeID, m_nLevel } = this.data;
    // Places beyond the last page share that page. With four pages, place 2 takes index 1, and
    // place 9 takes index 3.
    this.pages.rank = rankPages[Math.min(rank, rankPages.length) - 1];
    this.rankText.text = String(rank);
    this.face.setLevel(m_nLevel);
    this.face.setFaceKuang(m_nPicframeID);
    this.face.setHead(m_nHead, true, m_nPlayerID, m_strNickname);
    this.nameTxt.text = m_strNickname;
    this.powerTxt.setVar("value", this.data.m_nBattlePower);
    this.scoreTxt.setVar("value", this.data.m_nScore);
    this.worshipTxt.setVar("value", this.data.beWorship ?? 0);
    this.pages.own = m_nPlayerID === MyData.user.id ? "yes" : "no";
    worship.showOn(this.worshipBtn, m_nPlayerID);
  }
}

/** The page with the ranking. The player can worship its leaders. */
export class RankingPage extends renderOf<typeof layout, "podium" | "ownLine">() {
  podium = onChild(Podium);
  /**
   * The same class as the rows, but outside the list, so its data is set directly in `show`.
   */
  ownLine = onChild(ArenaRankItem);
  private players: ArenaChallengeData[] = [];

  protected override createChildren(): void {
    this.rankList.itemRenderer = ArenaRankItem;
    this.podium.onWorship = worshipPlayer;
  }

  refresh(): void {
    ArenaService.ins.sendGetArenaRank();
  }

  show({ Self, RankInfo }: HPArenaRankingListRet): void {
    const { user } = MyData;
    this.players = ArenaService.ins.getArenaRankList(RankInfo).map(challengeData);
    this.rankList.data = this.players;
    // The place, the score and the worship come from the server's entry. The fields after the
    // spread replace its values with the player's own data from MyData.
    this.ownLine.data = {
      ...challengeData(Self),
      m_nPlayerID: user.id,
      m_strNickname: user.nickname,
      m_nHead: user.head,
      m_nLevel: user.level,
      m_nBattlePower: user.battlePower,
    };
    // `players` must be set before this, because the callback picks the winners from it.
    worship.ask(() => this.showWorship());
  }

  private showWorship(): void {
    // Winners are found by place and not by index. If nobody holds place 2, that step gets
    // undefined and the third winner keeps his own step.
    const winners = [1, 2, 3].map((place) => this.players.find(({ rank }) => rank === place));
    this.podium.show(
      winners.map((winner) => winner && { id: winner.m_nPlayerID, name: winner.m_strNickname }),
      worship,
    );
    // The rows were first drawn before the answer about the worship, so their buttons are drawn
    // again.
    this.rankList.invalidateData();
    // The dot stays while the player has worship left to give. After that the flag must be deleted
    // first, because `getArmyDianZanRed` works out the dot from it.
    if (worship.left) return;
    delete MyData.redInfoNew[redNewType.armyFightDianZan];
    ArenaService.ins.getArmyDianZanRed();
  }
}
