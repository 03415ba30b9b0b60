/** The texts of the guild, by id. */
export const guildTexts: Record<number, string> = {
  711: "欢迎加入！每天记得捐献，一起挑战实训基地，更多奖励在军团总部等你。",
  20107: "${0}  Lv.${1}",
  20108: "已击败",
};
