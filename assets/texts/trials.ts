/** The texts of the trials, the daily copies and the tower, by id. */
export const trialTexts: Record<number, string> = {
  20300: "试炼",

  // Daily copies
  20168: "扫荡成功",
  20169: "今日次数已用完",
  20170: "今日还可购买[color=#3ecf8e]${0}[/color]次",
  20171: "花费${0}金条，再来一次？",
  20172: "扫荡",

  // The tower
  20173: "第${0}层",
  29212: "免费扫荡[color=#3ecf8e]${0}[/color]次",
  29213: "可购买扫荡[color=#3ecf8e]${0}[/color]次",
};
