/** The texts of recruitment, by id. */
export const recruitmentTexts: Record<number, string> = {
  20070: "{value=00:00:00}后免费",
  20432: "是否确定选择本次抽奖结果领取？本次没有5星英雄。\n[color=#FF3737]（领取后本活动就此结束）[/color]",
};
