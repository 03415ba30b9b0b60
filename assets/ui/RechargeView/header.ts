import { button, component, holder, image, part, text } from "#kit/layout/layout.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/** The player's VIP level and his progress towards the next one. */
export const VipHeader = component({
  size: [604, 136],
  passive: true,
  controllers: { page: ["vip", "recharge"] },
  children: {
    card: image("common/cardGold", [0, 0, 604, 136]),
    crownGraph: holder([62, 48, 0, 0], { touchable: false }),
    crown: image("RechargeView/crown", [26, 12, 72, 72]),
    levelTxt: text([8, 84, 108, 40], { ...strong, size: "heading", color: "#ffd36a", align: "center" }),
    lineTxt: text([124, 20, 296, 40], { ...strong, size: "label", rich: true, fit: "shrink" }),
    endGraph: holder([124, 87, 0, 0], { touchable: false }),
    progress: part<typeof GoldBar>("common/GoldBar", [124, 72, 296, 30]),
    rechargeBtn: button("common/GoldButton", [434, 32, 154, 72], { inside: { title: { size: "name" } } }),
    vipBtn: button("common/BlueButton", [434, 32, 154, 72], { inside: { title: { size: "name" } } }),
  },
  show: { rechargeBtn: { page: ["vip"] }, vipBtn: { page: ["recharge"] } },
});
