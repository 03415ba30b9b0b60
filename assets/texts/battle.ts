/** The texts of fights and lineups, by id. */
export const battleTexts: Record<number, string> = {
  // Results
  20006: "${0}秒后自动关闭",
  20007: "${0}英雄攻击 +${1}%",
  20008: "${0}英雄生命 +${1}%",
  20009: "全体英雄属性 +${0}%",
  20010: "总伤害：${0}",
  20011: "军团巡防",
  20234: "剩余${0}回合",
  20236: "冠军争霸赛",
  26114: "血脉副本",
};
