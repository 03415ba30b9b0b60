/*
 * Shows a list of the player's packs beside the details of the selected one, which PackOffer
 * draws. Selecting a pack, a message about an order or gifts, and the end of a countdown all go
 * through redraw. It reads the gifts afresh from LimitGiftService, so the list, the selection and
 * the details stay in step.
 */
import type {
  LimitGiftActivityView as layout,
  LimitGiftTab as tabLayout,
} from "#assets/ui/ActivityLimitGift/LimitGiftActivityView.ts";
import { LimitGiftService } from "#activities/offers/LimitGiftService.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import type { ItemTap } from "#kit/List.ts";
import { OfferStage } from "#home/widgets/OfferStage.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPPushConditionGift_ConditionData as ConditionData } from "#schema/Player_proto.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { PackOffer } from "./packOffer.ts";

const LimitGiftItem = plainCell<typeof tabLayout>()(({ conditionGiftId: id }: ConditionData) => ({
  "@type": 2,
  title: LimitGiftService.instance.getConfigById(id)!.desc,
}));

/** Lists all packs that are offered to the player for a limited time. */
export class LimitGiftActivityView extends windowOf<typeof layout, "best">(
  "ActivityLimitGift/LimitGiftActivityView",
  "DIALOG",
) {
  best = onChild(OfferStage);
  private offer!: PackOffer;
  /** The index of the selected pack. */
  private chosen = 0;

  override onInit(): void {
    super.onInit();
    this.giftList.itemRenderer = LimitGiftItem;
    // The end of one offer redraws instead of closing, so that another pack can take its place.
    this.offer = new PackOffer(this, "xslb", () => this.redraw());
  }

  override onLoad(): void {
    this.onDisplayEvent(this.giftList, "itemTap", ({ data }: EngineEvent<ItemTap>) =>
      this.choose(data.index),
    );
    for (const event of [code.SHOP_ORDER_C, code.PUSH_CONDITION_GIFT_DATA]) this.on(event, this.redraw);
    this.whenOver(() => this.offer.stop());
  }

  override onShow(): void {
    this.redraw();
  }

  private choose(index: number): void {
    // Keeps the pack's conditionGiftId, not its row. The selection therefore stays on the same
    // pack when others before it vanish from the list.
    this.chosen = this.giftList.data[index].conditionGiftId;
    this.redraw();
  }

  private redraw(): void {
    const gifts = Object.values(LimitGiftService.instance.getGiftsData());
    // This is the way the dialog closes itself after the last pack is gone.
    if (!gifts.length) return this.close();
    // If the chosen pack is not in the list, as before the first choice or after it has ended,
    // findIndex gives -1 and the first pack is selected.
    const place = Math.max(
      0,
      gifts.findIndex(({ conditionGiftId }) => conditionGiftId === this.chosen),
    );
    this.giftList.data = gifts;
    this.giftList.selectedIndex = place;
    this.offer.show(gifts[place]!.conditionGiftId);
  }
}
register("LimitGiftActivityView", LimitGiftActivityView);
