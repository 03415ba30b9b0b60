/*
 * Lays out a tabbed view with three pages. The first gives the whole area to rightList; the other
 * two share a header and put either the privileges or the recharge list in the same box below it.
 */
import { column } from "#kit/layout/boxes.ts";
import { component, list, part } from "#kit/layout/layout.ts";
import { rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { VipHeader } from "./header.ts";
import type { PrivilegePage } from "./PrivilegePage.ts";

/**
 * One title for each name in the view's page controller, which also has three.
 */
export const RechargeTabs = tabStrip(["特权礼包", "荣耀特权", "充值"], { tabWidth: 160 });
/**
 * The 3 equals the number of titles above.
 */
export const RechargeFrame = tabbedFrame("RechargeView/RechargeTabs", 3, "recharge");

/**
 * Only the first box is taken; the strip of 62 below it stays free.
 */
const [page] = column(rooms.whole, ["*", 62], 8);
/**
 * The 136 is the height of VipHeader. Two recharge items of 297 and a gap of 10 fill the width of
 * 604.
 */
const [header, content] = column(page, [136, "*"], 10);

/** The shop for gold bars, the VIP levels, and privileges that are sold separately. */
export const RechargeView = component({
  size: [640, 1136],
  controllers: { page: ["rights", "vip", "recharge"] },
  children: {
    frame: part<typeof RechargeFrame>("RechargeView/RechargeFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "充值中心" } },
    }),
    header: part<typeof VipHeader>("RechargeView/VipHeader", header),
    privileges: part<typeof PrivilegePage>("RechargeView/PrivilegePage", content, { stick: "height" }),
    rechargeList: list(content, {
      item: "RechargeView/RechargeItem",
      flow: "grid",
      columns: 2,
      gap: [10, 10],
      margin: [0, 4, 0, 4],
      select: "none",
      fills: true,
      stick: "height",
    }),
    rightList: list(page, {
      item: "RechargeView/PrivilegePackageItem",
      gap: [0, 10],
      margin: [0, 4, 0, 4],
      select: "none",
      fills: true,
      stick: "height",
    }),
  },
  show: {
    header: { page: ["vip", "recharge"] },
    privileges: { page: ["vip"] },
    rechargeList: { page: ["recharge"] },
    rightList: { page: ["rights"] },
  },
});
