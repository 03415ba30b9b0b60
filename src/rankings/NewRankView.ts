/*
 * Shows one ranking, whichever type it is handed. Two events bring the type and then the rows;
 * each is kept in a field, and `commitProperties` draws title and list from both.
 */
import type { NewRankView as layout } from "#assets/ui/RankView/NewRankView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { HPProfRankingListRet, RankItemInfo } from "#schema/ProfRank_proto.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { NewRankItem } from "./NewRankItem.ts";
import { RankServices } from "./RankServices.ts";
import { showRanking } from "./showRanking.ts";

/** The window of a ranking. `RankServices` opens it and passes the data. */
export class NewRankView extends windowOf<typeof layout>("RankView/NewRankView", "DIALOG") {
  private ranktypedata = 0;
  private ranked: readonly RankItemInfo[] = [];

  constructor() {
    super();
    // The data arrives before the window is shown.
    EventMgr.addEventListener("NewRakviewInitType", this.setType, this);
    EventMgr.addEventListener("NewRakviewInitData", this.setRanking, this);
  }

  private setType({ params }: Event<number | string>): void {
    // The event may carry the type as text, while the table lookup compares with `===`.
    this.ranktypedata = Number(params);
  }

  private setRanking({ params }: Event<HPProfRankingListRet>): void {
    this.ranked = params.RankInfo;
    // Only the rows ask for a redraw. `RankServices` sends the type just before them, so the title
    // and the scores are drawn with the matching type.
    this.invalidateProperties();
  }

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = NewRankItem;
  }

  override onLoad(): void {
    // An answer about worship can change how many are left, so the red dots are worked out again.
    this.on(GameEvent.worshipDataResult, () => RankServices.checkRankRed());
  }

  protected override commitProperties(): void {
    this.frame.title.text = RankServices.rowOf(this.ranktypedata)?.name ?? "";
    showRanking(this, this.ranktypedata, this.ranked);
  }
}
register("NewRankView", NewRankView);
