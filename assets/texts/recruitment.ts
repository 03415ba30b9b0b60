/** The texts of recruitment, by id. */
export const recruitmentTexts: Record<number, string> = {
  20070: "{value=00:00:00}后免费",
  3006: "本周剩余购买次数：${0}",
  20610: "请先选择要招募的阵营",
  20144: "就在下一次",
  20432: "是否确定选择本次抽奖结果领取？本次没有5星英雄。\n[color=#FF3737]（领取后本活动就此结束）[/color]",
};
