/*
 * Turns a boss's number into two reward lists. The number arrives as the window's data,
 * bossNumbered finds the row, and from it come the items for an attack and the bands of ranks,
 * which are drawn one band per row.
 */
import type {
  AdventureRankingAwardItemRender as cellLayout,
  AdventureRankingAwardView as layout,
} from "#assets/ui/Guild/GuildAdventureView.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type Band, bandsOf, bossNumbered } from "./bosses.ts";

class AdventureRankingAwardItemRender extends cellOf<typeof cellLayout, Band>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { first, last, items } = this.data;
    // Bands beyond the last entry of rankPages share that entry. With 4 pages, the row at index 6
    // uses index 3.
    this.pages.rank = rankPages[Math.min(this.index, rankPages.length - 1)]!;
    // A band of a single rank shows one number: 1 to 1 gives "1", while 4 to 10 gives "4-10".
    this.rankText.text = first === last ? String(first) : `${first}-${last}`;
    this.rewardList.data = items;
  }
}

/** Lists the rewards of a boss: for each attack, and for the ranking by damage at the end. */
export class AdventureRankingAwardView extends windowOf<typeof layout>(
  "Guild/AdventureRankingAwardView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.hurtList.itemRenderer = ShowItemRender;
    this.listAward.itemRenderer = AdventureRankingAwardItemRender;
  }

  override onLoad(): void {
    const boss = bossNumbered(this.data);
    this.hurtList.data = readDropText(boss.hurtAward);
    this.listAward.data = bandsOf(boss);
  }
}
register("AdventureRankingAwardView", AdventureRankingAwardView);
