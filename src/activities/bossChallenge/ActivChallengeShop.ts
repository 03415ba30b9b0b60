/*
 * A page lists the goods of the current stage, each joined with the number that the player has
 * already bought. A cell derives the remaining stock and the price from this, and on a tap sends
 * the purchase if the player can afford it. The cell does not change its own stock; the page is
 * redrawn when the activity's update event arrives.
 */
import type { ActivChallengeShop as layout, ChallengeOffer } from "#assets/ui/ActivityGroup/challengeShop.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { MoneyCostButton } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { ActivityGroupService } from "../draws/ActivityGroupService.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { askChallenge, type Challenge, ofStage, presentChallenge } from "./stage.ts";

/** Goods for tokens, and how often the player has bought them. */
interface Offer {
  /**
   * How many the player has bought so far, not how many are left.
   */
  num: number;
  data: TableRow<"activity402Shop">;
}

class ActivChallengeExchangeItemRender extends cellOf<
  typeof ChallengeOffer,
  Offer | null,
  "item" | "btnBuy"
>() {
  item = onChild(ShowItemRender);
  btnBuy = onChild(MoneyCostButton);

  protected override createChildren(): void {
    this.btnBuy.ui.on("touchTap", this.exchange, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { num, data } = this.data;
    // With a limit of 5 and 2 bought, 3 are left.
    const left = data.limitNum - num;
    const [cost] = readDropText(data.cost);
    // Only the first entry of the award is shown, just as only the first entry of the cost is
    // charged above.
    [this.item.data] = readDropText(data.award);
    this.leftTxt.text = `剩余：${left}`;
    this.btnBuy.setItemData([cost!.type, cost!.itemID, cost!.count]);
    this.btnBuy.ui.grayed = left <= 0;
    // Being untouchable is what prevents buying a sold-out offer, since exchange checks only the
    // money.
    this.btnBuy.ui.touchable = left > 0;
    this.pages.stock = left > 0 ? "left" : "gone";
  }

  private exchange(): void {
    const [cost] = readDropText(this.data!.data.cost);
    // A shortage is told to the player here, and no request is sent.
    if (BagService.instance.checkEnough(cost!.itemID, cost!.count, true, Shortage.tell))
      ActivityGroupService.instance.net_402ShopBuy(this.data!.data.id);
  }
}

/** The shop for the tokens of the boss challenge. */
export class ActivChallengeShop extends activityPageOf<typeof layout, Challenge>(
  "ActivityGroup/ActivChallengeShop",
) {
  protected override readonly question = askChallenge;

  protected override createChildren(): void {
    this.listExchange.itemRenderer = ActivChallengeExchangeItemRender;
  }

  override onShow(): void {
    // A purchase changes the record, and this event brings the new numbers into the list.
    EventMgr.addEventListener(GameEvent.UPDATEACTIVITY402INFO, this.invalidateProperties, this);
    super.onShow();
  }

  protected override draw(): void {
    const { stageId, buyItemData } = presentChallenge()!;
    this.listExchange.data = ofStage("activity402Shop", stageId).map((data): Offer => {
      // An offer without an entry in the record has not been bought yet and counts as 0.
      return { data, num: buyItemData.find(({ shopId }) => shopId === data.id)?.num ?? 0 };
    });
  }
}
register("ActivChallengeShop", ActivChallengeShop);
