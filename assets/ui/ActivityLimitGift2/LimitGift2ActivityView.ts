import { component } from "#kit/layout/layout.ts";
import { packOffer, packSize } from "../ActivityLimitGift/LimitGiftActivityView.ts";

/** One pack that has just been earned. */
export const LimitGift2ActivityView = component({ size: packSize(), children: packOffer() });
