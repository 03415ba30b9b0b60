import { component } from "#kit/layout/layout.ts";
import { packOffer, packSize } from "../ActivityLimitGift/LimitGiftActivityView.ts";

/** The offer of a single pack that the player has just unlocked. */
export const LimitGift2ActivityView = component({ size: packSize(), children: packOffer() });
