import { packPage } from "../ActivityWonderfulView/packs.ts";

/** The packs of a new server. */
export const SuperGiftActivityView2 = packPage("活动期间超值折扣道具限量出售");
