import { packPage } from "../ActivityWonderfulView/packs.ts";

export const SuperGiftActivityView = packPage("活动期间超值折扣道具限量出售");
/** The packs of a new server. */
export const SuperGiftActivityView2 = packPage("活动期间超值折扣道具限量出售");
