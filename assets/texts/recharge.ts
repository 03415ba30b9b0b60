/** The texts about payments, by id. */
export const rechargeTexts: Record<number, string> = {
  861: "每周可以多次低价购买王牌合约",
  862: "每天多2次免费快速决战",
  20141: "${0}元",
  20146: "礼包已过期",
};
