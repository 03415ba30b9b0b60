/*
 * Shows who did the most damage, with the reward for each place, and the player's own rank and
 * score. On loading, the window empties its list and requests the ranking once. The answer fills
 * the list and the player's texts, and each cell finds its reward in the `assaulRank` table.
 */
import type {
  KillRank as layout,
  KillRankItem as cellLayout,
} from "#assets/ui/ActivityWonderfulView/worldBossDialogs.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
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
import { overLength } from "#shell/util/numberTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

class soldKillListRender extends cellOf<typeof cellLayout, RankItemInfo, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.n29.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { Rank, Name, FightValue, PlayerId, Level, head, picframe } = this.data;
    // Places after the last page share that page: with 4 pages, place 9 takes index 3. Ranks have
    // to start at 1, as 0 would lead to the index -1.
    this.pages.rank = rankPages[Math.min(Rank, rankPages.length) - 1]!;
    this.rankText.text = String(Rank);
    this.face.setHead(head, true, PlayerId, Name);
    this.face.setFaceKuang(picframe);
    this.face.setLevel(Level);
    this.nameText.text = Name;
    this.scoreText.setVar("v", overLength(Number(FightValue)));
    // Takes the first band whose upper end reaches the rank, so the table has to be in ascending
    // order. With upper ends of 1, 3 and 10, rank 2 belongs to the second band. A rank after the
    // last band has none.
    const band = JsonTableMgr.getList(ConfigType.assaulRank)?.find(({ rankMax }) => Rank <= rankMax);
    this.n29.data = readDropText(band?.drop);
  }
}

/** The number of rows in the list. The player's own row may follow them. */
const shown = 20;

/** The ranking by damage to today's boss. */
export class KillRank extends windowOf<typeof layout>("ActivityWonderfulView/KillRank", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = soldKillListRender;
  }

  override onLoad(): void {
    this.list.data = [];
    // Set before the answer arrives, so that the page for an empty ranking doesn't appear while
    // the window is still waiting.
    this.pages.c1 = "some";
    net.getRank(RankType.RANK_TYPE_ASSAULT_HURT, ({ params }) => this.showRanking(params));
  }

  private showRanking({ RankInfo, SelfRank, selfScore }: HPProfRankingListRet): void {
    // The answer may arrive after the window was closed, when there is nothing left to fill.
    if (!this.stage) return;
    // If there are more than 20 rows, the last one is the player's own and is cut off: 21 rows
    // become 20. Its content is shown in the texts below anyway.
    this.list.data = RankInfo.length > shown ? RankInfo.slice(0, -1) : RankInfo;
    this.pages.c1 = RankInfo.length ? "some" : "none";
    this.myRankTxt.setVar("v1", SelfRank > 0 ? SelfRank : "未上榜");
    // A negative score is shown as 0.
    this.myScoreTxt.setVar("v1", overLength(Math.max(0, Number(selfScore))));
  }
}
register("KillRank", KillRank);
