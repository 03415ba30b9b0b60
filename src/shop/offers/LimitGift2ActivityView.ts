/*
 * Shows a single pack, whose id is given when the window is opened, and leaves its drawing and
 * countdown to PackOffer. Showing the window, an order message and a push of gift data all lead to
 * redraw, which closes the window once the pack is no longer among the player's gifts.
 */
import type { LimitGift2ActivityView as layout } from "#assets/ui/ActivityLimitGift2/LimitGift2ActivityView.ts";
import { LimitGiftService } from "#activities/offers/LimitGiftService.ts";
import { register } from "#declarations/classes.ts";
import { OfferStage } from "#home/widgets/OfferStage.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { PackOffer } from "./packOffer.ts";

/** Offers the pack that the player has just unlocked. */
export class LimitGift2ActivityView extends windowOf<typeof layout, "best">(
  "ActivityLimitGift2/LimitGift2ActivityView",
  "DIALOG",
) {
  best = onChild(OfferStage);
  private offer!: PackOffer;
  private gift = 0;

  override setWinData(gift?: number | string): void {
    // A missing id becomes 0, and a text is turned into a number.
    this.gift = Number(gift ?? 0);
  }

  override onInit(): void {
    super.onInit();
    this.offer = new PackOffer(this, "xslb2", () => this.close());
  }

  override onLoad(): void {
    for (const event of [code.SHOP_ORDER_C, code.PUSH_CONDITION_GIFT_DATA]) this.on(event, this.redraw);
    // Stops the countdown, which would otherwise keep ticking after the window is over.
    this.whenOver(() => this.offer.stop());
  }

  override onShow(): void {
    this.redraw();
  }

  private redraw(): void {
    if (LimitGiftService.instance.getGiftsData()[this.gift]) this.offer.show(this.gift);
    else this.close();
  }
}
register("LimitGift2ActivityView", LimitGift2ActivityView);
