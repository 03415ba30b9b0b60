import type {
  MarketChest as chestLayout,
  MarketNews as newsLayout,
  MarketPrize as prizeLayout,
} from "#assets/ui/QuarterBoxView/QuarterBoxView.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { type Chest, ChestState, type Prize } from "./market.ts";
import { WishingwellData } from "./WishingwellData.ts";

/** A prize, and its chance if the player wants to see it. */
export class ItemListRender extends cellOf<typeof prizeLayout, Prize, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.item.data = data;
    this.item.ui.grayed = !data.enable;
    const { isShowRate } = WishingwellData.inst();
    this.rate.text = isShowRate ? `${(100 * data.rate).toFixed(2)}%` : "";
    this.ratePlate.visible = isShowRate;
  }
}

/** The pictures of the boxes by their places. The picture of an open box has the next number. */
const pictures = [5, 5, 7, 7, 9, 9];
const pictureOf = ({ index, state }: Chest) =>
  `ui_icon_baoxiang1_${String((pictures[index] ?? 5) + Number(state === ChestState.taken)).padStart(3, "0")}`;

/** A box for the points of the draws. Until it can be opened, a tap shows its contents. */
export class QuarterBoxRewardItemRender extends cellOf<typeof chestLayout, Chest>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { points, proMax, state } = this.data;
    this.icon.url = `ui://common/${pictureOf(this.data)}`;
    this.title.text = `${Math.min(points, proMax)}/${proMax}`;
    this.pages.state = state === ChestState.ready ? "ready" : state === ChestState.taken ? "taken" : "locked";
  }

  private open(): void {
    const { type, state, rewardId, rewards } = this.data!;
    if (state === ChestState.ready) net.blackMarketGetBox(type, rewardId);
    else openScreen(WindowType.BoxTipView, rewards);
  }
}

/** A line of the news. */
export const TxtListRender = plainCell<typeof newsLayout>()((line: string) => ({ title: line }));
