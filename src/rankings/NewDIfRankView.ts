/*
 * Shows a hub of rankings on two pages, with a row for each type and its first player. Opening it
 * requests the first players, and the event `initRankData` brings the records that are kept in
 * `firsts`. That event, a switch of the page and changes to rewards, worship or red dots all lead
 * to commitProperties, which fills only the list of the current page.
 */
import type { NewDIfRankView as layout } from "#assets/ui/RankView/NewDIfRankView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type HubRow, NewRankDifItem, RankDifRankItem } from "./hubRows.ts";
import { RankServices } from "./RankServices.ts";
import { showFirst } from "./showFirst.ts";

/** The ranking of all heroes. Its first player is shown together with those of the main rankings. */
const bestHero = 21;

/** Lists all rankings: the first players of the main ones, and the owners of the best hero in each camp. */
export class NewDIfRankView extends windowOf<typeof layout, "face">("RankView/NewDIfRankView", "DIALOG") {
  face = onChild(FacePanel);
  /**
   * Until the records arrive this is empty, and the rows are drawn without first players.
   */
  private firsts: readonly RankItemInfo[] = [];

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = NewRankDifItem;
    this.campList.itemRenderer = RankDifRankItem;
    // Only the list of the current page is filled, so a switch has to cause a redraw, or the other
    // page would show old rows or none.
    this.ui!.getController("type")!.on("changed", () => this.invalidateProperties(), this);
  }

  override onLoad(): void {
    this.on("initRankData", this.setFirsts);
    this.on("SHOWKINGRANK", () => (this.pages.type = "camps"));
    for (const change of [
      GameEvent.REFRESH_RANKREWARD,
      GameEvent.worshipDataResult,
      GameEvent.NEWREDINFOUPDATE,
    ])
      this.on(change, this.invalidateProperties);
    // The request comes after the listeners, so that its answer cannot arrive before anyone
    // listens.
    net.getRankFirstData();
  }

  override addRed(): void {
    RedMgr.register("V_RANK_1", this.btn1, this);
    RedMgr.register("V_RANK_2", this.btn2, this);
  }

  private setFirsts({ params }: Event<RankItemInfo[]>): void {
    this.firsts = params;
    this.invalidateProperties();
  }

  private rowsOf(page: number): HubRow[] {
    // A type without a record still gets its row, with `first` undefined, so the number of rows
    // depends only on typesOn.
    return RankServices.typesOn(page).map((type) => ({ type, first: this.firstOf(type) }));
  }

  private firstOf(type: number): RankItemInfo | undefined {
    // The records are matched by their type, so their order does not matter.
    return this.firsts.find(({ rankType }) => rankType === type);
  }

  protected override commitProperties(): void {
    // Mind the two ways of counting: the records page is 0 here but 1 for rowsOf, and the other
    // page is 1 here but 2 there.
    RankServices.rankType = this.pages.type === "records" ? 0 : 1;
    RankServices.checkRankRed();
    if (this.pages.type === "records") {
      this.rankList.data = this.rowsOf(1);
      // The panel for the best hero is filled only on the other page, so the records page is
      // finished here.
      return;
    }
    this.campList.data = this.rowsOf(2);
    const { face, wenhao, nameTxt: name, countTxt: score } = this;
    showFirst({ face, wenhao, name, score }, this.firstOf(bestHero));
  }
}
register("NewDIfRankView", NewDIfRankView);
