/*
 * Shows rewards that open as the whole server buys gifts, each row with a free part and a part for
 * buyers. `draw` pairs each table row with the same info object and a claim function, and the cell
 * works out its look from these. A claim goes through the page, so cells know nothing of requests.
 * Pushed info redraws all rows and sets the red dot again.
 */
import type {
  AllGiftItem as itemLayout,
  AllGiftView as layout,
} from "#assets/ui/ActivityWonderfulView/AllGiftView.ts";
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPActivity212Info } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText, readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

interface Gift {
  row: TableRow<"activity212">;
  info: HPActivity212Info;
  claim(): void;
}

class AllGiftViewItemRender extends cellOf<typeof itemLayout, Gift | null, "freeItem">() {
  freeItem = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.highList.itemRenderer = ShowItemRender;
    // Reads the data at the click, so a cell that has been given another row claims that row's
    // gift.
    this.getBtn.on("touchTap", () => this.data!.claim(), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, param, reward1, reward2 } = this.data.row;
    const { freeAwardIds, highAwardIds, buyNum, isBuy } = this.data.info;
    const isFreeTaken = freeAwardIds.includes(id);
    const isHighTaken = highAwardIds.includes(id);
    // For a player who hasn't bought, the free part alone completes the row. After buying, the
    // high part must be taken too, so a row can go back from taken to open.
    const isAllTaken = isFreeTaken && (!isBuy || isHighTaken);
    this.conditionTxt.text = `全服购买数量达到${param}可领`;
    // Capped so that the bar ends at full: 120 bought for a goal of 100 gives 100 of 100.
    Object.assign(this.progress, { max: param, value: Math.min(buyNum, param) });
    this.freeItem.data = readEntry(reward1);
    this.freeItem.ui.alpha = isFreeTaken ? 0.45 : 1;
    this.highList.data = readDropText(reward2);
    // Dimmed for two reasons: the player has no right to it yet, or has already taken it.
    this.highList.alpha = !isBuy || isHighTaken ? 0.45 : 1;
    // The order matters, because a taken gift has also reached its number and would otherwise show
    // as open.
    this.pages.state = isAllTaken ? "taken" : buyNum >= param ? "open" : "waits";
    this.getBtn.enabled = buyNum >= param;
  }
}

/** Whether the player can still take something from the last gift that was reached. This decides about the red dot. */
function isLastLeft(rows: readonly Gift["row"][], info: HPActivity212Info): boolean {
  // Relies on rows sorted by rising `param`. With goals of 10, 50 and 100 and 60 bought, it finds
  // the one for 50. Below the first goal there is none, and the dot stays dark.
  const last = rows.findLast(({ param }) => param <= info.buyNum)?.id;
  if (!last) return false;
  return !info.freeAwardIds.includes(last) || (info.isBuy === 1 && !info.highAwardIds.includes(last));
}

/** The more gifts the whole server buys, the more rewards all players get. */
export class AllGiftView extends activityPageOf<typeof layout, HPActivity212Info>(
  "ActivityWonderfulView/AllGiftView",
) {
  protected override readonly question = net.GetActivity212Info;

  protected override createChildren(): void {
    this.itemList.itemRenderer = AllGiftViewItemRender;
  }

  override onShow(): void {
    super.onShow();
    // The server pushes its data when someone has bought a gift.
    EventMgr.addEventListener(code.ACTIVITY_212_INFO, () => this.draw(MyData.Activity212info!), this);
  }

  protected override draw(info: HPActivity212Info): void {
    const rows = JsonTableMgr.getList(ConfigType.activity212) ?? [];
    this.lightDot(redNewType.activity212, isLastLeft(rows, info));
    this.hintTxt.setVar("count", info.buyNum);
    this.itemList.data = rows.map((row): Gift => {
      return { row, info, claim: () => this.claim(net.GetActivity212GetAward, row.id) };
    });
  }
}
register("AllGiftView", AllGiftView);
