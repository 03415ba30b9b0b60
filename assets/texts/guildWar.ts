/** The texts of the guild war, by id. */
export const guildWarTexts: Record<number, string> = {
  4164: "你抢占了[color=#598FD7][${0}][/color]据点，获得丰厚奖励",
  4165: "你的据点[color=#598FD7][${0}][/color]成功防守[color=#00DC46]${1}[/color]，被[color=#F11919][${2}][/color]的[color=#F11919][${3}][/color]抢夺成功",
  4166: "你援助的据点[color=#598FD7][${0}][/color]成功防守[color=#00DC46]${1}[/color]，被[color=#F11919][${2}][/color]的[color=#F11919][${3}][/color]抢夺成功",
  4167: "你的据点[color=#598FD7][${0}][/color]成功防守[color=#00DC46]${1}[/color]你的部队已撤出据点",
  4168: "你援助的据点[color=#598FD7][${0}][/color]成功防守[color=#00DC46]${1}[/color]你的部队已撤出据点",
  20075: "${0}：[color=${1}]",
  20195: "占领者：${0}",
  20196: "军团：${0}",
  20197: "累计战功：${0}",
  20201: "${0}",
  20203: "战功+${0}",
  20204: "无人占领",
  20205: "争夺已结束",
  20206: "可挑战",
};
