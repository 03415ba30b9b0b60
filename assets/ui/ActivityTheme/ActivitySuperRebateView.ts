import { rebatePage } from "../ActivityTimeView/rebates.ts";
import { themeHero } from "./hero.ts";

/** The rewards for payments, presented by the hero of the theme. */
export const ActivitySuperRebateView = rebatePage("offer_head_themeRebate_png", "累充返利", { themeHero });
