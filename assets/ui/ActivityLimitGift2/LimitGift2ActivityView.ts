import { component } from "#kit/layout/layout.ts";
import { packOffer } from "../ActivityLimitGift/LimitGiftActivityView.ts";
import { dialogFrame } from "../common/frames.ts";

const [width, height] = [600, 660];

/** One pack that has just been earned. */
export const LimitGift2ActivityView = component({
  size: [width, height],
  children: { frame: dialogFrame([width, height], "限时礼包", "GiftFrame"), ...packOffer(92) },
});
