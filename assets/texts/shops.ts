/** The texts of shopkeepers, of the purchase of gold, and of the shop in the space copy. */
export const shopTexts: Record<number, string> = {
  112: "获得${0}钻石",
  114: "，荣耀加成${0}",
  752: "获得${0}英雄经验",
  16001: "指挥官，今天的补给刚到，先到先得！",
  16002: "慢慢看，摸一下不要钱。",
  16003: "打折的先拿，别问我为什么打折。",
  16004: "货架每天都换，明天再来逛逛吧！",
  16005: "买不买都请笑一笑，这条街就亮堂了。",
  20067: "幻境关闭：${0}",
  20068: "幻境已经关闭",
};
