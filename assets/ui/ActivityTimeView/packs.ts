import { packPage } from "../ActivityWonderfulView/packs.ts";

const hint = "活动期间超值折扣道具限量出售";
export const SuperGiftActivityView = packPage("offer_head_sale_png", "超值礼包", hint);
/** The packs that a new server sells. */
export const SuperGiftActivityView2 = packPage("offer_head_server_png", "新服礼包", hint);
