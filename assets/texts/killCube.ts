/** The texts of the kill cube, by id. */
export const killCubeTexts: Record<number, string> = {
  28001: "消费金条得弹药，击碎魔方赢奖励，弹药限本次活动使用",
  28002: "今日消费${0}金条可领\n[color=${1}]${2}[/color]",
};
