import type { Resources } from "#assets/media/resources.ts";

/** What the player reads when the server refuses something, by its return code. */
const refusals: Record<number, string> = {
  1: "操作失败，请稍后再试",
  2: "登录已失效，请重新登录",
  3: "所需物品不足",
  4: "英雄背包已满，请先整理英雄",
  5: "今日次数已用完",
  6: "条件尚未达成",
  7: "角色名已被使用",
  8: "当前服务器已满，请选择其他服务器",
  9: "服务器正在维护，请稍后再试或选择其他服务器",
  10: "账号已被冻结，请联系客服",
  11: "游戏版本过低，请更新后再进入",
  12: "奖励已经领取过了",
  13: "礼包码无效，或者已经用过了",
  14: "没有找到该玩家",
  15: "好友数量已达上限",
  16: "对方的好友数量已达上限",
  17: "对方收到的好友申请已满，请稍后再试",
  18: "黑名单已满",
  19: "请先将该玩家移出黑名单",
  20: "血脉背包已满，请先整理血脉武器",
  21: "支付没有完成，未扣款",
  22: "上一笔订单还在处理，请稍候",
  23: "已经买完了",
  24: "请先加入军团",
  25: "军团职位不够，无法操作",
  26: "军团人数已满",
  27: "军团名字已被使用",
  28: "刚离开军团，请稍后再试",
  29: "营长人数已满",
  30: "已经加入军团了",
  32: "没有可领取的奖励",
  33: "对方已经离开了",
  34: "请先领取前面的奖励",
  35: "首领已经倒下，明天会有新的首领",
  36: "活动已经结束",

  // The guild war
  36037: "军团战没有开启",
  36039: "没有军团战数据",
  36040: "该据点已易主",
  36041: "据点正在保护时间中",
  36042: "刚刚夺取了据点，请稍后再战",
  36043: "没有参与军团战，不能领奖",
  36044: "有英雄正在其他队伍中",
  36045: "该据点的减益已满",
  36046: "本次军团战没有匹配到对手",
  36047: "该据点的援助队已满",
  36048: "这处据点你已经援助过了，去帮帮别处吧",
  327927: "本场争夺已经结束",
  41: "手慢了，红包已经被抢完",
  31: "这个王位刚刚有人坐下，请稍后再试",
};

/** What players may not call themselves or say: the words of those who pretend to be staff or sell what is not theirs. */
const blocked =
  "官方客服 游戏客服 系统管理员 运营人员 代充 低价充值 充值返现 外挂 私服 刷钻石 卖号 买号 收号 加微信 加QQ";

const texts = (values: (readonly [string, string])[]) => ({ key: ["id", "desCN"], values });

export const resources: Resources = {
  ErrorCode_json: texts(Object.entries(refusals)),
  pingbizi_json: texts(blocked.split(" ").map((word, index) => [String(index + 1), word])),
};
