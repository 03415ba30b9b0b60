/** The texts of friends, by id. */
export const friendTexts: Record<number, string> = {
  20313: "好友数量已达上限",
  20314: "黑名单已满",
  20315: "已将玩家加入黑名单",
  22102: "私聊",
  22103: "加为好友",
  22104: "屏蔽",
  22105: "取消屏蔽",
};
