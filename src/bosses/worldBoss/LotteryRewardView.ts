/*
 * Shows the lottery prizes in a dialog, with each prize marked as reached or still locked. The
 * list is drawn at once with a count of 0 and a second time when the reply to askForWinners()
 * brings the real number of challenges. That number is copied into each Prize, so a cell can
 * settle its own state without asking the window.
 */
import type {
  LotteryRewardItem as cellLayout,
  LotteryRewardView as layout,
} from "#assets/ui/Lottery/LotteryMainView.ts";
import { places } from "#assets/ui/Lottery/LotteryMainView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { askForWinners } from "./LotteryMainView.ts";

interface Prize {
  row: TableRow<"assaultLottery">;
  /** How many challenges there were on the whole server. */
  challenges: number;
}

class LotteryRewardItem extends cellOf<typeof cellLayout, Prize>() {
  protected override createChildren(): void {
    this.list1.itemRenderer = this.list2.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { row, challenges } = this.data;
    // A row id without an entry in places falls back to the page "none".
    this.pages.c1 = places[row.id] ?? "none";
    this.rankText.text = String(row.id);
    this.pages.cStatus = challenges > row.time ? "reached" : "locked";
    this.lblTimes.setVar("times", row.time);
    this.list1.data = readDropText(row.drop);
    this.list2.data = readDropText(row.drop2);
  }
}

/** Lists the prizes of the lottery. */
export class LotteryRewardView extends windowOf<typeof layout>("Lottery/LotteryRewardView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = LotteryRewardItem;
  }

  override onLoad(): void {
    this.showPrizes(0);
    // The reply can arrive after the window has been closed. The check of the stage then drops it,
    // so that nothing is drawn into a window that is no longer shown.
    askForWinners(({ fightAmountTimes }) => this.stage && this.showPrizes(fightAmountTimes));
  }

  private showPrizes(challenges: number): void {
    this.countTxt.text = lang(1228, challenges);
    const rows = JsonTableMgr.getList(ConfigType.assaultLottery) ?? [];
    this.list.data = rows.map((row): Prize => ({ row, challenges }));
  }
}
register("LotteryRewardView", LotteryRewardView);
