/** The texts of the guild war, by id. */
export const guildWarTexts: Record<number, string> = {
  20195: "占领者：${0}",
  20196: "军团：${0}",
  20197: "累计战功：${0}",
  20201: "${0}",
  20203: "战功+${0}",
  20204: "无人占领",
  20205: "争夺已结束",
  20206: "可挑战",
};
