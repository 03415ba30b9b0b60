import type { Resources } from "#assets/media/resources.ts";

/** The messages for players when the server refuses something, by its return code. */
const refusals: Record<number, string> = {
  7: "角色名已被使用",
  14: "元宝不足",
  100_101: "操作失败，请稍后再试",
  100_102: "登录已失效，请重新登录",
  100_103: "所需物品不足",
  100_104: "英雄背包已满，请先整理英雄",
  100_105: "今日次数已用完",
  100_106: "条件尚未达成",
  100_112: "奖励已经领取过了",
  100_113: "礼包码无效，或者已经用过了",
  100_114: "没有找到该玩家",
  100_115: "好友数量已达上限",
  100_116: "对方的好友数量已达上限",
  100_117: "对方收到的好友申请已满，请稍后再试",
  100_118: "黑名单已满",
  100_119: "请先将该玩家移出黑名单",
  100_120: "血脉背包已满，请先整理血脉武器",
  100_121: "支付没有完成，未扣款",
  100_122: "上一笔订单还在处理，请稍候",
  100_123: "已经买完了",
  100_124: "请先加入军团",
  100_125: "军团职位不够，无法操作",
  100_126: "军团人数已满",
  100_127: "军团名字已被使用",
  100_129: "营长人数已满",
  100_130: "已经加入军团了",
  100_131: "这个王位刚刚换了主人",
  100_132: "没有可领取的奖励",
  100_133: "对方已经离开了",
  100_134: "请先领取前面的奖励",
  100_135: "首领已经倒下，明天会有新的首领",
  100_136: "活动已经结束",
  100_137: "委托信物还没有集齐",
  100_138: "玩家等级不足",
  100_141: "手慢了，红包已经被抢完",
  100_142: "该英雄有契约在身，请先解除契约",
  100_143: "该英雄正在等待阵营招募的交换，请先完成交换",
  100_144: "报名已截止",

  // The guild war
  36_037: "军团战没有开启",
  36_039: "没有军团战数据",
  36_043: "没有参与军团战，不能领奖",
  36_046: "本次军团战没有匹配到对手",
  100_150: "该据点已易主",
  100_151: "据点正在保护时间中",
  100_152: "刚刚夺取了据点，请稍后再战",
  100_153: "有英雄正在其他队伍中",
  100_154: "该据点的减益已满",
  100_155: "该据点的援助队已满",
  100_156: "这处据点你已经援助过了，去帮帮别处吧",
  327_927: "本场争夺已经结束",

  // The guild league
  100_157: "本场联赛已经结束",
  100_158: "军团没有参加本场联赛",
  100_159: "你没有参加本场联赛的挑战，不能开宝箱",
};

/** The remaining time is given in seconds, minutes or hours. Each number has its own return code. */
const waits = [
  { first: 100_200, seconds: 1, unit: "秒", most: 59 },
  { first: 100_300, seconds: 60, unit: "分钟", most: 59 },
  { first: 100_400, seconds: 3600, unit: "小时", most: 99 },
];

/** Returns the code for the message that the player can come back after this number of seconds. */
export function waitCode(time: number): number {
  const { first, seconds, most } = waits.find((row) => time <= row.seconds * row.most) ?? waits.at(-1)!;
  return first + Math.min(most, Math.ceil(time / seconds));
}

const waitTexts = waits.flatMap(({ first, unit, most }) =>
  Array.from({ length: most }, (_, index): [string, string] => [
    String(first + index + 1),
    `请在${index + 1}${unit}后再试`,
  ]),
);

/**
 * Words that players cannot use in names and messages. People who pretend to be staff or sell forbidden things use
 * them.
 */
const blocked =
  "官方客服 游戏客服 系统管理员 运营人员 代充 低价充值 充值返现 外挂 私服 刷钻石 卖号 买号 收号 加微信 加QQ";

const texts = (values: (readonly [string, string])[]) => ({ key: ["id", "desCN"], values });

export const resources: Resources = {
  ErrorCode_json: texts([...Object.entries(refusals), ...waitTexts]),
  pingbizi_json: texts(blocked.split(" ").map((word, index) => [String(index + 1), word])),
};
